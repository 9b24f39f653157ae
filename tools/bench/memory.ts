import { BenchPage } from "./lib/BenchPage";
import { type Figure, repeat } from "./lib/benchmark";

const ROUNDS = 20;
const RESTARTS = 10;
const GROWTH_PERCENT = 10;
/** Thousands of frames are drawn here, maybe in software, and a leak shows at any size. */
const SMALL_WINDOW = { viewport: { width: 90, height: 160 } };

type Usage = Awaited<ReturnType<typeof usageOf>>;

/** A round opens and closes every screen. One follows each restart, for the old game to cling to. */
export default function memory(): Promise<Figure[]> {
  const measure = async (page: BenchPage) => {
    const round = () => page.call("visitAllScreens");
    await page.call("startGame");
    await page.call("hurryFrames");
    await round();
    const first = await usageOf(page);
    await repeat(ROUNDS - 1, round);
    const afterRounds = await usageOf(page);
    await repeat(RESTARTS, () => page.call("restartGame").then(round));
    const afterRestarts = await usageOf(page);
    return [
      { name: "First round of all screens: heap", value: first.heap / 1e6, unit: "MB" },
      {
        name: "First round of all screens: browser's objects",
        value: first.browser / 1e6,
        unit: "MB",
      },
      { name: "First round of all screens: textures", value: first.textures, unit: "textures" },
      ...growth(`After ${ROUNDS} rounds`, first, afterRounds),
      ...growth(`After ${RESTARTS} restarts more`, first, afterRestarts),
    ];
  };
  return BenchPage.use(measure, { window: SMALL_WINDOW });
}

async function usageOf(page: BenchPage) {
  const { textures, textureBytes } = await page.call("graphics");
  const { total, code, browser } = await page.heap();
  return { heap: total, data: total - code, browser, textures, textureBytes };
}

/** The browser goes on compiling what runs often, which grows the heap without being a leak. */
function growth(title: string, first: Usage, last: Usage): Figure[] {
  const figure = (name: string, kind: keyof Usage, target?: number) => {
    const value = 100 * (last[kind] / first[kind] - 1);
    return { name: `${title}: growth of ${name}`, value, unit: "%", target };
  };
  return [
    figure("the heap", "heap"),
    figure("the heap, compiled code aside", "data", GROWTH_PERCENT),
    figure("the browser's own objects", "browser"),
    figure("the number of textures", "textures", GROWTH_PERCENT),
    figure("texture memory", "textureBytes", GROWTH_PERCENT),
  ];
}

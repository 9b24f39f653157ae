import { BenchPage } from "./lib/BenchPage";
import { type Figure, median, repeat } from "./lib/benchmark";

const LATER_ROUNDS = 3;
/** Every countdown moves within this time. */
const WATCH_MS = 1200;
/** Opening these reads a whole match record, which the match's benchmark times. */
const MATCH_SCREENS = ["UIMatch", "UIMatchBG"];

export default function screens(): Promise<Figure[]> {
  return BenchPage.use(async (page) => {
    await page.call("startGame");
    const homeCalls = await page.call("forceFrame");
    const homeFrames = await page.call("watchFrames", 3 * WATCH_MS);

    await page.call("loadAllScreens");
    const names = (await page.call("screenNames")).filter((it) => !MATCH_SCREENS.includes(it));
    let stillScreens = 0;
    let stillFrames = 0;
    // Going round all screens pushes each one's texts out of the cache, so they are painted again.
    const [first, ...later] = await repeat(1 + LATER_ROUNDS, (round) =>
      repeat(names.length, async (index) => {
        await page.call("approachScreen", names[index]);
        const ms = await page.scriptMs("openScreen", names[index]);
        if (round === 0 && (await page.call("isStillScreen"))) {
          stillScreens++;
          stillFrames += await framesAtRest(page);
        }
        await page.call("closeScreen", names[index]);
        return ms;
      }),
    );
    const again = names.map((_, index) => median(later.map((round) => round[index])));
    const slowest = (times: number[]) => names[times.indexOf(Math.max(...times))];

    return [
      { name: `Opening a screen: median of ${names.length}`, value: median(again), unit: "ms" },
      {
        name: `Opening a screen: slowest, ${slowest(again)}`,
        value: Math.max(...again),
        unit: "ms",
        target: 50,
      },
      { name: "First opening, pictures not loaded: median", value: median(first), unit: "ms" },
      {
        name: `First opening, pictures not loaded: slowest, ${slowest(first)}`,
        value: Math.max(...first),
        unit: "ms",
      },
      { name: "Home: draw calls", value: homeCalls, unit: "calls", target: 40 },
      {
        name: "Home: frames drawn in which no countdown moved",
        value: homeFrames.filter(({ isNew }) => !isNew).length,
        unit: "frames",
        target: 0,
      },
      {
        name: `Frames drawn on ${stillScreens} screens at rest`,
        value: stillFrames,
        unit: "frames",
        target: 0,
      },
    ];
  });
}

/** A training bar beneath the blur takes a step now and then, but never in two watches running. */
async function framesAtRest(page: BenchPage): Promise<number> {
  const watch = async () => (await page.call("watchFrames", WATCH_MS)).length;
  return (await watch()) && (await watch());
}

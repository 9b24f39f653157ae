import { createStandin, type Scenario } from "../../standin";
import { BenchPage } from "./lib/BenchPage";
import { type Figure, repeat } from "./lib/benchmark";

/** The browser has compiled most of what runs often by the first of these rounds. */
const FROM_ROUND = 10;
const TO_ROUND = 20;
const RESTARTS = 10;
const HEAP_PERCENT = 3;
const GROWTH_PERCENT = 10;
/** Small, since thousands of frames are drawn here, maybe in software. A leak shows at any size. */
const SMALL_WINDOW = { viewport: { width: 90, height: 160 } };

type Usage = Awaited<ReturnType<typeof usageOf>>;
type Span = [from: Usage, to: Usage];

/** A round opens and closes every screen. Nothing here is timed, so the games run side by side. */
export default async function memory(): Promise<Figure[]> {
  const scenarios = await BenchPage.use((page) => page.call("scenarios"));
  const [restarts, ...rounds] = await Promise.all([restart(), ...scenarios.map(goRound)]);
  const [[usual]] = rounds;
  const overRounds = growth(`Round ${FROM_ROUND} to ${TO_ROUND}`, rounds);
  const overRestarts = growth(`${RESTARTS} restarts`, [restarts]);
  return [
    { name: `Round ${FROM_ROUND}: heap`, value: usual.heap / 1e6, unit: "MB" },
    { name: `Round ${FROM_ROUND}: browser's objects`, value: usual.browser / 1e6, unit: "MB" },
    { name: `Round ${FROM_ROUND}: texture memory`, value: usual.textureBytes / 1e6, unit: "MB" },
    overRounds("the whole heap", "heap", HEAP_PERCENT),
    overRounds("the heap, compiled code aside", "data"),
    overRounds("texture memory", "textureBytes", GROWTH_PERCENT),
    overRestarts("the heap, compiled code aside", "data", GROWTH_PERCENT),
    overRestarts("the number of textures", "textures", GROWTH_PERCENT),
    overRestarts("texture memory", "textureBytes", GROWTH_PERCENT),
  ];
}

function goRound(scenario: Scenario): Promise<Span> {
  return inGame(scenario, async (page, round) => {
    await repeat(FROM_ROUND, round);
    const from = await usageOf(page);
    await repeat(TO_ROUND - FROM_ROUND, round);
    return [from, await usageOf(page)];
  });
}

/** Opens all screens after each restart, as a leak may come from any of them. */
function restart(): Promise<Span> {
  return inGame({}, async (page, round) => {
    await round();
    const from = await usageOf(page);
    await repeat(RESTARTS, () => page.call("restartGame").then(round));
    return [from, await usageOf(page)];
  });
}

function inGame(
  scenario: Scenario,
  play: (page: BenchPage, round: () => Promise<void>) => Promise<Span>,
): Promise<Span> {
  const measure = async (page: BenchPage) => {
    await page.call("startGame");
    return play(page, () => page.call("visitAllScreens", scenario));
  };
  return BenchPage.use(measure, { window: SMALL_WINDOW, standin: createStandin(scenario) });
}

async function usageOf(page: BenchPage) {
  const { textures, textureBytes } = await page.call("graphics");
  const { total, code, browser } = await page.heap();
  return { heap: total, data: total - code, browser, textures, textureBytes };
}

/** Makes figures for the game whose use has grown most. */
function growth(title: string, spans: Span[]) {
  return (name: string, kind: keyof Usage, target?: number): Figure => {
    const value = Math.max(...spans.map(([from, to]) => 100 * (to[kind] / from[kind] - 1)));
    return { name: `${title}: growth of ${name}`, value, unit: "%", target };
  };
}

import { createStandin, type Scenario } from "../../standin";
import { BenchPage } from "./lib/BenchPage";
import { type Figure, median, repeat } from "./lib/benchmark";

const LATER_ROUNDS = 3;
/** Every countdown moves within this time. */
const WATCH_MS = 1200;
/** Opening these reads a whole match record, which the match's benchmark times. */
const MATCH_SCREENS = ["UIMatch", "UIMatchBG"];

interface Opening {
  name: string;
  firstMs: number;
  againMs: number;
  /** Only of a screen on which nothing should move. */
  framesAtRest?: number;
}

export default async function screens(): Promise<Figure[]> {
  const { homeCalls, homeFrames, scenarios } = await BenchPage.use(async (page) => {
    await page.call("startGame");
    return {
      homeCalls: await page.call("forceFrame"),
      homeFrames: await page.call("watchFrames", 3 * WATCH_MS),
      scenarios: await page.call("scenarios"),
    };
  });
  const openings = (await repeat(scenarios.length, (index) => openAll(scenarios[index]))).flat();
  const first = openings.map(({ firstMs }) => firstMs);
  const again = openings.map(({ againMs }) => againMs);
  const atRest = openings.flatMap(({ framesAtRest }) => framesAtRest ?? []);
  const slowest = (times: number[]) => openings[times.indexOf(Math.max(...times))].name;

  return [
    { name: `Opening a screen: median of ${openings.length}`, value: median(again), unit: "ms" },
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
      name: `Frames drawn on ${atRest.length} screens at rest`,
      value: atRest.reduce((sum, frames) => sum + frames, 0),
      unit: "frames",
      target: 0,
    },
  ];
}

function openAll(scenario: Scenario): Promise<Opening[]> {
  const measure = async (page: BenchPage) => {
    await page.call("startGame");
    await page.call("loadAllScreens");
    const names = (await page.call("screenNames", scenario)).filter(
      (it) => !MATCH_SCREENS.includes(it),
    );
    const atRest = new Map<string, number>();
    // Going round all screens pushes each one's texts out of the cache, so they are painted again.
    const [first, ...later] = await repeat(1 + LATER_ROUNDS, (round) =>
      repeat(names.length, async (index) => {
        await page.call("approachScreen", names[index]);
        const ms = await page.scriptMs("openScreen", names[index]);
        if (round === 0 && (await page.call("isStillScreen")))
          atRest.set(names[index], await framesAtRest(page));
        await page.call("closeScreen", names[index]);
        return ms;
      }),
    );
    return names.map((name, index) => ({
      name,
      firstMs: first[index],
      againMs: median(later.map((round) => round[index])),
      framesAtRest: atRest.get(name),
    }));
  };
  return BenchPage.use(measure, { standin: createStandin(scenario) });
}

/** A training bar beneath the blur takes a step now and then, but never in two watches running. */
async function framesAtRest(page: BenchPage): Promise<number> {
  const watch = async () => (await page.call("watchFrames", WATCH_MS)).length;
  return (await watch()) && (await watch());
}

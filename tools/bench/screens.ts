/*
 * Opens the screens of each scenario several times and reports how long they take, how many draw
 * calls they need and whether they stop drawing when left alone. `openAll` gathers one scenario's
 * screens in a page of its own, and the default export condenses them into figures. The details of
 * each screen go to a text file.
 */
import { createStandin, type Scenario } from "../../standin";
import { writeAtomically } from "../content/files";
import { BenchPage } from "./lib/BenchPage";
import { type Figure, median, repeat } from "./lib/benchmark";
import type { Rest } from "./page/rest";

const LATER_ROUNDS = 3;
const TABLE_FILE = "artifacts/screens.txt";
/** Opening these reads a whole match record, which the match's benchmark times. */
const MATCH_SCREENS = ["UIMatch", "UIMatchBG"];
/** Never at rest: a match is playing, a challenge is awaited, or the guide blinks and points. */
const MOVING_SCREENS = [
  ...[...MATCH_SCREENS, "UIMatchDataOpen", "UIMatchBulletReport"],
  "UIChallengeWaitting",
  ...["UIGuideTalk", "UIGuideMask", "UIGuideHand"],
];

/**
 * What can be seen of a screen that is already open, so it also fits the home screen, whose
 * opening isn't timed.
 */
interface Look extends Rest {
  name: string;
  drawCalls: number;
}

interface Screen extends Look {
  firstMs: number;
  againMs: number;
}

export default async function screens(): Promise<Figure[]> {
  const { home, scenarios } = await BenchPage.use(async (page) => {
    await page.call("startGame");
    // The home screen is open once the game has started, so it is looked at here and joins only
    // the figures that need no opening time.
    return { home: await lookAt(page, "UIMain"), scenarios: await page.call("scenarios") };
  });
  // One scenario after the other, as pages working at the same time could slow each other's
  // openings.
  const opened = (await repeat(scenarios.length, (index) => openAll(scenarios[index]))).flat();
  writeAtomically(TABLE_FILE, table(opened));
  const timed = opened.filter(({ name }) => !MATCH_SCREENS.includes(name));
  const all = [home, ...opened];
  // Decides both which screens count as meant to move and whose frames are added up below.
  const resting = all.filter(({ name }) => !MOVING_SCREENS.includes(name));

  return [
    {
      name: `Opening a screen again: median of ${timed.length}`,
      value: median(timed.map(({ againMs }) => againMs)),
      unit: "ms",
    },
    { ...worst("Opening a screen again: slowest", timed, "againMs"), unit: "ms", target: 50 },
    {
      name: "First opening: median",
      value: median(timed.map(({ firstMs }) => firstMs)),
      unit: "ms",
    },
    { ...worst("First opening: slowest", timed, "firstMs"), unit: "ms", target: 150 },
    { ...worst("Draw calls: most", all, "drawCalls"), unit: "calls", target: 40 },
    { name: "Screens that are meant to move", value: all.length - resting.length, unit: "screens" },
    {
      name: `Frames drawn on ${resting.length} screens at rest, but for countdowns`,
      value: resting.reduce((sum, { otherFrames }) => sum + otherFrames, 0),
      unit: "frames",
      target: 0,
    },
  ];
}

function worst<Key extends string>(
  title: string,
  among: (Look & Record<Key, number>)[],
  key: Key,
): { name: string; value: number } {
  // Sorts a copy with the highest value first. The list must not be empty, as the name of its
  // first screen is read.
  const [screen] = among.toSorted((a, b) => b[key] - a[key]);
  return { name: `${title}, ${screen.name}`, value: screen[key] };
}

/** Nothing is preloaded: a first opening also builds the screen's scenes and loads its pictures. */
function openAll(scenario: Scenario): Promise<Screen[]> {
  const measure = async (page: BenchPage) => {
    await page.call("startGame");
    const names = await page.call("screenNames", scenario);
    // Filled in the order of `names`, so that an index means the same screen here and in each
    // round's times.
    const looks: Look[] = [];
    // Going round all screens pushes each one's texts out of the cache, so they are painted again.
    const [first, ...later] = await repeat(1 + LATER_ROUNDS, (round) =>
      repeat(names.length, async (index) => {
        // Untimed steps lead up to the screen, so that the next call times the last step alone.
        await page.call("approachScreen", names[index]);
        const ms = await page.scriptMs("openScreen", names[index]);
        // Looks only in the first round, after the timing and before the screen is closed. One
        // look is enough, and it takes several seconds of the game's clock.
        if (round === 0) looks.push(await lookAt(page, names[index]));
        await page.call("closeScreen", names[index]);
        return ms;
      }),
    );
    // Round 0 gives the first opening and the other three the repeated one: times of 90, 40, 70
    // and 45 ms become 90 for `firstMs` and 45 for `againMs`.
    return looks.map((look, index) => ({
      ...look,
      firstMs: first[index],
      againMs: median(later.map((round) => round[index])),
    }));
  };
  return BenchPage.use(measure, { standin: createStandin(scenario) });
}

async function lookAt(page: BenchPage, name: string): Promise<Look> {
  // Moving screens skip the watch and show zeros in the table, which therefore don't mean that
  // they stood still.
  const rest = MOVING_SCREENS.includes(name)
    ? { countdownFrames: 0, otherFrames: 0 }
    : await page.call("framesAtRest");
  // Forces a frame, since a screen at rest may draw nothing by itself.
  return { name, ...rest, drawCalls: await page.call("forceFrame") };
}

/** Lists each screen's figures, to find the cause when a total has risen. */
function table(opened: Screen[]): string {
  const columns = ["firstMs", "againMs", "drawCalls", "countdownFrames", "otherFrames"] as const;
  // Pads each cell to the width of its column's heading, so 45 under `firstMs` gets five spaces in
  // front. The name comes last, where its length can't shift a column.
  const line = (cells: string[], name = "") =>
    `${cells.map((cell, at) => cell.padStart(columns[at].length)).join(" ")} ${name}\n`;
  const lines = opened.map((screen) =>
    line(
      columns.map((column) => screen[column].toFixed()),
      screen.name,
    ),
  );
  return line([...columns]) + lines.join("");
}

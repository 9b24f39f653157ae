import { expect } from "vitest";
import { type Sprite, Tab, TextInput } from "../../src/engine";
import { openClub, openPlayers } from "../../src/qz/common/links";
import type { Scenario } from "../../standin";
import { type Random, randomFor } from "../../standin/random";
import { g_game, startGame, type TestGame } from "../harness";
import { frontBox, pathOf } from "../harness/shown";
import { listeningControls, type Target, targetOn } from "../random/targets";
import { compare, inWords, takePicture } from "./picture";
import { HEADER } from "./playerWindow";
import { nextOpponentId } from "./roster";
import { entriesOf } from "./screenEntries";
import { follow, type Step } from "./screenEntry";

const { SEED = "1" } = process.env;
const CHANGES = 4;
const TEXTS = ["Held", "7", "42"];
/** The controls that leave the screen, or send what has been changed. */
const EXIT = /close|cancel|btn_ok|confirm|btn_save|btn_back|spt_bg$|btn_buy|btn_send/i;

/**
 * Screens that never open over themselves: only home leads to the friends, another club replaces
 * the first, and one match is watched at a time.
 */
const ONCE = /^UI(Friend|Role|Rank|MatchBG|teamHistory)$/;

/** What may differ on a return, by the path of the control, and why. */
const MAY_DIFFER: [path: RegExp, why: string][] = [
  [/spt_corner/, "a red dot tells of what is new"],
  [/^game_match\//, "the match goes on meanwhile"],
  [
    /^basketballer_bg_tip\/|box_age_tip/,
    "an explanation goes with the next tap, wherever that lands",
  ],
];

/**
 * Changes each screen of the scenario, and expects it to look the same after a redraw and after other
 * screens have covered it. With `part` and `parts`, checks only that share of the screens.
 */
export async function expectScreensToLast(scenario: Scenario, part = 0, parts = 1): Promise<void> {
  await startGame(scenario);
  // Popups are left out, as nothing opens over them.
  const stacked = g_game.ui.screens.filter((it) => it.use_stack).map((it) => it.name);
  const losses: string[] = [];
  const look = async (game: TestGame) => {
    await game.wait(1000);
    return takePicture();
  };
  const entries = Object.entries(entriesOf(scenario)).filter(
    ([name, { isForced }], place) => place % parts === part && !isForced && stacked.includes(name),
  );
  for (const [name, { open, close }] of entries) {
    const random = randomFor(Number(SEED), name);
    const start = async () => {
      const game = await startGame({ ...scenario, allowErrors: ["network error Code="] });
      await follow(game, open);
      return game;
    };
    for (const [change, make, isLasting] of [
      ["drawn anew", () => redraw(name)],
      ["back", (game: TestGame) => visitRival(game, name)],
      ["back from beneath itself", (game: TestGame) => visitItself(game, name, close), isTabOrText],
    ] as const) {
      const { game, deeds } = await changeThings(random, start, isLasting);
      const before = await look(game);
      await make(game);
      const lost = compare(before, await look(game), await look(game)).filter(
        ({ path }) => !MAY_DIFFER.some(([pattern]) => pattern.test(path)),
      );
      if (lost.length > 0)
        losses.push(`${name} ${change}, after ${deeds.join(", ")}:`, ...inWords(lost));
    }
  }
  expect(losses.join("\n")).toBe("");
}

/** Redraws the screen, as happens every minute. A request would block the user each time. */
function redraw(name: string): void {
  g_game.ui_stack.Renew();
  expect(g_game.waitting_mask.openTags, `${name} blocks the user at each redraw`).toEqual([]);
}

/** Types, slides and taps, and stays on the screen. Returns what was done to it, in words. */
async function changeThings(
  random: Random,
  start: () => Promise<TestGame>,
  isMeant: (node: Sprite) => boolean = () => true,
) {
  let game = await start();
  const screens = game.openScreens().join();
  const tried = new Set<string>();
  let deeds: string[] = [];
  while (tried.size < CHANGES) {
    const target = choose(random, tried, isMeant);
    if (!target) break;
    const { node, path, point } = target;
    tried.add(path);
    deeds.push(path);
    if (node instanceof TextInput) node.enterText(random.pick(TEXTS));
    else await game.tapAt(point);
    await game.settle();
    if (game.openScreens().join() === screens && !frontBox()) continue;
    game = await start();
    deeds = [];
  }
  return { game, deeds };
}

/** What a screen that was opened over itself still has when it comes back. */
function isTabOrText(node: Sprite): boolean {
  return node instanceof TextInput || node.parent instanceof Tab;
}

function choose(
  random: Random,
  tried: ReadonlySet<string>,
  isMeant: (node: Sprite) => boolean,
): Target | undefined {
  const controls = listeningControls().filter(
    (node) => isMeant(node) && !EXIT.test(node.name) && !pathOf(node).startsWith("gamescene_"),
  );
  const order = controls.map((node) => ({ node, key: random.next() }));
  for (const { node } of order.sort((a, b) => a.key - b.key)) {
    const target = targetOn(node);
    if (target && !tried.has(target.path)) return target;
  }
  return undefined;
}

/** Opens the screen a second time, over a rival's club, and closes it again. */
async function visitItself(game: TestGame, name: string, close: readonly Step[]): Promise<void> {
  const { ui_stack } = g_game;
  // biome-ignore lint/complexity/useLiteralKeys: only the stack knows what it was opened with
  const lower = ui_stack["_entries"]?.at(-1);
  if (!lower || ONCE.test(name)) return;
  openClub(nextOpponentId());
  await game.settle();
  lower.screen.Open(...lower.args);
  await game.settle();
  const { depth } = ui_stack;
  for (const step of close) if (ui_stack.depth === depth) await follow(game, [step]);
  // Closing the screen may also ask about the changes that were made beneath.
  if (game.box()) await game.answer();
  await game.tap("teamoverview/btn_close");
}

/**
 * Opens a rival's club and one of its players, and closes both again. If the screen shows a club's
 * details itself, the rival's would replace it, so only the player opens.
 */
async function visitRival(game: TestGame, screen: string): Promise<void> {
  const rival = nextOpponentId();
  const isClub = screen === "UIRole";
  if (!isClub) openClub(rival);
  await game.settle();
  openPlayers(rival, [game.standin.at(rival).club.players[0].id]);
  await game.settle();
  await game.tap(`${HEADER}/btn_close`);
  if (!isClub) await game.tap("teamoverview/btn_close");
}

import { onTestFinished } from "vitest";
import { clock, type WindowSize } from "../../src/engine";
import { STORAGE_KEY_PREFIX } from "../../src/storage/Store";
import { createStandin, type Scenario, type Standin, type StandinOptions } from "../../standin";
import { fullScenario } from "../../standin/scenario";
import { type HeadlessOptions, START_TIME } from "../headless";
import { type FakeHost, plainWeb } from "../hosts";
import { type StateName, TestGame } from "./TestGame";
import type { Expectation } from "./Watchdog";

export { g_game, TR } from "../../src/game/globals";
export type { TestGame };

export const seconds = (count: number) => count * 1000;
export const minutes = (count: number) => seconds(count * 60);
export const hours = (count: number) => minutes(count * 60);
export const days = (count: number) => hours(count * 24);

export interface GameOptions extends Scenario, Pick<StandinOptions, "seed" | "late"> {
  /** As if the user had chosen it earlier; otherwise the login country decides. */
  language?: "EN" | "CN";
  /** A plain web page unless given. */
  host?: FakeHost;
  window?: WindowSize;
  /** What the device has stored. */
  storage?: Record<string, string>;
  /** Files by resource path, in place of the built content. */
  files?: HeadlessOptions["files"];
  /** Epoch milliseconds. */
  now?: number;
  /** At "page" not a frame has run, so the test can change the world or arrange failures first. */
  stopAt?: StateName | "page";
  allowErrors?: Expectation[];
}

const worlds = new Map<string, string>();
let current: TestGame | undefined;

/**
 * Boots the real client and signs in. Call it inside a test or a `beforeEach`.
 *
 * The test fails by itself on an uncaught error, a console error, a missing image, sound, text or
 * parameter, a text with a hole in it, and a waiting mask that is still open at its end.
 */
export async function startGame(options: GameOptions = {}): Promise<TestGame> {
  const { seed, late, language, window, files, stopAt = "Main" } = options;
  const { host = plainWeb(), now = START_TIME } = options;
  await finishGame();

  const stored = new Map(Object.entries(options.storage ?? {}));
  if (language) stored.set(`${STORAGE_KEY_PREFIX}LanguageType`, language);
  clock.reset(now);
  const standin = standinFor({ ...fullScenario(options), seed, late });
  const game = new TestGame(standin, { host, window, stored, files }, now);
  game.allowErrors(...(options.allowErrors ?? []));
  current = game;
  onTestFinished(finishGame);

  if (stopAt !== "page") await game.reachState(stopAt);
  return game;
}

/** One game runs at a time, since all share the engine's stage and clock. */
async function finishGame(): Promise<void> {
  const game = current;
  current = undefined;
  await game?.finish();
}

/** Making a world takes longer than booting the client, so each is made once and then copied. */
function standinFor(options: StandinOptions): Standin {
  const key = JSON.stringify([options, clock.now()]);
  const made = worlds.get(key);
  const standin = createStandin({
    ...options,
    world: made && JSON.parse(made),
    now: () => clock.now(),
    log: (line) => console.error(line),
  });
  if (!made) worlds.set(key, JSON.stringify(standin.world));
  return standin;
}

import { g_game } from "../../../src/game/globals";
import type { Scenario } from "../../../standin";
import { ENTRY_SCENARIOS, entriesOf, SCREEN_ENTRIES } from "../../../tests/support/screenEntries";
import { follow } from "../../../tests/support/screenEntry";
import { hurried, isAtRest, nextFrame, tapAt, visitor } from "./game";

let lastStep = () => {};

export function scenarios(): Scenario[] {
  return ENTRY_SCENARIOS;
}

/**
 * The screens with the fewest steps first. Otherwise one could be opened on the way to another
 * before its own first opening is timed.
 */
export function screenNames(scenario: Scenario): string[] {
  return Object.entries(entriesOf(scenario))
    .sort(([, a], [, b]) => a.open.length - b.open.length)
    .map(([name]) => name);
}

/** Takes all steps towards the screen but the last, which `openScreen` takes. */
export function approachScreen(name: string): Promise<void> {
  const { open } = SCREEN_ENTRIES[name];
  const step = open[open.length - 1];
  return hurried(async () => {
    await follow(visitor(), open.slice(0, -1));

    lastStep = typeof step === "string" ? tapAt.bind(undefined, await visitor().reach(step)) : step;
  });
}

/** Ends once the screen has been drawn with all its pictures. */
export async function openScreen(name: string): Promise<void> {
  // Waits for any request to end, as its mask would take the tap.
  while (!isAtRest()) await nextFrame();
  lastStep();
  const screen = g_game.ui.FindUI(name);
  await nextFrame();
  await visitor().until(
    () => screen?.IsOpen() && isAtRest(),
    () => `${name} to open`,
  );
  await nextFrame();
}

export function closeScreen(name: string): Promise<void> {
  return hurried(() => follow(visitor(), SCREEN_ENTRIES[name].close));
}

export function visitAllScreens(scenario: Scenario): Promise<void> {
  const steps = Object.values(entriesOf(scenario)).flatMap(({ open, close }) => [open, close]);
  return hurried(() => follow(visitor(), steps.flat()));
}

import { g_game } from "../../../src/game/globals";
import type { Scenario } from "../../../standin";
import { find, touchPoint } from "../../../tests/harness/controls";
import { ENTRY_SCENARIOS, entriesOf, SCREEN_ENTRIES } from "../../../tests/support/screenEntries";
import { follow } from "../../../tests/support/screenEntry";
import { isAtRest, nextFrame, tapAt, visitor } from "./game";

let lastStep = () => {};

export function scenarios(): Scenario[] {
  return ENTRY_SCENARIOS;
}

export function screenNames(scenario: Scenario): string[] {
  return Object.keys(entriesOf(scenario));
}

export async function loadAllScreens(): Promise<void> {
  for (const screen of g_game.ui.screens) screen.Preload();
  await visitor().settle();
}

/** Takes all steps towards the screen but the last, which `openScreen` takes. */
export async function approachScreen(name: string): Promise<void> {
  const { open } = SCREEN_ENTRIES[name];
  await follow(visitor(), open.slice(0, -1));
  const step = open[open.length - 1];
  lastStep = typeof step === "string" ? tapAt.bind(undefined, touchPoint(step)) : step;
}

/** Ends once the screen has been drawn with all its pictures. */
export async function openScreen(name: string): Promise<void> {
  lastStep();
  const screen = g_game.ui.FindUI(name);
  do await nextFrame();
  while (!screen?.IsOpen() || !isAtRest());
  await nextFrame();
}

export function closeScreen(name: string): Promise<void> {
  return follow(visitor(), SCREEN_ENTRIES[name].close);
}

/** Those of the usual scenario. */
export async function visitAllScreens(): Promise<void> {
  for (const { open, close } of Object.values(entriesOf({}))) {
    await follow(visitor(), [...open, ...close]);
  }
}

/** Whether neither a match is playing nor the home screen's countdowns can be read. */
export async function isStillScreen(): Promise<boolean> {
  await visitor().settle();
  const isHomeBlurred = find("gamescene_main2").blur > 0;
  return isHomeBlurred && !g_game.ui.FindUI("UIMatch")?.IsOpen();
}

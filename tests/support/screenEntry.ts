// A way from the home screen to another screen, and back. Nothing here needs Node.

import type { Scenario } from "../../standin";

/** The path of a control to tap, or a call where no tap leads the way. */
export type Step = string | (() => void);

/**
 * The steps work in a world that has just been entered, and leave it so that any other entry still
 * works.
 */
export interface ScreenEntry {
  open: readonly Step[];
  close: readonly Step[];
  /** Where the world must begin, if the usual one will not do. */
  scenario?: Scenario;
  /** The screen belongs to other hosts. Forced open on a web page, it can only be looked at. */
  isForced?: boolean;
}

/** By the screen's name. */
export type ScreenEntries = Record<string, ScreenEntry>;

/** Both the harness's `Player` and the tour's `Visitor` will do. */
export interface Hands {
  tap(path: string): Promise<void>;
  settle(): Promise<void>;
}

export const HOME: ScreenEntry = { open: [], close: [] };

/** The home screen of a world other than the usual one, as a start for `beyond`. */
export function homeIn(scenario: Scenario): ScreenEntry {
  return { ...HOME, scenario };
}

export function beyond(from: ScreenEntry, open: Step | Step[], close: Step | Step[]): ScreenEntry {
  return { ...from, open: [from.open, open].flat(), close: [close, from.close].flat() };
}

/** A screen in the home screen's fold list, which is folded again afterwards. */
export function fromFold(home: ScreenEntry, place: number, close: string): ScreenEntry {
  const fold = "gamescene_main2/btn_switch";
  return beyond(home, [fold, `gamescene_main2/list_exbtn/item${place}/btn_fun`], [close, fold]);
}

/** For example `await follow(game, SCREEN_ENTRIES.UIMatch.open)`. */
export async function follow(hands: Hands, steps: readonly Step[]): Promise<void> {
  for (const step of steps) {
    if (typeof step === "string") await hands.tap(step);
    else step();
    await hands.settle();
  }
}

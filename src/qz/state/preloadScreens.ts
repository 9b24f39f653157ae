/*
 * Creates screens from their classes and adds them to the UI manager, then loads a list of them,
 * starting each without waiting for the one before.
 */
import { g_game } from "../../game/globals";
import type { AnyScreen } from "../../game/manager/UIManager/UIController";

export type ScreenClass = new () => AnyScreen;

export function registerScreens(classes: readonly ScreenClass[]): AnyScreen[] {
  return classes.map((Screen) => g_game.ui.AddUI(new Screen()));
}

/** Calls `done` once the scenes of all the screens have loaded. */
export function preloadScreens(
  screens: readonly AnyScreen[],
  done: () => void,
  progress?: (fraction: number) => void,
): void {
  // Shared by all the callbacks: with 4 screens, 2 loaded and another half way, the progress is (2
  // + 0.5) / 4 = 0.625.
  let loaded = 0;
  for (const screen of screens) {
    screen.SetupProgressHandler((fraction) => progress?.((loaded + fraction) / screens.length));
    // `done` is called only from here, so the list must hold at least one screen.
    screen.Preload(() => {
      if (++loaded === screens.length) done();
    });
  }
}

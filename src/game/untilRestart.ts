import { g_game } from "./globals";

/** Wraps a callback so that it does nothing if it is called after a restart. */
export function untilRestart<Args extends unknown[]>(callback: (...args: Args) => void) {
  const { mgr } = g_game;
  return (...args: Args): void => {
    if (g_game.mgr === mgr) callback(...args);
  };
}

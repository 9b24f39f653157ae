import { g_game } from "../../src/game/globals";
import { EGameEvent } from "../../src/qz/QGameEvent";

/** A growing list of the named game events as they are sent, each as its name and arguments. */
export function recordEvents(...names: (keyof typeof EGameEvent)[]): unknown[][] {
  const heard: unknown[][] = [];
  for (const name of names) {
    g_game.message.On(EGameEvent[name], heard, (...args: unknown[]) => {
      heard.push([name, ...args]);
    });
  }
  return heard;
}

import { g_game } from "../../src/game/globals";
import { EGameEvent } from "../../src/qz/QGameEvent";

export type EventName = keyof typeof EGameEvent;

/** A list that fills with these game events as they are sent, each with its arguments. */
export function recordEvents(...names: EventName[]): [name: EventName, ...args: unknown[]][] {
  const heard: [EventName, ...unknown[]][] = [];
  for (const name of names) {
    g_game.message.On(EGameEvent[name], heard, (...args: unknown[]) => {
      heard.push([name, ...args]);
    });
  }
  return heard;
}

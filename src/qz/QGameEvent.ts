/*
 * Gives each game event its argument types by merging them into the framework's `GameEventArgs`.
 */
import type { EGameEvent } from "./events/EGameEvent";
import type { GameEventPayloads } from "./events/GameEventPayloads";

export { EGameEvent } from "./events/EGameEvent";

/**
 * An event without a declared payload gets `[]` by itself.
 */
type EventsWithoutArguments = Record<Exclude<EGameEvent, keyof GameEventPayloads>, []>;

declare module "../game/GameBaseEvent" {
  interface GameEventArgs extends GameEventPayloads, EventsWithoutArguments {}
}

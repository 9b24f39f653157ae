import type { EGameEvent } from "./events/EGameEvent";
import type { GameEventPayloads } from "./events/GameEventPayloads";

export { EGameEvent } from "./events/EGameEvent";
export type * from "./events/GameEventPayloads";

type EventsWithoutArguments = Record<Exclude<EGameEvent, keyof GameEventPayloads>, []>;

declare module "../game/GameBaseEvent" {
  interface GameEventArgs extends GameEventPayloads, EventsWithoutArguments {}
}

import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.RankOpen]: [kind: number, countryId: number];
  }
}

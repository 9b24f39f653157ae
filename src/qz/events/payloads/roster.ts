import type { ERosterType } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.TeamRosterMainOpen]: [
      type?: ERosterType,
      matchOrChallengeId?: string | number,
      tab?: number,
    ];
  }
}

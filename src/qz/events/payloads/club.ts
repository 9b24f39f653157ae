import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.RoleRosterMainOpen]: [clubId: string];
    [EGameEvent.TeamDetailsOpen]: [clubIds: readonly string[], isOwn: boolean];
  }
}

/*
 * Types the arguments of the club windows' events by declaration merging. Clubs are named by
 * string ids, tabs and views by plain numbers.
 */
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.RoleRosterMainOpen]: [clubId: string];
    /**
     * The list is readonly, so listeners can't reorder the sender's array.
     */
    [EGameEvent.TeamDetailsOpen]: [clubIds: readonly string[], isOwn: boolean];
    [EGameEvent.TeamDetailsTabChange]: [tab: number];
    [EGameEvent.TeamCompareTabChange]: [view: number];
    [EGameEvent.TeamCompareTabContentChange]: [view: number];
    [EGameEvent.TeamCompareTipOpen]: [views: number[]];
    [EGameEvent.ChangeLogoTabChange]: [tab: number];
    [EGameEvent.ChangeJerseyLogoTabChange]: [tab: number];
  }
}

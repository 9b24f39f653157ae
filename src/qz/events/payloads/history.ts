/*
 * Types the arguments of the club history and ranking events by declaration merging. Both windows
 * may be opened without a tab or kind, but the events that report a selection require one.
 */
import type { CTeam } from "../../data/club/CTeam";
import type { Fame } from "../../data/history/HallOfFame";
import type { ERankType } from "../../data/rankings/MgrRank";
import type { TeamHistoryTab } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.TeamHistoryOpen]: [club: CTeam, tab?: TeamHistoryTab];
    [EGameEvent.TeamHistoryTabSelected]: [tab: TeamHistoryTab];
    [EGameEvent.TeamHistoryLeaveHallShow]: [member: Fame];

    /**
     * The arguments go by position, so a country without a kind needs undefined first: `undefined,
     * 5` for country 5.
     */
    [EGameEvent.RankOpen]: [kind?: ERankType, countryId?: number];
    [EGameEvent.RankTabChange]: [kind: ERankType];
    [EGameEvent.RankTip1Open]: [orders: number[]];
    [EGameEvent.RankTip2Open]: [orders: number[]];
    [EGameEvent.RankTab1Change]: [order: number];
    [EGameEvent.RankTab2Change]: [order: number];
    /** The ranking to redraw: 1 for the world, 2 for the nation, 3 for the unions. Default: all. */
    [EGameEvent.RankRefresh]: [ranking?: number];
  }
}

/*
 * Types the arguments of the schedule and competition windows' events. The flag of
 * `MyScheduleClose` can only be 0, which is falsy, so its presence shows only in a comparison with
 * undefined.
 */
import type { NamedClub } from "../../data/season/MgrSchedule";
import type { ELeagueEventTab, ENationalMatchTab } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.MyScheduleOpen]: [clubId?: string];
    /** If given, the window forgets which tab was open. */
    [EGameEvent.MyScheduleClose]: [forGood?: 0];
    [EGameEvent.FriendScheduleOpen]: [club: NamedClub];
    [EGameEvent.MatchEventLeagueOpen]: [tab: ELeagueEventTab];
    [EGameEvent.MatchEventNationCupOpen]: [tab: ENationalMatchTab];
  }
}

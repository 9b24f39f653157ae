/*
 * Types the arguments of the mission events by declaration merging.
 */
import type { Award } from "../../common/awardBox";
import type { ETaskTab } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.CheckDailyLeagueMatchQuest]: [useLoginBoxScore: boolean];
    /**
     * Any object with a `finish_count` fits, and the argument may be left out.
     */
    [EGameEvent.TaskFinishChllengeChapter]: [sweep?: { finish_count: number }];
    /**
     * Senders have to spell the key exactly as here.
     */
    [EGameEvent.TaskGetPlayer]: [player: { player_poteantail: number }];
    [EGameEvent.TaskOpen]: [tab: ETaskTab];
    [EGameEvent.TaskTabChange]: [tab: ETaskTab];
    [EGameEvent.TaskGetAwardSuccess]: [award: Award | undefined];
  }
}

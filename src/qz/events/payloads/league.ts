import type { CPlayerSummary } from "../../data/players/CPlayerSummary";
import type { CLeagueHistorySessionReward } from "../../data/season/CLeagueHistorySessionReward";
import type { CNationalCupGroup } from "../../data/season/CNationalCupGroup";
import type { ELeaguePlayerRankType, ELeagueTip, ENationalMatchTab } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.MatchEventLeagueSelectTab]: [tab: ELeagueTip];
    [EGameEvent.MatchEventLeaguePlayerRankMoreOpen]: [
      /** The leaders' statistics, best leader first; undefined where the server sent none. */
      summaries: (CPlayerSummary | undefined)[],
      type: ELeaguePlayerRankType,
    ];
    [EGameEvent.MatchEventLeagueHistoryRewardOpen]: [season: CLeagueHistorySessionReward];
    [EGameEvent.MatchEventNationCupSelectChange]: [tab: ENationalMatchTab];
    [EGameEvent.MatchEventNationCupKnockGroupOpen]: [group: CNationalCupGroup, number: number];
  }
}

import type { CLeagueHistorySessionReward } from "../../data/league/CLeagueHistorySessionReward";
import type { CPlayerSummary } from "../../data/players/CPlayerSummary";
import type { CNationalCupGroup } from "../../data/schedule/CNationalCupGroup";
import type { ELeaguePlayerRankType, ELeagueTip, ENationalMatchTab } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.MatchEventLeagueSelectTab]: [tab: ELeagueTip];
    [EGameEvent.MatchEventLeaguePlayerRankMoreOpen]: [
      /** In the order of the ranking; undefined for a player on whom the server sent no figures. */
      summaries: (CPlayerSummary | undefined)[],
      type: ELeaguePlayerRankType,
    ];
    [EGameEvent.MatchEventLeagueHistoryRewardOpen]: [season: CLeagueHistorySessionReward];
    [EGameEvent.MatchEventNationCupSelectChange]: [tab: ENationalMatchTab];
    [EGameEvent.MatchEventNationCupKnockGroupOpen]: [group: CNationalCupGroup, number: number];
  }
}

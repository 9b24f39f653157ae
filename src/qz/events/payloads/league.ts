import type { CLeagueHistorySessionReward } from "../../data/league/CLeagueHistorySessionReward";
import type { CPlayerSummary } from "../../data/players/CPlayerSummary";
import type { CNationalCupGroup } from "../../data/schedule/CNationalCupGroup";
import type { ELeaguePlayerRankType, ELeagueTip, ENationalMatchTab } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.MatchEventLeagueSelectTab]: [tab: ELeagueTip];
    [EGameEvent.MatchEventLeaguePlayerRankMoreOpen]: [
      /** In the order of the leaders, with a gap for one whom the server did not describe. */
      summaries: (CPlayerSummary | undefined)[],
      type: ELeaguePlayerRankType,
    ];
    [EGameEvent.MatchEventLeagueHistoryRewardOpen]: [season: CLeagueHistorySessionReward];
    [EGameEvent.MatchEventNationCupSelectChange]: [tab: ENationalMatchTab];
    [EGameEvent.MatchEventNationCupKnockGroupOpen]: [group: CNationalCupGroup, number: number];
  }
}

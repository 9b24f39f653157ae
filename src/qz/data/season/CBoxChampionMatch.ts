/*
 * Carries a past final's games from the server's message to match objects. `readChampionMatch`
 * copies a message into a plain record, and `InitByChampionMatch` later fills a match from that
 * record, box score included.
 */
import {
  type ChampionMatch as ChampionMatchMessage,
  type S2CGetBoxScoreResp,
  VideoMatchResult,
} from "../../../proto/msgprotoclass_qz";
import { type ChampionMatch, CMatch } from "./CMatch";

/** A game of a past season's final. */
export interface CChampionMatch extends ChampionMatch {
  box_score?: S2CGetBoxScoreResp;
}

export function readChampionMatch(msg: ChampionMatchMessage): CChampionMatch {
  return {
    home_id: msg.HomeId,
    home_name: msg.HomeName,
    home_logo: String(msg.HomeLogo),
    home_rank: msg.HomeRank,
    home_score: msg.HomeScore,
    away_id: msg.AwayId,
    away_name: msg.AwayName,
    away_logo: String(msg.AwayLogo),
    away_rank: msg.AwayRank,
    away_score: msg.AwayScore,
    box_score: msg.S2CGetBoxScoreResp,
  };
}

/** A game of a past final, as a match that carries its own report. */
export class CBoxChampionMatch extends CMatch {
  box_score?: S2CGetBoxScoreResp;

  InitByChampionMatch(game: CChampionMatch): void {
    this.InitFromChampionMatch(game);
    this.box_score = game.box_score;
  }

  /**
   * A missing report and a home total of 0 both give false.
   */
  CheckShowResult(): boolean {
    return Boolean(this.box_score?.HomeBoxScoreAllInfo.QuarterScore.Total);
  }

  /**
   * Without a report, this gives an empty result rather than undefined. Otherwise the single
   * ticket report is wrapped in an array, the form that the result message takes.
   */
  GetVideoBoxScore(): VideoMatchResult {
    if (!this.box_score) return new VideoMatchResult();
    const { MatchId, HomeBoxScoreAllInfo, AwayBoxScoreAllInfo, TicketsSaleReport } = this.box_score;
    return new VideoMatchResult({
      MatchId,
      BeginTime: "0",
      HomeBoxScoreAllInfo,
      AwayBoxScoreAllInfo,
      TicketsSaleReportArray: [TicketsSaleReport],
    });
  }
}

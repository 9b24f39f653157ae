/*
 * Holds one player's season totals and answers questions about single statistics. A server message
 * refills the same object in place, and both getters then read the box score's raw columns,
 * dividing by `play_times` when an average is wanted.
 */
import type { PlayerSummary } from "../../../proto/msgprotoclass_qz";
import { ratio } from "../../../utils/numbers";
import { GetBoxScoreIntValue } from "../../common/boxScore";
import type { EBoxScoreType } from "../../QGameEnum";
import { CBoxScorePlayer } from "../match/CBoxScorePlayer";

/** A player's totals of one season. */
export class CPlayerSummary {
  id = "";
  team_id = "";
  team_name = "";
  play_times = 0;
  bench_times = 0;
  position = 0;
  readonly box_score_player = new CBoxScorePlayer();

  InitFromMessage(summary: PlayerSummary): void {
    this.id = summary.Id;
    this.team_id = summary.TeamId;
    this.team_name = summary.TeamName;
    this.play_times = summary.PlayTimes;
    this.bench_times = summary.BenchTimes;
    this.position = summary.Position;
    // Writes the player's id into the caller's message, which must happen before the box score is
    // filled from it.
    summary.BoxScorePlayer.RoleID = summary.Id;
    this.box_score_player.InitFromMessage(summary.BoxScorePlayer);
  }

  /** The season's total of a raw column or, if `total` is false, the average per game. */
  GetBoxScoreByType(column: EBoxScoreType, total = true): number {
    const sum = GetBoxScoreIntValue(column, this.box_score_player.arr_scores);
    return total ? sum : ratio(sum, this.play_times);
  }

  /**
   * Keeps one decimal even for whole numbers: 36 points in 3 games give "12.0".
   */
  GetBoxScoreAverageByType(column: EBoxScoreType): string {
    return this.GetBoxScoreByType(column, false).toFixed(1);
  }
}

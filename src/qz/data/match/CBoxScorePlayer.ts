/*
 * Keeps one player's row as received and works out the displayed name and numbers at each read, so
 * a later `InitFromMessage` shows at once.
 */
import { g_game } from "../../../game/globals";
import type { BoxScorePlayer, Scores } from "../../../proto/msgprotoclass_qz";
import { GetBoxScoreIntValue } from "../../common/boxScore";

/** One player's line of a box score. */
export class CBoxScorePlayer {
  /** The player's id. */
  role_id = "";
  role = 0;
  number = 0;
  /** As received, indexed by `EBoxScoreType`. */
  arr_scores: readonly Scores[] = [];
  private _name = "";

  get name(): string {
    return g_game.tools.GetPlayerDisplayName(this._name, this.role_id);
  }

  /**
   * The helper gets the column and the whole array, not the single entry, so the order of
   * `arr_scores` must stay as received.
   */
  get scores(): number[] {
    return this.arr_scores.map((_, column) => GetBoxScoreIntValue(column, this.arr_scores));
  }

  InitFromMessage(line: BoxScorePlayer): void {
    this.role_id = line.RoleID;
    this._name = line.Name;
    this.role = line.Role;
    this.number = line.Number;
    this.arr_scores = line.ScoresArray;
  }
}

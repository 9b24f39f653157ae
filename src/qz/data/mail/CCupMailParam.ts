/*
 * Reads a cup mail's numbers by position into named fields and tells from the round whether the
 * match was a final.
 */
import { g_game } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import type { EMatchType } from "../../QGameEnum";
import type { CMail } from "./CMail";
import { CMailBaseItemParam } from "./CMailBaseItemParam";

/** The result of a match in the cup or in the national cup, with its prize. */
export class CCupMailParam extends CMailBaseItemParam {
  readonly round: number;
  readonly money: number;
  readonly diamond: number;
  readonly league_level: number;
  readonly season_index: number;
  readonly match_type: EMatchType;

  constructor(mail: CMail) {
    super();
    // The order of these names is the mail's layout. A number that the mail lacks becomes 0.
    [this.round, this.money, this.diamond, this.league_level, this.season_index, this.match_type] =
      mail.Numbers();
  }

  /**
   * Each round halves the field, so 16 teams make round 4 the last.
   */
  IsCupLastRound(): boolean {
    return this.round === Math.log2(g_game.GetParamVal(ZParameterIndex.TLP_CUP_TEAM_VALUE));
  }

  /**
   * The 1 keeps an empty table from giving -Infinity.
   */
  IsNationCupLastRound(): boolean {
    const rounds = g_game.zdb.cup_national_playoff.rows.map(({ Round }) => Round);
    return this.round === Math.max(1, ...rounds);
  }
}

import { g_game } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { valuesOf } from "../../../proto/message";
import type { MyBet, S2COpenBetResp } from "../../../proto/msgprotoclass_qz";
import { PERCENT } from "../../../utils/numbers";
import { EBetMatchSelectTeam, EBetRankTab } from "../../QGameEnum";
import { BetCalendar } from "./BetCalendar";
import { CBetMatch, CBetRankHistory, CBetRankTeam, FillIndexedArray } from "./betRecords";

/** The rank of a club that bet in a period but isn't in that period's ranking. */
const BEYOND_THE_LIST = 10_000;

/**
 * The season's betting: the matches to bet on, the club's stake and the rankings. Stakes are made
 * in units of `min_chip_one_time` gold.
 */
export class CBetData extends BetCalendar {
  /** Whether the server takes bets. */
  is_bet_time = false;
  /** The pool of the current period. */
  total_money = 0;
  my_bet_count = 0;
  /** In the order of their start. */
  arr_bet_match: CBetMatch[] = [];
  /** The side that the club has bet on in each match, in the order of the matches' `index`. */
  arr_my_bid_team: EBetMatchSelectTeam[] = [];
  arr_money_rank: CBetRankTeam[] = [];
  arr_right_rank: CBetRankTeam[] = [];
  /** Oldest first. */
  arr_history_rank: CBetRankHistory[] = [];
  my_bonus_rank = 0;
  my_rate_rank = 0;
  bet_bonus = 0;
  bet_right_count = 0;
  bet_all_count = 0;
  private _loaded_at = 0;

  /** Whether the matches and the stake were loaded today. */
  get is_todays(): boolean {
    return g_game.tools.CheckTimeInTodayQuest(this._loaded_at);
  }

  /** How much gold one unit of a stake is. */
  get min_chip_one_time(): number {
    return g_game.GetParamVal(ZParameterIndex.TLP_BET_ONE_BID_MONEY);
  }

  get max_bet_count(): number {
    return g_game.GetParamVal(ZParameterIndex.TLP_BET_DAY_MAX_BID_NUM);
  }

  get self_bet_money(): number {
    return this.my_bet_count * this.min_chip_one_time;
  }

  get cur_is_bet(): boolean {
    return this.my_bet_count > 0;
  }

  get cur_min_bet_money(): number {
    return this.cur_is_bet ? this.self_bet_money : this.min_chip_one_time;
  }

  get cur_max_bet_money(): number {
    return this.max_bet_count * this.min_chip_one_time;
  }

  get show_bid_btn(): boolean {
    return this.is_bet_time && this.is_in_bet_time && this.self_bet_money < this.cur_max_bet_money;
  }

  get season_is_bet(): boolean {
    return this.my_bonus_rank > 0 || this.my_rate_rank > 0;
  }

  /** In percent. */
  get my_right_rate(): number {
    return this.bet_all_count > 0 ? (PERCENT * this.bet_right_count) / this.bet_all_count : 0;
  }

  get has_rank(): boolean {
    return [this.arr_history_rank, this.arr_right_rank, this.arr_money_rank].some(
      (list) => list.length > 0,
    );
  }

  get history_length(): number {
    return this.arr_history_rank.length;
  }

  UpdateFromMessage(reply: S2COpenBetResp): void {
    this._loaded_at = g_game.GetServerTime();
    this.is_bet_time = reply.IsBetTime === 1;
    this.total_money = Number(reply.TotalMoney);
    this.my_bonus_rank = reply.MyWinMoneyRank;
    this.my_rate_rank = reply.MyWinRateRank;
    this.bet_bonus = reply.WinMoney;
    this.bet_right_count = reply.RightCount;
    this.bet_all_count = reply.BetMatchCount;

    this.arr_bet_match = FillIndexedArray([], reply.MatchInfoArray, CBetMatch);
    this.arr_money_rank = FillIndexedArray([], reply.BetWinMoneyRank.BetTeamArray, CBetRankTeam);
    this.arr_right_rank = FillIndexedArray([], reply.BetWinRateRank.BetTeamArray, CBetRankTeam);
    this.arr_history_rank = reply.BetHistoryArray.map((period) => {
      const record = new CBetRankHistory();
      record.UpdateFromMsg(period.Index, period);
      return record;
    }).sort((a, b) => a.index - b.index);

    this.my_bet_count = 0;
    this.UpdateMyBetInfo(reply.BetCount, reply.MyBet);
    this.arr_bet_match.sort((a, b) => a.start_time - b.start_time || a.index - b.index);
  }

  /** Adds `units` to the club's stake. The first bet sets the picks, and later ones keep them. */
  UpdateMyBetInfo(units: number, picks: MyBet): void {
    if (!this.cur_is_bet) {
      this.arr_my_bid_team = valuesOf(picks.ObjN32Array);
      for (const match of this.arr_bet_match) {
        match.select = this.arr_my_bid_team[match.index - 1] ?? EBetMatchSelectTeam.NoSelect;
      }
    }
    this.my_bet_count += units;
  }

  /**
   * The club's rank in a list, or 0 if it has none. In the history, this is the rank in the period
   * at `position`: 0 if the club did not bet then, or `BEYOND_THE_LIST` if it bet but isn't listed.
   */
  GetMyRankByRankType(list: EBetRankTab, position?: number): number {
    if (list === EBetRankTab.BounsRank) return this.my_bonus_rank;
    if (list === EBetRankTab.AccuracyRateRank) return this.my_rate_rank;
    if (list !== EBetRankTab.HistoryRank || position === undefined) return 0;
    const period = this.GetHistoryRankDataByIndex(position);
    if (!period?.is_bided) return 0;
    const own = period.arr_rank_team.find((it) => it.team_id === g_game.mgr_role_info.role_id);
    return own?.rank ?? BEYOND_THE_LIST;
  }

  /** The latest period unless a position is given. */
  GetHistoryRankDataByIndex(position = this.history_length - 1): CBetRankHistory | undefined {
    return this.arr_history_rank[position];
  }
}

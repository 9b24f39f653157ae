import { EBetMatchSelectTeam } from "../../QGameEnum";
import type { CBetMatch } from "./betRecords";
import type { CBetData } from "./CBetData";

/** The user's picks for the matches on offer, kept here while he can still change them. */
export class BetSlip {
  /** By match id, so that the picks survive a refresh but don't apply to another day's matches. */
  private readonly _picks = new Map<string, EBetMatchSelectTeam>();

  constructor(private readonly _data: CBetData) {}

  get may_pick(): boolean {
    return this._data.show_bid_btn && !this._data.cur_is_bet;
  }

  /** In the server's order, whatever the order on the screen. */
  get picks(): EBetMatchSelectTeam[] {
    return [...this._data.arr_bet_match]
      .sort((a, b) => a.index - b.index)
      .map((match) => match.select);
  }

  get is_complete(): boolean {
    const { picks } = this;
    return picks.length > 0 && !picks.includes(EBetMatchSelectTeam.NoSelect);
  }

  Note(match: CBetMatch): void {
    this._picks.set(match.match_id, match.select);
  }

  /** Puts the picks on the matches. Once picking is over, only those that were staked on remain. */
  Apply(): void {
    const { arr_bet_match, arr_my_bid_team } = this._data;
    if (!this.may_pick) this._picks.clear();
    for (const match of arr_bet_match) {
      match.select =
        this._picks.get(match.match_id) ??
        arr_my_bid_team[match.index - 1] ??
        EBetMatchSelectTeam.NoSelect;
    }
  }
}

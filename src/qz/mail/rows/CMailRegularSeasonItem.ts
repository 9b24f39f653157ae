import { g_game, TR } from "../../../game/globals";
import { CMailBaseItemParam } from "../../data/mail/CMailBaseItemParam";
import { ENewsType } from "../../QGameEnum";
import { CMailBaseItem } from "../CMailBaseItem";

/** From this rank on, all clubs get the same text. */
const FIRST_PLAIN_RANK = 4;

/** The club's final place in the league, and its prize. */
export class CMailRegularSeasonItem extends CMailBaseItem {
  protected override _CommonInit(): void {
    this._RegFun(
      ENewsType.RegularSeason_Rank,
      this._ShowRank,
      this._ExecuteMail,
      this._ShowMatchAwardExecuteMail,
    );
    this._SetBonusState();
  }

  private _ShowRank(): void {
    const [rank, money, diamond, , season_index] = this._mail.Numbers();
    const prize = CMailBaseItemParam.GetBounsTypeAndNumber(money, diamond);
    const key = `news_league_bonus${Math.min(rank || FIRST_PLAIN_RANK, FIRST_PLAIN_RANK)}`;
    this._rlb_name.text = TR("news_league_bonus_title", season_index);
    this._SetDesc(TR(key, rank, g_game.tools.FormatNumber(prize?.num ?? 0)), prize?.type);
  }
}

/*
 * Handles two friendly match mails: an accepted invitation, whose button queries the team's
 * schedule, and an appearance fee, whose button executes the mail. They share a title set at
 * initialisation, which the fee then replaces.
 */
import { g_game, TR } from "../../../game/globals";
import { EBonusType, EMatchType, ENewsType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CMailBaseItem } from "../CMailBaseItem";

export class CMailFriendlyMatchItem extends CMailBaseItem {
  protected override _CommonInit(): void {
    this._RegFun(ENewsType.FriendlyMatch_AcceptInvitation, this._ShowAcceptance, () =>
      g_game.mgr_schedule.QueryTeamScheduleByTeamId(EGameEvent.MyScheduleOpen),
    );
    this._RegFun(ENewsType.FriendlyMatch_AppearanceAward, this._ShowFee, this._ExecuteMail);
    this._rlb_name.text = TR("news_system_scrimmages_title");
  }

  private _ShowAcceptance(): void {
    this._SetDesc(TR("news_system_scrimmages_main", this._Text(0)));
    this._btn_fun.label = g_game.tools.GetMatchTypeTitle(EMatchType.FRIEND);
  }

  private _ShowFee(): void {
    const [money] = this._mail.Numbers();
    this._rlb_name.text = TR("MD_name6");
    this._SetDesc(TR("news_friend_details", g_game.tools.FormatNumber(money)), EBonusType.Gold);
    // Called here and not in _CommonInit, because the acceptance mail has nothing to collect.
    this._SetBonusState();
  }
}

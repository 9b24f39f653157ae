/*
 * Reports what happened to a player, whose id and name the getters read from the mail each time
 * they are needed. Injury and recovery mails share a title and a button that opens the player's
 * history; a retirement sets its own title and has no such action.
 */
import { g_game, TR } from "../../../game/globals";
import { literal } from "../../../utils/literal";
import { openPlayerHistory } from "../../common/links";
import { ENewsType } from "../../QGameEnum";
import { CMailBaseItem } from "../CMailBaseItem";

/** Injuries, recoveries and retirements in the club's squad. */
export class CMailInjureItem extends CMailBaseItem {
  protected override _CommonInit(): void {
    this._RegFun(ENewsType.Injure_Begin, this._ShowInjury, this._OpenPlayer);
    this._RegFun(ENewsType.Injure_End, this._ShowRecovery, this._OpenPlayer);
    this._RegFun(ENewsType.PlayerRetirement, this._ShowRetirement);
    this._rlb_name.text = TR("news_league_hurt_title");
    this._btn_fun.label = TR("news_draft_check");
  }

  private get _player_id(): string {
    // The id stays a string, since a 64-bit value may be too large for an exact number.
    return this._mail.GetN64(0) ?? "0";
  }

  private get _player_name(): string {
    return literal(g_game.tools.GetPlayerDisplayName(this._mail.GetSTR(0) ?? "", this._player_id));
  }

  private _ShowInjury(): void {
    const [recover_date, injury_id] = this._mail.Numbers();
    const injury = TR(g_game.zdb.injury.GetData(injury_id)?.Name ?? "");
    // The stored value counts from 0, so 0 is shown as 1.
    this._SetDesc(TR("news_league_hurt1", this._player_name, injury, recover_date + 1));
  }

  private _ShowRecovery(): void {
    this._SetDesc(TR("news_league_hurt2", this._player_name));
  }

  private _ShowRetirement(): void {
    this._rlb_name.text = TR("player_retire_mail_title", this._player_name);
    this._SetDesc(TR("player_retire_mail", this._Text(1)));
    this._SetExecuteState();
  }

  private _OpenPlayer(): void {
    // These mails concern the club's own squad, so the user's own id serves as the team.
    openPlayerHistory({ id: this._player_id, team_id: g_game.mgr_role_info.role_id }, true);
  }
}

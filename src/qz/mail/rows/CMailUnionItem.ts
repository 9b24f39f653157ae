/*
 * Fills in mail rows about union events. Each news type is registered with a function that writes
 * the row's description and one that responds to it: an invitation opens a confirmation box, and
 * the other types open the club's own union. Only OK in that box leads to `acceptInvitation`.
 */
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { ENewsType } from "../../QGameEnum";
import { CMailBaseItem } from "../CMailBaseItem";

/** Mails hold a union's strength in hundredths. */
const STRENGTH_SCALE = 100;

export class CMailUnionItem extends CMailBaseItem {
  protected override _CommonInit(): void {
    const news = (key: string) => () => this._SetDesc(TR(key, this._Text(0)));
    const openUnion = () => g_game.mgr_union.OpenOwnUnion();
    this._RegFun(ENewsType.Union_Kick_Out, news("news_union_kicked"), openUnion);
    // This method and `_ShowAppointment` are passed unbound but use `this`, so they work only when
    // called on the row.
    this._RegFun(ENewsType.Union_Invite, news("news_union_invite"), this._ConfirmInvitation);
    this._RegFun(ENewsType.Union_Join, news("news_union_join"), openUnion);
    this._RegFun(ENewsType.Union_Quit, news("news_union_quit"), openUnion);
    this._RegFun(ENewsType.Union_Appoint, this._ShowAppointment, openUnion);
    this._rlb_name.text = TR("news_union_title");
    this._btn_fun.label = TR("Finances_item_sign");
  }

  private _ShowAppointment(): void {
    const [position] = this._mail.Numbers();
    const title = TR(g_game.zdb.union_position.GetData(position)?.Position_key ?? "");
    this._SetDesc(TR("news_union_appoint", this._Text(0), title));
  }

  private _ConfirmInvitation(): void {
    // A mailed 12345 goes into the text as 123.45.
    const [average_fighting_power] = this._mail.Numbers();
    // Kept as a string, because a 64-bit id may exceed what a number holds exactly.
    const union_id = this._mail.GetN64(0) ?? "0";
    const [union_name, alliance_leader_name] = [this._Text(0), this._Text(1)];
    Application.MessageBoxOkCancel(
      "",
      TR(
        "news_union_confirm",
        union_name,
        alliance_leader_name,
        average_fighting_power / STRENGTH_SCALE,
      ),
      TR("union_applicant_yes"),
      TR("union_applicant_no"),
      () => acceptInvitation(union_id),
    );
  }
}

function acceptInvitation(unionId: string): void {
  const { mgr_union } = g_game;
  // Checked on OK rather than when the row is drawn, as the club may have joined a union since.
  if (mgr_union.has_joined_union) Application.MessageBoxOk("", TR("union_invite_error_already_in"));
  else mgr_union.SendAcceptUnionInvitation(unionId);
}

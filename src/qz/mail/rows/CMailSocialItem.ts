/*
 * Tells the user about invitations and new friends. The two invitation mails only inform, so they
 * call _SetExecuteState; the friend mail returns the other club's id, which its button uses to
 * open that club.
 */
import { g_game, TR } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { openClub } from "../../common/links";
import { EBonusType, ENewsType } from "../../QGameEnum";
import { CMailBaseItem } from "../CMailBaseItem";

/** Invitations that were taken up, and new friends. */
export class CMailSocialItem extends CMailBaseItem {
  protected override _CommonInit(): void {
    this._RegFun(ENewsType.Social_Invitation_Succeed, this._ShowInviteeJoined);
    this._RegFun(ENewsType.Social_Invitated, this._ShowWelcome);
    this._RegFun(ENewsType.Social_Be_Added_Friend, this._ShowNewFriend, (teamId) => {
      // The mail may hold no id, in which case the button does nothing.
      if (teamId) openClub(teamId);
    });
  }

  private _ShowInviteeJoined(): void {
    this._rlb_name.text = TR("Friends_invitation_invite_success_title");
    this._SetDesc(TR("Friends_invitation_invite_success", this._Text(0)));
    this._SetExecuteState();
  }

  private _ShowWelcome(): void {
    // The amount comes from a game parameter, not from the mail, so an older mail shows the value
    // now in force.
    const diamonds = g_game.GetParamVal(ZParameterIndex.TLP_FRIEND_INVITE_DIAMOND);
    this._rlb_name.text = TR("Friends_invitation_mail_title");
    this._SetDesc(TR("Friends_invitation_mail_invitee", diamonds), EBonusType.Diamond);
    this._SetExecuteState();
  }

  private _ShowNewFriend(): string | undefined {
    this._rlb_name.text = TR("Friend_add_message_title");
    this._SetDesc(TR("Friend_add_message", this._Text(0)));
    this._btn_fun.label = TR("Notice_read_more");
    return this._mail.GetN64(0);
  }
}

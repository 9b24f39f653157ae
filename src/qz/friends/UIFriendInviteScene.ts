/*
 * Covers both sides of inviting: one scene shows the club's own code to copy or share, the other
 * takes the code of a new inviter. They are joined by events alone. The first asks the server when
 * the present inviter last logged in and, if that is long enough ago, sends ModifyInviterOpen; the
 * second then shows itself, and hides on ModifyInviterClose.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { ZParameterIndex } from "../../parameter_def";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { confirmThen } from "../common/confirmThen";
import { DNumberOfSecondsPerDay } from "../common/durations";
import { GetParamVal } from "../common/parameters";
import { EGameEvent } from "../QGameEvent";

/** An inviter can be replaced once he has stayed away for longer than this. */
const INVITER_ABSENCE = 21 * DNumberOfSecondsPerDay;

/** The club's invitation code, and what inviting earns. */
export class UIFriendInviteScene extends UIScene<Layout<"scene/friend_tap02">> {
  override OnInitialize(): void {
    const { btn_copy, btn_modify_inviter, btn_share } = this.ui;
    UIScene.EasySetNormalClick(btn_copy, this, this._CopyCode);
    UIScene.EasySetNormalClick(btn_modify_inviter, this, this._TryChangeInviter);
    UIScene.EasySetNormalClick(btn_share, this, () =>
      g_game.message.Send(EGameEvent.FriendShareOpen),
    );
  }

  override OnOpen(): void {
    this.ui.lb_invite.text = g_game.mgr_role_info.invite_code;
    this.ui.rlb_desc.text = TR(
      "Friends_invitation_content",
      GetParamVal(ZParameterIndex.TLP_FRIEND_INVITE_DIAMOND),
      GetParamVal(ZParameterIndex.TLP_FRIEND_INVITE_BONUS_RATE),
    );
  }

  private _CopyCode(): void {
    g_game.tools.CopyStrToClipboard(g_game.mgr_role_info.invite_code, () =>
      Application.MessageBoxOk("", TR("Friends_invitation_copy_success")),
    );
  }

  private _TryChangeInviter(): void {
    g_game.mgr_role_info.SendQueryInviterLastLogin(({ LastLoginTimestamp, TeamName }) => {
      // Both times are in seconds. An inviter away for 22 days can be replaced, but one away for
      // exactly 21 cannot, as the comparison is strict. A login time that is not a number gives
      // NaN, which fails the comparison and so leads to the refusal.
      const absence = g_game.GetServerTime() - Number(LastLoginTimestamp);
      if (absence > INVITER_ABSENCE) g_game.message.Send(EGameEvent.ModifyInviterOpen);
      else Application.MessageBoxOk("", TR("Friends_invitation_change_error", literal(TeamName)));
    });
  }
}

/**
 * Asks for the new inviter's code. The scene opens together with its window, but stays hidden until
 * it is needed.
 */
export class UIModifyInviterScene extends UIScene<Layout<"scene/modify_inviter_input">> {
  override OnInitialize(): void {
    this.On(EGameEvent.ModifyInviterOpen, () => this._SetShown(true));
    // Closing only hides the scene. The close button and a successful change both come through
    // this event.
    this.On(EGameEvent.ModifyInviterClose, () => this._SetShown(false));
    this.SetCloseFun(this.ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.ModifyInviterClose),
    );
    UIScene.EasySetNormalClick(this.ui.btn_ok, this, this._Confirm);
  }

  override OnOpen(): void {
    this.ui.elb_name.text = "";
  }

  private _SetShown(isShown: boolean): void {
    this.visible = isShown;
  }

  private _Confirm(): void {
    const code = this.ui.elb_name.text.trim();
    // A blank code, or one of spaces only, is ignored without a message and the scene stays as it
    // is.
    if (!code) return;
    const question = TR("Friends_invitation_change_chick", literal(code));
    confirmThen(question, () =>
      g_game.mgr_role_info.SendModifyInviter(code, () => {
        Application.MessageBoxOk("", TR("Friends_invitation_change_success"));
        g_game.message.Send(EGameEvent.ModifyInviterClose);
      }),
    );
  }
}

/*
 * Shows the union's name, logo, size and members, and offers the actions that the club's own
 * rights allow. `_Draw` reads the union manager afresh on opening, on reopening and at the refresh
 * event, and `_DrawCell` decides for each member which buttons appear. Actions leave either as
 * requests to the manager or as events that open other windows.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import { EParameter } from "../../parameter_def";
import type { Cell, Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { confirmThen } from "../common/confirmThen";
import { openClub } from "../common/links";
import { GetParamVal } from "../common/parameters";
import { EUnionPosition, type UnionMember } from "../data/unions/UnionMember";
import { PromptGroup } from "../prompt/PromptGroup";
import { PromptUnionApply } from "../prompt/socialPrompts";
import { EGameEvent } from "../QGameEvent";
import { RefreshUnionLogo } from "../tools/logos";
import { drawMember } from "./memberCell";
import { linkToRanking } from "./unionRanking";

/** The club's own union, and its members. */
export class UIUnionDetail extends UIController {
  readonly name = "UIUnionDetail";

  Initialize(): void {
    this.AddSceneEx("scene/union.scene", UIUnionDetailScene);
    this.On(EGameEvent.UnionDetailOpen, this.Open);
    this.On(EGameEvent.UnionDetailClose, this.Close, true);
  }
}

class UIUnionDetailScene extends UIScene<Layout<"scene/union">> {
  override OnInitialize(): void {
    const { ui } = this;
    const { message, mgr_union } = g_game;
    this.ListUpdateCallback(ui.member_lsit, this._DrawCell);
    new PromptGroup().AddToCorner(PromptUnionApply, ui.btn_approve);
    this.On(EGameEvent.UnionDetailRefresh, this._Draw);
    this.SetCloseFun(ui.btn_close, this, close);
    UIScene.EasySetNormalClick(ui.btn_quit, this, askToQuit);
    UIScene.EasySetNormalClick(ui.btn_modify, this, () => message.Send(EGameEvent.UnionModifyOpen));
    // Clubs may have applied while this window was open.
    UIScene.EasySetNormalClick(ui.btn_approve, this, () =>
      mgr_union.SendGetUnionDetail(() => {
        // The club may have lost its union by the time the answer arrives, and then there are no
        // applicants to show.
        if (mgr_union.has_joined_union) message.Send(EGameEvent.UnionApplicantListOpen);
      }),
    );
    UIScene.EasySetNormalClick(ui.btn_board, this, () =>
      mgr_union.SendGetUnionMessageBoard(() => message.Send(EGameEvent.UnionMessageBoardOpen)),
    );
  }

  override OnOpen(): void {
    linkToRanking(this.ui.btn_rank);
    this._Draw();
  }

  override OnReOpen(): void {
    this._Draw();
  }

  private _Draw(): void {
    const { ui } = this;
    const { self_union: union, self_union_member: self } = g_game.mgr_union;
    // A refresh can arrive after the club has left its union. The window then closes, as there is
    // nothing to draw.
    if (!union) {
      close();
      return;
    }
    // Both buttons stay hidden while the club's own member entry is undefined.
    ui.btn_approve.visible = self?.HasApprovePermission ?? false;
    ui.btn_modify.visible = self?.HasModifyUnionPermission ?? false;
    ui.rlb_name.text = literal(union.unionName);
    RefreshUnionLogo(union.unionLogo, ui.spr_logo);
    const limit = GetParamVal(EParameter.UnionMaxMembers);
    ui.lb_number.text = TR("union_operation_members", union.number_of_members, limit);
    ui.member_lsit.array = union.GetMembersList();
  }

  private _DrawCell(
    cell: Cell<"scene/union", "member_lsit">,
    _index: number,
    member: UnionMember,
  ): void {
    const self = g_game.mgr_union.self_union_member;
    drawMember(cell, member);
    cell.lb_pos.text = cell.lb_permission_pos.text = member.StrPosition;
    // Exactly one of the two position labels shows. The leader sees `lb_permission_pos` on the
    // other members and `lb_pos` on himself; everyone else sees `lb_pos` throughout.
    cell.lb_permission_pos.visible =
      self?.position === EUnionPosition.Leader && member.teamId !== self.teamId;
    cell.lb_pos.visible = !cell.lb_permission_pos.visible;

    // A greater position number means a lower rank. The comparison is strict, so the club's own
    // row and members of equal rank get no buttons: one deputy can't kick another. The right
    // itself is needed as well.
    const isSubordinate = self !== undefined && member.position > self.position;
    cell.btn_kick.visible = isSubordinate && self.HasKickOutPermission;
    cell.btn_arrange.visible = isSubordinate && self.HasArrangePermission;
    UIScene.EasySetNormalClick(cell.btn_kick, this, () => askToKick(member));
    // The member travels with the event, since the window that it opens takes him as its argument.
    UIScene.EasySetNormalClick(cell.btn_arrange, this, () =>
      g_game.message.Send(EGameEvent.UnionChangeAppointOpen, member),
    );
    UIScene.EasySetNormalClick(cell.rlb_name, this, () => openClub(member.teamId));
  }
}

function close(): void {
  g_game.message.Send(EGameEvent.UnionDetailClose);
}

function askToKick({ teamId, playerName }: UnionMember): void {
  // Handed to the request as its callback, so success is reported by the manager's call and not
  // right after the player confirms.
  const report = () => Application.MessageBoxOk("", TR("union_kickout_success"));
  confirmThen(TR("union_kickout_confirm", literal(playerName)), () =>
    g_game.mgr_union.SendKickOutFromUnion(teamId, report),
  );
}

function askToQuit(): void {
  const { mgr_union } = g_game;
  // A union with one member left gets a question of its own. Otherwise the text names the club's
  // position, or has an empty one if its member entry is undefined.
  const question =
    mgr_union.self_union?.number_of_members === 1
      ? TR("union_quit_confirm_close")
      : TR("union_quit_confirm_leader", mgr_union.self_union_member?.StrPosition ?? "");
  // The window stays open after the player confirms, until the manager calls `close`.
  confirmThen(question, () => mgr_union.SendQuitUnion(close));
}

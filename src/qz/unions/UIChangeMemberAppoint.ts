/*
 * Lets the club choose a union member's position and sends the choice to the union manager. A
 * click on a row runs `_Select`, which stores the position and sends an event; `_MarkSelected`
 * answers that event and moves the mark. `_Confirm` compares the stored position with the member's
 * present one to tell whether a request is needed.
 */
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import {
  EUnionPosition,
  positionHasRight,
  positionName,
  type UnionMember,
  type UnionRight,
} from "../data/unions/UnionMember";
import { EGameEvent } from "../QGameEvent";
import { RefreshLogo } from "../tools/logos";

/**
 * The order matches the three marks of each row in `_lines`: the first right belongs to `spr_1_1`
 * and `spr_2_1`. A fourth right would need a fourth mark in both rows, or `marks[index]` would be
 * undefined.
 */
const SHOWN_RIGHTS: UnionRight[] = ["Invite", "Approve", "Kick"];

/** Gives a member one of the two positions beneath the leader's. */
export class UIChangeMemberAppoint extends UIController<[member: UnionMember]> {
  readonly name = "UIChangeMemberAppoint";

  Initialize(): void {
    this.AddSceneEx("scene/union_appoint.scene", UIChangeMemberAppointScene);
    this.On(EGameEvent.UnionChangeAppointOpen, this.Open);
    this.On(EGameEvent.UnionChangeAppointClose, this.Close, true);
  }
}

class UIChangeMemberAppointScene extends UIScene<Layout<"scene/union_appoint">> {
  private _member!: UnionMember;
  private _selected = 0;

  private get _lines() {
    const { ui } = this;
    return [
      {
        position: EUnionPosition.Deputy,
        item: ui.item1,
        label: ui.lb1,
        select: ui.select1,
        marks: [ui.spr_1_1, ui.spr_1_2, ui.spr_1_3],
      },
      {
        position: EUnionPosition.Member,
        item: ui.item2,
        label: ui.lb2,
        select: ui.select2,
        marks: [ui.spr_2_1, ui.spr_2_2, ui.spr_2_3],
      },
    ];
  }

  override OnInitialize(): void {
    this.On(EGameEvent.UnionAppointTypeSelected, this._MarkSelected);
    this.SetCloseFun(this.ui.btn_close, this, close);
    UIScene.EasySetNormalClick(this.ui.btn_cancel, this, close);
    UIScene.EasySetNormalClick(this.ui.btn_ok, this, this._Confirm);
    for (const { item, position } of this._lines)
      UIScene.EasySetNormalClick(item, this, this._Select, [position]);
  }

  override OnOpen(member: UnionMember): void {
    this._member = member;
    this.ui.rlb_name.text = literal(member.playerName);
    RefreshLogo(member.logo, this.ui.spr_logo);
    for (const { position, label, marks } of this._lines) {
      label.text = positionName(position);
      for (const [index, right] of SHOWN_RIGHTS.entries())
        marks[index].visible = positionHasRight(position, right);
    }
    // A scene that returns from the stack keeps the row chosen earlier; otherwise the choice
    // starts at the member's present position.
    if (!this._open_from_stack) this._Select(member.position);
    // Marks the position directly, as a scene that is still opening doesn't receive the event that
    // `_Select` sends.
    this._MarkSelected(this._selected);
  }

  private _Select(position: number): void {
    this._selected = position;
    g_game.message.Send(EGameEvent.UnionAppointTypeSelected, position);
  }

  private _MarkSelected(selected: number): void {
    // A position that neither row stands for, such as the leader's, leaves both marks hidden.
    for (const { position, select } of this._lines) select.visible = position === selected;
  }

  /** Confirming needs the right to approve applicants, not the right to appoint members. */
  private _Confirm(): void {
    if (!g_game.mgr_union.self_union_member?.HasApprovePermission) return;
    // An unchanged position needs no request. Otherwise `close` goes along as the callback, so the
    // window isn't closed here.
    if (this._selected === this._member.position) close();
    else g_game.mgr_union.SendModifyUnionRole(this._member.teamId, this._selected, close);
  }
}

/**
 * The close button, the cancel button and `_Confirm` all leave through this event, which the
 * controller answers with `Close`.
 */
function close(): void {
  g_game.message.Send(EGameEvent.UnionChangeAppointClose);
}

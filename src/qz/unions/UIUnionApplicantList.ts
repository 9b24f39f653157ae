/*
 * Lists the clubs that have applied to the union, each with its power and a button to reject or
 * approve it. Opening and the refresh event both run `OnOpen`, which hands the manager's present
 * list to the control, and `_DrawCell` fills the rows. The buttons only send requests; a row stays
 * until the list is set again.
 */
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import type { UnionMember } from "../data/unions/UnionMember";
import { EGameEvent } from "../QGameEvent";
import { drawMember } from "./memberCell";

/** The clubs that wait to be admitted. */
export class UIUnionApplicantList extends UIController {
  readonly name = "UIUnionApplicantList";

  Initialize(): void {
    this.AddSceneEx("scene/union_appliance.scene", UIUnionApplicantListScene);
    this.On(EGameEvent.UnionApplicantListOpen, this.Open);
    this.On(EGameEvent.UnionApplicantListClose, this.Close, true);
  }
}

class UIUnionApplicantListScene extends UIScene<Layout<"scene/union_appliance">> {
  override OnInitialize(): void {
    this.ListUpdateCallback(this.ui.lst_applicant, this._DrawCell);
    this.On(EGameEvent.UnionApplicantListRefresh, this.OnOpen);
    this.SetCloseFun(this.ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.UnionApplicantListClose),
    );
  }

  override OnOpen(): void {
    // Without a union the list is simply empty.
    this.ui.lst_applicant.array = g_game.mgr_union.self_union?.applicantMembersList ?? [];
  }

  private _DrawCell(
    cell: Cell<"scene/union_appliance", "lst_applicant">,
    _index: number,
    club: UnionMember,
  ): void {
    drawMember(cell, club);
    cell.lb_power.text = String(club.team_power);
    // Both handlers are set at each drawing, because they hold the club that the cell shows at
    // that moment.
    UIScene.EasySetNormalClick(cell.btn_reject, this, () =>
      g_game.mgr_union.SendUnionReject(club.teamId),
    );
    UIScene.EasySetNormalClick(cell.btn_approve, this, () =>
      g_game.mgr_union.SendUnionApprove(club.teamId),
    );
  }
}

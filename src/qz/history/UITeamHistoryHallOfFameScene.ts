/*
 * Lists the hall of fame of the club whose history is loaded, with the number of members and the
 * maximum. The scene keeps no data of its own: each refresh reads the shared history manager, at
 * opening and on the update event. It doesn't change the hall either, but sends events that open
 * the candidates or ask about removing a member.
 */
import type { PointerEvent } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import type { Fame } from "../data/history/HallOfFame";
import { EGameEvent } from "../QGameEvent";
import { seasonLabel } from "../tools/texts";
import { drawFame, openRetiredPlayer } from "./drawFame";

type MemberCell = Cell<"scene/teamoverview_history_tap03", "list">;

/** The members of a club's hall of fame. Users can edit only their own club's. */
export class UITeamHistoryHallOfFameScene extends UIScene<
  Layout<"scene/teamoverview_history_tap03">
> {
  override OnInitialize(): void {
    this.ListUpdateCallback(this.ui.list, this._DrawMember);
    UIScene.EasySetNormalClick(this.ui.btn_candidate, this, () =>
      g_game.message.Send(EGameEvent.HallOfFameCandidateOpen),
    );
    this.On(EGameEvent.TeamHistoryHallOfFameUpdate, this.Refresh);
  }

  override OnOpen(): void {
    this.Refresh();
  }

  Refresh(): void {
    const { lb_count, list, lb_empty, lb_tip, btn_candidate } = this.ui;
    const { hallOfFrame, is_own_club } = g_game.mgr_team_history;
    const { fame_list: members, maxCount } = hallOfFrame;
    lb_count.text = TR("Team_history_team_hall_of_fame_number", members.length, maxCount);
    list.array = members;
    // Exactly one of the two labels is visible, depending on whether there are members.
    lb_empty.visible = members.length === 0;
    lb_tip.visible = members.length > 0;
    btn_candidate.visible = is_own_club;
  }

  private _DrawMember(cell: MemberCell, _index: number, member: Fame): void {
    drawFame(cell, member);
    cell.lb4.text = TR("Hall_of_fame_retired_time", seasonLabel(member.joinSeasonIndex));
    cell.btn_del.visible = g_game.mgr_team_history.is_own_club;
    UIScene.EasySetNormalClick(cell, this, () => openRetiredPlayer(member));
    UIScene.EasySetNormalClick(cell.btn_del, this, (event: PointerEvent) => {
      // The button lies inside the cell, which has a click handler too. Without this, the tap
      // would go on to the cell and also open the player's details.
      event.stopPropagation();
      // Removes nothing yet: `UIteamHistory` answers this event by asking the user to confirm.
      g_game.message.Send(EGameEvent.TeamHistoryLeaveHallShow, member);
    });
  }
}

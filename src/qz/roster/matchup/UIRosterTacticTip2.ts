/*
 * Lets the user mark the opponent's expected starters and hands the marked ids to
 * `mgr_simulate_def`. The controller opens and closes the window on game events. The scene fills
 * the list on opening, and each click on a row changes `_chosen`, that row's mark and the count.
 * Both buttons store the choice before the close event goes out, and OK then sends the event that
 * opens the next window.
 */
import { g_game } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import { literal } from "../../../utils/literal";
import type { CPlayerData } from "../../data/players/CPlayerData";
import type { CTeamInfo } from "../../data/roster/CTeamInfo";
import { bestFirst, LINEUP_SLOTS } from "../../data/roster/lineup";
import { EPlayerAttr } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { RefreshLogo } from "../../tools/logos";
import { drawPlayerCard } from "../playerCard";

type Row = Cell<"scene/gameteam_tips02", "lst_player">;

/** Asks which five the opponent is expected to start. */
export class UIRosterTacticTip2 extends UIController<[opponent: CTeamInfo]> {
  readonly name = "UIRosterTacticTip2";

  Initialize(): void {
    this.AddSceneEx("scene/gameteam_tips02.scene", UIRosterTacticTip2Scene);
    this.On(EGameEvent.TeamRosterTacticTip2Open, this.Open);
    this.On(EGameEvent.TeamRosterTacticTip2Close, this.Close);
  }
}

class UIRosterTacticTip2Scene extends UIScene<Layout<"scene/gameteam_tips02">> {
  /**
   * Ids of the marked players. Rows take their marks from this set, so the choice survives a
   * redraw of the list.
   */
  private _chosen = new Set<string>();

  override OnInitialize(): void {
    const { lst_player, btn_cancel, btn_ok } = this.ui;
    this.ListUpdateCallback(lst_player, this._DrawRow);
    this.SetCloseFun(btn_cancel, this, this._ApplyAndClose);
    UIScene.EasySetNormalClick(btn_ok, this, () => {
      // The choice has to be stored before the next window opens, because that one asks the same
      // manager for its players while opening.
      this._ApplyAndClose();
      g_game.message.Send(EGameEvent.TeamRosterTacticTip3Open);
    });
  }

  override OnOpen(opponent: CTeamInfo): void {
    const { lst_player, btn_schedule, spt_logo, lb_team_name } = this.ui;
    const { arrStartPlayerId, arrAllPlayerId } = opponent.Roster;
    // A window that comes back from the stack keeps the user's marks. A fresh one starts from the
    // opponent's own starters, less the ids without player data, which would otherwise use up
    // places in the count.
    if (!this._open_from_stack)
      this._chosen = new Set(arrStartPlayerId.filter((id) => opponent.FindPlayerData(id)));
    RefreshLogo(opponent.Logo, spt_logo);
    lb_team_name.text = literal(opponent.Name);
    lst_player.array = bestFirst(opponent.GetArrPlayerByArrId(arrAllPlayerId), EPlayerAttr.Overall);
    // Bound on each opening, since the handler holds the opponent of that opening.
    UIScene.EasySetNormalClick(btn_schedule, this, () =>
      g_game.mgr_schedule.QueryFriendSchedule({ team_id: opponent.Id, team_name: opponent.Name }),
    );
    this._DrawCount();
  }

  private _DrawRow(cell: Row, _index: number, player: CPlayerData): void {
    const { playerId: id } = player;
    const mark = cell.spt_pos;
    drawPlayerCard(cell, player, { isOwn: true });
    mark.visible = this._chosen.has(id);
    UIScene.EasySetNormalClick(cell, this, () => {
      // `delete` returns true for a marked player, so that click only unmarks him. An unmarked one
      // is added while there is room; once all places are taken, the click changes nothing until
      // somebody else is unmarked.
      if (!this._chosen.delete(id) && this._chosen.size < LINEUP_SLOTS) this._chosen.add(id);
      mark.visible = this._chosen.has(id);
      this._DrawCount();
    });
  }

  private _DrawCount(): void {
    this.ui.lb_count.text = `${this._chosen.size}/${LINEUP_SLOTS}`;
  }

  /**
   * Keeps the choice and closes the window, also on cancel. Only the OK button then opens the
   * matchup.
   */
  private _ApplyAndClose(): void {
    // The set may hold fewer than `LINEUP_SLOTS` ids, even none.
    g_game.mgr_simulate_def.SetDefTeamStarter(this._chosen);
    g_game.message.Send(EGameEvent.TeamRosterTacticTip2Close);
  }
}

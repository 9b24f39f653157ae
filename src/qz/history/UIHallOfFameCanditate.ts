/*
 * Fills a popup window with two groups of players, each under its own heading, and lets the user
 * induct those in the first group. The controller opens, closes and rebuilds the window on game
 * events, while the scene turns the two lists kept by the shared history manager into rows. A cell
 * is drawn according to its template, as headings and players share one list. Between rebuilds a
 * countdown redraws the rows that are there, and each draw works out the time left anew from the
 * server's time.
 */
import { stage } from "../../engine";
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import { EParameter } from "../../parameter_def";
import type { Cell, Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { confirmThen } from "../common/confirmThen";
import { DNumberOfSecondsPerDay, hasCome } from "../common/durations";
import { centerInRow } from "../common/layout";
import { openPlayers } from "../common/links";
import type { Fame } from "../data/history/HallOfFame";
import { EFamePlayerType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawFame, openRetiredPlayer } from "./drawFame";

enum ETemplate {
  Title,
  Player,
}

type ListCell<Template extends number = number> = Cell<
  "scene/teamoverview_history_tap03_candidate",
  "list",
  Template
>;

/**
 * The candidates for the hall of fame of the user's own club: retired players who can be
 * inducted, and active players who qualify once they retire.
 */
export class UIHallOfFameCanditate extends UIController {
  readonly name = "UIHallOfFameCanditate";

  Initialize(): void {
    const scene = this.AddSceneEx(
      "scene/teamoverview_history_tap03_candidate.scene",
      UIHallOfFameCanditateScene,
    );
    this.On(EGameEvent.HallOfFameCandidateOpen, this.Open);
    this.On(EGameEvent.HallOfFameCandidateClose, this.Close, true);
    for (const event of [EGameEvent.HallOfFameCandidateRefresh, EGameEvent.TeamhistoryRefresh])
      this.On(event, () => scene.Rebuild());
  }
}

class UIHallOfFameCanditateScene extends UIScene<
  Layout<"scene/teamoverview_history_tap03_candidate">
> {
  override OnInitialize(): void {
    const { btn_close, btn_ok, list } = this.ui;
    // Both buttons send the event that the controller listens for instead of closing the window
    // themselves, so there is one way to close it.
    const close = () => g_game.message.Send(EGameEvent.HallOfFameCandidateClose);
    this.SetCloseFun(btn_close, this, close);
    UIScene.EasySetNormalClick(btn_ok, this, close);
    this.ListPanelUpdateCallback(list, this._DrawCell);
  }

  override OnOpen(): void {
    // With another club's history loaded, the lists would show that club's players. The list is
    // then left alone here, and `OnLook` rebuilds it after loading the right history.
    if (g_game.mgr_team_history.is_own_club) this.Rebuild();
    this.StartCountdown(this._RefreshList);
  }

  /** Reloads the club's history if another club's was loaded while this window was covered. */
  override OnLook(): void {
    const { mgr_team_history: history, mgr_role_info } = g_game;
    // The rebuild waits for the callback, as the lists are read from the manager that the request
    // is to update.
    if (!history.is_own_club)
      history.SendGetTeamHistoryInfo(mgr_role_info.role_id, () => this.Rebuild());
  }

  Rebuild(): void {
    // Refresh events can arrive before the scene has its controls. Nothing is lost by ignoring
    // them, as `OnOpen` builds the list later.
    if (!this.loaded) return;
    const { list } = this.ui;
    const { candidate_list, eligibility_list } = g_game.mgr_team_history.hallOfFrame;
    list.Clear();
    // A heading's item is the enum value of its group, while a player's item is the `Fame` object;
    // `_DrawCell` relies on that difference. Headings are added even for empty groups, so two
    // candidates and one eligible player make five items.
    list.addItem(EFamePlayerType.Candidate, ETemplate.Title);
    for (const fame of candidate_list) list.addItem(fame, ETemplate.Player);
    list.addItem(EFamePlayerType.Eligibility, ETemplate.Title);
    for (const fame of eligibility_list) list.addItem(fame, ETemplate.Player);
  }

  /**
   * Redraws the rows without clearing the list. That is enough for the countdown, as only the time
   * and the visibility of the join box depend on the clock.
   */
  private _RefreshList(): void {
    this.ui.list.Refresh();
  }

  private _DrawCell(cell: ListCell, _index: number, item: Fame | EFamePlayerType): void {
    if ("btn_tip" in cell) this._DrawTitle(cell, item === EFamePlayerType.Eligibility);
    else if (typeof item === "object") this._DrawPlayer(cell, item);
  }

  private _DrawTitle(cell: ListCell<ETemplate.Title>, isOfActive: boolean): void {
    cell.title.text = isOfActive
      ? TR("hof_qualified_candidate") + TR("hof_tip_candidate")
      : TR("hof_offical_candidate");
    cell.btn_tip.visible = isOfActive;
    // One branch sets the click handler and the other removes it, so a cell that has drawn the
    // other heading before doesn't keep its handler.
    if (isOfActive) UIScene.EasySetNormalClick(cell, this, explainRule);
    else UIScene.EasyUnsetClick(cell);
  }

  private _DrawPlayer(cell: ListCell<ETemplate.Player>, fame: Fame): void {
    const isRetired = fame.type === EFamePlayerType.Candidate;
    const secondsLeft = secondsToJoin(fame);
    drawFame(cell, fame);
    // Once the time is up, the join box disappears, but the row itself stays until the next
    // rebuild. Active players never get the box, whatever `secondsToJoin` gives for them.
    cell.box_join.visible = isRetired && secondsLeft > 0;
    const timeLeft = g_game.tools.ConverIntervalDesc(secondsLeft);
    // The list is drawn every second, and centering would redraw the screen even if nothing changes.
    if (cell.lb_time.text !== timeLeft) {
      cell.lb_time.text = timeLeft;
      centerInRow([cell.img_clock, cell.lb_time]);
    }
    // Set again at each draw, so that the handlers act on the player whom the cell shows now.
    UIScene.EasySetNormalClick(cell.btn_join, this, () => this._AskToInduct(fame));
    UIScene.EasySetNormalClick(cell.box_player, this, () =>
      isRetired ? openRetiredPlayer(fame) : openActivePlayer(fame),
    );
  }

  /**
   * The request goes out only after the user confirms, and the success message waits for the
   * request's callback.
   */
  private _AskToInduct({ playerId, playerName }: Fame): void {
    const name = literal(playerName);
    const celebrate = () => Application.MessageBoxOk("", TR("Hall_of_fame_success", name));
    const question = TR("Hall_of_fame_confirmation", name);
    confirmThen(question, () => g_game.mgr_team_history.SendJoinHallOfFame(playerId, celebrate));
  }
}

/** The seconds left to induct a retired player, or 0 once it is too late. */
function secondsToJoin({ retireTime }: Fame): number {
  // With a period of 7 days and a retirement at second 1,000,000, the deadline is 1,000,000 + 7 *
  // 86,400 = 1,604,800. At server time 1,600,000 that leaves 4,800 seconds.
  const period = g_game.GetParamVal(EParameter.HallOfFameCandidateDays) * DNumberOfSecondsPerDay;
  const deadline = Number(retireTime) + period;
  return hasCome(deadline) ? 0 : deadline - g_game.GetServerTime();
}

/**
 * Passes the whole roster along with the player's position in it. Does nothing if the player isn't
 * on the roster, where `indexOf` gives -1.
 */
function openActivePlayer({ playerId }: Fame): void {
  const ids = g_game.mgr_roster.GetShowPlayerIdList();
  const index = ids.indexOf(playerId);
  if (index >= 0) openPlayers(g_game.mgr_role_info.role_id, ids, index);
}

function explainRule(): void {
  // The position scales with the stage but the width doesn't: on a stage of 1200 by 800, the text
  // starts at (100, 100) and is at most 600 wide.
  const frame = { x: stage.width / 12, y: stage.height / 8, max_w: 600 };
  const text = TR("Hall_of_fame_candidate_rule");
  g_game.message.Send(EGameEvent.CommonTipsOpen, { text, ...frame, leading: 10 });
}

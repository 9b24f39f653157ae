import { stage } from "../../engine";
import { g_game } from "../../game/globals";
import { UIController } from "../../game/manager/UIManager";
import { showOnlyPage } from "../common/tabs";
import type { CMatch } from "../data/season/CMatch";
import type { RosterArgs } from "../events/payloads/roster";
import { ERosterTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { UIRosterLineScene } from "./lineup/UIRosterLineScene";
import { RosterMainHeaderScene } from "./RosterMainHeaderScene";
import { saveInTime, saveSoFar } from "./rosterEdit";
import { UIRosterStrategyScene } from "./tactics/UIRosterStrategyScene";
import { UIRosterTacticScene } from "./tactics/UIRosterTacticScene";
import { UIRosterConfig } from "./UIRosterConfig";
import { UIRosterPlayerListScene } from "./UIRosterPlayerListScene";
import { UIRosterQuickSetScene } from "./UIRosterQuickSetScene";

const SAVE_CHECK_MS = 1000;

/**
 * Edits the club's usual lineup, the one for a single match, or the one for chapter challenges.
 * Saves the lineup when the window closes, when the user leaves the game, and just before lineups
 * lock.
 */
export class UIRosterMain extends UIController<RosterArgs> {
  readonly name = "UIRosterMain";

  private readonly _bg = this.AddSceneEx("scene/gameteam_bg.scene", RosterMainHeaderScene);
  private readonly _tab0 = this.AddSceneEx("scene/gameteam_tap01.scene", UIRosterLineScene);
  private readonly _tab1 = this.AddSceneEx("scene/gameteam_tap02.scene", UIRosterTacticScene);
  private readonly _tab2 = this.AddSceneEx("scene/gameteam_tap03.scene", UIRosterStrategyScene);
  private readonly _tab3 = this.AddSceneEx("scene/gameteam_tap04.scene", UIRosterPlayerListScene);
  private readonly _quick_set = this.AddSceneEx(
    "scene/gameteam_tap00_set.scene",
    UIRosterQuickSetScene,
  );
  private _cur_tab_fun = ERosterTab.LineUp;

  Initialize(): void {
    // A restart during an edit leaves the previous run's lineup in these static fields.
    UIRosterConfig.Clear();
    this._quick_set.visible = false;
    this.On(EGameEvent.TeamRosterMainOpen, (...args) => this._bg.OnInit(...args), true);
    this.On(EGameEvent.TeamRosterOpen, this.Open);
    this.On(EGameEvent.TeamRosterMainClose, this._OnClose, true);
    this.On(EGameEvent.TeamRosterTabChange, this._OnTabChange);
    this.On(EGameEvent.TeamRosterRefresh, this._OnRefresh);
    this.On(EGameEvent.TeamRosterQuickSetChangeState, this._OnQuickSet);
    this.On(EGameEvent.TeamRosterRefreshDefenceType, () => this._bg.RefreshMatchDefence());
    stage.on("blur", this, saveSoFar);
    g_game.timer.Loop(SAVE_CHECK_MS, this, saveInTime);
  }

  override Destroy(): void {
    super.Destroy();
    stage.off("blur", this);
  }

  /**
   * Shows the current tab. While covered, this window may have been opened again for another
   * lineup, and closed on another tab.
   */
  override OnOpenUI(): void {
    this._ShowCurrentTab();
  }

  override Renew(): void {
    if (this._tab1.visible) this._tab1.OnLook();
    this._OnRefresh();
    this._bg.RefreshMatch();
    if (this._cur_tab_fun === ERosterTab.Rank) this._NoteLook();
  }

  private _OnClose(): void {
    if (this._cur_tab_fun === ERosterTab.LineUp) this._tab0.SetEventClose();
    this.Close();
  }

  private _OnTabChange(tab: ERosterTab): void {
    if (tab === this._cur_tab_fun) return;
    this._cur_tab_fun = tab;
    this._ShowCurrentTab();
    if (tab === ERosterTab.LineUp) this._tab0.RefreshUI();
    if (tab === ERosterTab.Rank) this._ShowPlayers();
  }

  private _ShowCurrentTab(): void {
    this._bg.ShowTab(this._cur_tab_fun);
    showOnlyPage([this._tab0, this._tab1, this._tab2, this._tab3], this._cur_tab_fun);
  }

  /** Looking at the table also saves the lineup. */
  private _ShowPlayers(): void {
    UIRosterConfig.roster?.SaveRoster(() => {
      UIRosterConfig.is_change = true;
      this._tab3.RefreshAllUi();
    });
    this._tab3.RefreshAllUi();
    this._NoteLook();
  }

  /**
   * Notes that the user has seen the table today, which clears the tab's red dot. A redraw
   * repeats this, as a new day may have begun.
   */
  private _NoteLook(): void {
    g_game.message.Send(EGameEvent.TeamRosterPlayerManageRefresh);
  }

  private _OnRefresh(): void {
    UIRosterConfig.roster?.Repair();
    for (const tab of [this._tab0, this._tab1, this._tab2]) tab.RefreshUI();
    this._tab3.RefreshAllUi();
  }

  private _OnQuickSet(isShown: boolean, matches: CMatch[] = []): void {
    this._quick_set.visible = isShown;
    if (isShown) this._quick_set.Refresh(matches);
  }
}

/*
 * Runs the league window as a frame scene with a tab bar, plus four page scenes. A chosen tab
 * travels from the frame to the controller as the MatchEventLeagueSelectTab event, and the
 * controller then switches the page. Closing also goes through an event, so the remembered tab and
 * the pages' state are reset before the window closes.
 */
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Layout } from "../../../ui";
import { onTabChosen, selectQuietly, showOnlyPage } from "../../common/tabs";
import { whenUnlocked } from "../../common/whenUnlocked";
import { ownLeagueTitle } from "../../data/season/CScheduleCenter";
import { type ELeagueEventTab, ELeagueTip, EUnlockFunction } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { EFAQSection } from "../../vendors/helpshift/Helpshift";
import { bindHelpButton } from "../../vendors/helpshift/helpButton";
import { UIEventLeagueHistoryScene } from "./UIEventLeagueHistoryScene";
import { UIEventLeaguePlayerRankScene } from "./UIEventLeaguePlayerRankScene";
import { UIEventLeagueRankScene } from "./UIEventLeagueRankScene";
import { UIEventLeagueScheduleScene } from "./UIEventLeagueScheduleScene";

/** The club's league: its standings, schedule, leaders and history. */
export class UIEventLeagueMain extends UIController<[tab: ELeagueEventTab]> {
  readonly name = "UIEventLeagueMain";
  private _frame!: UIEventLeagueMainScene;
  private _schedule!: UIEventLeagueScheduleScene;
  private _tabs: (UIScene & { Clear?(): void })[] = [];

  Initialize(): void {
    this._frame = this.AddSceneEx("scene/gamecenter_league.scene", UIEventLeagueMainScene);
    const standings = this.AddSceneEx(
      "scene/gamecenter_league_tap01.scene",
      UIEventLeagueRankScene,
    );
    this._schedule = this.AddSceneEx(
      "scene/gamecenter_league_tap02.scene",
      UIEventLeagueScheduleScene,
    );
    // showOnlyPage gets this array together with an ELeagueTip value, so the order of the scenes
    // has to follow that enum.
    this._tabs = [
      standings,
      this._schedule,
      this.AddSceneEx("scene/gamecenter_league_tap03.scene", UIEventLeaguePlayerRankScene),
      this.AddSceneEx("scene/gamecenter_league_tap04.scene", UIEventLeagueHistoryScene),
    ];
    const { mgr_league_rank, mgr_schedule } = g_game;
    this.OnWaitOpen(EGameEvent.MatchEventLeagueOpen, this, whenUnlocked(EUnlockFunction.League), [
      mgr_league_rank,
      mgr_schedule,
    ]);
    this.On(EGameEvent.MatchEventLeagueClose, this._OnClose);
    this.On(EGameEvent.MatchEventLeagueSelectTab, this._ShowTab);
  }

  private _ShowTab(shown: ELeagueTip): void {
    showOnlyPage(this._tabs, shown);
    // The schedule puts off filling its long list until this call. On a change to another tab, its
    // scrolling is halted instead.
    if (shown === ELeagueTip.Schedule) this._schedule.ResetIndex();
    else this._schedule.StopScroll();
  }

  private _OnClose(): void {
    this._frame.ResetIndex();
    // Clear works on a scene's ui, so scenes that have not loaded are skipped. It runs before
    // Close, because the schedule would otherwise save its scroll position again while closing.
    for (const scene of this._tabs) if (scene.loaded) scene.Clear?.();
    this.Close();
  }
}

class UIEventLeagueMainScene extends UIScene<Layout<"scene/gamecenter_league">> {
  private _selected = ELeagueTip.Rank;

  override OnInitialize(): void {
    const { btn_close, btn_help, tab_show } = this.ui;
    this.SetCloseFun(btn_close, this, () => g_game.message.Send(EGameEvent.MatchEventLeagueClose));
    bindHelpButton(btn_help, EFAQSection.STATICS);
    onTabChosen(tab_show, (tab) => this._OnTabChange(tab));
  }

  override OnOpen(tab?: ELeagueEventTab): void {
    this.ui.rlb_title.text = ownLeagueTitle();
    // A return from the stack restores the tab last shown and ignores the argument.
    this._Select(this._open_from_stack ? this._selected : (tab ?? ELeagueTip.Rank));
  }

  override OnReOpen(tab?: ELeagueEventTab): void {
    this._Select(tab ?? ELeagueTip.Rank);
  }

  ResetIndex(): void {
    // OnOpen picks its own tab, but _OnTabChange falls back on this value when it refuses the
    // player ranking.
    this._selected = ELeagueTip.Rank;
  }

  private _Select(tab: number): void {
    selectQuietly(this.ui.tab_show, tab);
    this._OnTabChange(tab);
  }

  private _OnTabChange(tab: ELeagueTip): void {
    if (tab === ELeagueTip.PlayerRank && !g_game.mgr_league_rank.CheckPlayerRankIsValid()) {
      Application.MessageBoxOk("", TR("player_rank_key_no_data"));
      // Goes back to the tab shown before: from Schedule, a refused PlayerRank selects Schedule
      // again. If PlayerRank itself was the remembered tab, Rank is taken, as _Select would
      // otherwise call this method with PlayerRank without end.
      this._Select(this._selected === tab ? ELeagueTip.Rank : this._selected);
      return;
    }
    this._selected = tab;
    g_game.message.Send(EGameEvent.MatchEventLeagueSelectTab, tab);
  }
}

import { recent } from "../../engine";
import { g_game } from "../../game/globals";
import { UIController } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import type { Award } from "../common/awardBox";
import { showOnlyPage } from "../common/tabs";
import { UITabFrameScene } from "../common/UITabFrameScene";
import { ETaskTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { UIAchievementScene } from "./UIAchievementScene";
import { UIMissionScene } from "./UIMissionScene";

/** Missions and achievements. Even while closed, it passes progress events on to the missions. */
export class UITask extends UIController<[tab?: ETaskTab]> {
  readonly name = "UITask";

  private _frame!: UITaskScene;
  /** In the order of `ETaskTab`. */
  private _pages: (UIMissionScene | UIAchievementScene)[] = [];
  private _tab?: ETaskTab;

  Initialize(): void {
    this._frame = this.AddSceneEx("scene/questsandachievements.scene", UITaskScene);
    this._pages = [
      this.AddSceneEx("scene/questsandachievements_tap01.scene", UIMissionScene),
      this.AddSceneEx("scene/questsandachievements_tap02.scene", UIAchievementScene),
    ];
    // Must come first, so that progress made by opening this window is reported before the tasks
    // are requested.
    this._SubscribeMissions();
    this.On(EGameEvent.TaskOpen, this._RefreshAndOpen, true);
    this.On(EGameEvent.TaskClose, this.Close);
    this.On(EGameEvent.TaskTabChange, this._ShowTab, true);
    this.On(EGameEvent.TaskRefresh, this._Refresh);
    this.On(EGameEvent.TaskGetAwardSuccess, this._OnAward);
  }

  /**
   * Listens for progress in the missions. A growth series without a step to show gets no listener
   * until the next restart.
   */
  private _SubscribeMissions(): void {
    const { mgr_task } = g_game;
    for (const { id, reg_evt } of mgr_task.GetNeedUnifiedRegEventTaskArray()) {
      const report = (...[payload]: unknown[]) => mgr_task.TryFinishMissionTask(id, payload);
      if (reg_evt !== undefined) this.On(reg_evt, report, true);
    }
    const judge = (useCached: boolean) => mgr_task.DealLastLeagueMatchQuest(useCached);
    this.On(EGameEvent.CheckDailyLeagueMatchQuest, judge, true);
  }

  private _RefreshAndOpen(tab?: ETaskTab): void {
    g_game.RequestGameData([g_game.mgr_task], () => {
      this._ShowTab(tab ?? this._tab ?? ETaskTab.Mission);
      this.Open(tab);
    });
  }

  private _ShowTab(tab: ETaskTab): void {
    if (tab === this._tab) return;
    this._tab = tab;
    this._frame.SetTab(tab);
    showOnlyPage(this._pages, tab);
  }

  private _Refresh(): void {
    for (const page of this._pages) if (page.loaded) page.Refresh();
  }

  private _OnAward(award: Award | undefined): void {
    this._Refresh();
    if (award) g_game.MessageBoxAward(award, () => this._NoteRows());
  }

  /**
   * Marks the rows as changed, so that a hasty second tap is ignored: another mission's button may
   * now be where the claimed one's was.
   */
  private _NoteRows(): void {
    for (const page of this._pages) if (page.loaded) recent.note(page.ui);
  }
}

class UITaskScene extends UITabFrameScene<Layout<"scene/questsandachievements">> {
  protected get _bar() {
    return this.ui.tab_change;
  }

  override OnOpened(): void {
    this._OnTabChosen(this._bar.selectedIndex);
  }

  protected _OnCloseClick(): void {
    g_game.message.Send(EGameEvent.TaskClose);
  }

  protected _OnTabChosen(tab: ETaskTab): void {
    g_game.message.Send(EGameEvent.TaskTabChange, tab);
  }
}

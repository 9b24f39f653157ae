/*
 * Runs the training window: a frame with the tabs, one page scene for each tab, and a separate tip
 * about a coach. A tap on a tab isn't acted on by the frame itself but sent as an event, which the
 * controller answers by showing the page or by setting the tab back. Other windows can choose a
 * tab through events too, and these end in the same SelectTab. The training data is requested
 * before the window opens, so that the pages have something to draw.
 */
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { onTabChosen, showOnlyPage } from "../common/tabs";
import { PromptGroup } from "../prompt/PromptGroup";
import { PromptUsuallyTrain, PromptVideoTrain } from "../prompt/trainingPrompts";
import { ETrainingTab, EUnlockFunction } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { EFAQSection } from "../vendors/helpshift/Helpshift";
import { bindHelpButton } from "../vendors/helpshift/helpButton";
import { UICycleTrainingScene } from "./UICycleTrainingScene";
import { UITrainingReportScene } from "./UITrainingReportScene";
import { UITrainingTrainerScene } from "./UITrainingTrainerScene";
import { UITrainingTrainerTipScene } from "./UITrainingTrainerTipScene";
import { UIUsuallyTrainingScene } from "./UIUsuallyTrainingScene";

/** Daily training, cycle training, their reports and the coaching staff, a tab each. */
export class UITraining extends UIController<[tab?: ETrainingTab]> {
  readonly name = "UITraining";

  private _frame?: UITrainingScene;
  /** In the order of `ETrainingTab`. */
  private _pages: UIScene[] = [];
  /**
   * Kept apart from the pages, as it belongs to no tab and would upset their numbering.
   */
  private _tip?: UITrainingTrainerTipScene;
  /**
   * The last tab that was accepted, to return to when a locked one is tapped.
   */
  private _shown_tab = ETrainingTab.UsuallyTraining;

  Initialize(): void {
    this._frame = this.AddSceneEx("scene/playertraining.scene", UITrainingScene);
    // showOnlyPage gets the tab's number along with this list, so a page in the wrong place would
    // appear under another tab.
    this._pages = [
      this.AddSceneEx("scene/playertraining_tap01.scene", UIUsuallyTrainingScene),
      this.AddSceneEx("scene/playertraining_tap02.scene", UICycleTrainingScene),
      this.AddSceneEx("scene/playertraining_tap03.scene", UITrainingReportScene),
      this.AddSceneEx("scene/playertraining_tap04.scene", UITrainingTrainerScene),
    ];
    this._tip = this.AddSceneEx(
      "scene/playertraining_tap04_trainer.scene",
      UITrainingTrainerTipScene,
    );
    this._tip.ChangeShow();

    this.On(EGameEvent.TrainingOpen, this._RefreshAndOpen, true);
    this.On(EGameEvent.TrainingClose, this.Close);
    this.On(EGameEvent.TrainingTabChange, this._OnTabChange);
    // The frame is changed here, not the page: the page follows through the event that the tab
    // sends.
    this.On(EGameEvent.TrainingTabChangeIndex, (tab) => this._frame?.SelectTab(tab));
    this.On(EGameEvent.TrainingTrainerTipOpen, this._ShowCoach, true);
  }

  private _RefreshAndOpen(tab?: ETrainingTab): void {
    const { mgr_training, mgr_player_training, mgr_trainer } = g_game;
    // Opens in the callback, once the three managers have been requested; opening straight away
    // could show old data.
    g_game.RequestGameData([mgr_training, mgr_player_training, mgr_trainer], () => {
      this._tip?.ChangeShow();
      this.Open(tab);
    });
  }

  private _OnTabChange(tab: ETrainingTab): void {
    const isCycle = tab === ETrainingTab.PeriodizationTraining;
    // The tab bar has already moved to the tapped tab when this runs. If cycle training is locked,
    // the bar is set back, and neither the page nor _shown_tab changes.
    if (isCycle && !g_game.tools.CheckIsUnLock(EUnlockFunction.CycleTrainingTab, true)) {
      this._frame?.SelectTab(this._shown_tab);
      return;
    }
    this._shown_tab = tab;
    showOnlyPage(this._pages, tab);
  }

  private _ShowCoach(coachId: string): void {
    // An id that belongs to no coach of the club is ignored.
    if (g_game.mgr_trainer.TryGetTrainer(coachId)) this._tip?.ShowInfo(coachId);
  }
}

class UITrainingScene extends UIScene<Layout<"scene/playertraining">> {
  override OnInitialize(): void {
    const { btn_close, btn_help, tab_fun } = this.ui;
    this.SetCloseFun(btn_close, this, () => g_game.message.Send(EGameEvent.TrainingClose));
    bindHelpButton(btn_help, EFAQSection.TRAINING);
    // Keyed by tab, so the reports and the coaching staff get no prompt here.
    new PromptGroup().AddToTabs(tab_fun, {
      [ETrainingTab.UsuallyTraining]: PromptUsuallyTrain,
      [ETrainingTab.PeriodizationTraining]: PromptVideoTrain,
    });
    // Sends the choice on instead of switching pages, as the controller owns them and knows what
    // is locked.
    onTabChosen(tab_fun, (tab) => g_game.message.Send(EGameEvent.TrainingTabChange, tab));
    // Reports the tab selected at the start, so that the right page shows before anyone taps.
    g_game.message.Send(EGameEvent.TrainingTabChange, tab_fun.selectedIndex);
  }

  override OnOpen(tab = ETrainingTab.UsuallyTraining): void {
    // When the window returns from the stack, it keeps the tab the player had left it on.
    if (!this._open_from_stack) this.SelectTab(tab);
  }

  /**
   * An open window follows the request without a look at the stack, and goes to daily training if
   * no tab is named.
   */
  override OnReOpen(tab = ETrainingTab.UsuallyTraining): void {
    this.SelectTab(tab);
  }

  SelectTab(tab: ETrainingTab): void {
    // Before the scene has loaded there is no tab bar to set, so the call does nothing.
    if (this.loaded) this.ui.tab_fun.selectedIndex = tab;
  }
}

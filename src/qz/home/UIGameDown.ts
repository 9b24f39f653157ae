/*
 * Fills the lower half of the home screen and keeps it current. `_Fill` draws all of it at opening
 * and after a change of language; later events redraw just the parts they concern. Two slots
 * suggest what to do next: one shows the first task, the other a raised reminder or, without one,
 * the second task. The list of further features shares its space with these slots, so only one of
 * them is visible. When the window's size changes, records of the controls' designed places
 * stretch the layout to fit.
 */
import { type PointerEvent, type Sprite, stage } from "../../engine";
import { GameConfig } from "../../GameConfig";
import { g_game, TR } from "../../game/globals";
import { EUIScaleType, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { ratio } from "../../utils/utils";
import { EGuideIndex } from "../data/guide/EGuideIndex";
import type { GuideStep } from "../data/guide/GuideRecord";
import { TRAINING_LABELS } from "../guide/scripts/homeLabels";
import { ETaskTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { HomeBar } from "./HomeBar";
import { HomePrompts } from "./HomePrompts";
import { barEntries, foldEntries, type HomeEntry, showEntry } from "./homeEntries";
import { MainCtrlResizeInfo } from "./MainCtrlResizeInfo";
import { MainRemindTip, type RemindInfo } from "./MainRemindTip";
import { showSuggestion, suggestReminder, suggestTask } from "./suggestions";
import { isTraining, showTrainingCell } from "./trainingCell";

type FoldCell = Cell<"scene/gamescene_main2", "list_exbtn">;

/**
 * These are names of controls and also keys of what `barEntries` returns, so both have to keep
 * them.
 */
const BAR_BUTTONS = ["btn_activity", "btn_economy", "btn_roster", "btn_forum"] as const;

/** The lower half of the home screen: training, what to do next, and the way into most features. */
export class UIGameDown extends HomeBar<Layout<"scene/gamescene_main2">> {
  protected override scale_type2_param = { bottom: true };

  private readonly _remind_tip = new MainRemindTip();
  private readonly _prompts = new HomePrompts();
  /**
   * Empty until `OnInitialize` fills it, so an earlier resize moves nothing.
   */
  private _arr_vs_info: MainCtrlResizeInfo[] = [];

  override OnInitialize(): void {
    // The base class subscribes to the stack and language events here. Without this call, the
    // screen would neither blur under a window nor follow a new language.
    super.OnInitialize();
    this.On(EGameEvent.ChallengeFinish, this._RefreshChallenge);
    this.On(EGameEvent.PromptRefreshNewRemind, this._OnRemind);
    this.On(EGameEvent.TaskStateChange, this._RefreshTasks);
    this.On(EGameEvent.TaskFinishChllengeChapter, this._RefreshEntries);
    this.On(EGameEvent.GuideInfoStepFinished, this._FoldAfterGuide);

    const { ui } = this;
    this.ListUpdateCallback(ui.list_exbtn, this._ShowFoldCell);
    this.ListUpdateCallback(ui.lst_training, showTrainingCell);
    this._BindClicks();

    const isStretched = UIScene.scale_type === EUIScaleType.Type2;
    ui.img_bg.visible = !isStretched;
    ui.img_bg2.visible = isStretched;
    // The records read each control's position and height when they are made, so this has to
    // happen before any of them is applied.
    this._arr_vs_info = this._StretchRecords();
  }

  override OnOpened(): void {
    g_game.net.ReqHeartJump();
    g_game.mgr_chapter.TryGetPreMatchResult();
  }

  /** Offers the result of an interrupted match as soon as the user is back on the home screen. */
  protected override _OnUIStackChanged(size: number): void {
    super._OnUIStackChanged(size);
    if (size === 0) g_game.mgr_chapter.TryGetPreMatchResult();
  }

  RefreshAllTraining(): void {
    if (!this.loaded) return;
    const { ui } = this;
    const { player_arr, vakye } =
      g_game.mgr_training.GetFastestThreePlayerInfoAndTotalAttributeValue();
    const hasReport = g_game.mgr_training.IsCanReceiveCycTraining();
    ui.lst_training.array = player_arr;
    // Entries of the array needn't be players in training, so its length wouldn't tell whether
    // anyone is.
    ui.box_nobody.visible = !player_arr.some(isTraining);
    // The same condition as in `_Collect`, so the button shows only when a tap on it would send
    // the request.
    ui.btn_training_report.visible = hasReport || vakye > 0;
    ui.lb_training_report.text = collectText(hasReport, vakye);
  }

  protected _Fill(): void {
    const { ui } = this;
    ui.lb_challenge_name.text = TR("pve_title");
    ui.lb_challenge_progress_name.text = TR("pve_level_finish");
    ui.lb_training.text = TR("player_traning");
    ui.rlb_market_name.text = TR("transfer_title");
    this._RefreshChallenge();
    this.RefreshAllTraining();
    this._Unfold(false);
    this._RefreshTasks();
    // Has to follow `_RefreshTasks`, which fills `list_exbtn`, because the dots are attached to
    // the cells of that list.
    this._prompts.Create(ui);
    this._InitGuideBtnActive();
  }

  protected override _OnUISceneResize1(): void {
    super._OnUISceneResize1();
    const { width, height } = stage.windowSize;
    // Visible only if the window is narrower in proportion than the design. For a design of 750 by
    // 1334, about 0.56, a window of 750 by 1624, about 0.46, would show it.
    this.ui.img_b1.visible = width / height < GameConfig.width / GameConfig.height;
  }

  protected override _OnUISceneResize2(): void {
    super._OnUISceneResize2();
    for (const record of this._arr_vs_info) record.Apply(this.ui);
  }

  private _BindClicks(): void {
    const { ui } = this;
    const { message } = g_game;
    const clicks: [Sprite, () => void][] = [
      [ui.box_training, () => message.Send(EGameEvent.TrainingOpen)],
      [ui.btn_training_report, () => this._Collect()],
      [ui.btn_challenge, () => message.Send(EGameEvent.ChapterOpen)],
      [ui.btn_market, () => message.Send(EGameEvent.MarketOpen)],
      [ui.box_sub_task, () => message.Send(EGameEvent.TaskOpen, ETaskTab.Mission)],
      [ui.btn_switch, () => this._Unfold(!ui.spt_exbtn_bg.visible)],
      [ui.spt_exbtn_bg, () => this._Unfold(false)],
    ];
    for (const [control, act] of clicks) UIScene.EasySetNormalClick(control, this, act);
    // Runs after the click handler of the tapped control.
    ui.on("click", this, this._FoldBehind);
  }

  /** Closes the list of further features on a tap anywhere else in this half of the screen. */
  private _FoldBehind({ target }: PointerEvent): void {
    const { spt_exbtn_bg, list_exbtn, btn_switch } = this.ui;
    // The switch has to be left out: its own handler runs first and opens the list, and this one
    // would close it again in the same tap. A tap on the background finds the list already closed
    // by that control's handler.
    if (!spt_exbtn_bg.visible || list_exbtn.contains(target) || btn_switch.contains(target)) return;
    this._Unfold(false);
  }

  /**
   * Closes the list of features if a guide has left it open, as the list hides the next mission.
   */
  private _FoldAfterGuide(ended: GuideStep | number): void {
    // Only a number closes the list. After a `GuideStep` it stays as the guide has left it.
    if (typeof ended === "number" && this.ui.spt_exbtn_bg.visible) this._Unfold(false);
  }

  private _StretchRecords(): MainCtrlResizeInfo[] {
    const { img_training, box_training_report, btn_market, btn_challenge, img_bg2 } = this.ui;
    const training = new MainCtrlResizeInfo(img_training);
    // The records are applied in this order, and two of them read what an earlier one has set: the
    // report box needs the new place and scale of `img_training`, and the challenge button needs
    // the new bottom edge of `btn_market`, from which it stretches down to its own designed
    // bottom.
    return [
      training,
      new MainCtrlResizeInfo(box_training_report, ({ ctrl, ori_y }) => {
        // Keeps the box at the same relative place on the stretched image. If an image 200 high
        // moves from 100 to 0, its scale becomes (100 + 200 - 0) / 200 = 1.5, and a box designed
        // at 160 goes to 0 + (160 - 100) * 1.5 = 90.
        ctrl.y = img_training.y + (ori_y - training.ori_y) * img_training.scaleY;
        ctrl.scaleY = img_training.scaleY;
      }),
      new MainCtrlResizeInfo(btn_market).SetScaleY(false),
      new MainCtrlResizeInfo(btn_challenge, (it) => it.MoveTop(btn_market.y + btn_market.height)),
      new MainCtrlResizeInfo(img_bg2),
    ];
  }

  private _Collect(): void {
    const { mgr_training } = g_game;
    const { vakye } = mgr_training.GetFastestThreePlayerInfoAndTotalAttributeValue();
    // Asks for the values again at the tap instead of relying on those last drawn. With no report
    // and 0 points, nothing is sent.
    if (mgr_training.IsCanReceiveCycTraining() || vakye > 0) mgr_training.SendGetTrainingResult();
  }

  /** Shows the list of further features in place of the task box, or hides it again. */
  private _Unfold(isUnfolded: boolean): void {
    const { ui } = this;
    // Sent at each call, so also when the list is closed by a tap elsewhere or by `_Fill`.
    g_game.message.Send(EGameEvent.ClickMainSwitch);
    // This visibility also serves as the record of whether the list is open: the switch,
    // `_FoldBehind` and `_FoldAfterGuide` read it.
    ui.spt_exbtn_bg.visible = isUnfolded;
    ui.list_exbtn.visible = isUnfolded;
    ui.box_task.visible = !isUnfolded;
    ui.btn_switch.skin = isUnfolded ? "ui/main/button_l_fold.png" : "ui/main/button_l_more.png";
  }

  private _ShowFoldCell(cell: FoldCell, _index: number, entry: HomeEntry): void {
    showEntry(cell.btn_fun, cell.rlb_text, entry);
  }

  private _RefreshEntries(): void {
    const entries = barEntries();
    for (const name of BAR_BUTTONS) showEntry(this.ui[name], this.ui[name].rlb_name, entries[name]);
    this.ui.list_exbtn.array = foldEntries();
  }

  private _RefreshChallenge(): void {
    const { cur, max } = g_game.mgr_chapter.GetAllChapterStarNum();
    // Rounded down, so that 100% appears only when all stars are won: 179 of 180 make 99.4, shown
    // as 99%.
    this.ui.lb_challenge_progress_val.text = `${Math.floor(ratio(100 * cur, max))}%`;
  }

  private _OnRemind(change: Pick<RemindInfo, "id" | "is_show">): void {
    this._remind_tip.UpdateRemindInfo(change);
    this._RefreshUpperSlot();
  }

  /** Redraws the task box, and the feature buttons too, as missions unlock features. */
  private _RefreshTasks(): void {
    const { rlb_task_title: title, lb_task_desc: text, btn_task: button } = this.ui;
    this._RefreshUpperSlot();
    // This slot takes task 1 and the upper one task 2, so the same task never fills both.
    showSuggestion({ title, text, button }, suggestTask(1));
    this._RefreshEntries();
  }

  private _RefreshUpperSlot(): void {
    const { rlb_remind_title: title, lb_remind_desc: text, btn_remind: button } = this.ui;
    const reminder = this._remind_tip.GetFristRemindInfo();
    // A reminder takes the place of the second task, which comes back as soon as no reminder is
    // raised.
    showSuggestion({ title, text, button }, reminder ? suggestReminder(reminder) : suggestTask(2));
  }

  /** Shows a new user the features' names only once the introduction has reached them. */
  private _InitGuideBtnActive(): void {
    // An old club isn't introduced to them.
    if (!g_game.guide.CheckNewVersion()) return;
    const { ui } = this;
    const reveal = (guide: EGuideIndex, labels: Sprite[]) => {
      // Sets the visibility both ways, so a label is hidden as well as shown according to the
      // guide's state.
      for (const label of labels) label.visible = g_game.mgr_guide.IsFinished(guide);
    };
    // Each finished guide reveals the names needed next: renaming reveals the market, the market
    // reveals training, and training reveals the challenge and the bar's buttons.
    reveal(EGuideIndex.WelcomeRename, [ui.rlb_market_name]);
    reveal(EGuideIndex.WelcomeTransferMarket, [ui.lb_training]);
    const knowsTraining = g_game.mgr_guide.IsFinished(EGuideIndex.WelcomeTransferMarket);
    g_game.guide.ActiveObj(knowsTraining, true, ...TRAINING_LABELS);
    reveal(EGuideIndex.WelcomeTraining, [
      ui.lb_challenge_name,
      ui.lb_challenge_progress_name,
      ui.lb_challenge_progress_val,
      ...BAR_BUTTONS.map((name) => ui[name].rlb_name),
    ]);
  }
}

function collectText(hasReport: boolean, points: number): string {
  // A report takes precedence over points: with a report and 30 points, the text mentions only the
  // report.
  if (hasReport) return TR("train_cycletraining");
  return points > 0 ? TR("train_receive", points) : TR("train_training");
}

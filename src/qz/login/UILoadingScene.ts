import { clamp } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { CHINESE_LANGUAGES } from "../../game/manager/LanguageManager";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { EGameEvent } from "../QGameEvent";

const TIP_COUNT = 30;
const TIP_INTERVAL_MS = 5000;
/** How often the bar is redrawn. Redrawing it for every loaded file would slow the loading down. */
const PROGRESS_INTERVAL_MS = 250;

/** The title picture with a tip, the current step and the bar. */
export class UILoadingScene extends UIScene<Layout<"scene/gamestart">> {
  private _step = "";
  private _progress = 0;

  override OnInitialize(): void {
    UIScene.EasySetNormalClick(this.ui.img_cadpa, this, () => g_game.OpenCADPA());
    this.On(EGameEvent.SettingLanguageChange, this._ShowTip);
    this._DrawEdition();
    this._DrawProgress();
  }

  override OnOpened(): void {
    this._DrawProgress();
    this._ShowTip();
    g_game.timer.Loop(TIP_INTERVAL_MS, this, this._ShowTip);
    g_game.timer.Loop(PROGRESS_INTERVAL_MS, this, this._DrawProgress);
  }

  override OnClosed(): void {
    this._step = "";
    this._progress = 0;
    this._DrawProgress();
  }

  OnLoginStepDesc(text: string): void {
    this._step = text;
    if (text === "" && this.loaded) this._DrawProgress();
  }

  OnEnterGameProgress(fraction: number): void {
    this._progress = clamp(fraction, 0, 1);
  }

  /**
   * Hides the bar when there is no current step: the game is then waiting for the user, and the
   * bar would seem stuck.
   */
  private _DrawProgress(): void {
    const { lb_tips2, pgb_loading, lb_progress } = this.ui;
    lb_tips2.text = this._step;
    pgb_loading.value = this._progress;
    lb_progress.text = `${Math.round(this._progress * 100)}%`;
    pgb_loading.visible = lb_progress.visible = this._step !== "";
    this._DrawNotices();
  }

  private _ShowTip(): void {
    this.ui.lb_tips.text = TR(`Lodding_tip${1 + Math.floor(Math.random() * TIP_COUNT)}`);
    this._DrawNotices();
    this._DrawEdition();
  }

  private _DrawNotices(): void {
    this.ui.lb_desc1.text = TR("Login_notice1");
    this.ui.lb_desc3.text = TR("Login_notice2");
  }

  /** The mainland editions, and any game in Chinese, show the age rating and another picture. */
  private _DrawEdition(): void {
    const isChinese =
      g_game.is_cn_strict || CHINESE_LANGUAGES.includes(g_game.language.CurrentLanguage());
    this.ui.img_cadpa.visible = isChinese;
    this.ui.spt_bg.skin = isChinese ? "ui/bg_loading_cn.png" : "ui/bg_loading.png";
  }
}

import type { Scene } from "../../engine";
import { EGameBaseEvent } from "../../game/GameBaseEvent";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { EGameEvent } from "../QGameEvent";

const BLUR_STRENGTH = 20;
/** Doesn't blur the home screen beneath it, so that the user sees the new language there. */
const LANGUAGE_SCREEN = "UISettingLanguage";

/** The common part of the two halves of the home screen. */
export abstract class HomeBar<Layout extends Scene> extends UIScene<Layout> {
  /** Draws everything: at each open, and again in a new language. */
  protected abstract _Fill(): void;

  override OnInitialize(): void {
    this.On(EGameBaseEvent.UIStackChanged, this._OnUIStackChanged);
    this.On(EGameEvent.SettingLanguageChange, this._OnLanguageChange);
  }

  override OnOpen(): void {
    this._Fill();
  }

  private _OnLanguageChange(): void {
    this.ui.retranslate();
    this._Fill();
  }

  protected _OnUIStackChanged(size: number): void {
    const isCovered = size > 0 && g_game.ui_stack.TopUI()?.name !== LANGUAGE_SCREEN;
    this.ui.blur = isCovered ? BLUR_STRENGTH : 0;
  }
}

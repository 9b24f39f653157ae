import type { Scene, Sprite, Tab } from "../../engine";
import { UIScene } from "../../game/manager/UIManager";
import { onTabChosen, selectQuietly } from "./tabs";

/**
 * The frame of a window with tabs. It only reports which tab the user chooses. Its screen (a
 * `UIController`) remembers the current tab, even while another screen covers the window, and
 * passes it to `SetTab`.
 */
export abstract class UITabFrameScene<
  Ui extends Scene & { btn_close: Sprite },
> extends UIScene<Ui> {
  private _tab = 0;

  protected abstract get _bar(): Tab;
  protected abstract _OnCloseClick(): void;
  /** Called when the user chooses a tab, but not by `SetTab`. */
  protected abstract _OnTabChosen(tab: number): void;

  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_close, this, this._OnCloseClick);
    this.SetTab(this._tab);
    onTabChosen(this._bar, (tab) => this._OnTabChosen(tab));
  }

  /** Selects a tab, even before the scene has loaded. */
  SetTab(tab: number): void {
    this._tab = tab;
    if (this.loaded) selectQuietly(this._bar, tab);
  }
}

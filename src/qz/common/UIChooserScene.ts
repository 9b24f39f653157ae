/*
 * Shows a list of options when toggled and hides it once one is picked. The subclass supplies the
 * label of an option and the reaction to it, which runs after the list is hidden.
 */
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";

/** A drop-down list that offers the views not shown at the moment. */
export abstract class UIChooserScene extends UIScene<Layout<"scene/rank_tip">> {
  protected abstract _TitleOf(option: number): string;
  protected abstract _OnChosen(option: number): void;

  override OnInitialize(): void {
    this.ListUpdateCallback(this.ui.lst_tab, this._DrawOption);
    this.SetCloseFun(undefined, this, this.Hide);
  }

  override OnOpen(): void {
    // A normal opening starts hidden and waits for `Toggle`. A return from the stack leaves the
    // visibility alone.
    if (!this._open_from_stack) this.Hide();
  }

  Toggle(options: number[]): void {
    this.visible = !this.visible;
    // The list can be filled only after loading; before that, a call just flips the visibility.
    if (this.loaded) this.ui.lst_tab.array = options;
  }

  Hide(): void {
    this.visible = false;
  }

  private _DrawOption(
    { btn_tab }: Cell<"scene/rank_tip", "lst_tab">,
    _index: number,
    option: number,
  ): void {
    btn_tab.label = this._TitleOf(option);
    UIScene.EasySetNormalClick(btn_tab, this, () => {
      this.Hide();
      this._OnChosen(option);
    });
  }
}

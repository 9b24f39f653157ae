import type { Sprite } from "../../../engine";
import { UIScene } from "../../../game/manager/UIManager";

export type OptionBox = Sprite & { btn_select: Sprite };

const IDLE_ALPHA = 0.5;

/** A group of option boxes. The selected one shows its mark. */
export class StrategyTabGroup {
  private readonly _tabs: { box: OptionBox; value: number }[] = [];
  private _selected?: number;

  /** `_onChange` is called for every selection but the first, which only shows the saved value. */
  constructor(private readonly _onChange: (value: number) => void) {}

  addTab(box: OptionBox, value: number): void {
    const position = this._tabs.push({ box, value }) - 1;
    UIScene.EasySetNormalClick(box, this, () => this.selectTab(position));
  }

  selectTab(position: number): void {
    if (position === this._selected) return;
    const isFirst = this._selected === undefined;
    this._selected = position;
    for (const [index, { box }] of this._tabs.entries()) {
      box.alpha = index === position ? 1 : IDLE_ALPHA;
      box.btn_select.visible = index === position;
    }
    if (!isFirst && position in this._tabs) this._onChange(this._tabs[position].value);
  }
}

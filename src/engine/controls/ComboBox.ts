import { clock } from "../clock";
import { clamp } from "../display/geometry";
import { Sprite } from "../display/Sprite";
import { isOnStage, stage } from "../display/stage";
import { watch } from "../display/watch";
import type { PointerEvent } from "../input/PointerEvent";
import { Button } from "./Button";
import { Panel } from "./Panel";

/** Above the screens and below the message boxes. */
const DROP_DOWN_ORDER = 9000;
const GAP = 4;

/**
 * A new selection, by tap or by code, sends "change" and runs the handler. Every tap on a choice
 * sends "pick", even if it was selected already. While the box is open, its choices lie on the
 * stage as "dropdown/list/item0" and so on. See `ComboBoxProps`.
 */
export class ComboBox extends Button {
  declare labels: readonly string[];
  declare selectedIndex: number;

  static {
    watch(ComboBox, { labels: [] }, (it) => it.showSelection());
    watch(ComboBox, { selectedIndex: -1 }, (it) => {
      it.showSelection();
      it.emit("change");
      it.selectHandler?.(it.selectedIndex);
    });
  }

  selectHandler: ((index: number) => void) | undefined;
  /** Cuts off long choices: they may be texts that the user typed, such as account names. */
  override labelOverflow: Button["labelOverflow"] = "hidden";
  visibleNum = 6;
  itemHeight = 64;
  itemColor = "#222B3A";
  itemFill = "#FFFFFF";
  selectedItemFill = "#E3E9F2";
  private dropDown: Sprite | undefined;

  get selectedLabel(): string {
    return this.labels[this.selectedIndex] ?? "";
  }

  get isOpen(): boolean {
    return this.dropDown !== undefined;
  }

  closeList(): void {
    clock.clear(this, this.closeIfGone);
    stage.off("resize", this);
    this.dropDown?.destroy();
    this.dropDown = undefined;
  }

  override destroy(): void {
    this.closeList();
    super.destroy();
  }

  protected override onClick(): void {
    if (this.isOpen || this.labels.length === 0) return;
    const backdrop = new Sprite().size(stage.width, stage.height);
    // Without `mouseEnabled`, `isHasty` would overlook the backdrop once it has closed, and a quick
    // second tap would hit what lies beneath it.
    Object.assign(backdrop, { name: "dropdown", zOrder: DROP_DOWN_ORDER, mouseEnabled: true });
    backdrop.on("click", this, this.closeList).addChild(this.makeList());
    this.dropDown = stage.addChild(backdrop);
    stage.on("resize", this, this.closeList);
    clock.frameLoop(1, this, this.closeIfGone);
  }

  /** Closes the list once the box has gone. The list lies on the stage, not in the box's scene. */
  private closeIfGone(): void {
    if (!isOnStage(this)) this.closeList();
  }

  private makeList(): Panel {
    const from = this.localToGlobal({ x: 0, y: 0 });
    const to = this.localToGlobal({ x: this.width, y: this.height });
    const height = Math.min(this.visibleNum, this.labels.length) * this.itemHeight;
    const y = to.y + GAP + height <= stage.height ? to.y + GAP : from.y - GAP - height;
    const list = new Panel().size(to.x - from.x, height).pos(from.x, clamp(y, 0, stage.height));
    Object.assign(list, { name: "list", radius: 12, fill: this.itemFill });
    Object.assign(list, { borderWidth: 2, borderColor: this.selectedItemFill });
    this.labels.forEach((label, index) => {
      const item = new Button().size(list.width, this.itemHeight).pos(0, index * this.itemHeight);
      Object.assign(list.addChild(item), {
        name: `item${index}`,
        labelOverflow: this.labelOverflow,
        label,
        labelSize: this.labelSize,
        labelAlign: this.labelAlign,
        labelPadding: this.labelPadding,
        labelColor: this.itemColor,
        fill: index === this.selectedIndex ? this.selectedItemFill : undefined,
      });
      item.on("click", this, this.choose, [index]);
    });
    list.scrollBar.value = (this.selectedIndex + 1) * this.itemHeight - height;
    return list;
  }

  private choose(index: number, event: PointerEvent): void {
    event.stopPropagation();
    this.closeList();
    this.selectedIndex = index;
    this.emit("pick");
  }

  private showSelection(): void {
    this.label = this.selectedLabel;
  }
}

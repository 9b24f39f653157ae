/*
 * Gathers the child buttons `item0`, `item1` and so on once the group is built, and keeps their
 * `selected` flags in step with `selectedIndex`. A tap only sets that index; its watcher then
 * marks the buttons, emits "change" and runs the handler, so taps and code take the same path.
 */
import { Sprite } from "../display/Sprite";
import { watch } from "../display/watch";
import { Button } from "./Button";

/**
 * Buttons of which at most one is selected. A new selection, by tap or by code, runs the handler.
 */
export class ButtonGroup extends Sprite {
  /** -1 while nothing is selected. */
  declare selectedIndex: number;

  static {
    watch(ButtonGroup, { selectedIndex: -1 }, (it) => {
      it.showSelection();
      it.emit("change");
      it.selectHandler?.(it.selectedIndex);
    });
  }

  items: readonly Button[] = [];
  selectHandler: ((index: number) => void) | undefined;

  get selection(): Button | undefined {
    return this.items[this.selectedIndex];
  }

  get labels(): string[] {
    return this.items.map((item) => item.label);
  }

  set labels(labels: readonly string[]) {
    this.items.forEach((item, index) => {
      item.label = labels[index] ?? "";
    });
  }

  override onBuilt(): void {
    const items: Button[] = [];
    for (;;) {
      const item = this.getChildByName(`item${items.length}`);
      // The names must run on without a gap: `item0`, `item1` and `item3` make a group of two.
      if (!(item instanceof Button)) break;
      item.toggle = false;
      item.on("click", this, this.select, [items.length]);
      items.push(item);
    }
    this.items = items;
    this.showSelection();
  }

  private select(index: number): void {
    this.selectedIndex = index;
  }

  private showSelection(): void {
    this.items.forEach((item, index) => {
      item.selected = index === this.selectedIndex;
    });
  }
}

export class Tab extends ButtonGroup {}

/** Marks a tab as selected without running the bar's handler. */
export function selectQuietly(tabs: Tab, index: number): void {
  const { selectHandler } = tabs;
  // Only the handler is held back: the buttons and the listeners of "change" still follow the new
  // index.
  tabs.selectHandler = undefined;
  tabs.selectedIndex = index;
  tabs.selectHandler = selectHandler;
}

export class RadioGroup extends ButtonGroup {}

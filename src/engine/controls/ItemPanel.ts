import { recent } from "../display/recent";
import type { Sprite } from "../display/Sprite";
import { Image } from "../display/Sprite";
import { watch } from "../display/watch";
import { Label } from "../text/Label";
import { Panel } from "./Panel";

/** Tells the compiler what a list's cells are, one type for each template. Never set. */
export interface WithCells<Cells extends readonly Sprite[]> {
  readonly cellTypes?: Cells;
}

/**
 * An empty panel's picture ends near the panel's middle, and its text is then centered
 * `EMPTY_TEXT_DROP` below the middle. Without a picture, the text is centered in the panel.
 */
const EMPTY_PICTURE = { width: 160, height: 160, centerX: 0, centerY: -72 };
const EMPTY_TEXT_DROP = 56;
const FOOT_PICTURE = { width: 640, height: 344, centerX: 0, bottom: 0 };
const ALL_BUT_LETTERS = /\P{L}+/gu;

/** A panel that shows items in cells, and says so when it has none. */
export class ItemPanel extends Panel {
  declare emptyText: string;
  declare emptyColor: string;
  declare emptySkin: string;
  declare footSkin: string;
  /**
   * The fill of every other cell, or of every other line in a `List`. Cells with a fill of their
   * own keep it.
   */
  declare stripe: string | undefined;

  static {
    const look = {
      emptyText: "",
      emptyColor: "#66738A",
      emptySkin: "",
      footSkin: "",
      stripe: undefined,
    };
    watch(ItemPanel, look, (it) => it.refresh());
  }

  private emptyLabel: Label | undefined;
  private emptyPicture: Image | undefined;
  private footPicture: Image | undefined;
  private readonly ownFills = new WeakMap<Sprite, string | undefined>();

  /**
   * Has `draw` fill the cell. If the cell then shows another item, notes that in `recent`, so that
   * a tap meant for the former item doesn't count. The items are compared by the words in the cell:
   * a reload makes new records of the same items, and numbers such as prices keep changing.
   */
  protected refill(cell: Sprite, item: unknown, draw: () => void): void {
    const words = cell.dataSource !== item ? wordsIn(cell) : undefined;
    cell.dataSource = item;
    draw();
    if (words !== undefined && wordsIn(cell) !== words) recent.note(cell);
  }

  protected shade(cell: Sprite, index: number): void {
    if (!this.stripe) return;
    if (!this.ownFills.has(cell)) this.ownFills.set(cell, cell.fill);
    cell.fill = this.ownFills.get(cell) ?? (index % 2 === 0 ? this.stripe : undefined);
  }

  protected showEmptyText(isEmpty: boolean): void {
    if (!this.emptyLabel && this.emptyText === "") return;
    this.emptyLabel ??= this.addChild(
      Object.assign(new Label(), { left: 24, right: 24, bottom: 0, wordWrap: true }),
    );
    Object.assign(this.emptyLabel, {
      text: this.emptyText,
      color: this.emptyColor,
      align: "center",
      valign: "middle",
      top: this.emptySkin ? 2 * EMPTY_TEXT_DROP : 0,
      visible: isEmpty,
    });
    if (!this.emptySkin) return;
    this.emptyPicture ??= this.addChild(Object.assign(new Image(), EMPTY_PICTURE));
    this.emptyPicture.skin = this.emptySkin;
    this.emptyPicture.visible = isEmpty && this.emptyText !== "";
  }

  /**
   * Shows `footSkin` while there are cells and they leave room for it. Loads the picture only then,
   * so that no screen waits for it.
   */
  protected showFoot(cellsLength: number): void {
    const fits = cellsLength > 0 && this.height - cellsLength >= FOOT_PICTURE.height;
    if (!this.footSkin || (!fits && !this.footPicture)) return;
    this.footPicture ??= this.addChild(Object.assign(new Image(), FOOT_PICTURE));
    this.footPicture.skin = this.footSkin;
    this.footPicture.visible = fits;
  }
}

function wordsIn(node: Sprite): string {
  if (!node.visible) return "";
  const own = node instanceof Label ? node.plainText.replace(ALL_BUT_LETTERS, " ") : "";
  return node.children.reduce((words, child) => words + wordsIn(child), own);
}

import {
  clock,
  createCell,
  ItemPanel,
  type NodeData,
  recent,
  type Sprite,
  type SpriteProps,
} from "../engine";
import { sumOf } from "../utils/numbers";
import { EListPanelDirection, isVertical } from "./EListPanelDirection";

/**
 * A scrolling panel with one cell per item, made from templates that may differ in size. The cells
 * are named "item0", "item1" and so on. Changes are laid out and drawn at the end of the frame, or
 * as soon as a cell is asked for.
 */
export class UListPanel<Item = unknown> extends ItemPanel {
  renderHandler: ((cell: Sprite, index: number) => void) | undefined;
  /** Whether hidden cells are reused too. Otherwise they stay hidden, and new ones are made. */
  inporeInvisibility = false;

  private readonly _itemRenderMap: NodeData[] = [];
  private readonly _items: { data: Item; templateId: number }[] = [];
  private _arr_cells: { cell: Sprite; templateId: number }[] = [];
  private _direction = EListPanelDirection.U2D;
  private _repeat = 0;

  /** Each assignment adds a template; the first is template 0. */
  set itemRender(template: NodeData) {
    this._itemRenderMap.push(template);
    this.Refresh();
  }

  get direction(): EListPanelDirection {
    return this._direction;
  }

  set direction(direction: EListPanelDirection) {
    if (direction === this._direction) return;
    this._direction = direction;
    if (this.scroll !== "none") this.scroll = isVertical(direction) ? "vertical" : "horizontal";
    this.Refresh();
  }

  /** Cells in each row of a vertical panel or each column of a horizontal one; 0 counts as 1. */
  get repeat(): number {
    return this._repeat;
  }

  set repeat(count: number) {
    if (count === this._repeat) return;
    this._repeat = Math.max(0, count);
    this.Refresh();
  }

  override onBuilt(): void {
    if (this.horizontal) this.direction = EListPanelDirection.L2R;
  }

  addItem(data: Item, templateId = 0): void {
    this.addItemAt(data, this._items.length, templateId);
  }

  addItemAt(data: Item, index: number, templateId = 0): void {
    this._items.splice(index, 0, { data, templateId });
    this.Refresh();
  }

  changeItem(data: Item, index: number, templateId = 0): void {
    if (!this._items[index]) return;
    this._items[index] = { data, templateId };
    this.Refresh();
  }

  /** Without a count, removes every item from `start` on. */
  removeItems(start = 0, count = 0): void {
    const removed = this._items.splice(Math.max(0, start), count > 0 ? count : this._items.length);
    if (removed.length > 0) this.Refresh();
  }

  Clear(): void {
    this.removeItems();
  }

  GetItemData(index: number): Item | undefined {
    return this._items[index]?.data;
  }

  GetItemTemplateId(index: number): number | undefined {
    return this._items[index]?.templateId;
  }

  /** The template's width or height, whichever lies along the panel's direction. */
  GetTemplateSize(templateId: number): number {
    const { width = 0, height = 0 }: SpriteProps = this._Template(templateId).props ?? {};
    return isVertical(this._direction) ? height : width;
  }

  GetItemCount(): number {
    return this._items.length;
  }

  GetItemTotalNum(): number {
    return this._items.length;
  }

  GetCellIndex(cell: Sprite): number | undefined {
    clock.runCallLater(this, this._Relayout);
    const index = this._arr_cells.findIndex((it) => it.cell === cell);
    return index < 0 ? undefined : index;
  }

  override getChildByName(name: string): Sprite | undefined {
    clock.runCallLater(this, this._Relayout);
    return super.getChildByName(name);
  }

  /** Lays out and draws again. */
  Refresh(): void {
    if (!this.destroyed) clock.callLater(this, this._Relayout);
  }

  override refresh(): void {
    this.Refresh();
  }

  getScrollValue(): number {
    return this.scrollBar.value;
  }

  StopScroll(): void {
    this.scrollBar.stopScroll();
  }

  /** Scrolls as far as possible now, and the rest of the way once the new items are laid out. */
  ScrollToValue(position: number): void {
    this.StopScroll();
    this.scrollBar.value = position;
    clock.callLater(this, this._ScrollWhenLaidOut, [position]);
  }

  /**
   * Scrolls to the position at once, even if the items there aren't laid out yet. If the position
   * turns out to be past the end, the panel goes back to the end once all items are laid out.
   */
  ScrollToMaxValue(position: number): void {
    this.scrollBar.max = Math.max(this.scrollBar.max, position);
    this.ScrollToValue(position);
  }

  /**
   * Scrolls to an item, as if each line held only one. An index out of range scrolls to the end.
   */
  ScrollToIndex(index: number): void {
    if (index < 0 || index > this._items.length) {
      this.ScrollToValue(Number.POSITIVE_INFINITY);
      return;
    }
    if (index === 0) this.ScrollToValue(0);
    const offset = sumOf(this._items.slice(0, index), ({ templateId }) =>
      this.GetTemplateSize(templateId),
    );
    clock.callLater(this, this._ScrollWhenLaidOut, [offset]);
  }

  override destroy(): void {
    this._items.length = 0;
    this._arr_cells = [];
    this.renderHandler = undefined;
    super.destroy();
  }

  private _ScrollWhenLaidOut(position: number): void {
    clock.runCallLater(this, this._Relayout);
    this.resetRange();
    this.StopScroll();
    this.scrollBar.value = position;
  }

  private _Relayout(): void {
    const spare = this._arr_cells.filter(({ cell }) => cell.visible || this.inporeInvisibility);
    this._arr_cells = this._items.map(({ templateId }, index) => {
      const at = spare.findIndex((it) => it.templateId === templateId);
      const cell = at < 0 ? createCell(this._Template(templateId)) : spare.splice(at, 1)[0].cell;
      cell.name = `item${index}`;
      return { cell, templateId };
    });
    for (const { cell } of spare) cell.destroy();
    this._AttachCells();
    const length = this._Place();
    this._Draw();
    this.showEmptyText(this._items.length === 0);
    this.showFoot(length);
    this.measure();
  }

  /** Attaches the cells in order. Does nothing if they already are, to cause no new frame. */
  private _AttachCells(): void {
    const cells = this._arr_cells.map(({ cell }) => cell);
    const own = new Set(cells);
    const attached = this.children.filter((child) => own.has(child));
    if (cells.every((cell, index) => cell === attached[index])) return;
    for (const cell of cells) this.addChild(cell);
  }

  /** Returns how far the cells reach. */
  private _Place(): number {
    const vertical = isVertical(this._direction);
    const perLine = Math.max(1, this._repeat);
    let along = 0;
    for (let first = 0; first < this._arr_cells.length; first += perLine) {
      let across = 0;
      let lineSize = 0;
      for (const { cell } of this._arr_cells.slice(first, first + perLine)) {
        const [x, y] = vertical ? [across, along] : [along, across];
        if (cell.x !== x || cell.y !== y) recent.note(cell);
        cell.pos(x, y);
        across += vertical ? cell.width : cell.height;
        lineSize = Math.max(lineSize, vertical ? cell.height : cell.width);
      }
      along += lineSize;
    }
    return along;
  }

  private _Draw(): void {
    for (const [index, { cell }] of this._arr_cells.entries()) {
      // A render handler may have removed items.
      cell.visible = index < this._items.length;
      if (!cell.visible) continue;
      this.shade(cell, index);
      this.refill(cell, this._items[index].data, () => {
        this.emit("render", cell, index);
        this.renderHandler?.(cell, index);
      });
    }
  }

  private _Template(id: number): NodeData {
    const template = this._itemRenderMap[id];
    if (!template) throw new Error(`The panel "${this.name}" has no template ${id}`);
    return template;
  }
}

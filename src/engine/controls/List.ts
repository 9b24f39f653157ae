import { clock } from "../clock";
import type { Point } from "../display/geometry";
import { recent } from "../display/recent";
import type { Sprite } from "../display/Sprite";
import { watch } from "../display/watch";
import type { PointerEvent } from "../input/PointerEvent";
import { createCell } from "../scene/createNode";
import type { NodeData, SpriteProps } from "../scene/sceneData";
import { ItemPanel, type WithCells } from "./ItemPanel";

/**
 * A virtual list: it holds only the cells in view, named "item0", "item1" and so on from the first
 * one shown, and fills them anew as it scrolls. Changes are drawn at the end of the frame, or as
 * soon as a cell is asked for. A cell may be lent to another parent and added back later.
 */
export class List<Item = unknown> extends ItemPanel {
  declare repeatX: number;
  declare repeatY: number;
  declare spaceX: number;
  declare spaceY: number;
  declare renderHandler: ((cell: Sprite, index: number) => void) | undefined;
  /** -1 while nothing is selected. Only the selected cell shows its child "selectBox". */
  declare selectedIndex: number;

  static {
    const grid = { repeatX: 0, repeatY: 0, spaceX: 0, spaceY: 0, renderHandler: undefined };
    watch(List, grid, (it) => it.refresh());
    watch(List, { selectedIndex: -1 }, (it) => {
      it.refresh();
      it.emit("change");
      it.selectHandler?.(it.selectedIndex);
    });
  }

  /** Whether a tap on a cell selects it. */
  selectEnable = false;
  selectHandler: ((index: number) => void) | undefined;
  /** The index of the item in the first cell. */
  startIndex = 0;
  protected readonly slots: Sprite[] = [];
  protected template: NodeData | undefined;
  private items: Item[] = [];
  /** The index of the item that each cell has been filled with since the last refresh. */
  private readonly filled = new Map<Sprite, number>();

  constructor() {
    super();
    this.scrollBar.on("change", this, this.onScroll);
  }

  set itemRender(template: NodeData) {
    this.template = template;
    for (const cell of this.slots.splice(0)) cell.destroy();
    this.refresh();
  }

  get array(): Item[] {
    return this.items;
  }

  set array(items: Item[]) {
    this.items = items;
    if (this.selectedIndex >= items.length) this.selectedIndex = -1;
    this.refresh();
  }

  get length(): number {
    return this.items.length;
  }

  get cells(): readonly Sprite[] {
    clock.runCallLater(this, this.renderItems);
    return this.slots;
  }

  getItem(index: number): Item | undefined {
    return this.items[index];
  }

  /** The cell that shows an item, if the item is in view. */
  getCell(index: number): Sprite | undefined {
    const { cells } = this;
    return index < this.length ? cells[index - this.startIndex] : undefined;
  }

  addItem(item: Item): void {
    this.addItemAt(item, this.length);
  }

  addItemAt(item: Item, index: number): void {
    this.items.splice(index, 0, item);
    this.refresh();
  }

  setItem(index: number, item: Item): void {
    if (index < 0 || index >= this.length) return;
    this.items[index] = item;
    this.refresh();
  }

  /** Scrolls until the item's line is at the start of the view, or to the end of the list. */
  scrollTo(index: number): void {
    this.scrollBar.stopScroll();
    this.scrollBar.value = Math.floor(index / this.perLine) * this.lineStep;
  }

  /** Fills the cells again. */
  override refresh(): void {
    this.filled.clear();
    this.renderLater();
  }

  override getChildByName(name: string): Sprite | undefined {
    return this.cells.find((cell) => cell.name === name) ?? super.getChildByName(name);
  }

  /** Makes a cell. A subclass with several layouts passes the one to use. */
  protected createItem(template = this.template): Sprite {
    if (!template) throw new Error(`The list "${this.name}" has no cell layout`);
    return createCell(template);
  }

  /** The cell to show an item in: the one in its slot, unless a subclass wants another. */
  protected cellFor(_index: number, current: Sprite | undefined): Sprite {
    return current ?? this.createItem();
  }

  protected override contentLength(): number {
    const space = this.horizontal ? this.spaceX : this.spaceY;
    return Math.ceil(this.length / this.perLine) * this.lineStep - space;
  }

  protected override resized(): void {
    super.resized();
    this.refresh();
  }

  /** The distance from one cell to the next, across and down. */
  get step(): Point {
    const { width = 1, height = 1 }: SpriteProps = this.template?.props ?? {};
    return { x: width + this.spaceX, y: height + this.spaceY };
  }

  private get lineStep(): number {
    return this.horizontal ? this.step.x : this.step.y;
  }

  private get perLine(): number {
    const count = this.horizontal
      ? this.repeatY || Math.floor((this.height + this.spaceY) / this.step.y)
      : this.repeatX || Math.floor((this.width + this.spaceX) / this.step.x);
    return Math.max(1, count);
  }

  private get firstInView(): number {
    return Math.floor(this.scrollBar.value / this.lineStep) * this.perLine;
  }

  private onScroll(): void {
    if (this.firstInView !== this.startIndex) this.renderLater();
  }

  private renderLater(): void {
    if (!this.destroyed) clock.callLater(this, this.renderItems);
  }

  private renderItems(): void {
    const hasOnlyScrolled = this.filled.size > 0;
    if (hasOnlyScrolled) recent.unnoticed(() => this.fillCells());
    else this.fillCells();
  }

  private fillCells(): void {
    this.measure();
    const inView = (Math.ceil(this.viewLength / this.lineStep) + 1) * this.perLine;
    this.rotateSlots(this.firstInView - this.startIndex);
    this.startIndex = this.firstInView;
    const count = this.template ? Math.min(inView, this.length - this.startIndex) : 0;
    for (const cell of this.slots.slice(count)) {
      cell.visible = false;
      cell.dataSource = undefined;
      this.filled.delete(cell);
    }
    for (let slot = 0; slot < count; slot++) this.renderSlot(slot);
    this.showEmptyText(this.length === 0);
    this.showFoot(this.contentLength());
  }

  /** An item that stays in view keeps its cell, so that only the rows that scroll in are filled. */
  private rotateSlots(shift: number): void {
    const { slots } = this;
    const isAnyLent = slots.some((cell) => cell.parent !== this);
    if (shift === 0 || Math.abs(shift) >= slots.length || isAnyLent) return;
    slots.unshift(...slots.splice(shift));
    for (const [slot, cell] of slots.entries()) {
      cell.name = `item${slot}`;
      if (this.getChildIndex(cell) !== slot) this.setChildIndex(cell, slot);
    }
  }

  private renderSlot(slot: number): void {
    const index = this.startIndex + slot;
    if (index >= this.length) return;
    const cell = this.cellFor(index, this.slots[slot]);
    if (cell !== this.slots[slot]) this.install(cell, slot);
    if (cell.parent === this) this.place(cell, index);
    if (this.filled.get(cell) === index) return;
    this.filled.set(cell, index);
    cell.visible = true;
    this.shade(cell, Math.floor(index / this.perLine));
    this.refill(cell, this.items[index], () => {
      const mark = cell.getChildByName("selectBox");
      if (mark) mark.visible = index === this.selectedIndex;
      this.emit("render", cell, index);
      this.renderHandler?.(cell, index);
    });
  }

  private install(cell: Sprite, slot: number): void {
    this.slots[slot]?.removeSelf();
    this.slots[slot] = cell;
    this.filled.delete(cell);
    cell.name = `item${slot}`;
    if (this.selectEnable) cell.on("click", this, this.onCellClick);
    this.addChildAt(cell, slot);
  }

  private place(cell: Sprite, index: number): void {
    const line = Math.floor(index / this.perLine);
    const across = index % this.perLine;
    const { x, y } = this.step;
    if (this.horizontal) cell.pos(line * x, across * y);
    else cell.pos(across * x, line * y);
  }

  private onCellClick(event: PointerEvent): void {
    this.selectedIndex = this.startIndex + this.slots.indexOf(event.currentTarget);
  }
}

/** Has `draw` fill the list's cells. Returns the list, typed by the items that it draws. */
export function drawCellsWith<Item, Cell extends Sprite = Sprite>(
  list: List & WithCells<readonly Cell[]>,
  draw: (cell: NoInfer<Cell>, index: number, item: Item) => void,
): List<Item> {
  const typed = list as List<Item>;
  typed.renderHandler = (cell, index) => draw(cell as Cell, index, typed.array[index]);
  return typed;
}

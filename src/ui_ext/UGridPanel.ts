import { Panel, type Sprite } from "../engine";
import { EListPanelDirection, isVertical } from "./EListPanelDirection";

/** Stacks chosen children in a column or a row, where hidden ones take no room. */
export class UGridPanel extends Panel {
  readonly cells: Sprite[] = [];
  /** Must be true for the cells to be arranged. */
  inporeInvisibility = false;
  private _direction = EListPanelDirection.U2D;

  get direction(): EListPanelDirection {
    return this._direction;
  }

  set direction(direction: EListPanelDirection) {
    if (direction === this._direction) return;
    this._direction = direction;
    this.ReSort();
  }

  AddAllChildren(): void {
    this.cells.push(...this.children);
  }

  addItem(cell: Sprite): void {
    this.cells.push(cell);
  }

  ReSort(): void {
    if (!this.inporeInvisibility) return;
    const vertical = isVertical(this._direction);
    let along = 0;
    for (const cell of this.cells.filter(({ visible }) => visible)) {
      if (vertical) cell.pos(0, along);
      else cell.pos(along, 0);
      along += vertical ? cell.height : cell.width;
    }
    this.measure();
  }

  Refresh(): void {
    this.ReSort();
  }
}

import type { List, Tab } from "../../../engine";
import { drawCellsWith, type WithCells } from "../../../engine";
import { onTabChosen, selectQuietly } from "../../common/tabs";
import { COLOR_IDS, type SwatchCell } from "./editorCells";

export enum EColorOrder {
  Primary = 0,
  Secondary = 1,
}

/** A swatch, and which of the two colors it is offered for. */
export interface ColorEntry {
  color_id: number;
  order: EColorOrder;
}

/** A list of swatches for a primary and a secondary color. The tab bar selects the one to edit. */
export class Palette {
  /** Indexed by `EColorOrder`. */
  colors: [primary: number, secondary: number] = [1, 1];

  constructor(
    private readonly _bar: Tab,
    private readonly _list: List & WithCells<[SwatchCell]>,
    draw: (cell: SwatchCell, entry: ColorEntry) => void,
  ) {
    drawCellsWith(_list, (cell, _index, color_id: number) =>
      draw(cell, { color_id, order: _bar.selectedIndex }),
    );
    _list.array = [...COLOR_IDS];
    onTabChosen(_bar, () => this.Refresh());
  }

  Load(primary: number, secondary: number): void {
    this.colors = [primary, secondary];
    this.Refresh();
  }

  BeginOnPrimary(): void {
    selectQuietly(this._bar, EColorOrder.Primary);
  }

  IsChosen({ color_id, order }: ColorEntry): boolean {
    return this.colors[order] === color_id;
  }

  Choose({ color_id, order }: ColorEntry): void {
    this.colors[order] = color_id;
  }

  Refresh(): void {
    this._list.refresh();
  }
}

/*
 * Offers two colors for a logo's mark and two for its frame, through one `Palette` each. Opening
 * splits the draft into its parts and loads the palettes, and the editor reads the getters when it
 * composes the logo again. Cells of both palettes go through `_DrawCell`, which adds the
 * `itemType` and leaves the painting to `_RefreshLogoColorItem`, a method that subclasses can
 * override.
 */
import { UIScene } from "../../../game/manager/UIManager";
import type { Layout } from "../../../ui";
import { EUnionLogoItemType as ItemType } from "../../QGameEnum";
import type { LogoParam } from "../../tools/logoCodec";
import { GetLogoParamById } from "../../tools/logoParts";
import { clubColor, drawSwatch, type SwatchCell } from "./editorCells";
import { type ColorEntry, EColorOrder, Palette } from "./Palette";
import { UIEditorTabScene } from "./UIDesignEditor";

export interface LogoColorEntry extends ColorEntry {
  /**
   * Which of the logo's four colors the swatch is for. In a union's logo, each of the four has its
   * own palette, so the same `color_id` can look different.
   */
  itemType: ItemType;
}

/**
 * The choice of two colors for the logo's mark and two for its frame. A color may be chosen twice.
 */
export class UILogoColorScene extends UIEditorTabScene<Layout<"scene/teamoverview_tap01_logo_3">> {
  private _head!: Palette;
  private _frame!: Palette;

  get cur_logo_head_color1_id(): number {
    return this._head.colors[EColorOrder.Primary];
  }

  get cur_logo_head_color2_id(): number {
    return this._head.colors[EColorOrder.Secondary];
  }

  get cur_logo_frame_color1_id(): number {
    return this._frame.colors[EColorOrder.Primary];
  }

  get cur_logo_frame_color2_id(): number {
    return this._frame.colors[EColorOrder.Secondary];
  }

  override OnInitialize(): void {
    const { tab_head_change, lst_head, tab_frame_change, lst_frame } = this.ui;
    // The arrow function reads `this._head` when a cell is drawn. The palette could not be passed
    // directly, as it is still being constructed here.
    this._head = new Palette(tab_head_change, lst_head, (cell, entry) =>
      this._DrawCell(cell, this._head, entry, [ItemType.ForeColor1, ItemType.ForeColor2]),
    );
    this._frame = new Palette(tab_frame_change, lst_frame, (cell, entry) =>
      this._DrawCell(cell, this._frame, entry, [ItemType.BackColor1, ItemType.BackColor2]),
    );
  }

  override OnOpen(): void {
    // A fresh opening starts both palettes on the primary color, while a return from the stack
    // leaves their tabs as they were.
    if (!this._open_from_stack) for (const it of [this._head, this._frame]) it.BeginOnPrimary();
    this._Init(this._DraftParts());
  }

  /**
   * Reads the draft and not the saved logo, so choices that were not confirmed survive when the
   * scene opens again.
   */
  protected _DraftParts(): LogoParam {
    return GetLogoParamById(this._draft);
  }

  RefreshUI(): void {
    this._head.Refresh();
    this._frame.Refresh();
  }

  protected _Init(parts: LogoParam): void {
    this._head.Load(parts.head_logo_color1, parts.head_logo_color2);
    this._frame.Load(parts.frame_logo_color1, parts.frame_logo_color2);
  }

  /**
   * Ignores `itemType`, as here one `color_id` looks the same for all four colors. An override can
   * use it to tell them apart.
   */
  protected _RefreshLogoColorItem(
    cell: SwatchCell,
    entry: LogoColorEntry,
    selected: boolean,
  ): void {
    drawSwatch(cell, clubColor(entry.color_id), selected);
  }

  private _DrawCell(
    cell: SwatchCell,
    palette: Palette,
    entry: ColorEntry,
    types: ItemType[],
  ): void {
    // `types` follows `EColorOrder`: in the frame's palette, order 0 gives `BackColor1` and order
    // 1 gives `BackColor2`.
    const itemType = types[entry.order];
    this._RefreshLogoColorItem(cell, { ...entry, itemType }, palette.IsChosen(entry));
    UIScene.EasySetNormalClick(cell, this, () => {
      // Must come before the announcement, as the editor composes the new draft from the palettes
      // while handling it.
      palette.Choose(entry);
      this._AnnounceChoice();
    });
  }
}

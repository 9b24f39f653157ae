/*
 * Adapts the head, frame and colour tabs of the club logo editor to union logos. The base scenes
 * keep the layout and the selection, and these subclasses replace where the data comes from: the
 * draft is decoded as a union logo, the parts come from the union manager and the pictures from
 * the union images. The colour tab looks up its swatches in the union colour table.
 */
import { g_game } from "../../game/globals";
import { drawSwatch, type SwatchCell } from "../club/logo/editorCells";
import { type LogoColorEntry, UILogoColorScene } from "../club/logo/UILogoColor";
import { UILogoFramecene } from "../club/logo/UILogoFrame";
import { type PartCell, UILogoHeadScene } from "../club/logo/UILogoHead";
import { ELogoType, type LogoPart } from "../data/club/MgrTeamLogo";
import { EUnionLogoItemType } from "../QGameEnum";
import { GetUnionLogoParamById, type LogoParam } from "../tools/logoCodec";
import { tableColor } from "../tools/tint";

/** The column of the colour table that holds the choices for each of a logo's four colours. */
const COLOR_COLUMNS = new Map<EUnionLogoItemType, `Color${"Pattern" | "Frame"}${1 | 2}`>([
  [EUnionLogoItemType.ForeColor1, "ColorPattern1"],
  [EUnionLogoItemType.ForeColor2, "ColorPattern2"],
  [EUnionLogoItemType.BackColor1, "ColorFrame1"],
  [EUnionLogoItemType.BackColor2, "ColorFrame2"],
]);

/**
 * Offers the emblems for a union logo. On opening, it takes the selected emblem from the draft
 * before it fills the list, so that the cells are drawn with the right one marked.
 */
export class UIUnionLogoHeadScene extends UILogoHeadScene {
  override OnOpen(): void {
    this._cur_logo_head_id = GetUnionLogoParamById(this._draft).head_logo_id;
    this.RefreshUI();
  }

  override RefreshUI(): void {
    this.ui.lst_head_logo.array = g_game.mgr_union.GetArrayUnionLogoByType(ELogoType.Head);
  }

  /**
   * Moves the emblem down to the middle of its cell. Its picture leaves room below for the notch at
   * the foot of a banner.
   */
  protected override _UpdateHeadList(cell: PartCell, index: number, part: LogoPart): void {
    // The base drawing runs first, so that the position set below is the one that stays.
    super._UpdateHeadList(cell, index, part);
    cell.box_logo.centerY = 11;
  }

  /**
   * Leaves out the base scene's check for locked parts, so that every emblem can be chosen.
   */
  protected override _IsLocked(): boolean {
    return false;
  }

  protected override _GetFullPath(imageName: string): string {
    return g_game.tools.GetUnionPng(imageName);
  }
}

/**
 * Does for the frames what the head scene above does for the emblems: the selection comes from the
 * draft, the choices from the manager, and no part is locked.
 */
export class UIUnionLogoFramecene extends UILogoFramecene {
  override OnOpen(): void {
    this._cur_logo_frame_id = GetUnionLogoParamById(this._draft).frame_logo_id;
    this.RefreshUI();
  }

  override RefreshUI(): void {
    this.ui.lst_frame_logo.array = g_game.mgr_union.GetArrayUnionLogoByType(ELogoType.Frame);
  }

  protected override _IsLocked(): boolean {
    return false;
  }

  protected override _GetFullPath(imageName: string): string {
    return g_game.tools.GetUnionPng(imageName);
  }
}

export class UIUnionLogoColorScene extends UILogoColorScene {
  /**
   * The base scene gets the parts of its draft through this method, so overriding it is enough to
   * have the draft read with the union decoder.
   */
  protected override _DraftParts(): LogoParam {
    return GetUnionLogoParamById(this._draft);
  }

  protected override _RefreshLogoColorItem(
    cell: SwatchCell,
    entry: LogoColorEntry,
    selected: boolean,
  ): void {
    // An item type outside the four in the map gives no column, and an unknown colour id gives no
    // row. In both cases `tableColor` receives undefined instead of the lookup throwing.
    const column = COLOR_COLUMNS.get(entry.itemType);
    const row = g_game.zdb.unionColor.GetData(entry.color_id);
    drawSwatch(cell, tableColor(column && row?.[column]), selected);
  }
}

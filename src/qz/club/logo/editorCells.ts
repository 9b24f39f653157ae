/*
 * Draws the cells of the lists in a logo editor: parts in outline, color swatches, and the mark on
 * the chosen one. The functions keep no state of their own, so the caller passes the cell and its
 * flags on every draw. Both outcomes of a flag are written, so that a cell reused for another
 * entry does not keep an old mark or lock.
 */
import type { Sprite } from "../../../engine";
import { g_game } from "../../../game/globals";
import type { Cell } from "../../../ui";
import { type ColorRGB, SetSpriteColor } from "../../../utils/QColorRGBA";
import { GenSerialArr } from "../../common/values";
import type { LogoPart } from "../../data/club/MgrTeamLogo";
import { tableColor } from "../../tools/tint";

export type SwatchCell = Cell<"scene/teamoverview_tap01_logo_3", "lst_head">;

export const COLOR_IDS: readonly number[] = GenSerialArr(1, 16);

export function markChosen(background: Sprite, isChosen: boolean): void {
  background.skin = isChosen ? "ui/basic/bg_02.png" : "";
}

interface PartLook {
  /** The cell's three sprites. */
  layers: readonly Sprite[];
  pathOf: (imageName: string) => string;
  isChosen: boolean;
  isLocked: boolean;
}

/**
 * Draws a mark or a frame in the editor's list, with a black outline. Only the preview shows the
 * chosen colors.
 */
export function drawLogoPart(
  cell: Record<"img_bg" | "box_lock", Sprite>,
  part: LogoPart,
  look: PartLook,
): void {
  // The index pairs `path1` to `path3` with layers 0 to 2, so `look.layers` must hold three
  // sprites in that order.
  for (const [index, name] of [part.path1, part.path2, part.path3].entries()) {
    const layer = look.layers[index];
    layer.skin = look.pathOf(name);
    // Only the first layer is tinted here. The other two keep the tint that they already have.
    if (index === 0) SetSpriteColor(layer, 0, 0, 0);
  }
  markChosen(cell.img_bg, look.isChosen);
  cell.box_lock.visible = look.isLocked;
}

export function clubColor(colorId: number): ColorRGB {
  // An id without a row passes undefined on, and `tableColor` then decides the color.
  return tableColor(g_game.zdb.logoColor.GetData(colorId)?.ColorValue);
}

export function drawSwatch(cell: SwatchCell, color: ColorRGB, isChosen: boolean): void {
  g_game.tools.AddColorFilterToItem(color, cell.img_basic);
  cell.img_select.visible = isChosen;
}

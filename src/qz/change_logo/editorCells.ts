/*
 * Drawing helpers for the cells in which an editor lists logo parts and colours. They keep no
 * state: the caller passes in what is chosen or locked, and each call sets the cell's child
 * sprites afresh, so a cell can be drawn again for another entry.
 */
import { Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { childOf } from "../../game/manager/UIManager/UISceneLookup";
import { type ColorRGB, SetSpriteColor } from "../../utils/QColorRGBA";
import { GenSerialArr } from "../common/values";
import type { LogoPart } from "../data/club/MgrTeamLogo";
import { tableColor } from "../tools/tint";

export const COLOR_IDS: readonly number[] = GenSerialArr(1, 16);

export function markChosen(background: Sprite, isChosen: boolean): void {
  background.skin = isChosen ? "ui/basic/bg_02.png" : "";
}

interface PartLook {
  /** What the names of the cell's three sprites begin with. */
  layers: "sp_fore" | "sp_back";
  /**
   * Turns an image name of the part into the skin path of a layer.
   */
  pathOf: (imageName: string) => string;
  isChosen: boolean;
  isLocked: boolean;
}

/** The list shows a mark's or a frame's shape. Only the preview has the chosen colours. */
export function drawLogoPart(cell: Sprite, part: LogoPart, look: PartLook): void {
  for (const [index, name] of [part.path1, part.path2, part.path3].entries()) {
    // Layer names count from 1, so `path1` at index 0 goes to `sp_fore1` or `sp_back1`.
    const layer = childOf(cell, ["box_logo", `${look.layers}${index + 1}`], Sprite);
    layer.skin = look.pathOf(name);
    // Only the first layer is tinted, with zero for red, green and blue; the other two get no tint
    // here.
    if (index === 0) SetSpriteColor(layer, 0, 0, 0);
  }
  markChosen(childOf(cell, "img_bg", Sprite), look.isChosen);
  childOf(cell, "box_lock", Sprite).visible = look.isLocked;
}

export function clubColor(colorId: number): ColorRGB {
  return tableColor(g_game.zdb.logoColor.GetData(colorId)?.ColorValue);
}

export function drawSwatch(cell: Sprite, color: ColorRGB, isChosen: boolean): void {
  g_game.tools.AddColorFilterToItem(color, childOf(cell, "img_basic", Sprite));
  childOf(cell, "img_select", Sprite).visible = isChosen;
}

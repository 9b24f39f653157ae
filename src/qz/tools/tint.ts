import type { Sprite } from "../../engine";
import { type ColorRGB, QColorRGBA, SetSpriteColor } from "../../utils/QColorRGBA";

/** A colour of the tables. One whose row is missing is white, which leaves a picture as drawn. */
export function tableColor(text = ""): QColorRGBA {
  return QColorRGBA.newColorByRGBStr(text);
}

export function AddColorFilterToItem({ r, g, b }: ColorRGB, sprite: Sprite | undefined): void {
  if (sprite) SetSpriteColor(sprite, r, g, b);
}

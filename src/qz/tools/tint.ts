import type { Sprite } from "../../engine";
import { type ColorRGB, QColorRGBA, SetSpriteColor } from "../../utils/QColorRGBA";

/** Tints for the plate behind a league's level. Components above 255 can brighten it. */
const GOLD_LEAGUE_TINT = [306, 224.4, 38.4] as const;
const LEAGUE_TINT = [133.822, 205.475, 264.483] as const;

/** A colour from the tables, or white if its row is missing. White leaves a picture as drawn. */
export function tableColor(text = ""): QColorRGBA {
  return QColorRGBA.newColorByRGBStr(text);
}

export function AddColorFilterToItem({ r, g, b }: ColorRGB, sprite: Sprite | undefined): void {
  if (sprite) SetSpriteColor(sprite, r, g, b);
}

/** Colours the plate behind a league's level. */
export function tintLeaguePlate(plate: Sprite, isGoldLeague: boolean): void {
  const [r, g, b] = isGoldLeague ? GOLD_LEAGUE_TINT : LEAGUE_TINT;
  SetSpriteColor(plate, r, g, b);
}

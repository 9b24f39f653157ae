/*
 * Draws a club's or a union's logo as six tinted layers. The id is turned into picture paths and
 * into parts, the layers are found or created, and the parts' colours are then looked up and
 * applied. The container draws the frame's outline and its child `sp_fore` the emblem's outline;
 * both are black, and the other four layers take the logo's colours.
 */
import { Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { SetSpriteColor } from "../../utils/QColorRGBA";
import { GetUnionLogoParamById, type LogoParam } from "./logoCodec";
import { drawableLogo, GetLogoFullPath, GetUnionLogoFullPath } from "./logoParts";
import { AddColorFilterToItem, tableColor } from "./tint";

export type LogoBox = Sprite & { sp_fore: Sprite };
/**
 * The emblem comes before the frame, and the colour lists below must keep this order.
 */
type PartSprites = [fore1: Sprite, fore2: Sprite, back1: Sprite, back2: Sprite];

/**
 * The position sets the `zOrder`, from 1 for `back1` to 5 for `fore2`. "back" is absent because
 * the container draws it.
 */
const BOTTOM_UP = ["back1", "back2", "fore", "fore1", "fore2"] as const;

/** Draws a logo at the size of the container's outline. Creates the other layers if missing. */
export function RefreshLogo(
  id: number | string,
  container: LogoBox | undefined,
  union = false,
): void {
  if (!container) return;
  const outline = container.sp_fore;

  const paths = union ? GetUnionLogoFullPath(id) : GetLogoFullPath(id);
  const { width, height } = outline;
  const [back1, back2, , fore1, fore2] = BOTTOM_UP.map((part, index) => {
    const name = `sp_${part}`;
    // Layers may sit beside the outline or inside it. Searching both places before adding one
    // keeps repeated drawing from piling up layers.
    const layer =
      container.getChildByName(name) ?? outline.getChildByName(name) ?? addLayer(outline, name);
    layer.size(width, height);
    layer.zOrder = index + 1;
    layer.visible = true;
    layer.skin = paths[part];
    return layer;
  });
  container.skin = paths.back;
  SetSpriteColor(container, 0, 0, 0);
  SetSpriteColor(outline, 0, 0, 0);

  // `drawableLogo` applies the same fallback as the club's paths, so pictures and colours come
  // from the same logo. For a union, an unknown emblem or frame changes only the pictures, not the
  // colours.
  if (union) _SetUnionLogoColor(GetUnionLogoParamById(id), fore1, fore2, back1, back2);
  else _SetLogoColor(drawableLogo(id), fore1, fore2, back1, back2);
}

export function RefreshUnionLogo(id: number | string, container: LogoBox | undefined): void {
  RefreshLogo(id, container, true);
}

function addLayer(parent: Sprite, name: string): Sprite {
  const layer = new Sprite();
  layer.name = name;
  parent.addChild(layer);
  return layer;
}

export function _SetLogoColor(parts: LogoParam, ...sprites: PartSprites): void {
  const color = (id: number) => g_game.zdb.logoColor.GetData(id)?.ColorValue;
  tintParts(sprites, [
    color(parts.head_logo_color1),
    color(parts.head_logo_color2),
    color(parts.frame_logo_color1),
    color(parts.frame_logo_color2),
  ]);
}

export function _SetUnionLogoColor(parts: LogoParam, ...sprites: PartSprites): void {
  // The column depends on the part being tinted, so the same colour number can give a different
  // colour in each of the four places.
  const { unionColor } = g_game.zdb;
  tintParts(sprites, [
    unionColor.GetData(parts.head_logo_color1)?.ColorPattern1,
    unionColor.GetData(parts.head_logo_color2)?.ColorPattern2,
    unionColor.GetData(parts.frame_logo_color1)?.ColorFrame1,
    unionColor.GetData(parts.frame_logo_color2)?.ColorFrame2,
  ]);
}

/**
 * Pairs sprites and colours by index. A colour number without a row arrives as undefined and is
 * left to `tableColor`.
 */
function tintParts(sprites: PartSprites, colors: (string | undefined)[]): void {
  for (const [index, sprite] of sprites.entries()) {
    AddColorFilterToItem(tableColor(colors[index]), sprite);
  }
}

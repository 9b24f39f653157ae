import type { Sprite } from "../../engine";
import { g_game } from "../../game/globals";

export const NO_FLAG = "0.png";

/**
 * Draws a country's flag, and shows the image if it was hidden. For country 0, draws the globe that
 * stands for no flag, and leaves a hidden image hidden.
 */
export function RefreshCountryFlag(country: number | string, image: Sprite | undefined): void {
  if (!image) return;
  const hasCountry = Number(country) !== 0;
  const row = hasCountry ? g_game.zdb.country.GetData(country) : undefined;
  if (hasCountry) image.visible = true;
  image.skin = `ui/nation/${row?.NationalFlag ?? NO_FLAG}`;
}

/** Draws a flag. The China-restricted mode hides it, and moves `following` into its place. */
export function drawFlag(country: number, flag: Sprite, following?: Sprite): void {
  RefreshCountryFlag(country, flag);
  flag.visible = !g_game.is_cn_strict;
  if (following && !flag.visible) following.x = flag.x;
}

// Drawing shared by the activity screens.

import type { Label, List, Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { ConverTimeStr } from "../common/QCommon";
import type { CPlayerData } from "../data/players/CPlayerData";
import type { CPurchaseGiftBag } from "../data/shop/CPurchaseGiftBag";
import { drawFace, type FaceBox } from "../tools/avatars";

/**
 * The controls that `drawDiscount` fills. Scenes and banner cells fit it by having these fields.
 */
export interface DiscountTag {
  box_discount: Sprite;
  lb_discount1: Label;
  lb_discount2: Label;
}

/**
 * An undefined discount falls back to 0 and hides the tag; 25 shows it with "25%".
 */
export function drawDiscount(tag: DiscountTag, percent = 0): void {
  tag.box_discount.visible = percent > 0;
  tag.lb_discount1.text = `${percent}%`;
  tag.lb_discount2.text = g_game.is_cn_strict ? "折扣" : "OFF";
}

/**
 * Without a player the stars are emptied, so that a cell drawn before doesn't keep those of an
 * earlier player.
 */
export function drawGiftPlayer(player: CPlayerData | undefined, head: FaceBox, stars: List): void {
  drawFace(head, player?.playerFace);
  if (player) g_game.tools.DrawPlayerStar(player, stars);
  else stars.array = [];
}

/**
 * Gives an empty text if either the bag or its product is missing, so callers needn't check first.
 */
export function priceOf(bag: CPurchaseGiftBag | undefined): string {
  return bag?.GetProduct()?.GetPriceLocalString() ?? "";
}

/** The time left, after the words of `lead`. Empty if there is no offer, or it never ends. */
export function timeLeftOf(bag: CPurchaseGiftBag | undefined, lead: string): string {
  if (!bag?.NeedCountDown()) return "";
  return `${lead.trimEnd()} ${ConverTimeStr(bag.end_time - g_game.GetServerTime())}`;
}

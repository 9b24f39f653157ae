/*
 * Fills a shop's product box and binds the purchase to its card. The controls are looked up by
 * name below `box`, so the layout of each shop has to use the names given here.
 */
import { Image, Label, Sprite } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { childOf, UIScene } from "../../game/manager/UIManager";
import type { CPurchaseProduct } from "../data/shop/CPurchaseProduct";

/**
 * The percentage is a plain number, and the sign is added when it is drawn.
 */
export interface ProductBadge {
  percent: number;
  note: string;
}

/** What the boxes of both shops show alike. Answers the card, a tap on which buys the product. */
export function drawProductBox(
  box: Sprite,
  product: CPurchaseProduct,
  badge: ProductBadge | undefined,
  namePrefix = "",
): Sprite {
  const card = childOf(box, "img_bg", Image);
  childOf(card, "img_icon", Image).skin = product.icon;
  childOf(card, "lb_name", Label).text = namePrefix + TR(product.name_key);
  childOf(card, "lb_price", Label).text = product.GetPriceLocalString();
  UIScene.EasySetNormalClick(card, product, () => g_game.mgr_recharge.SendBuyProduct(product));

  const plate = childOf(card, "box_discount", Sprite);
  // Set in both cases, as a reused box may still show the badge of another product.
  plate.visible = badge !== undefined;
  if (badge) {
    childOf(plate, "lb_discount1", Label).text = `${badge.percent}%`;
    childOf(plate, "lb_discount2", Label).text = badge.note;
  }
  return card;
}

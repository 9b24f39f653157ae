/*
 * Fills one product box for either shop and connects its card to the purchase.
 */
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import type { CPurchaseProduct } from "../data/shop/CPurchaseProduct";

type ProductBox = Layout<"scene/recharge" | "scene/supporter">["box_item1"];

/**
 * The shops use `percent` differently: one passes a total such as 120, the other a reduction such
 * as 20.
 */
export interface ProductBadge {
  percent: number;
  note: string;
}

/**
 * Draws what the product boxes of both shops have in common. A tap on the card buys the product.
 */
export function drawProductBox(
  box: ProductBox,
  product: CPurchaseProduct,
  badge: ProductBadge | undefined,
  namePrefix = "",
): void {
  const card = box.img_bg;
  card.img_icon.skin = product.icon;
  card.lb_name.text = namePrefix + TR(product.name_key);
  card.lb_price.text = product.GetPriceLocalString();
  // Set at each drawing, as a refresh may put another product into the same box.
  UIScene.EasySetNormalClick(card, product, () => g_game.mgr_recharge.SendBuyProduct(product));

  const plate = card.box_discount;
  // Also hides the badge that an earlier product may have left.
  plate.visible = badge !== undefined;
  if (badge) {
    plate.lb_discount1.text = `${badge.percent}%`;
    plate.lb_discount2.text = badge.note;
  }
}

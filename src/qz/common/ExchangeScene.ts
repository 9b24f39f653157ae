/*
 * Fills in the texts of an exchange dialog and lays out its two rows. A subclass passes the
 * current offer to `_DrawOffer`, or undefined while it has none, which shows question marks for
 * the amount and the price.
 */
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { ratio } from "../../utils/numbers";
import { centerInRow } from "./layout";

const PRICE_GAP = 10;

export interface ExchangeOffer {
  amount: number;
  price: number;
  /** Shown, struck through, only when it is above the price. */
  listPrice: number;
}

/** The dialog that sells something for gold: skill money, or energy. */
export abstract class ExchangeScene extends UIScene<Layout<"scene/buygold_tips01">> {
  protected _DrawOffer(offer: ExchangeOffer | undefined): void {
    const { ui } = this;
    // Without an offer both prices are 0, and as 0 is not above 0, the old price and the discount
    // stay hidden.
    const { price = 0, listPrice = 0 } = offer ?? {};
    ui.lb_bonus_val1.text = offer ? String(offer.amount) : "??";
    ui.lb_cur_price.text = offer ? g_game.tools.FormatNumber(price) : "?";
    ui.lb_old_price.text = g_game.tools.FormatNumber(listPrice);
    ui.lb_old_price.visible = ui.spt_off.visible = listPrice > price;
    // A price of 60 against a list price of 80 gives 100 * (1 - 0.75), shown as 25%.
    ui.lb_off.text = `${Math.round(100 * (1 - ratio(price, listPrice)))}%`;
    ui.lb_off2.text = g_game.is_cn_strict ? "折扣" : "OFF";
    centerInRow([ui.img_bonus_icon1, ui.lb_bonus_val1]);
    centerInRow([ui.img_price, ui.lb_old_price, ui.lb_cur_price, ui.lb_buy], PRICE_GAP);
    // Must follow the change of `lb_old_price.text`, as the line takes its length from that label.
    ui.spt_del_line.width = ui.lb_old_price.width;
  }
}

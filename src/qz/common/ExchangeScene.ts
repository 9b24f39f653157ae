import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { ratio } from "../../utils/numbers";
import { EasyPutCtrlHorizontal } from "./layout";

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
    const { price = 0, listPrice = 0 } = offer ?? {};
    ui.lb_bonus_val1.text = offer ? String(offer.amount) : "??";
    ui.lb_cur_price.text = offer ? g_game.tools.FormatNumber(price) : "?";
    ui.lb_old_price.text = g_game.tools.FormatNumber(listPrice);
    ui.lb_old_price.visible = ui.spt_off.visible = listPrice > price;
    ui.lb_off.text = `${Math.round(100 * (1 - ratio(price, listPrice)))}%`;
    ui.lb_off2.text = g_game.is_cn_strict ? "折扣" : "OFF";
    this._LayOutPrices();
  }

  private _LayOutPrices(): void {
    const { btn_ok, img_price, lb_cur_price, lb_old_price, lb_buy, spt_del_line } = this.ui;
    for (const label of [lb_cur_price, lb_old_price, lb_buy]) {
      // Measures the text in a wide label, as it would shrink to fit a narrow one.
      label.width = btn_ok.width;
      label.width = Math.ceil(label.textWidth);
    }
    spt_del_line.width = lb_old_price.width;
    lb_cur_price.x = (btn_ok.width - lb_cur_price.width) / 2;
    const before = lb_old_price.visible ? [lb_old_price, img_price] : [img_price];
    EasyPutCtrlHorizontal(true, lb_cur_price, before, [PRICE_GAP, PRICE_GAP]);
    EasyPutCtrlHorizontal(false, lb_cur_price, [lb_buy], [PRICE_GAP]);
  }
}

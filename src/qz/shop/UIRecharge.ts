/*
 * Sells gold or diamonds, depending on the kind that the opening event passes along. The scene
 * remembers this kind, because later updates of the products arrive as events without it and
 * redraw the same shop. Every redraw asks the recharge manager for the products again and fills
 * the boxes from its list.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import type { CPurchaseProduct } from "../data/shop/CPurchaseProduct";
import { keptPaymentFor } from "../purchase/keptPayments";
import { ERechargeType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawProductBox } from "./productBox";

type Kinds = [kind: ERechargeType];

const LOST_MARK = "[!]";

/** The shop for gold or for diamonds. */
export class UIRecharge extends UIController<[kinds: Kinds]> {
  readonly name = "UIRecharge";

  Initialize(): void {
    this.AddSceneEx("scene/recharge.scene", UIRechargeScene);
    this.OnWaitOpen(EGameEvent.RechargeOpen, g_game, g_game.RequestGameData, [g_game.mgr_recharge]);
    this.On(EGameEvent.RechargeClose, this.Close);
  }
}

class UIRechargeScene extends UIScene<Layout<"scene/recharge">> {
  private _kind = ERechargeType.Gold;

  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_close, this, () => g_game.message.Send(EGameEvent.RechargeClose));
    this.On(EGameEvent.RechargeUpdate, this._Refresh);
  }

  override OnOpen([kind]: Kinds): void {
    this._kind = kind;
    const isDiamond = kind === ERechargeType.Diamond;
    this.ui.rlb_title.text = TR("recharge_pagetitle");
    this.ui.rlb_desc.text = TR(isDiamond ? "recharge_diamond_tips" : "recharge_gold_tips");
    this._Refresh();
  }

  /**
   * The window may be asked for the other kind while it is open, so the texts and the products are
   * both drawn again.
   */
  override OnReOpen(kinds: Kinds): void {
    this.OnOpen(kinds);
  }

  private _Refresh(): void {
    const { box_item1, box_item2, box_item3, box_item4, box_item5 } = this.ui;
    const products = g_game.mgr_recharge.GetProductsArrayByType(this._kind);
    // The boxes are filled from the highest number down. Three products go to boxes 5, 4 and 3,
    // while 2 and 1 are hidden. A sixth product would have no box.
    for (const [place, box] of [box_item5, box_item4, box_item3, box_item2, box_item1].entries()) {
      box.visible = place < products.length;
      if (box.visible) this._DrawPack(box, products[place]);
    }
  }

  private _DrawPack(box: typeof this.ui.box_item1, product: CPurchaseProduct): void {
    const hasBonus = product.giving_bonus > 0;
    // The percentage is the total including the bonus: a `giving_bonus_percent` of 0.2 gives 120.
    const badge = {
      percent: Math.round(100 * (1 + product.giving_bonus_percent)),
      note: product.HasAddBonus() ? TR("recharge_first") : "",
    };
    // Marks a product for which a payment is still kept.
    const mark = keptPaymentFor(product.product_id) ? LOST_MARK : "";
    drawProductBox(box, product, hasBonus ? badge : undefined, mark);

    // Basic amount and bonus share one text argument, so the player sees them side by side, not
    // their sum.
    const bonus = hasBonus ? `[ff5159]+${g_game.tools.FormatNumber(product.giving_bonus)}` : "";
    box.img_bg.rlb_amount.text = TR(
      this._kind === ERechargeType.Diamond ? "common_get_diamond" : "common_get_money",
      g_game.tools.FormatNumber(product.giving_basic) + bonus,
    );
  }
}

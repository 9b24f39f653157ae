/*
 * Passes a ready order to the shell's UC payment call, with the signed-in account's id as the
 * order parameter. No callback is given, so the offer is held before the shell takes over.
 */
import type { NetClientLoginUCGame } from "../../net/NetClientLoginUC";
import { shell } from "../../shell";
import { holdOffer } from "./keptPayments";
import { wholeYuanText } from "./money";
import type { OrderedPurchase } from "./Purchase";
import { RechargeHelper } from "./RechargeHelper";

/** UC's payment. The client learns that it has succeeded only from the game server's mail. */
export class UCRechargeHelper extends RechargeHelper {
  constructor(private readonly _login: NetClientLoginUCGame) {
    super();
  }

  protected override _MakeOrderParam(): string | undefined {
    // An empty id counts as missing: it is logged, and undefined is returned in place of a
    // parameter.
    if (this._login.accountId) return this._login.accountId;
    console.error("error uc pay: accountId is null!");
    return undefined;
  }

  protected override _OpenPayOrder3rd({ product, order_88_data }: OrderedPurchase): void {
    // Returns before `holdOffer`, so no offer is held for a payment that can't start.
    if (!shell.native?.PayOnUC) {
      console.error("Cannot pay: the shell does not offer PayOnUC");
      return;
    }
    const { orderid, sign } = order_88_data;
    const yuan = wholeYuanText(product.GetPriceFen());
    holdOffer(product.product_id);
    shell.native.PayOnUC(orderid, this._login.accountId, yuan, orderid, sign);
  }
}

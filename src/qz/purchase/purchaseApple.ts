import { GameChannel } from "../../game/GameChannel";
import { g_game } from "../../game/globals";
import { textOf } from "../../net/serviceReply";
import { shell } from "../../shell";
import { parseJsonObject } from "../../utils/common_func";
import {
  ClaimingRechargeHelper,
  type OrderedPending,
  type Verdict,
} from "./ClaimingRechargeHelper";
import { type IapV2Purchase, IapV2PurchaseNative, IapV2PurchaseWebShell } from "./IapV2Purchase";
import { CheckIOSVerifyPurchaseList } from "./iosPurchaseList";
import type { GateAnswer, OrderedPurchase, Purchase, StorePurchase } from "./Purchase";
import { forgetPurchase, keepPurchase, type PendingPurchase } from "./pendingPurchases";
import { judgeReceipt, showUnreadableReply } from "./storeReplies";

enum EOlderShellCode {
  Paid = 0,
  AlreadyOwned = 7,
}

/** The App Store. Shells with a driver take the payment before the order, older ones after it. */
export class AppleRechargeHelper extends ClaimingRechargeHelper {
  private readonly _driver = chooseDriver((purchase) => this.ClaimStray(purchase));

  protected override _StartRechargeImp(record: Purchase, done: GateAnswer): void {
    if (!record.product.GetPriceLocalString()) done(false);
    else if (this._driver) this._driver.StartRecharge(record, done);
    else done(shell.native?.PurchaseProduct !== undefined);
  }

  protected _OpenPayOrder3rd(record: OrderedPurchase): void {
    if (record.pending) this._ClaimNewOrder(record, "SubmitReceipt");
    else this._BuyOnOlderShell(record);
  }

  protected override _Submit({ order, purchase_info }: OrderedPending, answer: Verdict): void {
    if (!purchase_info) return;
    const { name, purchasedata } = purchase_info;
    g_game.net.pay_mgr.SendIOSPurchaseToVerifyServer(name, order, purchasedata, (_data, failure) =>
      answer(judgeReceipt(failure)),
    );
  }

  /** Older shells identify the purchase by its product. */
  protected override _Consume({ name, payload }: StorePurchase): void {
    if (this._driver) this._driver.Consume(payload);
    else shell.native?.ConsumeItem?.(name);
  }

  /** Records the order on the device before the payment, as the store may lose its own copy. */
  private _BuyOnOlderShell(record: OrderedPurchase): void {
    const purchase = keepPurchase(this._WithOrder(record));
    const { storeId, order } = purchase;
    // The shell's own spelling.
    const confirmation = `prpduct_id: ${storeId} quantityy:`;
    shell.native?.PurchaseProduct?.(
      storeId,
      JSON.stringify(order),
      this._Masked("_OpenPayOrder3rd", (text) => {
        const { code, msg } = parseJsonObject(text) ?? {};
        const isPaid = code === EOlderShellCode.Paid;
        if (isPaid && textOf(msg).indexOf(confirmation) > 0) this._ConfirmListed(record);
        else if (isPaid || code === undefined) showUnreadableReply();
        else if (code === EOlderShellCode.AlreadyOwned) CheckIOSVerifyPurchaseList();
        else forgetPurchase(purchase);
      }),
    );
  }

  private _ConfirmListed(record: Purchase): void {
    this._AwaitMail(record, "_OpenPayOrder3rd");
    CheckIOSVerifyPurchaseList(() => {
      this.RemoveMask(record.product.product_id);
      showUnreadableReply();
    });
  }
}

function chooseDriver(onStray: (purchase: PendingPurchase) => void): IapV2Purchase | undefined {
  if (shell.native?.IapPurchaseProduct) return new IapV2PurchaseNative(onStray);
  return GameChannel.IsHtml5Plus() ? new IapV2PurchaseWebShell(onStray) : undefined;
}

import { GameChannel } from "../../game/GameChannel";
import { g_game } from "../../game/globals";
import { textOf } from "../../net/serviceReply";
import { shell } from "../../shell";
import { parseJsonObject } from "../../utils/common_func";
import { type IapV2Purchase, IapV2PurchaseNative, IapV2PurchaseWebShell } from "./IapV2Purchase";
import { CheckIOSVerifyPurchaseList } from "./iosPurchaseList";
import { setLost } from "./lostPurchases";
import type { GateAnswer, IapPurchase, OrderedPurchase, Purchase } from "./Purchase";
import { RechargeHelper } from "./RechargeHelper";
import {
  EReceiptVerdict,
  judgeReceipt,
  showRejectedPurchase,
  showUnreadableReply,
} from "./storeReplies";

enum EOlderShellCode {
  Paid = 0,
  AlreadyOwned = 7,
}

/** The App Store. Shells with a driver take the payment before the order, older ones after it. */
export class AppleRechargeHelper extends RechargeHelper {
  private readonly _driver = chooseDriver();

  protected override _StartRechargeImp(record: Purchase, done: GateAnswer): void {
    if (!record.product.GetPriceLocalString()) done(false);
    else if (this._driver) this._driver.StartRecharge(record, done);
    else done(shell.native?.PurchaseProduct !== undefined);
  }

  protected _OpenPayOrder3rd(record: OrderedPurchase): void {
    if (!record.product.GetPriceLocalString()) return;
    if (record.iap_purchase_info) this.SubmitReceipt(record, record.iap_purchase_info);
    else this._BuyOnOlderShell(record);
  }

  private SubmitReceipt(record: OrderedPurchase, paid: IapPurchase): void {
    const storeId = record.product.product_id;
    g_game.net.pay_mgr.SendIOSPurchaseToVerifyServer(
      storeId,
      this._OrderInfo(record),
      paid.app_receipt,
      this._Masked("SubmitReceipt", (_data, failure) => {
        const verdict = judgeReceipt(failure);
        if (verdict === EReceiptVerdict.Undecided) return;
        this._driver?.Consume(paid.transaction_identifier);
        setLost(storeId, false);
        if (verdict === EReceiptVerdict.Rejected) showRejectedPurchase();
        else this._AwaitMail(record, "SubmitReceipt ok");
      }),
    );
  }

  private _BuyOnOlderShell(record: OrderedPurchase): void {
    const storeId = record.product.product_id;
    const payload = JSON.stringify(this._OrderInfo(record));
    // The shell's own spelling.
    const confirmation = `prpduct_id: ${storeId} quantityy:`;
    shell.native?.PurchaseProduct?.(
      storeId,
      payload,
      this._Masked("_OpenPayOrder3rd", (text) => {
        const { code, msg } = parseJsonObject(text) ?? {};
        const isPaid = code === EOlderShellCode.Paid;
        if (isPaid && textOf(msg).indexOf(confirmation) > 0) this._ConfirmListed(record, payload);
        else if (isPaid || code === undefined) showUnreadableReply();
        else if (code === EOlderShellCode.AlreadyOwned) CheckIOSVerifyPurchaseList();
      }),
    );
  }

  /** The store may drop the payload, so the device keeps a copy until the purchase is confirmed. */
  private _ConfirmListed(record: Purchase, payload: string): void {
    const storeId = record.product.product_id;
    g_game.storage_proxy.SetRawItem(storeId, payload);
    this._AwaitMail(record, "_OpenPayOrder3rd");
    CheckIOSVerifyPurchaseList(() => {
      this.RemoveMask(storeId);
      showUnreadableReply();
    });
  }
}

function chooseDriver(): IapV2Purchase | undefined {
  if (shell.native?.IapPurchaseProduct) return new IapV2PurchaseNative();
  return GameChannel.IsHtml5Plus() ? new IapV2PurchaseWebShell() : undefined;
}

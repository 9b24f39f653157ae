import { g_game } from "../../game/globals";
import { type ServiceData, textOf } from "../../net/serviceReply";
import { shell } from "../../shell";
import type { GateAnswer, OrderedPurchase, Purchase } from "./Purchase";
import { RechargeHelper } from "./RechargeHelper";
import { StoreSheet } from "./StoreSheet";
import {
  decodeNotice,
  EReceiptVerdict,
  judgeReceipt,
  objectOf,
  showRejectedPurchase,
} from "./storeReplies";

/** Of the billing library's codes, all others end the purchase alike. */
enum EBillingClient_BillingResponseCode {
  OK = 0,
}

/** Google Play, which takes the payment before the order. */
export class GooglePlayRechargeHelper extends RechargeHelper {
  private readonly _sheet = new StoreSheet();

  constructor() {
    super();
    if (shell.native?.PurchaseProduct2) {
      shell.native.OnPurchasesUpdated = (text) => this._OnPurchasesUpdated(decodeNotice(text));
    }
    shell.webShell?.GoogleGame_SetPurchasesUpdatedListener?.((update) =>
      this._OnPurchasesUpdated(objectOf(update)),
    );
  }

  protected override _StartRechargeImp(record: Purchase, done: GateAnswer): void {
    const { native, webShell } = shell;
    const buy =
      webShell?.GoogleGame_Purchase?.bind(webShell) ?? native?.PurchaseProduct2?.bind(native);
    if (!buy || !record.product.GetPriceLocalString()) done(false);
    else if (this._sheet.Open(record, done)) buy(record.product.product_id);
  }

  protected _OpenPayOrder3rd(record: OrderedPurchase): void {
    const paid = record.purchase_info;
    if (!paid || !record.product.GetPriceLocalString()) return;
    g_game.net.pay_mgr.SendGooglePurchaseToVerifyServer(
      paid,
      this._OrderInfo(record),
      this._Masked("_OpenPayOrder3rd", (_data, failure) => {
        const verdict = judgeReceipt(failure);
        if (verdict === EReceiptVerdict.Undecided) return;
        if (verdict === EReceiptVerdict.Rejected) showRejectedPurchase();
        else this._AwaitMail(record, "SendGooglePurchaseToVerifyServer ok");
        shell.webShell?.GoogleGame_ConsumeItem?.(paid.payload);
        shell.native?.ConsumeItem2?.(paid.payload);
      }),
    );
  }

  private _OnPurchasesUpdated(update: ServiceData | undefined): void {
    if (update && update.code !== EBillingClient_BillingResponseCode.OK) {
      this._sheet.Close();
      return;
    }
    const data = objectOf(update?.data);
    if (!data) {
      this._sheet.CloseUnreadable();
      return;
    }
    const fields = [data.name, data.sign, data.purchasedata, data.payload];
    const [name, sign, purchasedata, payload] = fields.map(textOf);
    if (name !== this._sheet.storeId) return;
    if (!payload) showRejectedPurchase();
    this._sheet.Close(
      payload ? { purchase_info: { name, sign, purchasedata, payload } } : undefined,
    );
  }
}

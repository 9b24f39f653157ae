import { g_game } from "../../game/globals";
import { type ServiceData, textOf } from "../../net/serviceReply";
import { shell } from "../../shell";
import type { GateAnswer, OrderInfo, Purchase, StorePurchase } from "./Purchase";
import { RechargeHelper } from "./RechargeHelper";
import { StoreSheet } from "./StoreSheet";
import {
  decodeNotice,
  judgeReceipt,
  objectOf,
  showRejectedPurchase,
  type VerdictHandler,
} from "./storeReplies";

/** The billing library's codes that matter here. Any other one is an error. */
enum EBillingClient_BillingResponseCode {
  OK = 0,
  USER_CANCELED = 1,
  ITEM_ALREADY_OWNED = 7,
}

/** Google Play, which takes the payment before the order. */
export class GooglePlayRechargeHelper extends RechargeHelper {
  private readonly _sheet = new StoreSheet(this);

  constructor() {
    super();
    if (shell.native?.PurchaseProduct2) {
      shell.native.OnPurchasesUpdated = (text) => this._OnPurchasesUpdated(decodeNotice(text));
    }
    shell.webShell?.GoogleGame_SetPurchasesUpdatedListener?.((update) =>
      this._OnPurchasesUpdated(objectOf(update)),
    );
  }

  /** Asks the store for unclaimed payments, as the game may have ended during a payment. */
  override InitRechargeHelper(): void {
    super.InitRechargeHelper();
    queryOwned();
  }

  protected override _StartRechargeImp(record: Purchase, done: GateAnswer): void {
    const { native, webShell } = shell;
    const buy =
      webShell?.GoogleGame_Purchase?.bind(webShell) ?? native?.PurchaseProduct2?.bind(native);
    if (!buy || !record.product.GetPriceLocalString()) done(false);
    else this._sheet.Open(record, done, buy);
  }

  protected override _Submit(paid: StorePurchase, order: OrderInfo, answer: VerdictHandler): void {
    g_game.net.pay_mgr.SendGooglePurchaseToVerifyServer(paid, order, (_data, failure) =>
      answer(judgeReceipt(failure)),
    );
  }

  protected override _Consume({ payload }: StorePurchase): void {
    shell.webShell?.GoogleGame_ConsumeItem?.(payload);
    shell.native?.ConsumeItem2?.(payload);
  }

  private _OnPurchasesUpdated(update: ServiceData | undefined): void {
    if (update && update.code !== EBillingClient_BillingResponseCode.OK) {
      const isOwned = update.code === EBillingClient_BillingResponseCode.ITEM_ALREADY_OWNED;
      const isCancelled = update.code === EBillingClient_BillingResponseCode.USER_CANCELED;
      // The store may have charged the user in spite of an error. Without a sheet, the error may be
      // that of the query itself.
      const isDoubtful = this._sheet.storeId !== undefined && !isCancelled;
      this._sheet.Cancel();
      const isQueried = (isOwned || isDoubtful) && queryOwned();
      if (isOwned && !isQueried) showRejectedPurchase();
      return;
    }
    const data = objectOf(update?.data);
    if (!data) {
      this._sheet.CloseUnreadable();
      return;
    }
    const fields = [data.name, data.sign, data.purchasedata, data.payload];
    const [name, sign, purchasedata, payload] = fields.map(textOf);
    if (payload) this._sheet.TakePayment({ name, sign, purchasedata, payload });
    else if (name === this._sheet.storeId) {
      showRejectedPurchase();
      this._sheet.Cancel();
    }
  }
}

/**
 * Makes the store report what was paid for but not consumed. Returns false if the shell can't do
 * so.
 */
function queryOwned(): boolean {
  const { native, webShell } = shell;
  const query =
    webShell?.GoogleGame_QueryPurchases?.bind(webShell) ?? native?.QueryPurchases2?.bind(native);
  query?.();
  return query !== undefined;
}

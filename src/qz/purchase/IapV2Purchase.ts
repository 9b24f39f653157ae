import { type ServiceData, textOf } from "../../net/serviceReply";
import { type Answer, shell } from "../../shell";
import { parseJsonObject } from "../../utils/common_func";
import { payerOf, releaseOffer } from "./keptPayments";
import type { GateAnswer, Purchase } from "./Purchase";
import type { StoreSheet } from "./StoreSheet";
import { decodeNotice, objectsOf } from "./storeReplies";

enum IapTransactionState {
  purchasing,
  purchased,
  failed,
  restored,
  deferred,
}

/** Buys at the App Store, which reports transactions separately from the call that began them. */
export abstract class IapV2Purchase {
  constructor(private readonly _sheet: StoreSheet) {}

  StartRecharge(record: Purchase, done: GateAnswer): void {
    this._sheet.Open(record, done, (storeId) =>
      this._Buy(storeId, (text) => {
        const reply = parseJsonObject(text);
        if (reply?.code === 0 || this._sheet.storeId !== storeId) return;
        if (text && !reply) this._sheet.CloseUnreadable();
        else this._sheet.Cancel();
      }),
    );
  }

  abstract Consume(transactionId: string): void;

  protected abstract _Buy(storeId: string, answer: Answer): void;

  protected _OnUpdatedTransactions(update: ServiceData | undefined): void {
    if (!Array.isArray(update?.transaction_list)) {
      this._sheet.CloseUnreadable();
      return;
    }
    for (const transaction of objectsOf(update.transaction_list)) {
      this._OnTransaction(transaction, textOf(update.app_receipt));
    }
  }

  private _OnTransaction(transaction: ServiceData, purchasedata: string): void {
    const name = textOf(transaction.product_identifier);
    const payload = textOf(transaction.transaction_identifier);
    const state = transaction.transaction_state;
    // A parent may refuse after the sheet has closed. The offer stays held if another request has been
    // paid since.
    if (state === IapTransactionState.failed && !payerOf(name)?.hasPaid) releaseOffer(name);
    if (state === IapTransactionState.purchased)
      this._sheet.TakePayment({ name, payload, purchasedata, sign: "" });
    else if (name !== this._sheet.storeId) return;
    else if (state === IapTransactionState.failed) this._sheet.Cancel();
    else if (state === IapTransactionState.deferred) this._sheet.Defer();
  }
}

export class IapV2PurchaseNative extends IapV2Purchase {
  constructor(sheet: StoreSheet) {
    super(sheet);
    if (!shell.native) return;
    shell.native.OnIapUpdatedTransactions = (text) =>
      this._OnUpdatedTransactions(decodeNotice(text));
  }

  Consume(transactionId: string): void {
    shell.native?.IapConsumeItem?.(transactionId);
  }

  protected _Buy(storeId: string, answer: Answer): void {
    shell.native?.IapPurchaseProduct?.(storeId, "", answer);
  }
}

export class IapV2PurchaseWebShell extends IapV2Purchase {
  constructor(sheet: StoreSheet) {
    super(sheet);
    shell.webShell?.Iap_SetUpdatedTransactionsListener?.((text) =>
      this._OnUpdatedTransactions(parseJsonObject(text)),
    );
  }

  Consume(transactionId: string): void {
    shell.webShell?.Iap_ConsumeItem?.(transactionId);
  }

  protected _Buy(storeId: string, answer: Answer): void {
    if (shell.webShell?.Iap_PurchaseProduct)
      shell.webShell.Iap_PurchaseProduct(storeId, "", answer);
    else answer();
  }
}

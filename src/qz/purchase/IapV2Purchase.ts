import { untilRestart } from "../../game/untilRestart";
import { type ServiceData, textOf } from "../../net/serviceReply";
import { type Answer, perPage, shell } from "../../shell";
import { StorageNormal } from "../../storage/StorageNormal";
import { STORAGE_KEY_PREFIX } from "../../storage/Store";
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

const UNREAD_REPORTS = `${STORAGE_KEY_PREFIX}unread_store_reports`;
const device = new StorageNormal();

const unreadReports = () => objectsOf(device.GetRawJSON(UNREAD_REPORTS));

/** Reads the store's reports, once the user has entered his club. */
const reader = perPage(() => ({ Read() {} }));

/**
 * Keeps the App Store's reports until the user has entered his club, as the store may report a
 * payment only at the app's launch. They are kept on the device, as the page may be loaded anew
 * before that. Call as soon as the shell's bridge is there.
 */
export function listenForTransactions(): void {
  const keep = (report: ServiceData = {}) => {
    device.SetRawJSON(UNREAD_REPORTS, [...unreadReports(), report]);
    reader().Read();
  };
  const { native, webShell } = shell;
  if (native) native.OnIapUpdatedTransactions = (text) => keep(decodeNotice(text));
  webShell?.Iap_SetUpdatedTransactionsListener?.((text) => keep(parseJsonObject(text)));
}

/** Buys at the App Store, which reports transactions separately from the call that began them. */
export abstract class IapV2Purchase {
  constructor(private readonly _sheet: StoreSheet) {}

  /** Reads what the store has reported since the launch, and from now on. */
  ReadReports(): void {
    reader().Read = untilRestart(() => {
      const [report, ...others] = unreadReports();
      if (!report) return;
      // An error in one report must not lose the others.
      device.SetRawJSON(UNREAD_REPORTS, others);
      this._OnUpdatedTransactions(report);
      reader().Read();
    });
    reader().Read();
  }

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

  private _OnUpdatedTransactions(update: ServiceData): void {
    if (!Array.isArray(update.transaction_list)) {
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
  Consume(transactionId: string): void {
    shell.native?.IapConsumeItem?.(transactionId);
  }

  protected _Buy(storeId: string, answer: Answer): void {
    shell.native?.IapPurchaseProduct?.(storeId, "", answer);
  }
}

export class IapV2PurchaseWebShell extends IapV2Purchase {
  Consume(transactionId: string): void {
    shell.webShell?.Iap_ConsumeItem?.(transactionId);
  }

  protected _Buy(storeId: string, answer: Answer): void {
    if (shell.webShell?.Iap_PurchaseProduct)
      shell.webShell.Iap_PurchaseProduct(storeId, "", answer);
    else answer();
  }
}

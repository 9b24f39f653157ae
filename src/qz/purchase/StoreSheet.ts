import type { GateAnswer, Purchase, StorePurchase } from "./Purchase";
import {
  forgetPurchase,
  keepPayment,
  keepPurchase,
  newPurchase,
  type PendingPurchase,
} from "./pendingPurchases";
import { showUnreadableReply } from "./storeReplies";

/** The purchase that a store is showing to the player: there is only one at a time. */
export class StoreSheet {
  private _open?: { record: Purchase; done: GateAnswer };

  /** `_onStray` is given the payments for which no sheet is open. */
  constructor(private readonly _onStray: (purchase: PendingPurchase) => void) {}

  /** Undefined when no purchase is in progress. */
  get storeId(): string | undefined {
    return this._open?.record.product.product_id;
  }

  /** Behind another purchase, this one is refused: its gate is answered, and the result is false. */
  Open(record: Purchase, done: GateAnswer): boolean {
    if (this._open) {
      done(false);
      return false;
    }
    record.pending = keepPurchase(newPurchase(record.product.product_id, record.param1));
    this._open = { record, done };
    return true;
  }

  /** The store tells of a payment, which may have been begun long ago. */
  TakePayment(paid: StorePurchase): void {
    const open = paid.name === this.storeId ? this._open : undefined;
    const purchase = keepPayment(paid);
    if (!open) {
      this._onStray(purchase);
      return;
    }
    this._open = undefined;
    open.record.pending = purchase;
    open.done(true);
  }

  /** The player has not paid. */
  Close(): void {
    forgetPurchase(this._open?.record.pending);
    this.Defer();
  }

  /** Somebody else has yet to agree, and the payment will come by itself. */
  Defer(): void {
    const open = this._open;
    this._open = undefined;
    if (open) open.record.pending = undefined;
    open?.done(false);
  }

  CloseUnreadable(): void {
    if (this._open) showUnreadableReply();
    this.Defer();
  }
}

import { g_game } from "../../game/globals";
import { EnumCommandId } from "../../proto/msgCommandId";
import type { GateAnswer, Purchase, StorePurchase } from "./Purchase";
import {
  beginPayment,
  forgetPurchase,
  keepPayment,
  type PendingPurchase,
} from "./pendingPurchases";
import { SHEET_PATIENCE_MS } from "./RechargeHelper";
import { showRefusedOrder, showUnreadableReply } from "./storeReplies";

/** The purchase that a store is showing to the player: there is only one at a time. */
export class StoreSheet {
  private _open?: { record: Purchase; done: GateAnswer };

  /** `_onStray` is given the payments for which no sheet is open. */
  constructor(private readonly _onStray: (purchase: PendingPurchase) => void) {}

  /** Undefined when no purchase is in progress. */
  get storeId(): string | undefined {
    return this._open?.record.product.product_id;
  }

  /**
   * The store charges before the game server hears of the order, so first the server is asked
   * whether the club may still play here. Behind another purchase, this one is refused.
   */
  Open(record: Purchase, done: GateAnswer, buy: () => void): void {
    if (this._open) {
      done(false);
      return;
    }
    const open = { record, done };
    this._open = open;
    g_game.net.SendHttpEx(
      EnumCommandId.HeartJump,
      {},
      () => {
        if (this._open !== open) return;
        record.pending = beginPayment(record);
        g_game.timer.Once(SHEET_PATIENCE_MS, {}, () => {
          if (this._open === open) this.Defer();
        });
        buy();
      },
      (_code, reply) => {
        this.Close();
        showRefusedOrder(reply);
      },
    );
  }

  IsOpenFor(record: Purchase): boolean {
    return this._open?.record === record;
  }

  /** The store tells of a payment, which may have been begun long ago. */
  TakePayment(paid: StorePurchase): void {
    const open = paid.name === this.storeId ? this._open : undefined;
    const purchase = keepPayment(paid);
    // With an order it is an earlier payment, which the store hands over in place of a new one.
    if (open && purchase.order) this.Close();
    if (!open || purchase.order) {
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

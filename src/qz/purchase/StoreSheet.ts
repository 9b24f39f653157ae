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

  /** `_onStray` receives the payments that no open sheet is waiting for. */
  constructor(private readonly _onStray: (purchase: PendingPurchase) => void) {}

  /** The product that is being bought; undefined if there is none. */
  get storeId(): string | undefined {
    return this._open?.record.product.product_id;
  }

  /**
   * Opens the store's sheet, unless another purchase is in progress. The store charges before the
   * game server knows of the order, so a heartbeat first checks that the session is still valid.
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

  /** Takes a payment that the store reports, possibly one that was begun long ago. */
  TakePayment(paid: StorePurchase): void {
    const open = paid.name === this.storeId ? this._open : undefined;
    const purchase = keepPayment(paid);
    // A purchase that already has an order was paid for earlier. The store has reported that
    // payment instead of taking a new one, so the purchase in the open sheet ends.
    if (open && purchase.order) this.Close();
    if (!open || purchase.order) {
      this._onStray(purchase);
      return;
    }
    this._open = undefined;
    open.record.pending = purchase;
    open.done(true);
  }

  /** Ends the purchase, as the player has not paid. */
  Close(): void {
    forgetPurchase(this._open?.record.pending);
    this.Defer();
  }

  /** Ends the wait but keeps the record: the payment may still come, say once a parent approves. */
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

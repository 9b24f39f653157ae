import type { GateAnswer, Purchase } from "./Purchase";
import { showUnreadableReply } from "./storeReplies";

/** The purchase that a store is showing to the player: there is only one at a time. */
export class StoreSheet {
  private _open?: { record: Purchase; done: GateAnswer };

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
    this._open = { record, done };
    return true;
  }

  /** With the store's proof of payment the purchase goes on, and without one it ends. */
  Close(proof?: Pick<Purchase, "iap_purchase_info" | "purchase_info">): void {
    const open = this._open;
    if (!open) return;
    this._open = undefined;
    Object.assign(open.record, proof);
    open.done(proof !== undefined);
  }

  CloseUnreadable(): void {
    if (this._open) showUnreadableReply();
    this.Close();
  }
}

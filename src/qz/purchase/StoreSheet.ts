import { g_game } from "../../game/globals";
import { type KeptPayment, notePayment, payerOf, setPayer } from "./keptPayments";
import type { GateAnswer, Purchase, StorePurchase } from "./Purchase";
import { SHEET_PATIENCE_MS } from "./RechargeHelper";
import { showComingByMail, showUnreadableReply } from "./storeReplies";

/** The payment sheet of a store that charges before the order. Only one can be open. */
export class StoreSheet {
  /** `undo` forgets who pays, as the last payment for the same product may still be reported. */
  private _open?: { storeId: string; done: GateAnswer; undo(): void };

  /** `_onPaid` hears of each payment, and whether the player still waits for it. */
  constructor(private readonly _onPaid: (payment: KeptPayment, isAwaited: boolean) => void) {}

  /** The product that is being bought; undefined if there is none. */
  get storeId(): string | undefined {
    return this._open?.storeId;
  }

  /** `buy` opens the store's sheet. It isn't called while another purchase is in progress. */
  Open({ product, param1 }: Purchase, done: GateAnswer, buy: (storeId: string) => void): void {
    if (this._open) {
      done(false);
      return;
    }
    const storeId = product.product_id;
    const earlier = payerOf(storeId);
    const open = { storeId, done, undo: () => setPayer(storeId, earlier) };
    this._open = open;
    setPayer(storeId, { roleid: g_game.mgr_role_info.role_id, param1 });
    g_game.timer.Once(SHEET_PATIENCE_MS, {}, () => {
      if (this._open === open) this._Close();
    });
    buy(storeId);
  }

  /** Takes a payment that the store reports, perhaps one that was begun long ago. */
  TakePayment(paid: StorePurchase): void {
    const payment = notePayment(paid);
    const isAwaited = paid.name === this.storeId;
    if (isAwaited) this._Close();
    this._onPaid(payment, isAwaited);
  }

  /** Call when the player hasn't paid. */
  Cancel(): void {
    this._open?.undo();
    this._Close();
  }

  /** Call when somebody else, such as a parent, has yet to approve the payment. */
  Defer(): void {
    this._Close();
    showComingByMail();
  }

  CloseUnreadable(): void {
    if (this._open) showUnreadableReply();
    this._Close();
  }

  private _Close(): void {
    const open = this._open;
    this._open = undefined;
    open?.done(false);
  }
}

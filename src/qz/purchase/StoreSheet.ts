import { g_game } from "../../game/globals";
import {
  holdOffer,
  type KeptPayment,
  notePayment,
  payerOf,
  releaseOffer,
  SHEET_PATIENCE_SECONDS,
  setPayer,
} from "./keptPayments";
import type { GateAnswer, Purchase, StorePurchase } from "./Purchase";
import { showComingByMail, showUnreadableReply } from "./storeReplies";

interface Sheet extends Purchase {
  /** False once the player has waited too long. The store may still answer. */
  isAwaited: boolean;
  done: GateAnswer;
  /** Restores the earlier payer, whose payment may still be reported. */
  restorePayer(): void;
}

/** The payment sheet of a store that charges before the order. */
export class StoreSheet {
  /** The sheet that was opened last, until the store answers. */
  private _sheet?: Sheet;

  /** `_onPaid` hears of each payment, and whether the player still waits for it. */
  constructor(private readonly _onPaid: (payment: KeptPayment, isAwaited: boolean) => void) {}

  /** The product that is being bought; undefined if there is none. */
  get storeId(): string | undefined {
    return this._sheet?.product.product_id;
  }

  /** `buy` opens the store's sheet. It isn't called while the player waits for another one. */
  Open(record: Purchase, done: GateAnswer, buy: (storeId: string) => void): void {
    if (this._sheet?.isAwaited) {
      done(false);
      return;
    }
    const { product, param1 } = record;
    const storeId = product.product_id;
    const earlier = payerOf(storeId);
    const restorePayer = () => setPayer(storeId, earlier);
    const sheet: Sheet = { ...record, isAwaited: true, done, restorePayer };
    this._sheet = sheet;
    setPayer(storeId, { roleid: g_game.mgr_role_info.role_id, param1 });
    g_game.timer.Once(SHEET_PATIENCE_SECONDS * 1000, {}, () => {
      if (this._sheet !== sheet) return;
      holdOffer(product);
      sheet.isAwaited = false;
      done(false);
    });
    buy(storeId);
  }

  /** Takes a payment that the store reports, perhaps one that was begun long ago. */
  TakePayment(paid: StorePurchase): void {
    const payment = notePayment(paid);
    const isAwaited = paid.name === this.storeId && this._sheet?.isAwaited === true;
    if (paid.name === this.storeId) this._Close();
    this._onPaid(payment, isAwaited);
  }

  /** Call when the player hasn't paid. */
  Cancel(): void {
    this._sheet?.restorePayer();
    if (this.storeId) releaseOffer(this.storeId);
    this._Close();
  }

  /** Call when somebody else, such as a parent, has yet to approve the payment. */
  Defer(): void {
    if (this._sheet) holdOffer(this._sheet.product);
    this._Close();
    showComingByMail();
  }

  CloseUnreadable(): void {
    if (this._sheet) showUnreadableReply();
    this._Close();
  }

  private _Close(): void {
    const sheet = this._sheet;
    this._sheet = undefined;
    sheet?.done(false);
  }
}

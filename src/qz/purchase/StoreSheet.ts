import { g_game } from "../../game/globals";
import { hasCome } from "../common/durations";
import {
  holdOffer,
  MAIL_DELAY_MS,
  notePayment,
  type Payer,
  payerOf,
  releaseOffer,
  SHEET_PATIENCE_MS,
  setPayer,
} from "./keptPayments";
import type { GateAnswer, Purchase, StorePurchase } from "./Purchase";
import type { RechargeHelper } from "./RechargeHelper";
import { showComingByMail, showUnreadableReply } from "./storeReplies";

/** For so long after a failed payment, the user may be about to pay again. */
const RETRY_SECONDS = 10;

interface Sheet {
  readonly storeId: string;
  readonly done: GateAnswer;
  /** The club that began to pay for the product before. Its payment may still be reported. */
  readonly earlierPayer?: Payer;
  /** False once the user has waited too long. The store may still answer. */
  isAwaited: boolean;
}

/** The payment sheet of a store that charges before the order. */
export class StoreSheet {
  /** The sheet that was opened last, until the store answers. */
  private _sheet?: Sheet;

  constructor(private readonly _helper: RechargeHelper) {}

  /** The product that is being bought; undefined if there is none. */
  get storeId(): string | undefined {
    return this._sheet?.storeId;
  }

  /** `buy` opens the store's sheet. It isn't called while the user waits for another one. */
  Open({ product, param1 }: Purchase, done: GateAnswer, buy: (storeId: string) => void): void {
    if (this._sheet?.isAwaited) {
      done(false);
      return;
    }
    const storeId = product.product_id;
    const sheet: Sheet = { storeId, done, earlierPayer: payerOf(storeId), isAwaited: true };
    this._sheet = sheet;
    setPayer(storeId, { roleid: g_game.mgr_role_info.role_id, param1 });
    g_game.timer.Once(SHEET_PATIENCE_MS, {}, () => {
      if (this._sheet !== sheet) return;
      holdOffer(storeId);
      sheet.isAwaited = false;
    });
    buy(storeId);
  }

  /** Takes a payment that the store reports, perhaps one that was begun long ago. */
  TakePayment(paid: StorePurchase): void {
    const payment = notePayment(paid);
    const payer = payerOf(paid.name);
    if (payer) setPayer(paid.name, { ...payer, hasPaid: true });
    const sheet = paid.name === this.storeId ? this._sheet : undefined;
    if (sheet) this._Close();
    // Covers the screen after a failure, as the user is likely to tap the product again.
    const { roleid, failedAt } = payment;
    const hasJustFailed =
      roleid === g_game.mgr_role_info.role_id &&
      failedAt !== undefined &&
      !hasCome(failedAt + RETRY_SECONDS);
    if (sheet?.isAwaited || hasJustFailed) this._helper.ClaimForPlayer(payment);
    else this._helper.ClaimPayments();
  }

  /** Call when the user hasn't paid. */
  Cancel(): void {
    if (this._sheet) {
      const { storeId, earlierPayer } = this._sheet;
      setPayer(storeId, payerAfterFailure(payerOf(storeId), earlierPayer));
      releaseOffer(storeId);
    }
    this._Close();
  }

  /** Call when somebody else, such as a parent, has yet to approve the payment. */
  Defer(): void {
    if (this._sheet) holdOffer(this._sheet.storeId, MAIL_DELAY_MS);
    this._Close();
    showComingByMail();
  }

  CloseUnreadable(): void {
    if (this._sheet) showUnreadableReply();
    this._Close();
  }

  private _Close(): void {
    this._sheet?.done(false);
    this._sheet = undefined;
  }
}

/** The club that gets the next payment: the store may still charge for the failed one. */
function payerAfterFailure(failed: Payer | undefined, earlier: Payer | undefined) {
  const isEarlierOpen = earlier && !earlier.hasPaid && !earlier.failedAt;
  if (isEarlierOpen) return earlier;
  const isSameClub = !earlier || earlier.roleid === failed?.roleid;
  return failed && isSameClub ? { ...failed, failedAt: g_game.GetServerTime() } : undefined;
}

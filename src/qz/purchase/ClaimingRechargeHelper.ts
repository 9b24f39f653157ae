import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import type { CPurchaseProduct } from "../data/shop/CPurchaseProduct";
import { setLost } from "./lostPurchases";
import type { OrderedPurchase, OrderInfo, Purchase, StorePurchase } from "./Purchase";
import {
  acceptPurchase,
  forgetPurchase,
  isDelivered,
  isRecent,
  keepPurchase,
  newPurchase,
  type PendingPurchase,
  pendingPurchases,
} from "./pendingPurchases";
import { isAwaited, RechargeHelper } from "./RechargeHelper";
import { EReceiptVerdict, showProblem, showRejectedPurchase } from "./storeReplies";

export type OrderedPending = PendingPurchase & { readonly order: OrderInfo };

/** Receives the service's verdict on a payment, and the problem to show to the player, if any. */
export type Verdict = (verdict: EReceiptVerdict, problem?: string) => void;

const CLAIM_INTERVAL_MS = 30_000;
const CLAIM_PATIENCE_MS = 30_000;
/** An order's coins are expected within this many seconds. Later ones may be for something else. */
export const COINS_COME_WITHIN = 600;

/**
 * For channels on which the client itself has to claim what was paid for. The device records every
 * payment, and claims it until the service accepts or rejects it. On some channels, old payments
 * aren't claimed any more.
 *
 * The client claims at each start and every half minute. It also claims when the player taps the
 * product again, and he then usually pays nothing more. But if the product has already come by
 * mail, that tap buys another.
 *
 * Resuming a purchase means ordering it, if that hasn't been done, and then claiming it: in the
 * background, or behind a mask if the player is waiting. Both ways end in `_Claim`.
 */
export abstract class ClaimingRechargeHelper extends RechargeHelper {
  /** The ids of the purchases that are being ordered, paid or claimed now. */
  protected readonly _claiming = new Set<string>();
  /** Callbacks by purchase id, each to run once the service has answered the claim. */
  private readonly _after_claim = new Map<string, () => void>();

  override InitRechargeHelper(): void {
    this._ResumeAll();
    g_game.timer.Loop(CLAIM_INTERVAL_MS, this, this._ResumeAll);
  }

  override StartRecharge(product: CPurchaseProduct, param1: number): void {
    const paid = this._InTurn().find((it) => it.isPaid && it.storeId === product.product_id);
    if (!paid) {
      super.StartRecharge(product, param1);
      return;
    }
    if (isOrdered(paid) && isDelivered(paid)) {
      this._SettleFirst(paid, () => super.StartRecharge(product, param1));
      return;
    }
    const showReceiver = () => showProblem(prospectOf(paid));
    if (this._claiming.has(paid.id)) showReceiver();
    else if (isOrdered(paid)) {
      const payAgain = () => this._AskToPayAgain(product, param1);
      // The coins that the player bought for an old order may have been spent on another one. If
      // too few are left for the claim, offers to pay again.
      const mayPay = !product.IsSoldOnceSince(paid.since) && !isRecent(paid, COINS_COME_WITHIN);
      this._ClaimBehindMask(paid, "SubmitReceipt", showReceiver, mayPay ? payAgain : undefined);
    } else {
      const orderIt = () => {
        const mask_id = g_game.waitting_mask.OpenMask("StartRecharge");
        this._SendRecharge({ mask_id, product, param1, pending: paid });
      };
      if (paid.roleid === g_game.mgr_role_info.role_id) orderIt();
      else askForOtherClub(orderIt);
    }
  }

  override ClaimStray(purchase: PendingPurchase): void {
    if (this._claiming.has(purchase.id)) return;
    setLost(purchase.storeId, true);
    this._Resume(purchase);
  }

  /** Asks the service to accept the payment, and passes its verdict on to `answer`. */
  protected abstract _Submit(purchase: OrderedPending, answer: Verdict): void;

  /** Whether the payment can be claimed now. A store's proof is enough, whichever club has paid. */
  protected _IsClaimable({ purchase_info }: PendingPurchase): boolean {
    return purchase_info !== undefined;
  }

  /**
   * The purchases to claim. Those that were certainly paid for come first, then the more expensive
   * ones; of equals, the latest. The order matters for coins, which can pay for any purchase.
   */
  protected _InTurn(): PendingPurchase[] {
    const price = ({ order }: PendingPurchase) => order?.totalfee ?? 0;
    return pendingPurchases()
      .filter((purchase) => this._IsClaimable(purchase))
      .reverse()
      .sort((a, b) => Number(b.isPaid) - Number(a.isPaid) || price(b) - price(a));
  }

  /** Resumes the purchases that are certainly paid or, if there are none, the doubtful ones. */
  protected _ResumeAll(): void {
    const inTurn = this._InTurn();
    for (const purchase of inTurn) if (purchase.isPaid || !inTurn[0].isPaid) this._Resume(purchase);
  }

  /** Tells the store that its payment is settled. */
  protected _Consume(_paid: StorePurchase): void {}

  protected _WithOrder(record: OrderedPurchase): OrderedPending {
    const purchase = record.pending ?? newPurchase(record.product.product_id, record.param1);
    return { ...purchase, order: this._OrderInfo(record) };
  }

  /** Claims a payment that was made before its order. */
  protected _ClaimNewOrder(record: OrderedPurchase, tag: string): void {
    const purchase = keepPurchase(this._WithOrder(record));
    this._claiming.delete(purchase.id);
    if (isAwaited(record))
      this._ClaimBehindMask(purchase, tag, () => this._AwaitMail(record, `${tag} ok`));
    else this._ClaimInBackground(purchase);
  }

  protected _ClaimInBackground(purchase: OrderedPending, done: () => void = () => {}): void {
    if (this._claiming.has(purchase.id)) {
      done();
      return;
    }
    this._Claim(purchase, (verdict) => {
      const isDue = isOwn(purchase) && !isDelivered(purchase);
      const isMailComing = verdict === EReceiptVerdict.Accepted && isDue;
      const isAwaited = !isMailComing && this.RemoveMask(purchase.storeId);
      if (isAwaited && verdict !== EReceiptVerdict.Rejected) showProblem(prospectOf(purchase));
      done();
    });
  }

  protected _ClaimBehindMask(
    purchase: OrderedPending,
    tag: string,
    onAccepted: () => void,
    onUnpaid?: () => void,
  ): void {
    const { waitting_mask } = g_game;
    const { storeId, isPaid } = purchase;
    const mask = isPaid ? this._Cover(storeId, tag) : waitting_mask.OpenMask(tag);
    this._Claim(purchase, (verdict, problem) => {
      const isWaiting = waitting_mask.CloseMask(mask);
      if (problem !== undefined) showProblem(problem);
      else if (verdict === EReceiptVerdict.Rejected) showRejectedPurchase();
      else if (!isWaiting) return;
      else if (verdict === EReceiptVerdict.Accepted || isDelivered(purchase)) onAccepted();
      else if (verdict === EReceiptVerdict.Unpaid && onUnpaid) onUnpaid();
      else showProblem(prospectOf(purchase));
    });
  }

  protected override _SendRecharge(record: Purchase): void {
    if (record.pending) this._claiming.add(record.pending.id);
    super._SendRecharge(record);
  }

  /**
   * Tells the player that the delivery is held up. Background attempts do so only if he hasn't been
   * told yet.
   */
  protected override _OnHeldUp(record: Purchase, paid: PendingPurchase): void {
    this._claiming.delete(paid.id);
    setLost(paid.storeId, true);
    if (paid.isExplained && !isAwaited(record)) return;
    keepPurchase({ ...paid, isExplained: true });
    showProblem(TR("recharge_held_up", TR(record.product.name_key)));
  }

  /**
   * Settles the payment for a product that has already come by mail, then buys the product again.
   * Until the store knows that the first payment is settled, it won't sell another.
   */
  private _SettleFirst(delivered: OrderedPending, buy: () => void): void {
    const { timer, waitting_mask } = g_game;
    const mask = waitting_mask.OpenMask("SubmitReceipt");
    const goOn = () => {
      if (!waitting_mask.CloseMask(mask)) return;
      const isOwned = pendingPurchases().some((it) => it.id === delivered.id && it.purchase_info);
      if (isOwned) showProblem(prospectOf(delivered));
      else buy();
    };
    this._after_claim.set(delivered.id, goOn);
    timer.Once(CLAIM_PATIENCE_MS, {}, goOn);
    this._ClaimInBackground(delivered);
  }

  private _Resume(purchase: PendingPurchase): void {
    const { id, storeId, param1, roleid, since, isPaid } = purchase;
    if (this._claiming.has(id)) return;
    if (isOrdered(purchase)) {
      this._ClaimInBackground(purchase);
      return;
    }
    const product = g_game.mgr_recharge.GetProductByStoreId(storeId);
    // If a one-time product was paid for twice, the second payment is held back while the first is
    // being ordered or claimed. After the first is delivered, the server refuses an order for the
    // second, so that it can be refunded.
    const isSecond =
      product?.IsSoldOnceSince(since) &&
      pendingPurchases().some((it) => it.storeId === storeId && this._claiming.has(it.id));
    // The order includes the price, which the store may not have sent yet.
    const canOrder = isPaid && !isSecond && roleid === g_game.mgr_role_info.role_id;
    if (canOrder && product?.GetPriceLocalString())
      this._SendRecharge({ product, param1, pending: purchase });
  }

  /**
   * Claims a payment, and settles it if the service accepts or rejects it. Otherwise, its record is
   * kept for later attempts.
   */
  private _Claim(purchase: OrderedPending, done: Verdict): void {
    this._claiming.add(purchase.id);
    this._Submit(purchase, (verdict, problem) => {
      this._claiming.delete(purchase.id);
      if (verdict === EReceiptVerdict.Accepted) acceptPurchase(purchase);
      else if (isSettled(verdict)) forgetPurchase(purchase);
      if (isSettled(verdict) && purchase.purchase_info) this._Consume(purchase.purchase_info);
      setLost(purchase.storeId, !isSettled(verdict) && purchase.isPaid);
      // Fetches the purchase's mail, which may have come even if the service's answer was lost.
      if (verdict !== EReceiptVerdict.Unpaid) g_game.net.ReqHeartJump();
      done(verdict, problem);
      this._after_claim.get(purchase.id)?.();
      this._after_claim.delete(purchase.id);
    });
  }
}

/** The text that tells the player what will become of a payment that can't be settled now. */
export function prospectOf(purchase: PendingPurchase): string {
  if (isOrdered(purchase) && !isOwn(purchase)) return TR("recharge_mail_elsewhere");
  // The mail for this payment has already come. The problem is the player's new order for the same
  // product, which wasn't accepted.
  if (isDelivered(purchase)) return TR("recharge_order_refused");
  return TR(purchase.isPaid ? "recharge_by_mail" : "recharge_in_doubt");
}

export function isOrdered(purchase: PendingPurchase): purchase is OrderedPending {
  return purchase.order !== undefined;
}

function isSettled(verdict: EReceiptVerdict): boolean {
  return verdict === EReceiptVerdict.Accepted || verdict === EReceiptVerdict.Rejected;
}

/** Whether the purchase's mail goes to the current club. */
function isOwn({ order }: OrderedPending): boolean {
  return order.roleid === g_game.mgr_role_info.role_id;
}

/**
 * Offers to use another club's payment for this club. Until it is used, the store won't sell the
 * product again.
 */
function askForOtherClub(useItHere: () => void): void {
  const question = TR("recharge_other_club");
  Application.MessageBoxOkCancel("", question, undefined, undefined, useItHere);
}

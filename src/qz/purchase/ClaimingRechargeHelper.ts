import { initiative } from "../../engine";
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
import { RechargeHelper } from "./RechargeHelper";
import { EReceiptVerdict, showProblem, showRejectedPurchase } from "./storeReplies";

export type OrderedPending = PendingPurchase & { readonly order: OrderInfo };

/** The service's answer for a payment, with what the player is to be told of it. */
export type Verdict = (verdict: EReceiptVerdict, problem?: string) => void;

const CLAIM_INTERVAL_MS = 30_000;
const CLAIM_PATIENCE_MS = 30_000;
/** In seconds. Coins that come later may have been bought for anything. */
export const COINS_COME_WITHIN = 600;

/**
 * The channels on which the client itself has to claim what was paid for. The device keeps every
 * payment until the service has answered for it. It is taken up again at each start, every half
 * minute, and when the player taps the product, which then costs nothing. If it has come by mail in
 * the meantime, he buys another.
 *
 * To resume a purchase is to order it, unless that has been done, and then to claim it: in the
 * background, or behind a mask while the player waits. Either way it is settled in `_Claim`.
 */
export abstract class ClaimingRechargeHelper extends RechargeHelper {
  /** The ids of the purchases that are being settled now. */
  protected readonly _claiming = new Set<string>();
  /** By a purchase's id, what the player waits to do until the service has answered for it. */
  private readonly _next = new Map<string, () => void>();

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
      // In the long run its coins may have gone to something else.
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

  /** Asks the service to answer for a payment. */
  protected abstract _Submit(purchase: OrderedPending, answer: Verdict): void;

  /** Whether this player can claim it. A store's proof stands for itself. */
  protected _IsClaimable({ purchase_info }: PendingPurchase): boolean {
    return purchase_info !== undefined;
  }

  /**
   * What to claim, and in which order. Coins fit any purchase, so those that certainly were paid for
   * come first, then the dearest, and of equals the latest.
   */
  protected _InTurn(): PendingPurchase[] {
    const price = ({ order }: PendingPurchase) => order?.totalfee ?? 0;
    return pendingPurchases()
      .filter((purchase) => this._IsClaimable(purchase))
      .reverse()
      .sort((a, b) => Number(b.isPaid) - Number(a.isPaid) || price(b) - price(a));
  }

  /** What may not have been paid for waits for all that was. */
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

  /** For what was paid before it was ordered. */
  protected _ClaimNewOrder(record: OrderedPurchase, tag: string): void {
    const purchase = keepPurchase(this._WithOrder(record));
    this._claiming.delete(purchase.id);
    if (initiative.isPlayers)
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

  /** He hears of it once by itself, and whenever he taps the product. */
  protected override _OnHeldUp({ product }: Purchase, paid: PendingPurchase): void {
    this._claiming.delete(paid.id);
    setLost(paid.storeId, true);
    if (paid.isExplained && !initiative.isPlayers) return;
    keepPurchase({ ...paid, isExplained: true });
    showProblem(TR("recharge_held_up", TR(product.name_key)));
  }

  /** The store sells more of what has come by mail only once its payment has been used up. */
  private _SettleFirst(delivered: OrderedPending, buy: () => void): void {
    const { timer, waitting_mask } = g_game;
    const mask = waitting_mask.OpenMask("SubmitReceipt");
    const goOn = initiative.keep(() => {
      if (!waitting_mask.CloseMask(mask)) return;
      const isOwned = pendingPurchases().some((it) => it.id === delivered.id && it.purchase_info);
      if (isOwned) showProblem(prospectOf(delivered));
      else buy();
    });
    this._next.set(delivered.id, goOn);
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
    // What is sold once is refused only after it has been granted. So a second payment for it waits
    // for the first, and can then be refunded.
    const isSecond =
      product?.IsSoldOnceSince(since) &&
      pendingPurchases().some((it) => it.storeId === storeId && this._claiming.has(it.id));
    // The order names the price, which a store may tell only after a while.
    const canOrder = isPaid && !isSecond && roleid === g_game.mgr_role_info.role_id;
    if (canOrder && product?.GetPriceLocalString())
      this._SendRecharge({ product, param1, pending: purchase });
  }

  /** The one way in which a payment is settled. What is not, stays for a later attempt. */
  private _Claim(purchase: OrderedPending, done: Verdict): void {
    this._claiming.add(purchase.id);
    this._Submit(purchase, (verdict, problem) => {
      this._claiming.delete(purchase.id);
      if (verdict === EReceiptVerdict.Accepted) acceptPurchase(purchase);
      else if (isSettled(verdict)) forgetPurchase(purchase);
      if (isSettled(verdict) && purchase.purchase_info) this._Consume(purchase.purchase_info);
      setLost(purchase.storeId, !isSettled(verdict) && purchase.isPaid);
      // The mail of the purchase rides on the next reply, also when the service's own was lost.
      if (verdict !== EReceiptVerdict.Unpaid) g_game.net.ReqHeartJump();
      done(verdict, problem);
      this._next.get(purchase.id)?.();
      this._next.delete(purchase.id);
    });
  }
}

/** What the player reads of a payment that he cannot have settled now. */
export function prospectOf(purchase: PendingPurchase): string {
  if (isOrdered(purchase) && !isOwn(purchase)) return TR("recharge_mail_elsewhere");
  // He has it already, so he asks for another: that is the order which isn't accepted yet.
  if (isDelivered(purchase)) return TR("recharge_order_refused");
  return TR(purchase.isPaid ? "recharge_by_mail" : "recharge_in_doubt");
}

export function isOrdered(purchase: PendingPurchase): purchase is OrderedPending {
  return purchase.order !== undefined;
}

function isSettled(verdict: EReceiptVerdict): boolean {
  return verdict === EReceiptVerdict.Accepted || verdict === EReceiptVerdict.Rejected;
}

/** Whether its mail comes to this club. */
function isOwn({ order }: OrderedPending): boolean {
  return order.roleid === g_game.mgr_role_info.role_id;
}

/** The store sells the product again only once the payment has been used. */
function askForOtherClub(useItHere: () => void): void {
  const question = TR("recharge_other_club");
  Application.MessageBoxOkCancel("", question, undefined, undefined, useItHere);
}

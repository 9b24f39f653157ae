import { clock } from "../../engine";
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import type { CPurchaseProduct } from "../data/shop/CPurchaseProduct";
import {
  ClaimingRechargeHelper,
  COINS_COME_WITHIN,
  isOrdered,
  type OrderedPending,
  type Verdict,
} from "./ClaimingRechargeHelper";
import type { OrderedPurchase } from "./Purchase";
import {
  forgetPurchase,
  isDelivered,
  isRecent,
  keepPurchase,
  type PendingPurchase,
  pendingPurchases,
} from "./pendingPurchases";
import { SHEET_PATIENCE_MS } from "./RechargeHelper";
import { EReceiptVerdict, showComingByMail } from "./storeReplies";

const COIN_PATIENCE_MS = 12_000;
const COIN_RETRY_MS = 3000;

/**
 * For channels on which the player buys coins, and the game then spends them on his order. The
 * coins may arrive late, and the game may never learn that he has bought them, as when it is closed
 * meanwhile.
 *
 * An order is called doubtful if the player may or may not have paid for it. The device keeps such
 * an order, and the game waits for its coins before it asks him to pay again. If the order is old,
 * the game first asks him whether he has paid.
 */
export abstract class CoinRechargeHelper extends ClaimingRechargeHelper {
  /**
   * The ids of orders whose coins didn't come in time. If such an order is doubtful, later claims
   * don't wait for its coins again.
   */
  private readonly _overdue = new Set<string>();

  override InitRechargeHelper(): void {
    super.InitRechargeHelper();
    this._AskWhatWasPaid();
  }

  override StartRecharge(product: CPurchaseProduct, param1: number): void {
    this._AskWhatWasPaid(() => super.StartRecharge(product, param1));
  }

  /** Spends the player's coins on an order. */
  protected abstract _Deduct(purchase: OrderedPending, answer: Verdict): void;

  protected override _Submit(
    purchase: OrderedPending,
    answer: Verdict,
    end = clock.now() + COIN_PATIENCE_MS,
  ): void {
    this._Deduct(purchase, (verdict, problem) => {
      const isAwaited = verdict === EReceiptVerdict.Unpaid && this._MayHaveCoins(purchase);
      if (isAwaited && clock.now() < end) {
        g_game.timer.Once(COIN_RETRY_MS, {}, () => this._Submit(purchase, answer, end));
        return;
      }
      if (isAwaited) this._overdue.add(purchase.id);
      answer(verdict, problem);
    });
  }

  /**
   * Only the club that ordered can claim, since the coins belong to its player. A doubtful order
   * can be claimed only within `COINS_COME_WITHIN`, as later coins may be for something else.
   */
  protected override _IsClaimable(purchase: PendingPurchase): boolean {
    if (purchase.roleid !== g_game.mgr_role_info.role_id) return false;
    return purchase.isPaid || isRecent(purchase, COINS_COME_WITHIN);
  }

  /** Does nothing while a purchase is under way, so that no other order takes its coins. */
  protected override _ResumeAll(): void {
    if (this._claiming.size === 0) super._ResumeAll();
  }

  /**
   * Records an order that the player is asked to pay for. Background claims pause meanwhile, so
   * that no other order takes its coins.
   */
  protected _AskToPay(purchase: OrderedPending): OrderedPending {
    this._claiming.add(purchase.id);
    g_game.timer.Once(SHEET_PATIENCE_MS, {}, () => this._claiming.delete(purchase.id));
    return keepPurchase(purchase);
  }

  /** Earlier orders that may still need their coins. */
  protected _Earlier(): OrderedPending[] {
    return this._InTurn()
      .filter(isOrdered)
      .filter((purchase) => !isDelivered(purchase));
  }

  /**
   * Claims the earlier doubtful orders, as the player's coins may be meant for them, and then runs
   * `goOn`. Doesn't run it if a claim stays undecided, or if one shows that the same product is
   * already paid for. If an earlier order is certainly paid, runs `goOn` at once: that order is
   * claimed in the background.
   */
  protected _ClaimEarlier(
    record: OrderedPurchase,
    tag: string,
    goOn: () => void,
    [first, ...others] = this._Earlier(),
  ): void {
    if (!first || first.isPaid) {
      goOn();
      return;
    }
    const next = () => this._ClaimEarlier(record, tag, goOn, others);
    const isSame = first.storeId === record.product.product_id;
    this._ClaimBehindMask(first, tag, isSame ? () => this._AwaitMail(record, tag) : next, next);
  }

  /** Asks the player whether he paid for his old doubtful orders. Goes on if he paid for none. */
  private _AskWhatWasPaid(goOn: () => void = () => {}): void {
    const { role_id } = g_game.mgr_role_info;
    const purchase = pendingPurchases()
      .filter(isOrdered)
      .find((it) => it.order.roleid === role_id && !this._IsClaimable(it));
    if (!purchase) {
      goOn();
      return;
    }
    const onYes = () => {
      showComingByMail();
      this._ClaimInBackground(keepPurchase({ ...purchase, since: g_game.GetServerTime() }));
    };
    const onNo = () => {
      forgetPurchase(purchase);
      this._AskWhatWasPaid(goOn);
    };
    const product = g_game.mgr_recharge.GetProductByStoreId(purchase.storeId);
    const question = TR("recharge_have_you_paid", product ? TR(product.name_key) : "");
    Application.MessageBoxOkCancel("", question, TR("common_yes"), TR("common_no"), onYes, onNo);
  }

  /**
   * Whether to wait for the order's coins. A doubtful order waits only if it is the first in line,
   * so that no other order takes its coins, and only if it isn't in `_overdue` yet.
   */
  private _MayHaveCoins({ id, isPaid }: PendingPurchase): boolean {
    return isPaid || (this._Earlier()[0]?.id === id && !this._overdue.has(id));
  }
}

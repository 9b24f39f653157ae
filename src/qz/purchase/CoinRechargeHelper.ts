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
 * The channels on which the player pays with coins that he buys there. They may come late, and the
 * game may end before it hears that he has bought them. So an order whose sheet never answered is
 * kept, and its coins are waited for before he is asked to pay again. When that was long ago, he is
 * asked first whether he has paid.
 */
export abstract class CoinRechargeHelper extends ClaimingRechargeHelper {
  /** The orders whose coins have not come in that time. They are still claimed, but hold up nobody. */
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

  /** The coins are the player's own. */
  protected override _IsClaimable(purchase: PendingPurchase): boolean {
    if (purchase.roleid !== g_game.mgr_role_info.role_id) return false;
    return purchase.isPaid || isRecent(purchase, COINS_COME_WITHIN);
  }

  /** While one order waits for its coins, no other may take them. */
  protected override _ResumeAll(): void {
    if (this._claiming.size === 0) super._ResumeAll();
  }

  /** Keeps an order that the player is asked to pay for. What comes meanwhile is for no other. */
  protected _AskToPay(purchase: OrderedPending): OrderedPending {
    this._claiming.add(purchase.id);
    g_game.timer.Once(SHEET_PATIENCE_MS, {}, () => this._claiming.delete(purchase.id));
    return keepPurchase(purchase);
  }

  /** Those that may still lack their coins. */
  protected _Earlier(): OrderedPending[] {
    return this._InTurn()
      .filter(isOrdered)
      .filter((purchase) => !isDelivered(purchase));
  }

  /**
   * Coins are the same whichever order they were bought for, so the earlier orders have them first.
   * One that certainly was paid is claimed in the background, and holds up nobody.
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

  /** Goes on when he has not paid for anything that is still due. */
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

  /** Of the doubtful orders only the first in turn, or the others would take what comes for it. */
  private _MayHaveCoins({ id, isPaid }: PendingPurchase): boolean {
    return isPaid || (this._Earlier()[0]?.id === id && !this._overdue.has(id));
  }
}

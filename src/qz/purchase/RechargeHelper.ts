import { DeviceInfo } from "../../game/DeviceInfo";
import { g_game } from "../../game/globals";
import { untilRestart } from "../../game/untilRestart";
import { textOf } from "../../net/serviceReply";
import { EnumCommandId } from "../../proto/msgCommandId";
import type { S2CRechargeResp } from "../../proto/msgprotoclass_qz";
import type { CPurchaseProduct } from "../data/shop/CPurchaseProduct";
import type { PayHandler } from "../QPayManager";
import {
  forgetPayment,
  holdOffer,
  isOfferHeld,
  type KeptPayment,
  keepPayment,
  keptPaymentFor,
  keptPayments,
  MAIL_DELAY_MS,
  releaseOffer,
  SHEET_PATIENCE_MS,
} from "./keptPayments";
import { payByOwnOrder } from "./ownPayment";
import type { GateAnswer, OrderedPurchase, OrderInfo, Purchase, StorePurchase } from "./Purchase";
import { queryStorePrices } from "./storePrices";
import {
  EReceiptVerdict,
  showComingByMail,
  showProblem,
  showRejectedPurchase,
  showUnreadableReply,
  type VerdictHandler,
} from "./storeReplies";

/** A channel's way to pay, as the product catalogue uses it. */
export interface IRechargeHelper {
  InitRechargeHelper(): void;
  StartRecharge(product: CPurchaseProduct, param1: number): void;
  /** Call when the product's mail has come. */
  RemoveMask(storeId: string): void;
  /** Claims the kept payments that can be claimed now. */
  ClaimPayments(): void;
}

const CHARGE_TYPE_OTHER = 1;
const CHARGE_TYPE_IOS = 2;
const CLAIM_INTERVAL_MS = 30_000;
const MAIL_PATIENCE_MS = 30_000;
/** Three minutes' worth. */
const MAIL_REQUESTS = 60;
const MAIL_REQUEST_INTERVAL_MS = 3000;

/** A product that is being ordered, and what follows. */
interface PendingOrder {
  readonly purchase: Purchase;
  /** Whether the requests block the screen. */
  readonly isMasked: boolean;
  readonly onOrdered: (record: OrderedPurchase) => void;
  /** `explain` tells the user the reason. */
  readonly onFailed: (explain?: () => void) => void;
}

/**
 * The steps of every purchase: the channel's own check, the game server's order, the platform
 * centre's order, the notice that links the two, and the payment. The client never decides that a
 * purchase has succeeded: the game server does, and sends a mail.
 *
 * Some stores charge first, or leave it to the client to report the payment. Such a payment is kept
 * on the device until the service has accepted or refused it. The game claims it at each start and
 * every half minute: it places the order, unless that has been done, and reports the payment. Until
 * then its product isn't sold again: a tap on it claims the payment. This also tries again what a
 * server has refused.
 */
export abstract class RechargeHelper implements IRechargeHelper {
  /** Whether the account service takes the payment, in place of `_OpenPayOrder3rd`. */
  protected readonly _own_order: boolean = false;
  /** The masks that cover a payment or the wait for its mail, by store id. */
  private readonly _masks = new Map<string, number>();
  /** The products ordered since the start whose mail hasn't come. */
  private readonly _mail_due = new Set<string>();
  /** The products whose payment is being claimed: one payment for each at a time. */
  private readonly _claiming = new Set<string>();

  InitRechargeHelper(): void {
    this.ClaimPayments();
    g_game.timer.Loop(CLAIM_INTERVAL_MS, this, this._ClaimAgain);
  }

  StartRecharge(product: CPurchaseProduct, param1: number): void {
    const payment = keptPaymentFor(product.product_id);
    if (payment) this.ClaimForPlayer(payment, param1);
    else if (isOfferHeld(product)) showComingByMail();
    else this._Sell(product, param1);
  }

  RemoveMask(storeId: string): void {
    this._mail_due.delete(storeId);
    if (this._mail_due.size === 0) g_game.timer.Clear(this, this._AskForMail);
    releaseOffer(storeId);
    this._Uncover(storeId);
  }

  ClaimPayments(): void {
    for (const payment of keptPayments()) this._Claim(payment);
  }

  /**
   * Claims a payment that the user has just made, or that he has tapped the product of. One without
   * an order then goes to his club.
   */
  ClaimForPlayer(payment: KeptPayment, param1 = payment.param1): void {
    const { role_id: roleid } = g_game.mgr_role_info;
    this._AwaitMail(payment.purchase_info.name, "SubmitReceipt");
    this._Claim(payment.order ? payment : keepPayment({ ...payment, roleid, param1 }));
  }

  protected _StartRechargeImp(_record: Purchase, done: GateAnswer): void {
    done(true);
  }

  /** What the platform centre needs for this channel's order; undefined ends the purchase. */
  protected _MakeOrderParam(_record: Purchase): string | undefined {
    return "";
  }

  /** Starts the payment. Not needed by stores that charge before the order. */
  protected _OpenPayOrder3rd(_record: OrderedPurchase): void {}

  /** Has the service check a payment. Only for channels that keep payments, like `_Consume`. */
  protected _Submit(_paid: StorePurchase, _order: OrderInfo, _answer: VerdictHandler): void {}

  /** Tells the store that its payment is settled. */
  protected _Consume(_paid: StorePurchase): void {}

  /**
   * Blocks the game while the user waits for a product's payment or mail. Ends after `ms`, by default
   * three minutes: use the default only where the shell always answers.
   */
  protected _Cover(storeId: string, tag: string, ms = SHEET_PATIENCE_MS, onLate = () => {}): void {
    const { timer, waitting_mask } = g_game;
    this._Uncover(storeId);
    const mask = waitting_mask.OpenMask(tag);
    this._masks.set(storeId, mask);
    timer.Once(ms, {}, () => {
      if (waitting_mask.CloseMask(mask)) onLate();
    });
  }

  /** Returns whether the user was still waiting. */
  protected _Uncover(storeId: string): boolean {
    return g_game.waitting_mask.CloseMask(this._masks.get(storeId));
  }

  /** Call when the user has paid at `_OpenPayOrder3rd`. The mail may have come before. */
  protected _OnPaid({ product }: Purchase, tag = "_OpenPayOrder3rd"): void {
    this._Uncover(product.product_id);
    if (!this._mail_due.has(product.product_id)) return;
    this._AskForMail();
    holdOffer(product.product_id, MAIL_DELAY_MS);
    this._AwaitMail(product.product_id, tag);
  }

  protected _OrderInfo({ product, order_88_data }: OrderedPurchase): OrderInfo {
    return {
      userid: g_game.net.zvuid,
      roleid: g_game.mgr_role_info.role_id,
      callbackinfo: order_88_data.orderid,
      amount_info: product.GetPriceLocalString(),
      totalfee: product.GetPriceFen(),
    };
  }

  /**
   * Asks for the mail of a purchase until it comes. The server sends mail only with a reply, and may
   * hear of the payment late. So call this when the product has been ordered, and again when it has
   * been paid.
   */
  private _AskForMail(requests = MAIL_REQUESTS): void {
    g_game.net.ReqHeartJump();
    if (requests > 1)
      g_game.timer.Once(MAIL_REQUEST_INTERVAL_MS, this, this._AskForMail, [requests - 1]);
  }

  private _AwaitMail(storeId: string, tag: string): void {
    this._Cover(storeId, tag, MAIL_PATIENCE_MS, showComingByMail);
  }

  private _Sell(product: CPurchaseProduct, param1: number): void {
    const { timer, waitting_mask } = g_game;
    const mask_id = waitting_mask.OpenMask("StartRecharge");
    timer.Once(SHEET_PATIENCE_MS, {}, () => waitting_mask.CloseMask(mask_id));
    const purchase = { mask_id, product, param1 };
    const stop = (explain = () => {}) => {
      waitting_mask.CloseMask(mask_id);
      explain();
    };
    let isAnswered = false;
    this._StartRechargeImp(purchase, (goOn) => {
      if (isAnswered) return;
      isAnswered = true;
      if (goOn)
        this._SendRecharge({
          purchase,
          isMasked: true,
          onOrdered: (record) => this._Pay(record),
          onFailed: stop,
        });
      else stop();
    });
  }

  /** Asks for the store's prices, too, if a payment can't be ordered without them. */
  private _ClaimAgain(): void {
    const lacksPrice = (payment: KeptPayment) => {
      const product = g_game.mgr_recharge.GetProductByStoreId(payment.purchase_info.name);
      return !payment.order && product && canOrder(payment, product) && !hasPrice(product);
    };
    if (keptPayments().some(lacksPrice)) queryStorePrices();
    this.ClaimPayments();
  }

  /** Orders the product of a payment, unless that has been done, and reports the payment. */
  private _Claim(payment: KeptPayment): void {
    const { order, purchase_info, param1 = 0 } = payment;
    const { name } = purchase_info;
    if (this._claiming.has(name)) return;
    const product = g_game.mgr_recharge.GetProductByStoreId(name);
    if (order) this._Report(payment, order);
    else if (product && canOrder(payment, product) && hasPrice(product)) {
      this._claiming.add(name);
      this._SendRecharge({
        purchase: { product, param1 },
        isMasked: false,
        onOrdered: (record) => this._Report(payment, this._OrderInfo(record)),
        onFailed: () => this._OnVerdict(purchase_info, EReceiptVerdict.Undecided),
      });
    }
  }

  /** Orders the product at the game server. `_CreateOrder` and `_SendNotice` follow. */
  private _SendRecharge(pending: PendingOrder): void {
    const { purchase, isMasked, onFailed } = pending;
    g_game.net.SendHttpExNoMaskIf(
      !isMasked,
      EnumCommandId.Recharge,
      {
        ProductId: purchase.product.product_id,
        ChargeType: DeviceInfo.instance.IsIOS() ? CHARGE_TYPE_IOS : CHARGE_TYPE_OTHER,
        Param1: purchase.param1,
      },
      (reply) => this._CreateOrder(pending, reply),
      (_code, reply) => onFailed(() => g_game.net.DefaultErrorFun(reply)),
    );
  }

  private _CreateOrder(pending: PendingOrder, { OrderId, CallbackInfo }: S2CRechargeResp): void {
    const { purchase, isMasked, onFailed } = pending;
    const param = this._MakeOrderParam(purchase);
    if (param === undefined) {
      onFailed();
      return;
    }
    const { product } = purchase;
    const request = { gameOrderId: OrderId, callbackInfo: CallbackInfo, product, param };
    const onOrder: PayHandler = (data, failure) => {
      const [gameorderid, orderid, sign] = [data.gameorderid, data.orderid, data.sign].map(textOf);
      if (failure) onFailed(() => showProblem(`_OnCreate88OrderResp : ${failure.msg}`));
      else if (!gameorderid || !orderid) onFailed(showUnreadableReply);
      else {
        const record = { ...purchase, order_88_data: { gameorderid, orderid, sign } };
        this._SendNotice(pending, record, CallbackInfo);
      }
    };
    g_game.net.pay_mgr.Create88Order(request, onOrder, isMasked);
  }

  private _SendNotice(pending: PendingOrder, record: OrderedPurchase, CallbackInfo: string): void {
    const { isMasked, onOrdered, onFailed } = pending;
    const { gameorderid, orderid } = record.order_88_data;
    g_game.net.SendHttpExNoMaskIf(
      !isMasked,
      EnumCommandId.ClientOrderNotice,
      { OrderId: gameorderid, CallbackInfo, OutOrderId: orderid },
      () => {
        this._mail_due.add(record.product.product_id);
        // A request that is in flight as another app opens for the payment may get no answer.
        g_game.timer.Once(MAIL_REQUEST_INTERVAL_MS, this, this._AskForMail);
        onOrdered(record);
      },
      (_code, reply) => onFailed(() => g_game.net.DefaultErrorFun(reply)),
    );
  }

  private _Pay(record: OrderedPurchase): void {
    const { mask_id } = record;
    if (this._own_order) {
      payByOwnOrder(
        record,
        untilRestart((problem) => {
          g_game.waitting_mask.CloseMask(mask_id);
          if (problem !== undefined) showProblem(problem);
          else if (this._mail_due.has(record.product.product_id)) this._AskForMail();
        }),
      );
    } else {
      g_game.waitting_mask.CloseMask(mask_id);
      this._OpenPayOrder3rd(record);
    }
  }

  private _Report(payment: KeptPayment, order: OrderInfo): void {
    const { purchase_info } = payment;
    const { name } = purchase_info;
    this._claiming.add(name);
    // Keeps the order, and puts the payment last, so that the product's payments take turns.
    keepPayment({ ...payment, order });
    if (order.roleid === g_game.mgr_role_info.role_id) holdOffer(name, MAIL_DELAY_MS);
    this._Submit(purchase_info, order, (verdict) => this._OnVerdict(purchase_info, verdict));
  }

  private _OnVerdict(paid: StorePurchase, verdict: EReceiptVerdict): void {
    const { name } = paid;
    this._claiming.delete(name);
    if (verdict === EReceiptVerdict.Undecided) {
      if (this._Uncover(name)) showComingByMail();
      return;
    }
    forgetPayment(paid);
    this._Consume(paid);
    if (verdict === EReceiptVerdict.Rejected) {
      releaseOffer(name);
      if (this._Uncover(name)) showRejectedPurchase();
      return;
    }
    this._AskForMail();
    if (!this._mail_due.has(name)) this._Uncover(name);
  }
}

/**
 * Whether the product of a payment can be ordered once its price is known: for the club that has
 * paid, with a known choice.
 */
function canOrder({ roleid, param1 }: KeptPayment, product: CPurchaseProduct): boolean {
  if (roleid !== g_game.mgr_role_info.role_id) return false;
  if (param1 === undefined && product.is_season_gift) return false;
  // A second payment for what is sold once could be granted too if it were ordered now.
  const isOrdered = ({ purchase_info, order }: KeptPayment) =>
    order && purchase_info.name === product.product_id;
  return !product.is_sold_once || !keptPayments().some(isOrdered);
}

function hasPrice(product: CPurchaseProduct): boolean {
  return product.GetPriceLocalString() !== "";
}

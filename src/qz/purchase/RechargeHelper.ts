import { Application } from "../../game/Application";
import { DeviceInfo } from "../../game/DeviceInfo";
import { g_game, TR } from "../../game/globals";
import { untilRestart } from "../../game/untilRestart";
import { textOf } from "../../net/serviceReply";
import { EnumCommandId } from "../../proto/msgCommandId";
import type { S2CMessage, S2CRechargeResp } from "../../proto/msgprotoclass_qz";
import type { CPurchaseProduct } from "../data/shop/CPurchaseProduct";
import type { PayHandler } from "../QPayManager";
import { payByOwnOrder } from "./ownPayment";
import type { GateAnswer, OrderedPurchase, OrderInfo, Purchase } from "./Purchase";
import { awaitedPurchases, type PendingPurchase } from "./pendingPurchases";
import {
  orderProblem,
  showComingByMail,
  showProblem,
  showRefusedOrder,
  showUnreadableReply,
} from "./storeReplies";

/** A channel's way to pay, as the product catalogue uses it. */
export interface IRechargeHelper {
  InitRechargeHelper(): void;
  StartRecharge(product: CPurchaseProduct, param1: number): void;
  /** Ends the wait for a product's mail. Returns whether the player was still waiting. */
  RemoveMask(storeId: string): boolean;
  /**
   * Handles a payment that a store reports while no open payment sheet is waiting for it. On older
   * App Store shells, even a payment just made arrives this way.
   */
  ClaimStray(purchase: PendingPurchase): void;
}

const CHARGE_TYPE_OTHER = 1;
const CHARGE_TYPE_IOS = 2;
const MAIL_PATIENCE_MS = 30_000;
/**
 * How long to wait for the outcome of a payment. If the player just leaves the payment app, the
 * game may never hear of an outcome.
 */
export const SHEET_PATIENCE_MS = 180_000;

/**
 * The steps of every purchase: the channel's own check, the game server's order, the platform
 * centre's order, the notice that links the two, and the payment or the claim of one already made.
 *
 * The client never decides that a purchase has succeeded: the game server does, and sends a mail.
 */
export abstract class RechargeHelper implements IRechargeHelper {
  /** Whether the account service takes the payment, in place of `_OpenPayOrder3rd`. */
  protected readonly _own_order: boolean = false;
  /** The masks that wait for a product's mail, by its store id. */
  private readonly _masks = new Map<string, number>();
  /** Store ids of orders that no mail has answered yet. */
  private readonly _unanswered = new Set<string>();

  InitRechargeHelper(): void {}

  ClaimStray(_purchase: PendingPurchase): void {}

  StartRecharge(product: CPurchaseProduct, param1: number): void {
    const earlier = awaitedFor(product).filter(({ since }) => product.IsSoldOnceSince(since));
    const seasonStart = g_game.mgr_role_info.GetSeasonStartTime();
    const isComing = earlier.some((it) => it.isAccepted && it.since >= seasonStart);
    if (earlier.length === 0) this._Begin(product, param1);
    else if (isComing) showComingByMail();
    else this._AskToPayAgain(product, param1);
  }

  RemoveMask(storeId: string): boolean {
    const mask = this._masks.get(storeId);
    this._masks.delete(storeId);
    this._unanswered.delete(storeId);
    return g_game.waitting_mask.CloseMask(mask);
  }

  protected _AskToPayAgain(product: CPurchaseProduct, param1: number): void {
    const known = JSON.stringify(awaitedFor(product));
    Application.MessageBoxOkCancel("", TR("recharge_pay_again"), undefined, undefined, () => {
      // The store or a mail may have settled the last payment in the meantime.
      if (JSON.stringify(awaitedFor(product)) === known) this._Begin(product, param1);
      else if (awaitedFor(product).some(({ isPaid }) => isPaid)) showComingByMail();
    });
  }

  protected _StartRechargeImp(_record: Purchase, done: GateAnswer): void {
    done(true);
  }

  /** What the platform centre needs for this channel's order; undefined ends the purchase. */
  protected _MakeOrderParam(_record: Purchase): string | undefined {
    return "";
  }

  /** Starts the payment, or claims one already made. The record's mask is closed by then. */
  protected abstract _OpenPayOrder3rd(record: OrderedPurchase): void;

  /** Waits behind a mask for the product's mail, unless it came before the store's answer. */
  protected _AwaitMail({ product }: Purchase, tag: string): void {
    if (this._unanswered.has(product.product_id)) this._Cover(product.product_id, tag);
  }

  /**
   * Opens a mask until a paid product's mail comes. If that takes long, closes the mask and tells
   * the player that the mail will follow.
   */
  protected _Cover(storeId: string, tag: string): number {
    const { timer, waitting_mask } = g_game;
    const mask = waitting_mask.OpenMask(tag);
    waitting_mask.CloseMask(this._masks.get(storeId));
    this._masks.set(storeId, mask);
    timer.Once(MAIL_PATIENCE_MS, {}, () => {
      if (!waitting_mask.CloseMask(mask)) return;
      this._unanswered.delete(storeId);
      showComingByMail();
    });
    return mask;
  }

  protected _Uncover(record: Purchase): void {
    g_game.waitting_mask.CloseMask(record.mask_id);
  }

  /** Opens a mask. The returned function closes it and runs `callback`, but not after a restart. */
  protected _Masked<Args extends unknown[]>(tag: string, callback: (...args: Args) => void) {
    const mask = coverForSheet(tag);
    return untilRestart((...args: Args) => {
      g_game.waitting_mask.CloseMask(mask);
      callback(...args);
    });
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

  /** Called when something that the player has already paid for cannot be ordered now. */
  protected _OnHeldUp(_record: Purchase, _paid: PendingPurchase): void {}

  protected _SendRecharge(record: Purchase): void {
    g_game.net[isAwaited(record) ? "SendHttpEx" : "SendHttpExNoMask"](
      EnumCommandId.Recharge,
      {
        ProductId: record.product.product_id,
        ChargeType: DeviceInfo.instance.IsIOS() ? CHARGE_TYPE_IOS : CHARGE_TYPE_OTHER,
        Param1: record.param1,
      },
      (reply) => this._CreateOrder(record, reply),
      (_code, reply) => this._OnRefused(record, reply),
    );
  }

  private _Begin(product: CPurchaseProduct, param1: number): void {
    const record = { mask_id: coverForSheet("StartRecharge"), product, param1 };
    let isAnswered = false;
    const onAnswer = (goOn: boolean) => {
      if (isAnswered) return;
      isAnswered = true;
      if (goOn) this._SendRecharge(record);
      else this._Uncover(record);
    };
    this._StartRechargeImp(record, onAnswer);
  }

  private _CreateOrder(record: Purchase, { OrderId, CallbackInfo }: S2CRechargeResp): void {
    const param = this._MakeOrderParam(record);
    if (param === undefined) {
      this._Stop(record);
      return;
    }
    const request = {
      gameOrderId: OrderId,
      callbackInfo: CallbackInfo,
      storeId: record.product.product_id,
      priceFen: record.product.GetPriceFen(),
      param,
    };
    const onOrder: PayHandler = (data, failure) => {
      const [gameorderid, orderid, sign] = [data.gameorderid, data.orderid, data.sign].map(textOf);
      if (!failure && gameorderid && orderid) {
        this._SendNotice(
          { ...record, order_88_data: { gameorderid, orderid, sign } },
          CallbackInfo,
        );
        return;
      }
      this._Stop(record, () => {
        if (failure) showProblem(orderProblem("_OnCreate88OrderResp", failure));
        else showUnreadableReply();
      });
    };
    g_game.net.pay_mgr.Create88Order(request, onOrder, isAwaited(record));
  }

  private _SendNotice(record: OrderedPurchase, CallbackInfo: string): void {
    const { gameorderid, orderid } = record.order_88_data;
    g_game.net[isAwaited(record) ? "SendHttpEx" : "SendHttpExNoMask"](
      EnumCommandId.ClientOrderNotice,
      { OrderId: gameorderid, CallbackInfo, OutOrderId: orderid },
      () => this._Pay(record),
      (_code, reply) => this._OnRefused(record, reply),
    );
  }

  private _Pay(record: OrderedPurchase): void {
    if (this._own_order) {
      payByOwnOrder(
        record,
        untilRestart((problem) => {
          this._Uncover(record);
          if (problem !== undefined) showProblem(problem);
        }),
      );
      return;
    }
    this._Uncover(record);
    this._unanswered.add(record.product.product_id);
    this._OpenPayOrder3rd(record);
  }

  private _OnRefused(record: Purchase, reply: S2CMessage): void {
    this._Stop(record, () => showRefusedOrder(reply));
  }

  private _Stop(record: Purchase, explain: () => void = () => {}): void {
    this._Uncover(record);
    if (record.pending) this._OnHeldUp(record, record.pending);
    else explain();
  }
}

/** Whether the player waits for the purchase. Otherwise it is resumed in the background. */
export function isAwaited(record: Purchase): boolean {
  return record.mask_id !== undefined;
}

function awaitedFor({ product_id }: CPurchaseProduct): PendingPurchase[] {
  return awaitedPurchases().filter(({ storeId }) => storeId === product_id);
}

/** Blocks the game while the player pays in a store's sheet or in another app. */
function coverForSheet(tag: string): number {
  const { timer, waitting_mask } = g_game;
  const mask = waitting_mask.OpenMask(tag);
  timer.Once(SHEET_PATIENCE_MS, {}, () => waitting_mask.CloseMask(mask));
  return mask;
}

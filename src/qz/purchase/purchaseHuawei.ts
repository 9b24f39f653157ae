/*
 * Sells through Huawei's store and settles what the user already owns there. At start-up, owned
 * purchases that carry an order are noted and claimed, and sales are held back meanwhile. Before a
 * new sale the store is asked again: an earlier purchase of the same product is claimed if its
 * order is known, or else consumed. Payment then goes through one of two shell calls, of which
 * only `PayOnHW_Ver5` brings back a purchase to note and claim.
 */
import { g_game, TR } from "../../game/globals";
import { untilRestart } from "../../game/untilRestart";
import { type ServiceData, textOf } from "../../net/serviceReply";
import { shell } from "../../shell";
import { parseJsonObject } from "../../utils/common_func";
import { env } from "../../utils/env";
import type { CPurchaseProduct } from "../data/shop/CPurchaseProduct";
import { holdOffer, notePayment, orderInfoOf, SHEET_PATIENCE_MS } from "./keptPayments";
import { yuanText } from "./money";
import type { GateAnswer, OrderedPurchase, OrderInfo, Purchase, StorePurchase } from "./Purchase";
import { RechargeHelper } from "./RechargeHelper";
import {
  EReceiptVerdict,
  objectOf,
  objectsOf,
  showProblem,
  showUnreadableReply,
  type VerdictHandler,
} from "./storeReplies";

const SDK_CHANNEL = "3";
const CANCELLED = 60000;
const ALREADY_CONSUMED = 60053;

/**
 * Keyed by number, and a Map doesn't convert keys: an errcode sent as the text "60005" would miss
 * its entry and get the general message.
 */
const PAYMENT_ERRORS = new Map<unknown, string>([
  [30101, "游戏帐号不一致"],
  [30102, "游戏实名认证失败"],
  [60003, "商品信息错误。"],
  [60005, "网络连接异常"],
  [60007, "商品所属的应用未在指定国家上架。"],
  [60050, "未登录华为帐号"],
  [60051, "由于已经拥有该商品，购买失败。"],
  [60054, "用户帐号所在服务地暂不支持IAP。"],
  [60055, "用户未同意支付协议。"],
  [60056, "用户触发风控，交易被拒绝。"],
]);

/** Huawei's store, where a purchase stays "owned" until it has been consumed. */
export class HuaweiRechargeHelper extends RechargeHelper {
  /**
   * Starts false where the shell can't list owned purchases, so such shells sell at once.
   */
  private _is_starting = shell.native?.GetHWOwnedPurchases !== undefined;

  override InitRechargeHelper(): void {
    super.InitRechargeHelper();
    const begin = () => {
      this._is_starting = false;
    };
    // Allows sales even if the store never answers.
    g_game.timer.Once(SHEET_PATIENCE_MS, {}, begin);
    // An answer that comes after the timer is still used, and calling `begin` twice does no harm.
    shell.native?.GetHWOwnedPurchases?.((text) => {
      // Purchases without an order are passed over here. They are consumed when the same product
      // is next bought.
      for (const { paid, order } of ownedPurchases(parseJsonObject(text)))
        if (order) notePayment(paid, order);
      // Must follow the loop, so that the payments just noted are claimed as well. It also runs
      // when the reply was unreadable and the loop had nothing to note.
      this.ClaimPayments();
      begin();
    });
  }

  protected override _StartRechargeImp({ product }: Purchase, done: GateAnswer): void {
    // Only undefined lets the sale go on. Any text is shown and refuses it.
    const end = (problem?: string) => {
      if (problem !== undefined) showProblem(problem);
      done(problem === undefined);
    };
    if (this._is_starting) end("支付系统正在初始化，请稍后重试。");
    else if (shell.native?.GetHWOwnedPurchases) this._ClearOwned(product, done, end);
    else end();
  }

  protected override _MakeOrderParam({ product }: Purchase): string {
    return JSON.stringify({
      productName: TR(product.name_key),
      productDesc: TR(product.name_key),
      applicationID: env.huaweiAppId,
      amount: yuanText(product.GetPriceFen()),
      merchantId: env.huaweiMerchantId,
      sdkChannel: SDK_CHANNEL,
    });
  }

  protected override _OpenPayOrder3rd(record: OrderedPurchase): void {
    const { product, order_88_data: order } = record;
    if (shell.native?.PayOnHW) {
      const yuan = yuanText(product.GetPriceFen());
      // Precedes the shell call, which is given no callback: nothing in this branch learns how the
      // payment ended.
      holdOffer(product.product_id);
      shell.native.PayOnHW(TR(product.name_key), yuan, order.sign, order.orderid);
      return;
    }
    const storeId = product.product_id;
    const info = this._OrderInfo(record);
    this._Cover(storeId, "PayOnHW_Ver5");
    shell.native?.PayOnHW_Ver5?.(
      storeId,
      JSON.stringify(info),
      untilRestart((text) => {
        const reply = parseJsonObject(text);
        // Needs both success codes and readable purchase data. If either is lacking, `paid` is
        // undefined and the failure branch runs.
        const paid =
          reply && isSuccess(reply) ? readPurchase(objectOf(reply.data))?.paid : undefined;
        // Noted under the order just sent to the shell, not under the one read back from the
        // purchase.
        if (paid) this.ClaimForPlayer(notePayment(paid, info));
        else {
          this._Uncover(storeId);
          explainFailure(reply);
        }
      }),
    );
  }

  protected override _Submit(paid: StorePurchase, _order: OrderInfo, answer: VerdictHandler): void {
    // A plain false doesn't say why, so it counts as undecided and not as a rejection.
    g_game.net.pay_mgr.CommitHuaweiPurchase(paid, (ok) =>
      answer(ok ? EReceiptVerdict.Accepted : EReceiptVerdict.Undecided),
    );
  }

  /**
   * The default `done` serves callers that pass only the purchase. `_ClearOwned` passes its own to
   * learn the result, which is undefined if the shell has no consume call or its reply is
   * unreadable.
   */
  protected override _Consume(
    { payload }: StorePurchase,
    done = (_reply?: ServiceData) => {},
  ): void {
    if (!shell.native?.ConsumeHWOwnedPurchase) done();
    else shell.native.ConsumeHWOwnedPurchase(payload, (text) => done(parseJsonObject(text)));
  }

  /** Settles an earlier purchase of the product, as the store sells nothing that is still owned. */
  private _ClearOwned(
    product: CPurchaseProduct,
    done: GateAnswer,
    end: (problem?: string) => void,
  ): void {
    shell.native?.GetHWOwnedPurchases?.((text) => {
      const reply = parseJsonObject(text);
      const problem = problemOf("检查订单出现错误", reply);
      const owned = ownedPurchases(reply).find(({ paid }) => paid.name === product.product_id);
      // With no problem and nothing owned, `end(undefined)` approves the sale.
      if (problem || !owned) end(problem);
      else if (owned.order) {
        // Refuses the new sale without a message, as nothing went wrong: the user has already paid
        // for this product, and that payment is claimed instead of taking a second one.
        done(false);
        this.ClaimForPlayer(notePayment(owned.paid, owned.order));
      } else
        this._Consume(owned.paid, (result) => {
          // A purchase consumed before is as good as one consumed now. For example, code 0 with
          // errcode 60053 lets the sale go on, while code 0 with errcode 60005 ends it with a
          // message.
          const isGone = result?.code === 0 && result.errcode === ALREADY_CONSUMED;
          end(isGone ? undefined : problemOf("清理旧订单出现错误", result));
        });
    });
  }
}

/** Says why the store took no payment, unless the user has cancelled it. */
function explainFailure(reply: ServiceData | undefined): void {
  // A successful reply gets here only if its purchase couldn't be read, hence the same message as
  // for no reply. Otherwise a nonzero `code` is reported first, and `errcode` matters only when
  // `code` is 0: 60005 shows its text from the table, 60000 shows nothing.
  if (!reply || isSuccess(reply)) showUnreadableReply();
  else if (reply.code !== 0) showProblem(`调用支付失败(${textOf(reply.code)})`);
  else if (reply.errcode !== CANCELLED)
    showProblem(PAYMENT_ERRORS.get(reply.errcode) ?? `发起支付失败(${textOf(reply.errcode)})`);
}

/** `code` is the shell's verdict, and `errcode` the store's. */
function isSuccess({ code, errcode }: ServiceData): boolean {
  return code === 0 && errcode === 0;
}

function problemOf(step: string, reply: ServiceData | undefined): string | undefined {
  if (!reply) return TR("recharge_unreadable_reply");
  if (isSuccess(reply)) return undefined;
  // The leading "0-" marks a number as the store's errcode. Without it, the number is the shell's
  // own code.
  return `${step}(${reply.code === 0 ? `0-${textOf(reply.errcode)}` : textOf(reply.code)})`;
}

function ownedPurchases(reply: ServiceData | undefined) {
  // An unreadable entry becomes an empty list and drops out, so it doesn't spoil the others.
  return objectsOf(reply?.arr).flatMap((entry) => readPurchase(entry) ?? []);
}

/** Reads a purchase, and its order unless it names none. */
function readPurchase(entry: ServiceData | undefined) {
  // Passed on as the text received, beside its signature. Text rebuilt from the parsed fields
  // might no longer match that signature.
  const purchasedata = textOf(entry?.data);
  const fields = parseJsonObject(purchasedata);
  if (!fields) return undefined;
  const [name, payload] = [textOf(fields.productId), textOf(fields.purchaseToken)];
  return {
    paid: { name, payload, purchasedata, sign: textOf(entry?.sign) },
    order: orderInfoOf(fields.developerPayload),
  };
}

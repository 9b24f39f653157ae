import { g_game, TR } from "../../game/globals";
import { type ServiceData, textOf } from "../../net/serviceReply";
import { shell } from "../../shell";
import { parseJsonObject } from "../../utils/common_func";
import { env } from "../../utils/env";
import { yuanText } from "./money";
import type { GateAnswer, HuaweiPurchase, OrderedPurchase, Purchase } from "./Purchase";
import { RechargeHelper } from "./RechargeHelper";
import { objectOf, objectsOf, showProblem, showUnreadableReply } from "./storeReplies";

interface OwnedPurchase extends HuaweiPurchase {
  productId: string;
  purchaseToken: string;
  /** Whether it names one of our orders. */
  hasOrder: boolean;
}

const SDK_CHANNEL = "3";
const CANCELLED = 60000;
const ALREADY_CONSUMED = 60053;
const COMMIT_FAILED = "提交订单失败";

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

/** Huawei's store, where a purchase stays "owned" until it has been committed and consumed. */
export class HuaweiRechargeHelper extends RechargeHelper {
  private _is_starting = true;

  override InitRechargeHelper(): void {
    if (!shell.native?.GetHWOwnedPurchases) {
      this._is_starting = false;
      return;
    }
    shell.native.GetHWOwnedPurchases((text) => {
      const reply = parseJsonObject(text);
      const owned = reply && isSuccess(reply) ? ownedPurchases(reply) : [];
      this._CommitLeftovers(owned.filter(({ hasOrder }) => hasOrder));
    });
  }

  protected override _StartRechargeImp({ product }: Purchase, done: GateAnswer): void {
    const end = (problem?: string) => {
      if (problem !== undefined) showProblem(problem);
      done(problem === undefined);
    };
    if (this._is_starting) end("支付系统正在初始化，请稍后重试。");
    else if (shell.native?.GetHWOwnedPurchases) clearOwned(product.product_id, end);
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

  protected _OpenPayOrder3rd(record: OrderedPurchase): void {
    const { product, order_88_data: order } = record;
    if (shell.native?.PayOnHW) {
      const yuan = yuanText(product.GetPriceFen());
      shell.native.PayOnHW(TR(product.name_key), yuan, order.sign, order.orderid);
      return;
    }
    shell.native?.PayOnHW_Ver5?.(
      product.product_id,
      JSON.stringify(this._OrderInfo(record)),
      this._Masked("PayOnHW_Ver5", (text) => this._OnPayOnHW_Ver5(record, parseJsonObject(text))),
    );
  }

  private _CommitLeftovers(leftovers: OwnedPurchase[]): void {
    let waiting = leftovers.length;
    this._is_starting = waiting > 0;
    for (const owned of leftovers) {
      g_game.net.pay_mgr.CommitHuaweiPurchase(owned, (ok) => {
        if (ok) consume(owned);
        this._is_starting = --waiting > 0;
      });
    }
  }

  private _OnPayOnHW_Ver5(record: Purchase, reply: ServiceData | undefined): void {
    if (!reply) showUnreadableReply();
    else if (reply.code !== 0) showProblem(`调用支付失败(${textOf(reply.code)})`);
    else if (reply.errcode === 0) this._Commit(record, readPurchase(objectOf(reply.data)));
    else if (reply.errcode !== CANCELLED) {
      showProblem(PAYMENT_ERRORS.get(reply.errcode) ?? `发起支付失败(${textOf(reply.errcode)})`);
    }
  }

  private _Commit(record: Purchase, paid: OwnedPurchase | undefined): void {
    if (!paid) {
      showUnreadableReply();
      return;
    }
    g_game.net.pay_mgr.CommitHuaweiPurchase(
      paid,
      this._Masked("_OnPayOnHW_Ver5", (ok) => {
        if (!ok) {
          showProblem(COMMIT_FAILED);
          return;
        }
        this._AwaitMail(record, "_OnPayOnHW_Ver5");
        consume(
          paid,
          this._Masked("ConsumeHWOwnedPurchase", () => {}),
        );
      }),
    );
  }
}

/** The store sells nothing that is still owned, so an earlier purchase is settled first. */
function clearOwned(storeId: string, end: (problem?: string) => void): void {
  const onConsumed = (reply?: ServiceData) => {
    const isGone = reply?.code === 0 && reply.errcode === ALREADY_CONSUMED;
    end(isGone ? undefined : problemOf("清理旧订单出现错误", reply));
  };
  shell.native?.GetHWOwnedPurchases?.((text) => {
    const reply = parseJsonObject(text);
    const problem = problemOf("检查订单出现错误", reply);
    const owned = ownedPurchases(reply).find(({ productId }) => productId === storeId);
    if (problem || !owned) end(problem);
    else if (!owned.hasOrder) consume(owned, onConsumed);
    else {
      g_game.net.pay_mgr.CommitHuaweiPurchase(owned, (ok) => {
        if (ok) consume(owned, onConsumed);
        else end(COMMIT_FAILED);
      });
    }
  });
}

function consume({ purchaseToken }: OwnedPurchase, done?: (reply?: ServiceData) => void): void {
  if (!shell.native?.ConsumeHWOwnedPurchase) done?.();
  else shell.native.ConsumeHWOwnedPurchase(purchaseToken, (text) => done?.(parseJsonObject(text)));
}

/** `code` is the shell's verdict, and `errcode` the store's. */
function isSuccess({ code, errcode }: ServiceData): boolean {
  return code === 0 && errcode === 0;
}

function problemOf(step: string, reply: ServiceData | undefined): string | undefined {
  if (!reply) return TR("recharge_unreadable_reply");
  if (isSuccess(reply)) return undefined;
  return `${step}(${reply.code === 0 ? `0-${textOf(reply.errcode)}` : textOf(reply.code)})`;
}

function ownedPurchases(reply: ServiceData | undefined): OwnedPurchase[] {
  return objectsOf(reply?.arr).flatMap((entry) => readPurchase(entry) ?? []);
}

function readPurchase(entry: ServiceData | undefined): OwnedPurchase | undefined {
  const data = textOf(entry?.data);
  const fields = parseJsonObject(data);
  if (!fields) return undefined;
  return {
    data,
    sign: textOf(entry?.sign),
    productId: textOf(fields.productId),
    purchaseToken: textOf(fields.purchaseToken),
    hasOrder: objectOf(fields.developerPayload) !== undefined,
  };
}

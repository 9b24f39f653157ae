import { g_game, TR } from "../../game/globals";
import { NetClientLoginYYBGame } from "../../net/NetClientLoginYYB";
import { isUnanswered, type ServiceData, type ServiceState, textOf } from "../../net/serviceReply";
import { shell } from "../../shell";
import { parseJsonObject } from "../../utils/common_func";
import type { PayHandler } from "../QPayManager";
import type { OrderedPending, Verdict } from "./ClaimingRechargeHelper";
import { CoinRechargeHelper } from "./CoinRechargeHelper";
import { wholeYuanText } from "./money";
import type { OrderedPurchase } from "./Purchase";
import { beginPayment, forgetPurchase, keepPurchase, pendingPurchases } from "./pendingPurchases";
import {
  EReceiptVerdict,
  showComingByMail,
  showProblem,
  showUnreadableReply,
} from "./storeReplies";

enum EDeduction {
  Done = "0",
  TooFewCoins = "1004",
  BadSignIn = "1018",
}

const DEDUCTION = "_YybPayVirualCoin";

enum ETopUpFlag {
  Cancelled = 4001,
  BadParameters = 4002,
}

/** Pays with the player's YingYongBao coins, and has them topped up when they run short. */
export class YingYongBaoRechargeHelper extends CoinRechargeHelper {
  protected _OpenPayOrder3rd(record: OrderedPurchase): void {
    const pay = () => {
      // If the player has paid for an earlier order, the coins in his account are still needed for
      // that one. So he has to buy new coins for this order.
      if (this._Earlier()[0]?.isPaid) this._TopUp(record, this._WithOrder(record));
      else this._YybPayVirualCoin(record);
    };
    if (shell.native?.PayOnYyb) this._ClaimEarlier(record, DEDUCTION, pay);
    else if (shell.native?.PayOnAnySdk) {
      beginPayment(record);
      shell.native.PayOnAnySdk(payInfoOf(record));
    } else console.error("Cannot pay: the shell offers neither PayOnYyb nor PayOnAnySdk");
  }

  protected _Deduct({ id, order, isPaid }: OrderedPending, answer: Verdict): void {
    const tokens = signInTokens();
    const pairs = Object.entries(tokens).map(([key, text]) => `${key}=${encodeURIComponent(text)}`);
    const onReply: PayHandler = (data, failure) => {
      const result = textOf(data.param1);
      if (!failure && result === EDeduction.Done) answer(EReceiptVerdict.Accepted);
      else if (result === EDeduction.TooFewCoins) answer(EReceiptVerdict.Unpaid);
      else answer(EReceiptVerdict.Undecided, problemOf(id, data, failure));
    };
    const { pay_mgr } = g_game.net;
    pay_mgr.PayVirualCoin(tokens.openid, order.callbackinfo, pairs.join("&"), onReply, !isPaid);
  }

  private _YybPayVirualCoin(record: OrderedPurchase, purchase = this._WithOrder(record)): void {
    this._ClaimBehindMask(
      purchase,
      DEDUCTION,
      () => this._AwaitMail(record, "_OnYybPayVirualCoinResp"),
      () => (purchase.isPaid ? showComingByMail() : this._TopUp(record, purchase)),
    );
  }

  private _TopUp(record: OrderedPurchase, purchase: OrderedPending): void {
    this._AskToPay(purchase);
    shell.native?.PayOnYyb?.(
      payInfoOf(record),
      this._Masked("PayOnYyb", (text) => this._OnTopUp(record, purchase, parseJsonObject(text))),
    );
  }

  private _OnTopUp(record: OrderedPurchase, purchase: OrderedPending, result?: ServiceData): void {
    this._claiming.delete(purchase.id);
    if (result?.ret === 0 && result.payState === 0) {
      this._YybPayVirualCoin(record, keepPurchase({ ...purchase, isPaid: true }));
      return;
    }
    if (result && result.ret !== 0) forgetPurchase(purchase);
    if (!result) showUnreadableReply();
    else if (result.ret === 0)
      showProblem(`支付错误，请稍后重试\npayState:${textOf(result.payState)}`);
    else if (result.flag === ETopUpFlag.BadParameters) showProblem("拉起支付参数错误");
    else if (result.flag !== ETopUpFlag.Cancelled) {
      showProblem(`拉起支付参数错误flag = ${textOf(result.flag)}`);
    }
  }
}

/**
 * Why the coins for an order weren't deducted. Undefined if the player may have paid all the same,
 * and can only wait for the product's mail.
 */
function problemOf(id: string, data: ServiceData, failure?: ServiceState): string | undefined {
  const result = textOf(data.param1);
  if (result === EDeduction.BadSignIn) return "登录状态错误，请重新登录再试一次";
  // If the order is on record, the player was asked to pay for it, and may have done so.
  const isKept = pendingPurchases().some((it) => it.id === id);
  if (isKept || (failure && isUnanswered(failure))) return undefined;
  if (failure) return `_OnYybPayVirualCoinResp : ${failure.msg}`;
  return `${textOf(data.param2) || "扣款失败"}(${result || "-"})`;
}

/** Read afresh for each deduction, as the sign-in renews them. */
function signInTokens() {
  const { loginsdk } = g_game.net;
  const login = loginsdk instanceof NetClientLoginYYBGame ? loginsdk : undefined;
  const { openid = "", openkey = "", pf = "", pfkey = "", platform } = login ?? {};
  return { openid, openkey, pf, pfkey, type: textOf(platform) };
}

function payInfoOf({ product, order_88_data }: OrderedPurchase): string {
  return JSON.stringify({
    product_id: String(product.id),
    product_name: TR(product.name_key),
    product_desc: TR(product.name_key),
    product_price: wholeYuanText(product.GetPriceFen()),
    product_count: "1",
    coin_name: String(product.recharge_type),
    coin_rate: "10",
    role_id: g_game.mgr_role_info.role_id,
    role_name: g_game.mgr_role_info.roleName,
    // The store insists on these, so each gets a placeholder.
    role_grade: "1",
    role_balance: "1",
    vip_level: "1",
    party_name: "1",
    server_id: "1",
    server_name: "1",
    ext: order_88_data.orderid,
    sign: order_88_data.sign,
  });
}

/*
 * Pays for an order with the user's coins where the shell has `PayOnYyb`, and otherwise leaves the
 * whole payment to `PayOnAnySdk`. On the coin route the server is asked to deduct first. If the
 * coins run short, the shell sells some, and the same order is deducted again, so the two steps
 * can alternate until the deduction succeeds, fails otherwise or the top-up ends without success.
 * A cover stays on the product during each step, and each way out must lift it or report the
 * payment.
 */
import { g_game, TR } from "../../game/globals";
import { untilRestart } from "../../game/untilRestart";
import { NetClientLoginYYBGame } from "../../net/NetClientLoginYYB";
import { type ServiceData, type ServiceState, textOf } from "../../net/serviceReply";
import { shell } from "../../shell";
import { parseJsonObject } from "../../utils/common_func";
import { wholeYuanText } from "./money";
import type { OrderedPurchase } from "./Purchase";
import { RechargeHelper } from "./RechargeHelper";
import { showProblem, showUnreadableReply } from "./storeReplies";

/**
 * Texts and not numbers, because they are compared with what `textOf` makes of the reply.
 */
enum EDeduction {
  Done = "0",
  TooFewCoins = "1004",
  BadSignIn = "1018",
}

enum ETopUpFlag {
  Cancelled = 4001,
  BadParameters = 4002,
}

/** Pays with the user's YingYongBao coins, and has them topped up when they run short. */
export class YingYongBaoRechargeHelper extends RechargeHelper {
  protected override _OpenPayOrder3rd(record: OrderedPurchase): void {
    if (shell.native?.PayOnYyb) this._Deduct(record);
    else if (shell.native?.PayOnAnySdk) shell.native.PayOnAnySdk(payInfoOf(record));
    else console.error("Cannot pay: the shell offers neither PayOnYyb nor PayOnAnySdk");
  }

  private _Deduct(record: OrderedPurchase): void {
    // Read on each call, so a deduction after a top-up doesn't reuse the tokens of the first.
    const tokens = signInTokens();
    // Encoding keeps a "&" or "=" inside a token from splitting the joined pairs.
    const pairs = Object.entries(tokens).map(([key, text]) => `${key}=${encodeURIComponent(text)}`);
    const { product, order_88_data } = record;
    this._Cover(product.product_id, "_YybPayVirualCoin");
    g_game.net.pay_mgr.PayVirualCoin(
      tokens.openid,
      order_88_data.orderid,
      pairs.join("&"),
      (data, failure) => {
        const result = textOf(data.param1);
        // Success needs both the absence of a failure and the result "0". Too few coins is
        // recognised by "1004" alone, even if the call is marked as failed.
        if (!failure && result === EDeduction.Done) this._OnPaid(record, "_OnYybPayVirualCoinResp");
        else if (result === EDeduction.TooFewCoins) this._TopUp(record);
        else {
          this._Uncover(product.product_id);
          showProblem(problemOf(data, failure));
        }
      },
    );
  }

  private _TopUp(record: OrderedPurchase): void {
    const storeId = record.product.product_id;
    const onAnswer = (text?: string) => {
      const result = parseJsonObject(text);
      // Comes before the retry, as `_Deduct` puts on a cover of its own, which a later uncover
      // would take away.
      this._Uncover(storeId);
      // Both must be the number 0: `ret` 0 with another `payState` means no coins to count on, and
      // is explained instead of retried.
      if (result?.ret === 0 && result.payState === 0) this._Deduct(record);
      else explainTopUp(result);
    };
    this._Cover(storeId, "PayOnYyb");
    shell.native?.PayOnYyb?.(payInfoOf(record), untilRestart(onAnswer));
  }
}

/**
 * The sign-in code is checked first, so its advice wins over the general failure text. A refusal
 * without text of its own falls back: result "1001" with an empty `param2` gives "扣款失败(1001)".
 */
function problemOf(data: ServiceData, failure?: ServiceState): string {
  const result = textOf(data.param1);
  if (result === EDeduction.BadSignIn) return "登录状态错误，请重新登录再试一次";
  if (failure) return `_OnYybPayVirualCoinResp : ${failure.msg}`;
  return `${textOf(data.param2) || "扣款失败"}(${result || "-"})`;
}

/** Says why no coins were bought, unless the user has cancelled. */
function explainTopUp(result: ServiceData | undefined): void {
  // A `ret` of 0 gets here only with a bad `payState`, since the good pair has led to the retry.
  // `flag` is consulted only for other values of `ret`.
  if (!result) showUnreadableReply();
  else if (result.ret === 0)
    showProblem(`支付错误，请稍后重试\npayState:${textOf(result.payState)}`);
  else if (result.flag === ETopUpFlag.BadParameters) showProblem("拉起支付参数错误");
  else if (result.flag !== ETopUpFlag.Cancelled)
    showProblem(`拉起支付参数错误flag = ${textOf(result.flag)}`);
}

/** Read afresh for each deduction, as the sign-in renews them. */
function signInTokens() {
  const { loginsdk } = g_game.net;
  const login = loginsdk instanceof NetClientLoginYYBGame ? loginsdk : undefined;
  // With another kind of sign-in `login` is undefined, and the four tokens become empty texts
  // instead of failing.
  const { openid = "", openkey = "", pf = "", pfkey = "", platform } = login ?? {};
  return { openid, openkey, pf, pfkey, type: textOf(platform) };
}

/**
 * Serves both shell calls. The order travels in `ext` and `sign`, while the price is text in whole
 * yuan.
 */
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

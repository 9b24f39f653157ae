import { g_game, TR } from "../../game/globals";
import { NetClientLoginYYBGame } from "../../net/NetClientLoginYYB";
import { type ServiceData, type ServiceState, textOf } from "../../net/serviceReply";
import { shell } from "../../shell";
import { parseJsonObject } from "../../utils/common_func";
import { wholeYuanText } from "./money";
import type { OrderedPurchase } from "./Purchase";
import { RechargeHelper } from "./RechargeHelper";
import { showProblem } from "./storeReplies";

enum EDeduction {
  Done = "0",
  TooFewCoins = "1004",
  BadSignIn = "1018",
}

enum ETopUpFlag {
  Cancelled = 4001,
  BadParameters = 4002,
}

/** Pays with the player's YingYongBao coins, and has them topped up when they run short. */
export class YingYongBaoRechargeHelper extends RechargeHelper {
  protected _OpenPayOrder3rd(record: OrderedPurchase): void {
    if (shell.native?.PayOnYyb) this._YybPayVirualCoin(record);
    else if (shell.native?.PayOnAnySdk) shell.native.PayOnAnySdk(payInfoOf(record));
    else console.error("Cannot pay: the shell offers neither PayOnYyb nor PayOnAnySdk");
  }

  private _YybPayVirualCoin(record: OrderedPurchase): void {
    const tokens = signInTokens();
    const pairs = Object.entries(tokens).map(([key, text]) => `${key}=${encodeURIComponent(text)}`);
    g_game.net.pay_mgr.PayVirualCoin(
      tokens.openid,
      record.order_88_data.orderid,
      pairs.join("&"),
      this._Masked("_YybPayVirualCoin", (data, failure) =>
        this._OnDeduction(record, data, failure),
      ),
    );
  }

  private _OnDeduction(record: OrderedPurchase, data: ServiceData, failure?: ServiceState): void {
    const result = textOf(data.param1);
    if (result === EDeduction.TooFewCoins) this._TopUp(record);
    else if (result === EDeduction.BadSignIn) showProblem("登录状态错误，请重新登录再试一次");
    else if (failure) showProblem(`_OnYybPayVirualCoinResp : ${failure.msg}`);
    else if (result === EDeduction.Done) this._AwaitMail(record, "_OnYybPayVirualCoinResp");
    else showProblem(`${textOf(data.param2) || "扣款失败"}(${result || "-"})`);
  }

  private _TopUp(record: OrderedPurchase): void {
    shell.native?.PayOnYyb?.(
      payInfoOf(record),
      this._Masked("PayOnYyb", (text) => this._OnTopUp(record, parseJsonObject(text))),
    );
  }

  private _OnTopUp(record: OrderedPurchase, result: ServiceData | undefined): void {
    if (!result) showProblem("拉起支付界面失败");
    else if (result.ret === 0 && result.payState === 0) this._YybPayVirualCoin(record);
    else if (result.ret === 0)
      showProblem(`支付错误，请稍后重试\npayState:${textOf(result.payState)}`);
    else if (result.flag === ETopUpFlag.BadParameters) showProblem("拉起支付参数错误");
    else if (result.flag !== ETopUpFlag.Cancelled) {
      showProblem(`拉起支付参数错误flag = ${textOf(result.flag)}`);
    }
  }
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
    // The store insists on these, and the game has nothing to put in them.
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

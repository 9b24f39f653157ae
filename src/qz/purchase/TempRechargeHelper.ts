/*
 * Pays for an order through the first runtime that fits: Midas in WeChat, then Xiaomi, then Vivo.
 * `_StartRechargeImp` answers whether a purchase may go on, `_MakeOrderParam` supplies the text
 * for the order, and `_OpenPayOrder3rd` needs the finished order, as its id and signature go into
 * the payment. Each successful payment ends in `_OnPaid`.
 */
import { Application } from "../../game/Application";
import { DeviceInfo } from "../../game/DeviceInfo";
import { GameChannel } from "../../game/GameChannel";
import { g_game, TR } from "../../game/globals";
import { untilRestart } from "../../game/untilRestart";
import { NetClientLoginVivoQuickGame } from "../../net/NetClientLoginVivo";
import { NetClientWXMiniGame } from "../../net/NetClientLoginWX";
import { NetClientXiaoMiQuickGame } from "../../net/NetClientLoginXiaoMi";
import { type QuickGamePayment, shell, type XiaomiOrder } from "../../shell";
import { env } from "../../utils/env";
import { yuanText } from "./money";
import type { GateAnswer, OrderedPurchase, Purchase } from "./Purchase";
import { RechargeHelper } from "./RechargeHelper";
import { showProblem } from "./storeReplies";

const MIDAS_PRODUCTION = 0;

/** Pays where there is no store: through the account service, or a mini or quick game's runtime. */
export class TempRechargeHelper extends RechargeHelper {
  /**
   * Worked out once, when the helper is constructed, so a later sign-in doesn't change it. A
   * WeChat id rules it out even if there is an own account.
   */
  protected override readonly _own_order =
    g_game.net.own_account !== undefined && weixinOpenId() === undefined;

  protected override _StartRechargeImp(_record: Purchase, done: GateAnswer): void {
    if (GameChannel.IsWeiXinMiniGame() && DeviceInfo.instance.IsIOS()) {
      Application.MessageBoxOk("", TR("h5_ios_rechage_tip"));
      done(false);
      return;
    }
    // Without a native shell, as in a browser, the answer is true. A native shell must offer
    // `PurchaseProduct`.
    done(!shell.native || shell.native.PurchaseProduct !== undefined);
  }

  protected override _MakeOrderParam(record: Purchase): string {
    const user_data = xiaomiUserData(record);
    return user_data ? JSON.stringify(user_data) : "";
  }

  /**
   * Midas needs both its flag and an open id; if either is missing, the sign-in SDK decides.
   */
  protected override _OpenPayOrder3rd(record: OrderedPurchase): void {
    const user_data = xiaomiUserData(record);
    const openId = weixinOpenId();
    if (g_game.weixin_midas && openId !== undefined) this._PayOnMidas(record, openId);
    else if (user_data) this._PayOnXiaomi(record, user_data);
    else if (g_game.net.loginsdk instanceof NetClientLoginVivoQuickGame) this._PayOnVivo(record);
    else showProblem(TR("problem_pay_unavailable"));
  }

  /** Has the user buy coins, and then spends them on the order. */
  private _PayOnMidas(record: OrderedPurchase, openId: string): void {
    const { product, order_88_data } = record;
    const storeId = product.product_id;
    // Runs only once the coins are bought, as the order is paid from them. The cover goes up
    // before the request, and a failure takes it down under the same store id.
    const spend = () => {
      this._Cover(storeId, "_OpenPayOrder3rd");
      g_game.net.pay_mgr.WeixinVirPay(openId, order_88_data.orderid, (_data, failure) => {
        if (!failure) {
          this._OnPaid(record);
          return;
        }
        this._Uncover(storeId);
        showProblem(`_OnWeixinVirPayResp : ${failure.msg}`);
      });
    };
    // The quantity is the price in fen: a product for 6.00 yuan asks for 600 coins.
    shell.weixin?.requestMidasPayment?.({
      mode: "game",
      env: MIDAS_PRODUCTION,
      offerId: env.midasOfferId,
      currencyType: "CNY",
      platform: "android",
      buyQuantity: product.GetPriceFen(),
      success: untilRestart(spend),
      fail() {},
    });
  }

  private _PayOnXiaomi(record: OrderedPurchase, user_data: XiaomiUserData): void {
    const { orderid, sign } = record.order_88_data;
    this._PayOnQuickGame(record, {
      appId: env.xiaomiAppId,
      ...user_data,
      cpOrderId: orderid,
      cpUserInfo: orderid,
      feeValue: record.product.GetPriceFen(),
      sign,
    });
  }

  private _PayOnVivo(record: OrderedPurchase): void {
    // The order's `sign` carries two values: "A$$$B" gives "A" and "B". Without the separator the
    // second is undefined, and an empty half is refused as well.
    const [vivoOrderNumber, vivoSignature] = record.order_88_data.sign.split("$$$");
    if (!vivoOrderNumber || !vivoSignature) {
      showProblem(TR("problem_pay_vivo"));
      return;
    }
    const order = {
      orderTitle: TR(record.product.name_key),
      orderDesc: "-",
      appId: env.vivoAppId,
      orderAmount: yuanText(record.product.GetPriceFen()),
      vivoOrderNumber,
      vivoSignature,
    };
    // Vivo gets its order as JSON text, while Xiaomi gets an object. The amount is text in yuan,
    // so 600 fen becomes "6.00".
    this._PayOnQuickGame(record, JSON.stringify(order));
  }

  private _PayOnQuickGame(record: Purchase, orderInfo: QuickGamePayment["orderInfo"]): void {
    const success = untilRestart(() => this._OnPaid(record));
    shell.quickGame?.pay?.({ orderInfo, success, fail() {}, cancel() {} });
  }
}

/** The user's WeChat id in the WeChat mini games; undefined elsewhere. */
function weixinOpenId(): string | undefined {
  const { loginsdk, weixin_mini_login } = g_game.net;
  // A mini game sign-in takes precedence over the id in `weixin_mini_login`, which may be absent.
  return loginsdk instanceof NetClientWXMiniGame ? loginsdk.GetOpenId() : weixin_mini_login?.openid;
}

/**
 * These fields go into both the order and the payment, and are read afresh for each.
 */
type XiaomiUserData = Pick<XiaomiOrder, "displayName" | "appAccountId" | "session">;

/** The data for a payment in the Xiaomi quick game; undefined elsewhere. */
function xiaomiUserData({ product }: Purchase): XiaomiUserData | undefined {
  const { loginsdk } = g_game.net;
  if (!(loginsdk instanceof NetClientXiaoMiQuickGame)) return undefined;
  return {
    displayName: TR(product.name_key),
    appAccountId: loginsdk.GetOpenId(),
    session: loginsdk.GetSession(),
  };
}

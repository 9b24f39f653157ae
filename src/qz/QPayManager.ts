/*
 * Sends payment requests to two servers: platform orders and coin requests go to the centre
 * through _ToPlatform, SDK and store orders to the account service through _ToAccount. Both pass
 * the caller's handler through _Ends, which joins the network layer's separate success and failure
 * callbacks into one PayHandler and drops replies after a reset. CommitHuaweiPurchase stands
 * apart, as it posts a form directly and reports a plain boolean. A handler may thus run later,
 * not at all after a reset, or at once if there is no account client.
 */
import { http } from "../engine";
import { DeviceInfo } from "../game/DeviceInfo";
import { type ESdkPayway, GAME_PLATFORM } from "../game/GameEnum";
import { g_game } from "../game/globals";
import type { ServiceFailure, ServiceSuccess } from "../net/NetClientCommon";
import { NetMessageSDK, type ServiceValue } from "../net/NetMessageSDK";
import { EServiceCode, type ServiceData, type ServiceState } from "../net/serviceReply";
import type { CPurchaseProduct } from "./data/shop/CPurchaseProduct";
import { FEN_PER_YUAN } from "./purchase/money";
import type { OrderInfo, StorePurchase } from "./purchase/Purchase";
import type { QNetManager } from "./QNetManager";

/** Receives the reply to a payment request, and a `failure` if the request did not succeed. */
export type PayHandler = (data: ServiceData, failure?: ServiceState) => void;

export interface OrderRequest {
  gameOrderId: string;
  callbackInfo: string;
  product: CPurchaseProduct;
  /** What the centre needs for an order on this channel; may be empty. */
  param: string;
}

const PAYWAY_IOS = 0;
const PAYWAY_OTHER = 1;
const VIRPAY_RETRY_MS = 3000;
const HUAWEI_PATIENCE_MS = 15_000;
const HUAWEI_NOTIFY_PATH = "/callback/huawei/huawei_client_notify.aspx";
const NO_PARAMS = { param1: "", param2: "" };

/** `g_game.net.pay_mgr`: the payment requests to the platform centre and the account service. */
export class QPayManager {
  /**
   * Nothing here clears this flag again, so a manager that has been reset stays silent for good.
   */
  private _reset = false;

  constructor(private readonly _net: QNetManager) {}

  /** Ignores all replies from now on. */
  OnGameResert(): void {
    this._reset = true;
  }

  Create88Order(order: OrderRequest, handler: PayHandler, masked: boolean): void {
    const message = new NetMessageSDK("/createorder.aspx", "zvid.user.buildorder", {
      gameorderid: order.gameOrderId,
      userid: this._net.zvuid,
      payway: DeviceInfo.instance.IsIOS() ? PAYWAY_IOS : PAYWAY_OTHER,
      amount: order.product.GetPriceFen(),
      product_id: order.product.product_id,
      role_id: g_game.mgr_role_info.role_id,
      custominfo: order.callbackInfo,
    });
    // The amount above is in fen, and this field gives the number of fen in a yuan: 6 yuan go out
    // as an amount of 600 with a multiple of 100.
    message.setData("amount_multiple", FEN_PER_YUAN, true);
    message.setData("param", order.param, true);
    message.masked = masked;
    this._ToPlatform(message, handler);
  }

  /** Spends the user's coins on an order. Repeated until the centre answers. */
  WeixinVirPay(openid: string, orderid: string, handler: PayHandler): void {
    const data = { openid, orderid, sessionkey: "" };
    const message = new NetMessageSDK("/weixin_virpay.aspx", "zvid.weixin.virpay", data);
    message.masked = false;
    // Only NoReply leads to another attempt, 3000 ms later and with the same order id; any other
    // failure goes to the handler. After a reset, _Ends no longer calls this function, which also
    // ends the repetition.
    this._ToPlatform(message, (reply, failure) => {
      if (failure?.code !== EServiceCode.NoReply) handler(reply, failure);
      else
        g_game.timer.Once(VIRPAY_RETRY_MS, this, () => this.WeixinVirPay(openid, orderid, handler));
    });
  }

  BuildSdkOrder(orderId: string, tableId: number, yuan: number, handler: PayHandler): void {
    // The fee is in yuan and sent as text, whereas Create88Order sends fen. An empty userid is
    // never sent: without an own account, _ToAccount reports NoReply before it builds a message.
    const data = {
      userid: this._net.own_account?.uid ?? "",
      productid: tableId,
      total_fee: String(yuan),
      gameorderid: orderId,
      callbackinfo: orderId,
      ...NO_PARAMS,
    };
    this._ToAccount("/buildOrder.aspx", "zvid.user.buildorder", data, handler);
  }

  PaySdkOrder(orderid: string, payway: ESdkPayway, handler: PayHandler): void {
    const data = { orderid, payway, ...NO_PARAMS };
    this._ToAccount("/payorder.aspx", "zvid.user.payorder", data, handler);
  }

  SendIOSPurchaseToVerifyServer(
    purchase: StorePurchase,
    order: OrderInfo,
    handler: PayHandler,
  ): void {
    // Spaces become "+" as in form encoding. That stays unambiguous because encodeURIComponent has
    // already turned a real plus into %2B: "a b+c" becomes "a+b%2Bc". For a purchase named
    // "coins", param2 is "EncodeBase64$$$coins".
    const data = {
      chargeinfo: encodeURIComponent(purchase.purchasedata).replaceAll("%20", "+"),
      orderid: order.callbackinfo,
      param1: String(order.totalfee),
      param2: ["EncodeBase64", purchase.name].join("$$$"),
      platformid: GAME_PLATFORM,
      roleid: order.roleid,
      serverid: 0,
    };
    this._ToAccount("/iosRechargeOrderByDic.aspx", "zvid.order.iosrecharge", data, handler, false);
  }

  SendGooglePurchaseToVerifyServer(
    purchase: StorePurchase,
    order: OrderInfo,
    handler: PayHandler,
  ): void {
    // Unlike in the iOS request, spaces in the purchase data stay %20 here.
    const data = {
      productid: purchase.name,
      googlesign: purchase.sign,
      purchasedata: encodeURIComponent(purchase.purchasedata),
      callbackinfo: order.callbackinfo,
      roleid: order.roleid,
      userid: order.userid,
      totalfee: order.totalfee,
      amount_info: order.amount_info,
      ...NO_PARAMS,
    };
    this._ToAccount("/ggrechargeorder.aspx", "zvid.order.ggrecharge", data, handler, false);
  }

  QueryVirualCoin(sdkuid: string, handler: PayHandler): void {
    const data = { sdkuid, ...NO_PARAMS };
    const message = new NetMessageSDK("/virual_coin_query.aspx", "zvid.virual_coin.query", data);
    this._ToPlatform(message, handler);
  }

  PayVirualCoin(sdkuid: string, orderid: string, param1: string, handler: PayHandler): void {
    const data = { sdkuid, orderid, param1, param2: "" };
    const message = new NetMessageSDK("/virual_coin_pay.aspx", "zvid.virual_coin.pay", data);
    this._ToPlatform(message, handler);
  }

  /** Reports a payment to the centre. The form isn't encoded, as the centre wouldn't decode it. */
  CommitHuaweiPurchase({ purchasedata, sign }: StorePurchase, done: (ok: boolean) => void): void {
    const { url, urls } = this._net.zvconfig.zvCenter;
    http.send(
      {
        url: (this._net.use_https ? urls : url) + HUAWEI_NOTIFY_PATH,
        headers: { "Content-Type": "application/x-www-form-urlencoded" },
        body: `data=${purchasedata}&sign=${sign}`,
        repeatFor: HUAWEI_PATIENCE_MS,
      },
      (result) => {
        // Success takes both a good HTTP result and a body that is exactly "success"; any other
        // text counts as a failed report.
        if (!this._reset) done(result.ok && result.text() === "success");
      },
    );
  }

  private _ToPlatform(message: NetMessageSDK, handler: PayHandler): void {
    this._net.zv_platform.SendPlatform(message, ...this._Ends(handler));
  }

  /**
   * Without an account client, the handler gets NoReply before this method returns, so callers
   * must have their own state ready before they call.
   */
  private _ToAccount(
    path: string,
    service: string,
    data: Record<string, ServiceValue>,
    handler: PayHandler,
    masked = true,
  ): void {
    const client = this._net.own_account?.zv_sdk;
    if (!client) {
      handler({}, { code: EServiceCode.NoReply, msg: "no zvsdk!!!" });
      return;
    }
    const message = new NetMessageSDK(path, service, data);
    message.masked = masked;
    // Sorting comes after the last field is in; a field added below this line would be out of
    // order.
    message.sortKeys();
    client.SendSDK(message, ...this._Ends(handler));
  }

  /**
   * Returns the success callback first and the failure callback second, in the order in which the
   * send methods take them. The failure callback receives the state before the data, so it swaps
   * them for the handler and puts an empty object in place of absent data. Both go through the
   * same check of the reset flag.
   */
  private _Ends(handler: PayHandler): [ServiceSuccess, ServiceFailure] {
    const answer: PayHandler = (data, failure) => {
      if (!this._reset) handler(data, failure);
    };
    return [answer, (state, data = {}) => answer(data, state)];
  }
}

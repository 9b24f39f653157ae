/*
 * Plays the stores and payment services in a purchase. "/centre/createorder.aspx" gives an order
 * of the game server its `platformId`, by which the later steps find it. Payment comes as a
 * receipt, through `redeem`, or as coins from the shared purse, through `spendCoins`. Both end in
 * `settle`, which only notes when the game server will hear of it; the goods are granted after
 * that, in the orders module. Huawei's notification is handled apart, because it is a form and not
 * signed JSON.
 */
import { EChannel, ESdkPayway } from "../../src/game/GameEnum";
import { textOf } from "../../src/net/serviceReply";
import { kolpCoinsOf } from "../../src/qz/purchase/money";
import { parseJsonObject } from "../../src/utils/common_func";
import { type Feature, Refusal, refuse, SERVER_FAILURE } from "../feature";
import { type Order, orderAtPlatform, orders, productOf, settle } from "../shop/orders";
import { type Moment, worldState } from "../world/state";
import { jsonServices, md5 } from "./jsonServices";

const RECEIPT_REJECTED = 20;
const TOO_FEW_COINS = 1004;
const HUAWEI_NOTIFY_PATH = "/centre/callback/huawei/huawei_client_notify.aspx";

/** The coins at the platforms that have their own. All users spend from this one purse. */
export const platformPurse = worldState("platformPurse", () => ({
  coins: 1000,
  /** Coins that have been bought but haven't arrived yet. */
  coming: [] as { time: number; coins: number }[],
}));

/** The purse with all that has come by now. */
function openPurse(at: Moment) {
  const purse = platformPurse(at);
  // This test and the filter below are exact opposites, so each delivery is added once. At time
  // 100, coins due at 100 are added and dropped from the list, and those due at 101 stay.
  for (const { time, coins } of purse.coming) if (time <= at.now) purse.coins += coins;
  purse.coming = purse.coming.filter(({ time }) => time > at.now);
  return purse;
}

/** There is no store here to check a receipt, so any is accepted, but for one order only. */
function redeem(at: Moment, order: Order, storeId: unknown, proof: unknown): object {
  const receipt = md5(textOf(proof));
  // The order itself is left out, so a store may report the same receipt for it again; `settle`
  // ignores the repetition.
  const isSpent = orders(at).some((other) => other !== order && other.receipt === receipt);
  if (!proof || isSpent || storeId !== order.storeId) refuse(RECEIPT_REJECTED, "bad receipt");
  order.receipt = receipt;
  settle(at, order);
  return {};
}

/** Returns whether the order is paid now. */
function spendCoins(at: Moment, order: Order): boolean {
  const purse = openPurse(at);
  const price = kolpCoinsOf(productOf(order.storeId).USD);
  // `order.isPaid` would be too late here: it is set only when the game server has heard of the
  // payment, and a request repeated before that would be charged twice.
  const isPaid = order.heardAt !== undefined;
  if (isPaid || purse.coins < price) return isPaid;
  purse.coins -= price;
  settle(at, order);
  return true;
}

/** The form's values are not encoded, and `data` may hold any character. */
function commitHuaweiPurchase(form: string, at: Moment): string {
  // The greedy match runs to the last "&sign=", so the data may contain that text itself: from
  // `data={"a":"&sign=b"}&sign=c` it takes `{"a":"&sign=b"}`.
  const purchase = parseJsonObject(/^data=(.*)&sign=[^&]+$/s.exec(form)?.[1]);
  const payload = parseJsonObject(textOf(purchase?.developerPayload));
  try {
    // If the form had no readable payload, the id is undefined. That matches no order, and the
    // answer is "failure".
    const order = orderAtPlatform(at, payload?.callbackinfo);
    redeem(at, order, purchase?.productId, purchase?.purchaseToken);
    return "success";
  } catch (error) {
    if (error instanceof Refusal) return "failure";
    throw error;
  }
}

const services = jsonServices({
  "/centre/createorder.aspx": ({ data, game }, at) => {
    const order = orders(at).find(({ id }) => id === data.gameorderid);
    if (
      !order ||
      order.storeId !== data.product_id ||
      productOf(order.storeId).USD !== data.amount
    ) {
      refuse(SERVER_FAILURE, "the order does not match");
    }
    // Derived from the game server's id, so a repeated request gets the same one: order "123" is
    // "9123" here.
    order.platformId = `9${order.id}`;
    const signature = md5(order.platformId);
    const sign =
      game.channelid === EChannel.Vivo ? `${order.platformId}$$$${signature}` : signature;
    return { gameorderid: order.id, orderid: order.platformId, sign };
  },

  "/centre/weixin_virpay.aspx": ({ data }, at) => {
    if (!data.openid) refuse(SERVER_FAILURE, "no open id");
    if (!spendCoins(at, orderAtPlatform(at, data.orderid))) refuse(TOO_FEW_COINS, "too few coins");
    return {};
  },

  "/centre/virual_coin_query.aspx": (_, at) => ({ balance: openPurse(at).coins }),

  "/centre/virual_coin_pay.aspx": ({ data, game }, at) => {
    const isPaid = spendCoins(at, orderAtPlatform(at, data.orderid));
    // On this one channel a shortage is a normal reply with "1004" in `param1`; on the others it
    // is a refusal with that code.
    if (!isPaid && game.channelid !== EChannel.YYBGame) refuse(TOO_FEW_COINS, "too few coins");
    return { param1: String(isPaid ? 0 : TOO_FEW_COINS), param2: "" };
  },

  "/account/buildOrder.aspx": ({ data }, at) => ({
    orderid: orderAtPlatform(at, data.gameorderid).platformId,
    paywaystatus: [
      { payway: ESdkPayway.Alipay, isopen: 0, desc: "暂未开放" },
      { payway: ESdkPayway.WeChat, isopen: 1, desc: "" },
    ],
  }),

  "/account/payorder.aspx": ({ data }, at) => {
    // The default only satisfies the type, since `orderAtPlatform` finds no order without a
    // platform id.
    const { platformId = "" } = orderAtPlatform(at, data.orderid);
    return {
      appid: "wx-app",
      partner: "wx-partner",
      param1: md5(`nonce ${platformId}`),
      param2: `${platformId}@(${at.now}`,
      signdata: md5(platformId),
    };
  },

  "/account/iosRechargeOrderByDic.aspx": ({ data }, at) => {
    // The store's id is the second part: "a$$$b" gives "b". Without a separator it is undefined,
    // and `redeem` refuses it.
    const storeId = String(data.param2).split("$$$")[1];
    return redeem(at, orderAtPlatform(at, data.orderid), storeId, data.chargeinfo);
  },

  "/account/ggrechargeorder.aspx": ({ data }, at) =>
    redeem(at, orderAtPlatform(at, data.callbackinfo), data.productid, data.purchasedata),
});

/** The part of the platform centre and of the account service in a purchase. */
export const payments: Feature = {
  serve(path, request, at) {
    if (path !== HUAWEI_NOTIFY_PATH) return services?.(path, request, at);
    return { status: 200, body: commitHuaweiPurchase(new TextDecoder().decode(request.body), at) };
  },
};

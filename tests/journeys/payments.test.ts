import { describe, expect, it, vi } from "vitest";
import { Application } from "../../src/game/Application";
import { readServiceReply } from "../../src/net/serviceReply";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { notePayment } from "../../src/qz/purchase/keptPayments";
import { ERechargeType } from "../../src/qz/QGameEnum";
import type { Answer, NativeBridge } from "../../src/shell";
import { env } from "../../src/utils/env";
import { platformPurse } from "../../standin/services/payments";
import { orders } from "../../standin/shop/orders";
import { g_game, minutes, seconds, type TestGame, TR } from "../harness";
import { type FakeHost, kolpWeb, later, plainWeb, weixinMiniGame } from "../hosts";
import * as stores from "../hosts/stores";
import { GARBLED, STORE_PRICE, type Till, TOKEN_PREFIX } from "../hosts/Till";
import { required } from "../support/required";
import { sentTo } from "../support/sentTo";
import {
  awaitMail,
  buy,
  enter,
  goShopping,
  NOTHING,
  ONE_PACK,
  openShop,
  PACK,
  PACK_DIAMONDS,
} from "../support/shopping";

/**
 * Builds the host for one case around the till that the test controls. Cases whose host takes no
 * till, such as plainWeb and kolpWeb, wrap it in a function that ignores the argument.
 */
type Store = (till: Till) => FakeHost;

const UNREADABLE = "recharge_unreadable_reply";
/**
 * The repeat count of a fault, for an outage that passes. Tests of an outage without end use
 * Infinity instead.
 */
const OUTAGE = 3;
const IOS_CHECK = "/iosRechargeOrderByDic.aspx";
const GOOGLE_CHECK = "/ggrechargeorder.aspx";
const HUAWEI_COMMIT = "/huawei_client_notify.aspx";

const xiaomi: Store = (till) => stores.quickGameWithPay(till, "xiaomi");
const vivo: Store = (till) => stores.quickGameWithPay(till, "vivo");

/**
 * Changes the live bridge object in place instead of replacing it, so code that already holds the
 * object sees the new methods too. Object.assign also copies undefined, which is how the tests
 * imitate a shell that lacks a method.
 */
function changeBridge(game: TestGame, changes: NativeBridge): void {
  Object.assign(required(game.host.globals.nativeBridge), changes);
}

/**
 * Makes a bridge method that always gives the same reply. Objects are sent as JSON but strings go
 * out unchanged, so unreadable text can be sent as well. The method takes the callback as its
 * first argument; where the bridge passes something before it, the caller has to wrap this.
 */
function answers(reply: object | string) {
  const text = typeof reply === "string" ? reply : JSON.stringify(reply);
  return (answer: Answer) => later(() => answer(text));
}

/** Has a service answer with this data in place of its own. */
function serviceAnswers(game: TestGame, path: string, change: (data: object) => object): void {
  game.backend.server = (request) => {
    const reply = game.standin.handle(request);
    // Replies that are not objects have no body to rewrite and pass through as they are, like
    // those of other paths.
    if (!request.url.endsWith(path) || typeof reply !== "object") return reply;
    const { state, data } = readServiceReply(reply.body);
    // The state is kept, so a refusal remains a refusal. Absent data becomes an empty object, so
    // that a change can spread it without a check.
    return { status: 200, body: JSON.stringify({ state, data: change(data ?? {}) }) };
  };
}

/** The purchase has ended: no mask is left, and this text (or language key) is shown, or none. */
async function expectEnding(game: TestGame, text?: string): Promise<void> {
  // A known language key is compared in its translation, anything else literally, such as a
  // message that comes from a service. Undefined stays undefined and then demands that there is no
  // box.
  const shown = text && g_game.language.HasText(text) ? TR(text) : text;
  expect([game.box()?.content, game.masks()]).toEqual([shown, []]);
  // Closes the box that was just checked, so that a test can go on to its next purchase. Without a
  // text there is nothing to close.
  if (text) await game.answer();
}

describe("a purchase", () => {
  // The texts are the boxes expected after a failed and after an unreadable answer. Where one is
  // left out, the purchase has to end without any box.
  it.each<[string, Store, { failed?: string; garbled?: string }]>([
    ["the App Store", stores.appStore, { garbled: UNREADABLE }],
    ["the App Store in the web shell", stores.appStoreInWebShell, { garbled: UNREADABLE }],
    ["the App Store on an older shell", stores.olderAppStore, { garbled: UNREADABLE }],
    ["Google Play", stores.googlePlay, { garbled: UNREADABLE }],
    ["Google Play in the web shell", stores.googlePlayInWebShell, { garbled: UNREADABLE }],
    ["Huawei", stores.huawei, { failed: "网络连接异常", garbled: UNREADABLE }],
    ["Huawei on an older shell", stores.olderHuawei, {}],
    ["UC", stores.uc, {}],
    ["YingYongBao", stores.yingYongBao, { failed: "拉起支付参数错误", garbled: UNREADABLE }],
    ["YingYongBao on an older shell", stores.olderYingYongBao, {}],
    ["the WeChat app", stores.wechatApp, { failed: "未知错误:7", garbled: UNREADABLE }],
    ["the WeChat mini game with a WeChat account", stores.weixinByCode, {}],
    [
      "the WeChat mini game with one of our own accounts",
      (till) => stores.weixinWithMidas(till),
      {},
    ],
    ["Xiaomi", xiaomi, {}],
    ["Vivo", vivo, {}],
  ])(
    "grants one pack within seconds when paid at %s, and nothing when cancelled or failed",
    async (_, store, boxes) => {
      const { game, till, granted } = await goShopping(store);
      // With an empty purse, a pack that is paid for in coins can't be settled from a balance and
      // has to go through the till.
      platformPurse(game.standin.at()).coins = 0;
      till.coinDelay = 0;
      const mishaps = [
        ["cancel", undefined],
        ["fail", boxes.failed],
        ["garble", boxes.garbled],
      ] as const;
      // All mishaps happen in the same game as the payment that follows, so the test also shows
      // that a failed attempt leaves nothing behind that blocks the next one.
      for (const [outcome, box] of mishaps) {
        till.outcome = outcome;
        await buy(game);
        await expectEnding(game, box);
      }
      // Every mishap got as far as the store, with exactly one request each, and still nothing was
      // granted.
      expect([till.requests.length, granted()]).toEqual([mishaps.length, NOTHING]);

      till.outcome = "pay";
      // Taps and then waits a fixed ten seconds, so a pack that arrives only through some slower
      // retry fails the test.
      await game.tap(`${PACK}/img_bg`);
      await game.wait(seconds(10));
      expect(game.box()?.content).toContain(String(PACK_DIAMONDS));
      await game.answer();
      // Leaves time for a repeated claim or a late message. Either would show here, as a box or as
      // more than one pack.
      await game.skip(minutes(2));
      await expectEnding(game);
      expect([granted(), till.charges, till.owned]).toEqual([ONE_PACK, 1, []]);
      // Receipts and session keys must stay out of the log. The last alternative finds the key
      // "pay 1" both as plain text and URL-encoded, as "pay%201".
      expect(game.log.join()).not.toMatch(/secret|xiaomi-session|pay(%20| )1/);
    },
  );

  it.each<[string, Store, string]>([
    ["the plain web page", () => plainWeb(), "problem_pay_unavailable"],
    ["Oppo", (till) => stores.quickGameWithPay(till, "oppo"), "problem_pay_unavailable"],
    ["the WeChat mini game on iOS", () => weixinMiniGame("ios"), "h5_ios_rechage_tip"],
  ])("cannot be paid on %s", async (_, store, box) => {
    const { game, granted } = await goShopping(store);
    await buy(game);
    await expectEnding(game, box);
    expect(granted()).toEqual(NOTHING);
  });

  // A step is either a command of the game server or the path of a web service. The WeChat app
  // serves for all rows because its purchase passes through all five steps; in each row the till
  // must not have been asked for anything.
  it.each([
    ["the game server refuses the order", Command.Recharge, "error_code_4207"],
    [
      "the platform centre refuses the order",
      "/createorder.aspx",
      "_OnCreate88OrderResp : refused",
    ],
    [
      "the game server refuses the order that the platform centre has created",
      Command.ClientOrderNotice,
      "error_code_4207",
    ],
    ["the account service refuses the order", "/buildOrder.aspx", "_OnBuildSdkOrderResp : refused"],
    [
      "the account service refuses to open the payment",
      "/payorder.aspx",
      "_OnPaySdkOrderResp : refused",
    ],
  ])("stops before the payment when %s", async (_, step, box) => {
    const { game, till } = await goShopping(stores.wechatApp, { allowErrors: ["Code=4207"] });
    game.standin.faults.add(step, { code: 4207 });
    await buy(game);
    await expectEnding(game, box);
    expect(till.requests).toEqual([]);
  });

  it("ends without a charge when only the service for orders is down", async () => {
    const { game, till } = await goShopping(stores.wechatApp);
    // The fault never ends, so no number of repeated attempts can get the order through. The test
    // then waits for the box itself, however long the game keeps trying.
    game.standin.faults.add("/createorder.aspx", "unreachable", Number.POSITIVE_INFINITY);
    await game.tap(`${PACK}/img_bg`);
    await game.until(() => game.box());
    await expectEnding(game, "_OnCreate88OrderResp : ????");
    expect(till.requests).toEqual([]);
  });

  // The object in each row is laid over the data of an otherwise normal reply, so only the named
  // field is wrong. For WeChat the entry with payway 5 decides: if the list lacks it, a general
  // message appears; if it is there with isopen 0, its desc is shown exactly as sent, "[b]"
  // included.
  it.each<[string, string, object, Store, string]>([
    ["the order has no id", "/createorder.aspx", { orderid: "" }, stores.uc, UNREADABLE],
    [
      "the game's own id for the order is not a number",
      "/createorder.aspx",
      { gameorderid: "A-1" },
      stores.uc,
      "Network_disconnected_Tips1",
    ],
    [
      "Vivo's order cannot be read",
      "/createorder.aspx",
      { sign: "1$$$" },
      vivo,
      "problem_pay_vivo",
    ],
    [
      "WeChat is not among the ways to pay",
      "/buildOrder.aspx",
      { paywaystatus: [{ payway: 1, isopen: 1 }] },
      stores.wechatApp,
      "problem_pay_way",
    ],
    [
      "payments by WeChat are closed",
      "/buildOrder.aspx",
      { paywaystatus: [{ payway: 5, isopen: 0, desc: "[b]shut" }] },
      stores.wechatApp,
      "[b]shut",
    ],
    [
      "the balance of coins is not a number",
      "/virual_coin_query.aspx",
      { balance: "many" },
      () => kolpWeb(),
      UNREADABLE,
    ],
  ])("stops before the payment when %s", async (_, path, change, store, box) => {
    const { game, till } = await goShopping(store, { allowErrors: ["was not sent", "Code=-1"] });
    serviceAnswers(game, path, (data) => ({ ...data, ...change }));
    await buy(game);
    await expectEnding(game, box);
    expect(till.requests).toEqual([]);
  });

  // The largest signed 32-bit integer is 2147483647, so 2 ** 31 is one too many, and 1.5 is no
  // integer at all. The order can't be sent then, but the user must still get a box instead of a
  // mask that stays.
  it.each([2 ** 31, 1.5])(
    "ends in an error when the number of the chosen item is %d, which is not a 32-bit integer",
    async (param1) => {
      const { game } = await goShopping(stores.uc, { allowErrors: ["was not sent", "Code=-1"] });
      const { mgr_recharge } = g_game;
      const product = mgr_recharge.GetProductByType(ERechargeType.Gold);
      mgr_recharge.SendBuyProduct(product, param1);
      await game.settle();
      await expectEnding(game, "Network_disconnected_Tips1");
      expect(orders(game.standin.at())).toEqual([]);
    },
  );

  it("blocks the screen until its mail comes, and shows no message if the store answers only after that", async () => {
    const { game, till } = await goShopping(xiaomi);
    // Keeps the till's own handler for paid orders and puts a recorder in its place. The store
    // thus reports success at once, while the services learn of the payment only when the test
    // calls the handler. It is called apart from its till, so it must work without "this".
    const { onOrderPaid } = till;
    const paidOrders: string[] = [];
    till.onOrderPaid = (orderId) => paidOrders.push(orderId);
    await buy(game);
    expect(game.masks()).toEqual(["_OpenPayOrder3rd"]);
    onOrderPaid(paidOrders[0]);
    await awaitMail(game);
    await expectEnding(game, "recharge_by_mail");
    await awaitMail(game);
    await game.answer();

    // Now the order of events is reversed: the store's answer is caught and held back while the
    // payment is already announced to the services.
    const endings: (() => void)[] = [];
    till.deliver = (ending) => endings.push(ending);
    await buy(game);
    // Index 1 is the order of this second purchase; the first one in this test is at 0.
    onOrderPaid(required(orders(game.standin.at())[1].platformId));
    await awaitMail(game);
    await game.answer();
    // The store answers after the mail has been delivered and its box closed. Another box now
    // would tell the user to wait for something he already has.
    endings[0]();
    await expectEnding(game);
  });

  it("is claimed only once from an older App Store that is slow to settle it", async () => {
    const { game, till } = await goShopping(stores.olderAppStore);
    // The purchase stays owned at the store, since consuming it does nothing. A game that claims
    // whatever the store still lists would send more than one check.
    till.consume = () => {};
    await buy(game);
    expect(sentTo(game, IOS_CHECK)).toHaveLength(1);
  });

  it("lets the user go on when its mail is late", async () => {
    const { game, till } = await goShopping(xiaomi);
    // The services never hear of the payment, so no mail can come. The mask has to give way to the
    // message within twenty seconds.
    till.onOrderPaid = () => {};
    await buy(game);
    await game.skip(seconds(20));
    await expectEnding(game, "recharge_by_mail");
  });

  it("lets the user go on when the WeChat app never answers", async () => {
    const { game, till } = await goShopping(stores.wechatApp);
    // The app is opened but never reports back, so only the game's own time limit can lift the
    // mask that is checked below.
    till.outcome = "leave";
    await buy(game);
    expect(game.masks()).toEqual(["StartRecharge"]);
    await game.skip(minutes(3));
    await expectEnding(game);
  });

  it.each([
    ["the App Store", stores.appStore],
    ["Google Play", stores.googlePlay],
  ])("at %s can be tried again when the store never answers", async (_, store) => {
    const { game, till, granted } = await goShopping(store);
    const endings: (() => void)[] = [];
    // Collects the store's answers without giving them, so each entry stands for a payment sheet
    // that is still open.
    till.deliver = (ending) => endings.push(ending);
    await buy(game);
    await game.skip(minutes(3));
    await expectEnding(game);
    await buy(game);
    // The second purchase has reached the store as well and blocks the screen again, so the one
    // that was given up no longer counts as in progress.
    expect([endings.length, game.masks()]).toEqual([2, ["StartRecharge"]]);

    // In the end the user has paid on the sheet that was given up.
    await game.skip(minutes(3));
    // By now the game has given up both sheets. The answer to the first still has to lead to one
    // charge and one pack.
    endings[0]();
    await awaitMail(game);
    await game.answer();
    expect([granted(), till.charges]).toEqual([ONE_PACK, 1]);
  });

  it("is granted when the store answers only after a restart", async () => {
    const { game, till, granted } = await goShopping(stores.appStore);
    const endings: (() => void)[] = [];
    till.deliver = (ending) => endings.push(ending);
    await buy(game);
    // The till lives outside the game and survives the restart, so its held answer reaches a game
    // that has not begun this purchase since it started.
    Application.Restart();
    await enter(game);
    expect(granted()).toEqual(NOTHING);
    endings[0]();
    await game.until(() => game.box());
    expect(granted()).toEqual(ONE_PACK);
  });
});

describe("receipts", () => {
  it.each([
    ["the App Store", stores.appStore, IOS_CHECK],
    ["an older App Store shell", stores.olderAppStore, IOS_CHECK],
    ["Google Play", stores.googlePlay, GOOGLE_CHECK],
  ])(
    "of %s are kept when checking them fails, and discarded when they are found invalid: then even a one-time offer can be bought again",
    async (_, store, path) => {
      const { game, till, granted } = await goShopping(store, {
        allowErrors: ["Error Code:3 Msg:refused"],
      });
      // Code 3 gives no verdict, so the receipt is kept: the store still counts the purchase as
      // owned and the pack's name carries the mark "[!]".
      game.standin.faults.add(path, { code: 3 });
      await buy(game);
      await expectEnding(game, "recharge_by_mail");
      expect(till.owned).toHaveLength(1);
      expect(game.text(`${PACK}/lb_name`)).toBe("[!]A few diamonds");

      // Code 20 is a verdict that the receipt is invalid. This tap makes no new charge but checks
      // the kept receipt again, after which the purchase is no longer owned and the mark is gone.
      game.standin.faults.add(path, { code: 20 });
      await buy(game);
      await expectEnding(game, "Recharge_failed_notice2");
      expect(game.text(`${PACK}/lb_name`)).toBe("A few diamonds");
      expect([till.owned, granted()]).toEqual([[], NOTHING]);

      const fund = g_game.mgr_recharge.GetProductByType(ERechargeType.FUND);
      game.standin.faults.add(path, { code: 20 });
      // The counts start at 2 because the two taps above led to a single charge. The fault is used
      // up by the fund's first receipt, which is discarded; the second is charged as number 3 and
      // granted, which makes one mail in all. If the discarded receipt still counted as a
      // purchase, there would be no third charge.
      for (const charges of [2, 3]) {
        g_game.mgr_recharge.SendBuyProduct(fund);
        await awaitMail(game);
        expect(till.charges).toBe(charges);
        await game.answer();
      }
      expect(granted().mails).toBe(1);
      expect(game.log.join()).not.toContain("secret");
    },
  );

  it("of one product take turns, so that one without a verdict doesn't hold up the other", async () => {
    const { game, granted } = await goShopping(stores.appStore, {
      allowErrors: ["Error Code:3 Msg:refused"],
    });
    const [product] = g_game.mgr_recharge.GetProductsArrayByType(ERechargeType.Diamond);
    for (const payload of ["first", "second"])
      notePayment({ name: product.product_id, sign: "", purchasedata: payload, payload });
    // The quoted payload serves as the key of the fault, so each receipt has its own: "first"
    // fails forever, "second" only once. A queue that kept retrying its oldest entry would never
    // get to "second", and no mail would come.
    game.standin.faults.add('"first"', { code: 3 }, Number.POSITIVE_INFINITY);
    game.standin.faults.add('"second"', { code: 3 });
    await game.wait(minutes(3));
    expect(granted().mails).toBe(1);
  });

  it("are claimed even if the product is no longer sold", async () => {
    const { game, granted } = await goShopping(stores.appStore, {
      allowErrors: ["Error Code:3 Msg:refused"],
    });
    game.standin.faults.add(IOS_CHECK, { code: 3 });
    await buy(game);
    await expectEnding(game, "recharge_by_mail");
    // Comes after the purchase, so the receipt is already kept when its product can no longer be
    // found. The later claim has to do without the product's data.
    vi.spyOn(g_game.mgr_recharge, "GetProductByStoreId").mockReturnValue(undefined);
    await game.skip(minutes(1));
    await awaitMail(game);
    expect(granted().server).toBe(PACK_DIAMONDS);
  });

  // The same token is encoded differently for each service: its space becomes "+" for the App
  // Store but "%20" for Google Play, while "+" and "&" become "%2B" and "%26" in both. Types
  // matter too: the amount is the string "600" in param1 but the number 600 in totalfee.
  it.each<[string, Store, string, object]>([
    [
      "the App Store",
      stores.appStore,
      IOS_CHECK,
      {
        chargeinfo: "secret+token%2B%261",
        param1: "600",
        param2: "EncodeBase64$$$com.hardwoodclub.ios.diamond_01",
        platformid: 88,
        serverid: 0,
      },
    ],
    [
      "Google Play",
      stores.googlePlay,
      GOOGLE_CHECK,
      {
        purchasedata: "secret%20token%2B%261",
        googlesign: "signed",
        totalfee: 600,
        amount_info: STORE_PRICE,
      },
    ],
    [
      "YingYongBao",
      stores.yingYongBao,
      "/virual_coin_pay.aspx",
      { sdkuid: "qq-1", param1: "openid=qq-1&openkey=pay%201&pf=pf&pfkey=k&type=1" },
    ],
  ])(
    "of %s are sent in the format that the service for them expects",
    async (_, store, path, fields) => {
      const { game } = await goShopping(store);
      await buy(game);
      // Matching against an array of one also demands that exactly one such request was sent.
      expect(sentTo(game, path)).toMatchObject([fields]);
    },
  );
});

// The stand-in takes fields in any order and overlooks most that are missing; the services may not.
it.each<[string, Store, string]>([
  [
    "/createorder.aspx",
    stores.uc,
    "gameorderid userid payway amount product_id role_id custominfo amount_multiple param",
  ],
  ["/weixin_virpay.aspx", stores.weixinByCode, "openid orderid sessionkey"],
  [
    "/buildOrder.aspx",
    stores.wechatApp,
    "userid productid total_fee gameorderid callbackinfo param1 param2",
  ],
  ["/payorder.aspx", stores.wechatApp, "orderid payway param1 param2"],
  [IOS_CHECK, stores.appStore, "chargeinfo orderid param1 param2 platformid roleid serverid"],
  [
    GOOGLE_CHECK,
    stores.googlePlay,
    "productid googlesign purchasedata callbackinfo roleid userid totalfee amount_info param1 param2",
  ],
  ["/virual_coin_query.aspx", () => kolpWeb(), "sdkuid param1 param2"],
  ["/virual_coin_pay.aspx", stores.yingYongBao, "sdkuid orderid param1 param2"],
])("a request to %s has all its fields, in the expected order", async (path, store, fields) => {
  const { game } = await goShopping(store);
  await buy(game);
  // Joining the names checks presence and order at once; an additional field fails the test as
  // well.
  expect(Object.keys(sentTo(game, path)[0]).join(" ")).toBe(fields);
});

describe("the payment request to the store", () => {
  // Ids and signatures are matched by form only: digits that begin with 99, and 32 lower-case
  // hexadecimal digits.
  const ORDER = expect.stringMatching(/^99\d+$/);
  const SIGN = expect.stringMatching(/^[\da-f]{32}$/);

  // Stores want the same price in different forms: "6" for UC, "6.00" for Huawei and Vivo, 600 for
  // Xiaomi. The platform centre gets 600 in every case, together with a param that depends on the
  // store.
  it.each<[string, Store, unknown[], unknown]>([
    ["UC", stores.uc, [ORDER, "uc-account", "6", ORDER, SIGN], "uc-account"],
    [
      "Huawei",
      stores.olderHuawei,
      ["几颗钻石", "6.00", SIGN, ORDER],
      expect.stringContaining('"amount":"6.00"'),
    ],
    [
      "YingYongBao",
      stores.olderYingYongBao,
      [{ product_id: "1", product_price: "6", coin_name: "2", ext: ORDER, sign: SIGN }],
      "",
    ],
    ["Midas", stores.weixinByCode, [{ offerId: env.midasOfferId, buyQuantity: 600, env: 0 }], ""],
    [
      "Xiaomi",
      xiaomi,
      [{ appAccountId: "7001", cpUserInfo: ORDER, feeValue: 600, sign: SIGN }],
      expect.stringContaining('"session":"xiaomi-session"'),
    ],
    ["Vivo", vivo, [{ orderAmount: "6.00", vivoOrderNumber: ORDER, vivoSignature: SIGN }], ""],
  ])("has the fields that %s expects", async (_, store, request, param) => {
    const { game, till } = await goShopping(store);
    await buy(game);
    // Arguments given by position must agree in number, whereas an object among them may have more
    // fields than are listed here.
    expect(till.requests).toMatchObject([request]);
    expect(sentTo(game, "/createorder.aspx")).toMatchObject([{ amount: 600, param }]);
  });

  // In "id@x(12(34" the part before "@" is the id, and the time is what stands between the first
  // and second "(", so 12; the 34 is dropped. Without "@" nothing is cut off, so "id(12" is the id
  // as a whole and still yields the time 12.
  it.each([
    [
      "takes the id and time from WeChat's answer, and ignores further text",
      "id@x(12(34",
      "id",
      "12",
    ],
    ["takes the whole of WeChat's answer as the id if it has no @", "id(12", "id(12", "12"],
    ["contains no time if WeChat's answer has none", "id", "id", undefined],
  ])("%s", async (_, param2, prepayId, timeStamp) => {
    const { game, till } = await goShopping(stores.wechatApp);
    serviceAnswers(game, "/payorder.aspx", (data) => ({ ...data, param2 }));
    // Cancelling is enough here, since the till records the request whatever the outcome.
    till.outcome = "cancel";
    await buy(game);
    expect(till.requests).toEqual([
      ["wx-app", "wx-partner", prepayId, SIGN, timeStamp, "Sign=WXPay", SIGN, ""],
    ]);
  });
});

describe("the App Store", () => {
  it("sells nothing until it knows the price, and ignores prices that answer another query", async () => {
    // The bridge is changed while the host is being built, because the shop is already open when
    // goShopping returns and the prices would have been asked for by then.
    const { game, till } = await goShopping((till) => {
      const host = stores.appStore(till);
      const list = [{ name: "com.hardwoodclub.ios.diamond_01", Price: "$1" }];
      Object.assign(required(host.globals.nativeBridge), {
        // The list does contain the right product, but its tag belongs to another query. The price
        // label must therefore stay empty, and without a price no purchase may reach the store.
        IapCommitQueryProductInfo: (_: string, answer: Answer) =>
          answers({ tag: "other", list })(answer),
      });
      return host;
    });
    await buy(game);
    await expectEnding(game);
    expect([game.text(`${PACK}/lb_price`), till.requests]).toEqual(["", []]);
  });

  it("refuses a second purchase while one is in progress", async () => {
    const { game, till, granted } = await goShopping(stores.appStore);
    const endings: (() => void)[] = [];
    till.deliver = (ending) => endings.push(ending);
    await game.tap(`${PACK}/img_bg`);
    // Calls the manager directly, so that its own refusal is tested and not just the mask that
    // covers the shop. The till must still have seen only one purchase.
    g_game.mgr_recharge.SendBuyProduct(g_game.mgr_recharge.GetProductByType(ERechargeType.Gold));
    expect([game.masks(), endings.length]).toEqual([["StartRecharge"], 1]);
    endings[0]();
    await awaitMail(game);
    expect(granted()).toEqual(ONE_PACK);
  });

  it("on an older shell also delivers a purchase whose payment doesn't name its order", async () => {
    const { game, till, granted } = await goShopping(stores.olderAppStore);
    const charge = till.charge.bind(till);
    // Passes on the store id alone and drops the other arguments, so the payment carries nothing
    // that leads back to an order.
    till.charge = (storeId) => charge(storeId);
    await buy(game);
    await game.answer();
    expect(granted()).toEqual(ONE_PACK);

    // A charge without any purchase in the game. It is found as owned after the reload and must be
    // delivered too, which makes the second mail.
    till.charge("com.hardwoodclub.ios.diamond_01");
    await game.reload();
    await awaitMail(game);
    await game.answer();
    expect([granted().mails, till.owned]).toEqual([2, []]);
  });

  it("lets the user go on until a parent approves the payment, and then delivers the pack", async () => {
    const { game, till, granted } = await goShopping(stores.appStore);
    till.outcome = "defer";
    await buy(game);
    await expectEnding(game, "recharge_by_mail");
    // The approval arrives when the purchase has long ended on the screen, so the delivery can't
    // depend on a purchase in progress.
    till.approve();
    await awaitMail(game);
    await game.answer();
    expect([granted(), till.owned]).toEqual([ONE_PACK, []]);
  });

  it("on an older shell ends a purchase with an error when its list of payments cannot be read", async () => {
    const { game } = await goShopping(stores.olderAppStore);
    changeBridge(game, { IosGetPurchaseList: answers(GARBLED) });
    await buy(game);
    await expectEnding(game, UNREADABLE);
  });
});

it("buying a product that Google Play counts as already owned ends in an error if the shell cannot list it", async () => {
  const { game, till } = await goShopping(stores.googlePlay);
  // The shell now has no way to list owned purchases, so the game can't get hold of the receipt
  // for the charge below and has to end with an error.
  changeBridge(game, { QueryPurchases2: undefined });
  const packs = g_game.mgr_recharge.GetProductsArrayByType(ERechargeType.Diamond);
  till.charge(required(packs.at(-1)).product_id);
  await buy(game);
  await expectEnding(game, "Recharge_failed_notice2");
});

describe("Google Play", () => {
  it("delivers a pack that it has charged for although it reported an error, and can't charge again until then", async () => {
    const { game, till, granted } = await goShopping(stores.googlePlay);
    const packs = g_game.mgr_recharge.GetProductsArrayByType(ERechargeType.Diamond);
    till.outcome = "fail";
    // The account is charged before the reported failure is passed on, so the store says "fail"
    // and yet owns a purchase.
    till.deliver = (ending) => {
      till.charge(required(packs.at(-1)).product_id);
      later(ending);
    };
    await game.tap(`${PACK}/img_bg`);
    // The mask shows that the game is already claiming a receipt, although the store's answer was
    // an error.
    expect(game.masks()).toEqual(["SubmitReceipt"]);
    await awaitMail(game);
    await game.answer();
    expect([granted(), till.owned]).toEqual([ONE_PACK, []]);
  });

  it("delivers what was paid for as the game ended, even if it doesn't tell its prices at first", async () => {
    const { game, till, granted } = await goShopping(stores.googlePlay);
    till.outcome = "vanish";
    await buy(game);
    let queries = 0;
    const price = JSON.stringify({ Price: STORE_PRICE });
    changeBridge(game, {
      // Only counts the queries. A price is given once there has been more than one, so after the
      // first query the game still gets an empty text and has to ask again by itself.
      CommitQueryProductInfo: () => queries++,
      GetProductInfo: () => (queries > 1 ? price : ""),
    });
    await game.reload();
    await game.skip(minutes(1));
    await awaitMail(game);
    await game.answer();
    expect(granted()).toEqual(ONE_PACK);
  });
});

describe("Huawei", () => {
  it("delivers the pack of an earlier payment instead of charging again, and sends its receipt as unencoded form data", async () => {
    const { game, till, granted } = await goShopping(stores.huawei);
    // Both attempts in the loop fail: first the claim after the payment, then the claim that
    // another tap sets off. The third gets through, and the till has still seen only one request
    // for payment.
    game.standin.faults.add(HUAWEI_COMMIT, { code: 7 }, 2);
    for (const _attempt of ["the payment", "another tap"]) {
      await game.tap(`${PACK}/img_bg`);
      await expectEnding(game, "recharge_by_mail");
    }
    await buy(game);
    expect([granted(), till.requests.length, till.owned]).toEqual([ONE_PACK, 1, []]);
    const form = new TextDecoder().decode(
      game.backend.requests.find(({ url }) => url.endsWith(HUAWEI_COMMIT))?.body,
    );
    // The braces and the "+" and "=" of the signature must arrive as they are; with URL encoding
    // the end would read "a%2Bb%3D".
    expect(form).toMatch(/^data=\{"productId".*\}&sign=a\+b=$/);
    expect(form).toContain(TOKEN_PREFIX);
  });

  it("sells nothing that is still owned, but doesn't block the user, on a shell that cannot mark purchases as consumed", async () => {
    const { game, granted } = await goShopping(stores.huawei);
    // The purchase can't be consumed and stays owned after its pack is delivered. The second
    // attempt then has to end without a box, a mask or another pack.
    changeBridge(game, { ConsumeHWOwnedPurchase: undefined });
    await buy(game);
    await game.answer();
    await buy(game);
    await expectEnding(game);
    expect(granted()).toEqual(ONE_PACK);
  });

  // Here code tells whether the request itself worked, and errcode what the store made of it. With
  // code 0, errcode 60053 counts as already consumed and the sale goes on. With code 4 the same
  // errcode means nothing, and the message shows only the 4 instead of a pair such as "0-5".
  it.each<[string, object, string | undefined]>([
    [
      "sells a product again if its old purchase turns out to be consumed",
      { code: 0, errcode: 60053 },
      undefined,
    ],
    [
      "sells nothing if the product's old purchase cannot be consumed",
      { code: 0, errcode: 5 },
      "清理旧订单出现错误(0-5)",
    ],
    [
      "sells nothing if the request to consume an old purchase fails",
      { code: 4, errcode: 60053 },
      "清理旧订单出现错误(4)",
    ],
  ])("%s", async (_, reply, box) => {
    const { game, till } = await goShopping(stores.huawei);
    // Puts an old purchase in the way, which has to be cleared before the same product can be sold
    // again. Cancelling afterwards keeps the test to one question: was the store asked for a
    // payment or not?
    till.charge("hardwood.diamond_01");
    till.outcome = "cancel";
    changeBridge(game, { ConsumeHWOwnedPurchase: (_, answer) => answers(reply)(answer) });
    await buy(game);
    await expectEnding(game, box);
    expect(till.requests).toHaveLength(box ? 0 : 1);
  });

  it("sells nothing after the start until the store has listed earlier purchases or a few minutes have passed", async () => {
    const { game, till } = await goShopping(stores.huawei);
    // The store never answers the request for earlier purchases, so after the reload the game
    // can't know whether something is still owned.
    changeBridge(game, { GetHWOwnedPurchases: () => {} });
    await game.reload();
    await openShop(game);
    await buy(game);
    await expectEnding(game, "支付系统正在初始化，请稍后重试。");
    await game.skip(minutes(3));
    changeBridge(game, { GetHWOwnedPurchases: answers({ code: 0, errcode: 0, arr: [] }) });
    await buy(game);
    await game.answer();
    expect(till.charges).toBe(1);
  });
});

describe("platform coins", () => {
  it("are spent on the host platform only if the user agrees, and must be bought first if there are too few", async () => {
    const { game, granted } = await goShopping(() => kolpWeb());
    const purse = platformPurse(game.standin.at());
    // The pack costs 60 coins, so 59 is one too few and the box leads to the host's page for
    // buying coins.
    purse.coins = 59;
    await buy(game);
    expect([game.box()?.content, game.masks()]).toEqual([TR("rechage_kolp_tip", 59, 60), []]);
    await game.answer();
    expect(game.host.page.navigations).toEqual([`kolptiyu://mykolpcoin?appid=${env.kolpAppId}`]);

    // Exactly enough. The purse is not filled again below, so neither the cancelled nor the
    // refused attempt may cost a coin, or the last purchase could not be paid.
    purse.coins = 60;
    await buy(game);
    await game.answer("cancel");
    await expectEnding(game);

    game.standin.faults.add("/virual_coin_pay.aspx", { code: 9 });
    await buy(game);
    await game.answer();
    await expectEnding(game, "_OnPayVirualCoinResp : refused");
    expect(granted()).toEqual(NOTHING);

    // The coins are spent, but the answer gets lost.
    game.standin.faults.add("/virual_coin_pay.aspx", "lost", OUTAGE);
    await buy(game);
    await game.answer();
    // Leaves time for the attempts whose answers are lost and for one that gets through. The
    // repeats must not be treated as new purchases: there is one pack, and the purse goes from 60
    // to 0.
    await game.wait(seconds(40));
    expect(game.box()?.content).toMatch(/120$/);
    await game.answer();
    expect([granted(), purse.coins]).toEqual([ONE_PACK, 0]);
  });

  // The reply replaces the data entirely. The message is param2 followed by param1 in brackets, as
  // in "busy(7)"; with neither, a general text is used and "-" stands for the code. The code 1018
  // has a text of its own.
  it.each([
    [
      "asks the user to sign in again if his sign-in is invalid",
      { param1: "1018" },
      "登录状态错误，请重新登录再试一次",
    ],
    ["shows the store's own message", { param1: "7", param2: "busy" }, "busy(7)"],
    ["shows a general message if the store gives none", {}, "扣款失败(-)"],
  ])("when YingYongBao refuses to spend them, the game %s", async (_, reply, box) => {
    const { game } = await goShopping(stores.yingYongBao);
    platformPurse(game.standin.at()).coins = 0;
    serviceAnswers(game, "/virual_coin_pay.aspx", () => reply);
    await buy(game);
    await expectEnding(game, box);
  });

  it("when YingYongBao spends them but its answer is lost, the user gets his pack, not a message to wait for it", async () => {
    const { game } = await goShopping(stores.yingYongBao);
    platformPurse(game.standin.at()).coins = 60;
    // No answer ever arrives, so the game learns of its success only from the delivery. That has
    // to end the purchase, mask included, before any message to wait for the mail appears.
    game.standin.faults.add("/virual_coin_pay.aspx", "lost", Number.POSITIVE_INFINITY);
    await game.tap(`${PACK}/img_bg`);
    await game.wait(minutes(1));
    expect([game.box()?.content, game.masks()]).toEqual([expect.stringMatching(/120$/), []]);
  });

  it("bought in the WeChat mini game pay for the pack as soon as the platform centre can be reached again", async () => {
    const { game, granted } = await goShopping(stores.weixinByCode);
    game.standin.faults.add("/weixin_virpay.aspx", "unreachable", 2 * OUTAGE);
    await game.tap(`${PACK}/img_bg`);
    // The coins are bought at this point but can't be spent, so the purchase has to stay open with
    // its mask. The fault covers 2 * 3 = 6 attempts, and the pack must come within twelve seconds.
    expect([granted(), game.masks()]).toEqual([
      NOTHING,
      expect.arrayContaining(["_OpenPayOrder3rd"]),
    ]);
    await game.wait(seconds(12));
    expect(granted()).toEqual(ONE_PACK);
  });
});

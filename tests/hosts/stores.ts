/*
 * Gives hosts a shop for the various payment channels, with the money and purchases kept in a
 * `Till` that the test holds. A purchase normally goes to `till.present`, which notes the request
 * and runs the ending for the current outcome; that ending takes the money and answers in the
 * store's format. Some stores keep purchases in `till.owned` until they are consumed, while others
 * report a paid order or coins through the till's callbacks. As the till is separate from the
 * host, a new host on the same till still finds the old purchases.
 */
import { clock } from "../../src/engine";
import { EChannel } from "../../src/game/GameEnum";
import { FEN_PER_YUAN } from "../../src/qz/purchase/money";
import type { Answer, NativeBridge, WebShellBridge } from "../../src/shell";
import { env } from "../../src/utils/env";
import type { FakeHost } from "./FakeHost";
import { later } from "./later";
import { quickGame, weixinMiniGame } from "./miniGames";
import { nativeShell } from "./nativeShell";
import { base64, type Charge, GARBLED, STORE_PRICE, sayer, type Till } from "./Till";
import { webShell } from "./webShell";

const PRICE_INFO = JSON.stringify({ Price: STORE_PRICE });
const GLOBAL_PACKAGE = "com.vorasti.orv";
const YYB_PACKAGE = "com.tencent.tmgp.tobrelgame.yfko";

/** A build marked for review. Of a Chinese store's builds, only such a one lets users in. */
export function reviewBuild(packageName: string, bridge: NativeBridge): FakeHost {
  return nativeShell({ packageName, bridge, appStrings: { tishenVersion: env.reviewMarker } });
}

/**
 * The reply is fixed when this is called, so replies that depend on the till are built anew inside
 * each operation.
 */
function answering(reply: object) {
  return (answer: Answer) => later(() => sayer(answer)(reply));
}

/** How soon after a launch the App Store reports, whether or not the page listens. */
const LAUNCH_MS = 300;

/**
 * Shared by two App Store hosts, which differ in how `notify` reaches the page. `answer` only
 * tells how the purchase call went; the payment itself is reported through `notify`, with state 0
 * for begun, 1 for paid, 2 for cancelled or refused and 4 for deferred.
 */
function iapOperations(till: Till, notify: (text: string) => void) {
  const listed = new Set<string>();
  const update = (transaction_state: number, storeId: string, token = "") =>
    sayer((text = "") => notify(text))({
      transaction_list: [
        { transaction_state, product_identifier: storeId, transaction_identifier: token },
      ],
      app_receipt: token,
    });
  return {
    add: (storeId: string) => listed.add(storeId),
    query(tag: string, answer: Answer) {
      // `listed` is a set, so a product that was added twice appears once.
      answering({ tag, list: [...listed].map((name) => ({ name, Price: STORE_PRICE })) })(answer);
    },
    /** Reports the payments that haven't been consumed: only once a launch. */
    launch: () =>
      clock.once(LAUNCH_MS, {}, () => {
        // Read when the timer fires, so a purchase consumed before then is not reported. `consume`
        // replaces the array instead of changing it, so a listener may consume while this loop
        // runs.
        for (const { storeId, token } of till.owned) update(1, storeId, token);
      }),
    buy(storeId: string, payload: string, answer: Answer) {
      // Sent whatever the outcome. With "leave", which has no ending here, it is the only thing
      // the page hears.
      later(() => update(0, storeId));
      till.present([storeId, payload], {
        pay() {
          sayer(answer)({ code: 0 });
          update(1, storeId, till.charge(storeId).token);
        },
        // The money is taken but nothing is reported, so the purchase stays owned until the next
        // `launch` brings it up.
        vanish: () => till.charge(storeId),
        cancel: () => update(2, storeId),
        fail: () => sayer(answer)({ code: 3 }),
        garble: () => notify(GARBLED),
        // Takes no money yet. The test decides later: `till.approve` charges and reports state 1,
        // and `till.refuse` reports state 2 without a charge.
        defer() {
          update(4, storeId);
          till.approve = () => update(1, storeId, till.charge(storeId).token);
          till.refuse = () => update(2, storeId);
        },
      });
    },
  };
}

export function appStore(till: Till): FakeHost {
  // May refer to `host` before it is declared, because the function runs only once the host is in
  // use.
  const iap = iapOperations(till, (text) =>
    host.globals.nativeBridge?.OnIapUpdatedTransactions?.(base64(text)),
  );
  const bridge: NativeBridge = {
    AddQueryProductInfo: iap.add,
    IapCommitQueryProductInfo: iap.query,
    IapPurchaseProduct: iap.buy,
    IapConsumeItem: (id) => till.consume(id),
  };
  const host = nativeShell({ system: "ios", bridge });
  host.onLaunch = () => {
    // A newly opened page has no handler yet. If it sets none before the launch report is due, the
    // optional call drops the report.
    delete host.globals.nativeBridge?.OnIapUpdatedTransactions;
    iap.launch();
  };
  return host;
}

export function appStoreInWebShell(till: Till): FakeHost {
  let listener: Answer = () => {};
  // The arrow reads `listener` anew for each report. Passing the variable itself would bind the
  // empty function for good.
  const iap = iapOperations(till, (text) => listener(text));
  const bridge: WebShellBridge = {
    Iap_AddNeedQuerySku: iap.add,
    Iap_QueryAllSku: iap.query,
    Iap_PurchaseProduct: iap.buy,
    Iap_ConsumeItem: (id) => till.consume(id),
    Iap_SetUpdatedTransactionsListener: (next) => {
      listener = next;
    },
  };
  const host = webShell({ system: "ios", packageName: "com.vorasti.apporv", bridge });
  host.onLaunch = () => {
    // The old page's listener must not hear the reports that are meant for the new one.
    listener = () => {};
    iap.launch();
  };
  return host;
}

/**
 * This store has no transaction reports. A successful purchase answers without its token, which
 * the page has to fetch with `IosGetPurchaseList`.
 */
export function olderAppStore(till: Till): FakeHost {
  const listed = new Set<string>();
  const entryOf = ({ storeId, payload, token }: Charge) =>
    JSON.stringify({ name: storeId, purchasedata: payload, payload: token });
  const tellPrices = () => {
    for (const name of listed) {
      // Prices come one product per call. `data` is JSON text inside JSON text, so it has to be
      // parsed a second time.
      host.globals.nativeBridge?.OnIosProductInfo?.(
        base64(JSON.stringify({ name, data: PRICE_INFO })),
      );
    }
  };
  const bridge: NativeBridge = {
    AddQueryProductInfo: (storeId) => listed.add(storeId),
    CommitQueryProductInfo: () => later(tellPrices),
    PurchaseProduct: (storeId, payload, answer) =>
      till.present([storeId, payload], {
        pay() {
          till.charge(storeId, payload);
          // The product is named only within the message, not in a field of its own.
          sayer(answer)({ code: 0, msg: `ok prpduct_id: ${storeId} quantityy: 1` });
        },
        vanish: () => till.charge(storeId, payload),
        cancel: () => sayer(answer)({ code: 2 }),
        fail: () => sayer(answer)({ code: 3 }),
        garble: () => answer(GARBLED),
      }),
    // Each entry is JSON text of its own within the JSON list.
    IosGetPurchaseList: (answer) => answering(till.owned.map(entryOf))(answer),
    ConsumeItem: (storeId) => till.consume(storeId),
  };
  const host = nativeShell({ system: "ios", bridge });
  return host;
}

const ITEM_ALREADY_OWNED = 7;

/** Refuses to sell what is still owned, and reports it when asked for purchases. */
function google(till: Till, notify: (update: object) => void) {
  const tell = ({ storeId, token }: Charge) => {
    const purchase = { name: storeId, sign: "signed", purchasedata: token, payload: token };
    // The purchase is JSON text inside the update, so the page parses twice.
    notify({ code: 0, data: JSON.stringify(purchase) });
  };
  return {
    buy(storeId: string) {
      // Shows no sheet and notes no request. Without this check `till.charge` would hand the old
      // purchase over again as if it had just been sold.
      if (till.owns(storeId)) {
        later(() => notify({ code: ITEM_ALREADY_OWNED }));
        return;
      }
      till.present([storeId], {
        pay: () => tell(till.charge(storeId)),
        // Leaves the purchase owned without a word: the next `buy` of it is answered with code 7,
        // and `query` reports it.
        vanish: () => till.charge(storeId),
        cancel: () => notify({ code: 1 }),
        fail: () => notify({ code: 6 }),
        garble: () => notify({ code: 0, data: GARBLED }),
      });
    },
    // Each purchase comes as an update of its own, just like a fresh one. If nothing is owned, no
    // answer comes at all.
    query: () => later(() => till.owned.forEach(tell)),
  };
}

export function googlePlay(till: Till): FakeHost {
  // The handler is looked up for each update, so updates are dropped while the page has set none.
  const store = google(till, (update) =>
    host.globals.nativeBridge?.OnPurchasesUpdated?.(base64(JSON.stringify(update))),
  );
  const bridge: NativeBridge = {
    IsGoogleServicesEnabled: () => true,
    // Listing has no effect, since `GetProductInfo` quotes the same price for any product.
    AddQueryProductInfo: () => {},
    CommitQueryProductInfo: () => {},
    GetProductInfo: () => PRICE_INFO,
    PurchaseProduct2: store.buy,
    QueryPurchases2: store.query,
    ConsumeItem2: (token) => till.consume(token),
  };
  const host = nativeShell({ packageName: GLOBAL_PACKAGE, bridge });
  return host;
}

export function googlePlayInWebShell(till: Till): FakeHost {
  const listed = new Set<string>();
  let listener: (update: object) => void = () => {};
  const store = google(till, (update) => listener(update));
  const bridge: WebShellBridge = {
    GoogleGame_AddNeedQuerySku: (storeId) => listed.add(storeId),
    GoogleGame_QueryAllSku: later,
    // Here, unlike in the native shell, a product has no price until it has been added.
    GoogleGame_GetSkuDetailsInfo: (storeId) => (listed.has(storeId) ? PRICE_INFO : undefined),
    GoogleGame_Purchase: store.buy,
    GoogleGame_QueryPurchases: store.query,
    GoogleGame_ConsumeItem: (token) => till.consume(token),
    GoogleGame_SetPurchasesUpdatedListener: (next) => {
      listener = next;
    },
  };
  return webShell({ packageName: GLOBAL_PACKAGE, bridge });
}

function huaweiEdition(bridge: NativeBridge): FakeHost {
  const SignInHW = answering({ ret: true, uid: 5, token: "t" });
  // `bridge` comes last, so an edition can replace the sign-in too.
  return reviewBuild("com.vorasti.orv.huawei", { SignInHW, ...bridge });
}

export function huawei(till: Till): FakeHost {
  // `code` stays 0 even when a payment is cancelled or fails, so only `errcode` tells the endings
  // apart.
  const ok = { code: 0, errcode: 0 };
  const signed = ({ storeId, token, payload }: Charge) => ({
    data: JSON.stringify({ productId: storeId, purchaseToken: token, developerPayload: payload }),
    sign: "a+b=",
  });
  return huaweiEdition({
    GetHWOwnedPurchases: (answer) => answering({ ...ok, arr: till.owned.map(signed) })(answer),
    ConsumeHWOwnedPurchase(token, answer) {
      // Consumed before the answer goes out, so a page that asks for the list on hearing it no
      // longer finds the purchase.
      till.consume(token);
      answering(ok)(answer);
    },
    PayOnHW_Ver5: (storeId, payload, answer) =>
      till.present([storeId, payload], {
        pay: () => sayer(answer)({ ...ok, data: signed(till.charge(storeId, payload)) }),
        vanish: () => till.charge(storeId, payload),
        cancel: () => sayer(answer)({ code: 0, errcode: 60000 }),
        fail: () => sayer(answer)({ code: 0, errcode: 60005 }),
        garble: () => answer(GARBLED),
      }),
  });
}

export function olderHuawei(till: Till): FakeHost {
  return huaweiEdition({
    // The fourth argument is the order id. The page gets no answer; the payment is reported
    // through `till.onOrderPaid` alone, and outcomes other than "pay" do nothing.
    PayOnHW: (...request) => till.present(request, { pay: () => till.chargeOrder(request[3]) }),
  });
}

export function uc(till: Till): FakeHost {
  return reviewBuild("com.tobrelgame.yfko.aligames", {
    SignInUC: answering({ res: true, val: "uc-account" }),
    // As with the older Huawei payment, only the platform hears of it, but here the order id comes
    // first.
    PayOnUC: (...request) => till.present(request, { pay: () => till.chargeOrder(request[0]) }),
  });
}

export function yingYongBao(till: Till): FakeHost {
  const user = { openid: "qq-1", accessToken: "a", payToken: "pay 1", pf: "pf", pf_key: "k" };
  const signIn = answering({ ...user, flag: 0, platform: 1 });
  return reviewBuild(YYB_PACKAGE, {
    GetYybSignInData: signIn,
    SignInYyb: (_, answer) => signIn(answer),
    PayOnYyb(text, answer) {
      const info = JSON.parse(text);
      // The price may come as text, so "6" becomes 6 yuan. The coins are announced with a delay,
      // so a successful answer does not mean that they have arrived.
      const sell = () => till.sellCoins(Number(info.product_price));
      till.present([info], {
        pay() {
          sell();
          sayer(answer)({ ret: 0, payState: 0 });
        },
        vanish: sell,
        // Cancelling and failing share `ret`, and differ only in `flag`.
        cancel: () => sayer(answer)({ ret: -1, flag: 4001 }),
        fail: () => sayer(answer)({ ret: -1, flag: 4002 }),
        garble: () => answer(GARBLED),
      });
    },
  });
}

export function olderYingYongBao(till: Till): FakeHost {
  return reviewBuild(YYB_PACKAGE, {
    SignInAnySdk: answering({ uid: "u", token: "t" }),
    PayOnAnySdk(text) {
      const info = JSON.parse(text);
      // `ext` carries the order id.
      till.present([info], { pay: () => till.chargeOrder(info.ext) });
    },
  });
}

export function wechatApp(till: Till): FakeHost {
  return reviewBuild("com.vorasti.cn.orv", {
    PurchaseProduct: () => {},
    PayOnWechat(...request) {
      // Of the nine arguments, the third serves as the order id and the last is the callback.
      const [prepayId, answer] = [request[2], request[8]];
      // Leaves out the callback, so that `till.requests` holds only the payment's data.
      till.present(request.slice(0, -1), {
        pay() {
          till.chargeOrder(prepayId);
          sayer(answer)({ errcode: 0 });
        },
        cancel: () => sayer(answer)({ errcode: -2 }),
        fail: () => sayer(answer)({ errcode: 7 }),
        garble: () => answer(GARBLED),
      });
    },
  });
}

export function weixinWithMidas(till: Till, host = weixinMiniGame()): FakeHost {
  host.globals.wx = {
    ...host.globals.wx,
    // The callbacks are split off, so the noted request can be compared as plain data.
    requestMidasPayment({ success, fail, ...request }) {
      // The quantity counts fen: at 100 fen to the yuan, 600 is a sale of 6 yuan.
      const sell = () => till.sellCoins(request.buyQuantity / FEN_PER_YUAN);
      till.present([request], {
        pay() {
          sell();
          success?.();
        },
        vanish: sell,
        cancel: fail,
        fail,
      });
    },
  };
  return host;
}

/** The WeChat mini game on the channel that signs in with WeChat's own code. */
export function weixinByCode(till: Till): FakeHost {
  const host = weixinWithMidas(till);
  host.globals.yolt_force_channel = EChannel.WeiXin_MiniGame;
  return host;
}

export function quickGameWithPay(till: Till, provider: "xiaomi" | "vivo" | "oppo"): FakeHost {
  const host = quickGame(provider);
  host.globals.qg = {
    ...host.globals.qg,
    pay({ orderInfo, success, fail, cancel }) {
      // The order may come as JSON text or as an object. Both are noted as an object, so tests can
      // compare them alike.
      const order = typeof orderInfo === "string" ? JSON.parse(orderInfo) : orderInfo;
      till.present([order], {
        pay() {
          // Falls back to the second field if the first is missing: `{ vivoOrderNumber: "v1" }`
          // pays for order "v1".
          till.chargeOrder(order.cpOrderId ?? order.vivoOrderNumber);
          success?.();
        },
        cancel,
        fail,
      });
    },
  };
  return host;
}

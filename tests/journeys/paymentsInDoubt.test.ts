import { expect, it } from "vitest";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { pendingPurchases } from "../../src/qz/purchase/pendingPurchases";
import { ERechargeType } from "../../src/qz/QGameEnum";
import { platformPurse } from "../../standin/services/payments";
import { offers } from "../../standin/shop/offers";
import { orders } from "../../standin/shop/orders";
import { days, g_game, hours, minutes, seconds, type TestGame, TR } from "../harness";
import { later } from "../hosts";
import * as stores from "../hosts/stores";
import type { Till } from "../hosts/Till";
import { CLAIMING_STORES, COIN_STORES } from "../support/claimingStores";
import { expectBox } from "../support/expectBox";
import { awaitMail, buy, enter, goShopping, openShop, PACK } from "../support/shopping";

/**
 * As the limit of a fault, infinity means that the fault doesn't wear off by itself. A test that
 * wants the service back has to call faults.clear().
 */
const OUTAGE = Number.POSITIVE_INFINITY;

/**
 * includes compares rows by identity, so a row drops out only if COIN_STORES holds the very same
 * array. An equal copy would stay in.
 */
const RECEIPT_STORES = CLAIMING_STORES.filter((row) => !COIN_STORES.includes(row));
/**
 * The const assertion keeps the rows as pairs, so the callbacks get a store function and not a
 * union of string and function.
 */
const STORES_THAT_CHARGE_FIRST = [
  ["the App Store", stores.appStore],
  ["Google Play", stores.googlePlay],
] as const;

/**
 * goShopping takes a function of the till alone, so the kind of quick game has to be bound here.
 */
const xiaomi = (till: Till) => stores.quickGameWithPay(till, "xiaomi");

/**
 * The pause comes before the reload, so the old page lives through it and may still act on its own
 * timers. The new session starts only when the pause is over; a pause of 0 is simply a restart.
 */
async function comeBack(game: TestGame, pause: number, hasPaid = false): Promise<void> {
  await game.skip(pause);
  await game.reload("page");
  await enter(game, hasPaid);
  await awaitMail(game);
}

/**
 * Goes straight to the recharge manager, so the offer needn't be visible in a window. For offers
 * that let the player choose an item, param1 is his choice, which the tests find again as the
 * order's choice.
 */
async function buyKind(game: TestGame, kind: ERechargeType, param1?: number): Promise<void> {
  const { mgr_recharge } = g_game;
  const product = mgr_recharge.GetProductByType(kind);
  mgr_recharge.SendBuyProduct(product, param1);
  await awaitMail(game);
}

/**
 * An answer can bring up the next box, so this goes on until none is left. Without an open box it
 * returns at once.
 */
async function answerAll(game: TestGame): Promise<void> {
  while (game.box()) await game.answer();
}

it("the game keeps reporting a confirmed payment to the platform centre, even for days, until the centre accepts it", async () => {
  const { game, till } = await goShopping(stores.weixinByCode, { allowErrors: [/./] });
  // With an empty purse the pack can't be paid from a balance, so the till has to charge for it.
  platformPurse(game.standin.at()).coins = 0;
  game.standin.faults.add("/weixin_virpay.aspx", { code: 7 }, OUTAGE);
  await buy(game);
  await answerAll(game);
  // The fault is still in force at both logins, so the unconfirmed payment has to outlive two
  // reloads.
  for (const _day of [1, 2]) {
    await comeBack(game, days(1));
    await answerAll(game);
  }
  game.standin.faults.clear();
  // There is no reload after the outage: the running session must repeat its report by itself
  // within this minute.
  await game.skip(minutes(1));
  await awaitMail(game);
  expect(orders(game.standin.at())).toMatchObject([{ isPaid: true }]);
  expect(till.charges).toBe(1);
});

it.each(STORES_THAT_CHARGE_FIRST)(
  "if the user plays another club after a payment at %s, his purchase waits until he returns to the club that paid",
  async (_, store) => {
    const { game, till } = await goShopping(store, { allowErrors: [/./] });
    const { world } = game.standin;
    const buyer = g_game.mgr_role_info.role_id;
    // With "vanish" the store takes the money but the game gets no answer. With "leave", used
    // further down, nothing is charged until the test calls till.charge.
    till.outcome = "vanish";
    await buyKind(game, ERechargeType.SEASONAL_POTENTIAL_PLAYER, 3);
    // Puts the user into the first club that isn't the buyer. The next login then meets the same
    // store purchases with a different club.
    world.clubIdByUser[g_game.net.zvuid] = world.clubs.find(({ id }) => id !== buyer)?.id ?? "";
    await comeBack(game, hours(30));
    // Thirty hours later the store still owns the purchase and there is no order, so the wrong
    // club has neither consumed nor booked it.
    expect([till.owned.length, orders(game.standin.at())]).toEqual([1, []]);
    world.clubIdByUser[g_game.net.zvuid] = buyer;
    await comeBack(game, hours(1));
    expect(orders(game.standin.at())).toMatchObject([{ clubId: buyer, choice: 3, isPaid: true }]);
    expect(till.owned).toEqual([]);
  },
);

it("buying a product at Google Play doesn't use up another club's payment for it", async () => {
  const { game, till } = await goShopping(stores.googlePlay);
  const { world } = game.standin;
  const buyer = g_game.mgr_role_info.role_id;
  till.outcome = "leave";
  await buy(game);
  world.clubIdByUser[g_game.net.zvuid] = world.clubs.find(({ id }) => id !== buyer)?.id ?? "";
  await comeBack(game, minutes(5));
  // Only now does the payment go through.
  till.charge(String(till.requests[0][0]));
  await openShop(game);
  await buy(game);
  // The first attempt ends quietly, with the other club's payment still owned and no order made
  // from it. The next attempt is the one that gives the player the reason.
  expect([game.box(), till.owned.length, orders(game.standin.at())]).toEqual([undefined, 1, []]);
  await buy(game);
  expect(game.box()?.content).toBe(TR("recharge_other_club"));
});

it.each(RECEIPT_STORES)(
  "a purchase is not granted a second time if %s still reports it days later",
  async (_, store) => {
    const { game, till } = await goShopping(store, { allowErrors: [/./] });
    const { consume } = till;
    // The store now ignores the request to finish a purchase, and so keeps listing it. The real
    // function is kept for later in the test.
    till.consume = () => {};
    await buyKind(game, ERechargeType.FUND);
    await answerAll(game);
    expect(till.owned).toHaveLength(1);
    await comeBack(game, days(2));
    expect(game.box()).toBeUndefined();
    till.consume = consume;
    await comeBack(game, days(2));
    // Read before the last two minutes, so requests sent during them don't count. A total of 1
    // shows that finding the purchase again at two logins led to no second Recharge.
    const ordered = game.timesSent(Command.Recharge);
    await game.skip(minutes(2));
    expect([game.box(), till.owned, ordered]).toEqual([undefined, [], 1]);
  },
);

it.each(RECEIPT_STORES)(
  "while %s still lists a purchase as open, a player who taps its pack again is neither charged again nor promised a second pack",
  async (_, store, claim) => {
    const { game, till } = await goShopping(store, { allowErrors: [/./] });
    const { consume } = till;
    till.consume = () => {};
    await buy(game);
    await game.answer();
    till.consume = consume;
    game.standin.faults.add(claim, { code: 7 });
    await buy(game);
    await game.skip(seconds(20));
    // The array holds the permitted results and the box is the value looked up: either no box at
    // all, or the refusal.
    expect([undefined, TR("recharge_order_refused")]).toContain(game.box()?.content);
    expect(till.charges).toBe(1);
  },
);

it.each(COIN_STORES)(
  "during an outage, a player who abandoned a payment at %s is told that its result isn't known yet",
  async (_, store, claim) => {
    const { game, till } = await goShopping(store, { allowErrors: [/./] });
    platformPurse(game.standin.at()).coins = 0;
    till.outcome = "leave";
    await game.tap(`${PACK}/img_bg`);
    await game.skip(minutes(3));
    // The outage starts after the payment was abandoned, so it is the question about the result
    // that fails, not the order itself.
    game.standin.faults.add(claim, "unreachable", OUTAGE);
    await game.tap(`${PACK}/img_bg`);
    await game.until(() => game.box());
    expect(game.box()?.content).toBe(TR("recharge_in_doubt"));
  },
);

it.each(STORES_THAT_CHARGE_FIRST)(
  "%s charges nothing more if the first payment succeeds while the player is asked whether to pay again",
  async (_, store) => {
    const { game, till } = await goShopping(store);
    const endings: (() => void)[] = [];
    // Holds back the endings of payments, so that the test decides when the game hears of the
    // first one.
    till.deliver = (ending) => endings.push(ending);
    await buyKind(game, ERechargeType.FUND);
    await game.skip(minutes(3));
    till.deliver = later;
    await buyKind(game, ERechargeType.FUND);
    expect(game.box()?.content).toBe(TR("recharge_pay_again"));
    // The question is still unanswered at this point. The first payment must therefore be noticed
    // while its box is open, and answering afterwards must not lead to a second charge.
    endings[0]();
    await awaitMail(game);
    await answerAll(game);
    await awaitMail(game);
    await answerAll(game);
    expect([till.charges, till.owned, orders(game.standin.at()).length]).toEqual([1, [], 1]);
  },
);

it.each(COIN_STORES)(
  "coins that arrive at %s hours later don't pay for an abandoned order",
  async (_, store) => {
    const { game, till } = await goShopping(store, { allowErrors: [/./] });
    const { standin } = game;
    const purse = platformPurse(standin.at());
    // A function, because both numbers change: it gives the coins in the purse and the count of
    // paid orders at the moment of the call.
    const books = () => [purse.coins, orders(standin.at()).filter(({ isPaid }) => isPaid).length];
    purse.coins = 0;
    till.outcome = "leave";
    await game.tap(`${PACK}/img_bg`);
    await comeBack(game, minutes(1));
    await game.skip(hours(3));
    purse.coins = 60;
    await game.skip(minutes(5));
    await awaitMail(game);
    await openShop(game);
    await game.tap(`${PACK}/img_bg`);
    // The question stays unanswered. Had the abandoned order taken the late coins, the purse would
    // no longer hold 60 and a paid order would appear.
    expect([game.box()?.buttons[0], ...books()]).toEqual([TR("common_no"), 60, 0]);
    await comeBack(game, hours(30));
    expect(books()).toEqual([60, 0]);

    // This time he has paid, and the game ended before it heard so.
    purse.coins = 0;
    till.outcome = "vanish";
    await openShop(game);
    await game.tap(`${PACK}/img_bg`);
    await game.wait(seconds(15));
    await comeBack(game, hours(30), true);
    expect(books()).toEqual([0, 1]);
  },
);

it.each(COIN_STORES)(
  "an order at %s whose coins never arrived doesn't keep the player from buying again",
  async (_, store) => {
    const { game, till } = await goShopping(store);
    platformPurse(game.standin.at()).coins = 0;
    const { onTopUp } = till;
    // The till still charges, but the coins from this payment never reach the purse.
    till.onTopUp = () => {};
    await buy(game);
    till.onTopUp = onTopUp;
    await answerAll(game);
    await game.skip(minutes(11));
    await buy(game);
    expect(game.box()?.content).toBe(TR("recharge_pay_again"));
    await game.answer();
    await awaitMail(game);
    await awaitMail(game);
    const paid = orders(game.standin.at()).filter(({ isPaid }) => isPaid);
    // Two charges but one paid order: the second payment's coins cover a single order, and the
    // lost ones cover nothing.
    expect([till.charges, paid.length]).toEqual([2, 1]);
  },
);

it.each(COIN_STORES)(
  "an order at %s gets its own coins even if those of an earlier order never arrived",
  async (_, store) => {
    const { game, till } = await goShopping(store, { allowErrors: [/./] });
    const purse = platformPurse(game.standin.at());
    purse.coins = 0;
    const { onTopUp } = till;
    till.onTopUp = () => {};
    await buy(game, "recharge/box_item2");
    till.onTopUp = onTopUp;
    await answerAll(game);
    await game.skip(minutes(11));
    till.outcome = "vanish";
    await game.tap(`${PACK}/img_bg`);
    await game.wait(seconds(1));
    await comeBack(game, minutes(11), true);
    // The orders come in the order of purchase: the first stays unpaid, and the second gets the
    // coins of its own payment.
    const paid = orders(game.standin.at()).map(({ isPaid }) => isPaid);
    expect([till.charges, paid, purse.coins]).toEqual([2, [false, true], 0]);
  },
);

it.each(COIN_STORES)(
  "a player who pays for a pack twice at %s gets it twice, even if his coins arrive an hour later",
  async (_, store) => {
    const { game, till } = await goShopping(store, { allowErrors: [/./] });
    const purse = platformPurse(game.standin.at());
    purse.coins = 0;
    till.coinDelay = 3600;
    // Each round lasts about half a minute against a coin delay of 3600 seconds, so the second
    // payment is made while the first one's coins are still on their way.
    for (const outcome of ["vanish", "pay"] as const) {
      till.outcome = outcome;
      await openShop(game);
      await game.tap(`${PACK}/img_bg`);
      await game.wait(seconds(30));
      await comeBack(game, 0);
    }
    await game.skip(hours(26));
    await awaitMail(game);
    await answerAll(game);
    await comeBack(game, 0, true);
    const paid = orders(game.standin.at()).filter(({ isPaid }) => isPaid);
    expect([till.charges, paid.length, purse.coins]).toEqual([2, 2, 0]);
  },
);

it("payments that are never confirmed don't pile up on the device", async () => {
  const { game, till } = await goShopping(stores.uc);
  till.outcome = "leave";
  for (let day = 0; day < 4; day++) {
    await buy(game);
    await game.skip(days(2));
  }
  // The purchases are made on days 0, 2, 4 and 6 and counted on day 8, when they are 8, 6, 4 and 2
  // days old. Two of the four are left.
  expect(pendingPurchases()).toHaveLength(2);
});

it("a purchase that a parent approves a day later still brings the item that the player had chosen", async () => {
  const { game, till } = await goShopping(stores.appStore);
  till.outcome = "defer";
  await buyKind(game, ERechargeType.SEASONAL_POTENTIAL_PLAYER, 3);
  await comeBack(game, hours(26));
  // Taken from the till before the second purchase, so that it surely belongs to the first. The
  // cancelled purchase then asks for item 2, which must not replace the remembered 3.
  const { approve } = till;
  till.outcome = "cancel";
  await buyKind(game, ERechargeType.SEASONAL_POTENTIAL_PLAYER, 2);
  await game.answer();
  await awaitMail(game);
  approve();
  await awaitMail(game);
  expect(orders(game.standin.at())).toMatchObject([{ choice: 3, isPaid: true }]);
});

it("a player who bought last season's gift bag can buy the new one without being asked whether he has already paid", async () => {
  const { game, till } = await goShopping(xiaomi);
  await buyKind(game, ERechargeType.SEASONAL_POTENTIAL_PLAYER, 3);
  await answerAll(game);
  game.standin.at().club.mails = [];
  offers(game.standin.at()).bought = [];
  await comeBack(game, days(1));
  // Moves the start of the season past yesterday's purchase, which therefore no longer counts
  // against the new bag.
  g_game.mgr_role_info.curSessionStartTime = g_game.GetServerTime();
  await buyKind(game, ERechargeType.SEASONAL_POTENTIAL_PLAYER, 3);
  expect(till.charges).toBe(2);
});

it("a player whose payment is confirmed is told to expect its mail, not asked to pay again", async () => {
  const { game, till } = await goShopping(xiaomi);
  // The store takes the money, but its notice of the paid order is dropped.
  till.onOrderPaid = () => {};
  await buyKind(game, ERechargeType.FUND);
  await comeBack(game, days(2));
  await buyKind(game, ERechargeType.FUND);
  expect([game.box()?.content, till.charges]).toEqual([TR("recharge_by_mail"), 1]);
});

it("after a cancelled payment in a quick game, the player can buy again without being asked whether he has already paid", async () => {
  const { game, till } = await goShopping(xiaomi);
  till.outcome = "cancel";
  for (const _attempt of [1, 2]) {
    await buyKind(game, ERechargeType.FUND);
    expect(game.box()).toBeUndefined();
  }
  expect(till.requests).toHaveLength(2);
});

it("if Huawei's shell answers a request twice, the player is still asked to pay only once", async () => {
  const { game, till } = await goShopping(stores.huawei);
  const bridge = game.host.globals.nativeBridge;
  // Read before the replacement, which would otherwise call itself. It is later called without the
  // bridge as its receiver.
  const ask = bridge?.GetHWOwnedPurchases;
  Object.assign(bridge ?? {}, {
    GetHWOwnedPurchases(answer: () => void) {
      ask?.(answer);
      ask?.(answer);
    },
  });
  await buy(game);
  expect([till.requests.length, till.charges]).toEqual([1, 1]);
});

it("a player whose payment at Huawei isn't confirmed yet is told to expect a mail, even if the mail for an earlier payment has just come", async () => {
  const { game, till } = await goShopping(stores.huawei, { allowErrors: [/./] });
  till.outcome = "vanish";
  await buy(game);
  await game.skip(minutes(4));
  till.outcome = "pay";
  // Decided anew for each request. The vanished payment is charge 1, so its notice passes; once
  // the next payment raises the count to 2, the notice is refused with code 7.
  game.standin.faults.decide = (_, path) =>
    till.charges > 1 && path.endsWith("/huawei_client_notify.aspx") ? { code: 7 } : undefined;
  await buy(game);
  expect(game.box()?.content).toMatch(/120/);
  await game.answer();
  await expectBox(game, TR("recharge_by_mail"));
  await buy(game);
  expect([game.box()?.content, till.charges]).toEqual([TR("recharge_by_mail"), 2]);
});

it("a one-time offer is not sold again when Huawei finds that it was already paid", async () => {
  const { game, till } = await goShopping(stores.huawei);
  till.outcome = "vanish";
  await buyKind(game, ERechargeType.FUND);
  await game.skip(minutes(4));
  await buyKind(game, ERechargeType.FUND);
  expect(game.box()?.content).toBe(TR("recharge_pay_again"));
  await game.answer();
  // The player agreed to pay again, yet the earlier purchase is found and consumed instead. The
  // count of Recharge requests therefore stays at 1.
  expect([game.box()?.content, till.owned]).toEqual([TR("recharge_by_mail"), []]);
  expect(game.timesSent(Command.Recharge)).toBe(1);
});

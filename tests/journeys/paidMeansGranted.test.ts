import { describe, expect, it } from "vitest";
import { DAY } from "../../content/facts/season";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { ERechargeType } from "../../src/qz/QGameEnum";
import { STORAGE_KEY_PREFIX } from "../../src/storage/Store";
import type { Fault } from "../../standin/Faults";
import { offers, seasonBagEnd } from "../../standin/shop/offers";
import { orders } from "../../standin/shop/orders";
import { g_game, hours, minutes, seconds, type TestGame, TR } from "../harness";
import { later } from "../hosts";
import * as stores from "../hosts/stores";
import type { Outcome } from "../hosts/Till";
import { changeReplies } from "../support/changeReplies";
import { CLAIMING_STORES } from "../support/claimingStores";
import { required } from "../support/required";
import { awaitMail, buy, enter, goShopping, openShop, PACK } from "../support/shopping";

const FAULTS: Fault[] = ["timeout", "cut", { code: 7 }];
const SHEET_ENDINGS: Outcome[] = ["pay", "cancel", "leave", "vanish", "garble"];
const STEPS_BEFORE_CLAIM = [Command.Recharge, "/createorder.aspx", Command.ClientOrderNotice];
const SEASON_BAG = ERechargeType.SEASONAL_POTENTIAL_PLAYER;
/**
 * Infinite, so that a fault added with it lasts until faults.clear().
 */
const OUTAGE = Number.POSITIVE_INFINITY;

async function restart(game: TestGame): Promise<void> {
  await game.reload("page");
  await enter(game);
}

/**
 * Sends the request without waiting, which the quick taps further down need; buyKind waits as
 * well. For the season's bag, param1 is the player chosen and comes back as the order's choice.
 */
function buyNow(kind: ERechargeType, param1?: number): void {
  g_game.mgr_recharge.SendBuyProduct(g_game.mgr_recharge.GetProductByType(kind), param1);
}

async function buyKind(game: TestGame, kind: ERechargeType, param1?: number): Promise<void> {
  buyNow(kind, param1);
  await awaitMail(game);
}

const rivalOf = ({ standin }: TestGame) =>
  required(standin.world.clubs.find(({ id }) => id !== g_game.mgr_role_info.role_id)).id;

/**
 * Points the same user id at another club and signs in again on the same device, so purchases that
 * the first club left pending there meet a different club.
 */
async function playAs(game: TestGame, clubId: string): Promise<void> {
  game.standin.world.clubIdByUser[g_game.net.zvuid] = clubId;
  await restart(game);
}

/** Plays on long enough for pending purchases to be claimed, and for their mails to come. */
async function playOn(game: TestGame): Promise<void> {
  for (let turn = 0; turn < 5; turn++) {
    await awaitMail(game);
    while (game.box()) await game.answer();
  }
}

it.each(CLAIMING_STORES)(
  "each payment at %s brings exactly one pack, whatever goes wrong",
  { timeout: minutes(3) },
  async (...row) => {
    const [, store, claim] = row;
    const { game, till, granted } = await goShopping(store, { allowErrors: [/./] });

    /** Taps a product while something is wrong, and then plays on as if nothing had happened. */
    async function attempt(mishap: unknown, isRestarted = true): Promise<void> {
      await openShop(game);
      await game.tap(`${PACK}/img_bg`);
      await awaitMail(game);
      // The mishap lasts through the tap and the wait. Only then are the faults cleared and the
      // sheet set back to paying, so the claim is retried under normal conditions.
      game.standin.faults.clear();
      till.outcome = "pay";
      if (isRestarted) await restart(game);
      else await game.wait(minutes(1));
      await playOn(game);
      const { server, client, mails } = granted();
      const outcome = { mails, owned: till.owned, masks: game.masks() };
      // till.charges is a running total, so an attempt that charges nothing must add no mail
      // either, and one that charges must add exactly one. The empty masks list means that nothing
      // is left covering the screen.
      const expected = { mails: till.charges, owned: [], masks: [] };
      // mishap stands on both sides only to name the case when the comparison fails.
      expect({ mishap, ...outcome }).toEqual({ mishap, ...expected });
      expect(client).toBe(server);
    }

    for (const outcome of SHEET_ENDINGS) {
      till.outcome = outcome;
      await attempt(outcome);
    }
    // Nobody knows whether the last sheet was paid, and the service's answer cannot be read.
    game.standin.faults.add(claim, "cut", OUTAGE);
    await attempt("two doubts");
    for (const fault of FAULTS) {
      for (const step of STEPS_BEFORE_CLAIM) {
        game.standin.faults.add(step, fault, OUTAGE);
        await attempt([step, fault]);
      }
      // The claim breaks only when the store hands over its result, so requests to the same
      // endpoint before the payment still succeed.
      till.deliver = (ending) => {
        game.standin.faults.add(claim, fault, OUTAGE);
        later(ending);
      };
      await attempt([claim, fault]);
      await attempt([claim, fault, "without a restart"], false);
      // Back to plain delivery, or the earlier steps of the next fault would meet a broken claim
      // as well.
      till.deliver = later;
    }
    // With three faults this is 2 + 2 * 3 = 8. Without a lower bound the test would also pass if
    // no attempt ever charged, as 0 mails equal 0 charges.
    expect(till.charges).toBeGreaterThanOrEqual(2 + 2 * FAULTS.length);
  },
);

type Payer = [payment: string, ...(typeof CLAIMING_STORES)[number], outcome: Outcome];

it.each<Payer>([
  ...CLAIMING_STORES.map((row): Payer => ["a payment", ...row, "pay"]),
  ["an unconfirmed payment", "Huawei", stores.huawei, "/huawei_client_notify.aspx", "vanish"],
])(
  "%s at %s during an outage is explained to the user, and brings one pack afterwards",
  async (...row) => {
    const [, , store, claim, outcome] = row;
    const { game, till, granted } = await goShopping(store, { allowErrors: [/./] });
    till.outcome = outcome;
    till.deliver = (ending) => {
      game.standin.faults.add(claim, { code: 7 }, OUTAGE);
      later(ending);
    };
    // After a completed payment the first tap shows no box and only the second is answered with
    // the message; when the sheet has vanished, both are. undefined passes through answer &&
    // TR(answer) and so matches the absence of a box.
    const answers = [outcome === "pay" ? "recharge_by_mail" : undefined, "recharge_by_mail"];
    for (const answer of answers) {
      await game.tap(`${PACK}/img_bg`);
      await game.wait(seconds(15));
      expect(game.box()?.content).toBe(answer && TR(answer));
      if (answer) await game.answer();
      // After this time, the game no longer waits for a store.
      await game.skip(minutes(3));
    }
    game.standin.faults.clear();
    await playOn(game);
    expect([till.charges, granted().mails, till.owned]).toEqual([1, 1, []]);
  },
);

it.each([
  ["three packs", ERechargeType.Diamond, 3],
  ["only one growth fund, and leave the other two unused", ERechargeType.FUND, 1],
])("three payments approved together for one product grant %s", async (_, kind, count) => {
  const { game, till, granted } = await goShopping(stores.appStore, { allowErrors: [/Code:7/] });
  const storeId = g_game.mgr_recharge.GetProductsArrayByType(kind)[0].product_id;
  // The payments are placed with the store directly, as if approved outside the game: same
  // product, different tokens.
  till.owned = ["first", "second", "third"].map((token) => ({ storeId, token, payload: "" }));
  // The claims fail while the game restarts and the user taps the product; they can go through
  // only after the faults are cleared.
  game.standin.faults.add("/iosRechargeOrderByDic.aspx", { code: 7 }, OUTAGE);
  await restart(game);
  await game.wait(minutes(1));
  const { mgr_recharge } = g_game;
  mgr_recharge.SendBuyProduct(mgr_recharge.GetProductByStoreId(storeId));
  await playOn(game);
  game.standin.faults.clear();
  await playOn(game);
  expect(granted().mails).toBe(count);
  // Diamonds use up all three, 3 - 3 = 0, whereas the fund is granted once and leaves 3 - 1 = 2.
  expect(till.owned).toHaveLength(3 - count);
});

it("a user whose payment arrives after its offer has ended is not charged again if he taps the offer", async () => {
  const { game, till } = await goShopping(stores.googlePlay, { allowErrors: [/./] });
  const endings: (() => void)[] = [];
  till.deliver = (ending) => endings.push(ending);
  await buyKind(game, SEASON_BAG, 3);
  // The store's report is held until two days after the offer's end, and the second tap must then
  // find that payment instead of charging: charges stays at 1.
  await game.skipTo(seasonBagEnd(game.standin.at()) + 2 * DAY);
  while (game.box()) await game.answer();
  endings[0]();
  await awaitMail(game);
  await buyKind(game, SEASON_BAG, 3);
  expect([game.box()?.content, till.charges]).toEqual([TR("recharge_by_mail"), 1]);
  await game.answer();
});

const CHARGE_FIRST = [
  ["the App Store", stores.appStore],
  ["Google Play", stores.googlePlay],
] as const;

const paidOrders = (game: TestGame) => orders(game.standin.at()).filter(({ isPaid }) => isPaid);

it.each(CHARGE_FIRST)(
  "a user who takes four minutes to pay at %s for what is sold only once is not charged again if he taps it before its mail comes",
  async (_, store) => {
    const { game, till } = await goShopping(store);
    const endings: (() => void)[] = [];
    till.deliver = (ending) => endings.push(ending);
    await buyKind(game, ERechargeType.FUND);
    await game.skip(minutes(4));
    till.deliver = later;
    // The store reports the payment a moment after the user is back in the game.
    await buyKind(game, ERechargeType.FUND);
    await game.answer();
    // The mail doesn't come before the next sign-in.
    changeReplies(game, Command.HeartJump, (reply) => {
      reply.MailArray = [];
    });
    endings[0]();
    // The taps fall at 0, 0, 20, 120 and 1120 after the report, and the last one three minutes
    // later.
    for (const pause of [0, 20, 100, 1000, minutes(3), 0]) {
      while (game.box()) await game.answer();
      // While a mask covers the screen a user couldn't tap, so that turn only waits.
      if (game.masks().length === 0) buyNow(ERechargeType.FUND);
      await game.wait(pause);
    }
    await playOn(game);
    expect(till.charges).toBe(1);
    expect(paidOrders(game)).toHaveLength(1);
  },
);

it.each([
  ["UC", stores.uc],
  ["Huawei on an older shell", stores.olderHuawei],
  ["the WeChat app", stores.wechatApp],
] as const)(
  "%s can't charge again for what is sold only once until three minutes have passed without a word of the payment",
  async (_, store) => {
    const { game, till } = await goShopping(store);
    till.outcome = "leave";
    await buyKind(game, ERechargeType.FUND);
    // The phone may end the game while another app takes the payment.
    await restart(game);
    await buyKind(game, ERechargeType.FUND);
    // Still one request: the first one is remembered across the restart. After three minutes the
    // same tap is let through and makes it two.
    expect([game.box()?.content, till.requests.length]).toEqual([TR("recharge_by_mail"), 1]);
    await game.answer();
    await game.skip(minutes(3));
    await buyKind(game, ERechargeType.FUND);
    expect(till.requests).toHaveLength(2);
    await game.skip(minutes(3));
  },
);

describe("a season's gift bag that was paid for as the game ended", () => {
  const pay = async (store: (typeof CHARGE_FIRST)[number][1]) => {
    const { game, till } = await goShopping(store);
    till.outcome = "vanish";
    await buyKind(game, SEASON_BAG, 3);
    till.outcome = "pay";
    return { game, till };
  };

  it.each(CHARGE_FIRST)("brings the chosen player at the next start: %s", async (_, store) => {
    const { game } = await pay(store);
    await restart(game);
    await playOn(game);
    expect(paidOrders(game)).toMatchObject([{ choice: 3 }]);
  });

  it.each(CHARGE_FIRST)(
    "brings another one after the next tap if the device has forgotten the choice: %s",
    async (_, store) => {
      const { game, till } = await pay(store);
      // Erases the stored entry that holds the choice, so the payment isn't ordered by itself. The
      // next tap supplies choice 2 and uses the old payment, which keeps the charges at 1.
      g_game.storage_proxy.SetRawItem(`${STORAGE_KEY_PREFIX}payers`, undefined);
      await restart(game);
      await playOn(game);
      expect(paidOrders(game)).toEqual([]);
      await buyKind(game, SEASON_BAG, 2);
      await playOn(game);
      expect([till.charges, paidOrders(game)]).toMatchObject([1, [{ choice: 2 }]]);
    },
  );

  it.each(CHARGE_FIRST)("waits for the club that has paid: %s", async (_, store) => {
    const { game } = await pay(store);
    // Must be read before playAs changes role_id.
    const buyer = g_game.mgr_role_info.role_id;
    await playAs(game, rivalOf(game));
    await playOn(game);
    expect(paidOrders(game)).toEqual([]);
    await playAs(game, buyer);
    await playOn(game);
    expect(paidOrders(game)).toMatchObject([{ clubId: buyer, choice: 3 }]);
  });
});

it("a purchase that a parent approves a day later brings the chosen player, even if the child has cancelled another since", async () => {
  const { game, till } = await goShopping(stores.appStore);
  till.outcome = "defer";
  await buyKind(game, SEASON_BAG, 3);
  await game.answer();
  await game.skip(hours(26));
  await restart(game);
  // Taken from the till before the cancelled purchase and called after it. The order must carry
  // the 3 of the approved purchase, not the later 2.
  const { approve } = till;
  till.outcome = "cancel";
  await buyKind(game, SEASON_BAG, 2);
  approve();
  await playOn(game);
  expect(paidOrders(game)).toMatchObject([{ choice: 3 }]);
});

it("a child who taps the growth fund several times asks his parent only once, and can ask again after a refusal", async () => {
  const { game, till } = await goShopping(stores.appStore);
  till.outcome = "defer";
  // Three taps, each followed by seven hours and a restart, leave the one request standing for 21
  // hours.
  for (const _tap of [1, 2, 3]) {
    await buyKind(game, ERechargeType.FUND);
    expect([game.box()?.content, till.requests.length]).toEqual([TR("recharge_by_mail"), 1]);
    await game.answer();
    await game.skip(hours(7));
    await restart(game);
  }
  // The refusal frees the product, so the next tap makes the second request, and its approval
  // leads to the only charge.
  till.refuse();
  await buyKind(game, ERechargeType.FUND);
  await game.answer();
  expect(till.requests).toHaveLength(2);
  till.approve();
  await playOn(game);
  expect(till.charges).toBe(1);
  expect(paidOrders(game)).toHaveLength(1);
});

it.each(CHARGE_FIRST)(
  "a payment that %s takes after reporting a failure goes to the club that made it, and brings the player chosen last",
  async (_, store) => {
    const { game, till } = await goShopping(store);
    // The store reports a failure and then charges all the same, outside any purchase; the game
    // comes upon that payment after the restart.
    const payAfterFailure = async (kind: ERechargeType, param1?: number) => {
      till.outcome = "fail";
      await buyKind(game, kind, param1);
      till.outcome = "pay";
      till.charge(required(g_game.mgr_recharge.GetProductByType(kind)).product_id);
      await restart(game);
      await playOn(game);
    };
    await buyKind(game, SEASON_BAG, 3);
    await playOn(game);
    // The next season has a bag of its own.
    offers(game.standin.at()).bought = [];
    till.outcome = "fail";
    await buyKind(game, SEASON_BAG, 1);
    await payAfterFailure(SEASON_BAG, 2);
    expect([till.charges, paidOrders(game)]).toMatchObject([2, [{ choice: 3 }, { choice: 2 }]]);

    const other = rivalOf(game);
    till.outcome = "vanish";
    await buyKind(game, ERechargeType.Diamond);
    till.outcome = "pay";
    await restart(game);
    await playOn(game);
    await playAs(game, other);
    await payAfterFailure(ERechargeType.Diamond);
    // Two bags and two diamond packs. The first diamond pack was paid for by the first club, the
    // last one by the other.
    expect(till.charges).toBe(4);
    expect(paidOrders(game)).toHaveLength(4);
    expect(paidOrders(game).at(-1)).toMatchObject({ clubId: other });
  },
);

it("another club's payment whose order was never placed is used by a tap, and an ordered one is not", async () => {
  const { game, till } = await goShopping(stores.googlePlay, { allowErrors: [/./] });
  const buyer = g_game.mgr_role_info.role_id;
  const other = rivalOf(game);
  // The store charges although no order can be placed, so the payment isn't tied to a club yet.
  // The other club's tap then takes it over, and charges stays at 1.
  game.standin.faults.add("/createorder.aspx", "unreachable", OUTAGE);
  await buy(game);
  while (game.box()) await game.answer();
  game.standin.faults.clear();
  await playAs(game, other);
  await playOn(game);
  expect(paidOrders(game)).toEqual([]);
  await openShop(game);
  await buy(game);
  await playOn(game);
  expect([till.charges, paidOrders(game)]).toMatchObject([1, [{ clubId: other }]]);

  // This time the order is placed and a later step fails. The buyer's tap therefore brings him
  // nothing and charges nothing more: both paid orders belong to the other club.
  game.standin.faults.add("/ggrechargeorder.aspx", "unreachable", OUTAGE);
  await buy(game);
  while (game.box()) await game.answer();
  await playAs(game, buyer);
  game.standin.faults.clear();
  await openShop(game);
  await buy(game);
  await playOn(game);
  expect([till.charges, paidOrders(game)]).toMatchObject([
    2,
    [{ clubId: other }, { clubId: other }],
  ]);
});

it("a user who has cancelled a payment in a quick game can buy again at once", async () => {
  const { game, till } = await goShopping((till) => stores.quickGameWithPay(till, "xiaomi"));
  till.outcome = "cancel";
  // No box may follow a cancelled sheet, and the second tap must reach the store again instead of
  // waiting for the first payment.
  for (const _attempt of [1, 2]) {
    await buyKind(game, ERechargeType.FUND);
    expect(game.box()).toBeUndefined();
  }
  expect(till.requests).toHaveLength(2);
});

it("if Huawei's shell answers a request twice, the user is still asked to pay only once", async () => {
  const { game, till } = await goShopping(stores.huawei);
  const bridge = required(game.host.globals.nativeBridge);
  // Kept before the property is replaced, as the wrapper would otherwise call itself.
  const ask = required(bridge.GetHWOwnedPurchases);
  bridge.GetHWOwnedPurchases = (answer) => {
    ask(answer);
    ask(answer);
  };
  await buy(game);
  expect(till.requests).toHaveLength(1);
  expect(till.charges).toBe(1);
});

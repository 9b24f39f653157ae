import { expect, it } from "vitest";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { ERechargeType } from "../../src/qz/QGameEnum";
import type { Fault } from "../../standin/Faults";
import { platformPurse } from "../../standin/services/payments";
import { seasonBagEnd } from "../../standin/shop/offers";
import { orders } from "../../standin/shop/orders";
import { days, g_game, minutes, seconds, type TestGame, TR } from "../harness";
import { later } from "../hosts";
import * as stores from "../hosts/stores";
import type { Outcome } from "../hosts/Till";
import { CLAIMING_STORES, COIN_STORES } from "../support/claimingStores";
import activities from "../support/entries/activities";
import { follow } from "../support/screenEntry";
import { awaitMail, buy, enter, goShopping, openShop, PACK } from "../support/shopping";

const FAULTS: Fault[] = ["timeout", "cut", { code: 7 }];
const SHEET_ENDINGS: Outcome[] = ["pay", "cancel", "leave", "vanish", "garble"];
const STEPS_BEFORE_CLAIM = [Command.Recharge, "/createorder.aspx", Command.ClientOrderNotice];
const DEARER_PACK = "recharge/box_item2";
const OUTAGE = Number.POSITIVE_INFINITY;

async function restart(game: TestGame): Promise<void> {
  await game.reload("page");
  await enter(game);
}

/** Plays on long enough for pending purchases to be claimed, and for their mails to come. */
async function playOn(game: TestGame): Promise<void> {
  for (let turn = 0; turn < 4; turn++) {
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
    const purse = platformPurse(game.standin.at());
    purse.coins = 0;

    /** Taps a product while something is wrong, and then plays on as if nothing had happened. */
    async function attempt(mishap: unknown, isRestarted = true): Promise<void> {
      await openShop(game);
      await game.tap(`${PACK}/img_bg`);
      // Answers no when asked whether he paid on the sheet that he left long ago.
      if (game.box()?.buttons.includes(TR("common_no"))) await game.answer("cancel");
      await awaitMail(game);
      game.standin.faults.clear();
      till.outcome = "pay";
      if (isRestarted) await restart(game);
      else await game.wait(minutes(1));
      await playOn(game);
      const { server, client, mails } = granted();
      const outcome = { mails, owned: till.owned, coins: purse.coins, masks: game.masks() };
      const expected = { mails: till.charges, owned: [], coins: 0, masks: [] };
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
      till.deliver = (ending) => {
        game.standin.faults.add(claim, fault, OUTAGE);
        later(ending);
      };
      await attempt([claim, fault]);
      await attempt([claim, fault, "without a restart"], false);
      till.deliver = later;
    }
    expect(till.charges).toBeGreaterThanOrEqual(2 + 2 * FAULTS.length);
  },
);

type Payer = [payment: string, ...(typeof CLAIMING_STORES)[number], outcome: Outcome];

it.each<Payer>([
  ...CLAIMING_STORES.map((row): Payer => ["a payment", ...row, "pay"]),
  ["an unconfirmed payment", "Huawei", stores.huawei, "/huawei_client_notify.aspx", "vanish"],
  ["an unconfirmed payment", "YingYongBao", stores.yingYongBao, "/virual_coin_pay.aspx", "vanish"],
])(
  "%s at %s during an outage is explained to the player, and brings one pack afterwards",
  async (...row) => {
    const [, , store, claim, outcome] = row;
    const { game, till, granted } = await goShopping(store, { allowErrors: [/./] });
    platformPurse(game.standin.at()).coins = 0;
    till.outcome = outcome;
    till.coinDelay = 20;
    till.deliver = (ending) => {
      game.standin.faults.add(claim, { code: 7 }, OUTAGE);
      later(ending);
    };
    // Nobody tells the game that the player has bought a platform's coins.
    const isInDoubt = outcome === "vanish" && store === stores.yingYongBao;
    const answers = [
      outcome === "pay" ? "recharge_by_mail" : undefined,
      isInDoubt ? "recharge_in_doubt" : "recharge_by_mail",
    ];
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

it.each(COIN_STORES)(
  "coins bought at %s are spent on the purchase that they were bought for",
  async (_, store, claim) => {
    const { game, till, granted } = await goShopping(store, { allowErrors: [/./] });
    const purse = platformPurse(game.standin.at());
    purse.coins = 0;
    const buyDuringOutage = async (outcome: Outcome) => {
      till.outcome = outcome;
      till.deliver = (ending) => {
        game.standin.faults.add(claim, { code: 7 }, OUTAGE);
        later(ending);
      };
      await game.tap(`${PACK}/img_bg`);
      till.deliver = later;
      if (game.masks().length > 0) {
        await restart(game);
        await game.wait(seconds(10));
      }
      game.standin.faults.clear();
      while (game.box()) await game.answer();
    };
    const buyNext = async (kind: ERechargeType, pack: string) => {
      await openShop(game, kind);
      // The mail of the last purchase may come at any time now.
      while (game.box()) await game.answer();
      await buy(game, pack);
      await playOn(game);
    };
    const books = () => [till.charges, granted().mails, purse.coins];

    // The next purchase is dearer, and given up.
    await buyDuringOutage("vanish");
    till.outcome = "cancel";
    await buyNext(ERechargeType.Diamond, DEARER_PACK);
    expect(books()).toEqual([1, 1, 0]);

    // The next purchase costs as much, and could be had for the same coins.
    await buyDuringOutage("pay");
    await buyNext(ERechargeType.Gold, PACK);
    expect(books()).toEqual([3, 3, 0]);
  },
);

it.each(COIN_STORES)(
  "coins bought at %s that arrive after a restart are spent, and not bought a second time",
  async (_, store) => {
    const { game, till, granted } = await goShopping(store, { allowErrors: [/./] });
    const purse = platformPurse(game.standin.at());
    purse.coins = 0;
    const books = () => [till.charges, granted().mails, purse.coins];
    const buyTwice = async (outcome: Outcome) => {
      till.outcome = "vanish";
      await openShop(game);
      await game.tap(`${PACK}/img_bg`);
      await restart(game);
      till.outcome = outcome;
      await openShop(game);
      await game.tap(`${PACK}/img_bg`);
      await game.wait(seconds(15));
      await playOn(game);
    };

    await buyTwice("pay");
    expect(books()).toEqual([1, 1, 0]);

    // The game doesn't wait this long for coins, but each payment still gets what it was for.
    till.coinDelay = 60;
    await buyTwice("pay");
    expect(books()).toEqual([3, 3, 0]);
    await buyTwice("cancel");
    expect(books()).toEqual([4, 4, 0]);

    // The coins come while the phone sleeps, and a cheaper order was never paid.
    till.coinDelay = 30;
    for (const [outcome, pack] of [
      ["leave", PACK],
      ["vanish", DEARER_PACK],
    ] as const) {
      till.outcome = outcome;
      await openShop(game);
      await game.tap(`${pack}/img_bg`);
      await game.wait(seconds(15));
      await restart(game);
    }
    await game.skip(seconds(31));
    await playOn(game);
    expect(books()).toEqual([5, 5, 0]);
  },
);

it("a payment is used for another club of the same user only if he agrees", async () => {
  const { game, till } = await goShopping(stores.googlePlay, { allowErrors: [/./] });
  const { world } = game.standin;
  const buyer = g_game.mgr_role_info.role_id;
  game.standin.faults.add("/createorder.aspx", "unreachable", OUTAGE);
  await buy(game);
  while (game.box()) await game.answer();
  game.standin.faults.clear();
  const other = world.clubs.find(({ id }) => id !== buyer)?.id ?? "";
  world.clubIdByUser[g_game.net.zvuid] = other;
  await restart(game);
  await openShop(game);
  await buy(game);
  expect(game.box()?.content).toBe(TR("recharge_other_club"));
  await game.answer("cancel");
  expect(till.owned).toHaveLength(1);
  await buy(game);
  await game.answer();
  await playOn(game);
  expect(orders(game.standin.at()).filter((it) => it.isPaid)).toMatchObject([{ clubId: other }]);
  expect([till.charges, till.owned]).toEqual([1, []]);

  // What has been ordered belongs to the club that ordered it.
  game.standin.faults.add("/ggrechargeorder.aspx", "unreachable", OUTAGE);
  await buy(game);
  while (game.box()) await game.answer();
  world.clubIdByUser[g_game.net.zvuid] = buyer;
  await restart(game);
  await openShop(game);
  game.standin.faults.clear();
  await buy(game);
  expect(game.box()?.content).toBe(TR("recharge_mail_elsewhere"));
  expect(orders(game.standin.at()).filter((it) => it.isPaid)).toHaveLength(2);
});

it.each([
  ["the App Store", stores.appStore],
  ["Google Play", stores.googlePlay],
])("%s charges nobody whose club is being played on another device", async (_, store) => {
  const { game, till } = await goShopping(store, { allowErrors: [/Code == 5/] });
  game.standin.at().club.session = "another device's";
  await buy(game);
  expect([game.box()?.system, till.requests]).toEqual([true, []]);
  await restart(game);
});

it.each([
  ["three packs", ERechargeType.Diamond, 3],
  ["only one growth fund, and leave the other two unused", ERechargeType.FUND, 1],
])("three payments approved together for one product grant %s", async (_, kind, count) => {
  const { game, till, granted } = await goShopping(stores.appStore, { allowErrors: [/Code:7/] });
  const storeId = g_game.mgr_recharge.GetProductsArrayByType(kind)[0].product_id;
  till.owned = ["first", "second", "third"].map((token) => ({ storeId, token, payload: "" }));
  game.standin.faults.add("/iosRechargeOrderByDic.aspx", { code: 7 }, OUTAGE);
  await restart(game);
  await game.wait(minutes(1));
  const { mgr_recharge } = g_game;
  mgr_recharge.SendBuyProduct(mgr_recharge.GetProductByStoreId(storeId));
  await playOn(game);
  game.standin.faults.clear();
  await playOn(game);
  expect([granted().mails, till.owned.length]).toEqual([count, 3 - count]);
});

it("a player whose payment arrives after its offer has ended is told of the delay, and is not charged again if he taps the offer", async () => {
  const { game, till } = await goShopping(stores.googlePlay, { allowErrors: [/./] });
  await game.tap("recharge/btn_close");
  await follow(game, activities.UIActivitySeasonGift.open);
  await game.tap("activity_seasongift/lst_player/#2/img_check_unsel");
  const endings: (() => void)[] = [];
  till.deliver = (ending) => endings.push(ending);
  await game.tap("activity_seasongift/btn_ok");
  await game.skipTo(seasonBagEnd(game.standin.at()) + days(2) / 1000);
  while (game.box()) await game.answer();
  endings[0]();
  await awaitMail(game);
  const heldUp = TR("recharge_held_up", TR("recharge_talent_gift"));
  expect(game.box()?.content).toBe(heldUp);
  await game.answer();
  await restart(game);
  await awaitMail(game);
  expect(game.box()).toBeUndefined();

  const { mgr_recharge, mgr_season_early_gift_bag } = g_game;
  const product = mgr_season_early_gift_bag.season_early_gift_bag.GetProduct();
  mgr_recharge.SendBuyProduct(product, 3);
  await game.settle();
  expect([game.box()?.content, till.charges]).toEqual([heldUp, 1]);
  await game.answer();
});

import { describe, expect, it } from "vitest";
import { DAY } from "../../content/facts/season";
import { Application } from "../../src/game/Application";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { LimitProduct } from "../../src/proto/msgprotoclass_qz";
import { LackOfResourcesBox } from "../../src/qz/common/LackOfResourcesBox";
import { CPurchaseGiftBag } from "../../src/qz/data/shop/CPurchaseGiftBag";
import { kolpCoinsOf } from "../../src/qz/purchase/money";
import { ENewsType, ERechargeType } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { mailOf } from "../../standin/world/mail";
import { days, g_game, minutes, seconds, startGame, type TestGame, TR } from "../harness";
import { googlePlay } from "../hosts/stores";
import { expectBox } from "../support/expectBox";
import { required } from "../support/required";
import { buy, goShopping, openShop } from "../support/shopping";

const { Diamond, Gold, SEASONAL_POTENTIAL_PLAYER } = ERechargeType;

async function openSupporter(game: TestGame): Promise<void> {
  g_game.message.Send(EGameEvent.SupporterOpen);
  await game.wait(seconds(1));
}

/** The texts of a box, top to bottom. */
function card(game: TestGame, path: string): string {
  // Trims the texts and drops the blank ones, so that one string shows both the content and the
  // order of a card.
  return game
    .texts(path)
    .map((text) => text.trim())
    .filter(Boolean)
    .join(" | ");
}

describe("the catalogue", () => {
  it("offers default products if a store has none of its own, and ignores terms from the server that match no product", async () => {
    // Names the one error that the terms below may cause; it comes from product 1, whose type in
    // the table differs from the one sent.
    const game = await startGame({ allowErrors: ["MoneyType=1 ZdbType=2 ZdbID=1"] });
    const { mgr_recharge } = g_game;
    expect(mgr_recharge.GetProductsArrayByType(Diamond).map(({ id }) => id)).toEqual([
      5, 4, 3, 2, 1,
    ]);

    const terms = { BasicMoney: 300, GivingMoney: 7, BuyTimes: 2 };
    // There is no product 999, and product 1 is sold for diamonds, not gold. Product 11 is the one
    // that takes the terms; 42 keeps a giving_basic and buy_times of 0.
    const kinds = [
      [999, Gold],
      [1, Gold],
      [11, Gold],
      [42, SEASONAL_POTENTIAL_PLAYER],
    ];
    mgr_recharge.InitFromMessage(
      kinds.map(([Id, MoneyType]) => new LimitProduct({ Id, MoneyType, ...terms })),
    );
    expect([1, 11, 42].map((id) => mgr_recharge.FindProduct(id))).toMatchObject([
      { giving_basic: 60, buy_times: 0 },
      { giving_basic: 300, giving_bonus: 21, buy_times: 2 },
      { giving_basic: 0, buy_times: 0 },
    ]);
    expect(game.errors).toHaveLength(1);
  });

  it("rounds a price up to whole coins of the host platform", () => {
    // Ten units of the price make one coin. 599 would be 59.9 coins and becomes 60, and even a
    // price of 1 costs a whole coin.
    expect([600, 599, 70, 1].map(kolpCoinsOf)).toEqual([60, 60, 7, 1]);
  });

  it("offers a gift bag only if it is available, its time isn't over, and its product exists", async () => {
    await startGame();
    const now = g_game.GetServerTime();
    const offers = [
      {},
      { _product_tid: 31, end_time: now + 1 },
      { end_time: now },
      { _product_tid: 999 },
      { available: false },
    ];
    const bags = offers.map((offer) =>
      Object.assign(new CPurchaseGiftBag(), { available: true, ...offer }),
    );
    // The end time itself is already too late: now + 1 is still on offer, but now is not.
    expect(bags.map((bag) => bag.IsLegalActivity())).toEqual([true, true, false, false, false]);
    expect(bags[0].GetProduct()?.recharge_type).toBe(SEASONAL_POTENTIAL_PLAYER);
  });
});

describe("the shop", () => {
  it("opens from the message about too little gold, with the smallest pack first", async () => {
    const game = await startGame();
    LackOfResourcesBox.OpenGold("");
    await game.settle();
    await game.tap("nogold_tips/btn_ok");
    expect(card(game, "recharge/box_item1")).toBe("A few coins | <Gold>300K | ¥6.00");
    // The percentage compares the total with the basic amount: 32M + 16M = 48M, which is 150% of
    // 32M.
    expect(card(game, "recharge/box_item5")).toBe("Chest of gold | <Gold>32M+16M | ¥648.00 | 150%");
    await game.tap("recharge/btn_close");
    expect(game.openScreens()).not.toContain("UIRecharge");
  });

  it("drops the first-purchase bonus of the pack that has been bought", async () => {
    const { game } = await goShopping(googlePlay);
    expect(card(game, "recharge/box_item2")).toBe(
      "Pile of diamonds | <Diamond>300+300 | $0.99 | 200% | First",
    );
    await buy(game, "recharge/box_item2");
    await game.answer();
    // The bonus falls from 300 to 30, so the card goes from 200% to 110% and loses its "First"
    // mark. The next pack keeps its own.
    expect(card(game, "recharge/box_item2")).toBe(
      "Pile of diamonds | <Diamond>300+30 | $0.99 | 110%",
    );
    expect(card(game, "recharge/box_item3")).toContain("First");
  });

  it("shows a single product in the last of its five boxes", async () => {
    const game = await startGame();
    await openShop(game, ERechargeType.FUND);
    const shown = [1, 2, 3, 4, 5].filter((rank) => game.isShown(`recharge/box_item${rank}`));
    // Boxes that have no product are hidden, and the single one sits in the fifth place, not the
    // first.
    expect(shown).toEqual([5]);
  });
});

describe("the membership", () => {
  it("can be bought and extended, is kept after a restart, and lapses in the end", async () => {
    const { game } = await goShopping(googlePlay);
    await openSupporter(game);
    expect(card(game, "supporter/box_item1")).toBe("Bronze membership | 7 days | $0.99");
    expect(card(game, "supporter/box_item4")).toBe(
      "Legend membership | 360 days | $0.99 | 40% | OFF",
    );
    expect(g_game.mgr_supporter.IsSupporter()).toBe(false);
    expect(game.text("supporter/rlb_desc")).toBe("");

    // The second purchase has to extend the first: 7 + 7 days make 14, shown as 13d 23h because a
    // little time has passed.
    for (const _week of [1, 2]) {
      await buy(game, "supporter/box_item1");
      await expectBox(game, TR("exchange_gold_success_tips2", 7));
    }
    expect(game.text("supporter/rlb_desc")).toContain("13d 23h");

    await game.reload();
    await openSupporter(game);
    const end = g_game.mgr_supporter.GetEndTime();
    // The end time is exclusive: a second before it the membership still counts, at that second it
    // doesn't.
    expect([end - 1, end].map((time) => g_game.mgr_supporter.IsSupporter(time))).toEqual([
      true,
      false,
    ]);
    // Leaves a minute in hand for the time that has passed since the purchase. The next skip uses
    // it up and crosses the end.
    await game.skip(days(14) - minutes(1));
    expect(g_game.mgr_supporter.IsSupporter()).toBe(true);
    await game.skip(minutes(1));
    expect(g_game.mgr_supporter.IsSupporter()).toBe(false);
    expect(game.text("supporter/rlb_desc")).toBe("");
  });
});

describe("a purchase that arrives by mail", () => {
  const FULL_ROSTER = /squad is full/;
  const sendPurchase = (game: TestGame, storeId: string, numbers: number[]) =>
    game.standin.sendMail(mailOf(ENewsType.RechargeSucceed, { numbers, texts: [storeId] }));

  // In the gift rows the second number is the amount of diamonds, and the third tells what became
  // of the player: 1 if he joined, 2 if the squad had no place for him.
  it.each<[string, string, number[], RegExp[]]>([
    ["the amount of gold bought", "hardwood.gold_01", [5000], [/5K/]],
    ["that the player in a star gift has joined", "hardwood.star_gift", [0, 0, 1], [/has joined/]],
    [
      "that the squad is full if the player in a talent gift finds no place",
      "hardwood.talent_gift",
      [0, 0, 2],
      [FULL_ROSTER],
    ],
    ["the diamonds in a novice gift", "hardwood.novice_gift", [0, 70, 1], [/70/]],
    [
      "the diamonds in a novice gift after the message that the squad is full",
      "hardwood.novice_gift",
      [0, 70, 2],
      [FULL_ROSTER, /70/],
    ],
    [
      "only one message if the squad is full and a novice gift contains no diamonds",
      "hardwood.novice_gift",
      [0, 0, 2],
      [FULL_ROSTER],
    ],
    ["the diamonds from the growth fund", "hardwood.fund", [0, 980], [/growth fund.*980/]],
    ["no message for another store's product", "com.hardwoodclub.ios.gold_01", [5000], []],
  ])("shows %s", async (_, storeId, numbers, boxes) => {
    const game = await startGame();
    sendPurchase(game, storeId, numbers);
    await game.skip(minutes(1));
    // The boxes must appear in this order, each after the one before it was answered. With an
    // empty list, only the check that no box is open remains.
    for (const text of boxes) {
      expect(game.box()?.content).toMatch(text);
      await game.answer();
    }
    expect(game.box()).toBeUndefined();
  });

  it("reloads the terms of sale, but not for ever if the server refuses", async () => {
    const game = await startGame();
    // The refusal lasts for good, so nothing but the client's own limit can end the attempts. Two
    // minutes later exactly 3 requests must have been sent.
    game.standin.faults.add(Command.LimitProducts, { code: 7 }, Number.POSITIVE_INFINITY);
    sendPurchase(game, "hardwood.gold_01", [5000]);
    await game.skip(minutes(1));
    await game.wait(minutes(1));
    expect(game.timesSent(Command.LimitProducts)).toBe(3);
  });

  it("is shown after the message that is open, and before those that open later", async () => {
    const game = await startGame();
    let isConfirmed = false;
    // This box stays open while the mails arrive, so their messages have to queue behind it.
    Application.MessageBoxOk("", "An earlier message", undefined, () => (isConfirmed = true));
    const { product_id: storeId } = required(
      g_game.mgr_recharge.GetProductByType(ERechargeType.SUPPORTER),
    );
    const end = g_game.GetServerTime() + 14 * DAY;
    sendPurchase(game, storeId, [end, 8]);
    // This mail carries an earlier end than the one before it. The membership must keep the later
    // end, though both mails still get their message.
    sendPurchase(game, storeId, [end - 7 * DAY, 6]);
    sendPurchase(game, "hardwood.novice_gift", [0, 70, 2]);
    await game.skip(minutes(1));
    expect(g_game.mgr_supporter.GetEndTime()).toBe(end);
    await expectBox(game, "An earlier message");
    expect(isConfirmed).toBe(true);
    // Opened after the mails were read, so it has to wait behind the messages they have already
    // queued.
    Application.MessageBoxOk("", "A later message");
    await expectBox(game, TR("exchange_gold_success_tips2", 8));
    await expectBox(game, TR("exchange_gold_success_tips2", 6));
    await expectBox(game, TR("semester_package_news_fullroster"));
    await expectBox(game, "A later message");
    // The diamonds of the novice gift come even after the later message: they don't join the queue
    // together with the box about the full squad.
    expect(game.box()?.content).toMatch(/70/);

    sendPurchase(game, "hardwood.fund", [0, 980]);
    await game.skip(minutes(1));
    // One box is open and the fund's mail has arrived as well. A restart must drop them, so that
    // no old message appears in the new session.
    Application.Restart();
    await game.reachState();
    expect(game.box()).toBeUndefined();
  });
});

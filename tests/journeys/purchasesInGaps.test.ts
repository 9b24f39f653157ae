/*
 * Cuts the connection at awkward moments of a purchase and checks that the user pays once,
 * receives once and is told nothing untrue. The first test makes one purchase for each gap within
 * a single game, so its counters grow from gap to gap. The second loses only the answer to the
 * claim and then buys the same pack again.
 */
import { expect, it } from "vitest";
import { clock } from "../../src/engine";
import { orders } from "../../standin/shop/orders";
import { minutes, seconds, type TestGame, TR } from "../harness";
import { type FakeHost, later } from "../hosts";
import * as stores from "../hosts/stores";
import type { Till } from "../hosts/Till";
import { CLAIMING_STORES } from "../support/claimingStores";
import { loseLine } from "../support/loseLine";
import { goShopping, PACK } from "../support/shopping";

/**
 * When the connection drops: a moment, the milliseconds after it, and for how long. Requests under
 * way get no answer.
 */
const GAPS = [
  ["the tap", 0, minutes(4)],
  ["the tap", 40, seconds(40)],
  ["the tap", 60, seconds(40)],
  ["the tap", 90, seconds(40)],
  ["the payment", 0, seconds(40)],
  ["the payment", 20, seconds(40)],
] as const;

const paidOrders = (game: TestGame) => orders(game.standin.at()).filter(({ isPaid }) => isPaid);

/**
 * Plays on for `ms` milliseconds. Returns the texts of all boxes, except those about what the user
 * has received.
 */
async function readOn(game: TestGame, ms: number): Promise<Set<string>> {
  const texts = new Set<string>();
  // `end` is fixed at the start, and the boxes are looked at every half second of game time.
  for (const end = clock.now() + ms; clock.now() < end; await game.wait(500)) {
    const box = game.box();
    if (box && !/received|获得/.test(box.content)) texts.add(box.content);
    // A system box closes by itself once the connection is back.
    if (box && !box.system) await game.answer();
  }
  return texts;
}

it.each<[string, (till: Till) => FakeHost]>([
  ...CLAIMING_STORES.map(([name, store]): [string, typeof store] => [name, store]),
  ["the WeChat app", stores.wechatApp],
  ["UC", stores.uc],
  ["Xiaomi", (till) => stores.quickGameWithPay(till, "xiaomi")],
])("a lost connection costs at most another tap on a product at %s", async (_, store) => {
  const { game, till } = await goShopping(store, { allowErrors: ["CommitReceiptFailed"] });
  const truths = [TR("Reconnect_tips"), TR("recharge_by_mail")];
  /** Nothing has been paid yet. */
  const isStopped = (text: string) => /^_On(Create88|BuildSdk|PaySdk)OrderResp/.test(text);
  // `index` is also the number of purchases completed before this gap, which the counts below are
  // measured against.
  for (const [index, [moment, delay, length]] of GAPS.entries()) {
    // Odd gaps make requests hang and even ones make them fail, so both kinds of loss occur at the
    // tap and at the payment.
    const loseLineSoon = () =>
      clock.once(delay, {}, () => loseLine(game, length, index % 2 ? "hangs" : "fails"));
    // The payment's result is still delivered. Only the connection is gone by then, or 20 ms later
    // in the last gap.
    till.deliver = (ending) => {
      if (moment === "the payment") loseLineSoon();
      later(ending);
    };
    // The timer has to be set before the tap, as the delay counts from it.
    if (moment === "the tap") loseLineSoon();
    await game.tap(`${PACK}/img_bg`);
    const texts = await readOn(game, length + seconds(45));
    if ([...texts].some(isStopped)) {
      // If the purchase was stopped, no charge may have been made in this gap yet. Only then is a
      // second tap harmless, and it must complete the purchase.
      expect(till.charges).toBe(index);
      await game.tap(`${PACK}/img_bg`);
      await readOn(game, seconds(30));
    }
    const lies = [...texts].filter((text) => !truths.includes(text) && !isStopped(text));
    const counts = [till.requests.length, till.charges, paidOrders(game).length];
    // In the third gap, `index` is 2, so there must be three payment requests, three charges and
    // three paid orders. `moment` and `delay` only tell which gap failed.
    expect({ moment, delay, lies, counts }).toEqual({
      moment,
      delay,
      lies: [],
      counts: counts.map(() => index + 1),
    });
    expect([game.isShown("recharge"), game.masks()]).toEqual([true, []]);
  }
});

it.each(CLAIMING_STORES)(
  "a user who has received a pack can buy it again at %s half a minute later, even if the confirmation of his payment was lost",
  async (_, store, claim) => {
    const { game, till } = await goShopping(store);
    const loseAnswer = () => game.standin.faults.add(claim, "lost");
    // The fault is set once the payment has ended, so it hits the claim that follows.
    till.deliver = (ending) => {
      loseAnswer();
      later(ending);
    };
    await game.tap(`${PACK}/img_bg`);
    await game.until(() => game.box());
    await game.answer();
    // One second more than the half minute after which the pack can be bought again.
    await game.wait(seconds(31));
    await game.tap(`${PACK}/img_bg`);
    const texts = await readOn(game, minutes(1));
    expect([texts.has(TR("recharge_by_mail")), paidOrders(game).length, game.masks()]).toEqual([
      false,
      2,
      [],
    ]);
  },
);

import { expect, it } from "vitest";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { ERechargeType } from "../../src/qz/QGameEnum";
import type { Fault, Target } from "../../standin/Faults";
import { randomFor } from "../../standin/random";
import { platformPurse } from "../../standin/services/payments";
import { orders, productOf } from "../../standin/shop/orders";
import { seconds, type TestGame } from "../harness";
import type { FakeHost } from "../hosts";
import type { Outcome, Till } from "../hosts/Till";
import { CLAIMING_STORES } from "../support/claimingStores";
import { enter, goShopping, openShop } from "../support/shopping";

const STEPS = 25;
const ENDINGS: Outcome[] = ["pay", "pay", "pay", "cancel", "fail", "garble", "leave", "vanish"];
const FAULTS: Fault[] = ["timeout", "unreachable", "cut", "lost", "late", "doubled", { code: 7 }];

const isFree = (game: TestGame) => game.masks().length === 0;

async function readBoxes(game: TestGame): Promise<void> {
  for (let count = 0; count < 5 && game.box() && isFree(game); count++) {
    await game.answer();
    if (game.state === "Main") continue;
    game.standin.faults.clear();
    await enter(game);
  }
}

async function restart(game: TestGame): Promise<void> {
  await game.reload("page");
  await enter(game);
}

/** Buys at random while everything goes wrong, and answers what was paid for and what was granted. */
async function shopAtRandom(store: (till: Till) => FakeHost, claim: Target, seed: number) {
  const random = randomFor(seed, "shopper");
  const { game, till } = await goShopping(store, { allowErrors: [/./] });
  const { faults } = game.standin;
  const at = game.standin.at();
  platformPurse(at).coins = 0;
  const steps = [Command.Recharge, "/createorder.aspx", Command.ClientOrderNotice, claim, claim];
  const paid: number[] = [];
  const { charge, sellCoins } = till;
  till.charge = (storeId, payload) => {
    if (!till.owns(storeId)) paid.push(productOf(storeId).USD / 100);
    return charge.call(till, storeId, payload);
  };
  till.sellCoins = (yuan) => {
    paid.push(yuan);
    sellCoins.call(till, yuan);
  };

  for (let step = 0; step < STEPS; step++) {
    const act = random.next();
    if (act < 0.2) await restart(game);
    else if (act < 0.3) faults.clear();
    else if (act < 0.5) await game.wait(random.pick([500, 3000, 12_000, 40_000]));
    await readBoxes(game);
    if (!isFree(game) || act < 0.5) continue;
    till.outcome = random.pick(ENDINGS);
    till.coinDelay = random.pick([0, 1, 5, 20, 45]);
    if (random.chance(0.4))
      faults.add(random.pick(steps), random.pick(FAULTS), random.pick([1, 3]));
    await openShop(game, random.pick([ERechargeType.Diamond, ERechargeType.Gold]));
    if (isFree(game) && !game.box()) await game.tap(`recharge/box_item${random.int(1, 2)}/img_bg`);
  }

  faults.clear();
  till.outcome = "cancel";
  await restart(game);
  for (let turn = 0; turn < 8; turn++) {
    await game.skip(seconds(20));
    await readBoxes(game);
  }
  const granted = orders(at).filter((order) => order.isPaid);
  return { paid, granted: granted.map(({ storeId }) => productOf(storeId).USD / 100) };
}

it.each(CLAIMING_STORES)(
  "%s grants what was paid for, in whatever order things happen",
  async (_, store, claim) => {
    for (const seed of [1, 2, 3]) {
      const { paid, granted } = await shopAtRandom(store, claim, seed);
      expect([seed, granted.sort()]).toEqual([seed, paid.sort()]);
    }
  },
);

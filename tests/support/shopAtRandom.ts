import { DAY } from "../../content/facts/season";
import { clock } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { ERechargeType } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import type { Fault, Target } from "../../standin/Faults";
import { randomFor } from "../../standin/random";
import { seasonBagEnd } from "../../standin/shop/offers";
import { orderAtPlatform, orders, productOf } from "../../standin/shop/orders";
import { g_game, hours, minutes, seconds, type TestGame } from "../harness";
import { touchPoint } from "../harness/controls";
import type { Passage } from "../headless/HeadlessBackend";
import type { FakeHost } from "../hosts";
import type { Outcome, Till } from "../hosts/Till";
import { loseLine } from "./loseLine";
import { required } from "./required";
import { enter, goShopping, openShop } from "./shopping";

const STEPS = 30;
const SEASON_BAG = ERechargeType.SEASONAL_POTENTIAL_PLAYER;
const ENDINGS: Outcome[] = ["pay", "pay", "pay", "cancel", "fail", "garble", "leave", "vanish"];
const FAULTS: Fault[] = ["timeout", "unreachable", "cut", "lost", "late", "doubled", { code: 7 }];
/** The requests that follow the mail of a purchase. */
const REFRESHES = [Command.GetActivity, Command.NewTeamGiftBag, Command.LimitProducts];
/** How long the store's sheet may stay open, in seconds. */
const SHEET_TIMES = [0, 0, 0, 0, 20, 170, 200, 500];
/** When the connection drops, in milliseconds from the tap or from the payment. */
const GAP_STARTS = [0, 20, 40, 60, 100, 200, 1000, 5000];
/** Matches messages that a purchase has failed, or was not paid. */
const DENIAL = /失败|没有被扣款|haven't been charged|_On\w+Resp/;
/** After this time, the game no longer waits for a store. */
const GIVEN_UP_MS = minutes(3);

const isFree = (game: TestGame) => game.masks().length === 0;

async function readBoxes(game: TestGame, hasJustPaid: () => boolean): Promise<void> {
  for (let count = 0; count < 5 && game.box() && isFree(game); count++) {
    const { content = "" } = game.box() ?? {};
    if (hasJustPaid() && DENIAL.test(content)) throw new Error(`Who has paid reads: ${content}`);
    // "Reconnect" may restart the game, which needs the line.
    if (game.box()?.system) game.backend.line = undefined;
    await game.answer();
    if (game.state === "Main") continue;
    game.standin.faults.clear();
    await enter(game);
  }
}

/** On a bad line the game may need a second start. */
async function restart(game: TestGame): Promise<void> {
  game.backend.line = undefined;
  await game.reload("page");
  try {
    await enter(game);
  } catch {
    game.standin.faults.clear();
    await game.reload("page");
    await enter(game);
  }
}

function endSheet(till: Till, time: number, ending: () => void): void {
  const { outcome } = till;
  clock.once(1 + time, {}, () => {
    const next = till.outcome;
    till.outcome = outcome;
    ending();
    till.outcome = next;
  });
}

/** Changes only the device's clock. The store and the game server keep the right time. */
async function setClock(game: TestGame, ms: number): Promise<void> {
  game.standin.world.lead -= ms / 1000;
  await game.skip(ms);
}

/** Each opens a screen that sells, and returns the button that buys there, if there is one. */
const WARES: ((game: TestGame, pick: number) => Promise<string | undefined>)[] = [
  async (game, pick) => {
    await openShop(game, pick % 2 ? ERechargeType.Diamond : ERechargeType.Gold);
    return `recharge/box_item${1 + (pick % 3)}/img_bg`;
  },
  async (game, pick) => {
    g_game.message.Send(EGameEvent.SupporterOpen);
    await game.settle();
    return `supporter/box_item${1 + (pick % 2)}/img_bg`;
  },
  async (game) => {
    g_game.message.Send(EGameEvent.ActivityGrowthFundOpen);
    await game.settle();
    return "activity_growthfund/btn_ok";
  },
  async (game) => {
    g_game.message.Send(EGameEvent.ActivityNoviceGiftOpen);
    await game.settle();
    return "activity_novicegift/btn_ok";
  },
  async (game, pick) => {
    g_game.message.Send(EGameEvent.ActivitySeasonGiftOpen);
    await game.settle();
    const candidate = `activity_seasongift/lst_player/#${pick % 5}/img_check_unsel`;
    if (!isFree(game) || game.box() || !game.isShown(candidate)) return undefined;
    await game.tapAt(touchPoint(candidate));
    return "activity_seasongift/btn_ok";
  },
];

const CLOSINGS = [
  EGameEvent.RechargeClose,
  EGameEvent.SupporterClose,
  EGameEvent.ActivityGrowthFundClose,
  EGameEvent.ActivityNoviceGiftClose,
  EGameEvent.ActivitySeasonGiftClose,
] as const;

/** In yuan. */
export const priceOf = (storeId: string) => productOf(storeId).USD / 100;

/**
 * Buys at random while everything goes wrong. Returns the prices paid, and the store ids of what
 * the user was granted. `claim` is the last request of a purchase.
 */
export async function shopAtRandom(store: (till: Till) => FakeHost, claim: Target, seed: number) {
  const random = randomFor(seed, "shopper");
  // The season's gift bag is on offer until the end of this day.
  const { game, till } = await goShopping(store, { allowErrors: [/./], day: 12 });
  const { faults } = game.standin;
  const at = () => game.standin.at();
  const steps = [Command.Recharge, "/createorder.aspx", Command.ClientOrderNotice, claim, claim];
  const paid: number[] = [];
  const { charge, consume, onOrderPaid } = till;
  till.consume = (token) => {
    if (random.chance(0.8)) consume.call(till, token);
  };
  till.charge = (storeId, payload) => {
    if (!till.owns(storeId)) paid.push(priceOf(storeId));
    return charge.call(till, storeId, payload);
  };
  let late: string[] = [];
  till.onOrderPaid = (orderId) => {
    paid.push(priceOf(orderAtPlatform(at(), orderId).storeId));
    if (random.chance(0.3)) late.push(orderId);
    else onOrderPaid(orderId);
  };
  const settleLate = () => {
    for (const orderId of late) onOrderPaid(orderId);
    late = [];
  };

  /**
   * Whether a pause would lose a paid bag of the season: the server accepts its order
   * for only one day after the offer has ended.
   */
  const isBagAtStake = (pause: number) =>
    at().now + pause / 1000 > seasonBagEnd(at()) + DAY &&
    till.owned.some(({ storeId }) => productOf(storeId).RechargeType === SEASON_BAG);

  const { world } = game.standin;
  const buyer = g_game.mgr_role_info.role_id;
  const user = g_game.net.zvuid;
  const playAs = async (clubId: string) => {
    world.clubIdByUser[user] = clubId;
    await restart(game);
  };

  const mishaps: (() => Promise<void> | void)[] = [
    () => restart(game),
    () => restart(game),
    async () => {
      const pause = hours(random.pick([26, 50]));
      if (isBagAtStake(pause)) return;
      await game.skip(pause);
      await restart(game);
    },
    async () => {
      await playAs(required(world.clubs.find(({ id }) => id !== buyer)).id);
      await game.skip(minutes(random.pick([1, 20])));
      await playAs(buyer);
    },
    () => faults.clear(),
    () => game.wait(random.pick([500, 3000, 12_000, 40_000])),
    () => game.wait(random.pick([500, 3000, 12_000, 40_000])),
    () => game.skip(minutes(random.pick([4, 20]))),
    () => setClock(game, minutes(random.pick([-90, -5, 5, 90]))),
    async () => {
      const left = seasonBagEnd(at()) - at().now;
      if (left > 60) await game.skip(seconds(left - 30));
    },
  ];

  let openWares = random.pick(WARES);
  /** Whether the user has paid for what he tapped last. */
  let lastTap = { isPaid: false };
  const hasJustPaid = () => lastTap.isPaid;
  let coveredFor = 0;
  for (let step = 0; step < STEPS; step++) {
    if (random.chance(0.4)) await random.pick(mishaps)();
    if (random.chance(0.5)) settleLate();
    if (coveredFor > 0) await game.skip(coveredFor + 1);
    coveredFor = 0;
    await readBoxes(game, hasJustPaid);
    const isSheetOpen = game.masks().join() === "StartRecharge";
    if (isSheetOpen) await game.skip(seconds(random.pick([20, 200])));
    else if (!isFree(game)) await game.wait(seconds(35));
    if (!isFree(game) || game.box()) continue;
    if (random.chance(0.6)) openWares = random.pick(WARES);
    for (const closing of CLOSINGS) g_game.message.Send(closing);
    await game.settle();
    const button = await openWares(game, random.int(0, 5));
    if (!button || !isFree(game) || game.box() || !game.isShown(button)) continue;
    till.outcome = random.pick(ENDINGS);
    const sheetTime = seconds(random.pick(SHEET_TIMES));
    const gap = random.pick(["none", "none", "at the tap", "at the payment"]);
    const gapStart = random.pick(GAP_STARTS);
    const gapTime = seconds(random.int(1, 60) * random.pick([1, 7]));
    const passage = random.pick<Passage>(["fails", "hangs"]);
    const loseLineSoon = () => clock.once(gapStart, {}, () => loseLine(game, gapTime, passage));
    const tap = { isPaid: false };
    till.deliver = (ending) => {
      if (sheetTime < GIVEN_UP_MS) coveredFor = sheetTime;
      const sheet = till.requests.length;
      endSheet(till, sheetTime, () => {
        // A store shows one sheet at a time.
        if (sheet < till.requests.length) return;
        if (gap === "at the payment") loseLineSoon();
        const { length } = paid;
        ending();
        tap.isPaid = paid.length > length;
      });
    };
    if (random.chance(0.3))
      faults.add(random.pick(steps), random.pick(FAULTS), random.pick([1, 3]));
    if (random.chance(0.3)) faults.add(random.pick(REFRESHES), { code: 7 });
    if (gap === "at the tap") loseLineSoon();
    lastTap = tap;
    // A late mail may close the window before the finger comes down.
    await game.tapAt(touchPoint(button));
  }

  faults.clear();
  till.outcome = "cancel";
  settleLate();
  await restart(game);
  for (let turn = 0; turn < 8; turn++) {
    await game.skip(seconds(20));
    await readBoxes(game, hasJustPaid);
  }
  const granted = orders(at()).filter((order) => order.isPaid && order.clubId === buyer);
  return { paid, granted: granted.map(({ storeId }) => storeId) };
}

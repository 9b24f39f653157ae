/*
 * Sells draws of new players for a club's diamonds, one at a time or ten at once. `draw` checks
 * the offer and takes the payment, then has `drawOne` create each player and put him among those
 * who await a signature. The counters in `visits` belong to one club and span all camps: they
 * number its draws, record its discount and advance its luck. `campInfo` and `campCounters` only
 * read them.
 */
import { allRows } from "../../content/tables/lib/allRows";
import { range } from "../../content/tables/lib/tables";
import { BASIC_CAMP } from "../../src/qz/data/market/CMarketTrainingCampus";
import { HUNDREDTHS } from "../../src/qz/data/players/attributes";
import { EPlayerAttr as Attr } from "../../src/qz/QGameEnum";
import { refuse, SERVER_FAILURE } from "../feature";
import { randomFor } from "../random";
import { createPlayer } from "../world/players";
import { charge, inDiamonds } from "../world/prices";
import { awaitSignature, type Unsigned, unsigned } from "../world/rookies";
import { type ClubMoment, clubState } from "../world/state";

type Camp = (typeof allRows.campus)[number];

const BATCH = 10;
const LUCK_CYCLE = 10;
const TRADING_AGE = 19;
const POSITIONS = [0, 1, 2, 3, 4];
/** The featured camp's promise: guards turn up twice as often. */
const FEATURED_POSITIONS = [0, 1, ...POSITIONS];

const visits = clubState("camps", () => ({ draws: 0, lastCamp: 0, discounts: 0, luck: 0 }));

export function campInfo(at: ClubMoment) {
  return { ObjN32Array: allRows.campus.map(({ Id }) => Id), LastCampusType: visits(at).lastCamp };
}

export function campCounters(at: ClubMoment) {
  const { discounts, luck } = visits(at);
  return { CampusDiscountTimes: discounts, CampusMinPotentialTimes: luck };
}

export function draw(at: ClubMoment, campId: number, times: number): Unsigned[] {
  const camp = allRows.campus.find(({ Id }) => Id === campId);
  if (!camp || (times !== 1 && times !== BATCH)) refuse(SERVER_FAILURE, "no such offer");
  const isInWindow = camp.discount_start <= at.now && at.now <= camp.discount_end;
  // The discount needs a batch, a moment within the window (both ends count) and a club that has
  // had none before, at whichever camp.
  const isDiscounted = times === BATCH && isInWindow && visits(at).discounts === 0;
  const usualPrice = times === BATCH ? camp.Price_10 : camp.Price_1;
  // Charging comes before the counters change, so if it throws, the discount is still unused.
  charge(at, inDiamonds(isDiscounted ? camp.discount : usualPrice));
  visits(at).discounts += Number(isDiscounted);
  visits(at).lastCamp = campId;
  return range(1, times).map(() => drawOne(at, camp));
}

function drawOne(at: ClubMoment, camp: Camp): Unsigned {
  // The counter rises before it names the seed. Without that, the players of one batch would all
  // be drawn from the same random numbers.
  const random = randomFor(at.world.seed, `draw ${++visits(at).draws} of ${at.club.id}`);
  const isBasic = camp.Id === BASIC_CAMP;
  const promised = isBasic ? 0 : advanceLuck(at, camp);
  // The promise is a floor: a higher roll still stands.
  const potential = Math.max(promised, random.int(camp.potential_min, camp.potential_max));
  const profile = {
    position: random.pick(isBasic ? POSITIONS : FEATURED_POSITIONS),
    age: random.int(TRADING_AGE - 1, TRADING_AGE + 2),
    overall: potential * random.between(0.6, 0.8),
    potential,
  };
  const waiting = unsigned(at).map((it) => it.player);
  const player = createPlayer(at, random, profile, waiting);
  player.attributes[Attr.Spare29] = TRADING_AGE * HUNDREDTHS;
  return awaitSignature(at, player);
}

/** Returns the potential that this draw is promised, or 0. */
function advanceLuck(at: ClubMoment, camp: Camp): number {
  // `reached` runs from 1 to 10. After nine lucky draws it is 10, which earns `potential10` and
  // stores 0, so the next draw counts as 1 again.
  const reached = visits(at).luck + 1;
  visits(at).luck = reached % LUCK_CYCLE;
  return { 1: camp.potential, 5: camp.potential5, [LUCK_CYCLE]: camp.potential10 }[reached] ?? 0;
}

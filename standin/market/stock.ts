// The computer clubs' lots. Empty shelves are refilled when a user looks at the market.
import { DAY, LEAGUE_ROUNDS, MINUTE } from "../../content/facts/season";
import { allRows, rowOf } from "../../content/tables/lib/allRows";
import { EPlayerAttr as Attr } from "../../src/qz/QGameEnum";
import { ON_COURT } from "../match/types";
import { type Random, randomFor } from "../random";
import { AMATEUR_LEVEL } from "../world/clubs";
import { decoratePlayer } from "../world/medals";
import { createPlayer, PEAK_AGE, ratingOf } from "../world/players";
import { dayOfSeason, leagueClubs, type Moment } from "../world/state";
import type { Player } from "../world/types";
import { OPENING_SHARE, rivalBid } from "./auction";
import { allLots, type Lot, tradingClubs } from "./lots";

/** Each shelf's auctions run longer than the last one's, so one always ends within minutes. */
const PLAYERS = { shelves: allRows.transfers[0].ListNum, shortest: 3 * MINUTE, growth: 1.15 };
const COACHES = { shelves: 12, shortest: 4 * MINUTE, growth: 1.7 };
const COACH_KINDS = allRows.trainer_type.length;
const GOLD_PER_CUBED_POINT = 0.5;
const PRICE_STEP = 100;
/** By how many points the amateurs' market lies below the usual one on the first day. */
const AMATEUR_GAP = 21;
/** By how many points a day the amateurs' market catches up with the usual one. */
const AMATEUR_PROGRESS = 0.5;

/** The season's last day has no trading. */
export function marketCloseTime({ world }: Moment): number {
  return world.season.end - DAY;
}

export function marketValue(player: Player): number {
  const rating = (2 * ratingOf(player) + ratingOf(player, Attr.Spare20)) / 3;
  return Math.round(GOLD_PER_CUBED_POINT * rating ** 3);
}

export function playerLots(at: Moment): Lot[] {
  const isAmateur = leagueClubs(at.world)[0].leagueLevel === AMATEUR_LEVEL;
  const gap = isAmateur ? AMATEUR_GAP - AMATEUR_PROGRESS * (dayOfSeason(at) - 1) : 0;
  return restocked(at, false, (random) => {
    const age = random.int(19, 35);
    const overall = Math.min(random.between(48, 78), 62 + 3 * (age - 19)) - gap;
    const outsider = createPlayer(at, random, {
      position: random.int(0, ON_COURT - 1),
      age,
      overall,
      // Older amateurs have reached their potential and train more slowly, so that the market stays
      // worth a visit.
      potential: isAmateur && age >= PEAK_AGE ? overall : undefined,
    });
    decoratePlayer(random, outsider);
    return { outsider, value: marketValue(outsider) };
  });
}

/** Two of each kind: one of the day's best level, and a cheaper one that suits the league. */
export function coachLots(at: Moment): Lot[] {
  // The days after the regular season are like its last.
  const day = Math.min(dayOfSeason(at), LEAGUE_ROUNDS);
  const best = allRows.trainer_daily.findLast((row) => Reflect.get(row, `Day${day}`));
  const [{ leagueLevel }] = leagueClubs(at.world);
  return restocked(at, true, (random, shelf) => {
    if (!best) return undefined;
    const cheaper = () => Math.min(best.Level, leagueLevel + random.int(0, 1));
    // Amateurs cannot afford the best, so for them the cheaper ones end first.
    const isBest = leagueLevel === AMATEUR_LEVEL ? shelf >= COACH_KINDS : shelf < COACH_KINDS;
    const level = isBest ? best.Level : cheaper();
    const age = random.int(38, 60);
    const outsider = createPlayer(at, random, { position: shelf % ON_COURT, age, overall: 60 });
    const retiredAt = shelf % 4 === 0 ? at.world.pastSeason.start : undefined;
    const post = { kind: allRows.trainer_type[shelf % COACH_KINDS].Id, level, retiredAt };
    return { outsider, post, value: rowOf("trainer", level).Price };
  });
}

type Offer = Pick<Lot, "post" | "value"> & { outsider: Player };

function restocked(
  at: Moment,
  forCoaches: boolean,
  offerFor: (random: Random, shelf: number) => Offer | undefined,
): Lot[] {
  const { shelves, shortest, growth } = forCoaches ? COACHES : PLAYERS;
  const onSale = () => allLots(at).filter((lot) => (lot.post !== undefined) === forCoaches);
  const taken = new Set(onSale().map((lot) => lot.shelf));
  for (let shelf = 0; shelf < shelves; shelf++) {
    const finish = at.now + Math.round(shortest * growth ** shelf);
    if (taken.has(shelf) || finish > marketCloseTime(at)) continue;
    const random = randomFor(at.world.seed, `shelf ${shelf} ${forCoaches} at ${at.now}`);
    const offer = offerFor(random, shelf);
    if (offer) shelve(at, random, { ...offer, shelf, finish });
  }
  return onSale();
}

function shelve(at: Moment, random: Random, offer: Offer & Pick<Lot, "shelf" | "finish">): void {
  const lot: Lot = {
    ...offer,
    id: offer.outsider.id,
    sellerId: random.pick(tradingClubs(at)).id,
    price: PRICE_STEP * Math.round((offer.value * OPENING_SHARE) / PRICE_STEP),
    tax: 0,
    start: at.now,
    bids: [],
    stakes: {},
  };
  offer.outsider.isListed = true;
  allLots(at).push(lot);
  for (let bids = random.int(0, 2); bids > 0; bids--) rivalBid(at, lot);
}

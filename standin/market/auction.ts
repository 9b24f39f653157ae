// How an auction runs: bids, the computer clubs' answers, ceilings and the settlement.
import { MINUTE } from "../../content/facts/season";
import { allRows } from "../../content/tables/lib/allRows";
import { EEarningAndExpend, ENewsType } from "../../src/qz/QGameEnum";
import { PERCENT } from "../../src/utils/numbers";
import type { Due } from "../feature";
import { randomFor } from "../random";
import { coachesOf } from "../training/coaches";
import { bookGold } from "../world/ledger";
import { type ClubMoment, clubOf, type Moment } from "../world/state";
import { movePlayer, sendTransferMail } from "../world/transfers";
import { type Lot, leaderOf, personOf, removeLot, tradingClubs } from "./lots";

const [{ PerBidAddTime, AutoBidBeginTime }] = allRows.transfers;
const CEILING_RAISE = allRows.transfers_set_add_money[0].SetAddMoney;
const RIVAL_RAISE = 5;
/**
 * Shares of a lot's value: the rivals' first bid, and their limits against each other and against a
 * user.
 */
export const OPENING_SHARE = 0.7;
const QUIET_SHARE = 0.82;
const KEEN_SHARE = 1.05;
/** In seconds. */
export const RIVAL_ANSWER_TIME = 15;
const CEILING_ANSWER_TIME = 3;
/** While no user leads, rivals bid at intervals of this share of the auction's length. */
const QUIET_PAUSE = 0.3;

const raised = (price: number, percent: number) =>
  Math.floor((price * (PERCENT + percent)) / PERCENT);

/** The pending events of an auction. Bids that would come after its end are left out. */
export function dueInAuction(lot: Lot): Due[] {
  const settlement = { time: lot.finish, happen: (at: Moment) => settle(at, lot) };
  const bids = [...dueRivalBid(lot), ...dueCeilings(lot)];
  return [...bids.filter(({ time }) => time < lot.finish), settlement];
}

/**
 * Places a bid. A late one extends the auction. An outbid user without a ceiling gets his gold
 * back.
 */
export function placeBid(at: ClubMoment, lot: Lot, price: number): void {
  const overtakenId = leaderOf(lot);
  lot.bids.push({ clubId: at.club.id, price, time: at.now });
  lot.price = price;
  lot.finish = Math.max(lot.finish, at.now + PerBidAddTime);
  if (!overtakenId || lot.stakes[overtakenId]?.isAuto !== false) return;
  const overtaken = { ...at, club: clubOf(at.world, overtakenId) };
  setStake(overtaken, lot, 0);
  sendTransferMail(overtaken, ENewsType.Transfer_AutoBidFailedNotify, personOf(at, lot), {
    other: at.club,
    holder: clubOf(at.world, lot.sellerId),
    numbers: [price, coachFlag(lot)],
  });
}

/** Changes the gold that a club has set aside for a lot. Only the winner's is spent and booked. */
export function setStake(at: ClubMoment, lot: Lot, held: number, isAuto = false): void {
  at.club.gold += (lot.stakes[at.club.id]?.held ?? 0) - held;
  lot.stakes[at.club.id] = { held, isAuto };
}

export function rivalBid(at: Moment, lot: Lot): void {
  const rivals = tradingClubs(at).filter(({ id }) => id !== lot.sellerId && id !== leaderOf(lot));
  const club = randomFor(at.world.seed, `bid ${lot.bids.length} on ${lot.id}`).pick(rivals);
  placeBid({ ...at, club }, lot, rivalPrice(lot));
}

function rivalPrice(lot: Lot): number {
  return Math.max(raised(lot.price, RIVAL_RAISE), Math.round(lot.value * OPENING_SHARE));
}

function dueRivalBid(lot: Lot): Due[] {
  const last = lot.bids.at(-1);
  const isAgainstUser = last !== undefined && last.clubId in lot.stakes;
  if (last && rivalPrice(lot) > lot.value * (isAgainstUser ? KEEN_SHARE : QUIET_SHARE)) return [];
  const pause = isAgainstUser ? RIVAL_ANSWER_TIME : (lot.finish - lot.start) * QUIET_PAUSE;
  return [
    { time: (last?.time ?? lot.start) + Math.round(pause), happen: (at) => rivalBid(at, lot) },
  ];
}

function dueCeilings(lot: Lot): Due[] {
  const answer = (lot.bids.at(-1)?.time ?? lot.start) + CEILING_ANSWER_TIME;
  const time = Math.max(answer, lot.finish - AutoBidBeginTime * MINUTE);
  return Object.keys(lot.stakes)
    .filter((id) => lot.stakes[id].isAuto && id !== leaderOf(lot))
    .map((id) => ({
      time,
      happen: (at) => bidToCeiling({ ...at, club: clubOf(at.world, id) }, lot),
    }));
}

function bidToCeiling(at: ClubMoment, lot: Lot): void {
  const ceiling = lot.stakes[at.club.id].held;
  if (ceiling > lot.price) {
    placeBid(at, lot, Math.min(raised(lot.price, CEILING_RAISE), ceiling));
    return;
  }
  setStake(at, lot, 0);
  const holder = clubOf(at.world, lot.sellerId);
  const other = clubOf(at.world, leaderOf(lot) ?? lot.sellerId);
  const about = { other, holder, numbers: [coachFlag(lot)] };
  sendTransferMail(at, ENewsType.Transfer_AutoBidFailed, personOf(at, lot), about);
}

/** Ends an auction. Deals of the computer clubs change nothing unless a user has bid or sold. */
function settle(at: Moment, lot: Lot): void {
  const { world } = at;
  const player = personOf(at, lot);
  const winnerId = leaderOf(lot);
  const userIds = Object.keys(lot.stakes);
  removeLot(at, lot);
  for (const id of userIds) setStake({ ...at, club: clubOf(world, id) }, lot, 0);
  player.isListed = undefined;
  if (!winnerId || (lot.shelf !== undefined && userIds.length === 0)) return;
  const [from, to] = [clubOf(world, lot.sellerId), clubOf(world, winnerId)];
  if (!lot.post) movePlayer(at, { player, from, to, price: lot.price, tax: lot.tax });
  else if (userIds.includes(winnerId)) hire({ ...at, club: to }, lot, lot.post);
}

/** The new coach takes the post of any other of his kind. */
function hire(at: ClubMoment, lot: Lot, post: NonNullable<Lot["post"]>): void {
  const person = personOf(at, lot);
  const staff = coachesOf(at);
  const others = staff.filter((coach) => coach.kind !== post.kind);
  person.joinedAt = at.now;
  staff.splice(0, staff.length, ...others, { ...post, person, fee: lot.price });
  bookGold(at, EEarningAndExpend.TransferExpend, -lot.price);
  const other = clubOf(at.world, lot.sellerId);
  const about = { other, holder: at.club, numbers: [lot.price, coachFlag(lot)] };
  sendTransferMail(at, ENewsType.Transfer_GotNewPlayer, person, about);
}

function coachFlag(lot: Lot): number {
  return Number(lot.post !== undefined);
}

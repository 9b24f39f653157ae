/*
 * Takes a user's club through a bid or an automatic-bid ceiling on an open lot. Both requests look
 * the lot up, run their refusals, set gold aside with `setStake` and answer through `outcome`,
 * which reads the lot afresh. They share `checkBidder`, which weighs the club's gold, squad and
 * coaches against the stakes on all lots. Refusals come before the first change, so a refused
 * request leaves the stakes as they were.
 */
import { LARGEST_SQUAD } from "../../content/facts/season";
import { allRows, rowOf } from "../../content/tables/lib/allRows";
import { EMarketError } from "../../src/qz/data/market/EMarketError";
import { refuse, SERVER_FAILURE } from "../feature";
import { currency } from "../messages/clubs";
import { coachesOf } from "../training/coaches";
import { charge, inDiamonds } from "../world/prices";
import type { ClubMoment } from "../world/state";
import { placeBid, setStake } from "./auction";
import { allLots, findLot, type Lot, leaderOf, saleInfo } from "./lots";

const [{ AutoBidMoneyMin, AutoBidItemCount }] = allRows.transfers;

export function bid(at: ClubMoment, id: string, price: number) {
  const lot = findLot(at, id);
  if (!lot) return outcome(at, id);
  if (leaderOf(lot) === at.club.id) refuse(EMarketError.AlreadyLeading);
  if (lot.stakes[at.club.id]?.isAuto) refuse(SERVER_FAILURE, "a ceiling is set");
  if (price <= lot.price) refuse(EMarketError.BidTooLow);
  // The club must own more than it bids: the row for its league level is added to the price for
  // this check only. With a price of 1000 and a row of 200 it needs 1200, but 1000 is staked.
  checkBidder(at, lot, price + rowOf("transfers_ranking_money", at.club.leagueLevel).money);
  setStake(at, lot, price);
  placeBid(at, lot, price);
  return outcome(at, id);
}

/**
 * Sets or changes a ceiling. Its whole amount is set aside at once. Only a leading club may name the
 * present price.
 */
export function setCeiling(at: ClubMoment, id: string, ceiling: number) {
  const lot = findLot(at, id);
  if (!lot) return outcome(at, id);
  // At a price of 500 the leader may name 500 and others 501, but `AutoBidMoneyMin` raises either
  // figure if it is higher.
  const least = leaderOf(lot) === at.club.id ? lot.price : lot.price + 1;
  if (ceiling < Math.max(least, AutoBidMoneyMin)) refuse(EMarketError.BidTooLow);
  checkBidder(at, lot, ceiling);
  // Paid on every accepted call, even one that only changes a ceiling. It comes before `setStake`,
  // so a club short of diamonds gets no ceiling.
  charge(at, inDiamonds(AutoBidItemCount), EMarketError.AutoBidLacksDiamonds);
  setStake(at, lot, ceiling, true);
  return outcome(at, id);
}

function checkBidder(at: ClubMoment, lot: Lot, needed: number): void {
  const { club } = at;
  const heldFor = (it: Lot) => it.stakes[club.id]?.held ?? 0;
  if (lot.sellerId === club.id) refuse(EMarketError.OwnPlayer);
  // Gold already held on this lot counts towards the new amount: with 300 free and 700 held here,
  // a club can go up to 1000.
  if (club.gold + heldFor(lot) < needed) refuse(EMarketError.LacksGold);
  // Other player lots with a stake count as players about to join, since the club might win them
  // all.
  const coming = allLots(at).filter((it) => it !== lot && !it.post && heldFor(it) > 0);
  const isFull = club.players.length + coming.length >= LARGEST_SQUAD;
  if (isFull && !lot.post) refuse(EMarketError.SquadFull);
  if (lot.post) checkPost(at, lot, lot.post);
}

/** A club may bid for only one coach of each kind at a time, and for none worse than its own. */
function checkPost(at: ClubMoment, lot: Lot, { kind, level }: NonNullable<Lot["post"]>): void {
  const isWorse = coachesOf(at).some((coach) => coach.kind === kind && coach.level > level);
  const rivals = allLots(at).filter((it) => it !== lot && it.post?.kind === kind);
  const hasOther = rivals.some((it) => (it.stakes[at.club.id]?.held ?? 0) > 0);
  if (isWorse || hasOther) refuse(SERVER_FAILURE, "the post is not open to him");
}

/** If the auction has just ended, the request succeeds with `IsSuccess` 0. */
function outcome(at: ClubMoment, id: string) {
  const IsSuccess = Number(findLot(at, id) !== undefined);
  return { IsSuccess, ...currency(at.club), PlayerSellInfo: saleInfo(at, id) };
}

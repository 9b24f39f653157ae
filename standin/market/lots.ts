import type { MyMarketList, PlayerDetail, PlayerSellInfo } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { filterValuesOf } from "../../src/qz/data/market/attributeFilter";
import { EAbilityIdxBySlotId, POSITION_OF_ABILITY } from "../../src/qz/data/players/attributes";
import { EPlayerAttr as Attr } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import { type Coach, coachDetail } from "../training/coaches";
import { ownPlayer } from "../world/lookups";
import { ratingOf } from "../world/players";
import { type ClubMoment, clubOf, isOwned, type Moment, worldState } from "../world/state";
import type { Club, Player } from "../world/types";

/** An auction under way. */
export interface Lot {
  /** The id of the player or coach. */
  id: string;
  sellerId: string;
  /**
   * The person on sale, if he is in no squad. If left out, the lot is one of the seller's players.
   */
  outsider?: Player;
  post?: Omit<Coach, "person">;
  /** The lot's place in the computer clubs' stock, which gets a new lot once this one is over. */
  shelf?: number;
  /** What the computer clubs think he is worth. */
  value: number;
  price: number;
  /** The league's share, in percent. */
  tax: number;
  start: number;
  finish: number;
  /** The oldest and lowest first. */
  bids: { clubId: string; price: number; time: number }[];
  /** By the id of each user's club that takes part. */
  stakes: Record<string, Stake>;
}

export interface Stake {
  /** The gold that the club has set aside: its leading bid, or its ceiling. */
  held: number;
  isAuto: boolean;
}

export const allLots = worldState("lots", (): Lot[] => []);

export function findLot(at: Moment, id: string): Lot | undefined {
  return allLots(at).find((lot) => lot.id === id);
}

export function removeLot(at: Moment, lot: Lot): void {
  allLots(at).splice(allLots(at).indexOf(lot), 1);
}

export function personOf({ world }: Moment, lot: Lot): Player {
  return lot.outsider ?? ownPlayer(clubOf(world, lot.sellerId), lot.id);
}

/** A player on sale, with the club that is selling him. */
export function findOnSale(at: Moment, id: string): { club: Club; player: Player } | undefined {
  const lot = findLot(at, id);
  return lot && { club: clubOf(at.world, lot.sellerId), player: personOf(at, lot) };
}

/** All the gold that the club has set aside in auctions. */
export function heldAtAuctions(at: ClubMoment): number {
  return sumOf(allLots(at), (lot) => lot.stakes[at.club.id]?.held ?? 0);
}

export function leaderOf(lot: Lot): string | undefined {
  return lot.bids.at(-1)?.clubId;
}

/**
 * The clubs that trade by themselves. None is from the league, so the market doesn't affect the
 * league's table.
 */
export function tradingClubs({ world }: Moment): Club[] {
  return world.clubs.filter((it) => it.established && !it.inLeague && !isOwned(world, it.id));
}

export function listing(at: ClubMoment, lot: Lot): MessageInit<MyMarketList> {
  const person = personOf(at, lot);
  const points = (attribute: Attr) => Math.floor(ratingOf(person, attribute));
  const stake = lot.stakes[at.club.id];
  return {
    TeamId: lot.sellerId,
    PlayerId: lot.id,
    Name: person.name,
    Age: person.age,
    Country: person.country,
    Salary: lot.post ? 0 : person.salary,
    Overrall: points(Attr.Overall),
    Potential: points(Attr.Spare20),
    Price: lot.price,
    FinishTime: lot.finish,
    BidTeamId: leaderOf(lot),
    IsBid: Number(stake !== undefined),
    IsAutoBid: Number(stake?.isAuto ?? false),
    TrainerType: lot.post?.kind,
    TrainerLevel: lot.post?.level,
    // Not rounded to points: with more equal ratings, the list could name another position than the
    // player's own page.
    RoleAttr: { ObjN32Array: [...POSITION_OF_ABILITY.keys()].map((it) => person.attributes[it]) },
    PlayerSkill: { ObjN32Array: EAbilityIdxBySlotId.map(points) },
    ObjN32Array: filterValuesOf(person.attributes, person.age).slice(0, -1).map(Math.floor),
  };
}

/** A sale as the asking club may see it. If it is over, only `OriginalId` is set. */
export function saleInfo(at: ClubMoment, id: string): MessageInit<PlayerSellInfo> {
  const lot = findLot(at, id);
  if (!lot) return { OriginalId: id };
  const stake = lot.stakes[at.club.id];
  return {
    PlayerId: id,
    OriginalId: id,
    IsInSell: 1,
    CurrentPrice: lot.price,
    FinishTime: lot.finish,
    BidHistoryArray: lot.bids.map(({ clubId, price, time }) => ({
      ...bidder(clubOf(at.world, clubId)),
      Price: price,
      TimeStamp: time,
    })),
    AutoBidInfo: stake?.isAuto ? { IsAutoBid: 1, MoneyLimit: stake.held } : {},
  };
}

export function coachOnSale(at: ClubMoment, id: string): MessageInit<PlayerDetail> | undefined {
  const lot = findLot(at, id);
  if (!lot?.post) return undefined;
  const seller = { ...at, club: clubOf(at.world, lot.sellerId) };
  const detail = coachDetail(seller, { ...lot.post, person: personOf(at, lot) });
  return { ...detail, PlayerSellInfo: saleInfo(at, id) };
}

export function bidder(club: Club) {
  return { TeamId: club.id, TeamName: club.name, TeamIcon: club.logo, Country: club.country };
}

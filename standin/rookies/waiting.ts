// What becomes of the rookies who wait for a club's signature.
import { LARGEST_SQUAD } from "../../content/facts/season";
import { allRows } from "../../content/tables/lib/allRows";
import { EMarketError } from "../../src/qz/data/market/EMarketError";
import { EPlayerAttr as Attr } from "../../src/qz/QGameEnum";
import { type Due, refuse, SERVER_FAILURE } from "../feature";
import { findLot } from "../market/lots";
import { protoPlayer } from "../messages/players";
import { NOT_OWN_PLAYER } from "../world/lookups";
import { ratingOf } from "../world/players";
import { stopWaiting, type Unsigned, unsigned } from "../world/rookies";
import type { ClubMoment } from "../world/state";
import { movePlayer } from "../world/transfers";
import type { Player } from "../world/types";

/**
 * `TeamId` and `IsInSell` come after the spread, so they replace whatever `protoPlayer` gives for
 * them.
 */
export function rookieForSign(at: ClubMoment, { player, until }: Unsigned) {
  const IsInSell = Number(findLot(at, player.id) !== undefined);
  return { ExpiredTime: until, ProtoPlayer: { ...protoPlayer(at, player), TeamId: "0", IsInSell } };
}

export function waitingList(at: ClubMoment) {
  return { RookieForSignArray: unsigned(at).map((rookie) => rookieForSign(at, rookie)) };
}

/** A rookie who is on sale stays until his auction has ended. */
export function dueDepartures(at: ClubMoment): Due[] {
  // Sales are looked up at each call, so a rookie left out now is back in the list once his lot is
  // gone.
  return unsigned(at)
    .filter(({ player }) => !findLot(at, player.id))
    .map(({ player, until }) => ({ time: until, happen: () => stopWaiting(at, player.id) }));
}

/**
 * Refuses a player who isn't waiting for this club, and one who is on sale.
 */
export function freeRookie(at: ClubMoment, id: string): Player {
  const rookie = unsigned(at).find(({ player }) => player.id === id) ?? refuse(NOT_OWN_PLAYER);
  return findLot(at, id) ? refuse(SERVER_FAILURE, "on sale") : rookie.player;
}

/**
 * The attribute holds the lowest age for trading. A rookie from the camps has 19 there, so he is
 * refused at 18 and passes at 19.
 */
export function tradableRookie(at: ClubMoment, id: string): Player {
  const player = freeRookie(at, id);
  return player.age < ratingOf(player, Attr.Spare29) ? refuse(SERVER_FAILURE, "too young") : player;
}

/**
 * The whole group is counted before anyone moves, so a squad without room for all of them takes
 * none. Filling it exactly to the limit is allowed.
 */
export function sign(at: ClubMoment, players: readonly Player[]): void {
  if (at.club.players.length + players.length > LARGEST_SQUAD) refuse(EMarketError.SquadFull);
  for (const player of players) {
    stopWaiting(at, player.id);
    movePlayer(at, { player, to: at.club });
  }
}

/**
 * Lets the rookies go in return for skill money. The first row whose `SpareMax` reaches the
 * potential counts, so the table's order matters. Fractions are dropped first: 70.6 still fits a
 * row that ends at 70. Above the last row, a rookie brings 0.
 */
export function release(at: ClubMoment, players: readonly Player[]): void {
  for (const player of players) {
    const potential = Math.floor(ratingOf(player, Attr.Spare20));
    const band = allRows.departure_player.find(({ SpareMax }) => potential <= SpareMax);
    stopWaiting(at, player.id);
    at.club.skillMoney += band?.GetHonor ?? 0;
  }
}

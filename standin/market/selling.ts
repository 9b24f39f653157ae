/*
 * Handles a club's own side of the market: checking that a player can be spared, opening a lot,
 * taking it back, and releasing a player outright. A lot in the shared list and the player's
 * `isListed` flag belong together, so they are set together and cleared together. `putUpForSale`
 * doesn't repeat the checks of `sparePlayer`, so its caller has to make them first. `recoveryOf`
 * supplies both the opening price and what the league pays.
 */
import { allRows, parameterValue } from "../../content/tables/lib/allRows";
import { ZParameterIndex } from "../../src/parameter_def";
import { EMarketError } from "../../src/qz/data/market/EMarketError";
import { EPlayerAttr as Attr } from "../../src/qz/QGameEnum";
import { refuse, SERVER_FAILURE } from "../feature";
import { endDailyTraining } from "../training/daily";
import { ROSTER_TOO_SMALL } from "../world/lineups";
import { ownPlayer } from "../world/lookups";
import { ratingOf } from "../world/players";
import { charge, inDiamonds } from "../world/prices";
import type { ClubMoment } from "../world/state";
import { movePlayer, standDown } from "../world/transfers";
import type { Player } from "../world/types";
import { allLots, findLot, type Lot, removeLot } from "./lots";
import { marketCloseTime, marketValue } from "./stock";

const [{ InitialTime, PlayerLimit, ResellCD }] = allRows.transfers;

/** A player whom the club is free to part with. */
export function sparePlayer({ club, now }: ClubMoment, id: string): Player {
  const player = ownPlayer(club, id);
  if (player.isListed) refuse(SERVER_FAILURE, "already on sale");
  if (now - player.joinedAt < ResellCD) refuse(SERVER_FAILURE, "only just arrived");
  // The player himself is still counted here. With a `PlayerLimit` of 8, nine unlisted players let
  // one go, while eight do not. Players already on sale count as gone.
  const staying = club.players.filter((it) => !it.isListed);
  return staying.length > PlayerLimit ? player : refuse(ROSTER_TOO_SMALL);
}

/**
 * Puts a player up for sale. If he isn't in the squad, like an unsigned rookie, the lot keeps him.
 */
export function putUpForSale(at: ClubMoment, player: Player): Lot {
  const { club, now } = at;
  if (now > marketCloseTime(at)) refuse(SERVER_FAILURE, "the market is closed");
  endDailyTraining(at, player);
  const isInSquad = club.players.includes(player);
  // The tax depends on how long he has been with the club: the first band whose `TimeMax` covers
  // the stay applies, so the rows must run from short to long. A stay beyond them all is untaxed.
  const stay = now - player.joinedAt;
  const lot: Lot = {
    id: player.id,
    sellerId: club.id,
    outsider: isInSquad ? undefined : player,
    value: marketValue(player),
    price: recoveryOf(player)?.RecoveryPrice ?? 0,
    tax: allRows.transfers_tax.find((band) => stay <= band.TimeMax)?.Tax ?? 0,
    start: now,
    finish: now + InitialTime,
    bids: [],
    stakes: {},
  };
  player.isListed = true;
  if (isInSquad) standDown(at, player);
  allLots(at).push(lot);
  return lot;
}

export function withdrawFromSale(at: ClubMoment, id: string): Player {
  const lot = findLot(at, id);
  // This also catches a missing lot, whose `sellerId` reads as undefined.
  if (lot?.sellerId !== at.club.id) refuse(EMarketError.NotOnSale);
  if (lot.bids.length > 0) refuse(EMarketError.BidTooLow);
  const player = lot.outsider ?? ownPlayer(at.club, id);
  // Charged before anything changes, so if the payment is refused he stays on sale.
  charge(at, inDiamonds(parameterValue(ZParameterIndex.TLP_MARKET_REBUY_MONEY)));
  player.isListed = undefined;
  removeLot(at, lot);
  // Once the lot is gone, nothing here keeps an outsider, so the caller must hold on to the
  // returned player.
  return player;
}

/** Returns what the league paid for him. */
export function dismiss(at: ClubMoment, player: Player, toLeague: boolean): number {
  const band = recoveryOf(player);
  if (toLeague && band?.SystemRecovery !== 1) refuse(SERVER_FAILURE, "too good for the league");
  // A player let go without the league's help brings nothing, whatever his band.
  const price = toLeague ? (band?.RecoveryPrice ?? 0) : 0;
  movePlayer(at, { player, from: at.club, price });
  return price;
}

function recoveryOf(player: Player) {
  // The higher of the two ratings decides, rounded down: 71.8 and 74.6 give 74, and the first band
  // with a `PotentialMax` of at least 74 is taken. A rating above all bands gives undefined, which
  // callers treat as no price.
  const rating = Math.floor(Math.max(ratingOf(player), ratingOf(player, Attr.Spare20)));
  return allRows.transfers_systemrecovery.find((band) => rating <= band.PotentialMax);
}

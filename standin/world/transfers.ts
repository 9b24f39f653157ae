import { NO_PLAYER } from "../../src/qz/data/roster/lineup";
import { EEarningAndExpend, ENewsType, EPlayerAttr } from "../../src/qz/QGameEnum";
import { PERCENT } from "../../src/utils/numbers";
import { cycleTraining } from "../training/cycle";
import { dailyTraining } from "../training/daily";
import { bookGold } from "./ledger";
import { lineupOf, setLineup } from "./lineups";
import { mailOf, sendMail } from "./mail";
import { countTalent } from "./missions";
import { canPlay, ratingOf } from "./players";
import { stopWaiting } from "./rookies";
import { type ClubMoment, isOwned, type Moment, newId, ownedClubs } from "./state";
import { transferLog } from "./transferLog";
import type { Club, Lineup, Player } from "./types";

export interface Deal {
  player: Player;
  /** Absent for a newcomer: a rookie or a gift. */
  from?: Club;
  /** Absent when he leaves the game. With a price, the league has bought him. */
  to?: Club;
  /** The buyer pays this even if it puts him in debt. */
  price?: number;
  /** The league's share of the price, in percent. */
  tax?: number;
}

/** Every player who joins or leaves a club goes through here. */
export function movePlayer(at: Moment, deal: Deal): void {
  const { player, from, to, price = 0 } = deal;
  transferLog(at).push({
    id: newId(at.world),
    time: at.now,
    seasonIndex: at.world.season.index,
    player: structuredClone(player),
    fromId: from?.id,
    isOutsider: !from?.players.includes(player),
    toId: to?.id,
    price,
    since: player.joinedAt,
  });
  player.isListed = undefined;
  if (from) leave({ ...at, club: from }, deal);
  if (to) join({ ...at, club: to }, deal);
  reportToLeague(at, deal);
}

/** Takes a player out of his club's lineups and its training. Others move up. */
export function standDown(at: ClubMoment, player: Player): void {
  setLineup(at, lineupWithout(at.club, lineupOf(at), player));
  for (const { lineups, played } of at.world.matches) {
    const preset = lineups?.[at.club.id];
    if (preset && !played) lineups[at.club.id] = lineupWithout(at.club, preset, player);
  }
  delete dailyTraining(at).sessions[player.id];
  const cycle = cycleTraining(at);
  cycle.seats = cycle.seats.filter((seat) => seat.Id !== player.id);
}

/** A mail about a person and another club. `holder` is the club at which he is found now. */
export function sendTransferMail(
  at: ClubMoment,
  kind: ENewsType,
  person: Player,
  { other = at.club, holder = other, numbers }: { other?: Club; holder?: Club; numbers: number[] },
): void {
  if (!isOwned(at.world, at.club.id)) return;
  const [texts, ids] = [
    [person.name, other.name],
    [person.id, other.id, holder.id],
  ];
  sendMail(at, mailOf(kind, { numbers, texts, ids }));
}

function leave(at: ClubMoment, { player, to, price = 0, tax = 0 }: Deal): void {
  if (at.club.players.includes(player)) {
    standDown(at, player);
    at.club.players = at.club.players.filter((it) => it !== player);
  }
  stopWaiting(at, player.id);
  const proceeds = Math.floor((price * (PERCENT - tax)) / PERCENT);
  bookGold(at, EEarningAndExpend.TransferEarn, proceeds);
  if (price === 0) return;
  const kind = to ? ENewsType.Transfer_SoldPlayer : ENewsType.Transfer_PlayerRecycledBySystem;
  sendTransferMail(at, kind, player, { other: to, numbers: [proceeds, price] });
}

function join(at: ClubMoment, { player, from, price = 0 }: Deal): void {
  const { club } = at;
  while (club.players.some((it) => it.number === player.number)) player.number++;
  player.joinedAt = at.now;
  club.players.push(player);
  if (isOwned(at.world, club.id)) countTalent(at, ratingOf(player, EPlayerAttr.Spare20));
  bookGold(at, EEarningAndExpend.TransferExpend, -price);
  if (!from) return;
  const about = { other: from, holder: club, numbers: [price, 0] };
  sendTransferMail(at, ENewsType.Transfer_GotNewPlayer, player, about);
}

/** The other clubs of the league hear of what one of them has bought or sold. */
function reportToLeague(at: Moment, { player, from, to, price }: Deal): void {
  const other = [to, from].find((club) => club?.inLeague);
  if (!from || !to || !price || !other) return;
  const kind = other === to ? ENewsType.Transfer_LeagueBought : ENewsType.Transfer_LeagueSold;
  for (const reader of ownedClubs(at)) {
    if (!reader.club.inLeague || [from, to].includes(reader.club)) continue;
    sendTransferMail(reader, kind, player, { other, holder: to, numbers: [price, 0] });
  }
}

/** A starter's substitute moves up, and the best spare player takes the place that is left. */
function lineupWithout({ players }: Club, lineup: Lineup, player: Player): Lineup {
  const { starters, bench } = lineup;
  const reserves = lineup.reserves.filter((id) => id !== player.id);
  if (![...starters, ...bench].includes(player.id)) return { ...lineup, reserves };
  const fit = players.filter((it) => it !== player && canPlay(it));
  const substitute = fit.find(({ id }) => id === bench[starters.indexOf(player.id)])?.id;
  const [spare] = fit
    .filter(({ id }) => !starters.includes(id) && !bench.includes(id))
    .sort((a, b) => ratingOf(b) - ratingOf(a));
  const last = spare?.id ?? NO_PLAYER;
  return {
    ...lineup,
    starters: starters.map((id) => (id === player.id ? (substitute ?? last) : id)),
    bench: bench.map((id) => (id === player.id || id === substitute ? last : id)),
    reserves: reserves.filter((id) => id !== last),
  };
}

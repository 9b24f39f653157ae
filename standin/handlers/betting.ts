/*
 * Runs a betting game on matches, in rounds that are kept in the world's state. The start of a day
 * settles the open round once its matches are over, mails the winnings and, if the schedule names
 * a betting day, opens a new round that already holds the bets of rival clubs. Until the deadline
 * on that day, a user can stake gold on one bet per round and raise it later. Settled rounds stay
 * in the list, as the rankings and the history are computed from them at each request.
 */
import { findRow, parameterValue } from "../../content/tables/lib/allRows";
import { ZParameterIndex } from "../../src/parameter_def";
import { valuesOf } from "../../src/proto/message";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EBetDayType, EMatchType, EBetMatchSelectTeam as Pick } from "../../src/qz/QGameEnum";
import { mailSeasonPrizes, mailWinnings } from "../betting/payouts";
import {
  type Bet,
  type Bettor,
  leftOver,
  poolOf,
  type Round,
  rankings,
  rounds,
  settle,
  UNIT,
} from "../betting/rounds";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { matchInfos } from "../messages/matches";
import { randomFor } from "../random";
import { strengthOf } from "../world/identity";
import { knownMatch } from "../world/lookups";
import { charge, inGold, TOO_LITTLE_GOLD } from "../world/prices";
import {
  type ClubMoment,
  clubOf,
  dayOfSeason,
  isOwned,
  type Moment,
  startOfDay,
} from "../world/state";
import type { Match } from "../world/types";

/**
 * Counted from the start of the round's day, see takesBets.
 */
const DEADLINE = parameterValue(ZParameterIndex.TLP_995);
/**
 * The limit for one club's bet in a round, summed over all its stakes. It is also the upper bound
 * for the bets of the rivals.
 */
const MOST_UNITS = parameterValue(ZParameterIndex.TLP_BET_DAY_MAX_BID_NUM);
/** Users bet on the first day of a round. Its matches are on the second, and then it is settled. */
const ROUND_DAYS = 2;
/** How often a rival bettor backs the stronger club. */
const BACKS_FAVOURITE = 0.7;

const MATCH_TYPES = new Map([
  [EBetDayType.LeagueGuessing, EMatchType.LEAGUE],
  [EBetDayType.CupGuessing, EMatchType.CUP],
]);

export const betting: Feature = {
  onNewDay(at, day) {
    const last = openRound(at);
    // A round of day 3 has its matches on day 4 and is settled from day 5 on. The comparison also
    // holds for later days, so a round is still settled if day 5 itself was missed.
    if (last && day >= last.day + ROUND_DAYS) {
      settle(at, last);
      mailWinnings(at, last);
    }
    const kind = findRow("league_schedule_g1", day)?.Gaming ?? EBetDayType.Rest;
    if (kind === EBetDayType.Settlement) mailSeasonPrizes(at);
    // Takes the matches of the coming day that fit the kind of betting day. A kind without an
    // entry in MATCH_TYPES, such as Rest, gives undefined, so no match passes and no round opens.
    const matches = at.world.matches.filter(
      ({ type, start }) =>
        type === MATCH_TYPES.get(kind) && dayOfSeason({ ...at, now: start }) === day + 1,
    );
    if (matches.length === 0) return;
    const matchIds = matches.map(({ id }) => id);
    // The rivals' bets go in at once, so the round has a pool and competitors before the first
    // user stakes anything.
    rounds(at).push({ day, matchIds, bets: rivalBets(at, day, matches), isSettled: false });
  },

  commands: {
    [Command.OpenBet]: (_, at) => {
      // Between rounds there is no open round. The request still succeeds then, with a pool of 0,
      // empty lists and the standings of the season.
      const round = openRound(at);
      const bet = round && ownBet(at, round);
      return {
        IsBetTime: Number(round !== undefined && takesBets(at, round)),
        TotalMoney: String(round ? poolOf(round) : 0),
        BetCount: bet?.units,
        MyBet: { ObjN32Array: bet?.picks ?? [] },
        MatchInfoArray: matchInfos(at, round?.matchIds.map((id) => knownMatch(at, id)) ?? []),
        ...seasonSoFar(at),
      };
    },

    [Command.Bet]: ({ BetCount, MyBet }, at) => {
      const round = openRound(at);
      if (!round || !takesBets(at, round)) refuse(SERVER_FAILURE, "betting is closed");
      const held = ownBet(at, round);
      // A club has one bet per round. If it holds one, the picks in the request are ignored and
      // the earlier ones stay. A new bet starts at 0 units and joins the round only after it is
      // paid.
      const bet = held ?? newBet(at.club.id, 0, valuesOf(MyBet.ObjN32Array));
      if (
        bet.picks.length !== round.matchIds.length ||
        bet.picks.some((it) => it !== Pick.Home && it !== Pick.Away)
      ) {
        refuse(SERVER_FAILURE, "not one pick for each match");
      }
      // The limit applies to the sum: a club that holds 3 units can add at most MOST_UNITS - 3.
      if (BetCount < 1 || bet.units + BetCount > MOST_UNITS)
        refuse(SERVER_FAILURE, "stake out of bounds");
      // The charge comes before the bet is touched, so a refused charge leaves neither extra units
      // nor a new bet behind.
      charge(at, inGold(BetCount * UNIT), TOO_LITTLE_GOLD);
      bet.units += BetCount;
      // A held bet is already in the list. Adding it again would enter the club twice in the
      // round.
      if (!held) round.bets.push(bet);
      return { BetCount, MyBet: { ObjN32Array: bet.picks }, Money: String(at.club.gold) };
    },
  },
};

/**
 * Finds the earliest round that is not settled, as new rounds are added at the end of the list.
 */
const openRound = (at: Moment) => rounds(at).find((round) => !round.isSettled);
/**
 * The comparison is strict, so a bet that arrives exactly at the deadline is too late.
 */
const takesBets = ({ world, now }: Moment, round: Round) =>
  now < startOfDay(world, round.day) + DEADLINE;
const ownBet = ({ club }: ClubMoment, round: Round) =>
  round.bets.find(({ clubId }) => clubId === club.id);

function newBet(clubId: string, units: number, picks: Pick[]): Bet {
  return { clubId, units, picks, right: 0, winnings: 0 };
}

/**
 * The bets against which the users compete. They are made by the clubs outside the league, as no
 * user can take over one of those.
 */
function rivalBets({ world }: Moment, day: number, matches: readonly Match[]): Bet[] {
  const strength = (id: string) => strengthOf(clubOf(world, id));
  // Equal strength counts as an advantage for the home side.
  const homeFavoured = matches.map(({ homeId, awayId }) => strength(homeId) >= strength(awayId));
  return world.clubs
    .filter((club) => !club.inLeague && !isOwned(world, club.id))
    .map((club) => {
      // The club's name and the day are part of the seed, so the clubs draw separately and a
      // club's bet differs from round to round.
      const random = randomFor(world.seed, `bet of ${club.name} on day ${day}`);
      // Home is picked when both values agree. With the home side favoured, a chance that comes
      // true gives Home; with the away side favoured, it gives Away. So the favourite is backed
      // with a probability of 0.7 wherever it plays.
      const picks = homeFavoured.map((home) =>
        home === random.chance(BACKS_FAVOURITE) ? Pick.Home : Pick.Away,
      );
      return newBet(club.id, random.int(5, MOST_UNITS), picks);
    });
}

/**
 * Ranks the club over the settled rounds only, as the open one has no results yet. A club that is
 * missing from a ranking gets rank 0, because findIndex gives -1 and 1 is added, and its totals
 * stay undefined.
 */
function seasonSoFar(at: ClubMoment) {
  const settled = rounds(at).filter((round) => round.isSettled);
  const { byWinnings, byAccuracy } = rankings(settled);
  const isOwn = ({ clubId }: Bettor) => clubId === at.club.id;
  const own = byWinnings.find(isOwn);
  return {
    BetWinMoneyRank: listed(at, byWinnings),
    BetWinRateRank: listed(at, byAccuracy),
    MyWinMoneyRank: byWinnings.findIndex(isOwn) + 1,
    MyWinRateRank: byAccuracy.findIndex(isOwn) + 1,
    BetMatchCount: own?.matches,
    RightCount: own?.right,
    WinMoney: own?.winnings,
    BetHistoryArray: settled.map((round, index) => {
      // Rounds in which the club did not bet are listed too, with a bonus of 0 and no counts.
      const bet = ownBet(at, round);
      return {
        Index: index + 1,
        TotalMoney: String(poolOf(round)),
        RemainingMoney: String(leftOver(round)),
        ...listed(at, rankings([round]).byAccuracy),
        MyRightCount: bet?.right,
        MyBetCount: bet?.picks.length,
        MyBonus: String(bet?.winnings ?? 0),
      };
    }),
  };
}

/**
 * Adds the name and looks of each club to its results and keeps the given order, which is what
 * makes the list a ranking. The wrapping object serves as a field of its own and is also spread
 * into the entries of the history.
 */
function listed({ world }: Moment, bettors: readonly Bettor[]) {
  const BetTeamArray = bettors.map(({ clubId, matches, right, winnings }) => {
    const { name, logo, country } = clubOf(world, clubId);
    return {
      TeamId: clubId,
      Name: name,
      Logo: logo,
      Country: country,
      BetMatchCount: matches,
      RightCount: right,
      WinMoney: winnings,
    };
  });
  return { BetTeamArray };
}

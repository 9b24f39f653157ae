import { parameterValue } from "../../content/tables/lib/allRows";
import { ZParameterIndex } from "../../src/parameter_def";
import { EBetMatchSelectTeam as Pick } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import { knownMatch } from "../world/lookups";
import { type Moment, worldState } from "../world/state";

export const UNIT = parameterValue(ZParameterIndex.TLP_BET_ONE_BID_MONEY);
/**
 * What a bet pays, as a multiple of its stake: with no wrong pick, with one, and with two. If the
 * pool is too small, all get less.
 */
const ODDS = [5, 2, 1];
/**
 * The gold that the league adds to each pool, so that there is something to win even if everybody
 * is right.
 */
const LEAGUE_PART = 20 * UNIT;

export interface Bet {
  clubId: string;
  units: number;
  /** In the order of the round's matches. */
  picks: Pick[];
  /** Both are 0 until the round is settled. */
  right: number;
  winnings: number;
}

/** The bets of one guessing day, on the matches of the day after. */
export interface Round {
  day: number;
  matchIds: string[];
  bets: Bet[];
  isSettled: boolean;
}

export const rounds = worldState("bettingRounds", (): Round[] => []);

const total = (bets: readonly Bet[], field: "units" | "right" | "winnings") =>
  sumOf(bets, (bet) => bet[field]);

export const poolOf = ({ bets }: Round) => LEAGUE_PART + UNIT * total(bets, "units");
export const leftOver = (round: Round) => poolOf(round) - total(round.bets, "winnings");

export function settle(at: Moment, round: Round): void {
  const winners = round.matchIds.map((id) => {
    const result = knownMatch(at, id).played?.result;
    return result && (result[0].score > result[1].score ? Pick.Home : Pick.Away);
  });
  for (const bet of round.bets) {
    bet.right = bet.picks.filter((pick, index) => pick === winners[index]).length;
  }
  const oddsOf = ({ right }: Bet) => (right > 0 && ODDS[winners.length - right]) || 0;
  const claims = sumOf(round.bets, (bet) => bet.units * oddsOf(bet));
  const odd = Math.min(UNIT, poolOf(round) / claims);
  for (const bet of round.bets) bet.winnings = bet.units * Math.floor(oddsOf(bet) * odd);
  round.isSettled = true;
}

export interface Bettor {
  clubId: string;
  units: number;
  matches: number;
  right: number;
  winnings: number;
}

/**
 * Adds up each club's bets in the given rounds. Returns the clubs twice: sorted by winnings, and by
 * accuracy.
 */
export function rankings(settled: readonly Round[]) {
  const bets = settled.flatMap((round) => round.bets);
  const bettors = [...new Set(bets.map((bet) => bet.clubId))].map((clubId): Bettor => {
    const own = bets.filter((bet) => bet.clubId === clubId);
    return {
      clubId,
      units: total(own, "units"),
      matches: own.flatMap((bet) => bet.picks).length,
      right: total(own, "right"),
      winnings: total(own, "winnings"),
    };
  });
  const richer = (a: Bettor, b: Bettor) => b.winnings - a.winnings;
  const surer = (a: Bettor, b: Bettor) => b.right / b.matches - a.right / a.matches;
  return {
    byWinnings: bettors.toSorted((a, b) => richer(a, b) || surer(a, b)),
    byAccuracy: bettors.toSorted((a, b) => surer(a, b) || richer(a, b)),
  };
}

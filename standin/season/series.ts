import { HOUR, PLAY_OFF_DAYS } from "../../content/facts/season";
import { allRows } from "../../content/tables/lib/allRows";
import { EMatchType } from "../../src/qz/QGameEnum";
import { AMATEUR_LEVEL } from "../world/clubs";
import { type PlayedMatch, scheduleMatch, sideOf, standings, TIP_OFF } from "../world/matches";
import { leagueClubs, type Moment, startOfDay, worldState } from "../world/state";
import type { Match, World } from "../world/types";
import { finished, matchesOfType, winnerOf } from "./results";

export const [{ PlayOffTeam: PLAY_OFF_PLACES, RelegationTeam: RELEGATION_PLACES }] =
  allRows.league_type;
export const SEMI_FINAL = 1;
export const FINAL = 2;
const WINS_NEEDED = 2;
/** The times of day of a series' games, which are all played on one day. */
export const GAME_TIMES = [9 * HOUR, 14 * HOUR, TIP_OFF];

/** Third games that were not needed. They are still listed, with a negative start time. */
export const calledOff = worldState("calledOff", (): Match[] => []);

/** Of four clubs in the order of their ranks: first against last, second against third. */
export function pairings<Club>([first, second, third, last]: readonly Club[]): [Club, Club][] {
  return [
    [first, last],
    [second, third],
  ];
}

/** The better-ranked club is at home in the first game and in the third. */
export function hostFirst<Club>([better, other]: readonly Club[], game: number): [Club, Club] {
  return game % 2 === 0 ? [better, other] : [other, better];
}

export function seriesWinner(games: readonly PlayedMatch[]): string | undefined {
  const winners = games.map(winnerOf);
  return winners.find((id) => winners.filter((it) => it === id).length >= WINS_NEEDED);
}

/** There is no league below the amateurs'. */
export function hasRelegation(world: World): boolean {
  return leagueClubs(world).some(({ leagueLevel }) => leagueLevel > AMATEUR_LEVEL);
}

/** Schedules the semi-finals and the relegation series. Called when the regular season is over. */
export function drawSeries(at: Moment): void {
  const ranked = standings(at).map((it) => it.clubId);
  for (const pair of pairings(ranked)) schedule(at, EMatchType.PLAY_OFFS, SEMI_FINAL, pair);
  if (!hasRelegation(at.world)) return;
  for (const pair of pairings(ranked.slice(PLAY_OFF_PLACES)))
    schedule(at, EMatchType.KNOCKOUT, 1, pair);
}

/**
 * Calls off the games that a result has made needless, and schedules the final once both finalists
 * are known. Returns the winner of the series, if it is decided.
 */
export function settleSeriesGame(at: Moment, game: PlayedMatch): string | undefined {
  const { world } = at;
  const ofRound = matchesOfType(world, game.type).filter((it) => it.round === game.round);
  const seriesOf = (clubId: string) => ofRound.filter((it) => sideOf(it, clubId) !== undefined);
  const winnerAgainst = (clubId: string) =>
    seriesWinner(finished(at, seriesOf(clubId)).filter((it) => it.isAnnounced));
  const winner = winnerAgainst(game.homeId);
  if (!winner) return undefined;
  for (const needless of seriesOf(game.homeId).filter((it) => !it.played)) {
    world.matches.splice(world.matches.indexOf(needless), 1);
    calledOff(at).push({ ...needless, start: -1 });
  }
  if (game.type !== EMatchType.PLAY_OFFS || game.round !== SEMI_FINAL) return winner;
  const finalists = standings(at)
    .map((it) => it.clubId)
    .filter((id) => winnerAgainst(id) === id);
  if (finalists.length === 2) schedule(at, EMatchType.PLAY_OFFS, FINAL, finalists);
  return winner;
}

function schedule({ world }: Moment, type: EMatchType, round: number, clubIds: readonly string[]) {
  const day = startOfDay(world, PLAY_OFF_DAYS[round - 1]);
  for (const [game, time] of GAME_TIMES.entries()) {
    const [homeId, awayId] = hostFirst(clubIds, game);
    scheduleMatch(world, { type, round, start: day + time, homeId, awayId });
  }
}

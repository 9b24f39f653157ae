/*
 * Turns a club's finished league matches into results from its own side, and reads one number from
 * them for a given target. The results are passed in, so a caller can measure a different set of
 * matches with the same code. Places in the table and chapter stars don't depend on those results:
 * they are looked up from the current moment.
 */
import { Measure } from "../../content/facts/missions";
import { countStars } from "../../src/qz/data/chapters/challengeStars";
import { EMatchType, EBoxScoreType as Stat } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import { teamLine } from "../match/Scorekeeper";
import { finalTable } from "../season/archive";
import { finished, matchesOfType } from "../season/results";
import { finishedMatchesOf, type PlayedMatch, sideOf } from "./matches";
import { chapterProgress } from "./stages";
import type { ClubMoment } from "./state";

const PLAY_OFF_PLACES = 4;

/** The club's finished league matches of this season, in order, from its point of view. */
export function leagueResults(at: ClubMoment) {
  return leagueResultsAmong(finishedMatchesOf(at, at.club.id), at.club.id);
}

/**
 * Keeps the order of the given matches and drops other types and those without the club. It
 * doesn't check the season, so the caller chooses the span.
 */
export function leagueResultsAmong(matches: readonly PlayedMatch[], clubId: string) {
  return matches.flatMap((match) => {
    const side = sideOf(match, clubId);
    if (match.type !== EMatchType.LEAGUE || side === undefined) return [];
    // Sides are 0 and 1, so `1 - side` is the opponent: 0 for an away club, whose own side is 1.
    const [own, other] = [match.played.result[side], match.played.result[1 - side]];
    return { match, won: own.score > other.score, line: teamLine(own.lines) };
  });
}

/** The club's progress towards a season target or an achievement, by the given results. */
export function measure(
  at: ClubMoment,
  what: Measure,
  results: ReturnType<typeof leagueResults>,
): number {
  const total = (stat: Stat) => sumOf(results, ({ line }) => line[stat]);
  // Gives 1 if the club is among the first `place` of the table and 0 otherwise, so such a target
  // is either met or not. With 4, a club in fourth place gets 1 and one in fifth gets 0.
  const finishes = (place: number) => {
    const league = finished(at, matchesOfType(at.world, EMatchType.LEAGUE));
    return Number(finalTable(league).slice(0, place).includes(at.club.id));
  };
  switch (what) {
    case Measure.LeagueWins:
      return results.filter(({ won }) => won).length;
    case Measure.Points:
      return total(Stat.PTS);
    case Measure.Threes:
      return total(Stat.F3PM);
    case Measure.Rebounds:
      return total(Stat.OREB) + total(Stat.DREB);
    case Measure.Assists:
      return total(Stat.AST);
    case Measure.PlayOffPlace:
      return finishes(PLAY_OFF_PLACES);
    case Measure.FirstPlace:
      return finishes(1);
    case Measure.ChapterStars:
      return sumOf(Object.values(chapterProgress(at).stars), countStars);
  }
}

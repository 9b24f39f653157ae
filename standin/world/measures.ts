import { Measure } from "../../content/facts/missions";
import { LEAGUE_ROUNDS } from "../../content/facts/season";
import { countStars } from "../../src/qz/data/chapters/challengeStars";
import { EMatchType, EBoxScoreType as Stat } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import { teamLine } from "../match/Scorekeeper";
import { finishedMatchesOf, sideOf, standings } from "./matches";
import { chapterProgress } from "./stages";
import type { ClubMoment } from "./state";
import type { Season } from "./types";

const PLAY_OFF_PLACES = 4;

/** The club's finished league matches of a season, in order, as it saw them. */
export function leagueResults(at: ClubMoment, season?: Season) {
  return finishedMatchesOf(at, at.club.id, season)
    .filter((match) => match.type === EMatchType.LEAGUE)
    .map((match) => {
      const side = sideOf(match, at.club.id) ?? 0;
      const [own, other] = [match.played.result[side], match.played.result[1 - side]];
      return { match, won: own.score > other.score, line: teamLine(own.lines) };
    });
}

/** The club's place at the end of a regular season; undefined before that. */
export function finalRank(at: ClubMoment, season?: Season): number | undefined {
  if (leagueResults(at, season).at(-1)?.match.round !== LEAGUE_ROUNDS) return undefined;
  return standings(at, season).find((it) => it.clubId === at.club.id)?.rank;
}

/** How far the club has come with a season target or an achievement, over the seasons given. */
export function measure(at: ClubMoment, what: Measure, seasons: Season[]): number {
  const results = seasons.flatMap((season) => leagueResults(at, season));
  const total = (stat: Stat) => sumOf(results, ({ line }) => line[stat]);
  const finishes = (place: number) =>
    seasons.filter((season) => (finalRank(at, season) ?? Infinity) <= place).length;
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
      return Object.values(chapterProgress(at).stars).reduce(
        (sum, mask) => sum + countStars(mask),
        0,
      );
  }
}

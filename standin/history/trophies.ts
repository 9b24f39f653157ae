/*
 * Lists a club's trophies season by season, from the league, the play-offs and two cups. The
 * league place and play-off games come from `seasonsOf`. For past seasons the cup finalists are
 * drawn from the seed; for the running one they are read from finished matches. Each pair of kinds
 * has the winner's at 0 and the runner-up's at 1, and whatever yields undefined is no trophy.
 */
import { CUP_DAYS } from "../../content/facts/season";
import { allRows } from "../../content/tables/lib/allRows";
import { EMatchType, ETeamHistoryCupType as Trophy } from "../../src/qz/QGameEnum";
import { randomFor } from "../random";
import { finished, matchesOfType, winnerOf } from "../season/results";
import { FINAL, seriesWinner } from "../season/series";
import { levelInSeason } from "../world/careers";
import { type PlayedMatch, sideOf } from "../world/matches";
import type { ClubMoment } from "../world/state";
import type { Club } from "../world/types";
import { chanceIn, seasonsOf } from "./seasons";

/** The kinds of a competition's winner and runner-up. */
export const LEAGUE = [Trophy.LeagueRankHistory1, Trophy.LeagueRankHistory2];
export const PLAY_OFFS = [Trophy.PlayoffRankHistory1, Trophy.PlayoffRankHistory2];
export const CUP = [Trophy.CupRankHistory1, Trophy.CupRankHistory2];
export const NATIONAL_CUP = [Trophy.NationCupRankHistory1, Trophy.NationCupRankHistory2];
const NATIONAL_FINAL = Math.max(...allRows.cup_national_playoff.map(({ Round }) => Round));
/** A country with fewer clubs holds no cup. */
const SMALLEST_FIELD = 4;

/**
 * A club's trophies, with those that this season has decided so far. The winners of earlier cups
 * are drawn by the world's seed.
 */
export function trophiesOf(at: ClubMoment) {
  const { world, club } = at;
  const established = world.clubs.filter((it) => it.established);
  const compatriots = established.filter((it) => it.country === club.country);

  return seasonsOf(at).flatMap(({ index: SeasonIndex, matches, clubId, place }) => {
    // The seed names the competition and season but not the asking club, so clubs with the same
    // field agree on who won. A club that is neither winner nor loser has index -1 and gets
    // undefined.
    const drawn = (kinds: Trophy[], field: Club[]) => {
      if (field.length < SMALLEST_FIELD) return undefined;
      const random = randomFor(world.seed, `final ${kinds[0]} of season ${SeasonIndex}`);
      const winner = random.weighted(field, chanceIn(world));
      const loser = random.pick(field.filter((it) => it !== winner));
      return kinds[[winner, loser].indexOf(club)];
    };
    // A copied season holds another club's games, which is why the final is checked against
    // `clubId` and not `club.id`.
    const final = matches.filter((it) => it.type === EMatchType.PLAY_OFFS && it.round === FINAL);
    // Place 0 or 1 gives a league trophy; -1 or 2 and beyond reads past the pair and gives
    // undefined.
    const won = [
      LEAGUE[place],
      fromFinal(final, seriesWinner(final), PLAY_OFFS, clubId),
      ...(SeasonIndex === world.season.index
        ? cupsSoFar(at)
        : [drawn(CUP, established), drawn(NATIONAL_CUP, compatriots)]),
    ];
    const where = { LeagueLevel: levelInSeason(at, SeasonIndex), Country: club.country };
    return won.flatMap((Type) => (Type ? { Type, SeasonIndex, ...where } : []));
  });
}

function cupsSoFar(at: ClubMoment): (Trophy | undefined)[] {
  return [
    fromCup(at, EMatchType.CUP, CUP_DAYS.length, CUP),
    fromCup(at, EMatchType.COUNTRY_CUP_KNOCKOUT, NATIONAL_FINAL, NATIONAL_CUP),
  ];
}

/**
 * The club's trophy from this season's final of a cup, which is the one match of its last round.
 */
function fromCup(at: ClubMoment, type: EMatchType, lastRound: number, kinds: Trophy[]) {
  // Until the final is over this is empty, so the winner is undefined and no trophy results.
  const final = finished(at, matchesOfType(at.world, type)).filter((it) => it.round === lastRound);
  return fromFinal(final, final.map(winnerOf)[0], kinds, at.club.id);
}

function fromFinal(
  games: PlayedMatch[],
  winnerId: string | undefined,
  kinds: Trophy[],
  clubId: string,
) {
  // Without this check, every club that missed the final would count as its runner-up.
  const isFinalist = games.some((it) => sideOf(it, clubId) !== undefined);
  return winnerId && isFinalist ? kinds[winnerId === clubId ? 0 : 1] : undefined;
}

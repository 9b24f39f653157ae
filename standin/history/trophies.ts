import { CUP_DAYS, LEAGUE_ROUNDS } from "../../content/facts/season";
import { allRows } from "../../content/tables/lib/allRows";
import { range } from "../../content/tables/lib/tables";
import { EMatchType, ETeamHistoryCupType as Trophy } from "../../src/qz/QGameEnum";
import { randomFor } from "../random";
import { finalTable, type SeasonRecord, seasonRecords } from "../season/archive";
import { finished, matchesOfType, winnerOf } from "../season/results";
import { FINAL, seriesWinner } from "../season/series";
import { levelInSeason } from "../world/careers";
import { type PlayedMatch, sideOf } from "../world/matches";
import type { ClubMoment } from "../world/state";
import type { Club } from "../world/types";

/** The kinds of a competition's winner and runner-up. */
export const LEAGUE = [Trophy.LeagueRankHistory1, Trophy.LeagueRankHistory2];
export const PLAY_OFFS = [Trophy.PlayoffRankHistory1, Trophy.PlayoffRankHistory2];
export const CUP = [Trophy.CupRankHistory1, Trophy.CupRankHistory2];
export const NATIONAL_CUP = [Trophy.NationCupRankHistory1, Trophy.NationCupRankHistory2];
const NATIONAL_FINAL = Math.max(...allRows.cup_national_playoff.map(({ Round }) => Round));
/** A country with fewer clubs holds no cup. */
const SMALLEST_FIELD = 4;
/** How much likelier the first user's club was to win, so that its trophy room is worth a visit. */
const FAVOUR = 5;

/**
 * With what this season has decided so far. The league's last seasons are on record too; every other
 * final of the past is drawn from the seed.
 */
export function trophiesOf(at: ClubMoment) {
  const { world, club } = at;
  const established = world.clubs.filter((it) => it.established);
  const peers = established.filter((it) => it.leagueLevel === club.leagueLevel);
  const compatriots = established.filter((it) => it.country === club.country);
  const records = seasonRecords(at);

  return range(1, world.season.index).flatMap((SeasonIndex) => {
    const drawn = (kinds: Trophy[], field: Club[]) => {
      if (field.length < SMALLEST_FIELD) return undefined;
      const random = randomFor(world.seed, `final ${kinds[0]} of season ${SeasonIndex}`);
      const winner = random.weighted(field, (it) => (it === world.clubs[0] ? FAVOUR : 1));
      const loser = random.pick(field.filter((it) => it !== winner));
      return kinds[[winner, loser].indexOf(club)];
    };
    const record = records.find(({ season }) => season.index === SeasonIndex);
    const won = [
      ...(record ? recorded(record, club) : [drawn(PLAY_OFFS, peers)]),
      ...(SeasonIndex === world.season.index
        ? cupsSoFar(at)
        : [drawn(CUP, established), drawn(NATIONAL_CUP, compatriots)]),
    ];
    const where = { LeagueLevel: levelInSeason(at, SeasonIndex), Country: club.country };
    return won.flatMap((Type) => (Type ? { Type, SeasonIndex, ...where } : []));
  });
}

function recorded({ league, playOffs }: SeasonRecord, club: Club): (Trophy | undefined)[] {
  const final = playOffs.filter(({ round }) => round === FINAL);
  const isOver = league.at(-1)?.round === LEAGUE_ROUNDS;
  return [
    isOver ? LEAGUE[finalTable(league).indexOf(club.id)] : undefined,
    fromFinal(final, seriesWinner(final), PLAY_OFFS, club),
  ];
}

function cupsSoFar(at: ClubMoment): (Trophy | undefined)[] {
  return [
    fromCup(at, EMatchType.CUP, CUP_DAYS.length, CUP),
    fromCup(at, EMatchType.COUNTRY_CUP_KNOCKOUT, NATIONAL_FINAL, NATIONAL_CUP),
  ];
}

/** The club's trophy from this season's final of a cup, which is the one match of its last round. */
function fromCup(at: ClubMoment, type: EMatchType, lastRound: number, kinds: Trophy[]) {
  const final = finished(at, matchesOfType(at.world, type)).filter((it) => it.round === lastRound);
  return fromFinal(final, final.map(winnerOf)[0], kinds, at.club);
}

function fromFinal(
  games: PlayedMatch[],
  winnerId: string | undefined,
  kinds: Trophy[],
  club: Club,
) {
  const isFinalist = games.some((it) => sideOf(it, club.id) !== undefined);
  return winnerId && isFinalist ? kinds[winnerId === club.id ? 0 : 1] : undefined;
}

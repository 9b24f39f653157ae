import { range } from "../../content/tables/lib/tables";
import { ETeamHistoryCupType as Trophy } from "../../src/qz/QGameEnum";
import { randomFor } from "../random";
import { finalTable, type SeasonRecord, seasonRecords } from "../season/archive";
import { FINAL, seriesWinner } from "../season/series";
import { levelInSeason } from "../world/careers";
import type { ClubMoment } from "../world/state";
import type { Club } from "../world/types";

/** The kinds of a competition's winner and runner-up. */
const LEAGUE = [Trophy.LeagueRankHistory1, Trophy.LeagueRankHistory2];
export const PLAY_OFFS = [Trophy.PlayoffRankHistory1, Trophy.PlayoffRankHistory2];
const CUP = [Trophy.CupRankHistory1, Trophy.CupRankHistory2];
const NATIONAL_CUP = [Trophy.NationCupRankHistory1, Trophy.NationCupRankHistory2];
/** A country with fewer clubs holds no cup. */
const SMALLEST_FIELD = 4;
/** How much likelier the first user's club was to win, so that its trophy room is worth a visit. */
const FAVOUR = 5;

/** The league's last two seasons are on record. Every other final is drawn from the seed. */
export function trophiesOf(at: ClubMoment) {
  const { world, club } = at;
  const established = world.clubs.filter((it) => it.established);
  const peers = established.filter((it) => it.leagueLevel === club.leagueLevel);
  const compatriots = established.filter((it) => it.country === club.country);
  const records = seasonRecords(at);

  return range(1, world.pastSeason.index).flatMap((SeasonIndex) => {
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
      drawn(CUP, established),
      drawn(NATIONAL_CUP, compatriots),
    ];
    const where = { LeagueLevel: levelInSeason(at, SeasonIndex), Country: club.country };
    return won.flatMap((Type) => (Type ? { Type, SeasonIndex, ...where } : []));
  });
}

function recorded({ league, playOffs }: SeasonRecord, club: Club): (Trophy | undefined)[] {
  const final = playOffs.filter(({ round }) => round === FINAL);
  const isFinalist = final.some(({ homeId, awayId }) => [homeId, awayId].includes(club.id));
  return [
    LEAGUE[finalTable(league).indexOf(club.id)],
    isFinalist ? PLAY_OFFS[seriesWinner(final) === club.id ? 0 : 1] : undefined,
  ];
}

import { rowOf } from "../../content/tables/lib/allRows";
import { valuesOf } from "../../src/proto/message";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import type { TeamOverview } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { ETeamHistoryCupType } from "../../src/qz/QGameEnum";
import type { Feature } from "../feature";
import { sumLines } from "../match/Scorekeeper";
import { playerSummary } from "../messages/careers";
import { protoPlayer } from "../messages/players";
import { realSeason } from "../world/careers";
import { arenaOf, identityOf, strengthOf } from "../world/identity";
import { visit } from "../world/lookups";
import { finalRank, leagueResults } from "../world/measures";
import { wagesOf } from "../world/players";
import type { ClubMoment } from "../world/state";
import type { Club } from "../world/types";
import { unionOf } from "../world/unions";

const RECENT_MATCHES = 5;
const TROPHY_BY_PLACE = new Map<number | undefined, ETeamHistoryCupType>([
  [1, ETeamHistoryCupType.LeagueRankHistory1],
  [2, ETeamHistoryCupType.LeagueRankHistory2],
]);

export const overviews: Feature = {
  commands: {
    [Command.GetTeamOverview]: ({ TeamList }, at) => ({
      TeamOverviewArray: valuesOf(TeamList.ObjN64Array).map((id) => overview(visit(at, id))),
    }),
  },
};

function overview(at: ClubMoment): MessageInit<TeamOverview> {
  const { world, club } = at;
  const results = leagueResults(at);
  const compatriots = world.clubs.filter((it) => it.country === club.country);
  const union = unionOf(at, club.id);
  return {
    Id: club.id,
    TeamName: club.name,
    Icon: club.logo,
    Jersey: club.jersey,
    Country: club.country,
    NextCountry: identityOf(at).nextCountry,
    LeagueLevel: club.leagueLevel,
    CreateTime: club.createdAt,
    Stadium: club.arenaName,
    Seats: rowOf("arena", arenaOf(at).level).NumberOfSeat,
    TotalSalary: wagesOf(club),
    TeamPower: strengthOf(club),
    WorldRank: rankAmong(world.clubs, club),
    CountryRank: rankAmong(compatriots, club),
    UnionId: union?.id ?? "0",
    UnionName: union?.name,
    TeamHistoryArray: trophies(at),
    RecentMatchArray: results
      .slice(-RECENT_MATCHES)
      .map(({ match, won }) => ({ Id: match.id, Type: match.type, Win: Number(won) })),
    TeamBoxScore: {
      MatchTimes: results.length,
      ObjN32Array: sumLines(results.map(({ line }) => line)),
    },
    ProtoPlayerArray: club.players.map((player) => protoPlayer(at, player)),
    PlayerSummaryArray: club.players.map((player) =>
      playerSummary(player, realSeason(at, player, world.season)),
    ),
  };
}

function rankAmong(clubs: readonly Club[], club: Club): number {
  return 1 + clubs.filter((it) => strengthOf(it) > strengthOf(club)).length;
}

function trophies(at: ClubMoment) {
  const { id: SeasonId, index: SeasonIndex } = at.world.pastSeason;
  const Type = TROPHY_BY_PLACE.get(finalRank(at, at.world.pastSeason));
  const { leagueLevel: LeagueLevel, country: Country } = at.club;
  return Type ? [{ Type, SeasonId, SeasonIndex, LeagueLevel, Country }] : [];
}

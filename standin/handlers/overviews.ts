/*
 * Builds the full overview of one or more clubs for the client. For each club found, the request's
 * moment is copied with that club put in place of the player's own, and overview then gathers
 * identity, ranks, history, recent matches, statistics and players from it. Nothing is stored or
 * changed.
 */
import { rowOf } from "../../content/tables/lib/allRows";
import { valuesOf } from "../../src/proto/message";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import type { TeamOverview } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import type { Feature } from "../feature";
import { trophiesOf } from "../history/trophies";
import { sumLines } from "../match/Scorekeeper";
import { playerSummary } from "../messages/careers";
import { protoPlayer } from "../messages/players";
import { winnerOf } from "../season/results";
import { realSeason } from "../world/careers";
import { arenaOf, identityOf, strengthOf } from "../world/identity";
import { finishedMatchesOf } from "../world/matches";
import { leagueResults } from "../world/measures";
import { wagesOf } from "../world/players";
import { rankedClubs } from "../world/ranking";
import type { ClubMoment } from "../world/state";
import { unionOf } from "../world/unions";

const RECENT_MATCHES = 5;

export const overviews: Feature = {
  commands: {
    [Command.GetTeamOverview]: ({ TeamList }, at) => {
      const ids = valuesOf(TeamList.ObjN64Array);
      // Filtering the world's clubs means that unknown ids are dropped, repeated ids give one
      // overview, and the answer follows the world's order instead of the request's.
      const found = at.world.clubs.filter(({ id }) => ids.includes(id));
      // The helpers below read the club from the moment they are given, so without this
      // replacement they would describe the asking club each time.
      return { TeamOverviewArray: found.map((club) => overview({ ...at, club })) };
    },
  },
};

function overview(at: ClubMoment): MessageInit<TeamOverview> {
  const { world, club } = at;
  // The same results supply both MatchTimes and the summed lines, so totals and number of matches
  // always belong together and averages can be taken from them.
  const results = leagueResults(at);
  // A club may have no union. It then gets the id "0" and no union name.
  const union = unionOf(at, club.id);
  // Ranks are list positions plus one, so the first club has rank 1 and a club absent from a
  // ranking gets 0. Of seven finished matches, slice(-5) keeps the last five in their order. Win
  // is 1 only when this club is the winner.
  return {
    Id: club.id,
    TeamName: club.name,
    Icon: club.logo,
    Jersey: club.jersey,
    Country: club.country,
    NextCountry: identityOf(at).nextCountry,
    LeagueLevel: club.leagueLevel,
    IsGoldLeague: club.isGoldLeague ? 1 : 0,
    IsAI: club.isComputerRun ? 1 : 0,
    CreateTime: club.createdAt,
    Stadium: club.arenaName,
    Seats: rowOf("arena", arenaOf(at).level).NumberOfSeat,
    TotalSalary: wagesOf(club),
    TeamPower: strengthOf(club),
    UnionId: union?.id ?? "0",
    UnionName: union?.name,
    WorldRank: rankedClubs(world).indexOf(club) + 1,
    CountryRank: rankedClubs(world, club.country).indexOf(club) + 1,
    TeamHistoryArray: trophiesOf(at),
    RecentMatchArray: finishedMatchesOf(at, club.id)
      .slice(-RECENT_MATCHES)
      .map((match) => ({
        Id: match.id,
        Type: match.type,
        Win: Number(winnerOf(match) === club.id),
      })),
    TeamBoxScore: {
      MatchTimes: results.length,
      ObjN32Array: sumLines(results.map(({ line }) => line)),
    },
    ProtoPlayerArray: club.players.map((player) => protoPlayer(at, player)),
    PlayerSummaryArray: club.players.map((player) => playerSummary(player, realSeason(at, player))),
  };
}

/*
 * Builds the ranking lists of clubs and unions afresh for each request. Clubs come ordered from
 * rankedClubs and may be sorted again by strength, while unions are ordered by the mean strength
 * of their members.
 */
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import type { Feature } from "../feature";
import { unionOverview } from "../messages/unions";
import { strengthOf } from "../world/identity";
import { rankedClubs } from "../world/ranking";
import { meanStrength, unions } from "../world/unions";

const BY_STRENGTH = 2;

export const rankings: Feature = {
  commands: {
    [Command.GetTeamRank]: ({ Type, Country }, { world }) => {
      const everybody = rankedClubs(world);
      const listed = rankedClubs(world, Country);
      if (Type === BY_STRENGTH) listed.sort((a, b) => strengthOf(b) - strengthOf(a));
      // Rank is the place in this list and WorldRank the place among all clubs, so the best club
      // of a country can have Rank 1 and WorldRank 7.
      const WorldTeamRankArray = listed.map((club, index) => ({
        Rank: index + 1,
        TeamId: club.id,
        TeamName: club.name,
        LeagueLevel: club.leagueLevel,
        Country: club.country,
        TeamPower: strengthOf(club),
        Logo: club.logo,
        WorldRank: everybody.indexOf(club) + 1,
      }));
      return { Type, Country, WorldTeamRankArray };
    },

    // The sort is made on a copy, strongest first, which leaves the order of the stored unions as
    // it was.
    [Command.GetUnionRank]: (_, at) => ({
      UnionRankArray: unions(at)
        .toSorted((a, b) => meanStrength(at, b) - meanStrength(at, a))
        .map((union, index) => ({ Rank: index + 1, UnionOverview: unionOverview(at, union) })),
    }),
  },
};

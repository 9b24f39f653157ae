/*
 * Builds the league's two tables from played matches: the clubs' standings and the players'
 * leading figures. The standings are ranked twice, with and without the latest round, to show how
 * each club has moved, and the rank alone then decides the zone. The leaders come from tallies
 * that are filtered by present club before they are summed, and a single set of tallies serves all
 * categories.
 */
import type { PlayerRank, TeamRank } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { ELeaguePlayerRankType as Category, EBoxScoreType as Stat } from "../../src/qz/QGameEnum";
import { teamLine } from "../match/Scorekeeper";
import { type PlayedMatch, rankClubs, sideOf } from "../world/matches";
import { clubOf } from "../world/state";
import type { World } from "../world/types";
import { hasRelegation, PLAY_OFF_PLACES, RELEGATION_PLACES } from "./series";
import { average, bestFirst, efficiency, faceOf, outings, regulars, tally } from "./statistics";

const LEADERS_LISTED = 20;
const Zone = { PlayOffs: 1, Safe: 2, RelegationSeries: 3, Relegated: 4 };
/**
 * The middle of three values: 1 for a club that has climbed, 2 for no change, 3 for one that has
 * dropped.
 */
const LEVEL = 2;

/**
 * The order here is also the order of the categories in the answer.
 */
const MERITS = new Map([
  [Category.MVP, efficiency],
  [Category.PTS, average(Stat.PTS)],
  [Category.AST, average(Stat.AST)],
  [Category.REB, average(Stat.REB)],
  [Category.STL, average(Stat.STL)],
  [Category.BLK, average(Stat.BLK)],
]);

/** The standings after the matches, with each club's move since the round before. */
export function teamRanks(
  world: World,
  clubIds: readonly string[],
  matches: readonly PlayedMatch[],
): MessageInit<TeamRank>[] {
  // The last match must belong to the latest round, since its round is the one left out. With no
  // matches at all, both rankings are the same and every club is level.
  const before = rankClubs(
    clubIds,
    matches.filter((it) => it.round !== matches.at(-1)?.round),
  );
  return rankClubs(clubIds, matches).map(({ clubId, rank, wins, losses, difference }) => {
    const { name, logo } = clubOf(world, clubId);
    // Takes the club's own side of its matches, home or away, and nothing from matches between
    // others.
    const lines = matches.flatMap((match) => {
      const side = sideOf(match, clubId);
      return side === undefined ? [] : match.played.result[side].lines;
    });
    // From 5th to 3rd gives 3 - 5 = -2, sign -1, so `UpDown` is 1. A club without an earlier rank
    // counts as level.
    const earlierRank = before.find((it) => it.clubId === clubId)?.rank ?? rank;
    return {
      TeamId: clubId,
      Name: name,
      Icon: logo,
      Rank: rank,
      Status: zoneOf(world, rank),
      UpDown: LEVEL + Math.sign(rank - earlierRank),
      Win: wins,
      Lost: losses,
      Odds: difference,
      TeamBoxScore: { MatchTimes: wins + losses, ObjN32Array: teamLine(lines) },
    };
  });
}

function zoneOf(world: World, rank: number): number {
  // Play-off places come first, so they hold in a league without relegation too, where all other
  // clubs are safe.
  if (rank <= PLAY_OFF_PLACES) return Zone.PlayOffs;
  if (!hasRelegation(world)) return Zone.Safe;
  return rank <= PLAY_OFF_PLACES + RELEGATION_PLACES ? Zone.RelegationSeries : Zone.Relegated;
}

/**
 * Counts only the games for a player's present club, as his own summary does. Leaves him out if
 * that club isn't in the league.
 */
export function leaders(world: World, matches: readonly PlayedMatch[]): MessageInit<PlayerRank>[] {
  // Filtering before the tally matters: games for a former club count neither in the averages nor
  // towards the number of games that `regulars` asks for.
  const tallies = tally(
    outings(matches).filter(({ player, club }) => {
      const { inLeague, players } = clubOf(world, club.clubId);
      return inLeague && players.some((it) => it.id === player.id);
    }),
  );
  return [...MERITS].map(([Type, merit]) => ({
    Type,
    PlayerRankDataArray: bestFirst(regulars(tallies), merit)
      .slice(0, LEADERS_LISTED)
      .map((it) => ({
        Id: it.player.id,
        Name: it.player.name,
        Face: faceOf(world, it),
        TeamId: it.club.clubId,
        TeamName: clubOf(world, it.club.clubId).name,
        Score: merit(it).toFixed(1),
      })),
  }));
}

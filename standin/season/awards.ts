/*
 * Picks the winners of a season's awards from its played matches and builds the reward message
 * from them. `seasonReward` first asks `decideAwards`, which gives nothing until the final has a
 * winner. League matches yield the tallies for the regular awards, and the final's games those for
 * its own award. `winners` takes the best tally for each award, and `summary` and `championMatch`
 * turn tallies and games into message fields. Nothing is stored, so each call works it all out
 * again from the record.
 */
import type { SeasonReward } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { EPlayerSummaryDataType as Award, EBoxScoreType as Stat } from "../../src/qz/QGameEnum";
import { ON_COURT } from "../match/types";
import { clubInfo } from "../messages/clubs";
import { boxScoreLine, boxScores } from "../messages/matches";
import type { PlayedMatch } from "../world/matches";
import { clubOf } from "../world/state";
import type { World } from "../world/types";
import { finalTable, type SeasonRecord } from "./archive";
import { FINAL, seriesWinner } from "./series";
import {
  average,
  bestFirst,
  efficiency,
  faceOf,
  outings,
  regulars,
  type Tally,
  tally,
} from "./statistics";

/**
 * This order is also the order of the three places in a summary's `ObjN32Array`.
 */
const PLACED_BY = [Stat.PTS, Stat.REB, Stat.AST] as const;
/**
 * The index is the position that `winners` compares with `place % ON_COURT`, so the order must
 * stay.
 */
const BEST_BY_POSITION = [
  Award.BestRosterPG,
  Award.BestRosterSG,
  Award.BestRosterSF,
  Award.BestRosterPF,
  Award.BestRosterC,
];

/** `champions` are the tallies of the winning club in the final. */
function winners(regular: Tally[], champions: Tally[]): Map<Award, Tally | undefined> {
  // Undefined when nobody is in the group. The award then stays in the map without a winner, and
  // `seasonReward` leaves it out.
  const best = (among: Tally[], merit = efficiency): Tally | undefined =>
    bestFirst(among, merit)[0];
  // A sixth man started fewer than half of his matches: with 10 lines, 4 starts qualify and 5
  // don't.
  return new Map([
    [Award.RegularMVP, best(regular)],
    [Award.FinalMVP, best(champions)],
    [Award.SixthMan, best(regular.filter((it) => it.starts < it.lines.length / 2))],
    [Award.TopScorer, best(regular, average(Stat.PTS))],
    [Award.TopAssists, best(regular, average(Stat.AST))],
    [Award.TopRebounder, best(regular, average(Stat.REB))],
    [Award.TopSteals, best(regular, average(Stat.STL))],
    [Award.TopBlocks, best(regular, average(Stat.BLK))],
    ...BEST_BY_POSITION.map(
      (award, position) =>
        [award, best(regular.filter((it) => it.place % ON_COURT === position))] as const,
    ),
  ]);
}

/** The figures of an award's winner, with his place in each of `orders`. */
function summary(world: World, winner: Tally, orders: Tally[][]) {
  // The position is sent counting from 1: with five on court, place 7 leaves 2 and is sent as 3.
  // `indexOf` looks for the very same tally object, so a winner who isn't in an order gets 0
  // there.
  const { player, club, line, lines, starts, place } = winner;
  return {
    Id: player.id,
    TeamId: club.clubId,
    TeamName: club.name,
    Face: faceOf(world, winner),
    PlayTimes: lines.length,
    BenchTimes: lines.length - starts,
    Position: (place % ON_COURT) + 1,
    BoxScorePlayer: boxScoreLine(player, line),
    ObjN32Array: orders.map((order) => order.indexOf(winner) + 1),
  };
}

/** Undefined until the season's final is decided. */
export function decideAwards({ league, playOffs }: SeasonRecord) {
  const final = playOffs.filter((it) => it.round === FINAL);
  const championId = seriesWinner(final);
  if (!championId) return undefined;
  const regular = regulars(tally(outings(league)));
  // The tallies cover only the final's games, and `regulars` doesn't filter them.
  const champions = tally(outings(final)).filter((it) => it.club.clubId === championId);
  return { final, championId, regular, awards: winners(regular, champions) };
}

export function seasonReward(
  world: World,
  record: SeasonRecord,
): MessageInit<SeasonReward> | undefined {
  const decided = decideAwards(record);
  if (!decided) return undefined;
  const { season, league } = record;
  const { final, championId, regular, awards } = decided;
  // Sorted from the same `regular` tallies that the winners were picked from. Tallying again would
  // make new objects, which `summary` couldn't find.
  const orders = PLACED_BY.map((figure) => bestFirst(regular, average(figure)));
  const table = finalTable(league);
  return {
    SeasonIndex: season.index,
    ChampionTeam: clubInfo(clubOf(world, championId)),
    ChampionMatchArray: final.map((game) => championMatch(game, table)),
    PlayerSummaryDataArray: [...awards].flatMap(([Type, winner]) =>
      winner ? { Type, ...summary(world, winner, orders) } : [],
    ),
  };
}

/**
 * The ranks are those of the league's final table, where the first club gets 1 and a club that
 * isn't in it gets 0. The scores follow the order of the sides, home first.
 */
function championMatch({ id, played }: PlayedMatch, table: readonly string[]) {
  const [home, away] = played.setup.sides;
  return {
    HomeId: home.clubId,
    HomeName: home.name,
    HomeLogo: home.logo,
    AwayId: away.clubId,
    AwayName: away.name,
    AwayLogo: away.logo,
    HomeRank: table.indexOf(home.clubId) + 1,
    AwayRank: table.indexOf(away.clubId) + 1,
    HomeScore: played.result[0].score,
    AwayScore: played.result[1].score,
    S2CGetBoxScoreResp: { MatchId: id, ...boxScores(played) },
  };
}

/*
 * Turns a player's career into the messages that show it: his history with debut, records and
 * transfers, his statistics by season and match type, and a summary of one season. The functions
 * start from lists of appearances, add up the box score lines and pick figures out of the sums.
 * Seasons must come oldest first, because the debut is the first game found and the newest season
 * is found by reversing the list. Nothing here changes the career.
 */
import { DAY } from "../../content/facts/season";
import type {
  PlayerHistory,
  PlayerStatInSeason,
  PlayerStats,
  PlayerSummary,
} from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { EMatchType, EBoxScoreType as Stat } from "../../src/qz/QGameEnum";
import { sumLines } from "../match/Scorekeeper";
import type { Appearance, Career, CareerSeason } from "../world/careers";
import type { Player } from "../world/types";
import { boxScoreLine } from "./matches";

/** The kinds of `PlayerBornInfo`. */
const BORN = { withClub: 1, drafted: 2 };
/**
 * The order matters: `feats` returns its figures in this order, and `playerHistory` and `debut`
 * unpack them by position. Moving an entry here without changing both would put, say, steals into
 * the field for blocks.
 */
export const RECORD_STATS = [Stat.PTS, Stat.REB, Stat.AST, Stat.STL, Stat.BLK];

export function playerHistory({ seasons, moves, draftPick }: Career): MessageInit<PlayerHistory> {
  // The first season tells where the player began, so a career needs at least one season. An empty
  // list throws here.
  const [{ index, leagueLevel, club }] = seasons;
  const games = seasons.flatMap((season) => season.games);
  const [TotalScore, TotalReb, TotalAssist, TotalSteal, TotalBlock] = feats(totalOf(games));
  return {
    PlayerBornInfo: {
      Type: draftPick ? BORN.drafted : BORN.withClub,
      LeagueLevel: leagueLevel,
      SeasonIndex: index,
      DraftOrder: draftPick,
      TeamCountry: club.country,
      TeamName: club.name,
      TeamId: club.id,
      TeamIcon: club.logo,
    },
    PlayerFirstMatch: games[0] && debut(games[0]),
    PlayerTotalData: {
      TotalScore,
      TotalReb,
      TotalAssist,
      TotalSteal,
      TotalBlock,
      TotalTimes: games.length,
    },
    PlayerMaxRecordArray: games.length > 0 ? RECORD_STATS.map((stat) => record(games, stat)) : [],
    HonorArray: seasons
      .filter(({ honours }) => honours.length > 0)
      .map((season) => ({
        ObjN32Array: season.honours,
        SeasonIndex: season.index,
        LeagueLevel: season.leagueLevel,
        TeamId: season.club.id,
      })),
    TransferArray: moves.map(({ seasonIndex, time, from, to, price }) => ({
      SeasonIndex: seasonIndex,
      Time: time,
      Price: price,
      FromTeamId: from.id,
      FromTeamName: from.name,
      FromTeamIcon: from.logo,
      ToTeamId: to.id,
      ToTeamName: to.name,
      ToTeamIcon: to.logo,
    })),
  };
}

/**
 * The seasons, the newest first, and then the whole career. Only the newest lists single matches.
 */
export function seasonStatistics(
  player: Player,
  { seasons }: Career,
): MessageInit<PlayerStatInSeason>[] {
  // A match type without games gives an empty list, because `statsOf` reads the type from the
  // first game.
  const summed = (games: Appearance[]) => (games.length > 0 ? [statsOf(player, games)] : []);
  // Gives one entry for each game instead of a sum. Days count from 1: a game one and a half days
  // after the season's start gives floor(1.5) + 1, so day 2.
  const byDay = (season: CareerSeason) => (games: Appearance[]) =>
    games.map((game) => ({
      ...statsOf(player, [game]),
      MatchId: game.matchId,
      MatchTime: game.time,
      SeasonDay: Math.floor((game.time - season.start) / DAY) + 1,
    }));
  // `toReversed` copies the list, so the career keeps its own order. Index 0 is then the newest
  // season.
  const everySeason = seasons.toReversed().map((season, age) => ({
    SeasonId: season.id,
    SeasonIndex: season.index,
    LeagueLevel: season.leagueLevel,
    TeamId: season.club.id,
    PlayerStatsArrayArray: byMatchType(season.games, age === 0 ? byDay(season) : summed),
  }));
  const allGames = seasons.flatMap((season) => season.games);
  // The entry for the whole career has the season id "0" and carries no index, league level or
  // team, since it can span several of each.
  return [...everySeason, { SeasonId: "0", PlayerStatsArrayArray: byMatchType(allGames, summed) }];
}

/** Counts only the regular season, by which the league ranks its leaders. */
export function playerSummary(player: Player, season: CareerSeason): MessageInit<PlayerSummary> {
  const { club } = season;
  const games = season.games.filter(({ type }) => type === EMatchType.LEAGUE);
  // The position goes out one higher than it is stored.
  return {
    Id: player.id,
    TeamId: club.id,
    TeamName: club.name,
    PlayTimes: games.length,
    BenchTimes: games.filter(({ started }) => !started).length,
    Position: player.position + 1,
    BoxScorePlayer: boxScoreLine(player, totalOf(games)),
  };
}

/**
 * Gives one group for each type from 1 up to the last, at index type - 1. Types without games keep
 * an empty group, so the later ones don't move up.
 */
function byMatchType(
  games: readonly Appearance[],
  report: (games: Appearance[]) => MessageInit<PlayerStats>[],
) {
  return Array.from({ length: EMatchType.COUNTRY_CUP_KNOCKOUT }, (_, group) => ({
    PlayerStatsArray: report(games.filter(({ type }) => type === group + 1)),
  }));
}

/**
 * Needs at least one game, and games of a single type, as the first one's type stands for all.
 */
function statsOf(player: Player, games: readonly Appearance[]): MessageInit<PlayerStats> {
  const BoxScorePlayer = boxScoreLine(player, totalOf(games));
  return { MatchType: games[0].type, PlayTimes: games.length, BoxScorePlayer };
}

function debut(game: Appearance) {
  const [Score, Reb, Assist, Steal, Block] = feats(game.line);
  return { Time: game.time, ...clubsOf(game), Score, Reb, Assist, Steal, Block };
}

/**
 * `reduce` has no start value and throws on an empty list, so the caller checks for games first.
 * The comparison is strict, so the earliest game keeps a shared record: of 20, 31 and 31 points,
 * the second game wins.
 */
function record(games: readonly Appearance[], stat: Stat) {
  const value = ({ line }: Appearance) => figure(line, stat);
  const best = games.reduce((top, game) => (value(game) > value(top) ? game : top));
  return { Type: stat, Number: value(best), MatchTime: best.time, ...clubsOf(best) };
}

function clubsOf({ home, away }: Appearance) {
  return { HomeName: home.name, HomeId: home.id, AwayName: away.name, AwayId: away.id };
}

function totalOf(games: readonly Appearance[]): number[] {
  return sumLines(games.map(({ line }) => line));
}

function feats(line: readonly number[]): number[] {
  return RECORD_STATS.map((stat) => figure(line, stat));
}

/**
 * A line stores rebounds in two parts: 3 offensive and 7 defensive ones give 10. Other figures are
 * read directly.
 */
export function figure(line: readonly number[], stat: Stat): number {
  return stat === Stat.REB ? line[Stat.OREB] + line[Stat.DREB] : line[stat];
}

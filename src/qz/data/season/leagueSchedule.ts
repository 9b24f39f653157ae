import { sumOf } from "../../../utils/numbers";
import { EMatchState } from "../../QGameEnum";
import type { CMatch } from "./CMatch";

export enum ELeagueScheduleItemTemplate {
  Tip,
  Match,
  Final,
}

export enum ELeagueScheduleRowType {
  Normal = 1,
  PlayOff = 2,
  Knockout = 3,
  Finally = 4,
}

export interface HeaderRow {
  Type: ELeagueScheduleRowType;
  /** The round of the regular season, or the game of a series; 0 for the final. */
  Round: number;
  /**
   * Whether the third game of a series may turn out not to be needed. Has no meaning for other
   * rows.
   */
  ShowAddtion: boolean;
}

/** A club's wins in a series. */
export interface SeriesScore {
  TeamId: string;
  BigScore: number;
}

export interface MatchRow {
  MatchData: CMatch;
  /**
   * The clubs' wins in the series, up to and including this match. A `Final` row counts the whole
   * series, and a league match has neither field.
   */
  HomeBigScore?: SeriesScore;
  AwayBigScore?: SeriesScore;
}

export type ScheduleRow =
  | ({ template: ELeagueScheduleItemTemplate.Tip } & HeaderRow)
  | ({
      template: ELeagueScheduleItemTemplate.Match | ELeagueScheduleItemTemplate.Final;
    } & MatchRow);

/** Each kind in schedule order. */
export interface LeagueMatches {
  league: readonly CMatch[];
  playOffs: readonly CMatch[];
  relegation: readonly CMatch[];
}

/** The round of the play-offs that is the final. */
export const FINAL_ROUND = 2;
export const DECIDING_GAME = 3;
const WINS_NEEDED = 2;
const SERIES_SIDE_BY_SIDE = 2;
const LAST_ROUND = 18;
/** A heading and five matches. */
const ROWS_PER_ROUND = 6;

/** Counts the clubs' wins in their series. The games must be passed in order. */
class SeriesTally {
  private readonly _wins = new Map<string, number>();
  private readonly _winners = new Set<string>();

  Pack(match: CMatch): Required<MatchRow> {
    const winner = match.is_home_win ? match.home_team : match.away_team;
    if (match.is_finish && winner) {
      this._wins.set(winner.team_id, this._ScoreOf(winner.team_id).BigScore + 1);
    }
    return this.Totals(match);
  }

  Totals(match: CMatch): Required<MatchRow> {
    return {
      MatchData: match,
      HomeBigScore: this._ScoreOf(match.home_team?.team_id),
      AwayBigScore: this._ScoreOf(match.away_team?.team_id),
    };
  }

  /** Whether the series was still undecided before this game. Call only once for each row. */
  IsNeeded({ HomeBigScore, AwayBigScore }: Required<MatchRow>): boolean {
    return [HomeBigScore, AwayBigScore].every(({ TeamId, BigScore }) => {
      if (BigScore < WINS_NEEDED) return true;
      if (this._winners.has(TeamId)) return false;
      this._winners.add(TeamId);
      return true;
    });
  }

  private _ScoreOf(TeamId = ""): SeriesScore {
    return { TeamId, BigScore: this._wins.get(TeamId) ?? 0 };
  }
}

/** The rows of the league's schedule, and the index of the row to scroll to. */
export function leagueSchedule(
  { league, playOffs, relegation }: LeagueMatches,
  currentRound: number,
): { rows: ScheduleRow[]; current: number } {
  const games = seriesGames(playOffs, relegation);
  const current =
    currentRound < LAST_ROUND
      ? ROWS_PER_ROUND * (currentRound - 1)
      : ROWS_PER_ROUND * currentRound + sumOf(games, rowsBegun);
  return { rows: [...rounds(league), ...games.flat(), ...final(playOffs)], current };
}

function header(Type: ELeagueScheduleRowType, Round: number, ShowAddtion = true): ScheduleRow {
  return { template: ELeagueScheduleItemTemplate.Tip, Type, Round, ShowAddtion };
}

function matchRow(row: MatchRow): ScheduleRow {
  return { template: ELeagueScheduleItemTemplate.Match, ...row };
}

export function opensRound(matches: readonly CMatch[], index: number): boolean {
  return matches[index].round !== matches[index - 1]?.round;
}

function rounds(matches: readonly CMatch[]): ScheduleRow[] {
  return matches.flatMap((MatchData, index) => [
    ...(opensRound(matches, index) ? [header(ELeagueScheduleRowType.Normal, MatchData.round)] : []),
    matchRow({ MatchData }),
  ]);
}

/**
 * The rows of the series, as a list for each game with its heading: game 1 of the semi-finals, game
 * 1 of the relegation, game 2 of the semi-finals, and so on.
 */
function seriesGames(playOffs: readonly CMatch[], relegation: readonly CMatch[]): ScheduleRow[][] {
  const tally = new SeriesTally();
  const semiFinals = slice(playOffs, tally, ELeagueScheduleRowType.PlayOff);
  const survival = slice(relegation, tally, ELeagueScheduleRowType.Knockout);
  const length = Math.max(semiFinals.length, survival.length);
  return Array.from({ length }, (_, game) => [semiFinals[game] ?? [], survival[game] ?? []]).flat();
}

function slice(matches: readonly CMatch[], tally: SeriesTally, type: ELeagueScheduleRowType) {
  const scheduled = matches.filter((match) => match.start_time >= 0);
  const finalBegins = scheduled.findIndex((match) => match.round === FINAL_ROUND);
  const waiting = finalBegins < 0 ? scheduled : scheduled.slice(0, finalBegins);
  const games: ScheduleRow[][] = [];
  while (waiting.length > 0) {
    const rows = waiting
      .splice(0, SERIES_SIDE_BY_SIDE)
      .map((match) => tally.Pack(match))
      .filter((row) => tally.IsNeeded(row));
    const game = games.length + 1;
    const isLevel = rows.some(
      (row) => row.HomeBigScore.BigScore > 0 && row.AwayBigScore.BigScore > 0,
    );
    if (rows.length > 0)
      games.push([header(type, game, game !== DECIDING_GAME || !isLevel), ...rows.map(matchRow)]);
  }
  return games;
}

/** Counts the rows of matches that have begun, and the heading if there are any. */
function rowsBegun(game: readonly ScheduleRow[]): number {
  const begun = game.filter(
    (row) => "MatchData" in row && row.MatchData.match_stage !== EMatchState.Prepare,
  );
  return begun.length > 0 ? begun.length + 1 : 0;
}

function final(playOffs: readonly CMatch[]): ScheduleRow[] {
  const begins = playOffs.findLastIndex((match) => match.round !== FINAL_ROUND) + 1;
  const matches = playOffs.slice(begins).filter((match) => match.is_known_both_team);
  if (matches.length === 0) return [];
  const tally = new SeriesTally();
  const games = matches.map((match) => tally.Pack(match));
  return [
    header(ELeagueScheduleRowType.Finally, 0),
    { template: ELeagueScheduleItemTemplate.Final, ...tally.Totals(matches[0]) },
    ...games.filter((row) => tally.IsNeeded(row)).map(matchRow),
  ];
}

import { g_game, TR } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { EHistoryLeague, EHistoryMatch, EHistoryProject as Project } from "../../QGameEnum";
import { levelOf } from "./CLeagueHistoryPersonRank";

/** What the league's history shows. */
export interface HistoryChoice {
  readonly league: EHistoryLeague;
  readonly project: Project;
  readonly match: EHistoryMatch;
}

const { PTS, REB, AST, STL, BLK, TwoDoubleTimes, ThreeDoubleTimes } = Project;
const { FG, F3PG, APTS, AREB, AAST, ASTL, ABLK, SeasonReward } = Project;
const TOTALS = [PTS, REB, AST, STL, BLK, TwoDoubleTimes, ThreeDoubleTimes];
const AVERAGES = [FG, F3PG, APTS, AREB, AAST, ASTL, ABLK];
/** Added to a total from `PTS` to `BLK`, this gives the `Project` of its average. */
const TO_AVERAGE = APTS - PTS;

const MATCH_KEYS = new Map([
  [EHistoryMatch.RegularTotal, "League_history_regular_total"],
  [EHistoryMatch.RegularAverage, "League_history_regular_average"],
  [EHistoryMatch.PlayoffsTotal, "League_history_playoffs_total"],
  [EHistoryMatch.PlayoffsAverage, "League_history_playoffs_average"],
]);

/** The values of `PlayerType` and `LeagueType` in the `league_history_para` table. */
const PlayerType = { AllTime: 1, Level: 2, OwnLeague: 3 } as const;
const LeagueType = { Top: 1, Lower: 2, Any: 3 } as const;

const entryOf = (level: number): EHistoryLeague => EHistoryLeague.LeagueLv1 - 1 + level;

export function firstChoice(): HistoryChoice {
  const { leagueLevel } = g_game.mgr_role_info;
  const league = leagueLevel > 1 ? entryOf(leagueLevel) : EHistoryLeague.MyLeague;
  return { league, project: APTS, match: EHistoryMatch.RegularAverage };
}

function isAverage(match: EHistoryMatch): boolean {
  return match === EHistoryMatch.RegularAverage || match === EHistoryMatch.PlayoffsAverage;
}

/** 0 for the regular season, 1 for the play-offs. */
export function phaseOf(match: EHistoryMatch): number {
  return match >= EHistoryMatch.PlayoffsTotal ? 1 : 0;
}

/**
 * The id of the project's row in `league_history_condition`, which is also the type of its ranking.
 * 0 if it has none.
 */
export function conditionOf(project: Project): number {
  return [...TOTALS, ...AVERAGES].indexOf(project) + 1;
}

// What may be chosen

export function leagueOptions(): EHistoryLeague[] {
  const first = g_game.GetParamVal(ZParameterIndex.TLP_LEAGUE_HISTORY_SHOW_LV);
  const length = Math.max(0, g_game.mgr_role_info.GetMaxLeagueLv() - first + 1);
  const levels = Array.from({ length }, (_, index) => entryOf(first + index));
  return [EHistoryLeague.AllHistory, EHistoryLeague.MyLeague, ...levels];
}

export function matchOptions(): EHistoryMatch[] {
  return [...MATCH_KEYS.keys()];
}

export function projectOptions({ league, match }: HistoryChoice): Project[] {
  const rankings = isAverage(match) ? AVERAGES : TOTALS;
  return league === EHistoryLeague.MyLeague ? [...rankings, SeasonReward] : rankings;
}

/**
 * Chooses another league. If the awards are shown, also switches to points, as only the user's
 * own league has awards.
 */
export function withLeague(choice: HistoryChoice, league: EHistoryLeague): HistoryChoice {
  if (choice.project !== SeasonReward) return { ...choice, league };
  return { ...choice, league, project: isAverage(choice.match) ? APTS : PTS };
}

/**
 * Chooses the regular season or the play-offs, in total or on average. A change between totals and
 * averages also replaces the statistic by its counterpart, or by points if there is none.
 */
export function withMatch(choice: HistoryChoice, match: EHistoryMatch): HistoryChoice {
  const { project } = choice;
  if (isAverage(match) === isAverage(choice.match)) return { ...choice, match };
  if (isAverage(match))
    return { ...choice, match, project: project <= BLK ? project + TO_AVERAGE : APTS };
  const hasTotal = project >= APTS && project <= ABLK;
  return { ...choice, match, project: hasTotal ? project - TO_AVERAGE : PTS };
}

// The texts of the choices

export function leagueText(league: EHistoryLeague): string {
  if (league === EHistoryLeague.AllHistory) return TR("League_history_all_time");
  if (league === EHistoryLeague.MyLeague) return TR("League_history_my_league");
  return TR(`LeagueName_${levelOf(league)}`);
}

export function matchText(match: EHistoryMatch): string {
  const key = MATCH_KEYS.get(match);
  return key ? TR(key) : "";
}

export function projectText(project: Project): string {
  if (project >= Project.AverageEnd) return TR("League_history_awards");
  const row = g_game.zdb.league_history_condition.GetData(conditionOf(project));
  return row ? TR(row.Key) : "";
}

export function scoreText({ match, project }: HistoryChoice, score: number): string {
  if (!isAverage(match)) return score.toFixed(0);
  return score.toFixed(1) + (project === FG || project === F3PG ? "%" : "");
}

/** What it takes to be ranked by an average; empty where everybody is ranked. */
export function qualificationText({ league, project, match }: HistoryChoice): string {
  const { league_history_condition, league_history_para } = g_game.zdb;
  const id = conditionOf(project);
  const wording = league_history_condition.GetData(id)?.Condition;
  if (!isAverage(match) || !wording) return "";
  const [playerType, leagueType] = markTypes(league);
  const mark = league_history_para.rows.find(
    (row) =>
      row.ConditionId === id &&
      row.PlayerType === playerType &&
      row.GameType === phaseOf(match) + 1 &&
      (row.LeagueType === LeagueType.Any || row.LeagueType === leagueType),
  );
  return mark ? TR("league_history_tip_title") + TR(`league_history_tip${wording}`, mark.Para) : "";
}

function markTypes(league: EHistoryLeague): [playerType: number, leagueType: number] {
  if (league === EHistoryLeague.AllHistory) return [PlayerType.AllTime, LeagueType.Any];
  if (league === EHistoryLeague.MyLeague) return [PlayerType.OwnLeague, LeagueType.Lower];
  const isTop = levelOf(league) === g_game.mgr_role_info.GetMaxLeagueLv();
  return [PlayerType.Level, isTop ? LeagueType.Top : LeagueType.Lower];
}

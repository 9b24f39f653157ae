/*
 * Finds the feats in today's league match and sends the game event of each mission they belong to.
 * Check picks the match and takes its box score from the schedule manager or fetches it; both ways
 * end in _HandleLeagueMatchQuest, which runs featsOf on each player of the club's own side.
 */
import { g_game } from "../../../game/globals";
import type { VideoMatchResult } from "../../../proto/msgprotoclass_qz";
import { type BoxScoreValues, GetBoxScoreIntValue } from "../../common/boxScore";
import { EBoxScoreType as Column, EQuest } from "../../QGameEnum";
import type { CMatch } from "../season/CMatch";

type BoxScore = Pick<VideoMatchResult, "MatchId" | "HomeBoxScoreAllInfo" | "AwayBoxScoreAllInfo">;

const DOUBLE_FIGURES = 10;
const TRIPLE = 3;

/** The missions that one player's line of a box score earns. */
export function featsOf(line: BoxScoreValues): EQuest[] {
  const of = (column: Column) => GetBoxScoreIntValue(column, line);
  const merits = [
    { quest: EQuest.ReachPTS50, value: of(Column.PTS), goal: 50 },
    { quest: EQuest.ReachREB30, value: of(Column.OREB) + of(Column.DREB), goal: 30 },
    { quest: EQuest.ReachAST20, value: of(Column.AST), goal: 20 },
    { quest: EQuest.ReachSTL10, value: of(Column.STL), goal: 10 },
    { quest: EQuest.ReachBLK10, value: of(Column.BLK), goal: 10 },
  ];
  // Counted before misses and turnovers join the list, so those can't help towards a
  // triple-double. With 12 points, 5 + 6 rebounds and 10 assists this is 3.
  const doubles = merits.filter(({ value }) => value >= DOUBLE_FIGURES).length;
  return [
    ...merits,
    { quest: EQuest.ReachMiss30, value: of(Column.FGA) - of(Column.FGM), goal: 30 },
    { quest: EQuest.ReachTOV10, value: of(Column.TOV), goal: 10 },
    { quest: EQuest.ReachThreeDouble, value: doubles, goal: TRIPLE },
  ]
    .filter(({ value, goal }) => value >= goal)
    .map(({ quest }) => quest);
}

/** Announces what the club's players achieved in today's league match, each feat once. */
export class LeagueFeats {
  /** The match that was judged last, or whose result is being fetched. */
  private _judged_id?: string;

  Check(mayUseLoginBoxScore: boolean): void {
    const match = g_game.mgr_schedule.GetLastLeagueMatch();
    if (!match || !g_game.tools.CheckTimeInTodayQuest(match.start_time)) return;
    if (this._judged_id === match.match_id) return;
    // Marked before the box score arrives, so that another call in the meantime doesn't send a
    // second request.
    this._judged_id = match.match_id;
    const fromLogin = g_game.mgr_schedule.LastMatchBoxScore;
    // The box score at hand may belong to another match, hence the comparison of ids.
    if (mayUseLoginBoxScore && fromLogin.MatchId === match.match_id)
      this._HandleLeagueMatchQuest(fromLogin, match);
    else this._Fetch(match);
  }

  private _Fetch(match: CMatch): void {
    g_game.mgr_get_box_score.SendGetMatchBoxScore(match.match_id, (reply) => {
      // A reply without a result clears the mark, so the next Check tries again.
      const result = reply.VideoMatchResultArray.at(0);
      if (result) this._HandleLeagueMatchQuest(result, match);
      else this._judged_id = undefined;
    });
  }

  private _HandleLeagueMatchQuest(result: BoxScore, match: CMatch): void {
    const own = match.home_is_self ? result.HomeBoxScoreAllInfo : result.AwayBoxScoreAllInfo;
    const lines = own.BoxScoreTeam.EveryPlayer.BoxScorePlayerArray;
    // The set spans all players: two of them with 50 points send the event once.
    for (const quest of new Set(lines.flatMap(({ ScoresArray }) => featsOf(ScoresArray)))) {
      const event = g_game.mgr_task.array_all_mission_task.get(quest)?.reg_evt;
      if (event !== undefined) g_game.message.Send(event);
    }
  }
}

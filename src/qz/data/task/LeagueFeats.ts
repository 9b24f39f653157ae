import { g_game } from "../../../game/globals";
import type { VideoMatchResult } from "../../../proto/msgprotoclass_qz";
import { type BoxScoreValues, GetBoxScoreIntValue } from "../../common/boxScore";
import { EBoxScoreType as Column, EQuest } from "../../QGameEnum";
import type { CMatch } from "../schedule/CMatch";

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
  /**
   * The match judged last, and its feats that are still to be announced. Kept so that its result is
   * fetched only once.
   */
  private _judged?: { matchId: string; unannounced: Set<EQuest> };
  private _isFetching = false;

  Check(mayUseLoginBoxScore: boolean): void {
    const match = g_game.mgr_schedule.GetLastLeagueMatch();
    if (!match || !g_game.tools.CheckTimeInTodayQuest(match.start_time)) return;
    const fromLogin = g_game.mgr_schedule.LastMatchBoxScore;
    const isAtHand = mayUseLoginBoxScore && fromLogin.MatchId === match.match_id;
    if (this._judged?.matchId === match.match_id) this._Announce();
    else if (isAtHand) this._HandleLeagueMatchQuest(fromLogin, match);
    else if (!this._isFetching) this._Fetch(match);
  }

  private _Fetch(match: CMatch): void {
    this._isFetching = true;
    g_game.mgr_get_box_score.SendGetMatchBoxScore(match.match_id, (reply) => {
      this._isFetching = false;
      const result = reply.VideoMatchResultArray.at(0);
      if (result) this._HandleLeagueMatchQuest(result, match);
    });
  }

  private _HandleLeagueMatchQuest(result: BoxScore, match: CMatch): void {
    const own = match.home_is_self ? result.HomeBoxScoreAllInfo : result.AwayBoxScoreAllInfo;
    const lines = own.BoxScoreTeam.EveryPlayer.BoxScorePlayerArray;
    const feats = lines.flatMap(({ ScoresArray }) => featsOf(ScoresArray));
    this._judged = { matchId: match.match_id, unannounced: new Set(feats) };
    this._Announce();
  }

  /**
   * Sends the event of each feat's mission. If the mission seems done, the feat waits for the next
   * call, as that state may still be yesterday's.
   */
  private _Announce(): void {
    for (const quest of this._judged?.unannounced ?? []) {
      const mission = g_game.mgr_task.array_all_mission_task.get(quest);
      if (mission?.reg_evt === undefined || !mission.CanTrySendFinish()) continue;
      this._judged?.unannounced.delete(quest);
      g_game.message.Send(mission.reg_evt);
    }
  }
}

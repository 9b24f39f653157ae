import { EPlayerData } from "../../QGameEnum";
import type { FrameBall, FramePlayer, FrameTime } from "../record/fields";
import { ETeam, ON_COURT } from "../record/format";
import type { DivFrameListInfo, ScoreInfo } from "../record/MatchHeadInfo";
import { placePlayer } from "./applyFrame";
import type { CurBall } from "./CurBall";
import { noStatistics } from "./Lineups";
import { MatchState, TIME_OUTS } from "./MatchState";

/**
 * Values that a match record may lack for the start of a section, but that a seek to the section
 * needs. `Playback` notes them when it first plays through the match.
 */
export interface LeadIn {
  period: number;
  time: FrameTime;
  slots: number[];
  ball: FrameBall;
  ballLook: Pick<CurBall, "state" | "hide" | "specialHide">;
  pauseState: boolean;
}

export function leadInOf({ curQuarter, time, feildPlayer, ball, pauseState }: MatchState): LeadIn {
  const { index, x, y, team, state, hide, specialHide } = ball;
  return {
    period: curQuarter,
    time: { ...time },
    slots: [...feildPlayer],
    ball: { index, x, y, team },
    ballLook: { state, hide, specialHide },
    pauseState,
  };
}

/**
 * Builds the state at the start of a section. Players that `start` does not list stay as they are.
 */
export function stateAt(before: MatchState, start: DivFrameListInfo, leadIn: LeadIn): MatchState {
  const state = new MatchState(before.head, before.lineups);
  const { ball, curTotalData, timeOut } = state;
  Object.assign(state.time, leadIn.time);
  Object.assign(state.feildPlayer, leadIn.slots);
  ball.Place(leadIn.ball, state.lineups);
  Object.assign(ball, leadIn.ballLook);
  state.pauseState = leadIn.pauseState;
  ball.animHandler.stopDribble = leadIn.pauseState;

  timeOut.home.length = TIME_OUTS - start.PauseHome;
  timeOut.away.length = TIME_OUTS - start.PauseAway;
  curTotalData.home = statisticsOf(start.HomeTeamScoreInfo);
  curTotalData.away = statisticsOf(start.AwayTeamScoreInfo);
  restoreScore(state, leadIn.period);
  restorePlayers(state, ETeam.Home, start.HomePlayer);
  restorePlayers(state, ETeam.Away, start.AwayPlayer);
  fillSlots(state, 0, start.HomeFramePlayerList);
  fillSlots(state, ON_COURT, start.AwayFramePlayerList);
  enterSection(state, start);
  return state;
}

/**
 * Sets the matchups, ball task, stamina and fouls that the record stores for a section's start.
 * Called on a seek into the section, and when play reaches it by itself.
 */
export function enterSection(state: MatchState, start: DivFrameListInfo): void {
  state.matchups.home = start.HomeDefRole;
  state.matchups.away = start.AwayDefRole;
  state.ball.ResumeTask(start.ExBall);
  state.stamina = start.Stamina;
  Object.assign(state.foul, {
    home: start.FoulHome,
    away: start.FoulAway,
    last_home: state.curTotalData.home[EPlayerData.PF],
    last_away: state.curTotalData.away[EPlayerData.PF],
    is_home_bonus: start.HomeBonus,
    is_away_bonus: start.AwayBonus,
  });
}

function restorePlayers({ lineups }: MatchState, team: ETeam, lines: readonly ScoreInfo[]): void {
  for (const line of lines) {
    const player = lineups.WithId(line.PlayerId, team);
    player.data = statisticsOf(line);
    player.time = player.data[EPlayerData.FramePlayed];
  }
}

function restoreScore(state: MatchState, period: number): void {
  const { head, curTotalData } = state;
  state.curQuarter = period;
  for (let earlier = 0; earlier < period; earlier++) {
    state.quarterList[earlier] = {
      home: head?.HomeScore.Scores[earlier] ?? 0,
      away: head?.AwayScore.Scores[earlier] ?? 0,
    };
  }
  state.SetScore({
    homeScore: curTotalData.home[EPlayerData.PTS],
    awayScore: curTotalData.away[EPlayerData.PTS],
  });
}

function fillSlots(state: MatchState, firstSlot: number, positions: readonly FramePlayer[]): void {
  positions.slice(0, ON_COURT).forEach((position, slot) => {
    if (!state.lineups.playerList[position.index]) return;
    state.feildPlayer[firstSlot + slot] = position.index;
    placePlayer(state, position);
  });
}

function statisticsOf({ ScoreArray }: ScoreInfo): number[] {
  return noStatistics().map((none, statistic) => ScoreArray[statistic] ?? none);
}

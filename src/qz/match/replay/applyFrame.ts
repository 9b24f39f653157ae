/*
 * Applies one decoded frame of a match record to the `MatchState`, changing it in place, and
 * reports events, substitutions, period boundaries and medals to a listener. Parts that a frame
 * lacks leave the state as it was. The order of the steps matters: the clock and the statistics
 * come before the foul count that reads them, and the ball is placed before the steps that ask who
 * holds it or which club has it.
 */
import { EPlayerData } from "../../QGameEnum";
import { EventMap } from "../MatchEventMap";
import type { Frame, FrameEvent, FramePlayerInfo, MedalChange } from "../record/Frame";
import { type FramePlayer, type FrameTime, unpackShortPlayer } from "../record/fields";
import { ETeam } from "../record/format";
import { EBallState } from "./CurBall";
import type { MatchState } from "./MatchState";
import { entersBonus } from "./teamFouls";

/** Hears what happens in the frames as they are applied. */
export interface ReplayListener {
  /**
   * Called once for each event, after all its ids are applied but before the frame's pause state
   * and matchups are.
   */
  OnEvent?(event: FrameEvent, state: MatchState, frameNumber: number): void;
  /**
   * Called for each substitution event, even if no slot changed.
   */
  OnSubstitution?(): void;
  OnPeriodBoundary?(): void;
  OnMedals?(medals: readonly MedalChange[]): void;
}

/**
 * May throw on a damaged frame, for example if `shortPlayers` moves a player who is not in the
 * record.
 */
export function applyFrame(
  state: MatchState,
  frame: Frame,
  frameNumber: number,
  listener: ReplayListener,
): void {
  const { ball, lineups } = state;
  state.stamina = frame.staminaChange ?? state.stamina;
  // Runs before the events, so a player who is substituted in this frame still gets the playing
  // time for it.
  if (frame.time) runClock(state, frame.time);
  if (frame.score) state.SetScore(frame.score);
  if (frame.ball) ball.Place(frame.ball, lineups);
  // Stays set through later frames without a score, so a caller that applies several frames at
  // once still sees the basket.
  ball.shotIn ||= frame.score !== undefined;
  for (const position of frame.players) placePlayer(state, position);
  for (const move of frame.shortPlayers) movePlayer(state, move);
  for (const entry of frame.boxScoreChange) addStatistics(state, entry);
  // Needs the statistics of this frame, because fouls are found by comparing totals.
  countFouls(state, frameNumber, listener);
  for (const event of frame.events) {
    for (const id of event.idList) applyEvent(state, id, event.paramList, listener);
    listener.OnEvent?.(event, state, frameNumber);
  }
  state.pauseState = frame.pauseState;
  ball.animHandler.stopDribble = frame.pauseState;
  changeMatchups(state, frame);
  if (frame.task) ball.StartTask(frame.task);
  if (frame.medalChange.length > 0) listener.OnMedals?.(frame.medalChange);
}

/** Ignores an index beyond the record's players. */
export function placePlayer({ lineups }: MatchState, { index, x, y }: FramePlayer): void {
  const player = lineups.playerList[index];
  if (!player) return;
  player.x = x;
  player.y = y;
}

/** Adds playing time while the clock runs down, but not when it is reset for a new period. */
function runClock({ time, feildPlayer, lineups }: MatchState, next: FrameTime): void {
  // A drop from 720 to 719 adds one to each player on the court, and a reset from 0 to 720 adds
  // nothing. Slots without a listed player are skipped.
  if (next.remainTime < time.remainTime) {
    for (const player of feildPlayer.flatMap((index) => lineups.At(index) ?? [])) player.time++;
  }
  Object.assign(time, next);
}

function movePlayer({ ball, lineups }: MatchState, word: number): void {
  const { index, dx, dy } = unpackShortPlayer(word);
  const player = lineups.At(index);
  if (!player) return;
  player.x += dx;
  player.y += dy;
  // The ball already has this frame's holder, so the dribble follows the right player.
  if (index === ball.index) ball.animHandler.Follow(dx, dy);
}

function addStatistics({ lineups, curTotalData }: MatchState, entry: FramePlayerInfo): void {
  const player = lineups.At(entry.index);
  if (!player) return;
  const totals = player.team === ETeam.Home ? curTotalData.home : curTotalData.away;
  for (const { statistic, increment } of entry.changes) {
    // Without this check, adding to a missing entry would store NaN in the player's data and the
    // totals.
    if (!(statistic in totals)) throw new RangeError(`There is no statistic ${statistic}`);
    player.data[statistic] += increment;
    totals[statistic] += increment;
  }
}

function countFouls(state: MatchState, frameNumber: number, listener: ReplayListener): void {
  const { foul, curTotalData } = state;
  const home = curTotalData.home[EPlayerData.PF];
  const away = curTotalData.away[EPlayerData.PF];
  // The counts and bonuses start afresh, but `last_home` and `last_away` span the whole match and
  // aren't reset.
  if (state.head?.QuarterFrame.includes(frameNumber)) {
    Object.assign(foul, { home: 0, away: 0, is_home_bonus: false, is_away_bonus: false });
    listener.OnPeriodBoundary?.();
  } else {
    // The difference is what this frame added: with a total of 7 and a last total of 5, the count
    // rises by 2.
    foul.home += home - foul.last_home;
    foul.away += away - foul.last_away;
  }
  const { curQuarter } = state;
  const now = state.time.remainTime;
  // Once reached, the bonus holds until a boundary frame clears it. The clock is passed only if
  // the club fouled in this frame, so the closing seconds alone bring no bonus.
  foul.is_home_bonus ||= entersBonus(
    foul.home,
    curQuarter,
    home > foul.last_home ? now : undefined,
  );
  foul.is_away_bonus ||= entersBonus(
    foul.away,
    curQuarter,
    away > foul.last_away ? now : undefined,
  );
  // Must come after both comparisons above, which would otherwise find no new foul.
  foul.last_home = home;
  foul.last_away = away;
}

function changeMatchups({ matchups, ball }: MatchState, frame: Frame): void {
  // `defChange` names no club, so it goes to the one that has the ball. Lists that name their club
  // are applied afterwards and win.
  if (frame.defChange) matchups[ball.team === ETeam.Home ? "home" : "away"] = frame.defChange;
  matchups.home = frame.homeDefChange ?? matchups.home;
  matchups.away = frame.awayDefChange ?? matchups.away;
}

/**
 * An id without a case changes nothing here, but the listener still hears its event.
 */
function applyEvent(
  state: MatchState,
  id: EventMap,
  params: readonly string[],
  listener: ReplayListener,
): void {
  const { ball, lineups } = state;
  switch (id) {
    case EventMap.Substitution: {
      // The third parameter is the player who leaves and the second the one who comes in. The slot
      // is -1 if the first of them isn't on the court, and the lineup then stays as it is.
      const slot = state.feildPlayer.indexOf(lineups.WithId(params[2]).index);
      if (slot >= 0) state.feildPlayer[slot] = lineups.WithId(params[1]).index;
      listener.OnSubstitution?.();
      break;
    }
    case EventMap.DrawFoul:
    case EventMap.FoulNormal:
    case EventMap.FoulOnShot:
    case EventMap.ShotNotInFoul:
    case EventMap.ShotTimeVio:
    case EventMap.ShotTimeVioText2:
      ball.hide = true;
      break;
    case EventMap.FoulOnAtk:
      ball.hide = true;
      ball.specialHide = true;
      break;
    case EventMap.DunkNotInFoul:
      ball.hide = true;
      ball.state = EBallState.Dunk;
      break;
    case EventMap.TimeOut:
      // The entries left are the time-outs left. Popping an empty list does nothing, so the count
      // can't go below zero.
      if (Number(params[0]) === ETeam.Home) state.timeOut.home.pop();
      if (Number(params[0]) === ETeam.Away) state.timeOut.away.pop();
      ball.hide = true;
      break;
    case EventMap.TimeOutOver:
    case EventMap.FoulShot:
      ball.hide = false;
      break;
    case EventMap.QuarterEnd:
      // The parameter is a period counted from 0. Without it the period stays, and the setter
      // limits it to the periods of the record.
      state.curQuarter = Number(params[0] ?? state.curQuarter);
      break;
    case EventMap.DunkInNotAst:
      ball.state = EBallState.Dunk;
      break;
    case EventMap.Shot:
      ball.state = EBallState.Shot;
      break;
    case EventMap.GetRebound:
    case EventMap.DefRebound:
    case EventMap.OffRebound:
      ball.state = EBallState.Hand;
      break;
    case EventMap.PassBall:
      ball.state = EBallState.Pass;
      break;
    case EventMap.GameOver:
      state.gameOver = true;
      break;
  }
}

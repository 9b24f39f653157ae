/*
 * Checks the ball's size, sounds and drawing order by running CurBall tick by tick against the
 * real `ball_move` rows, with the audio calls replaced by mocks. Each test builds its ball through
 * `ballOn`, which starts a first task and returns helpers to start further tasks and to collect
 * the scale after every tick. The ball keeps its state between calls of `sizes`, so the order of
 * those calls matters.
 */
import { describe, expect, it, vi } from "vitest";
import { allRows } from "../../../../content/tables/lib/allRows";
import { EBallTaskParam, EBallTaskType, ETeam } from "../record/format";
import { CurBall } from "./CurBall";
import type { CurPlayer } from "./Lineups";

function ballOn(task_type: EBallTaskType, finish_frame = 0, playSpeed = 1) {
  const ball = new CurBall();
  const audios = {
    PlayAtAwayTeamReadyToFreeThrow: vi.fn(),
    StopAwayTeamReadyToFreeThrow: vi.fn(),
    PlayAtChangeTeamAttack: vi.fn(),
    PlayFastRunSound: vi.fn(),
    PlayBallOnGround: vi.fn(),
  };
  // The order counts: the left basket comes first, as the dribble takes the pair apart by
  // position.
  const baskets = [83, 926].map((x) => ({ x, y: 300 }));
  const start = (type: EBallTaskType, ticks: number, param4 = 0) =>
    ball.StartTask({
      task_type: type,
      finish_frame: ticks,
      process_frame: 0,
      speed_level: 0,
      param4,
    });
  const sizes = (ticks: number) =>
    Array.from({ length: ticks }, () => {
      ball.Animate({ playSpeed, frameIndex: 0, curves: allRows.ball_move, baskets, audios });
      return ball.scale;
    });
  start(task_type, finish_frame);
  return { ball, audios, start, sizes };
}

describe("the ball in a replay", () => {
  it("rises and falls along a parabola, and higher in a longer flight", () => {
    // Progress is sampled before the counters advance, so four ticks see 0, 0.25, 0.5 and 0.75.
    // The fifth finds no ticks left, keeps the last size and resets the counters. With no player
    // set, the dribble leaves the size alone.
    const { ball, sizes } = ballOn(EBallTaskType.BallRebound, 4);
    expect(sizes(5).map((size) => Math.round(100 * size))).toEqual([100, 130, 140, 130, 130]);
    expect(ball).toMatchObject({ finish_frame: 0, process_frame: 0 });
    const peak = (ticks: number) => Math.max(...ballOn(EBallTaskType.BallShot, ticks).sizes(ticks));
    expect(peak(30)).toBeGreaterThan(peak(10));
  });

  it("stays at the height that it has reached if its next flight has the option KeepProgress", () => {
    const { start, sizes } = ballOn(EBallTaskType.BallRebound, 4);
    // The second tick has progress 1/4, and the next flight holds that value instead of starting
    // again from 0.
    const [, reached] = sizes(2);
    start(EBallTaskType.BallRebound, 3, EBallTaskParam.KeepProgress);
    expect(sizes(3)).toEqual([reached, reached, reached]);
  });

  it("makes one sound when it bounces on the floor", () => {
    const { audios, sizes } = ballOn(EBallTaskType.BallOnTheFloorBounce, 10);
    // The fifth tick has progress 4/10, which is not yet above the 0.4 threshold; the sixth, at
    // 0.5, makes the sound.
    sizes(5);
    expect(audios.PlayBallOnGround).not.toHaveBeenCalled();
    sizes(10);
    expect(audios.PlayBallOnGround.mock.calls).toEqual([[0.4]]);
  });

  it.each([
    [1, 5],
    [4, 14],
  ])(
    "is dribbled close to its player at playback speed %i, until play is paused",
    (speed, bounces) => {
      // With no ticks in the task, the dribble alone sets the size. At speed 4 the ball bounces on
      // tick 3 and then every seven ticks, up to tick 94, which makes 14.
      const { ball, audios, sizes } = ballOn(EBallTaskType.BallOnThePlayer, 0, speed);
      ball.player = { x: 0, y: 0, team: ETeam.Home } as CurPlayer;
      expect(Math.min(...sizes(100))).toBe(0.8);
      expect(audios.PlayBallOnGround).toHaveBeenCalledTimes(bounces);
      expect(Math.max(Math.abs(ball.x), Math.abs(ball.y))).toBeLessThanOrEqual(10);
      ball.animHandler.stopDribble = true;
      expect(sizes(3)).toEqual([1, 1, 1]);
    },
  );

  it("makes the crowd murmur before an away free throw, until it is thrown", () => {
    const { ball, audios, start, sizes } = ballOn(EBallTaskType.BallReadyToFreeThrow, 10);
    ball.team = ETeam.Away;
    sizes(10);
    expect(audios.PlayAtChangeTeamAttack.mock.calls).toEqual([[false]]);
    // No count is checked, because the cue is given while `process_frame` is 0 or 1, so it comes
    // twice.
    expect(audios.PlayAtAwayTeamReadyToFreeThrow).toHaveBeenCalled();
    expect(audios.StopAwayTeamReadyToFreeThrow).not.toHaveBeenCalled();
    start(EBallTaskType.BallFreeThrow, 10);
    sizes(1);
    expect(audios.StopAwayTeamReadyToFreeThrow).toHaveBeenCalled();
    expect(ball.zOrder).toBe(3);
  });
});

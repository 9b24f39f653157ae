/*
 * Moves a held ball for one display tick: it shifts the ball near its holder, then swings its
 * scale between floor and hand size. The holder's move comes in through Follow and is cleared once
 * a tick has used it, so Follow must be called again before each tick in which he runs. A zero
 * move selects the standing step instead. Both kinds of step depend on the scale that the previous
 * tick left.
 */
import { clamp } from "../../../engine";
import { GetVector, GetVectorAngle } from "../../../utils/vectors";
import { EBallTaskType, ETeam } from "../record/format";
import type { BallScene, CurBall } from "./CurBall";
import type { CurPlayer } from "./Lineups";

export interface Point {
  x: number;
  y: number;
}

enum EDribbleState {
  None,
  Standing,
  Moving,
}

const FLOOR_SCALE = 0.8;
const HAND_SCALE = 1;
const LARGEST_SCALE = 1.3;
const DROP = 0.2;
const SCALE_PER_FRAME = 0.02;
/** How far the dribble may take the ball from its holder along either axis, in court units. */
const REACH = 10;
/** How hard a running player pushes the ball ahead. The push grows as the ball nears the floor. */
const PUSH = 3;

/** The dribble: a held ball bounces, and stays close to its holder. */
export class BallMove {
  stopDribble = false;
  /** The holder's latest move; zero once the dribble has followed it. */
  private readonly vector: Point = { x: 0, y: 0 };
  private moveStep: Point = { x: 0, y: 0 };
  private dribbleState = EDribbleState.None;
  private scaleFlag: "shrinking" | "growing" = "shrinking";

  Follow(dx: number, dy: number): void {
    this.vector.x = dx;
    this.vector.y = dy;
  }

  HandleDribbleBall(ball: CurBall, scene: BallScene): void {
    const isHeld = ball.task_type === EBallTaskType.BallOnThePlayer;
    if (isHeld) scene.audios.PlayFastRunSound(ball, scene.frameIndex);
    if (this.stopDribble) ball.scale = HAND_SCALE;
    const holder = ball.player;
    if (this.stopDribble || !holder) return;

    const step = SCALE_PER_FRAME * scene.playSpeed;
    const move = isZero(this.vector)
      ? this._StandingMove(ball, holder, step, scene)
      : this._RunningMove(ball, step);
    // The axes are tested separately: a step that would end more than 10 units from the holder is
    // dropped on that axis, while the other may still move.
    if (Math.abs(ball.x + move.x - holder.x) <= REACH) ball.x += move.x;
    if (Math.abs(ball.y + move.y - holder.y) <= REACH) ball.y += move.y;
    this.Follow(0, 0);

    const height = ball.scale + (this.scaleFlag === "growing" ? step : -step);
    // At playback speed 4 the step is 0.08, so 0.84 drops to 0.76: the direction flips here, and
    // the clamp below puts the ball at 0.8.
    if (height < FLOOR_SCALE) {
      if (isHeld) scene.audios.PlayBallOnGround((ball.CurveIn(scene.curves)?.Volume ?? 0) / 100);
      this.scaleFlag = "growing";
    }
    if (height > HAND_SCALE) this.scaleFlag = "shrinking";
    ball.scale = clamp(height, FLOOR_SCALE, LARGEST_SCALE);
  }

  private _RunningMove(ball: CurBall, step: number): Point {
    const setsOff = this.dribbleState !== EDribbleState.Moving;
    // Below hand height the stored step is kept, so a change in the holder's direction takes
    // effect when the ball is back at his hand.
    if (setsOff || ball.scale >= HAND_SCALE || isZero(this.moveStep)) {
      this.moveStep = scaled(this.vector, step / DROP);
    }
    this.dribbleState = EDribbleState.Moving;
    // At speed 1 and scale 0.9 the factor is 0.1 / 0.02 * 3 = 15. The stored step is a tenth of
    // the holder's move, so the ball shifts by 1.5 times that move.
    return scaled(this.moveStep, ((HAND_SCALE - ball.scale) / step) * PUSH);
  }

  private _StandingMove(ball: CurBall, holder: CurPlayer, step: number, scene: BallScene): Point {
    if (this.dribbleState !== EDribbleState.Standing || ball.scale >= HAND_SCALE) {
      const [left, right] = scene.baskets;
      const angle = GetVectorAngle(ball, holder.team === ETeam.Home ? right : left);
      this.moveStep = scaled(GetVector(angle, REACH * (1 + Math.random())), step / DROP);
    }
    this.dribbleState = EDribbleState.Standing;
    return this.moveStep;
  }
}

function isZero({ x, y }: Point): boolean {
  return x === 0 && y === 0;
}

function scaled({ x, y }: Point, factor: number): Point {
  return { x: x * factor, y: y * factor };
}

import { EBallTaskType } from "../../src/qz/match/record/format";
import { type Actor, PACE } from "./Actor";
import { between, distance, type Point } from "./court";

export interface BallTask {
  type: EBallTaskType;
  frames: number;
  speedLevel: number;
}

/** A held ball shows at the rim of its holder's marker. */
const HAND_REACH = 27;
const HAND_ANGLE = 0.8;
const HAND_TURNING = 0.16;
const SPEED_LEVEL = { standing: 0, jogging: 3, sprinting: 7 };

/** The ball: in somebody's hands, on its way somewhere, or lying still. */
export class Ball implements Point {
  x = 0;
  y = 0;
  holder?: Actor;
  /** Always replaced and never changed, so that the tape notices every new task. */
  task: BallTask = { type: EBallTaskType.BallStatic, frames: 0, speedLevel: 0 };
  /** Frames since the task began. */
  age = 0;
  private flight?: { from: Point; to(): Point };
  /** The ball's angle around its holder. */
  private hand = 0;

  /** Sends the ball to a place or player. It follows a moving target, so a pass always arrives. */
  send(to: Point, frames: number, type: EBallTaskType): void {
    const from = { x: this.x, y: this.y };
    this.holder = undefined;
    this.flight = { from, to: () => to };
    this.begin(type, frames);
  }

  drop(): void {
    this.send({ x: this.x, y: this.y }, 0, EBallTaskType.BallStatic);
  }

  /** Like `send`, to the near edge of a player's marker. */
  sendTo(player: Actor, frames: number, type: EBallTaskType): void {
    this.send(player, frames, type);
    const from = { x: this.x, y: this.y };
    const hands = () =>
      between(player, from, Math.min(1, HAND_REACH / (distance(player, from) || 1)));
    this.flight = { from, to: hands };
  }

  giveTo(player: Actor, type = EBallTaskType.BallOnThePlayer, frames = 0): void {
    this.holder = player;
    this.flight = undefined;
    this.hand = Math.atan2(this.y - player.y, this.x - player.x);
    this.begin(type, frames);
  }

  /** Moves the ball by one frame. A holder who stands still faces `basket`. */
  move(basket: Point): void {
    const { holder, flight } = this;
    this.age++;
    if (holder) this.carry(holder, basket);
    else if (flight && this.age <= this.task.frames) {
      const { x, y } = between(flight.from, flight.to(), this.age / this.task.frames);
      this.x = x;
      this.y = y;
    }
  }

  private carry(holder: Actor, basket: Point): void {
    const { speed, velocity } = holder;
    const facing =
      speed > 1
        ? Math.atan2(velocity.y, velocity.x)
        : Math.atan2(basket.y - holder.y, basket.x - holder.x);
    const turn = facing + HAND_ANGLE - this.hand;
    this.hand += Math.atan2(Math.sin(turn), Math.cos(turn)) * HAND_TURNING;
    this.x = holder.x + Math.cos(this.hand) * HAND_REACH;
    this.y = holder.y + Math.sin(this.hand) * HAND_REACH;

    const speedLevel = speedLevelOf(speed);
    if (this.task.type === EBallTaskType.BallOnThePlayer && speedLevel !== this.task.speedLevel) {
      this.task = { ...this.task, speedLevel };
    }
  }

  private begin(type: EBallTaskType, frames: number): void {
    this.task = { type, frames, speedLevel: 0 };
    this.age = 0;
  }
}

function speedLevelOf(speed: number): number {
  if (speed < 1) return SPEED_LEVEL.standing;
  return speed > PACE.jog + 0.5 ? SPEED_LEVEL.sprinting : SPEED_LEVEL.jogging;
}

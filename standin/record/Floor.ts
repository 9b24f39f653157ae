import { EBallTaskType } from "../../src/qz/match/record/format";
import { Median } from "../../src/utils/numbers";
import { ON_COURT, otherSide, SIDES, type Side } from "../match/types";
import { Actor, PACE } from "./Actor";
import { Ball } from "./Ball";
import {
  BASKET,
  between,
  distance,
  type End,
  HALF_LENGTH,
  HALF_WIDTH,
  type Point,
  pointAt,
  type Spot,
  towards,
} from "./court";
import { huddleSpot } from "./formations";

/** Two markers touch at this distance. */
export const BODY = 50;

/** The share of an overlap that is undone in one frame. */
const YIELDING = 0.3;
/** Players who meet also slip sideways, or they would push against each other for ever. */
const SLIPPING = 0.35;
/**
 * How far from their own basket defenders begin to guard the player with the ball, and the others.
 */
const PICK_UP = { ball: 400, others: 250 };
/** How many frames ahead a defender anticipates his opponent's run. */
const ANTICIPATION = 9;
const PASS_SPEED = 15;

/** The ten players and the ball, moved a frame at a time. The scenes of a match direct them. */
export class Floor {
  readonly teams = SIDES.map((side) =>
    Array.from({ length: ON_COURT }, (_, slot) => new Actor(side, slot, huddleSpot(side, slot))),
  );
  readonly actors = this.teams.flat();
  readonly ball = new Ball();
  frame = 0;
  /** The frame at which the current scene ends. Whatever would take longer is cut short. */
  deadline = 0;
  attack: Side = 0;
  /** The end that the home side attacks. */
  homeEnd: End = 1;
  /** Lowered during a fast break, so that the defence is late. */
  defencePace = PACE.sprint;

  constructor(private readonly onFrame: () => void) {}

  get attackers(): Actor[] {
    return this.teams[this.attack];
  }

  get defenders(): Actor[] {
    return this.teams[otherSide(this.attack)];
  }

  /** The end under attack. */
  get end(): End {
    return this.attack === 0 ? this.homeEnd : (-this.homeEnd as End);
  }

  get basket(): Point {
    return this.at(BASKET);
  }

  /** The player with the ball, or else the point guard. */
  get handler(): Actor {
    return this.ball.holder ?? this.attackers[0];
  }

  /** A spot in the half under attack. */
  at(spot: Spot): Point {
    return pointAt(this.end, spot);
  }

  run(frames: number): void {
    this.runUntil(this.frame + frames);
  }

  runUntil(frame: number, isDone?: () => boolean): void {
    while (this.frame < Math.min(frame, this.deadline) && !isDone?.()) this.step();
  }

  /** Sends the ball off and waits until it is there. */
  fly(to: Point, frames: number, type: EBallTaskType): void {
    const allowed = Math.min(frames, this.deadline - this.frame);
    if (to instanceof Actor) this.ball.sendTo(to, allowed, type);
    else this.ball.send(to, allowed, type);
    this.run(allowed);
  }

  /** Does nothing if the player already has the ball, or if the scene is over. */
  pass(to: Actor, frames = this.passFrames(to), type = EBallTaskType.BallPassBall): void {
    if (this.ball.holder === to || this.frame >= this.deadline) return;
    this.fly(to, frames, type);
    this.ball.giveTo(to);
  }

  passFrames(to: Point): number {
    return Median(9, Math.round(distance(this.ball, to) / PASS_SPEED), 26);
  }

  private step(): void {
    const { basket, attackers, ball } = this;
    for (const defender of this.defenders) {
      if (!defender.guarding) continue;
      defender.aim(this.guardSpot(attackers[defender.slot], basket), this.defencePace);
    }
    for (const actor of this.actors) actor.move(this.frame);
    this.keepApart();
    ball.move(basket);
    this.onFrame();
    this.frame++;
  }

  /**
   * Where to guard an opponent: close to him if he has the ball, or else further back, towards the
   * basket and the ball.
   */
  private guardSpot(man: Actor, basket: Point): Point {
    const { x, y } = man.velocity;
    const ahead = { x: man.x + x * ANTICIPATION, y: man.y + y * ANTICIPATION };
    const hasBall = man === this.ball.holder;
    const range = distance(ahead, basket);
    const limit = hasBall ? PICK_UP.ball : PICK_UP.others;
    if (range > limit + 2 * BODY) {
      const { y: across } = ahead;
      return between(towards(basket, ahead, limit), { x: this.at([limit, 0]).x, y: across }, 0.5);
    }
    if (hasBall) return towards(ahead, basket, BODY + 6);
    const help = between(basket, this.ball, 0.22);
    return towards(ahead, help, Math.max(BODY + 2, distance(ahead, help) * 0.3));
  }

  private keepApart(): void {
    const { actors } = this;
    for (let first = 0; first < actors.length; first++) {
      const actor = actors[first];
      for (let second = first + 1; second < actors.length; second++) {
        this.part(actor, actors[second]);
      }
      actor.x = Median(-HALF_LENGTH, actor.x, HALF_LENGTH);
      actor.y = Median(8 - HALF_WIDTH, actor.y, HALF_WIDTH - 8);
    }
  }

  private part(a: Actor, b: Actor): void {
    const dx = b.x - a.x;
    const dy = b.y - a.y;
    if (dx * dx + dy * dy >= BODY * BODY) return;
    const gap = distance(a, b) || 1;
    const push = ((BODY - gap) / gap) * YIELDING;
    const x = (dx - dy * SLIPPING) * push;
    const y = (dy + dx * SLIPPING) * push;
    if (this.yields(a, b)) {
      a.x -= x;
      a.y -= y;
    }
    if (this.yields(b, a)) {
      b.x += x;
      b.y += y;
    }
  }

  /**
   * Whether `actor` gives way. The player with the ball never does. Of the others, those in a hurry
   * go first.
   */
  private yields(actor: Actor, other: Actor): boolean {
    const { holder } = this.ball;
    return actor !== holder && (other === holder || other.isHurrying || !actor.isHurrying);
  }
}

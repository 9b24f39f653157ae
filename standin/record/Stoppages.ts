import { EBallTaskType } from "../../src/qz/match/record/format";
import { Median } from "../../src/utils/numbers";
import type { Side, Start } from "../match/types";
import { type Actor, PACE } from "./Actor";
import {
  CENTRE,
  distance,
  type End,
  HALF_WIDTH,
  nearest,
  type Point,
  pointAt,
  type Spot,
} from "./court";
import type { Floor } from "./Floor";
import { FREE_THROW, huddleSpot, JUMP_BALL } from "./formations";
import type { Offence } from "./Offence";

const SIDELINE = HALF_WIDTH - 9;
const FREE_THROW_FLIGHT = 28;
/** The shooter's bounces before he lets go. */
const FREE_THROW_ROUTINE = 36;
const THROW_IN_HOLD = 10;
/** In front of the officials' table, between the benches. */
const TABLE: Point = { x: 0, y: -200 };

/** What the players do while the clock is stopped. Each scene ends on the floor's deadline. */
export class Stoppages {
  constructor(
    private readonly floor: Floor,
    private readonly offence: Offence,
  ) {}

  whistle(): void {
    const { floor } = this;
    floor.ball.drop();
    for (const actor of floor.actors) actor.go({ x: actor.x, y: actor.y });
  }

  jumpBall(): void {
    const { floor } = this;
    for (const actor of floor.actors) {
      const ownEnd = (actor.side === 0 ? -floor.homeEnd : floor.homeEnd) as End;
      actor.arrive(pointAt(ownEnd, JUMP_BALL[actor.slot]), floor.deadline - 15);
    }
    floor.fly(CENTRE, 40, EBallTaskType.BallMoveTo);
  }

  /** Throws in from the sideline nearest the ball, in the half where the attack starts. */
  throwIn(start: Start): void {
    const { floor, offence } = this;
    const { ball, end } = floor;
    const [nearMiddle, farFromIt] = start === "frontCourt" ? [150, 260] : [-40, -400];
    const x = Median(nearMiddle * end, ball.x, farFromIt * end);
    const spot = { x, y: ball.y > 0 ? SIDELINE : -SIDELINE };
    const thrower = nearest(floor.attackers.slice(1), spot);
    const due = floor.deadline - THROW_IN_HOLD;
    ball.drop();
    offence.takePositions();
    thrower.arrive(spot, due);
    offence.guardFor(thrower).arrive({ x: x - end * 30, y: spot.y * 0.35 }, floor.deadline);
    floor.pass(thrower, due - floor.frame, EBallTaskType.BallMoveTo);
  }

  /**
   * The big men line up along the lane. `release` is called as the ball leaves the shooter's hand.
   */
  freeThrow(shooter: Actor, target: Point, release: () => void): void {
    const { floor } = this;
    const ready = floor.deadline - FREE_THROW_FLIGHT - FREE_THROW_ROUTINE;
    const mates = floor.attackers.filter((it) => it !== shooter);
    this.lineUp(mates.toReversed(), FREE_THROW.attackers, ready);
    this.lineUp(floor.defenders.toReversed(), FREE_THROW.defenders, ready);
    shooter.arrive(floor.at(FREE_THROW.shooter), ready);
    floor.pass(shooter, ready - floor.frame, EBallTaskType.BallOnTheFloorBounce);
    floor.ball.giveTo(shooter, EBallTaskType.BallReadyToFreeThrow, FREE_THROW_ROUTINE);
    floor.run(FREE_THROW_ROUTINE);
    release();
    floor.fly(target, FREE_THROW_FLIGHT, EBallTaskType.BallFreeThrow);
  }

  /**
   * The leaving players go off at the sideline with the benches, where their substitutes come on.
   */
  leaveFloor(leaving: readonly Actor[]): void {
    const { floor } = this;
    this.whistle();
    const middle = Median(-330, floor.ball.x, 330);
    leaving
      .toSorted((a, b) => a.x - b.x)
      .forEach((actor, place) => {
        const x = middle * 0.6 + (place - (leaving.length - 1) / 2) * 54;
        actor.arrive({ x, y: -SIDELINE }, floor.deadline);
      });
  }

  /** The winners of a match gather on the centre spot instead of at their bench. */
  huddle(winners?: Side): void {
    const { floor } = this;
    for (const actor of floor.actors) {
      const centre = actor.side === winners ? CENTRE : undefined;
      actor.go(huddleSpot(actor.side, actor.slot, centre), PACE.run);
    }
    floor.ball.drop();
    floor.run(20);
    floor.fly(TABLE, 80, EBallTaskType.BallOnTheFloorRoll);
  }

  /**
   * Sends the players to their spots. The first two swap if that puts each on the nearer side of
   * the lane.
   */
  private lineUp(players: readonly Actor[], spots: readonly Spot[], frame: number): void {
    const places = spots.map((spot) => this.floor.at(spot));
    const [first, second] = players;
    const isCrossed =
      distance(first, places[0]) + distance(second, places[1]) >
      distance(first, places[1]) + distance(second, places[0]);
    const order = isCrossed ? [second, first, ...players.slice(2)] : players;
    order.forEach((player, place) => {
      player.go(places[place]);
      player.arrive(places[place], frame + FREE_THROW_ROUTINE / 2, PACE.jog);
    });
  }
}

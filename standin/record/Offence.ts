import { Remark } from "../../content/facts/commentary";
import { EventMap } from "../../src/qz/match/MatchEventMap";
import { EBallTaskType } from "../../src/qz/match/record/format";
import { sumOf } from "../../src/utils/numbers";
import type { Start } from "../match/types";
import type { Random } from "../random";
import { type Actor, PACE } from "./Actor";
import type { Commentator } from "./Commentator";
import { between, CENTRE, distance, HALF_LENGTH, nearest, type Point, towards } from "./court";
import { BODY, type Floor } from "./Floor";
import { BREAK_LANES, mirrored, SETS } from "./formations";

/** Further from the basket than this, a player is on the perimeter. */
const PERIMETER = 215;
const LONGEST_PASS = 330;
const SHORTEST_PASS = 110;
/** The frames that each move of the half-court game needs. */
const MOVE_FRAMES = { swing: 45, drive: 85, screen: 115 };

/**
 * Plays an attack up to its last seconds: into the front court, into a set, and then ball movement.
 */
export class Offence {
  /** By slot: where each attacker belongs in the current set. */
  private posts: Point[] = [];
  /** An attack runs the pick and roll once at most. */
  private hasScreened = false;

  constructor(
    private readonly floor: Floor,
    private readonly commentator: Commentator,
    private readonly random: Random,
  ) {}

  /** Sends both sides to their places for a new attack. */
  takePositions(isBreak = false): void {
    const { floor, random } = this;
    const set = isBreak ? BREAK_LANES : random.pick(SETS);
    // Mirrors the set if the players can then stay on their side of the court.
    const lean = sumOf(floor.attackers, ({ y, slot }) => y * set[slot][1]);
    this.posts = (lean < 0 ? set.map(mirrored) : set).map((spot) => floor.at(spot));
    this.hasScreened = false;
    for (const player of floor.attackers) {
      const post = this.posts[player.slot];
      const isFar = distance(player, post) > HALF_LENGTH;
      const lane = { x: 0, y: player.y * 0.3 + post.y * 0.8 };
      const pace = isBreak ? PACE.sprint : random.between(PACE.jog, PACE.run);
      player.go(post, pace, isFar && player.x * floor.end < -BODY ? lane : undefined);
    }
    for (const defender of floor.defenders) defender.guard();
    floor.defencePace = isBreak ? PACE.run : PACE.sprint;
  }

  /** The guard who takes the ball from whoever has it now. */
  guardFor(passer: Actor): Actor {
    return this.floor.attackers[passer.slot === 0 ? 1 : 0];
  }

  /** Plays until the frame at which the attack's ending takes over. */
  build(start: Start, until: number): void {
    const { floor } = this;
    this.open(start);
    if (start === "break" || start === "putback") return;
    const { handler } = floor;
    handler.go(this.posts[handler.slot], until - floor.frame > 150 ? PACE.jog : PACE.run);
    if (handler.x * floor.end < 0) this.commentator.remark(0.2, Remark.BringUp, handler);
    floor.runUntil(until, () => distance(handler, this.posts[handler.slot]) < BODY);

    while (until - floor.frame >= MOVE_FRAMES.swing) this.makeMove(until - floor.frame);
    floor.runUntil(until);
  }

  /**
   * Makes room for `player` at `spot`. A team-mate posted there moves to the player's former post,
   * or to another one.
   */
  clearOut(player: Actor, spot: Point): void {
    for (const mate of this.floor.attackers) {
      if (mate === player || distance(this.posts[mate.slot], spot) > 1.6 * BODY) continue;
      const vacated = this.posts[player.slot];
      const isFree = distance(vacated, spot) > 1.6 * BODY;
      this.post(mate, isFree ? vacated : this.floor.at([215, -Math.sign(spot.y) * 120]));
      this.posts[player.slot] = spot;
    }
  }

  private open(start: Start): void {
    const { floor, random } = this;
    if (start === "putback") return;
    if (start === "backCourt" || start === "frontCourt") {
      const thrower = floor.handler;
      floor.pass(this.guardFor(thrower));
      this.post(thrower, this.posts[thrower.slot], PACE.run);
      return;
    }
    if (start === "tip") floor.fly(CENTRE, 24, EBallTaskType.BallShot);
    this.takePositions(start === "break");
    const { handler } = floor;
    if (start === "tip") this.outlet(floor.attackers[0], 0);
    else if (start === "basket") this.throwInUnderBasket();
    else if (start === "break") this.commentator.remark(0.8, Remark.FastBreak, handler);
    else if (handler.slot > 1) {
      handler.go({ x: handler.x, y: handler.y });
      this.outlet(floor.attackers[random.chance(0.75) ? 0 : 1], 18);
      this.post(handler, this.posts[handler.slot], PACE.run);
    }
  }

  /** Passes to the guard, who waits for the ball before he runs. */
  private outlet(guard: Actor, wait: number): void {
    guard.go(towards(guard, this.posts[guard.slot], BODY), PACE.walk);
    this.floor.run(wait);
    this.floor.pass(guard);
  }

  private throwInUnderBasket(): void {
    const { floor, random } = this;
    const flank = random.pick([-1, 1]);
    const baseline = floor.at([2 * HALF_LENGTH - 8, flank * 75]);
    const thrower = nearest(floor.attackers.slice(2), baseline);
    const guard = this.guardFor(thrower);
    thrower.arrive(baseline, floor.frame + 48);
    guard.go(floor.at([2 * HALF_LENGTH - 170, flank * 140]), PACE.run);
    floor.run(14);
    floor.pass(thrower, 30, EBallTaskType.BallOnTheFloorBounce);
    floor.run(10);
    floor.pass(guard);
    this.post(thrower, this.posts[thrower.slot], PACE.sprint);
  }

  private makeMove(frames: number): void {
    const { floor, random } = this;
    this.moveOffTheBall();
    const isOutside = distance(floor.handler, floor.basket) > PERIMETER;
    const mayScreen = isOutside && !this.hasScreened && frames >= MOVE_FRAMES.screen;
    if (mayScreen && random.chance(0.4)) this.pickAndRoll();
    else if (isOutside && frames >= MOVE_FRAMES.drive && random.chance(0.35)) this.driveAndKick();
    else this.swing();
  }

  /** Everybody shifts his feet, and two change places, one of them by a cut through the lane. */
  private moveOffTheBall(): void {
    const { floor, random, posts } = this;
    const free = floor.attackers.filter(
      (it) => it !== floor.handler && distance(it, posts[it.slot]) < BODY,
    );
    for (const player of free) {
      const { x, y } = posts[player.slot];
      player.go({ x: x + random.between(-16, 16), y: y + random.between(-12, 12) }, PACE.walk);
    }
    if (free.length < 2 || random.chance(0.3)) return;
    const cutter = random.pick(free);
    const others = free.filter((it) => it !== cutter);
    const filler = random.weighted(others, (it) => 1 / (1 + Math.abs(it.slot - cutter.slot)) ** 3);
    const vacated = posts[cutter.slot];
    this.post(cutter, posts[filler.slot], PACE.run, floor.at([120, 0]));
    this.post(filler, vacated, PACE.jog, towards(between(filler, vacated, 0.5), floor.basket, -60));
  }

  private swing(): void {
    const { floor, random } = this;
    const { handler } = floor;
    const probe = towards(this.posts[handler.slot], floor.basket, random.between(-10, 25));
    handler.go({ x: probe.x, y: probe.y + random.between(-25, 25) }, PACE.walk);
    floor.run(random.int(12, 19));
    const receiver = this.openMan();
    this.commentator.remark(0.06, EventMap.PassBall, receiver, handler);
    floor.pass(receiver);
  }

  private driveAndKick(): void {
    const { floor } = this;
    const { handler } = floor;
    handler.go(between(floor.at([130, 0]), handler, 0.25), PACE.run);
    floor.run(40);
    const receiver = this.openMan(PERIMETER);
    this.commentator.remark(0.4, Remark.DriveAndKick, handler, receiver);
    floor.pass(receiver);
    this.post(handler, this.posts[handler.slot]);
    floor.run(14);
  }

  private pickAndRoll(): void {
    const { floor, posts } = this;
    const { handler } = floor;
    const screener = nearest(
      floor.attackers.slice(3).filter((it) => it !== handler),
      handler,
    );
    this.hasScreened = true;
    const inward = handler.y > 0 ? -1 : 1;
    const front = towards(handler, floor.basket, BODY * 0.8);
    const beyond = floor.at([265, handler.y * 0.4 + inward * 105]);
    handler.go({ x: handler.x, y: handler.y });
    screener.arrive({ x: front.x, y: front.y + inward * BODY }, floor.frame + 48);
    floor.run(50);

    this.commentator.remark(0.45, Remark.Screen, screener, handler);
    this.clearOut(handler, beyond);
    this.post(handler, beyond, PACE.run, floor.at([345, handler.y * 0.7 + inward * 70]));
    floor.run(20);
    const block = floor.at([100, -inward * 95]);
    const isTaken = posts.some(
      (post, slot) => slot !== screener.slot && distance(post, block) < 80,
    );
    this.post(screener, isTaken ? posts[screener.slot] : block, PACE.run);
    floor.run(36);
  }

  /** A team-mate who is easy to pass to, if possible at least `range` away from the basket. */
  private openMan(range = 0): Actor {
    const { handler, attackers, basket, end } = this.floor;
    const mates = attackers.filter((it) => it !== handler);
    const open = mates.filter((it) => {
      const gap = distance(it, handler);
      const isInReach = gap > SHORTEST_PASS && gap < LONGEST_PASS;
      return isInReach && it.x * end > 0 && distance(it, basket) > range;
    });
    return open.length > 0 ? this.random.pick(open) : nearest(mates, handler);
  }

  private post(player: Actor, post: Point, pace = PACE.jog, via?: Point): void {
    this.posts[player.slot] = post;
    player.go(post, pace, via);
  }
}

import type { ShotType } from "../../src/qz/match/MatchEventMap";
import { EBallTaskType } from "../../src/qz/match/record/format";
import { otherSide, type Play, type PlayOf, type Side, type Zone } from "../match/types";
import type { Random } from "../random";
import { type Actor, PACE } from "./Actor";
import { between, distance, HALF_WIDTH, nearest, type Point, towards } from "./court";
import { BODY, type Floor } from "./Floor";
import { mirrored, SHOT_SPOTS } from "./formations";
import type { Offence } from "./Offence";

/** The last move of an attack takes about this long. */
const ENDING_FRAMES = 80;
const FLIGHT_FRAMES: Record<Zone, number> = { paint: 14, mid: 26, three: 34 };
const BLOCKED_FRAMES = 4;
/** From the catch to the release. */
const GATHER_FRAMES = 8;
const ASSIST_FRAMES = 15;
const LOOSE_BALL_FRAMES = 14;
const REBOUND_FRAMES = 30;

/** Stages the attacks of a match. The play that ends an attack falls on the scene's last frame. */
export class Endings {
  constructor(
    private readonly floor: Floor,
    private readonly offence: Offence,
    private readonly random: Random,
    private readonly actorOf: (side: Side, place: number) => Actor,
  ) {}

  /** Returns the kind of shot that was taken. */
  shot(play: PlayOf<"shot">, next: Play | undefined): ShotType {
    const { floor, random } = this;
    const { side, start, zone, block } = play;
    const release = floor.deadline - (block === undefined ? FLIGHT_FRAMES[zone] : BLOCKED_FRAMES);
    this.offence.build(start, release - ENDING_FRAMES);

    const shooter = this.actorOf(side, play.player);
    const passer = this.passerFor(play, shooter);
    const { point, types } = this.chooseSpot(play, shooter);
    if (block !== undefined) this.closeIn(this.actorOf(otherSide(side), block), shooter, release);
    if (next?.kind === "foul" && next.on === "basket") {
      this.closeIn(this.actorOf(next.side, next.player), shooter, release);
    }
    this.getShotOff(shooter, passer, point, release);

    this.crashTheBoards(next);
    const task = zone === "paint" ? EBallTaskType.BallLayup : EBallTaskType.BallShot;
    const rim = play.made ? floor.basket : this.offTheRim();
    floor.fly(
      block === undefined ? rim : towards(shooter, rim, BODY),
      floor.deadline - release,
      task,
    );
    if (start === "putback") return "putback";
    const type = random.pick(types[passer ? 0 : 1]);
    return type === "dunk" && !play.made ? "layup" : type;
  }

  rebound(play: PlayOf<"rebound">, wasBlocked: boolean): void {
    const task = wasBlocked ? EBallTaskType.BallBlockRebound : EBallTaskType.BallRebound;
    this.floor.pass(this.actorOf(play.side, play.player), REBOUND_FRAMES, task);
  }

  foul(play: PlayOf<"foul">): void {
    const { floor } = this;
    this.offence.build(play.start, floor.deadline - ENDING_FRAMES);
    const victim = this.actorOf(otherSide(play.side), play.victim);
    this.closeIn(this.actorOf(play.side, play.player), victim, floor.deadline);
    this.drive(victim, play.on === "shot" ? BODY : 3 * BODY);
  }

  turnover(play: PlayOf<"turnover">): void {
    const { floor } = this;
    const loose = floor.deadline - LOOSE_BALL_FRAMES;
    this.offence.build(play.start, loose - ENDING_FRAMES / 2);
    const player = this.actorOf(play.side, play.player);
    if (play.steal !== undefined) {
      this.steal(player, this.actorOf(otherSide(play.side), play.steal), loose);
    } else if (play.cause === "badPass" || play.cause === "lostBall") {
      floor.pass(player);
      floor.runUntil(loose - LOOSE_BALL_FRAMES);
      const out = {
        x: player.x - floor.end * BODY,
        y: Math.sign(player.y || 1) * (HALF_WIDTH + 6),
      };
      const task =
        play.cause === "badPass" ? EBallTaskType.BallPassBall : EBallTaskType.BallOnTheFloorBounce;
      floor.fly(out, 2 * LOOSE_BALL_FRAMES, task);
    } else {
      this.drive(player, play.cause === "shotClock" ? 4 * BODY : 2 * BODY);
    }
  }

  /**
   * The rebounder goes where the ball will come down, and the big men go towards the basket. The
   * shooter stays where he is, unless he gets the rebound.
   */
  crashTheBoards(next: Play | undefined): void {
    const { floor, random } = this;
    const { basket } = floor;
    for (const player of floor.attackers.slice(3)) {
      if (player === floor.ball.holder) continue;
      player.go(towards(basket, player, Math.min(2 * BODY, distance(basket, player))), PACE.walk);
    }
    if (next?.kind !== "rebound") return;
    const rebounder = this.actorOf(next.side, next.player);
    const reach = Math.max(random.between(60, 110), distance(basket, rebounder) - 200);
    const inFront = between(rebounder, floor.at([200, 0]), 0.3);
    rebounder.arrive(towards(basket, inFront, reach), floor.deadline + REBOUND_FRAMES);
  }

  /** Where a missed shot hits the rim. */
  offTheRim(): Point {
    const { x, y } = this.floor.basket;
    return {
      x: x - this.floor.end * this.random.between(4, 10),
      y: y + this.random.pick([-11, 11]),
    };
  }

  /**
   * The player whose pass leads to the shot, if any. A missed shot has no assist, but may also
   * follow a pass.
   */
  private passerFor(
    { side, assist, made, start }: PlayOf<"shot">,
    shooter: Actor,
  ): Actor | undefined {
    if (assist !== undefined) return this.actorOf(side, assist);
    const { handler } = this.floor;
    const offPass = !made && start !== "putback" && handler !== shooter && this.random.chance(0.6);
    return offPass ? handler : undefined;
  }

  /** Prefers spots near the shooter. */
  private chooseSpot({ zone, start }: PlayOf<"shot">, shooter: Actor) {
    const atTheRim = zone === "paint" && (start === "putback" || start === "break");
    const choices = SHOT_SPOTS[zone]
      .slice(0, atTheRim ? 2 : undefined)
      .flatMap(({ spot, types }) =>
        [spot, mirrored(spot)].map((it) => ({ point: this.floor.at(it), types })),
      );
    return this.random.weighted(choices, ({ point }) => (100 + distance(point, shooter)) ** -3);
  }

  private getShotOff(
    shooter: Actor,
    passer: Actor | undefined,
    spot: Point,
    release: number,
  ): void {
    const { floor } = this;
    const throwAt = release - GATHER_FRAMES - ASSIST_FRAMES;
    const isNear = distance(shooter, spot) < 6 * BODY;
    const dueAt = distance(spot, floor.basket) > 2 * BODY ? release - GATHER_FRAMES / 2 : release;
    this.offence.clearOut(shooter, spot);
    shooter.arrive(spot, dueAt, isNear ? PACE.jog : 0);
    const receiver = passer ?? shooter;
    // On a fast break, the player with the ball brings it up the court before he passes. He waits
    // until the receiver is across the centre line, too, as long as there is time for the pass.
    floor.runUntil(throwAt - ENDING_FRAMES);
    const isDue = () => floor.frame + floor.passFrames(receiver) >= throwAt;
    floor.runUntil(throwAt, () => receiver.x * floor.end > 0 || isDue());
    floor.pass(receiver, Math.min(floor.passFrames(receiver), Math.max(1, throwAt - floor.frame)));
    if (passer) {
      const isSet = distance(passer, floor.basket) < 7 * BODY;
      const lane = towards(
        floor.basket,
        passer,
        Math.max(3 * BODY, distance(passer, floor.basket) - BODY),
      );
      if (isSet && distance(lane, spot) > 2 * BODY) passer.go(lane, PACE.jog);
      floor.runUntil(throwAt);
      floor.pass(shooter, Math.max(1, release - GATHER_FRAMES - floor.frame));
    }
    floor.runUntil(release);
  }

  /** Gives the player the ball, and has him take it to within `range` of the basket. */
  private drive(player: Actor, range: number): void {
    const { floor } = this;
    const { basket } = floor;
    const goal = towards(basket, between(player, floor.at([200, 0]), 0.2), range);
    this.offence.clearOut(player, goal);
    floor.pass(player);
    player.arrive(goal, floor.deadline, PACE.jog);
  }

  /**
   * The thief takes the ball from the opponent he guards, or else intercepts a pass to that
   * opponent.
   */
  private steal(loser: Actor, thief: Actor, loose: number): void {
    const { floor } = this;
    const meant = floor.attackers[thief.slot];
    if (meant === loser) this.closeIn(thief, loser, loose);
    else thief.arrive(() => towards(meant, loser, 1.2 * BODY), floor.deadline, PACE.jog);
    floor.pass(loser);
    floor.runUntil(loose);
    const task = meant === loser ? EBallTaskType.BallOnTheFloorBounce : EBallTaskType.BallPassBall;
    floor.pass(thief, LOOSE_BALL_FRAMES, task);
  }

  private closeIn(defender: Actor, man: Actor, frame: number): void {
    const sides = () =>
      [-1, 1].map((flank) => ({ x: man.x + this.floor.end * 24, y: man.y + flank * 38 }));
    defender.arrive(() => nearest(sides(), defender), frame, PACE.jog);
  }
}

/*
 * Turns a finished list of plays into recorded frames, one play after another. Each play gets up
 * to three scenes: live action with the clock running, a set-up, and an aftermath, with the play
 * booked and reported between the last two. A scene sets a deadline on the floor, and the helpers
 * then move actors and ball against it. Each step of the floor calls back into writeFrame, which
 * ticks the board and adds a frame to the tape. Floor, board and tape carry their state from play
 * to play, so a director stages its match once, in order.
 */
import { EventMap, type ShotType } from "../../src/qz/match/MatchEventMap";
import { SECTION_COUNT } from "../../src/qz/match/record/format";
import { frameCountOf, timingOf } from "../match/timing";
import {
  type MatchSetup,
  otherSide,
  type Play,
  type PlayOf,
  periodSeconds,
  QUARTERS,
  SHORT_SHOT_CLOCK,
  SHOT_CLOCK,
  type Side,
} from "../match/types";
import { randomFor } from "../random";
import type { Actor } from "./Actor";
import { Commentator } from "./Commentator";
import { Endings } from "./Endings";
import { Floor } from "./Floor";
import { type Layout, type SectionStart, sectionStartOf } from "./head";
import { teamOf } from "./numbering";
import { Offence } from "./Offence";
import { Scoreboard } from "./Scoreboard";
import { Stoppages } from "./Stoppages";
import { Tape } from "./Tape";

const HALF_TIME = QUARTERS / 2 - 1;
/** Stamina regained, in per cent. */
const REST = { timeout: 3, quarter: 8, half: 30 };

/** Stages the plays of a match on the floor, each in exactly the frames that it is allowed. */
export class Director {
  readonly board: Scoreboard;
  readonly tape: Tape;
  /**
   * This runs before the constructor body, when board and tape are still unset. That works because
   * the callback is not called until the floor takes its first step.
   */
  private readonly floor = new Floor(() => this.writeFrame());
  private readonly commentator: Commentator;
  private readonly offence: Offence;
  private readonly endings: Endings;
  private readonly stoppages: Stoppages;
  private readonly frameCount: number;
  private readonly framesPerSection: number;
  private readonly periodEnds: number[] = [];
  private readonly sectionStarts: SectionStart[] = [];
  private lastShot: ShotType = "jumper";

  constructor(
    setup: MatchSetup,
    private readonly plays: readonly Play[],
  ) {
    // Board, commentator, offence and endings draw from this one generator, so an extra draw in
    // one of them shifts what the others get afterwards.
    const random = randomFor(setup.seed, "staging");
    this.board = new Scoreboard(setup, random);
    this.tape = new Tape(this.board);
    this.commentator = new Commentator(this.tape, this.board, random);
    this.offence = new Offence(this.floor, this.commentator, random);
    this.endings = new Endings(this.floor, this.offence, random, this.actorOf.bind(this));
    this.stoppages = new Stoppages(this.floor, this.offence);
    this.frameCount = frameCountOf(plays);
    this.framesPerSection = Math.floor(this.frameCount / SECTION_COUNT);
  }

  stageMatch(): Layout {
    const { plays, frameCount, framesPerSection, periodEnds, sectionStarts } = this;
    plays.forEach((play, index) => {
      const { live, setUp, aftermath } = timingOf(play, plays[index - 1]);
      this.scene(live, true, () => this.playUpTo(play, plays[index - 1], plays[index + 1]));
      this.scene(setUp, false, () => this.setUp(play, index));
      this.tape.book(play);
      this.commentator.report(play, this.lastShot);
      this.scene(aftermath, false, () => this.follow(play));
    });
    const frameBytes = this.tape.bytes.length;
    return { frameCount, framesPerSection, periodEnds, sectionStarts, frameBytes };
  }

  /**
   * With zero frames `direct` is skipped too, along with any state it would have changed.
   * Otherwise the final runUntil fills whatever time `direct` leaves, and the floor refuses to
   * step past the deadline, so the scene lasts exactly `frames`.
   */
  private scene(frames: number, isClockRunning: boolean, direct: () => void): void {
    if (frames === 0) return;
    const { floor } = this;
    this.board.isRunning = isClockRunning;
    floor.deadline = floor.frame + frames;
    direct();
    floor.runUntil(floor.deadline);
  }

  private playUpTo(play: Play, previous: Play, next: Play | undefined): void {
    const { floor, endings } = this;
    if (play.kind === "rebound") {
      endings.rebound(play, previous.kind === "shot" && previous.block !== undefined);
      return;
    }
    // A foul names the side that committed it, so the attack belongs to the other side. A rebound
    // returns earlier and leaves floor.attack with the shooting side, which beginAttack compares
    // with later.
    this.beginAttack(play.kind === "foul" ? otherSide(play.side) : play.side, play);
    if (play.kind === "shot") this.lastShot = endings.shot(play, next);
    else if (play.kind === "turnover") endings.turnover(play);
    else if (play.kind === "foul") endings.foul(play);
    else this.offence.build(play.start, floor.deadline);
  }

  private beginAttack(side: Side, { start }: Play): void {
    const { floor, board } = this;
    const keepsBall = start === "putback" || start === "secondChance" || start === "frontCourt";
    const clock = keepsBall && side === floor.attack ? SHORT_SHOT_CLOCK : SHOT_CLOCK;
    // A front-court start can raise the shot clock but never lower it: a side that keeps the ball
    // with more than the short clock left plays on with what it has.
    board.shotClock = start === "frontCourt" ? Math.max(board.shotClock, clock) : clock;
    floor.attack = side;
  }

  private setUp(play: Play, index: number): void {
    const { floor, stoppages, plays } = this;
    switch (play.kind) {
      case "jumpBall":
        this.beginAttack(play.side, play);
        stoppages.jumpBall();
        break;
      case "throwIn":
        this.beginAttack(play.side, play);
        // A full period clock marks the throw-in that opens a period. Periods count from 0, hence
        // the + 1.
        if (play.clock === periodSeconds(play.period)) {
          this.commentator.say(EventMap.QuarterStart, teamOf(play.side), play.period + 1);
        }
        stoppages.throwIn(play.start);
        break;
      case "freeThrow": {
        const shooter = this.actorOf(play.side, play.player);
        const next = plays[index + 1];
        if (play.attempt === 1) this.commentator.remark(1, EventMap.FoulShot, shooter);
        stoppages.freeThrow(shooter, play.made ? floor.basket : this.endings.offTheRim(), () => {
          if (next.kind === "rebound") this.endings.crashTheBoards(next);
        });
        break;
      }
      case "substitution": {
        // Consecutive substitutions are staged together: with some at 7 and 8 and a throw-in at 9,
        // `end` is 9 and both players leave in one scene.
        const end = plays.findIndex((it, at) => at > index && it.kind !== "substitution");
        const changes = plays.slice(index, end).filter((it) => it.kind === "substitution");
        stoppages.leaveFloor(changes.map(({ side, slot }) => floor.teams[side][slot]));
        break;
      }
      default:
        stoppages.whistle();
    }
  }

  private follow(play: Play): void {
    if (play.kind === "foul" || play.kind === "turnover") this.stoppages.whistle();
    if (play.kind === "periodEnd") this.endPeriod(play);
    if (play.kind !== "timeout") return;
    this.board.rest(REST.timeout);
    this.stoppages.huddle();
    this.sayOnLastFrame(EventMap.TimeOutOver, teamOf(play.side));
  }

  private endPeriod({ period, final }: PlayOf<"periodEnd">): void {
    const { floor, board } = this;
    const [home, away] = board.keeper.result;
    const winners = home.score > away.score ? 0 : 1;
    this.stoppages.huddle(final ? winners : undefined);
    if (final) this.sayOnLastFrame(EventMap.GameOver, teamOf(winners));
    else this.sayOnLastFrame(EventMap.QuarterEnd, period + 1);
    this.periodEnds.push(floor.frame);

    // The last frame of the period is already written here, so it still shows the old clock.
    board.clock = periodSeconds(period + 1);
    board.keeper.beginPeriod();
    board.rest(period === HALF_TIME ? REST.half : REST.quarter);
    if (period === HALF_TIME) floor.homeEnd = -1;
  }

  /**
   * The frame numbered deadline - 1 is the last one written, so the message has to be given just
   * before that step.
   */
  private sayOnLastFrame(id: EventMap, param: number): void {
    const { floor } = this;
    floor.runUntil(floor.deadline - 1);
    this.commentator.say(id, param);
    floor.run(1);
  }

  /**
   * Actors stand for slots, not players: if onCourt is [3, 7, 0, 9, 4], place 9 is the actor in
   * slot 3. The player must be on court.
   */
  private actorOf(side: Side, place: number): Actor {
    return this.floor.teams[side][this.board.keeper.onCourt[side].indexOf(place)];
  }

  private writeFrame(): void {
    const { floor, board, tape, framesPerSection, sectionStarts } = this;
    board.tick();
    tape.writeFrame(floor, floor.frame % framesPerSection === 0);
    const endsSection = (floor.frame + 1) % framesPerSection === 0;
    // The first section needs no entry. Rounding down can leave frames over: 1003 frames in 10
    // sections give 100 each and entries after frames 99 to 899, and the length check stops a
    // tenth at 999.
    if (endsSection && sectionStarts.length < SECTION_COUNT - 1) {
      sectionStarts.push(sectionStartOf(tape, board, floor.ball));
    }
  }
}

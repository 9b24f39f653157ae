/*
 * Turns the state of the floor and the scoreboard into a stream of frames, each holding little
 * more than the differences from the one before. Plays, events and medals queue up between frames,
 * and writeFrame empties the queues. For the rest the class remembers the ball, clock, stamina and
 * player positions it last looked at; the follow methods compare these with the present and
 * replace them in the same call. Flags and counts at the start of a frame tell which parts follow,
 * so the order of the parts is as much a part of the format as their contents.
 */
import { EFrameState, EFrameState2, MOVE_BIAS } from "../../src/qz/match/record/format";
import { EPlayerData } from "../../src/qz/QGameEnum";
import { type Play, SIDES } from "../match/types";
import type { Actor } from "./Actor";
import type { BallTask } from "./Ball";
import { inCourtUnits, type Point } from "./court";
import type { Floor } from "./Floor";
import { indexOf, isCounted, teamOf } from "./numbering";
import { RecordBytes } from "./RecordBytes";
import type { Scoreboard } from "./Scoreboard";

export interface TapeEvent {
  /** The first id chooses the commentary. */
  ids: readonly number[];
  params: readonly (string | number)[];
}

export interface Marker extends Point {
  index: number;
}

interface StatChanges {
  index: number;
  changes: [statistic: number, increment: number][];
}

/**
 * One less than the bias, so the smallest biased value is 1: a move of -(MOVE_BIAS - 1) is stored
 * as 1.
 */
const LONGEST_STEP = MOVE_BIAS - 1;

/** Writes the frames: what has changed on the floor and the scoreboard since the one before. */
export class Tape {
  readonly bytes = new RecordBytes();
  /** The positions of the ten players after the frames written so far. */
  markers: Marker[] = [];
  stamina: number[] = [];
  private ball = { index: 0, x: 0, y: 0, team: 0 };
  private task?: BallTask;
  private clockWord = 0;
  private events: TapeEvent[] = [];
  private medals: { index: number; medal: number }[] = [];
  private stats: StatChanges[] = [];

  constructor(private readonly board: Scoreboard) {}

  tell(event: TapeEvent): void {
    this.events.push(event);
  }

  showMedal(index: number, medal: number): void {
    this.medals.push({ index, medal });
  }

  /** Adds a play to the box score, and writes what has changed into the next frame. */
  book(play: Play): void {
    const { keeper, setup } = this.board;
    // Copies each line, because an update in place by the keeper would otherwise change both sides
    // of the comparison and hide the increments.
    const before = keeper.result.map(({ lines }) => lines.map((line) => [...line]));
    keeper.note(play);
    for (const side of SIDES) {
      keeper.result[side].lines.forEach((line, place) => {
        const changes = changesOf(before[side][place], line);
        // Several plays may be booked before a frame is written, so a player can have more than
        // one entry here; the increments add up.
        if (changes.length > 0) this.stats.push({ index: indexOf(setup, side, place), changes });
      });
    }
  }

  /** A section start holds no clock and no ball, so the first frame of a section has both. */
  writeFrame(floor: Floor, opensSection: boolean): void {
    const { bytes, board, events, medals, stats } = this;
    // The follow call must come first. With opensSection in front, the short circuit would skip
    // it, and the frame would hold the ball of an earlier one.
    const hasBall = this.followBall(floor) || opensSection;
    const hasClock = this.followClock() || opensSection;
    const hasScore = stats.some(({ changes }) =>
      changes.some(([statistic]) => statistic === EPlayerData.PTS),
    );
    const hasTask = floor.ball.task !== this.task;
    // While neither the clock nor an event calls for a look, the remembered values stay as they
    // are, so a change is still found at a later frame.
    const hasStamina = (hasClock || events.length > 0) && this.followStamina();
    const { placed, steps } = this.followPlayers(floor);

    // The counts sit above three flag bits: four bits for positions, five for events, four for
    // steps. Two positions, one event and eight steps give 16 + 128 + 32768 = 32912 before the
    // flags. More than 31 events would run into the steps.
    bytes.writeUint16(
      flag(hasBall, EFrameState.ballState) |
        flag(hasClock, EFrameState.timeState) |
        flag(hasScore, EFrameState.scoreState) |
        (placed.length << 3) |
        (events.length << 7) |
        (steps.length << 12),
    );
    bytes.writeUint8(
      flag(stats.length > 0, EFrameState2.box_score_change_state) |
        flag(hasTask, EFrameState2.extra_ball_info) |
        flag(!board.isRunning && floor.ball.task.frames === 0, EFrameState2.pauseState) |
        flag(hasStamina, EFrameState2.staminaChangeState) |
        flag(medals.length > 0, EFrameState2.medalChangeState),
    );
    if (hasBall) bytes.writePosition(this.ball.index, this.ball, this.ball.team);
    if (hasClock) bytes.writeUint16(this.clockWord);
    if (hasScore) for (const { score } of board.keeper.result) bytes.writeUint8(score);
    for (const marker of placed) bytes.writePosition(marker.index, marker);
    // Empties the queue in place after its length has gone into the header, so an event appears in
    // one frame only.
    for (const event of events.splice(0)) this.writeEvent(event);
    for (const step of steps) bytes.writeUint16(step);
    if (stats.length > 0) this.writeStats(stats.splice(0));
    if (hasTask) bytes.writeTask(floor.ball.task);
    if (hasStamina) for (const value of this.stamina) bytes.writeInt8(value);
    if (medals.length > 0) this.writeMedals();
    // Tasks are compared by identity: a new object counts as a change even if its contents are
    // equal.
    this.task = floor.ball.task;
  }

  private indexOf({ side, slot }: Actor): number {
    return indexOf(this.board.setup, side, this.board.keeper.onCourt[side][slot]);
  }

  private followBall({ ball, attack }: Floor): boolean {
    const last = this.ball;
    const { x, y } = inCourtUnits(ball);
    // Players are numbered from 1, which leaves 0 for a ball that nobody holds.
    const index = ball.holder ? this.indexOf(ball.holder) : 0;
    const team = teamOf(ball.holder?.side ?? attack);
    this.ball = { index, x, y, team };
    return index !== last.index || x !== last.x || y !== last.y || team !== last.team;
  }

  private followClock(): boolean {
    const last = this.clockWord;
    // The shot clock has the low five bits and must stay below 32. With 700 seconds left and 24 to
    // shoot, the word is 22400 + 24 = 22424.
    this.clockWord = this.board.shotClock | (this.board.clock << 5);
    return this.clockWord !== last;
  }

  private followStamina(): boolean {
    const last = this.stamina;
    this.stamina = this.board.stamina;
    return this.stamina.some((value, slot) => value !== last[slot]);
  }

  /**
   * Writes most moves as steps, which take half the bytes of a position. Newcomers and long moves
   * need a position.
   */
  private followPlayers({ actors }: Floor): { placed: Marker[]; steps: number[] } {
    const placed: Marker[] = [];
    const steps: number[] = [];
    actors.forEach((actor, slot) => {
      const { x, y } = inCourtUnits(actor);
      const marker = { index: this.indexOf(actor), x, y };
      const last = this.markers[slot];
      const dx = x - last?.x;
      const dy = y - last?.y;
      // For a slot without an earlier marker the differences are NaN, which fails both
      // comparisons. The test below then stops before it reads last.index.
      const isStep = Math.abs(dx) <= LONGEST_STEP && Math.abs(dy) <= LONGEST_STEP;
      if (!isStep || last.index !== marker.index) placed.push(marker);
      else if (dx || dy)
        steps.push(marker.index | ((dx + MOVE_BIAS) << 6) | ((dy + MOVE_BIAS) << 11));
      // Kept in rounded units, as a reader has them, so that rounding errors don't add up over
      // many steps.
      this.markers[slot] = marker;
    });
    return { placed, steps };
  }

  private writeEvent({ ids, params }: TapeEvent): void {
    const { bytes } = this;
    // The first id is written here and again in the list below, so an event needs at least one.
    bytes.writeInt16(ids[0]);
    bytes.writeShortList(params, (param) => bytes.writeInt64(param));
    bytes.writeShortList(ids, (id) => bytes.writeInt64(id));
  }

  private writeStats(stats: readonly StatChanges[]): void {
    const { bytes } = this;
    bytes.writeShortList(stats, ({ index, changes }) => {
      bytes.writeInt8(index);
      bytes.writeShortList(changes, ([statistic, increment]) => {
        bytes.writeInt8(statistic);
        bytes.writeInt8(increment);
      });
    });
  }

  private writeMedals(): void {
    const { bytes } = this;
    bytes.writeShortList(this.medals.splice(0), ({ index, medal }) => {
      bytes.writeInt8(index);
      bytes.writeShortList([medal], (id) => bytes.writeInt16(id));
    });
  }
}

function flag(isSet: boolean, bit: number): number {
  return isSet ? bit : 0;
}

function changesOf(before: readonly number[], after: readonly number[]): StatChanges["changes"] {
  const changes: StatChanges["changes"] = [];
  after.forEach((value, statistic) => {
    const increment = value - before[statistic];
    if (increment !== 0 && isCounted(statistic)) changes.push([statistic, increment]);
  });
  return changes;
}

import type { ByteBuffer } from "../../../engine/ByteBuffer";
import type { EPlayerData } from "../../QGameEnum";
import {
  bits,
  type ExBall,
  type FrameBall,
  type FramePlayer,
  type FrameScore,
  type FrameTime,
  type Reader,
  readFrameBall,
  readFramePlayer,
  readFrameScore,
  readFrameTime,
  readInt16,
  readInt64,
  readMany,
  readMatchups,
  readNewBallTask,
  readShortList,
  readStamina,
} from "./fields";
import { EFrameState, EFrameState2 } from "./format";

export interface FrameEvent {
  type: number;
  /** The `live_text` row of the first id in `idList` says what each parameter means. */
  paramList: string[];
  /** Ids of rows in the `live_text` table. */
  idList: number[];
}

export interface ChangeUnit {
  statistic: EPlayerData;
  increment: number;
}

export interface FramePlayerInfo {
  index: number;
  changes: ChangeUnit[];
}

/** The medals that take effect for a player in a frame. */
export interface MedalChange {
  index: number;
  list: number[];
}

/** What changes in one thirtieth of a second. */
export interface Frame {
  ball?: FrameBall;
  time?: FrameTime;
  score?: FrameScore;
  /** The matchups against the club that has the ball. */
  defChange?: number[];
  awayDefChange?: number[];
  homeDefChange?: number[];
  players: readonly FramePlayer[];
  events: readonly FrameEvent[];
  /**
   * The players' short moves. A match has hundreds of thousands, so they stay packed until
   * `unpackShortPlayer` reads them.
   */
  shortPlayers: readonly number[];
  boxScoreChange: readonly FramePlayerInfo[];
  task?: ExBall;
  staminaChange?: number[];
  medalChange: readonly MedalChange[];
  /** Whether play is paused. */
  pauseState: boolean;
}

/** Shared by the frames' empty lists: a match has hundreds of thousands of them. */
const NONE: readonly never[] = [];

/**
 * Reads the next frame. None can be skipped, as frames don't store their length. Keep the
 * properties below in the order of the bytes, which is not the order of their flags.
 */
export function readFrame(bytes: ByteBuffer): Frame {
  const state = bytes.readUint16();
  const state2 = bytes.readUint8();
  const playerLength = bits(state, 3, 4);
  const eventLength = bits(state, 7, 5);
  const shortPlayerLength = bits(state, 12, 4);
  const bothMatchups = state2 & EFrameState2.change_player_defchange;
  return {
    ball: readIf(bytes, state & EFrameState.ballState, readFrameBall),
    time: readIf(bytes, state & EFrameState.timeState, readFrameTime),
    score: readIf(bytes, state & EFrameState.scoreState, readFrameScore),
    defChange: readIf(bytes, state2 & EFrameState2.defChangeState, readMatchups),
    awayDefChange: readIf(bytes, bothMatchups, readMatchups),
    homeDefChange: readIf(bytes, bothMatchups, readMatchups),
    players: readCounted(bytes, playerLength, readFramePlayer),
    events: readCounted(bytes, eventLength, readEvent),
    shortPlayers: readCounted(bytes, shortPlayerLength, readInt16),
    boxScoreChange: readListIf(bytes, state2 & EFrameState2.box_score_change_state, readPlayerInfo),
    task: readIf(bytes, state2 & EFrameState2.extra_ball_info, readNewBallTask),
    staminaChange: readIf(bytes, state2 & EFrameState2.staminaChangeState, readStamina),
    medalChange: readListIf(bytes, state2 & EFrameState2.medalChangeState, readMedalChange),
    pauseState: (state2 & EFrameState2.pauseState) !== 0,
  };
}

function readIf<T>(bytes: ByteBuffer, flag: number, read: Reader<T>): T | undefined {
  return flag ? read(bytes) : undefined;
}

function readListIf<T>(bytes: ByteBuffer, flag: number, read: Reader<T>): readonly T[] {
  return flag ? readShortList(bytes, read) : NONE;
}

function readCounted<T>(bytes: ByteBuffer, count: number, read: Reader<T>): readonly T[] {
  return count > 0 ? readMany(bytes, count, read) : NONE;
}

function readEvent(bytes: ByteBuffer): FrameEvent {
  return {
    type: bytes.readInt16(),
    paramList: readShortList(bytes, readInt64),
    idList: readShortList(bytes, readInt64).map(Number),
  };
}

function readPlayerInfo(bytes: ByteBuffer): FramePlayerInfo {
  return { index: bytes.readInt8(), changes: readShortList(bytes, readChangeUnit) };
}

function readChangeUnit(bytes: ByteBuffer): ChangeUnit {
  return { statistic: bytes.readInt8(), increment: bytes.readInt8() };
}

function readMedalChange(bytes: ByteBuffer): MedalChange {
  return { index: bytes.readInt8(), list: readShortList(bytes, readInt16) };
}

import type { ByteBuffer } from "../../../engine/ByteBuffer";
import { EBallTaskType, type ETeam, MOVE_BIAS, ON_COURT } from "./format";

export type Reader<T> = (bytes: ByteBuffer) => T;

export interface FramePlayer {
  index: number;
  x: number;
  y: number;
}

/** Where the ball is. `index` is its holder's player index, or 0 while nobody holds it. */
export interface FrameBall extends FramePlayer {
  team: ETeam;
}

export interface FrameShortPlayer {
  index: number;
  dx: number;
  dy: number;
}

export interface FrameTime {
  /** The shot clock, in seconds. */
  handleTime: number;
  /** Seconds left in the period. */
  remainTime: number;
}

export interface FrameScore {
  homeScore: number;
  awayScore: number;
}

/**
 * A ball task: what the ball does, such as a pass or a shot. `finish_frame` is how many display
 * ticks the task has left, and `process_frame` how many it has run.
 */
export interface ExBall {
  speed_level: number;
  task_type: EBallTaskType;
  param4: number;
  finish_frame: number;
  process_frame: number;
}

/** An unsigned field of a packed word; bit 0 is the least significant. */
export function bits(word: number, first: number, width: number): number {
  return (word >>> first) & ((1 << width) - 1);
}

export const readInt8: Reader<number> = (bytes) => bytes.readInt8();
export const readInt16: Reader<number> = (bytes) => bytes.readInt16();
export const readInt32: Reader<number> = (bytes) => bytes.readInt32();
export const readInt64: Reader<string> = (bytes) => String(bytes.readBigInt64());
export const readText: Reader<string> = (bytes) => bytes.readUTFBytes(bytes.readInt16());

/** Reads `count` items, or none if `count` is negative. */
export function readMany<T>(bytes: ByteBuffer, count: number, read: Reader<T>): T[] {
  const items = new Array<T>(Math.max(0, count));
  for (let index = 0; index < count; index++) items[index] = read(bytes);
  return items;
}

export function readList<T>(bytes: ByteBuffer, read: Reader<T>): T[] {
  return readMany(bytes, bytes.readInt16(), read);
}

/** Reads a list inside a frame, where its length is stored in one byte. */
export function readShortList<T>(bytes: ByteBuffer, read: Reader<T>): T[] {
  return readMany(bytes, bytes.readInt8(), read);
}

export function readFramePlayer(bytes: ByteBuffer): FramePlayer {
  return positionOf(bytes.readInt32());
}

export function readFrameBall(bytes: ByteBuffer): FrameBall {
  const word = bytes.readInt32();
  const { index, x, y } = positionOf(word);
  return { index, x, y, team: bits(word, 28, 2) };
}

function positionOf(word: number): FramePlayer {
  return { index: bits(word, 0, 6), x: bits(word, 6, 11), y: bits(word, 17, 11) };
}

export function unpackShortPlayer(word: number): FrameShortPlayer {
  return {
    index: bits(word, 0, 6),
    dx: bits(word, 6, 5) - MOVE_BIAS,
    dy: bits(word, 11, 5) - MOVE_BIAS,
  };
}

export function readFrameTime(bytes: ByteBuffer): FrameTime {
  const word = bytes.readInt16();
  return { handleTime: bits(word, 0, 5), remainTime: bits(word, 5, 11) };
}

export function readFrameScore(bytes: ByteBuffer): FrameScore {
  return { homeScore: bytes.readUint8(), awayScore: bytes.readUint8() };
}

/** For each slot of a club, the slot of the opponent matched with it. */
export function readMatchups(bytes: ByteBuffer): number[] {
  const word = bytes.readInt16();
  return Array.from({ length: ON_COURT }, (_, slot) => bits(word, 3 * slot, 3));
}

export function readStamina(bytes: ByteBuffer): number[] {
  return readMany(bytes, 2 * ON_COURT, readInt8);
}

export function readNewBallTask(bytes: ByteBuffer): ExBall {
  const word = bytes.readInt16();
  const task_type = bits(word, 4, 4);
  return {
    speed_level: bits(word, 0, 4),
    task_type,
    param4: bits(word, 8, 4),
    finish_frame: task_type === EBallTaskType.BallOnThePlayer ? 0 : bytes.readInt8(),
    process_frame: 0,
  };
}

export function readRunningBallTask(bytes: ByteBuffer): ExBall {
  const task = readNewBallTask(bytes);
  if (task.task_type !== EBallTaskType.BallOnThePlayer) task.process_frame = bytes.readInt8();
  return task;
}

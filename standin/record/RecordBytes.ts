import { ByteBuffer } from "../../src/engine/ByteBuffer";
import { EBallTaskType } from "../../src/qz/match/record/format";
import type { BallTask } from "./Ball";
import type { Point } from "./court";

/** The encodings that the head and the frames of a match record share. */
export class RecordBytes extends ByteBuffer {
  writeInt64(value: string | number): void {
    this.writeBigInt64(BigInt(value));
  }

  writeText(text: string): void {
    const utf8 = new TextEncoder().encode(text);
    this.writeInt16(utf8.length);
    this.writeBytes(utf8);
  }

  writeList<T>(items: readonly T[], write: (item: T) => void): void {
    this.writeInt16(items.length);
    for (const item of items) write(item);
  }

  /** Inside a frame, lists are counted by one byte. */
  writeShortList<T>(items: readonly T[], write: (item: T) => void): void {
    this.writeInt8(items.length);
    for (const item of items) write(item);
  }

  /** A player, or the ball with its holder and its club; in court units. */
  writePosition(index: number, { x, y }: Point, team = 0): void {
    this.writeInt32(index | (x << 6) | (y << 17) | (team << 28));
  }

  /** `age`, how long the task has run, is written only at the start of a section. */
  writeTask({ type, frames, speedLevel }: BallTask, age?: number): void {
    this.writeUint16(speedLevel | (type << 4));
    if (type === EBallTaskType.BallOnThePlayer) return;
    const left = Math.max(0, frames - (age ?? 0));
    this.writeInt8(left);
    if (age !== undefined) this.writeInt8(left > 0 ? age : 0);
  }
}

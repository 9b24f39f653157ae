import type { Point } from "../display/geometry";
import type { Sprite } from "../display/Sprite";
import { hitTest, pathOf } from "./hitTest";

/** Two presses within this time, in milliseconds, and distance, in stage pixels, are a double tap. */
const MAX_PAUSE = 250;
const MAX_DISTANCE = 48;

/** Keeps the second half of a double tap from the scene that the first half has brought up. */
export class DoubleTaps {
  private last?: Point & { time: number; scene: Sprite | undefined };

  /** To be asked about every press, in order. */
  isStray({ x, y }: Point, time: number): boolean {
    const { last } = this;
    const path = pathOf(hitTest({ x, y }));
    const scene = path.at(-2);
    const isTap = path.some((node) => node.hasListener("click"));
    this.last = isTap ? { x, y, time, scene } : undefined;
    if (!last || scene === last.scene || time - last.time > MAX_PAUSE) return false;
    return Math.hypot(x - last.x, y - last.y) < MAX_DISTANCE;
  }
}

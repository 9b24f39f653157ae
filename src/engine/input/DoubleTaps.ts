import type { Point } from "../display/geometry";
import type { Sprite } from "../display/Sprite";
import { isOnStage } from "../display/stage";
import { hitTest, isLarge, pathOf } from "./hitTest";

/** Two presses within this time, in milliseconds, and distance, in stage pixels, are a double tap. */
const MAX_PAUSE = 250;
const MAX_DISTANCE = 48;
/** An impatient tap on a button comes later, and must not close the window that the first has opened. */
const MAX_PAUSE_BESIDE_A_WINDOW = 700;

interface Tap extends Point {
  time: number;
  scene: Sprite | undefined;
  isBesideWindow: boolean;
}

/** Keeps the second half of a double tap from the scene that the first half has brought up. */
export class DoubleTaps {
  private last?: Tap;

  /** To be asked about every press, in order. */
  isStray({ x, y }: Point, time: number): boolean {
    const { last } = this;
    const path = pathOf(hitTest({ x, y }));
    const scene = path.at(-2);
    const control = path.find((node) => node.hasListener("click"));
    const isBesideWindow = control !== undefined && isLarge(control);
    this.last = control && { x, y, time, scene, isBesideWindow };
    if (!last || scene === last.scene) return false;
    // A tap that has closed its own window may be followed by one that closes the next.
    const isOnNewWindow = isBesideWindow && !last.isBesideWindow && isOnStage(last.scene);
    if (time - last.time > (isOnNewWindow ? MAX_PAUSE_BESIDE_A_WINDOW : MAX_PAUSE)) return false;
    return Math.hypot(x - last.x, y - last.y) < MAX_DISTANCE;
  }
}

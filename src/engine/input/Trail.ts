import type { Point } from "../display/geometry";

/** A fling takes its speed from this last stretch of the drag. */
const FLING_WINDOW_MS = 100;

export const AT_REST: Point = { x: 0, y: 0 };

/** A finger's recent path. Times are those of the input, which slow frames don't distort. */
export class Trail {
  private samples: (Point & { time: number })[] = [];

  add({ x, y }: Point, time: number): void {
    // The previous sample stays however old it is: a busy device reports few moves.
    const kept = this.samples.filter(
      (it, index, all) => time - it.time <= FLING_WINDOW_MS || index === all.length - 1,
    );
    this.samples = [...kept, { x, y, time }];
  }

  /** In pixels per millisecond, for a finger that lifts at that time. */
  velocityAt(time: number): Point {
    const [from] = this.samples;
    const to = this.samples.at(-1);
    if (!to || time - to.time > FLING_WINDOW_MS || time <= from.time) return AT_REST;
    const elapsed = time - from.time;
    return { x: (to.x - from.x) / elapsed, y: (to.y - from.y) / elapsed };
  }
}

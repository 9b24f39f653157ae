export interface Shape {
  /** x and y in turn, in the node's coordinates. */
  points: number[];
  fill?: string;
  stroke?: string;
  lineWidth: number;
}

/**
 * Polygons drawn over a node's skin. `drawPoly` takes their corners as x and y in turn, relative to
 * its arguments `x` and `y`.
 */
export class Graphics {
  shapes: readonly Shape[] = [];

  constructor(private readonly changed: () => void) {}

  clear(): void {
    if (this.shapes.length === 0) return;
    this.shapes = [];
    this.changed();
  }

  drawPoly(
    x: number,
    y: number,
    points: readonly number[],
    fill?: string,
    stroke?: string,
    lineWidth = 1,
  ): void {
    this.add({ points: shift(points, x, y), fill, stroke, lineWidth });
  }

  private add(shape: Shape): void {
    this.shapes = [...this.shapes, shape];
    this.changed();
  }
}

function shift(points: readonly number[], x: number, y: number): number[] {
  return points.map((value, index) => value + (index % 2 === 0 ? x : y));
}

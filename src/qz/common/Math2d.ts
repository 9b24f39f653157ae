export class Math2d {
  /**
   * The parabola through (0, y0) with its vertex at (t, yv). If t is 0, yv is ignored: the vertex
   * is (0, y0), and the parabola passes through (1, y1).
   */
  Equation2Values(y0: number, t: number, yv: number, y1: number): (x: number) => number {
    const a = t === 0 ? y1 - y0 : (y0 - yv) / t ** 2;
    const b = -2 * a * t;
    return (x) => a * x ** 2 + b * x + y0;
  }
}

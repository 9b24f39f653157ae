/**
 * Plane geometry on plain points, with angles given in degrees.
 */
export interface Point {
  x: number;
  y: number;
}

export function distance(one: Point, other: Point): number {
  return Math.hypot(one.x - other.x, one.y - other.y);
}

export function clamp(value: number, min: number, max: number): number {
  // If `min` exceeds `max`, `min` wins.
  return Math.max(min, Math.min(max, value));
}

export function radians(degrees: number): number {
  return (degrees * Math.PI) / 180;
}

export function rotate({ x, y }: Point, degrees: number): Point {
  if (degrees === 0) return { x, y };
  const cos = Math.cos(radians(degrees));
  const sin = Math.sin(radians(degrees));
  // Where y points down, positive angles turn clockwise: (1, 0) by 90 becomes about (0, 1).
  return { x: x * cos - y * sin, y: x * sin + y * cos };
}

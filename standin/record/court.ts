import { BASKET_X, COURT } from "../../content/art/identity/floors";

/** In pixels of the floor picture, from the centre spot. */
export interface Point {
  x: number;
  y: number;
}

/** A place in one half: how far from its baseline, and how far off the line between the baskets. */
export type Spot = readonly [depth: number, across: number];

/** -1 is the left end of the court. */
export type End = -1 | 1;

export const HALF_LENGTH = COURT.width / 2;
export const HALF_WIDTH = COURT.height / 2;
export const BASKET: Spot = [BASKET_X, 0];
export const CENTRE: Point = { x: 0, y: 0 };

/** The record's court has a border round the picture, and is a little taller for its length. */
const RECORD_CENTRE = { x: 506, y: 300 };
const RECORD_STRETCH = 542 / COURT.height;

export function pointAt(end: End, [depth, across]: Spot): Point {
  return { x: end * (HALF_LENGTH - depth), y: across };
}

export function inCourtUnits({ x, y }: Point): Point {
  return {
    x: Math.round(RECORD_CENTRE.x + x),
    y: Math.round(RECORD_CENTRE.y + y * RECORD_STRETCH),
  };
}

export function distance(a: Point, b: Point): number {
  return Math.sqrt((a.x - b.x) ** 2 + (a.y - b.y) ** 2);
}

/** A share of the way from one point to another. */
export function between(from: Point, to: Point, share: number): Point {
  return { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
}

/** The point that lies `pixels` away from `from` in the direction of `to`. */
export function towards(from: Point, to: Point, pixels: number): Point {
  return between(from, to, pixels / (distance(from, to) || 1));
}

export function nearest<P extends Point>(points: readonly P[], to: Point): P {
  return points.reduce((best, point) => (distance(point, to) < distance(best, to) ? point : best));
}

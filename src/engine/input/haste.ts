import type { Point } from "../display/geometry";
import { recent } from "../display/recent";
import type { Sprite } from "../display/Sprite";
import { stage } from "../display/stage";
import { hitTest, pathOf } from "./hitTest";

/** A tap counts only for what has been in sight for this long, in milliseconds. */
const SIGHT_MS = 300;
/** At one place, a second tap may be on its way before its player sees what the first has changed. */
const SIGHT_UNDER_FINGER_MS = 500;
/** How closely the past is looked at. */
const LOOK_MS = 50;
/** In stage pixels. */
const FINGER_REACH = 48;

export interface Tap {
  point: Point;
  time: number;
}

/**
 * Whether a tap hits what its player cannot have aimed at, as a window, a popup or a row has only
 * just come or gone there.
 */
export function isHasty(path: Sprite[], { point, time }: Tap, lastTap?: Tap): boolean {
  const control = controlIn(path);
  if (!control) return false;
  const seen = time - SIGHT_MS;
  const wasThere = (then: number) => {
    const presenceOf = recent.presenceAt(then);
    const isUncovered = controlIn(pathOf(hitTest(point, presenceOf))) === control;
    return isUncovered && path.every((node) => presenceOf(node).visible);
  };
  // What was away for a moment only has been in sight, and nobody has aimed at what took its place.
  let away = 0;
  for (let then = seen; away < SIGHT_MS && !wasThere(then); then -= LOOK_MS) away += LOOK_MS;
  for (let then = seen; away < SIGHT_MS && !wasThere(then); then += LOOK_MS) away += LOOK_MS;
  if (away >= SIGHT_MS) return true;
  // What the last tap did not change takes the next one.
  const isAgain = lastTap && distance(point, lastTap.point) < FINGER_REACH;
  const changed = isAgain ? Math.max(lastTap.time - 1, time - SIGHT_UNDER_FINGER_MS) : seen;
  const since = Math.min(changed, seen);
  const presenceOf = recent.presenceAt(since);
  const isNew = (node: Sprite) => since < seen && !presenceOf(node).visible;
  return path.some((node) => isNew(node) || recent.isRenewed(node, since));
}

/** Whether the subject has only just taken on the meaning that it has at that time. */
export function isNews(subject: object, time: number): boolean {
  return recent.isRenewed(subject, time - SIGHT_MS);
}

function distance(one: Point, other: Point): number {
  return Math.hypot(one.x - other.x, one.y - other.y);
}

function controlIn(path: readonly Sprite[]): Sprite | undefined {
  return path.find((node) => node !== stage && node.hasListener("click"));
}

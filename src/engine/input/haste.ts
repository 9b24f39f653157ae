import type { Point } from "../display/geometry";
import { recent } from "../display/recent";
import type { Sprite } from "../display/Sprite";
import { stage } from "../display/stage";
import { hitTest, pathOf } from "./hitTest";

/** A tap counts only for what has been in sight for this long, in milliseconds. */
const SIGHT_MS = 300;
/** At one place, a second tap may be on its way before its player sees what the first has opened. */
const SIGHT_UNDER_FINGER_MS = 500;
/** In stage pixels. */
const FINGER_REACH = 48;

/**
 * Whether a tap hits what its player cannot have aimed at, as a window, a popup or a row has only
 * just come or gone there.
 */
export function isHasty(path: Sprite[], point: Point, time: number, lastTap?: Point): boolean {
  const control = controlIn(path);
  if (!control) return false;
  const former = hitTest(point, recent.presenceAt(time - SIGHT_MS));
  if (controlIn(pathOf(former)) !== control) return true;
  const isAgain = lastTap && Math.hypot(point.x - lastTap.x, point.y - lastTap.y) < FINGER_REACH;
  const since = time - (isAgain ? SIGHT_UNDER_FINGER_MS : SIGHT_MS);
  const presenceOf = recent.presenceAt(since);
  return path.some((node) => !presenceOf(node).visible || recent.isRenewed(node, since));
}

/** Whether the subject has only just taken on the meaning that it has at that time. */
export function isNews(subject: object, time: number): boolean {
  return recent.isRenewed(subject, time - SIGHT_MS);
}

function controlIn(path: readonly Sprite[]): Sprite | undefined {
  return path.find((node) => node !== stage && node.hasListener("click"));
}

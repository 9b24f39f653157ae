import { clamp, distance, type Point } from "../display/geometry";
import { recent } from "../display/recent";
import type { Sprite } from "../display/Sprite";
import { controlIn, hitTest, pathOf } from "./hitTest";

/** A tap counts only on something that has been visible for this long, in milliseconds. */
const SIGHT_MS = 300;
/**
 * Something that appears after a tap must be visible for this long before a second tap at the same
 * place counts on it. The user may have begun the second tap before he could see the change.
 */
const SIGHT_UNDER_FINGER_MS = 500;
/** Taps closer together than this are at the same place, in stage pixels. */
const FINGER_REACH = 48;

export interface Tap {
  point: Point;
  time: number;
}

/**
 * Whether a tap comes too soon to count: a window, a popup or a row has only just appeared or
 * disappeared at this point, so the user cannot have aimed at what he hits.
 */
export function isHasty(path: Sprite[], { point, time }: Tap, lastTap?: Tap): boolean {
  const control = controlIn(path);
  if (!control) return false;
  const wasVisible = (then: number) => {
    const presenceOf = recent.presenceAt(then);
    return path.every((node) => presenceOf(node).visible);
  };
  const wasInFront = (then: number) =>
    wasVisible(then) && controlIn(pathOf(hitTest(point, recent.presenceAt(then)))) === control;
  const aimTime = time - SIGHT_MS;
  if (wasMissing(aimTime, wasInFront)) return true;
  // Something that has appeared since a tap at the same place must have been visible for
  // `SIGHT_UNDER_FINGER_MS`, and not just for `SIGHT_MS`.
  const isSecondTap = lastTap && distance(point, lastTap.point) < FINGER_REACH;
  const since = isSecondTap
    ? clamp(lastTap.time - 1, time - SIGHT_UNDER_FINGER_MS, aimTime)
    : aimTime;
  return wasMissing(since, wasVisible) || path.some((node) => recent.isRenewed(node, since));
}

/**
 * Whether what the user has tapped was missing at the time `then`, as `wasThere` tells. An
 * absence shorter than `SIGHT_MS` doesn't count: he can't have aimed at anything else so quickly.
 */
function wasMissing(then: number, wasThere: (then: number) => boolean): boolean {
  const { times } = recent;
  const back = times.find((time) => time > then && wasThere(time));
  // What has come back must have been missing for all of `SIGHT_MS` before.
  const start = back === undefined ? then : back - SIGHT_MS;
  return ![start, ...times.filter((time) => time > start && time <= then)].some(wasThere);
}

/**
 * Whether the subject was still news to the user at that time, so that he can't have reacted to
 * it with a tap. `recent.note(subject)` marks the subject as news.
 */
export function isNews(subject: object, time: number): boolean {
  return recent.isRenewed(subject, time - SIGHT_MS);
}

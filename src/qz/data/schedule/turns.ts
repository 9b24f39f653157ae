import { g_game } from "../../../game/globals";
import { SECONDS_PER_MINUTE } from "../../common/durations";

/** Whether a time has come. If not, also schedules a redraw of the open screen for then. */
export function hasComeElseRedraw(time: number): boolean {
  const isPast = g_game.GetServerTime() >= time;
  if (!isPast) g_game.mgr_schedule.moments.Expect(time);
  return isPast;
}

/**
 * How many spans of `seconds` are left until a time, rounded up. Also schedules a redraw of the
 * open screen for when that number changes.
 */
export function spansLeftWithRedraws(time: number, seconds: number): number {
  const spans = Math.max(0, Math.ceil((time - g_game.GetServerTime()) / seconds));
  if (spans > 0) g_game.mgr_schedule.moments.Expect(time - (spans - 1) * seconds);
  return spans;
}

/** The seconds left until a time, for a countdown in minutes. Also schedules its next redraw. */
export function secondsLeftWithRedraws(time: number): number {
  return spansLeftWithRedraws(time, SECONDS_PER_MINUTE) > 0 ? time - g_game.GetServerTime() : 0;
}

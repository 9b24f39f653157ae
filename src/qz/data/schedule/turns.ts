import { g_game } from "../../../game/globals";
import { SECONDS_PER_MINUTE } from "../../common/durations";

/** Whether a time has come. If not, the open window is drawn anew when it does. */
export function hasCome(time: number): boolean {
  const isPast = g_game.GetServerTime() >= time;
  if (!isPast) g_game.mgr_schedule.moments.Expect(time);
  return isPast;
}

/**
 * How many spans of so many seconds are left until a time, the last one in part. The open window is
 * drawn anew with each that ends.
 */
export function spansUntil(time: number, seconds: number): number {
  const spans = Math.max(0, Math.ceil((time - g_game.GetServerTime()) / seconds));
  if (spans > 0) g_game.mgr_schedule.moments.Expect(time - (spans - 1) * seconds);
  return spans;
}

/** For a countdown that goes by the minute: the open window is drawn anew with each that ends. */
export function secondsUntil(time: number): number {
  return spansUntil(time, SECONDS_PER_MINUTE) > 0 ? time - g_game.GetServerTime() : 0;
}

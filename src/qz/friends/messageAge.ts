/*
 * Turns a message's age into text through four formats: seconds, minutes, hours, and from a day on
 * the calendar date.
 */
import { g_game } from "../../game/globals";
import { DAnHourTime, DNumberOfSecondsPerDay, SECONDS_PER_MINUTE } from "../common/durations";

/** How long ago a message was sent or, from a day on, its date. */
export function messageAge(time: number, now: number): string {
  // A `time` ahead of `now` counts as age 0, so no part is negative.
  const age = Math.max(0, now - time);
  const seconds = age % SECONDS_PER_MINUTE;
  // Not rounded: an age of 90 seconds gives 1.5, passed on as it is.
  const minutes = (age % DAnHourTime) / SECONDS_PER_MINUTE;
  if (age < SECONDS_PER_MINUTE)
    return g_game.tools.FormatTime("friend_email_time1", undefined, seconds);
  if (age < DAnHourTime)
    return g_game.tools.FormatTime("friend_email_time2", undefined, minutes, seconds);
  if (age < DNumberOfSecondsPerDay)
    return g_game.tools.FormatTime(
      "friend_email_time3",
      undefined,
      age / DAnHourTime,
      minutes,
      seconds,
    );
  // Without this, an old message with no positive time would show a date around 1970.
  if (time <= 0) return "";
  const date = new Date(time * 1000);
  return g_game.tools.FormatTime(
    "friend_email_time4",
    undefined,
    date.getFullYear(),
    date.getMonth() + 1,
    date.getDate(),
  );
}

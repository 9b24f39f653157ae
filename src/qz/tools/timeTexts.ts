// Points in time are server seconds, and are shown in the device's time zone. A time that was
// never set (0) is shown as a blank, not as a day in 1970.
import { TR, TRArray } from "../../game/globals";
import { DAnHourTime, DNumberOfSecondsPerDay, SECONDS_PER_MINUTE } from "../common/durations";

export interface DateAndTime {
  str_date: string;
  str_time: string;
}

const WEEKDAY_KEYS = [
  "common_week_Sunday_short",
  "common_week_Monday_short",
  "common_week_Tuesday_short",
  "common_week_Wednesday_short",
  "common_week_Thursday_short",
  "common_week_Friday_short",
  "common_week_Saturday_short",
];

/** Rounds to a whole number, halves away from zero. Pads it to two digits unless told not to. */
export function FormatTimeLength(value: number, pad = true): string {
  const whole = Math.sign(value) * Math.round(Math.abs(value));
  return String(whole).padStart(pad ? 2 : 0, "0");
}

/**
 * Splits a duration into days, hours, minutes and seconds, beginning with the largest unit that it
 * exceeds: exactly an hour is 60 minutes. Empty hours or minutes after the first part become
 * "0", not "00".
 */
export function splitDuration(seconds: number): string[] {
  const parts: string[] = [];
  let rest = Math.round(seconds);
  for (const unit of [DNumberOfSecondsPerDay, DAnHourTime, SECONDS_PER_MINUTE]) {
    if (rest > unit || (rest === unit && parts.length > 0)) {
      parts.push(FormatTimeLength(Math.floor(rest / unit)));
      rest %= unit;
    } else if (parts.length > 0) {
      parts.push("0");
    }
  }
  return [...parts, FormatTimeLength(rest)];
}

/** Fills a text with a duration's parts or, without a duration, with the parts given. */
export function FormatTime(key: string, seconds: number | undefined, ...parts: number[]): string {
  if (seconds !== undefined) return TRArray(key, splitDuration(seconds));
  return TRArray(
    key,
    parts.map((part) => FormatTimeLength(Math.floor(part))),
  );
}

/** A countdown. Unlike `ConverTimeStr`, it shows exactly an hour as 60 minutes. */
export function ConverIntervalDesc(seconds: number, short = false): string {
  return FormatTime(countdownKey(seconds, short), Math.max(0, seconds));
}

function countdownKey(seconds: number, short: boolean): string {
  if (seconds > DNumberOfSecondsPerDay) return "common_countdown2";
  if (seconds > DAnHourTime) return short ? "common_countdown6" : "common_countdown3";
  return seconds > SECONDS_PER_MINUTE ? "common_countdown4" : "common_countdown5";
}

/** A duration as "hh:mm:ss", with hours running past 24. */
export function ConvertTimeDesc2(seconds: number): string {
  const hours = Math.floor(seconds / DAnHourTime);
  const minutes = Math.floor((seconds % DAnHourTime) / SECONDS_PER_MINUTE);
  return [hours, minutes, seconds % SECONDS_PER_MINUTE].map((it) => FormatTimeLength(it)).join(":");
}

/** Fills a text with month, day, hour and minute. */
export function FormatMonthTime(key: string, time: number): string {
  if (time <= 0) return "";
  const { month, day, hour, minute } = calendarOf(time);
  return TR(key, month, day, FormatTimeLength(hour), FormatTimeLength(minute));
}

/** The weekday and the time of day. */
export function getStrTime(
  time: number,
  showDay = true,
  showHour = true,
  showMinute = true,
): string {
  if (time <= 0) return "";
  const { weekday, hour, minute } = calendarOf(time);
  return TR(
    "main_time",
    showDay ? TR(WEEKDAY_KEYS[weekday]) : "",
    showHour ? FormatTimeLength(hour) : "",
    showMinute ? FormatTimeLength(minute) : "",
  );
}

export function GetStrTimeAndData(time: number): DateAndTime {
  if (time <= 0) return { str_date: "", str_time: "" };
  const { year, month, day } = calendarOf(time);
  return {
    str_date: FormatTime("TeamOverview_ClubeCreateTime", undefined, day, year, month),
    str_time: timeOfDay(time),
  };
}

export function GetStrMonthDateAndTime(time: number): DateAndTime {
  if (time <= 0) return { str_date: "", str_time: "" };
  const { month, day } = calendarOf(time);
  return { str_date: `${month}-${day}`, str_time: timeOfDay(time) };
}

export function ConvertTimeDesc(time: number): string {
  const { str_date, str_time } = GetStrTimeAndData(time);
  return `${str_date} ${str_time}`.trim();
}

function timeOfDay(time: number): string {
  const { hour, minute, second } = calendarOf(time);
  return FormatTime("common_time", undefined, hour, minute, second);
}

function calendarOf(time: number) {
  const date = new Date(time * 1000);
  return {
    year: date.getFullYear(),
    month: date.getMonth() + 1,
    day: date.getDate(),
    weekday: date.getDay(),
    hour: date.getHours(),
    minute: date.getMinutes(),
    second: date.getSeconds(),
  };
}

import { g_game, TR } from "../../game/globals";
import { SecToTime } from "../../utils/numbers";
import { FRAMES_PER_SECOND } from "../match/record/format";

export const SECONDS_PER_MINUTE = 60;
export const DAnHourTime = 3600;
export const DNumberOfSecondsPerDay = 86400;
/** The shortest that a match can last, in seconds. */
export const DOneMatchMinTime = 2880;

/** Whether a server time has come. */
export function hasCome(time: number): boolean {
  return g_game.GetServerTime() >= time;
}

/** How many spans of `seconds` are left until a server time, rounded up. */
export function spansLeft(time: number, seconds: number): number {
  return Math.max(0, Math.ceil((time - g_game.GetServerTime()) / seconds));
}

/** Playing time, which the server counts in match frames. */
export class TimeFrameConverter {
  static ConvertFrameToSecond(frames: number): number {
    return frames / FRAMES_PER_SECOND;
  }

  /** "mm:ss", as in the minutes column of a box score. */
  static GetTimeDesc(seconds: number): string {
    return SecToTime(Math.round(seconds));
  }
}

export function PadLeft(text: string, width: number, pad: string): string {
  return text.padStart(width, pad);
}

export function NumPadLeft2(value: number): string {
  return PadLeft(String(value), 2, "0");
}

/** Splits a number of seconds into whole days, and two-digit hours, minutes and seconds. */
export function countdownParts(total: number) {
  return {
    days: Math.floor(total / DNumberOfSecondsPerDay),
    hours: NumPadLeft2(Math.floor((total % DNumberOfSecondsPerDay) / DAnHourTime)),
    minutes: NumPadLeft2(Math.floor((total % DAnHourTime) / SECONDS_PER_MINUTE)),
    seconds: NumPadLeft2(total % SECONDS_PER_MINUTE),
  };
}

/**
 * Formats a countdown, which stops at zero. The short form leaves out the seconds while an hour or
 * more is left.
 */
export function ConverTimeStr(timeLeft: number, short = false): string {
  const total = Math.max(0, Math.floor(timeLeft));
  const { days, hours, minutes, seconds } = countdownParts(total);

  if (total < SECONDS_PER_MINUTE) return TR("common_countdown5", seconds);
  if (total < DAnHourTime) return TR("common_countdown4", minutes, seconds);
  if (days > 0) return TR("common_countdown2", days, hours);
  if (short) return TR("common_countdown6", hours, minutes);
  return TR("common_countdown3", hours, minutes, seconds);
}

// Season days are counted from the moment at which the season starts, not from midnight.
import { g_game, TR } from "../../game/globals";
import { DNumberOfSecondsPerDay } from "../common/durations";
import type { CMatch } from "../data/season/CMatch";
import { EMatchType } from "../QGameEnum";
import { ConvertTimeDesc, FormatMonthTime } from "./timeTexts";

/** The `GameType` of a play-off day in the season's plan. */
const PLAY_OFF_DAY = 2;
const USUAL_PLAY_OFF_START = 18;
const OPEN_FRIENDLY_SLOTS = [EMatchType.FRIENDLY_MATCH_NO_SET, EMatchType.FRIENDLY_MATCH_CHECK];

/** When the day with this index begins; the season's first day has the index 0. */
export function seasonDayStart(dayIndex: number): number {
  return g_game.mgr_role_info.GetSeasonStartTime() + dayIndex * DNumberOfSecondsPerDay;
}

export function GetEndDayOfSeason(): number {
  return g_game.zdb.league_schedule_g1.rowCount;
}

/** The current day of the season, from 1; 0 before the season. Starts again after the last day. */
export function GetDayOfSeason(): number {
  const elapsed = g_game.GetServerTime() - seasonDayStart(0);
  const length = GetEndDayOfSeason();
  if (elapsed < 0 || length === 0) return 0;
  const day = Math.floor(elapsed / DNumberOfSecondsPerDay) + 1;
  return day > length ? day % length : day;
}

/** How many seconds of the season day have passed, now or at `time`. Negative before the season. */
export function GetPassSecond(time?: number): number {
  const elapsed = (time || g_game.GetServerTime()) - seasonDayStart(0);
  return Math.floor(elapsed % DNumberOfSecondsPerDay);
}

/** When the first day after `since` begins. Also works before the season and after its last day. */
export function nextDayStart(since = g_game.GetServerTime()): number {
  const elapsed = since - seasonDayStart(0);
  return seasonDayStart(Math.floor(elapsed / DNumberOfSecondsPerDay) + 1);
}

/** Whether a time lies in the current season day, both ends included. */
export function CheckTimeInTodayQuest(time: number): boolean {
  const end = nextDayStart();
  return end - DNumberOfSecondsPerDay <= time && time <= end;
}

/** The index of the first play-off day, if the season has play-offs. */
export function GetSessionPlayOffStartDay(): number | undefined {
  const days = g_game.zdb.league_schedule_g1.rows;
  if (days.length === 0) return USUAL_PLAY_OFF_START;
  const index = days.findIndex((day) => day.GameType === PLAY_OFF_DAY);
  return index < 0 ? undefined : index;
}

export function CheckIsMatching(): boolean {
  const match = g_game.mgr_schedule.GetNextMatch();
  return match !== undefined && match.start_time < g_game.GetServerTime();
}

/** Says when the match begins. Without a match, suggests a friendly or says what to wait for. */
export function GetNextMatchTip(match?: { readonly start_time: number }): string {
  if (match) return FormatMonthTime("schedule_mine_time", match.start_time);
  if (g_game.GetServerTime() < seasonDayStart(0)) return "";
  if (openFriendlySlot()) return `[b]${TR("main_nomatch_tips")}`;
  return seasonEndText();
}

/**
 * Tells a club without a coming match that other results may still bring it one or, if they can't,
 * when the season ends.
 */
export function seasonEndText(): string {
  if (g_game.mgr_schedule.IsDrawPending()) return TR("main_nomatch_tips_pending");
  const seasonEnd = ConvertTimeDesc(g_game.mgr_role_info.curSessionFinishTime);
  return TR("main_nomatch_tips_seasonend", seasonEnd);
}

/** The schedule's entry for a friendly that can be arranged, now or later in the season. */
export function openFriendlySlot(): CMatch | undefined {
  const now = g_game.GetServerTime();
  const friendliesEnd = seasonDayStart(g_game.zdb.league_schedule_g2.rowCount);
  if (now < seasonDayStart(0) || now > friendliesEnd) return undefined;
  return g_game.mgr_schedule
    .GetSelfScheduleMatch()
    .find(({ type }) => type !== 0 && OPEN_FRIENDLY_SLOTS.includes(type));
}

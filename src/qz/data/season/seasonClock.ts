import type { CZdbLeague, CZdbLeagueScheduleG1, CZdbLeagueScheduleG2 } from "../../../zdb/rows";
import { DNumberOfSecondsPerDay as DAY } from "../../common/durations";
import { EMatchType } from "../../QGameEnum";

const SEASON_PERIOD = 21 * DAY;
/** Long enough to get from a season's last training into the next season. */
const INTO_NEXT_SEASON = 2 * DAY;

/** The fixed dates of a season, as the tables give them. Times are the server's seconds. */
export interface Timetable {
  start: number;
  days: readonly Pick<CZdbLeagueScheduleG1, "CloseDay" | "DraftDay">[];
  windows: readonly Pick<CZdbLeagueScheduleG2, "GameType" | "scrimmage_start" | "scrimmage_end">[];
  offsets?: Pick<CZdbLeague, "LeagueMaintainceTime" | "LeagueSettleTime">;
  /** How long before tip-off a friendly must be arranged. The tip-off is at the window's end. */
  friendlyNotice: number;
}

export type DayMark = keyof Timetable["days"][number];

/**
 * When training next takes place. After the season's last training, looks into the next season only
 * if this one ends with a training day.
 */
export function nextTrainingTime(timetable: Timetable, now: number): number | undefined {
  const { start, days, offsets } = timetable;
  const { LeagueMaintainceTime = 0, LeagueSettleTime = 0 } = offsets ?? {};
  const trainings = days.flatMap((day, index) => {
    const hour = index === days.length - 1 ? LeagueSettleTime : LeagueMaintainceTime;
    return day.CloseDay === 1 ? index * DAY + hour : [];
  });
  const coming = trainings.find((offset) => start + offset > now);
  if (coming !== undefined) return start + coming;
  if (days.at(-1)?.CloseDay !== 1) return undefined;
  return _GetNextSessionStartTime(start, now + INTO_NEXT_SEASON) + trainings[0];
}

/** The start of the season in which a time lies. */
function _GetNextSessionStartTime(start: number, time: number): number {
  return start + SEASON_PERIOD * Math.max(0, Math.floor((time - start) / SEASON_PERIOD));
}

/** The start of the first day that has the mark and begins later than `after`. */
export function nextMarkedDay(timetable: Timetable, mark: DayMark, after: number) {
  const startOf = (index: number) => timetable.start + index * DAY;
  const index = timetable.days.findIndex((day, at) => day[mark] === 1 && startOf(at) > after);
  return index < 0 ? undefined : startOf(index);
}

/** The window in which a friendly can be arranged now, or else the next to open. */
export function friendlyWindow(timetable: Timetable, now: number) {
  return friendlyWindows(timetable).find(({ deadline }) => now <= deadline);
}

/** When a friendly window next opens, or passes its deadline. */
export function nextFriendlyTurn(timetable: Timetable, since: number): number | undefined {
  return friendlyWindows(timetable)
    .flatMap(({ opens, deadline }) => [opens, deadline + 1])
    .find((time) => time > since);
}

function friendlyWindows({ start, windows, friendlyNotice }: Timetable) {
  return windows
    .filter((row) => row.GameType === EMatchType.FRIEND)
    .map((row) => {
      const closes = start + row.scrimmage_end;
      return { opens: start + row.scrimmage_start, closes, deadline: closes - friendlyNotice };
    });
}

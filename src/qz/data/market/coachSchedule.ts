import type { CZdbTrainerDaily } from "../../../zdb/rows";

const DAYS = 18;
/** The level shown for days on which no coaches are on sale. */
const UNREACHED_LEVEL = 18;

/** The best coach level on sale through the season, as runs of days such as "1-4". */
export function coachSchedule(
  rows: readonly Readonly<Partial<CZdbTrainerDaily>>[],
): { days: string; level: number }[] {
  const allDays = Array.from({ length: DAYS }, (_, index) => index + 1);
  const runs: { first: number; last: number; level: number }[] = [];
  for (const day of allDays) {
    const row = rows.findLastIndex((it) =>
      allDays.slice(0, day).every((each) => Reflect.get(it, `Day${each}`)),
    );
    const level = row < 0 ? UNREACHED_LEVEL : row + 1;
    const run = runs.at(-1);
    if (run?.level === level) run.last = day;
    else runs.push({ first: day, last: day, level });
  }
  return runs.map(({ first, last, level }) => ({
    days: first === last ? `${first}` : `${first}-${last}`,
    level,
  }));
}

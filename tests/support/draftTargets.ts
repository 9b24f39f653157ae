import { draft, scout, setTargets } from "../../standin/rookies/draft";
import type { ClubMoment } from "../../standin/world/state";

/** Has the club scout the first prospects of the class, and make them its targets. */
export function targetFirst(at: ClubMoment, count: number): void {
  const ids = draft(at)
    .prospects.slice(0, count)
    .map(({ id }) => id);
  for (const id of ids) scout(at, id);
  setTargets(at, ids);
}

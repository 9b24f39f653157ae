import { allRows, findRow } from "../../content/tables/lib/allRows";
import { EUnlockCondition } from "../../src/qz/QGameEnum";
import { advanceMission } from "../../standin/world/missions";
import { chapterProgress } from "../../standin/world/stages";
import type { ClubMoment } from "../../standin/world/state";

/** Has a new club done what opens each feature. The client learns of it at its next sign-in. */
export function unlockFeatures(at: ClubMoment): void {
  for (const { Unlock_condition, Para1 } of allRows.unlockfunction) {
    const mission = Unlock_condition === EUnlockCondition.Mission && findRow("mission", Para1);
    if (mission) advanceMission(at, mission, Math.max(1, mission.Parameter));
    if (Unlock_condition === EUnlockCondition.Stage) chapterProgress(at).stars[Para1] ||= 1;
  }
}

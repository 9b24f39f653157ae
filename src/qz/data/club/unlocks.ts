import { g_game, TR } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { ETaskState, EUnlockCondition } from "../../QGameEnum";

/** Receives the text that explains a lock. */
export interface LockText {
  desc: string;
}

/**
 * Whether the feature is unlocked. Also true if its row, mission or stage is missing, since nothing
 * could unlock it then.
 */
export function isFeatureUnlocked(featureId: number, out: LockText): boolean {
  if (!g_game.mgr_guide.isEnabled) return true;
  if (g_game.mgr_role_info.create_time < g_game.GetParamVal(ZParameterIndex.TLP_544)) return true;
  const row = g_game.zdb.unlockfunction.GetData(featureId);
  switch (row?.Unlock_condition) {
    case EUnlockCondition.Mission: {
      const mission = g_game.mgr_task.GetTaskDataByTypeAndId(row.Para1);
      if (mission?.state !== ETaskState.NotFinish) return true;
      out.desc = TR(row.Key, mission.GetExplain());
      return false;
    }
    case EUnlockCondition.Stage: {
      const stage = g_game.zdb.challenge_bonus.GetData(row.Para1);
      if (!stage) return true;
      out.desc = TR(row.Key, TR(stage.Key1));
      return g_game.mgr_chapter.ChallengeIsFinish(stage.ID);
    }
    default:
      return true;
  }
}

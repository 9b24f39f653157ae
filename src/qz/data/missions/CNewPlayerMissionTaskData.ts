/*
 * Judges a mission by the finish and claim times that the server reports, without comparing its
 * count with the goal.
 */
import { g_game } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import type { Mission } from "../../../proto/msgprotoclass_qz";
import { EQuest, ETaskState } from "../../QGameEnum";
import { CMissionTaskData } from "./CMissionTaskData";

/** A mission that is done once, and shows a new user around. */
export class CNewPlayerMissionTaskData extends CMissionTaskData {
  override SpecialInspection(): boolean {
    if (this.id !== EQuest.RenameArena && this.id !== EQuest.ChangeLogo) return true;
    const since = g_game.zdb.parameter.GetData(EParameter.IdentityMissionsSince)?.Value ?? 0;
    return g_game.mgr_role_info.create_time >= since;
  }

  protected _Judge({ FinishTime, GetBonusTime }: Mission): ETaskState {
    // Starting from the current state keeps a claimed mission claimed when a later report has 0
    // for both times.
    let { state } = this;
    if (GetBonusTime > 0) state = ETaskState.Finish;
    else if (FinishTime > 0) state = ETaskState.GetBonus;
    // A done mission shows a full count, even if 0 was reported.
    if (state !== ETaskState.NotFinish) this.curr_count = this.GetTotalCount();
    return state;
  }
}

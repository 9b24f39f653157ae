import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { S2CGetCycleTrainingResp } from "../../../proto/msgprotoclass_qz";

/** Reloads cycle training. `MgrTraining` itself reloads only daily training. */
export class MgrPlayerTraining implements DataManager<EnumCommandId.GetTraining> {
  ReqData(): DataRequest<EnumCommandId.GetTraining> {
    const TeamId = g_game.mgr_role_info.role_id;
    return { sendCmd: EnumCommandId.GetTraining, sendMsg: { TeamId } };
  }

  UpdateFromMessage(reply: S2CGetCycleTrainingResp): void {
    this.InitFromMsg(reply);
  }

  /** Applies the reply, which also contains the end of the supporter membership. */
  InitFromMsg(reply: S2CGetCycleTrainingResp): void {
    g_game.mgr_training.HandleTrainingInfo(undefined, reply);
  }
}

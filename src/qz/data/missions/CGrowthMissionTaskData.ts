import type { Mission } from "../../../proto/msgprotoclass_qz";
import { EGrowthTaskSerial, ETaskState } from "../../QGameEnum";
import { CMissionTaskData, KEYS_PER_SERIAL } from "./CMissionTaskData";

/** Series without partial progress: a goal is reached or not, so its count is at most 1. */
const YES_OR_NO_SERIES = [EGrowthTaskSerial.Overall, EGrowthTaskSerial.Checkpoints];

/** One step of a series of ever higher goals. */
export class CGrowthMissionTaskData extends CMissionTaskData {
  static GetGroupKeyBySerial(serial: EGrowthTaskSerial): string {
    return String(KEYS_PER_SERIAL * serial);
  }

  override GetGroupKey(): string {
    return CGrowthMissionTaskData.GetGroupKeyBySerial(this.GetSerial());
  }

  override CanTrySendFinish(): boolean {
    return this.state !== ETaskState.Finish;
  }

  /** Called on the game event of the series. Returns whether it counts for this mission. */
  IsFinishConditionReachingStandard(): boolean {
    return true;
  }

  protected _Judge({ GetBonusTime }: Mission): ETaskState {
    if (YES_OR_NO_SERIES.includes(this.GetSerial())) this.curr_count = Math.min(this.curr_count, 1);
    return this._StateByCount(GetBonusTime > 0);
  }
}

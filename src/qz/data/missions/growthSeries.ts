// The series of growth missions. Most give the second parameter a meaning of their own.
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game, type TextArgument } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { S2CFinishMissionResp } from "../../../proto/msgprotoclass_qz";
import { ETaskState } from "../../QGameEnum";
import { HUNDREDTHS } from "../players/attributes";
import { CGrowthMissionTaskData } from "./CGrowthMissionTaskData";

const FOUR_STAR_POTENTIAL = 30;
const POTENTIAL_PER_STAR = 10;

/** Beat the chapter stage that the second parameter names. */
export class CCheckpointsGrowthTaskData extends CGrowthMissionTaskData {
  override IsFinishConditionReachingStandard(): boolean {
    return g_game.mgr_chapter.ChallengeIsFinish(this.GetParam2());
  }

  protected override _TextArguments(): TextArgument[] {
    const stage = g_game.zdb.challenge_bonus.GetData(this.GetParam2());
    const chapter = stage && g_game.zdb.challenge_group.GetData(stage.Para4);
    return [this._Text(chapter?.Name ?? "", []), this._Text(stage?.Key1 ?? "", [])];
  }
}

/** Obtain players whose potential is at least the second parameter. */
export class CGetPlayerGrowthTaskData extends CGrowthMissionTaskData {
  override IsFinishConditionReachingStandard(): boolean {
    return false;
  }

  IsParamOverPotentail(potential: number): boolean {
    return this.GetParam2() <= potential;
  }

  /** Divides only once, at the end, so that rounding errors add no decimals to the stars. */
  protected override _TextArguments(): TextArgument[] {
    const points = this.GetParam2() - FOUR_STAR_POTENTIAL + 4 * POTENTIAL_PER_STAR;
    return [this.GetParam1(), points / POTENTIAL_PER_STAR];
  }
}

/** A mission to raise the club's strength to the second parameter, which is in hundredths. */
export class COverallGrowthTaskData extends CGrowthMissionTaskData {
  override IsFinishConditionReachingStandard(): boolean {
    return this.state === ETaskState.NotFinish && g_game.mgr_roster.GetTeamOverall() >= this._goal;
  }

  protected override _TextArguments(): TextArgument[] {
    return [this._goal];
  }

  /** The strength to reach, in points. Divided, as 5730 times 0.01 is a little more than 57.3. */
  private get _goal(): number {
    return this.GetParam2() / HUNDREDTHS;
  }
}

export class CCommercialActivitiesGrowthTaskData extends CGrowthMissionTaskData {}

/**
 * Place bids. Reports them together once no other request is unanswered, so that the next bid needn't
 * wait.
 */
export class CBidPriceGrowthTaskData
  extends CGrowthMissionTaskData
  implements DataManager<EnumCommandId.FinishMission>
{
  private _reported = 0;

  ReqData(): DataRequest<EnumCommandId.FinishMission> | undefined {
    this._reported = this.unanswered;
    if (this._reported === 0) return undefined;
    return {
      sendCmd: EnumCommandId.FinishMission,
      sendMsg: { Id: this.id, FinishCount: this._reported },
    };
  }

  UpdateFromMessage({ Mission }: S2CFinishMissionResp): void {
    this.unanswered -= this._reported;
    g_game.mgr_task.UpdateMissionTaskData([Mission]);
    // The club may have bid again meanwhile. Waits a frame, as polls during a reply are ignored.
    g_game.timer.FrameOnce(1, this, () => g_game.mgr_schedule.moments.Poll(this));
  }
}

import { g_game } from "../../../game/globals";
import { valuesOf } from "../../../proto/message";
import type { Achievement } from "../../../proto/msgprotoclass_qz";
import { CZdbMissionAchievement } from "../../../zdb/rows";
import { CBonusGroup } from "../../common/QBonusGroup";
import { ETaskState, ETaskType } from "../../QGameEnum";
import { CTaskData, ETaskShow } from "./CTaskData";

/** One tier of an achievement. The tiers of a group share one count. */
export class CAchievementTaskData extends CTaskData<CZdbMissionAchievement> {
  constructor(id: number) {
    super(id);
    this._bonus_group = CBonusGroup.NewBonusGroup(this.GetMoney(), this.GetDiamond());
  }

  protected get row(): CZdbMissionAchievement {
    return g_game.zdb.mission_achievement.GetData(this.id) ?? new CZdbMissionAchievement();
  }

  /** Applies the record of the tier's whole group. A tier that was once reached stays reached. */
  UpdateData(record: Achievement, isInitialLoad = true): void {
    this.curr_count = record.FinishCount;
    const reported = this._StateByCount(valuesOf(record.ObjN32Array).includes(this.id));
    this._SetState(Math.max(this.state, reported), isInitialLoad);
  }

  GetTaskType(): ETaskType {
    return ETaskType.Achievement;
  }

  GetGroup(): number {
    return this.row.Group;
  }

  GetGroupKey(): string {
    return String(this.GetGroup());
  }

  GetProgress(): number {
    return this.row.Progress;
  }

  GetMoney(): number {
    return this.row.Money;
  }

  GetDiamond(): number {
    return this.row.Diamond;
  }

  GetUnlocked(): number {
    return this.row.Unlock_condition;
  }

  GetUnlockedPara(): number {
    return this.row.Unlock_para;
  }

  override GetExplain(): string {
    return this._Text(this.GetExplainKey(), [g_game.tools.FormatNumber(this.GetTotalCount())]);
  }

  /** Whether to list the tier. The group's last one stays listed even once claimed, as a trophy. */
  override IsShow(): boolean {
    if (this.GetShow() !== ETaskShow.UntilClaimed) return false;
    return this.state !== ETaskState.Finish || this.IsLastOne();
  }

  /** The tier's place in its group, from 1. */
  GetRankInGroup(): number {
    const group = this.GetGroup();
    const earlier = g_game.zdb.mission_achievement.rows.slice(0, this.id);
    return 1 + earlier.filter((row) => row.Group === group && row.Id < this.id).length;
  }

  IsLastOne(): boolean {
    const group = this.GetGroup();
    const { rows } = g_game.zdb.mission_achievement;
    return !rows.some((row) => row.Group === group && row.Id > this.id);
  }
}

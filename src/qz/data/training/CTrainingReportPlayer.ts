/*
 * Wraps one player's entry of a report and prepares it for display. The constructor joins the
 * entry's parallel lists into attribute objects, which the filter and the validity check then use,
 * while the remaining getters convert raw seconds and hundredths or look up texts and colours.
 */
import { g_game, TR } from "../../../game/globals";
import { valuesOf } from "../../../proto/message";
import type { PlayerTrainingReport } from "../../../proto/msgprotoclass_qz";
import { sumOf } from "../../../utils/numbers";
import { QColorRGBA } from "../../../utils/QColorRGBA";
import { SECONDS_PER_MINUTE } from "../../common/durations";
import { GetPostionShortening } from "../../common/positions";
import { type EPostion, ETrainingReportType } from "../../QGameEnum";
import { HUNDREDTHS } from "../players/attributes";
import { CTrainingAttribute } from "./CTrainingAttribute";

export function isCycleReport(type: ETrainingReportType): boolean {
  return (
    type === ETrainingReportType.FREE_VIDEO_TRAIN || type === ETrainingReportType.PAID_VIDEO_TRAIN
  );
}

/** One player's line in a training report. */
export class CTrainingReportPlayer {
  private readonly _attributes: readonly CTrainingAttribute[];

  constructor(
    private readonly _line: PlayerTrainingReport,
    private readonly _report_type: ETrainingReportType,
  ) {
    const before = valuesOf(_line.OldValueList.ObjN32Array);
    const after = valuesOf(_line.NewValueList.ObjN32Array);
    // The three lists belong together by position, and a missing value counts as 0. Each attribute
    // decides here, from the club's best league at this moment, whether it may be seen; later
    // progress doesn't change lines already built.
    this._attributes = valuesOf(_line.AttributeList.ObjN32Array).map(
      (id, index) => new CTrainingAttribute(id, before[index] ?? 0, after[index] ?? 0),
    );
  }

  GetPlayerId(): string {
    return this._line.Id;
  }

  GetAge(): number {
    return this._line.Age;
  }

  /** The subject's id. */
  GetTrainingType(): number {
    return this._line.TrainingType;
  }

  GetReportType(): ETrainingReportType {
    return this._report_type;
  }

  GetPos(): EPostion {
    return this._line.Pos;
  }

  GetStrAge(): string {
    return `${TR("common_player_age")} ${this._line.Age}`;
  }

  GetDisplayName(): string {
    return g_game.tools.GetPlayerDisplayName(this._line.Name, this._line.Id);
  }

  GetStrPos(): string {
    return GetPostionShortening(this._line.Pos);
  }

  GetPeriodizationTimeByMinutes(): number {
    return Math.floor(this._line.ValidTime / SECONDS_PER_MINUTE);
  }

  GetStrColorOfPeriodizationTime(): string | undefined {
    const minutes = this.GetPeriodizationTimeByMinutes();
    // The first row whose limit isn't below the minutes wins, so the rows must be in ascending
    // order. With limits of 30 and 60, for instance, 45 minutes takes the row of 60. Beyond the
    // last limit there is no colour.
    const band = g_game.zdb.training_cyclesubjecttime.rows.find((row) => row.Toplimit >= minutes);
    return band && QColorRGBA.newColorByRGBStr(band.Color).hexColorStr();
  }

  IsPeriodizationTraining(): boolean {
    return isCycleReport(this._report_type);
  }

  GetOldKeyAttr(): number {
    return Math.floor(this._line.OldKeyAttr / HUNDREDTHS);
  }

  GetNewKeyAttr(): number {
    return Math.floor(this._line.NewKeyAttr / HUNDREDTHS);
  }

  GetTblTrainingAttribute(): readonly CTrainingAttribute[] {
    return this._attributes;
  }

  /** The attributes that the club may see, and whose value in whole points has changed. */
  GetValidTrainingAttribute(): CTrainingAttribute[] {
    return this._attributes.filter((it) => it.IsValid() && it.GetIncrement() !== 0);
  }

  /** Whether to show the line. Its player must be in the club, and a daily line must be a gain. */
  IsValid(): boolean {
    if (!g_game.mgr_roster.FindPlayerData(this._line.Id)) return false;
    if (this._report_type !== ETrainingReportType.USUALLY_TRAIN) return true;
    // Losses offset gains: +2 and -1 make 1, so the line shows, but +1 and -1 make 0 and hide it.
    // Only visible attributes count, in whole points.
    return sumOf(this.GetValidTrainingAttribute(), (it) => it.GetIncrement()) > 0;
  }
}

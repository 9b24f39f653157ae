/*
 * Turns one report message into lines grouped by subject and answers the questions a report list
 * asks: type, period, title, whether it can be received and whether it is worth showing. Grouping
 * happens once, in the constructor; the other methods read either those groups or the raw message.
 * Validity is worked out afresh on each call, because it depends on the roster.
 */
import { TR } from "../../../game/globals";
import type { TrainingReport } from "../../../proto/msgprotoclass_qz";
import { ETrainingReportType } from "../../QGameEnum";
import { CTrainingReportPlayer, isCycleReport } from "./CTrainingReportPlayer";
import { REPORT_WAITING } from "./cycleRules";

const DEFAULT_TITLE_BAND = "ui/basic/bg_title_b.png";
const TITLE_BANDS: Partial<Record<ETrainingReportType, string>> = {
  [ETrainingReportType.FREE_VIDEO_TRAIN]: "ui/basic/bg_title_p.png",
  [ETrainingReportType.PAID_VIDEO_TRAIN]: "ui/basic/bg_title_y.png",
};

/** What one daily collection, training day, birthday or business activity did to the players. */
export class CTrainingReport {
  private readonly _lines_by_subject = new Map<number, CTrainingReportPlayer[]>();

  constructor(private readonly _report: TrainingReport) {
    // Sorting works in place, so it is done on a copy to leave the message's own array in its
    // order. The Map keeps insertion order, so sorted lines produce ascending groups.
    const lines = [..._report.PlayerTrainingReportArray];
    for (const line of lines.sort((a, b) => a.TrainingType - b.TrainingType)) {
      const group = this._lines_by_subject.get(line.TrainingType) ?? [];
      group.push(new CTrainingReportPlayer(line, _report.ReportType));
      this._lines_by_subject.set(line.TrainingType, group);
    }
  }

  GetType(): ETrainingReportType {
    return this._report.ReportType;
  }

  GetReportTime(): number {
    return this._report.ReportTime;
  }

  GetStartDay(): number {
    return this._report.StartDay;
  }

  GetEndDay(): number {
    return this._report.EndDay;
  }

  /**
   * Counts all lines of the message, including those that their own validity check would hide.
   */
  GetTrainingNumberOfPlayer(): number {
    return this._report.PlayerTrainingReportArray.length;
  }

  /** The lines by subject, in ascending order of the subjects. */
  GetTblPlayerReport(): ReadonlyMap<number, readonly CTrainingReportPlayer[]> {
    return this._lines_by_subject;
  }

  IsCanReceive(): boolean {
    return this._report.ReceiveStatus === REPORT_WAITING;
  }

  IsDaily(): boolean {
    return this.GetType() === ETrainingReportType.USUALLY_TRAIN;
  }

  /** The picture behind the report's title. */
  GetTypeColor(): string {
    return TITLE_BANDS[this.GetType()] ?? DEFAULT_TITLE_BAND;
  }

  GetTypeStr(): string {
    const type = this.GetType();
    if (isCycleReport(type)) return TR("training_report_type_video");
    const isPractice = this.IsDaily() || type === ETrainingReportType.BusinessActivity;
    return TR(isPractice ? "training_report_type_daily" : "player_training_skill_reduce");
  }

  IsValid(): boolean {
    // One valid line is enough; a report without lines is never valid.
    return [...this._lines_by_subject.values()].flat().some((line) => line.IsValid());
  }
}

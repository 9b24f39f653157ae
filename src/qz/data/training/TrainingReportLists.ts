import { g_game } from "../../../game/globals";
import type { TrainingReport } from "../../../proto/msgprotoclass_qz";
import { sumOf } from "../../../utils/numbers";
import { ETrainingReportType } from "../../QGameEnum";
import { CTrainingReport } from "./CTrainingReport";
import { type CTrainingReportPlayer, isCycleReport } from "./CTrainingReportPlayer";

const MAX_DAILY_REPORTS = 10;

/** The reports that the training manager keeps, and the gains that they tell of. */
export abstract class TrainingReportLists {
  is_can_receive_cyc_training = false;

  /** Newest first. */
  private _arr_daily_training_report: CTrainingReport[] = [];
  /** All but the daily ones. */
  private _arr_training_report: CTrainingReport[] = [];
  /** The latest gains, which the result window shows. */
  private _arr_usually_training_player_report: CTrainingReport[] = [];
  /** The main attribute of each cycle subject, by the subject's place in the table, from 1. */
  private _map_main_attribute_cyc = new Map<number, number>();

  InitZdb(): void {
    const { rows } = g_game.zdb.training_cyclesubject;
    this._map_main_attribute_cyc = new Map(rows.map((row, index) => [index + 1, row.Skill1]));
  }

  UpdateTrainingReport(reports: readonly TrainingReport[]): void {
    this._arr_training_report = recordsOf(reports);
    this.is_can_receive_cyc_training = this._arr_training_report.some(isUncollected);
  }

  AddTrainingReport(report: TrainingReport): void {
    this._arr_training_report.push(new CTrainingReport(report));
  }

  UpdateDailyTrainingReport(reports: readonly TrainingReport[]): void {
    this._arr_daily_training_report = SortDailyTrainingReportInLocal(recordsOf(reports));
  }

  AddDailyTrainingReport(report: TrainingReport): void {
    const kept = this._arr_daily_training_report.slice(0, MAX_DAILY_REPORTS - 1);
    this._arr_daily_training_report = SortDailyTrainingReportInLocal([
      ...kept,
      new CTrainingReport(report),
    ]);
  }

  /**
   * Adds the reports that are newer than all held ones, and stores them as the latest gains: the
   * user hasn't seen them yet.
   */
  DealNewDailyTrainingReport(reports: readonly TrainingReport[]): void {
    const newestHeld = this._arr_daily_training_report.at(0)?.GetReportTime() ?? 0;
    const unseen = reports
      .filter((report) => report.ReportTime > newestHeld)
      .sort((a, b) => b.ReportTime - a.ReportTime);
    for (const report of unseen) this.AddDailyTrainingReport(report);
    if (unseen.length > 0) this.UpdateUsuallyTrainingPlayerReport(unseen);
  }

  IsCanReceiveCycTraining(): boolean {
    return this.is_can_receive_cyc_training;
  }

  /** 0 without a report of cycle training. */
  GetLastCycleTrainTime(): number {
    const cycles = this._arr_training_report.filter((report) => isCycleReport(report.GetType()));
    return Math.max(0, ...cycles.map((report) => report.GetReportTime()));
  }

  GetTblNoReceiveCycTrainingPlayerReport(): CTrainingReportPlayer[] {
    return this._arr_training_report
      .filter(isUncollected)
      .flatMap((report) => this.GetTrainingPlayerReportListInReportTbl(report));
  }

  /** The points in main attributes that wait to be collected from cycle training. */
  GetNowCycIncreasedAttribute(): number {
    if (!this.is_can_receive_cyc_training) return 0;
    return sumOf(this.GetTblNoReceiveCycTrainingPlayerReport(), (line) =>
      this.GetIncrementMainAttributeInReportPlayer(line),
    );
  }

  GetIncrementMainAttributeInReportPlayer(line: CTrainingReportPlayer): number {
    const main = line
      .GetValidTrainingAttribute()
      .find((it) => this.IsMainAttributeIdInCyc(line.GetTrainingType(), it.GetAttributeId()));
    return main?.GetIncrement() ?? 0;
  }

  IsMainAttributeIdInCyc(subject: number, attribute: number): boolean {
    return this._map_main_attribute_cyc.get(subject) === attribute;
  }

  /** The valid lines of a report. */
  GetTrainingPlayerReportListInReportTbl(report: CTrainingReport): CTrainingReportPlayer[] {
    return [...report.GetTblPlayerReport().values()].flat().filter((line) => line.IsValid());
  }

  /** What the report tab lists, newest first. Gains appear there once they are collected. */
  GetTrainingReportList(): CTrainingReport[] {
    const others = this._arr_training_report.filter((it) => !it.IsCanReceive() && !it.IsDaily());
    const daily = this._arr_daily_training_report.filter((report) => report.IsValid());
    return SortDailyTrainingReportInLocal([...others, ...daily.slice(0, MAX_DAILY_REPORTS)]);
  }

  GetIsHaveTrainingReport(): boolean {
    return this.GetTrainingReportList().length > 0;
  }

  UpdateUsuallyTrainingPlayerReport(reports: readonly TrainingReport[]): void {
    this._arr_usually_training_player_report = recordsOf(reports);
  }

  InitUsuallyTrainingPlayerReport(): void {
    this._arr_usually_training_player_report = [];
  }

  GetUsuallyTrainingPlayerReportList(): CTrainingReportPlayer[] {
    return this._arr_usually_training_player_report.flatMap((report) =>
      this.GetTrainingPlayerReportListInReportTbl(report),
    );
  }

  /** Brings each player's lines together, his daily one last. */
  SortTrainingPlayerReportList(lines: readonly CTrainingReportPlayer[]): CTrainingReportPlayer[] {
    const players = lines.map((line) => line.GetPlayerId());
    const place = (line: CTrainingReportPlayer) => players.indexOf(line.GetPlayerId());
    const isDaily = (line: CTrainingReportPlayer) =>
      Number(line.GetReportType() === ETrainingReportType.USUALLY_TRAIN);
    return [...lines].sort((a, b) => place(a) - place(b) || isDaily(a) - isDaily(b));
  }

  /** The lines of the latest gains, as the result window shows them. */
  GetTblUsuallyTrainingPlayerReport(): CTrainingReportPlayer[] {
    return this.SortTrainingPlayerReportList(this.GetUsuallyTrainingPlayerReportList());
  }

  /** Stores the reports as the latest gains, and adds each to the list of its kind. */
  protected _FileGains(reports: readonly TrainingReport[]): void {
    this.UpdateUsuallyTrainingPlayerReport(reports);
    for (const report of reports) {
      const isDaily = report.ReportType === ETrainingReportType.USUALLY_TRAIN;
      if (isDaily) this.AddDailyTrainingReport(report);
      else this.AddTrainingReport(report);
    }
  }
}

function recordsOf(reports: readonly TrainingReport[]): CTrainingReport[] {
  return reports.map((report) => new CTrainingReport(report));
}

function SortDailyTrainingReportInLocal(reports: CTrainingReport[]): CTrainingReport[] {
  return reports.sort((a, b) => b.GetReportTime() - a.GetReportTime());
}

function isUncollected(report: CTrainingReport): boolean {
  return report.IsCanReceive() && !report.IsDaily();
}

import { g_game } from "../../../game/globals";
import type { CycleTrainingSet } from "../../../proto/msgprotoclass_qz";
import { PERCENT } from "../../../utils/numbers";
import type { RowOf, TableName } from "../../../zdb/catalogue";
import type { ZdbAccessor } from "../../../zdb/ZdbAccessor";
import { HUNDREDTHS } from "../players/attributes";
import type { CPlayerData } from "../players/CPlayerData";
import { ECycleSeatType } from "./cycleRules";
import {
  cycleDrill,
  type Drill,
  dailyDrill,
  type Trainee,
  type TrainingFactors,
  TrainingFormula,
} from "./TrainingFormula";

export const NO_SUBJECT = 0;
const DEFAULT_CYCLE_SUBJECT = 1;
/** The end time of stalled training. It sorts before that of a player without any training. */
const STALLED_END_TIME = 9_999_999_998;

/** Where a player's training stands. For a fit player without a subject, all are undefined. */
export interface TrainingTimeInfo {
  increased_attribute_value?: number;
  /** How long the current point takes in all, in seconds. */
  cur_level_need_time?: number;
  /** When that point is reached. */
  end_time?: number;
}

export type SubjectRow = RowOf<"training_subject" | "training_cyclesubject">;

const STALLED: Readonly<TrainingTimeInfo> = {
  increased_attribute_value: 0,
  end_time: STALLED_END_TIME,
};

function table<Name extends TableName>(name: Name) {
  return g_game.zdb[name] as ZdbAccessor<RowOf<Name>>;
}

const formula = new TrainingFormula({
  rows: (name) => table(name).rows,
  row: (name, id) => table(name).GetData(id),
  parameter: (id) => g_game.GetParamVal(id),
});

/** A roster player's training: his daily subject, his cycle seat and their effects. */
export class CTrainingPlayer {
  /** The cycle subject. */
  train_subject = DEFAULT_CYCLE_SUBJECT;
  /** The cycle seat, from 1; 0 without one. */
  training_set_index = 0;
  private _training_type = ECycleSeatType.None;
  private _daily_subject = NO_SUBJECT;

  constructor(private readonly _player: CPlayerData) {}

  GetTeamPlayer(): CPlayerData {
    return this._player;
  }

  /** The daily subject. */
  GetLastTrainingSubJect(): number {
    return this._daily_subject;
  }

  UpdateSubjectByUsually(subject: number): void {
    this._daily_subject = subject;
  }

  GetSubject(): number {
    return this.train_subject;
  }

  GetTrainingType(): ECycleSeatType {
    return this._training_type;
  }

  GetTrainingSetIndex(): number {
    return this.training_set_index;
  }

  UpdateCycTraining(seat?: Pick<CycleTrainingSet, "Subject" | "Type" | "DisIndex">): void {
    this.train_subject = seat?.Subject ?? DEFAULT_CYCLE_SUBJECT;
    this._training_type = seat?.Type ?? ECycleSeatType.None;
    this.training_set_index = seat?.DisIndex ?? 0;
  }

  /** The rating that the daily subject raises, in hundredths. */
  GetCurAttibuteValueByLastTrainingSubJect(): number {
    const row = this._DailyRow();
    return row ? this._Current(row.TrainingAbility) : 0;
  }

  GetDailyTrainingPrejectIconName(large = false): string {
    return iconOf(this._DailyRow(), large);
  }

  GetDailyTrainingPrejectKeyName(): string {
    return this._DailyRow()?.Name ?? "";
  }

  GetDailyTrainingPrejectKeyDesc(): string {
    return this._DailyRow()?.TrainingDesc ?? "";
  }

  GetDailyTrainingPrejectSkill(): number {
    return this._DailyRow()?.Skill1 ?? 0;
  }

  GetCycTrainingPrejectIconName(): string {
    return iconOf(this._CycleRow());
  }

  GetCycTrainingPrejectKeyName(): string {
    return this._CycleRow()?.Name ?? "";
  }

  GetCycTrainingPrejectKeyDesc(): string {
    return this._CycleRow()?.TrainingDesc ?? "";
  }

  GetCycTrainingPrejectSkill(): number {
    return this._CycleRow()?.Skill1 ?? 0;
  }

  /** How far the training has come, worked out from the player's values when it began. */
  GetIncreasedAttributeValueAndCurLevelNeedTimeAndEndTime(
    subject: number,
    daily: boolean,
  ): TrainingTimeInfo {
    if (this._player.IsInjure()) return STALLED;
    const row = subjectRow(subject, daily);
    if (!row) return {};
    const now = g_game.GetServerTime();
    const elapsed = now - (Number(this._player.trainingStartTime) || now);
    const progress = formula.Progress(drillOf(row), this._AtStart(row, daily), elapsed);
    if (!progress) return STALLED;
    return {
      increased_attribute_value: progress.gained,
      cur_level_need_time: progress.pointTime,
      end_time: now + progress.timeLeft,
    };
  }

  /** How effective a subject is for the player as he is today. */
  GetTrainingEffectLv(subject: number, daily: boolean): number {
    const row = subjectRow(subject, daily);
    if (!row) return this.GetProjectEffLevel(undefined);
    const today = this._Today(row, daily);
    const value = HUNDREDTHS * Math.floor(today.value / HUNDREDTHS);
    const preview = formula.Progress(drillOf(row), { ...today, value }, 0);
    return this.GetProjectEffLevel(preview?.pointTime);
  }

  GetProjectEffLevel(pointTime: number | undefined): number {
    return formula.EffectLevel(pointTime);
  }

  GetTrainingEffectSpriteName(subject: number, daily: boolean): string {
    return `ui/basic/icon_eff0${this.GetTrainingEffectLv(subject, daily)}.png`;
  }

  GetDailyLastTrainingEffectSpriteName(): string {
    return this.GetTrainingEffectSpriteName(this._daily_subject, true);
  }

  GetCycLastTrainingEffectSpriteName(): string {
    return this.GetTrainingEffectSpriteName(this.train_subject, false);
  }

  /** The daily subject that does least for him, or the first of several; -1 without subjects. */
  GetMinEffectUsuallyTrainingSubject(): number {
    const { rows } = g_game.zdb.training_subject;
    const levels = rows.map(({ Id }) => this.GetTrainingEffectLv(Id, true));
    return rows[levels.indexOf(Math.min(...levels))]?.Id ?? -1;
  }

  GetProjectEff(subject: number, daily: boolean): TrainingFactors {
    const row = subjectRow(subject, daily);
    if (!row) return { eff_value: 0, height: 0, Bmi: 0, age: 0, league: 0, potential: 0 };
    return formula.Factors(drillOf(row), this._Today(row, daily));
  }

  GetTrainingEffectDesc(subject: number, daily: boolean): string {
    const row = subjectRow(subject, daily);
    if (!row) return "";
    const { playerAge, playerBmi, playerHeight } = this._player;
    const { height, Bmi, age, league, potential } = this.GetProjectEff(subject, daily);
    return g_game.tools.GetTrainingProjectEffectDesc(
      { Age: playerAge, BMI: playerBmi, Height: playerHeight },
      this.GetTrainingEffectLv(subject, daily),
      height,
      Bmi,
      age,
      league,
      // In percent, as the others are.
      Math.round(PERCENT * potential),
      this._GetLeagueLevel(row, daily),
    );
  }

  GetRecommendSubject(): number {
    return this.GetRecommendSubjectList().at(0)?.project ?? NO_SUBJECT;
  }

  /**
   * The daily subjects that the club has unlocked, the most effective first. Of equally effective
   * ones, the one with the higher id comes first.
   */
  GetRecommendSubjectList(): { project: number; effect: number }[] {
    const bestLeague = g_game.mgr_role_info.GetHistoryMaxLeagueLevel();
    return g_game.zdb.training_subject.rows
      .filter((row) => row.TrainingLevel <= bestLeague)
      .map(({ Id }) => ({ project: Id, effect: this.GetProjectEff(Id, true).eff_value }))
      .sort((a, b) => b.effect - a.effect || b.project - a.project);
  }

  /**
   * The league level that sets the training limit: that of the subject's coach or, without one, the
   * club's. Daily training in progress keeps the level with which it began.
   */
  private _GetLeagueLevel(row: SubjectRow, daily: boolean): number {
    const { lastDailyTrainingType, trainingLevel } = this._player;
    if (daily && row.Id === lastDailyTrainingType && trainingLevel !== 0) return trainingLevel;
    return g_game.mgr_training.GetTrainingLeagueLevel(row.Id, daily);
  }

  private _Today(row: SubjectRow, daily: boolean): Trainee {
    return {
      height: this._player.playerHeight,
      bmi: this._player.playerBmi,
      age: this._player.playerAge,
      value: this._Current(row.Skill1),
      ability: this._Current(row.TrainingAbility),
      potential: this._Current(row.TrainingPotential),
      leagueLevel: this._GetLeagueLevel(row, daily),
    };
  }

  private _AtStart(row: SubjectRow, daily: boolean): Trainee {
    return {
      height: this._player.trainingHeight,
      bmi: this._player.trainingBmi,
      age: this._player.trainingAge,
      value: this._player.GetTrainingStartAttributeValue(row.Skill1),
      ability: this._player.GetTrainingtPotential(row.TrainingAbility),
      potential: this._player.GetTrainingtPotentialMax(row.TrainingPotential),
      leagueLevel: this._GetLeagueLevel(row, daily),
    };
  }

  private _Current(attribute: number): number {
    return this._player.GetValueById(attribute, this._player.playerAttr);
  }

  private _DailyRow(): SubjectRow | undefined {
    return subjectRow(this._daily_subject, true);
  }

  private _CycleRow(): SubjectRow | undefined {
    return subjectRow(this.train_subject, false);
  }
}

export function subjectRow(subject: number, daily: boolean): SubjectRow | undefined {
  if (subject === NO_SUBJECT) return undefined;
  return g_game.zdb[daily ? "training_subject" : "training_cyclesubject"].GetData(subject);
}

function drillOf(row: SubjectRow): Drill {
  return "TrainingSpeed7" in row ? cycleDrill(row) : dailyDrill(row);
}

export function iconOf(row: SubjectRow | undefined, large = false): string {
  return row ? `ui/training/icons/${row.TrainingIcon}${large ? "_b" : ""}.png` : "";
}

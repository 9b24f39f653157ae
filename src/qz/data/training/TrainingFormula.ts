import { EParameter } from "../../../parameter_def";
import { PERCENT } from "../../../utils/numbers";
import type { RowOf, TableName } from "../../../zdb/catalogue";
import { columnNumbers } from "../../../zdb/ZdbData";
import { HUNDREDTHS } from "../players/attributes";

const BUILD_COLUMNS = columnNumbers(10);
const MAX_PERCENT_OF_POTENTIAL = 150;
/** A potential up to this value counts as unrated. One of the assumed values below replaces it. */
const UNRATED_POTENTIAL = 100;
const ASSUMED_POTENTIAL_FOR_TIME = 3000;
const ASSUMED_POTENTIAL_FOR_FACTORS = 300;
const LOWEST_EFFECT = 1;

/** Where the formula finds its numbers. */
export interface TrainingTables {
  rows<Name extends TableName>(table: Name): readonly Readonly<RowOf<Name>>[];
  row<Name extends TableName>(table: Name, id: number): Readonly<RowOf<Name>> | undefined;
  parameter(id: EParameter): number;
}

/** The values of a daily or cycle subject that the formula needs. */
export interface Drill {
  attribute: number;
  /** In percent, like `multiplier`. */
  speed: number;
  multiplier: number;
}

/** A player at the start of a drill. All but height, age and league level are hundredths. */
export interface Trainee {
  height: number;
  bmi: number;
  age: number;
  /** The value of the attribute that the drill raises. */
  value: number;
  ability: number;
  potential: number;
  leagueLevel: number;
}

export interface DrillProgress {
  /** Whole points that wait to be collected. */
  gained: number;
  /** How long the current point takes in all, in seconds. */
  pointTime: number;
  /** The seconds until the current point is reached. */
  timeLeft: number;
}

/**
 * All are percentages, except `potential` (a plain factor) and `eff_value` (the product of all
 * others).
 */
export interface TrainingFactors {
  eff_value: number;
  height: number;
  Bmi: number;
  age: number;
  league: number;
  potential: number;
}

/**
 * How long training takes. The server grants the points by the same arithmetic, so the order of
 * the operations must stay as it is: another order may round up to another second.
 */
export class TrainingFormula {
  constructor(private readonly _tables: TrainingTables) {}

  GetHeightFactor(height: number, attribute: number): number {
    const row = this._tables.rows("training_factor_height").find((it) => it.HeightMS === height);
    return this._BuildFactor(row, attribute);
  }

  GetBmiFactor(wholeBmi: number, attribute: number): number {
    const row = this._tables.rows("training_factor_bmi").find((it) => it.BMI === wholeBmi);
    return this._BuildFactor(row, attribute);
  }

  GetAgeFactor(age: number): number {
    return this._SpeedOf(this._tables.rows("training_factor_age").find((it) => it.Age === age));
  }

  GetLeagueFactor(points: number, leagueLevel: number): number {
    const cap = this._tables.row("league_list", leagueLevel)?.TrainingMax;
    if (!cap) return this._SpeedOf(undefined);
    const percentOfCap = Math.floor((points / cap) * PERCENT);
    return this._SpeedOf(this._tables.row("training_factor_league", percentOfCap));
  }

  /** The progress after `elapsed` seconds; undefined if the tables allow none in this drill. */
  Progress(drill: Drill, trainee: Trainee, elapsed: number): DrillProgress | undefined {
    const weight = this._Weight(drill, trainee);
    const seconds = (level: number, points: number, share: number) => {
      const league = this.GetLeagueFactor(points, trainee.leagueLevel) / PERCENT;
      return Math.ceil(((this._BaseTime(level) * share) / league) * weight);
    };
    const level = Math.floor(trainee.value / HUNDREDTHS);
    const fraction = trainee.value / HUNDREDTHS - level;
    const maxGain = this._tables.parameter(EParameter.MaxTrainingGain);

    let pointTime = seconds(level, 0.01 * trainee.value, 1);
    let timeLeft = seconds(level, 0.01 * trainee.value, 1 - fraction) - elapsed;
    if (!isDuration(pointTime)) return undefined;
    let gained = 0;
    while (timeLeft <= 0 && gained < maxGain) {
      gained++;
      const next = seconds(level + gained, level + gained, 1);
      if (!isDuration(next)) return { gained, pointTime, timeLeft: 0 };
      pointTime = next;
      timeLeft += next;
    }
    return { gained, pointTime, timeLeft };
  }

  /** How effective the training is: 1 for the slowest, and more for faster training. */
  EffectLevel(pointTime: number | undefined): number {
    if (pointTime === undefined) return LOWEST_EFFECT;
    const position = this._tables
      .rows("training_effect")
      .findLastIndex((band) => band.Lowerlimit < pointTime && pointTime <= band.Toplimit);
    return Math.max(LOWEST_EFFECT, position + 1);
  }

  /**
   * The factors shown to explain a drill's effect. `Progress` rounds the BMI differently, and
   * assumes another value for an unrated potential.
   */
  Factors({ attribute }: Drill, trainee: Trainee): TrainingFactors {
    const height = this.GetHeightFactor(trainee.height, attribute);
    const Bmi = this.GetBmiFactor(Math.floor(trainee.bmi / HUNDREDTHS), attribute);
    const age = this.GetAgeFactor(trainee.age);
    const league = this.GetLeagueFactor(0.01 * trainee.value, trainee.leagueLevel);
    const potential = this._PotentialFactor(trainee, ASSUMED_POTENTIAL_FOR_FACTORS) * 0.01;
    const eff_value = height * Bmi * age * league * potential;
    return { eff_value, height, Bmi, age, league, potential };
  }

  /**
   * The factor by which the drill and the player lengthen or shorten a point's base time. Leaves
   * out the league's factor, which may change with every point.
   */
  private _Weight({ attribute, speed, multiplier }: Drill, trainee: Trainee): number {
    const percentages = [
      this.GetHeightFactor(trainee.height, attribute),
      this.GetBmiFactor(Math.floor(trainee.bmi / HUNDREDTHS + 0.5), attribute),
      this.GetAgeFactor(trainee.age),
      speed,
      this._PotentialFactor(trainee, ASSUMED_POTENTIAL_FOR_TIME),
    ];
    const pace = percentages.reduce((product, percent) => product * (percent / PERCENT), 1);
    return multiplier / PERCENT / pace;
  }

  private _PotentialFactor({ ability, potential }: Trainee, assumed: number): number {
    const cap = potential > UNRATED_POTENTIAL ? potential : assumed;
    const percent = Math.min(MAX_PERCENT_OF_POTENTIAL, Math.floor((ability / cap) * PERCENT));
    return this._SpeedOf(this._tables.row("training_factor_potential", percent));
  }

  private _BaseTime(level: number): number {
    const row =
      this._tables.row("training_factor_level", level) ??
      this._tables.rows("training_factor_level").at(-1);
    return row?.basetime ?? 0;
  }

  private _BuildFactor(
    row: RowOf<"training_factor_height" | "training_factor_bmi"> | undefined,
    attribute: number,
  ): number {
    const column = row && BUILD_COLUMNS.find((n) => row[`Skill${n}`] === attribute);
    return column ? row[`TrainingSpeed${column}`] : this._SpeedOf(undefined);
  }

  private _SpeedOf(row: { TrainingSpeed: number } | undefined): number {
    return row?.TrainingSpeed ?? this._tables.parameter(EParameter.DefaultTrainingSpeed);
  }
}

export function dailyDrill(row: RowOf<"training_subject">): Drill {
  return { attribute: row.Skill1, speed: row.TrainingSpeed1, multiplier: row.multiplier };
}

export function cycleDrill(row: RowOf<"training_cyclesubject">): Drill {
  return { attribute: row.Skill1, speed: row.TrainingSpeed7, multiplier: row.multiplier };
}

function isDuration(seconds: number): boolean {
  return Number.isFinite(seconds) && seconds > 0;
}

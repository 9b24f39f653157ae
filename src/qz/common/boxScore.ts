import { ratio } from "../../utils/numbers";
import { EBoxScoreType } from "../QGameEnum";
import { TimeFrameConverter } from "./durations";

type BoxScoreValue = number | { readonly Value: string | number } | undefined;

/** The raw columns of a box score by `EBoxScoreType`, as the server or a replay holds them. */
export type BoxScoreValues = readonly BoxScoreValue[] | ReadonlyMap<number, BoxScoreValue>;

/** Works out one derived column from the raw ones. */
interface BoxScoreCalc {
  GetBoxScore(values: BoxScoreValues): number | string;
}

class BoxScoreMinutes implements BoxScoreCalc {
  GetBoxScore(values: BoxScoreValues): string {
    return TimeFrameConverter.GetTimeDesc(secondsPlayed(values));
  }
}

class BoxScoreSum implements BoxScoreCalc {
  constructor(
    private readonly _first: EBoxScoreType,
    private readonly _second: EBoxScoreType,
  ) {}

  GetBoxScore(values: BoxScoreValues): number {
    return GetBoxScoreIntValue(this._first, values) + GetBoxScoreIntValue(this._second, values);
  }
}

class BoxScoreRate implements BoxScoreCalc {
  constructor(
    private readonly _attempts: EBoxScoreType,
    private readonly _made: EBoxScoreType,
  ) {}

  GetBoxScore(values: BoxScoreValues): number {
    return this.GetFraction(values) * 100;
  }

  GetFraction(values: BoxScoreValues): number {
    return ratio(
      GetBoxScoreIntValue(this._made, values),
      GetBoxScoreIntValue(this._attempts, values),
    );
  }
}

const DERIVED_COLUMNS = new Map<EBoxScoreType, BoxScoreCalc>([
  [EBoxScoreType.Min, new BoxScoreMinutes()],
  [EBoxScoreType.REB, new BoxScoreSum(EBoxScoreType.OREB, EBoxScoreType.DREB)],
  [EBoxScoreType.FG, new BoxScoreRate(EBoxScoreType.FGA, EBoxScoreType.FGM)],
  [EBoxScoreType.F3PG, new BoxScoreRate(EBoxScoreType.F3PA, EBoxScoreType.F3PM)],
  [EBoxScoreType.FT, new BoxScoreRate(EBoxScoreType.FTA, EBoxScoreType.FTM)],
]);

/** The value of a raw column, or 0 if it is missing or not a number. */
export function GetBoxScoreIntValue(column: number, values: BoxScoreValues): number {
  const entry = "get" in values ? values.get(column) : values[column];
  return Number(typeof entry === "object" ? entry.Value : entry) || 0;
}

/** The value of any column, raw or derived. Shooting rates are in percent. Only `Min` is a text. */
export function GetBoxScoreByType(column: EBoxScoreType.Min, values: BoxScoreValues): string;
export function GetBoxScoreByType(
  column: Exclude<EBoxScoreType, EBoxScoreType.Min>,
  values: BoxScoreValues,
): number;
export function GetBoxScoreByType(column: EBoxScoreType, values: BoxScoreValues): number | string;
export function GetBoxScoreByType(column: EBoxScoreType, values: BoxScoreValues): number | string {
  return DERIVED_COLUMNS.get(column)?.GetBoxScore(values) ?? GetBoxScoreIntValue(column, values);
}

/**
 * The seconds played per match for `Min`, and a fraction for a shooting rate. Undefined for all
 * other columns.
 */
export function GetBoxScoreByTypeAdvantage(
  column: EBoxScoreType,
  values: BoxScoreValues,
  matches = 1,
): number | undefined {
  if (column === EBoxScoreType.Min) return ratio(secondsPlayed(values), matches);
  const calculator = DERIVED_COLUMNS.get(column);
  return calculator instanceof BoxScoreRate ? calculator.GetFraction(values) : undefined;
}

function secondsPlayed(values: BoxScoreValues): number {
  return TimeFrameConverter.ConvertFrameToSecond(
    GetBoxScoreIntValue(EBoxScoreType.FramePlayed, values),
  );
}

import { ratio } from "../../utils/numbers";
import { EBoxScoreType } from "../QGameEnum";
import { TimeFrameConverter } from "./durations";

type BoxScoreValue = number | { readonly Value: string | number } | undefined;

/** The raw columns of a box score by `EBoxScoreType`, as the server or a replay holds them. */
export type BoxScoreValues = readonly BoxScoreValue[] | ReadonlyMap<number, BoxScoreValue>;

const SHOOTING_COLUMNS = new Map([
  [EBoxScoreType.FG, { made: EBoxScoreType.FGM, attempts: EBoxScoreType.FGA }],
  [EBoxScoreType.F3PG, { made: EBoxScoreType.F3PM, attempts: EBoxScoreType.F3PA }],
  [EBoxScoreType.FT, { made: EBoxScoreType.FTM, attempts: EBoxScoreType.FTA }],
]);

/** A raw column; one that is absent or no number is 0. */
export function GetBoxScoreIntValue(column: number, values: BoxScoreValues): number {
  const entry = "get" in values ? values.get(column) : values[column];
  return Number(typeof entry === "object" ? entry.Value : entry) || 0;
}

/** Any column, raw or derived. Shooting is in percent, and `Min` alone is a text. */
export function GetBoxScoreByType(column: EBoxScoreType.Min, values: BoxScoreValues): string;
export function GetBoxScoreByType(
  column: Exclude<EBoxScoreType, EBoxScoreType.Min>,
  values: BoxScoreValues,
): number;
export function GetBoxScoreByType(column: EBoxScoreType, values: BoxScoreValues): number | string;
export function GetBoxScoreByType(column: EBoxScoreType, values: BoxScoreValues): number | string {
  const raw = (rawColumn: EBoxScoreType) => GetBoxScoreIntValue(rawColumn, values);
  if (column === EBoxScoreType.Min) return TimeFrameConverter.GetTimeDesc(secondsPlayed(values));
  if (column === EBoxScoreType.REB) return raw(EBoxScoreType.OREB) + raw(EBoxScoreType.DREB);
  const rate = shootingRate(column, values);
  return rate === undefined ? raw(column) : rate * 100;
}

/** Seconds per match for `Min`, a fraction for the shooting columns, and nothing for the rest. */
export function GetBoxScoreByTypeAdvantage(
  column: EBoxScoreType,
  values: BoxScoreValues,
  matches = 1,
): number | undefined {
  if (column === EBoxScoreType.Min) return ratio(secondsPlayed(values), matches);
  return shootingRate(column, values);
}

function secondsPlayed(values: BoxScoreValues): number {
  return TimeFrameConverter.ConvertFrameToSecond(
    GetBoxScoreIntValue(EBoxScoreType.FramePlayed, values),
  );
}

function shootingRate(column: EBoxScoreType, values: BoxScoreValues): number | undefined {
  const shots = SHOOTING_COLUMNS.get(column);
  if (!shots) return undefined;
  return ratio(
    GetBoxScoreIntValue(shots.made, values),
    GetBoxScoreIntValue(shots.attempts, values),
  );
}

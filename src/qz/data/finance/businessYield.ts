import { ZParameterIndex as Parameter } from "../../../parameter_def";
import { PERCENT, sumOf } from "../../../utils/numbers";
import { SECONDS_PER_MINUTE } from "../../common/durations";

/** A whole day's business time, in seconds. */
export const DAILY_BUSINESS_TIME = 57_600;
/** The level of the offer that introduces business activities. */
export const GUIDE_BUSINESS_LEVEL = 1;

export interface BusinessTerms {
  parameter: (id: number) => number;
  /** The offer's factor on every player's earnings. */
  payFactor: number;
}

/** What one player brings to an activity. `value` is his rating in the activity's key attribute. */
export function playerYield(value: number, { parameter, payFactor }: BusinessTerms) {
  const seconds =
    value * parameter(Parameter.TLP_BUSINESS_ACTIVITY_PARA1) +
    parameter(Parameter.TLP_BUSINESS_ACTIVITY_PARA2);
  const skill = value ** parameter(Parameter.TLP_BUSINESS_ACTIVITY_PARA3);
  const rate =
    (skill * parameter(Parameter.TLP_BUSINESS_ACTIVITY_PARA4)) / PERCENT +
    parameter(Parameter.TLP_BUSINESS_ACTIVITY_PARA5);
  return { seconds, goldPerMinute: rate * payFactor };
}

/**
 * The time and gold of a group of players. The time is the sum of theirs, up to today's remaining
 * business time, and every player earns gold for all of it.
 */
export function partyYield(values: readonly number[], terms: BusinessTerms, timeLeft: number) {
  const yields = values.map((value) => playerYield(value, terms));
  const wanted = sumOf(yields, (it) => it.seconds);
  const goldPerMinute = sumOf(yields, (it) => it.goldPerMinute);
  const seconds = Math.max(0, Math.min(wanted, timeLeft));
  return { seconds, gold: Math.floor((goldPerMinute * seconds) / SECONDS_PER_MINUTE) };
}

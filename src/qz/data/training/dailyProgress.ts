import { g_game } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import { type CTrainingPlayer, NO_SUBJECT } from "./CTrainingPlayer";

const IDLE_END_TIME = 9_999_999_999;

/** Where one player's daily training stands. */
export interface DailyProgress {
  /** Points that wait to be collected. */
  increased_attribute: number;
  /** How long the current point takes, in seconds; undefined while he does not train. */
  need_time?: number;
  /** His place in the daily list. */
  index: number;
  end_time: number;
}

export function dailyProgress(player: CTrainingPlayer, index: number): DailyProgress {
  const subject = player.GetLastTrainingSubJect();
  const time =
    subject === NO_SUBJECT
      ? {}
      : player.GetIncreasedAttributeValueAndCurLevelNeedTimeAndEndTime(subject, true);
  return {
    increased_attribute: time.increased_attribute_value ?? 0,
    need_time: time.cur_level_need_time,
    index,
    end_time: time.end_time ?? IDLE_END_TIME,
  };
}

/**
 * Puts players in training first. At the top are those who gain nothing more until their points are
 * collected, then those whose next point is due soonest.
 */
export function mostPressingFirst(entries: readonly DailyProgress[]): DailyProgress[] {
  const maxGain = g_game.GetParamVal(EParameter.MaxTrainingGain);
  const isTraining = (entry: DailyProgress) => Number(entry.need_time !== undefined);
  const isFull = (entry: DailyProgress) => Number(entry.increased_attribute === maxGain);
  return [...entries].sort(
    (a, b) =>
      isTraining(b) - isTraining(a) ||
      isFull(b) - isFull(a) ||
      a.end_time - b.end_time ||
      (b.need_time ?? 0) - (a.need_time ?? 0),
  );
}

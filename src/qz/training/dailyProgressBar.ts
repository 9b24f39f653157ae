import type { ProgressBar } from "../../engine";
import { g_game } from "../../game/globals";
import { EParameter } from "../../parameter_def";
import { HUNDREDTHS } from "../data/players/attributes";
import type { CTrainingPlayer } from "../data/training/CTrainingPlayer";
import type { DailyProgress } from "../data/training/dailyProgress";

export const FULL = 100;
const BAR_RUNNING = "ui/basic/jindutiao_1progress.png";
const BAR_STANDING = "ui/basic/jindutiao_2progress.png";

/** The progress to the player's next point, in whole percent; 100 once he can gain no more. */
export function percentDone(
  { increased_attribute, need_time, end_time }: Omit<DailyProgress, "index">,
  now: number,
  maxGain: number,
): number {
  if (increased_attribute >= maxGain) return FULL;
  const timeLeft = end_time - now;
  if (!need_time || timeLeft <= 0) return 0;
  // Divides whole numbers only once, at the end: 100 × 0.29 would fall short of 29.
  return Math.max(0, Math.floor((FULL * (need_time - timeLeft)) / need_time));
}

/**
 * Draws a player's progress in daily training, and returns it in percent. For an injured player,
 * the percentage is taken from the decimals of the rating that he trains: 35% for 20.35.
 */
export function drawDailyProgress(
  track: ProgressBar,
  trainee: CTrainingPlayer,
  progress: DailyProgress,
): number {
  const isInjured = trainee.GetTeamPlayer().IsInjure();
  const percent = isInjured
    ? trainee.GetCurAttibuteValueByLastTrainingSubJect() % HUNDREDTHS
    : percentDone(progress, g_game.GetServerTime(), g_game.GetParamVal(EParameter.MaxTrainingGain));
  track.value = percent / FULL;
  if (track.bar) track.bar.skin = isInjured || percent === FULL ? BAR_STANDING : BAR_RUNNING;
  return percent;
}

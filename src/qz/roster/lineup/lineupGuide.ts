// What the lineup tab does differently while the guide teaches it.
import { type Sprite, tween } from "../../../engine";
import { g_game } from "../../../game/globals";
import { EGuideIndex } from "../../data/guide/EGuideIndex";
import { raiseToStage } from "./raiseToStage";

/**
 * How long a card must be held during the guide: long enough for the user to notice that holding
 * picks it up.
 */
export const GUIDED_HOLD_MS = 1000;
const PROGRESS_START = 12;
const PRESS_STEP = 1;

export function isLineupGuided(): boolean {
  return g_game.mgr_guide.IsStarted(EGuideIndex.TeamRoster);
}

/** Shows the box and fills its gauge during a hold. Returns a function that stops and hides it. */
export function showHoldProgress(box: Sprite, full: Sprite, progress: Sprite): () => void {
  const lower = raiseToStage(box);
  Object.assign(progress, { bottom: 0, height: PROGRESS_START });
  const filling = tween(progress, { height: full.height }, GUIDED_HOLD_MS);
  return () => {
    filling.stop();
    lower();
  };
}

/**
 * Takes the lineup's guide back to the step that asks to hold a card. For any other guide, a failed
 * drag is an obstacle.
 */
export function repeatGuidedDrag(): void {
  const guide = g_game.mgr_guide.guideExecute;
  if (!guide || !isLineupGuided()) {
    g_game.mgr_guide.NoteObstacle();
    return;
  }
  g_game.guide.HideHand();
  g_game.guide.HideMask();
  guide.stepIndex = PRESS_STEP;
  guide.Execute();
}

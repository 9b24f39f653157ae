// What the lineup tab does differently while the guide teaches it.
import { type Sprite, tween } from "../../../engine";
import { g_game } from "../../../game/globals";
import { EGuideIndex } from "../../data/guide/EGuideIndex";
import { raiseToStage } from "./raiseToStage";

/** Long enough for the player to see that it is the holding which picks a card up. */
export const GUIDED_HOLD_MS = 1000;
const PROGRESS_START = 12;
const PRESS_STEP = 1;

export function isLineupGuided(): boolean {
  return g_game.mgr_guide.IsStarted(EGuideIndex.TeamRoster);
}

/** Fills the box's gauge during a hold. Returns the way to end that. */
export function showHoldProgress(box: Sprite, full: Sprite, progress: Sprite): () => void {
  const lower = raiseToStage(box);
  Object.assign(progress, { bottom: 0, height: PROGRESS_START });
  const filling = tween(progress, { height: full.height }, GUIDED_HOLD_MS);
  return () => {
    filling.stop();
    lower();
  };
}

/** Takes the guide back to where it asks for a card to be held, unless it gives up. */
export function repeatGuidedDrag(): void {
  g_game.mgr_guide.NoteObstacle();
  const guide = g_game.mgr_guide.guideExecute;
  if (!guide || !isLineupGuided()) return;
  g_game.guide.HideHand();
  g_game.guide.HideMask();
  guide.stepIndex = PRESS_STEP;
  guide.Execute();
}

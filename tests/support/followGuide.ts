import type { Point } from "../../src/engine";
import type { TestGame } from "../harness";
import { nextTap, presentStep } from "./pupil";

const PAUSE_MS = 400;
/** In pauses: the first is enough for a match to be played out. */
const RETRY_AFTER = 30;
const PATIENCE = 150;

/**
 * Taps only what the guide shows until `isDone`, and tells the steps that were passed. With
 * `retries`, a tap that led nowhere is made again.
 */
export async function followGuide(
  game: TestGame,
  isDone: () => boolean,
  { retries = false } = {},
): Promise<string[]> {
  const steps: (string | undefined)[] = [];
  let lastTap: Point | undefined;
  for (let waited = 0; !isDone(); waited++) {
    const step = presentStep();
    if (step !== steps.at(-1)) {
      steps.push(step);
      waited = 0;
    }
    if (waited > PATIENCE) throw new Error(`Stuck at ${step}\n${game.describe()}`);
    await game.wait(PAUSE_MS);
    if (step !== presentStep() || isDone()) continue;
    const point =
      nextTap() ?? (retries && waited % RETRY_AFTER === RETRY_AFTER - 1 ? lastTap : undefined);
    if (!point) continue;
    if (!game.box()) lastTap = point;
    await game.tapAt(point);
  }
  return steps.filter((step) => step !== undefined);
}

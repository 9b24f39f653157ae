import { expect } from "vitest";
import type { TestGame } from "../harness";
import { pointIn } from "../harness/controls";
import { nextTap, presentStep } from "./pupil";

const PAUSE_MS = 400;
/** In pauses; enough for a match to be played out. */
const PATIENCE = 150;

/**
 * Taps only what the guide shows, until `isDone`. With `settle: false`, doesn't wait for background
 * requests between the taps. Returns the steps that were passed.
 */
export async function followGuide(
  game: TestGame,
  isDone: () => boolean,
  options?: { settle: boolean },
): Promise<string[]> {
  const steps: (string | undefined)[] = [];
  for (let waited = 0; !isDone(); waited++) {
    const step = presentStep();
    if (step !== steps.at(-1)) {
      steps.push(step);
      waited = 0;
    }
    if (waited > PATIENCE) throw new Error(`Stuck at ${step}\n${game.describe()}`);
    await game.wait(PAUSE_MS);
    if (step !== presentStep() || isDone()) continue;
    const point = nextTap();
    if (point) await game.tapAt(point, options);
  }
  return steps.filter((step) => step !== undefined);
}

/** Follows the guide up to that step, at which the coach's box must not lie over the control. */
export async function expectInView(game: TestGame, step: string, path: string): Promise<void> {
  await followGuide(game, () => presentStep() === step && game.isShown(path));
  await game.wait(PAUSE_MS);
  const [box, control] = ["guide_talk/box_talk", path].map((it) => game.control(it));
  const isAbove = pointIn(box, 0, 1).y <= pointIn(control, 0, 0.25).y;
  const isBelow = pointIn(box, 0, 0).y >= pointIn(control, 0, 0.75).y;
  expect(isAbove || isBelow, `${path} at ${step}`).toBe(true);
}

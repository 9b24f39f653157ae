import type { TestGame } from "../harness";
import { nextTap, presentStep } from "./pupil";

const PAUSE_MS = 400;
/** In pauses; enough for a match to be played out. */
const PATIENCE = 100;

/** Taps only what the guide shows until `isDone`, and tells the steps that were passed. */
export async function followGuide(game: TestGame, isDone: () => boolean): Promise<string[]> {
  const steps: (string | undefined)[] = [];
  for (let waited = 0; !isDone(); waited++) {
    const step = presentStep();
    if (step !== steps.at(-1)) {
      steps.push(step);
      waited = 0;
    }
    if (waited > PATIENCE) throw new Error(`Stuck at ${step}\n${game.describe()}`);
    await game.wait(PAUSE_MS);
    const point = step === presentStep() && !isDone() && nextTap();
    if (point) await game.tapAt(point);
  }
  return steps.filter((step) => step !== undefined);
}

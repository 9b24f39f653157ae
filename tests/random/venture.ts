import type { Point } from "../../src/engine";
import { touchPoint } from "../harness/controls";
import type { Step } from "../support/screenEntry";
import type { Walker } from "./Walker";

/** Follows a screen's entry for as long as the game plays along. */
export async function venture({ game, tap, pause }: Walker, steps: readonly Step[]): Promise<void> {
  for (const step of steps) {
    if (typeof step === "string") {
      // The step may name a row that this club's shorter list doesn't have.
      const point = reach(step) ?? reach(step.replace(/#\d+/, "#0"));
      if (!point) return;
      await tap(point, step);
    } else if (game.state === "Main" && !game.box() && game.masks().length === 0) {
      step();
    } else return;
    await game.settle();
    await pause(0);
  }
}

/** Undefined for a control that is missing, hidden or covered. */
function reach(path: string): Point | undefined {
  try {
    return touchPoint(path);
  } catch {
    return undefined;
  }
}

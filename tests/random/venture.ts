import { lookUp, scrollIntoView } from "../harness/controls";
import type { Step } from "../support/screenEntry";
import { targetAt } from "./targets";
import type { Walker } from "./Walker";

/** Follows a screen's entry for as long as the game plays along. */
export async function venture({ game, tap, pause }: Walker, steps: readonly Step[]): Promise<void> {
  for (const step of steps) {
    if (typeof step === "string") {
      const control = lookUp(step);
      if (control) scrollIntoView(control);
      const target = targetAt(step);
      if (!target) return;
      await tap(target.point, step);
    } else if (game.state === "Main" && !game.box() && game.masks().length === 0) {
      step();
    } else return;
    await game.settle();
    await pause(0);
  }
}

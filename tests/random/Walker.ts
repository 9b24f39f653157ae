import type { Point } from "../../src/engine";
import type { TestGame } from "../harness";

/** Hands that do not wait for the game. `what` is for the story of the run. */
export interface Walker {
  game: TestGame;
  tap(point: Point, what: string): Promise<void>;
  drag(from: Point, to: Point, holdMs: number, what: string): Promise<void>;
  /** Lets time pass, and follows the client if it has the page reloaded. */
  pause(ms: number): Promise<void>;
}

/** For a game in which no guide runs and no page reloads. */
export function walkerIn(game: TestGame): Walker {
  return {
    game,
    tap: (point) => game.tapAt(point),
    drag: () => Promise.reject(new Error("Only a guide asks for a drag")),
    pause: (ms) => game.wait(ms),
  };
}

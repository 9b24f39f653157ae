import { type Point, pointer } from "../../src/engine";
import type { TestGame } from "../harness";
import { FRAME_MS } from "../headless";

/** Hands that do not wait for the game. `what` describes the action in the run's log. */
export interface Walker {
  game: TestGame;
  tap(point: Point, what: string): Promise<void>;
  drag(from: Point, to: Point, holdMs: number, what: string): Promise<void>;
  /** Lets time pass, and follows the client if it has the page reloaded. */
  pause(ms: number): Promise<void>;
}

/** For a game in which no page reloads. */
export function walkerIn(game: TestGame): Walker {
  return {
    game,
    tap: (point) => game.tapAt(point),
    drag: async (from, to, holdMs) => {
      pointer.down(from);
      await game.wait(holdMs);
      pointer.move(to);
      await game.wait(FRAME_MS);
      pointer.up(to);
      pointer.leave();
      await game.settle();
    },
    pause: (ms) => game.wait(ms),
  };
}

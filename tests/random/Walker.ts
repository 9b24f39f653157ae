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

import { clock } from "../../src/engine";
import type { TestGame } from "../harness";
import type { Passage } from "../headless/HeadlessBackend";

/** Cuts the connection for `ms` milliseconds, as in a lift. */
export function loseLine(game: TestGame, ms: number, passage: Passage = "fails"): void {
  const end = clock.uptime + ms;
  game.backend.line = {
    delayMs: () => 0,
    passage: () => (clock.uptime < end ? passage : "passes"),
  };
}

import { expect } from "vitest";
import type { TestGame } from "../harness";

/** The box in front says this, and is then confirmed. */
export async function expectBox(game: TestGame, content: string): Promise<void> {
  expect(game.box()?.content).toBe(content);
  await game.answer();
}

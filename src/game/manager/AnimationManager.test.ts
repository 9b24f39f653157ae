import { describe, expect, it, vi } from "vitest";
import { g_game, startGame } from "../../../tests/harness";
import { Sprite, stage } from "../../engine";
import { WaittingMaskImageNode } from "./mask/WaittingMaskImageNode";

const SPIN = "ani_rotateUI";

async function twoCells() {
  const game = await startGame();
  const cells = [new Sprite(), new Sprite()];
  const sequence = g_game.animation.PlayComplex();
  for (const cell of cells) {
    cell.visible = false;
    sequence.PlayVisible(0.2, cell, true).PlayAnimationEffect(0, cell, SPIN);
  }
  const done = vi.fn();
  sequence.Play(done);
  const state = () => cells.map((cell) => (cell.visible ? Math.round(cell.rotation) : "hidden"));
  return { game, sequence, done, state };
}

describe("animations", () => {
  it("start each step a set time after the start of the previous one, and end when the last step ends", async () => {
    const { game, done, state } = await twoCells();
    await game.wait(300);
    expect(state()).toEqual([48, "hidden"]);
    await game.wait(1000);
    expect(state()).toEqual([360, 336]);
    expect(done).not.toHaveBeenCalled();
    await game.wait(100);
    expect(done).toHaveBeenCalledOnce();
  });

  it("jump to their end when Finish is called, without calling the completion handler", async () => {
    const { game, sequence, done, state } = await twoCells();
    await game.wait(300);
    sequence.Finish();
    await game.wait(2000);
    expect(state()).toEqual([360, 0]);
    expect(done).not.toHaveBeenCalled();
  });

  it("turn the waiting mask's spinner around its own centre until it is stopped", async () => {
    const game = await startGame();
    const node = stage.addChild(new WaittingMaskImageNode());
    const [spinner] = node.children;
    node.Play();
    await game.wait(1500);
    expect(Math.abs(spinner.rotation - 180)).toBeLessThan(20);
    expect(spinner.localToGlobal({ x: 13, y: 13 })).toEqual(node.localToGlobal({ x: 0, y: 0 }));
    node.Stop();
    await game.wait(300);
    expect(spinner.rotation).toBe(0);
  });

  it("can replay a finished effect in a loop, which never calls the completion handler and stops when the game restarts", async () => {
    const game = await startGame();
    const [node, finished] = [new Sprite(), vi.fn()];
    const first = g_game.animation.PlayAnimationEfc(node, SPIN, false, finished);
    await game.wait(1000);
    expect(g_game.animation.PlayAnimationEfc(node, SPIN, true, finished)).toBe(first);
    await game.wait(2500);
    expect(finished).toHaveBeenCalledOnce();
    const { rotation } = node;
    expect(rotation).toBeLessThan(360);
    g_game.animation.Destroy();
    await game.wait(100);
    expect(node.rotation).toBe(rotation);
  });
});

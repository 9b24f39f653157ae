/*
 * Asks `DoubleTaps` about presses at made-up times while scenes are shown and hidden between them.
 * Each press becomes the last tap for the next, even a stray one, so the calls build on each
 * other.
 */
import { expect, it } from "vitest";
import { startHeadless } from "../../../tests/headless";
import { startHeadlessDisplay } from "../../../tests/headless/display";
import { Scene, Sprite, stage } from "..";
import { DoubleTaps } from "./DoubleTaps";

it("takes a hasty tap from the scene that the last tap has uncovered, and from no other", () => {
  startHeadless();
  startHeadlessDisplay();
  const [, dialog] = [0, 1].map(() => {
    const scene = stage.addChild(new Scene());
    const button = scene.addChild(new Sprite()).size(200, 200);
    button.on("click", undefined, () => {});
    return scene;
  });
  const taps = new DoubleTaps();
  const spot = { x: 100, y: 100 };
  const aside = { x: 170, y: 100 };
  expect([0, 100, 200].map((time) => taps.isStray(spot, time))).toEqual([false, false, false]);
  dialog.visible = false;
  expect(taps.isStray(spot, 300)).toBe(true);
  dialog.visible = true;
  expect(taps.isStray(spot, 800)).toBe(false);
  dialog.visible = false;
  // 100 ms is soon enough, but 70 pixels are beyond `MAX_DISTANCE`.
  expect(taps.isStray(aside, 900)).toBe(false);
});

it("takes an impatient tap from the backdrop of the window that has just opened", () => {
  startHeadless();
  startHeadlessDisplay();
  const [button, backdrop] = [100, stage.height].map((height) => {
    const node = stage.addChild(new Scene()).addChild(new Sprite()).size(stage.width, height);
    node.on("click", undefined, () => {});
    return node;
  });
  const taps = new DoubleTaps();
  const tapAfter = (time: number, isOpen: boolean) => {
    backdrop.visible = isOpen;
    return taps.isStray({ x: 50, y: 50 }, time);
  };
  // 600 ms is within the 700 allowed beside a new window; the third press hits the same scene as
  // the second.
  expect([tapAfter(0, false), tapAfter(600, true), tapAfter(1200, true)]).toEqual([
    false,
    true,
    false,
  ]);
  expect([tapAfter(5000, false), tapAfter(5800, true)]).toEqual([false, false]);

  // This time the button closes a dialog over the window.
  expect(tapAfter(9000, false)).toBe(false);
  // Once the button's scene has left the stage, the limit drops from 700 ms to 250, so 500 is too
  // late.
  button.parent?.removeSelf();
  expect(tapAfter(9500, true)).toBe(false);
});

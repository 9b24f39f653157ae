/*
 * Checks how focus moves between a scene's text fields and how Enter confirms them, by calling
 * both handlers directly on a small form.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { runFor, startHeadless } from "../../../tests/headless";
import { startHeadlessDisplay } from "../../../tests/headless/display";
import { Button, focusedInput, Scene, Sprite, stage, TextInput } from "..";
import { confirmField, focusNextField } from "./form";

beforeEach(() => {
  startHeadless();
  startHeadlessDisplay();
});

function form() {
  const scene = stage.addChild(new Scene());
  const [first, hidden, last] = [0, 100, 200].map((y) =>
    scene.addChild(new TextInput().size(300, 80).pos(0, y)),
  );
  hidden.visible = false;
  const button = scene.addChild(Object.assign(new Button(), { name: "btn_ok" }));
  const confirmed = vi.fn();
  button.size(300, 80).pos(0, 300).on("click", undefined, confirmed);
  // Enter sends a real tap through `pointer`, which ignores a button that has been visible for
  // less than 300 ms.
  runFor(1000);
  return { first, last, confirmed };
}

it("the focus cycles through the visible text fields, forwards and backwards", () => {
  const { first, last } = form();
  for (const [from, step, to] of [
    [first, 1, last],
    [last, 1, first],
    [first, -1, last],
  ] as const) {
    // With two fields, 0 - 1 gives -1, and `at(-1)` is the last one.
    focusNextField(from, step);
    expect(focusedInput()).toBe(to);
  }
});

it("confirming a text field presses the form's button only if all later fields are filled and nothing covers the button", () => {
  const { first, last, confirmed } = form();
  confirmField(first);
  expect(last.hasFocus).toBe(true);
  expect(confirmed).not.toHaveBeenCalled();
  last.text = "secret";
  // The first field is empty itself, but only those after it are checked.
  confirmField(first);
  expect(confirmed).toHaveBeenCalledTimes(1);

  // A plain sprite lets taps through; `mouseEnabled` makes it block them.
  stage.addChild(Object.assign(new Sprite().size(720, 1280), { mouseEnabled: true }));
  confirmField(last);
  expect(confirmed).toHaveBeenCalledTimes(1);
});

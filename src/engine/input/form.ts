import type { Sprite } from "../display/Sprite";
import { stage } from "../display/stage";
import { TextInput } from "../text/TextInput";
import { hitTest } from "./hitTest";
import { pointer } from "./pointer";

/** Handles Tab and Shift+Tab: focuses the scene's next or previous field, and wraps around. */
export function focusNextField(input: TextInput, step: 1 | -1): void {
  const fields = fieldsBeside(input);
  fields.at((fields.indexOf(input) + step) % fields.length)?.focus();
}

/**
 * Handles Enter: taps the field's button. While a later field is still empty, focuses that field
 * instead, since a phone's keyboard has no Tab.
 */
export function confirmField(input: TextInput): void {
  const fields = fieldsBeside(input);
  const empty = fields.slice(fields.indexOf(input) + 1).find(({ text }) => text === "");
  if (empty) {
    empty.focus();
    return;
  }
  input.unfocus();
  input.emit("enter");
  const button = shownIn(sceneOf(input)).find(({ name }) => name && name === input.confirmButton);
  if (button) tap(button);
}

/** Taps like a finger, so that a button under a mask or a message box stays out of reach. */
function tap(button: Sprite): void {
  const centre = button.localToGlobal({ x: button.width / 2, y: button.height / 2 });
  if (!button.contains(hitTest(centre))) return;
  pointer.down(centre);
  pointer.up(centre);
}

function fieldsBeside(input: TextInput): TextInput[] {
  return shownIn(sceneOf(input)).filter(
    (node): node is TextInput => node instanceof TextInput && node.editable,
  );
}

function sceneOf(node: Sprite): Sprite {
  return node.parent && node.parent !== stage ? sceneOf(node.parent) : node;
}

function shownIn(node: Sprite): Sprite[] {
  return node.visible && !node.disabled ? [node, ...node.children.flatMap(shownIn)] : [];
}

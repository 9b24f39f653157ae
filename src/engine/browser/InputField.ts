import { stage } from "../display/stage";
import { confirmField, focusNextField } from "../input/form";
import { cssFont } from "../text/fonts";
import type { TextEditor, TextInput } from "../text/TextInput";

/**
 * The `keyCode` of a key that the input method has handled. Safari marks the key that ends a
 * composition only by this, as `isComposing` is already false then.
 */
const INPUT_METHOD_KEY = 229;

/** A real input element over the focused text input, for phone keyboards and input methods. */
export class InputField implements TextEditor {
  private element: HTMLInputElement | HTMLTextAreaElement | undefined;
  private composing = false;
  private commit: (() => void) | undefined;

  constructor(private readonly frame: HTMLElement) {}

  get isOpen(): boolean {
    return this.element !== undefined;
  }

  get coversScreen(): boolean {
    return window.matchMedia("(pointer: coarse)").matches;
  }

  open(input: TextInput): void {
    const element = document.createElement(input.multiline ? "textarea" : "input");
    if (element instanceof HTMLInputElement && input.type === "password") element.type = "password";
    if (input.type === "number") element.inputMode = "numeric";
    Object.assign(element, { placeholder: input.prompt, autocapitalize: "off", spellcheck: false });
    this.element = element;
    this.composing = false;
    this.listen(element, input);
    this.update(input);
    this.frame.append(element);
    element.focus();
    if (input.isProposal) element.select();
  }

  update(input: TextInput): void {
    const { element } = this;
    if (!element || this.composing) return;
    if (element.value !== input.text) element.value = input.text;
    Object.assign(element.style, this.styleOf(input));
  }

  close(): void {
    const { element } = this;
    // A phone's keyboard may still be composing the last word when the user taps a button.
    if (this.composing) this.commit?.();
    this.element = undefined;
    element?.remove();
  }

  private listen(element: HTMLElement & { value: string }, input: TextInput): void {
    const take = () => {
      if (this.element !== element) return;
      input.enterText(element.value);
      this.update(input);
    };
    element.addEventListener("input", (event) => {
      // Android's keyboards compose every word, and the game has to judge what the user sees.
      // Half-composed Chinese of several syllables has blanks in it, and is taken only once it is
      // complete.
      const { data } = event as InputEvent;
      if (!this.composing || !/\s/.test(data ?? "")) take();
    });
    element.addEventListener("compositionstart", () => {
      this.composing = true;
    });
    this.commit = () => {
      this.composing = false;
      take();
    };
    element.addEventListener("compositionend", this.commit);
    element.addEventListener("blur", () => {
      // Removing an element inside its own blur event can fail, hence the delay.
      queueMicrotask(() => this.element === element && input.unfocus());
    });
    element.addEventListener("keydown", (event) => {
      const picksCandidate = event.isComposing || event.keyCode === INPUT_METHOD_KEY;
      if (picksCandidate) return;
      if (event.key === "Tab") focusNextField(input, event.shiftKey ? -1 : 1);
      else if (event.key === "Enter" && !input.multiline) confirmField(input);
      else return;
      event.preventDefault();
    });
  }

  private styleOf(input: TextInput): Partial<CSSStyleDeclaration> {
    const from = input.localToGlobal({ x: 0, y: 0 });
    const to = input.localToGlobal({ x: input.width, y: input.height });
    const scaleX = this.frame.clientWidth / stage.width;
    const scaleY = this.frame.clientHeight / stage.height;
    const stretchX = ((to.x - from.x) / input.width) * scaleX;
    const stretchY = ((to.y - from.y) / input.height) * scaleY;
    // Scaled by a transform, since the stage may be stretched more in one direction.
    return {
      position: "absolute",
      left: `${from.x * scaleX}px`,
      top: `${from.y * scaleY}px`,
      width: `${input.width}px`,
      height: `${input.height}px`,
      transform: `scale(${stretchX}, ${stretchY})`,
      transformOrigin: "0 0",
      boxSizing: "border-box",
      padding: input.padding.map((side) => `${side}px`).join(" "),
      font: cssFont(input.font, input.fontSize, input.bold, input.italic),
      // In a lower line, Firefox cuts off the tail of the prompt's "g".
      lineHeight: input.multiline ? "normal" : "1.5",
      color: input.color,
      textAlign: input.align,
      background: "none",
      border: "none",
      outline: "none",
      resize: "none",
    };
  }
}

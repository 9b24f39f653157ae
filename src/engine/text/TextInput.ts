import { clock } from "../clock";
import { isOnStage } from "../display/stage";
import { watch } from "../display/watch";
import { hitTest } from "../input/hitTest";
import { Label } from "./Label";
import type { TextSpan } from "./layoutText";

/** The platform's own input field, which lies over the text input that has the focus. */
export interface TextEditor {
  /** Whether a phone's keyboard covers a part of the screen while the field is open. */
  readonly coversScreen: boolean;
  open(input: TextInput): void;
  /** Follows a change of the input's text or place. */
  update(input: TextInput): void;
  close(): void;
}

let editor: TextEditor | undefined;
let focused: TextInput | undefined;

export function setTextEditor(value: TextEditor | undefined): void {
  editor = value;
  focused = undefined;
}

export function focusedInput(): TextInput | undefined {
  return focused;
}

/**
 * Sends "input" when the user changes the text, and "enter", "focus" and "blur". The properties
 * are described with `TextInputProps`.
 */
export class TextInput extends Label {
  declare prompt: string;
  declare promptColor: string;
  declare type: "text" | "password" | "number";

  static {
    watch(TextInput, { prompt: "", promptColor: "#999999", type: "text" }, (it) => it.retypeset());
  }

  /** 0 sets no limit. */
  maxChars = 0;
  restrict = "";
  editable = true;
  /** Whether opening the field selects its text, so that typing replaces it. */
  isProposal = false;
  confirmButton = "btn_ok";
  keepsBlanks = false;
  /** Whether the field has reopened for the next message, and nothing has been typed yet. */
  awaitsMessage = false;

  constructor() {
    super();
    this.valign = "middle";
    this.overflow = "hidden";
    this.pressFeedback = false;
    this.on("click", this, this.focus);
  }

  get multiline(): boolean {
    return this.wordWrap;
  }

  set multiline(value: boolean) {
    this.wordWrap = value;
  }

  get hasFocus(): boolean {
    return focused === this;
  }

  focus(): void {
    if (this.hasFocus || !this.editable) return;
    focused?.unfocus();
    focused = this;
    this.awaitsMessage = false;
    editor?.open(this);
    clock.frameLoop(1, this, this.followNode);
    this.retypeset();
    this.emit("focus");
  }

  /** Call this once a message has been sent, so that the user can type the next one. */
  refocus(): void {
    const centre = this.localToGlobal({ x: this.width / 2, y: this.height / 2 });
    const isCovered = !this.contains(hitTest(centre));
    if (!editor || editor.coversScreen || isCovered) return;
    this.focus();
    this.awaitsMessage = true;
  }

  unfocus(): void {
    if (!this.hasFocus) return;
    focused = undefined;
    clock.clear(this, this.followNode);
    editor?.close();
    // Phone keyboards put a blank behind each word that they suggest.
    const text = this.keepsBlanks ? this.text : this.text.trimEnd();
    if (text !== this.text) this.enterText(text);
    this.retypeset();
    this.emit("blur");
  }

  /** Takes what the user typed, without the characters that the field does not allow. */
  enterText(typed: string): void {
    const allowed = this.restrict || (this.type === "number" ? "0-9" : "");
    const kept = allowed ? typed.replace(new RegExp(`[^${allowed}]`, "g"), "") : typed;
    this.isProposal = false;
    this.awaitsMessage = false;
    this.text = this.maxChars > 0 ? [...kept].slice(0, this.maxChars).join("") : kept;
    this.emit("input");
  }

  override destroy(): void {
    this.unfocus();
    super.destroy();
  }

  protected override spans(): readonly TextSpan[] {
    if (this.hasFocus && editor) return [];
    if (this.text === "") return [{ text: this.prompt, color: this.promptColor }];
    return [{ text: this.type === "password" ? "•".repeat([...this.text].length) : this.text }];
  }

  protected override retypeset(): void {
    super.retypeset();
    if (this.hasFocus) editor?.update(this);
  }

  /** Moves and closes the platform's field with the node, as the field lies over the canvas. */
  private followNode(): void {
    if (isOnStage(this)) editor?.update(this);
    else this.unfocus();
  }
}

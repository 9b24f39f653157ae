import { Button, Label, type Scene, Sprite } from "../engine";

const LEAST_CLEARANCE = 48;

export interface MessageBoxChoice {
  /** The button, or the background, that makes this choice. */
  control: "btn_ok" | "btn_cancel" | "third_btn" | "spt_bg";
  label?: string;
  onChosen(): void;
}

/** A reusable dialog. Showing it again replaces its texts and its choices. */
export class MessageBox {
  private _bound: Sprite[] = [];
  private readonly _window: Sprite;
  private readonly _content: Label;
  private readonly _sign: Sprite;
  /**
   * From the scene file: the space above and below the window, the height for the text, and the
   * place of the sign beside a title.
   */
  private readonly _design: { clearance: number; textHeight: number; signX: number };

  constructor(readonly ui: Scene) {
    this._window = this._Find("box_window", Sprite);
    this._content = this._Find("rlb_content", Label);
    this._sign = this._Find("img_sign", Sprite);
    this._design = {
      clearance: this._window.y,
      textHeight: this._content.height,
      signX: this._sign.x,
    };
  }

  /**
   * `picture` stands on the window's upper edge. Returns a function that closes the box unanswered,
   * unless it has been opened again since.
   */
  Show(
    title: string,
    content: string,
    choices: readonly MessageBoxChoice[],
    picture = "",
  ): () => void {
    this._Find("rlb_title", Label).text = title;
    this._sign.x = title ? this._design.signX : (this._window.width - this._sign.width) / 2;
    this._Find("img_award", Sprite).skin = picture;
    this._content.text = content;
    this._GrowToFit();
    this._Unbind();
    const bound = choices.flatMap((choice) => this._Bind(choice) ?? []);
    this._bound = bound;
    this.ui.open();
    return () => this._bound === bound && this.Dismiss();
  }

  /** Closes the box unanswered. */
  Dismiss(): void {
    this._Unbind();
    this.ui.close();
  }

  private _GrowToFit(): void {
    const excess = Math.max(0, this._content.textHeight - this._design.textHeight);
    const clearance = Math.max(LEAST_CLEARANCE, this._design.clearance - Math.ceil(excess / 2));
    this._window.top = clearance;
    this._window.bottom = clearance;
  }

  private _Bind({ control, label, onChosen }: MessageBoxChoice): Sprite | undefined {
    if (label !== undefined) this._Find(control, Button).label = label;
    return this.ui.members.get(control)?.once("click", this, this._OnClick, [onChosen]);
  }

  private _Unbind(): void {
    for (const control of this._bound.splice(0)) control.off("click", this);
  }

  private _OnClick(onChosen: () => void): void {
    this.ui.close();
    onChosen();
  }

  private _Find<T extends Sprite>(name: string, type: new () => T): T {
    const control = this.ui.members.get(name);
    if (control instanceof type) return control;
    throw new Error(`${this.ui.name} has no ${name}`);
  }
}

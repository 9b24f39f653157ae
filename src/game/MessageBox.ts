import { Button, Label, type Scene, type Sprite } from "../engine";

export interface MessageBoxChoice {
  /** The button, or the background, that makes this choice. */
  control: "btn_ok" | "btn_cancel" | "third_btn" | "spt_bg";
  label?: string;
  onChosen(): void;
}

/** One reusable dialog. Only the choices of its latest opening count. */
export class MessageBox {
  private _bound: Sprite[] = [];

  constructor(readonly ui: Scene) {}

  Show(title: string, content: string, choices: readonly MessageBoxChoice[]): void {
    this._Find("rlb_title", Label).text = title;
    this._Find("rlb_content", Label).text = content;
    for (const control of this._bound) control.off("click", this);
    this._bound = choices.flatMap((choice) => this._Bind(choice) ?? []);
    this.ui.open();
  }

  private _Bind({ control, label, onChosen }: MessageBoxChoice): Sprite | undefined {
    if (label !== undefined) this._Find(control, Button).label = label;
    return this.ui.members.get(control)?.once("click", this, this._OnClick, [onChosen]);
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

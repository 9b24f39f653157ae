import type { Sprite } from "../../engine";
import type { Prompt } from "./Prompt";

/** The red dots of one owner. An owner that makes them at every open disposes of them first. */
export class PromptGroup {
  private readonly _prompts: Prompt[] = [];

  /** Starts the prompt only once it is built, so that its own fields are ready for its `Init`. */
  Add<P extends Prompt>(PromptClass: new (control: Sprite | undefined) => P, control?: Sprite): P {
    const prompt = new PromptClass(control);
    this._prompts.push(prompt);
    prompt.Init();
    return prompt;
  }

  Dispose(): void {
    for (const prompt of this._prompts.splice(0)) prompt.Dispose();
  }
}

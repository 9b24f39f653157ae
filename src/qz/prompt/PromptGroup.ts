import type { Sprite } from "../../engine";
import { numbered } from "../../utils/numbered";
import type { Prompt } from "./Prompt";

export type PromptClass<P extends Prompt = Prompt> = new (control: Sprite | undefined) => P;

/** The red dots of one owner. An owner that creates them again disposes of the old group first. */
export class PromptGroup {
  private readonly _prompts: Prompt[] = [];

  /**
   * Creates a red dot and starts it. `Init` can't run in the constructor, where a subclass's fields
   * are not set yet.
   */
  Add<P extends Prompt>(Class: PromptClass<P>, control?: Sprite): P {
    const prompt = new Class(control);
    this._prompts.push(prompt);
    prompt.Init();
    prompt.FollowNews();
    return prompt;
  }

  /** Adds a dot to the corner of a button or a box. */
  AddToCorner<P extends Prompt>(
    Class: PromptClass<P>,
    owner: { spt_corner: Sprite } | undefined,
  ): P {
    return this.Add(Class, owner?.spt_corner);
  }

  /** Adds a dot to each tab whose index is in `classes`. */
  AddToTabs(tabs: { item1: { spt_corner: Sprite } }, classes: Record<number, PromptClass>): void {
    const buttons = numbered(tabs, "item");
    for (const [tab, Class] of Object.entries(classes))
      this.AddToCorner(Class, buttons[Number(tab)]);
  }

  Dispose(): void {
    for (const prompt of this._prompts.splice(0)) prompt.Dispose();
  }
}

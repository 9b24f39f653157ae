import type { AnyScreen } from "./UIController";
import { UIStack } from "./UIStack";

/** The screens in the order of their latest opening, once each. The top is the one in front. */
export class UIArray extends UIStack {
  override PushUI(screen: AnyScreen, args: unknown[]): void {
    this._Remove(screen.name);
    this._entries.push({ screen, args });
  }

  override RemoveUI(name: string): void {
    this._Remove(name);
  }

  /** Closes the dialogs over the front window, or they would stay open beneath the next window. */
  CloseOverlays(): void {
    const window = this._entries.findLastIndex(({ screen }) => screen.use_stack);
    for (const { screen } of this._entries.slice(window + 1)) screen.Close();
  }
}

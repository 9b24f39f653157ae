import type { Scene } from "../../engine";
import { UIScene } from "../../game/manager/UIManager";

/**
 * A scene of a lineup editor. If it is opened again while open, it starts over with the new lineup.
 */
export class RosterScene<Layout extends Scene> extends UIScene<Layout> {
  override OnReOpen(...args: unknown[]): void {
    this._open_from_stack = false;
    this.OnOpen(...args);
  }
}

import type { UIScene } from "../../game/manager/UIManager";

/** A tab as the market's window sees it. The window alone decides which is visible. */
export interface MarketTab extends UIScene {
  /**
   * Called at every change of tab, with whether this tab is shown, and with false when the window
   * closes or is covered.
   */
  SetTimer?(isRunning: boolean): void;
  /**
   * Called when the user closes the window, but not when another screen covers it. The scene may
   * not be loaded.
   */
  Clear?(): void;
}

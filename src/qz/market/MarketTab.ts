import type { UIScene } from "../../game/manager/UIManager";

/** A tab as the market's window sees it. The window alone decides which is visible. */
export interface MarketTab extends UIScene {
  /**
   * Starts or stops the tab's timers. At a change of tab, only the new tab gets true. When the
   * window closes or is covered, all tabs get false.
   */
  SetTimer?(isRunning: boolean): void;
  /**
   * Called when the user closes the window, but not when another screen covers it. The scene may
   * not be loaded.
   */
  Clear?(): void;
}

import type { UIScene } from "../../game/manager/UIManager";

/** A tab as the market's window sees it. The window alone decides which is visible. */
export interface MarketTab extends UIScene {
  /** Told at every switch whether it is the one shown, and false when the window goes. */
  SetTimer?(isRunning: boolean): void;
  /** The user has closed the window, as opposed to covering it. The scene may not be loaded. */
  Clear?(): void;
}

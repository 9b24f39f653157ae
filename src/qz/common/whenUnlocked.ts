import type { DataManager } from "../../game/DataManager";
import { g_game } from "../../game/globals";
import type { EUnlockFunction } from "../QGameEnum";

/**
 * Makes the function that `OnWaitOpen` runs before a screen opens. It refreshes the managers or, if
 * the feature is still locked, explains why.
 */
export function whenUnlocked(feature: EUnlockFunction) {
  return (managers: readonly DataManager[], open: () => void): void => {
    if (g_game.tools.CheckIsUnLock(feature, true)) g_game.RequestGameData(managers, open);
  };
}

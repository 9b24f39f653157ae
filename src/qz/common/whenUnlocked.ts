import type { DataManager } from "../../game/DataManager";
import { g_game } from "../../game/globals";
import type { EUnlockFunction } from "../QGameEnum";

/** For `OnWaitOpen`: refreshes the managers, or explains why the feature is still locked. */
export function whenUnlocked(feature: EUnlockFunction) {
  return (managers: readonly DataManager[], open: () => void): void => {
    if (g_game.tools.CheckIsUnLock(feature, true)) g_game.RequestGameData(managers, open);
  };
}

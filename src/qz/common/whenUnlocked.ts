import type { DataManager } from "../../game/DataManager";
import { g_game } from "../../game/globals";
import type { EUnlockFunction } from "../QGameEnum";

/** A preparation for `OnWaitOpen`: explains the feature's lock, or else refreshes the managers. */
export function whenUnlocked(feature: EUnlockFunction) {
  return (managers: readonly DataManager[], open: () => void): void => {
    if (g_game.tools.CheckIsUnLock(feature, true)) g_game.RequestGameData(managers, open);
  };
}

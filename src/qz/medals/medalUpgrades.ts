// The upgrades of skill medals, potential medals and six-attribute medals.
import { g_game, TR } from "../../game/globals";
import { EParameter } from "../../parameter_def";
import type { CMedal } from "../data/medals/CMedal";
import type { CSAMedal } from "../data/medals/CSAMedal";
import { CheckPlayerMedalUpgrade, CheckPlayerSAMedalUpgrade } from "../data/medals/medalChecks";
import {
  GetStrMedalUpgradeContaintsBySlotPosAndLevel,
  GetStrPotentialLevelContainers,
  GetStrSAMedalUpgradeContaintsBySATypeAndLevel,
  GetTblMedalUpgradeContaintsBySlotPosAndLevel,
  GetTblPotentialMedalUpgradeContaintsBySkillId,
  type MedalCost,
} from "../data/medals/medalCosts";
import type { MedalSlot } from "./medalArgs";
import { stepInStage, tellSuccess } from "./medalViews";

/** How a medal is upgraded. Every `level` is the level to upgrade to. */
export interface MedalUpgrade {
  medal: CMedal;
  costs(level: number): MedalCost[];
  costText(level: number): string;
  /** Sends the request, unless a rule forbids the upgrade. */
  request(level: number): void;
  /**
   * No `request` here calls this, since sending does not yet mean that the upgrade has succeeded.
   */
  announce(level: number): void;
}

/**
 * The prices depend on the slot and the target level, while the check and the request need the id
 * that the medal has at that level.
 */
export function skillUpgrade(medal: CMedal, { player_id, slot_pos }: MedalSlot): MedalUpgrade {
  return {
    medal,
    costs: (level) => GetTblMedalUpgradeContaintsBySlotPosAndLevel(slot_pos, level),
    costText: (level) => priced(GetStrMedalUpgradeContaintsBySlotPosAndLevel(slot_pos, level)),
    request(level) {
      const id = medal.GetIdByLevel(level);
      // A failed check ends the upgrade before anything is sent.
      if (!CheckPlayerMedalUpgrade(player_id, slot_pos, id)) return;
      g_game.mgr_medal_illustrations.SendPlayerMedalSelectAndUpdate(player_id, slot_pos, id);
    },
    announce(level) {
      // The level reached opens a stage if it is the first step in it. With 5 levels per stage,
      // level 6 gives (5 % 5) + 1 = 1, a new stage, while level 5 gives (4 % 5) + 1 = 5.
      const isNewStage =
        stepInStage(level, g_game.GetParamVal(EParameter.MedalLevelsPerStage)) === 1;
      tellSuccess(isNewStage ? "Honorskill_Main_Tips4" : "Honorskill_Main_Tips3", true);
    },
  };
}

/** A skill medal's upgrade, at a price that depends on the player. */
export function potentialUpgrade(medal: CMedal, slot: MedalSlot): MedalUpgrade {
  // The spread has to come first: the two price members below replace those of `skillUpgrade`,
  // while `request` and `announce` are kept.
  return {
    ...skillUpgrade(medal, slot),
    costs: (level) =>
      GetTblPotentialMedalUpgradeContaintsBySkillId(slot.player_id, medal.GetIdByLevel(level)),
    // Shown as it comes, without the sentence that `priced` puts around the other costs.
    costText: (level) => GetStrPotentialLevelContainers(slot.player_id, medal.GetIdByLevel(level)),
  };
}

export function sixAttributeUpgrade(medal: CSAMedal, playerId: string): MedalUpgrade {
  // A six-attribute medal's type doubles as its place, so no slot has to be passed in.
  const place = medal.GetMedalType();
  return {
    medal,
    costs: (level) => medal.GetSixAttributeBasicCostTblByLevel(level),
    costText: (level) =>
      priced(GetStrSAMedalUpgradeContaintsBySATypeAndLevel(playerId, place, level)),
    request(level) {
      // This check takes the target level itself; the id for that level is needed only for
      // sending.
      if (!CheckPlayerSAMedalUpgrade(playerId, place, level, true)) return;
      g_game.mgr_medal_illustrations.SendSixAttributeUpgrade(playerId, medal.GetIdByLevel(level));
    },
    announce: () => tellSuccess("Honor_success_sub_fundamental_promoted"),
  };
}

function priced(costs: string): string {
  return TR("Honorskill_Main_Update_Tips1", costs);
}

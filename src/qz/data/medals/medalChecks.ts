// The server decides every change to a medal. These checks avoid requests that it would refuse.
// Each reports one failed rule at most. The slots of skill medals and the places of six-attribute
// medals are numbered from 1.
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import { ECurrencyType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { GetErrorDecByCode } from "../../tools/texts";
import { isMedal, LOCKED_SLOT } from "../players/attributes";
import {
  GetTblMedalUpgradeContaintsBySlotPosAndLevel,
  GetTblPotentialMedalUpgradeContaintsBySkillId,
  GetTblSAMedalUpgradeContaints,
  GetTblSlotUnlockContaintsBySlotPos,
  type MedalCost,
} from "./medalCosts";
import {
  GetMedalTypeAndLevelById,
  medalAdditions,
  medalFitsSlot,
  medalLevel,
  POTENTIAL_SLOT,
  TOP_FUNDAMENTAL_LEVEL,
} from "./medals";

/**
 * The numbers are keys for GetErrorDecByCode, through which `refuse` finds its text, so changing
 * one changes the message that the user sees.
 */
export enum EMedalError {
  NotOwnPlayer = 6901,
  NoSuchSlot = 6902,
  SlotNotLocked = 6903,
  PreviousSlotEmpty = 6904,
  WrongSlot = 7002,
  SameMedalTwice = 7007,
  AttributeAtMaximum = 7009,
}

type CostCheck = (cost: MedalCost, showBox: boolean) => boolean;

/**
 * A type without an entry here isn't rejected: `canAfford` counts it as a material.
 */
const CurrencyCheckers: Partial<Record<ECurrencyType, CostCheck>> = {
  [ECurrencyType.MONEY]: ({ number }, showBox) =>
    g_game.CheckRechargeGold(number, TR("title_not_enough_money"), showBox),
  [ECurrencyType.DIAMOND]: ({ number }, showBox) =>
    g_game.CheckRechargeDiamond(number, TR("Diamond_Notenough_title"), showBox),
  [ECurrencyType.SKILL_MONEY]: ({ number }, showBox) =>
    g_game.CheckRechargeSkillMoney(number, TR("Honor_Notenough_title"), showBox),
};

function hasMaterial({ number, tid = 0 }: MedalCost, showBox: boolean): boolean {
  // A negative amount would pass the comparison below even with no stock, so it is refused here,
  // without a box. An amount of 0 must pass, because the price of a potential medal keeps its zero
  // entries.
  if (number < 0) return false;
  if (g_game.mgr_material_list.GetMaterialNum(tid) >= number) return true;
  if (showBox) Application.MessageBoxOk("", TR("Honor_tip_not_enough_item"), TR("Button_confirm"));
  return false;
}

/**
 * Stops at the first cost that can't be met, so that several shortages don't open several boxes.
 * An empty list counts as affordable.
 */
function canAfford(costs: readonly MedalCost[], showBox: boolean): boolean {
  return costs.every((cost) => (CurrencyCheckers[cost.type] ?? hasMaterial)(cost, showBox));
}

/**
 * Compares the enum's numbers, so the numbering of ECurrencyType decides what is left out:
 * experience medals and whatever is numbered above them.
 */
function currenciesOf(costs: readonly MedalCost[]): MedalCost[] {
  return costs.filter(({ type }) => type < ECurrencyType.EXP_MEDAL);
}

/** The medals in a player's slots. All slots of another club's player count as locked. */
function medalsOf(playerId: string) {
  const details = g_game.mgr_team_player_team_info;
  return {
    slots: details.GetPlayerSkillSlots(playerId),
    places: details.GetPlayerSixAttributeSkillSlots(playerId),
    basic: details.GetPlayerBasicMedalSlots(playerId),
  };
}

/**
 * Returns the literal false so that a check can report a rule and end in one statement.
 */
function refuse(reason: EMedalError | string): false {
  Application.MessageBoxOk("", typeof reason === "string" ? reason : GetErrorDecByCode(reason));
  return false;
}

export function CheckPlayerInSelfTeam(playerId: string | undefined): boolean {
  return g_game.mgr_roster.FindPlayerData(playerId) !== undefined;
}

/** Whether this level of a skill medal may go into the slot now. */
export function CheckPlayerMedalUpgrade(playerId: string, slot: number, medalId: number): boolean {
  const { medal_type, medal_level } = GetMedalTypeAndLevelById(medalId);
  // A medal without a row has no level with which to look up a price, so it ends here without a
  // box.
  if (isMedal(medalId) && medal_type === undefined) return false;
  // The price comes before the club and the slot. If there is too little gold, even another club's
  // player gets the list of costs and not NotOwnPlayer.
  if (!checkUpgradeCosts(playerId, slot, medalId, medal_level)) return false;

  const player = g_game.mgr_roster.FindPlayerData(playerId);
  if (!player) return refuse(EMedalError.NotOwnPlayer);
  const slots = player.GetSkill();
  if (slots[slot - 1] === undefined) return refuse(EMedalError.NoSuchSlot);
  if (slots[slot - 1] === LOCKED_SLOT) return false;
  if (!medalFitsSlot(medalId, slot)) return refuse(EMedalError.WrongSlot);

  // One attribute at its maximum is enough to refuse, even if the medal would still raise others.
  // With a maximum of 90, exactly 90 points already count.
  const isMaxedOut = medalAdditions(medalId).some(
    ({ id, max_value }) => player.GetSingleAttribute(id, true) >= max_value,
  );
  if (isMaxedOut) return refuse(EMedalError.AttributeAtMaximum);

  // The slot's own medal is left out; otherwise it could never be replaced by its next level,
  // which has the same type.
  const others = slots.filter((value, index) => index !== slot - 1 && isMedal(value));
  const hasTwin = others.some((other) => GetMedalTypeAndLevelById(other).medal_type === medal_type);
  return hasTwin ? refuse(EMedalError.SameMedalTwice) : true;
}

function checkUpgradeCosts(
  playerId: string,
  slot: number,
  medalId: number,
  level: number | undefined,
): boolean {
  const isPotential = slot === POTENTIAL_SLOT;
  const costs = isPotential
    ? GetTblPotentialMedalUpgradeContaintsBySkillId(playerId, medalId)
    : GetTblMedalUpgradeContaintsBySlotPosAndLevel(slot, level);
  // For the potential slot, materials must suffice too; for the others only currencies are
  // compared. The message below carries the unfiltered list in both cases.
  if (canAfford(isPotential ? costs : currenciesOf(costs), false)) return true;
  g_game.message.Send(EGameEvent.ResourceNotEnoughOpen, costs);
  return false;
}

/**
 * Whether the slot can be unlocked now. A rule that forbids this is always reported to the user,
 * but a lack of funds only with `showBox`.
 */
export function CheckPlayerSlotUnlock(playerId: string, slot: number, showBox = false): boolean {
  const { slots, basic } = medalsOf(playerId);
  const { honorslot, honorskill_fundamentallevelup } = g_game.zdb;
  const value = slots[slot - 1];
  // A slot without a row needs level 0, so the level rule lets it through to the later checks,
  // which can report NoSuchSlot.
  const neededLevel = honorslot.GetData(slot)?.UnlockLevel ?? 0;
  const basicLevel = isMedal(basic) ? honorskill_fundamentallevelup.GetData(basic)?.Level : 0;

  // A slot that holds a medal skips this rule, so it is reported as already unlocked however low
  // the basic medal is.
  if (!isMedal(value) && (basicLevel ?? 0) < neededLevel) {
    if (basic === LOCKED_SLOT) return refuse(TR("Honor_failed_tip_unlock_fundamental"));
    return refuse(TR("Honor_failed_tip_fundamental_level", neededLevel));
  }
  if (!CheckPlayerInSelfTeam(playerId)) return refuse(EMedalError.NotOwnPlayer);
  if (value === undefined) return refuse(EMedalError.NoSuchSlot);
  if (value !== LOCKED_SLOT) return refuse(EMedalError.SlotNotLocked);
  // The slot before must hold a medal; being unlocked isn't enough. For slot 2 that is index 0.
  if (slot > 1 && !isMedal(slots[slot - 2])) return refuse(EMedalError.PreviousSlotEmpty);
  return canAfford(currenciesOf(GetTblSlotUnlockContaintsBySlotPos(slot)), showBox);
}

export function CheckPlayerMedalForget(medalId: number): boolean {
  if (!isMedal(medalId)) return true;
  // The fee depends on the medal's level alone, so medals of different types at one level cost the
  // same to forget.
  const level = g_game.zdb.honorskilllevelup.GetData(medalLevel(medalId, false));
  return canAfford([{ type: ECurrencyType.DIAMOND, number: level?.ForgetDiamondCost ?? 0 }], true);
}

/**
 * Whether one of a player's six attribute medals may be raised to `level` now. `place` is the
 * medal's number, from 1 to 6.
 */
export function CheckPlayerSAMedalUpgrade(
  playerId: string | undefined,
  place: number | undefined,
  level: number,
  showBox = false,
): boolean {
  const costs = GetTblSAMedalUpgradeContaints(place, level);
  // No price means that the place or level doesn't exist. An empty list is different: `canAfford`
  // accepts it.
  if (playerId === undefined || !costs) return false;
  // Funds come first, so with `showBox` a shortage is reported even while the basic medal is
  // locked. The lock itself is refused without a box.
  return canAfford(costs, showBox) && medalsOf(playerId).basic !== LOCKED_SLOT;
}

export function CheckSAMedalUpgradeByPlayerId(playerId: string): boolean {
  // A place without a medal has level 0 and asks for level 1. One at level 18 asks for 19, which
  // has no price, and so fails.
  return medalsOf(playerId).places.some((medalId, index) =>
    CheckPlayerSAMedalUpgrade(playerId, index + 1, medalLevel(medalId, true) + 1),
  );
}

/** The basic medal can be raised once all six medals around it are at a higher level. */
export function CheckBasicMedalUpgradeContaints(playerId: string): boolean {
  const { places, basic } = medalsOf(playerId);
  // The basic medal's ids run one ahead of its levels: id 3 is level 2, so each place must have
  // reached level 3. Ids 0 and 1 both give level 0.
  const level = Math.max(0, basic - 1);
  return level < TOP_FUNDAMENTAL_LEVEL && places.every((id) => medalLevel(id, true) > level);
}

export function CheckPlayerBasicMedalUpgrade(playerId: string | undefined): boolean {
  if (playerId === undefined) return false;
  return CheckPlayerInSelfTeam(playerId) && CheckBasicMedalUpgradeContaints(playerId);
}

/** Whether the basic medal may be unlocked or, once it is, raised. */
export function CheckBasicMedalsDealByPlayerId(playerId: string): boolean {
  if (medalsOf(playerId).basic !== LOCKED_SLOT) return CheckBasicMedalUpgradeContaints(playerId);
  // Compares the gold directly instead of through `canAfford`, so a shortage opens no box.
  return g_game.mgr_currency.gold >= g_game.GetParamVal(EParameter.BasicMedalGoldCost);
}

export function CanPlayerOneClickUpgrade(playerId: string | undefined): boolean {
  const player = g_game.mgr_roster.FindPlayerData(playerId);
  if (!player || player.playerInSell === 1) return false;
  return (
    CheckSAMedalUpgradeByPlayerId(player.playerId) ||
    CheckBasicMedalsDealByPlayerId(player.playerId)
  );
}

/*
 * Opens a player's skill slots, puts medals into them, raises these and removes them. Slots count
 * from 1, while the list of their places counts from 0, hence each `slot - 1`. An operation makes
 * its own checks first, then charges the club and changes the player last, so a refused request
 * leaves the player as he was. Learning, raising and forgetting all end in the same swap, which
 * keeps effects, BMI and the slot's content in step.
 */
import { findRow, rowOf } from "../../content/tables/lib/allRows";
import {
  EAbilityIdxBySlotId,
  EMPTY_SLOT,
  isMedal,
  LOCKED_SLOT,
} from "../../src/qz/data/players/attributes";
import type { CZdbHonorskill } from "../../src/zdb/rows";
import { columnNumbers } from "../../src/zdb/ZdbData";
import { refuse } from "../feature";
import { basicLevelOf, medalAt, putMedal } from "../world/medals";
import { ratingOf } from "../world/players";
import { charge, inDiamonds, type Price } from "../world/prices";
import type { ClubMoment } from "../world/state";
import type { Player } from "../world/types";
import { applyEffects, effectsOf } from "./effects";
import { lackOf, MedalError } from "./errors";

const POTENTIAL_SLOT = 4;

/**
 * Also guards the slot number: callers read the slot through this before they use `slot - 1`
 * themselves.
 */
function inSlot(player: Player, slot: number): number {
  return medalAt(player, EAbilityIdxBySlotId[slot - 1] ?? refuse(MedalError.NoSuchSlot));
}

export function unlockSlot(at: ClubMoment, player: Player, slot: number): void {
  if (inSlot(player, slot) !== LOCKED_SLOT) refuse(MedalError.SlotNotLocked);
  // Slots open in order, and an empty one doesn't count: slot 3 needs a medal in slot 2.
  if (slot > 1 && !isMedal(inSlot(player, slot - 1))) refuse(MedalError.PreviousSlotEmpty);
  const row = rowOf("honorslot", slot);
  if (basicLevelOf(player) < row.UnlockLevel) refuse(MedalError.BasicMedalTooLow);
  const price: Price = columnNumbers(2).map((n) => [row[`UnlockType${n}`], row[`UnlockPara${n}`]]);
  charge(at, price, lackOf);
  putMedal(player, EAbilityIdxBySlotId[slot - 1], EMPTY_SLOT);
}

/** Learns a medal's first level, or goes on to its next. */
export function raiseSkill(at: ClubMoment, player: Player, slot: number, id: number): void {
  const medal = findRow("honorskill", id);
  // The slot must hold exactly the medal's predecessor. An unknown id fails here too, as undefined
  // equals no slot's content.
  if (medal?.FrontSkillID !== inSlot(player, slot)) refuse(MedalError.NotTheNextLevel);
  // A medal with an `AbleSlot` fits only there; one without fits anywhere but in the potential
  // slot.
  if (medal.AbleSlot ? slot !== medal.AbleSlot : slot === POTENTIAL_SLOT) {
    refuse(MedalError.WrongSlot);
  }
  // On a later level, the medal's previous level is still in its slot and could pass for a
  // duplicate.
  if (medal.SkillLV === 1) checkLearning(player, medal);
  // A maximum of 0 means no limit. One attribute at its limit is enough to refuse the medal.
  const isMaxedOut = columnNumbers(4).some((n) => {
    const maximum = medal[`AddAttributeID${n}Max`];
    return maximum > 0 && ratingOf(player, medal[`AddAttributeID${n}`]) >= maximum;
  });
  if (isMaxedOut) refuse(MedalError.AttributeAtMaximum);
  charge(at, priceOf(player, slot, medal), lackOf);
  replaceMedal(player, slot, medal);
}

export function forgetSkill(at: ClubMoment, player: Player, slot: number): void {
  const medal = findRow("honorskill", inSlot(player, slot));
  if (!medal || rowOf("honorslot", slot).IsForget !== 0) refuse(MedalError.CannotForget);
  charge(at, inDiamonds(rowOf("honorskilllevelup", medal.SkillLV).ForgetDiamondCost), lackOf);
  replaceMedal(player, slot, undefined);
}

function checkLearning(player: Player, medal: CZdbHonorskill): void {
  // Looks through all slots, as a medal of the same type may be in another one.
  const owned = EAbilityIdxBySlotId.map((place) => findRow("honorskill", medalAt(player, place)));
  if (owned.some((it) => it?.InHonorType === medal.InHonorType)) refuse(MedalError.SameMedalTwice);
  if (ratingOf(player, medal.SkillRestrictType) < medal.SkillRestrictAmount) {
    refuse(MedalError.LacksPotential);
  }
}

function priceOf(player: Player, slot: number, medal: CZdbHonorskill): Price {
  // The first three slots have their own cost columns by level. Any other slot is priced by medal
  // and by the player's rating.
  const column = columnNumbers(3).find((n) => n === slot);
  if (column) {
    const row = rowOf("honorskilllevelup", medal.SkillLV);
    return columnNumbers(2).map((n) => [
      row[`SkillSlot${column}CostType${n}`],
      row[`SkillSlot${column}Cost${n}`],
    ]);
  }
  const row = rowOf("honorskill_potentialcost", medal.Id);
  // Rounded down to find a row, and at least 1: a rating of 63.8 uses row 63, and 0.4 uses row 1.
  const points = Math.max(1, Math.floor(ratingOf(player, medal.AddAttributeID1)));
  const percent = rowOf("honorskill_potentialpara", points).Para;
  return columnNumbers(3).map((n) => [
    row[`CostType${n}`],
    Math.floor((row[`CostNum${n}`] * percent) / 100),
    row[`CostTid${n}`],
  ]);
}

/** A row holds a level's whole effect, so the level before it is taken off first. */
function replaceMedal(player: Player, slot: number, medal: CZdbHonorskill | undefined): void {
  const old = findRow("honorskill", inSlot(player, slot));
  // Taking the old effect off first also makes room below the maximum, which could otherwise cut
  // the new one short.
  if (old) applyEffects(player, effectsOf(old), -1);
  if (medal) applyEffects(player, effectsOf(medal));
  player.bmi += (medal?.AddBMI ?? 0) - (old?.AddBMI ?? 0);
  // A forgotten medal leaves the slot empty, not locked, so it needn't be unlocked again.
  putMedal(player, EAbilityIdxBySlotId[slot - 1], medal?.Id ?? EMPTY_SLOT);
}

// The basic medal and the six-attribute medals. The effects of their levels add up, and are never
// taken away.

import { BASIC_LEVELS, basicMedalId, sixMedalId } from "../../content/facts/medals";
import { findRow, parameterValue, rowOf } from "../../content/tables/lib/allRows";
import { range } from "../../content/tables/lib/tables";
import { EParameter } from "../../src/parameter_def";
import { EAbilityIdxBySixAttributeSlotId } from "../../src/qz/data/players/attributes";
import { EPlayerAttr as Attr } from "../../src/qz/QGameEnum";
import type { CZdbHonorskillFundamental } from "../../src/zdb/rows";
import { columnNumbers } from "../../src/zdb/ZdbData";
import { refuse } from "../feature";
import { BASIC_MEDAL, basicLevelOf, putMedal, sixLevelsOf } from "../world/medals";
import { canAfford, charge, inGold, type Price } from "../world/prices";
import type { ClubMoment } from "../world/state";
import type { Player } from "../world/types";
import { applyEffects, effectsOf } from "./effects";
import { lackOf, MedalError } from "./errors";

/**
 * Level 0 means that the basic medal is still missing. The check precedes the charge, so asking
 * twice doesn't cost twice.
 */
export function unlockBasic(at: ClubMoment, player: Player): void {
  if (basicLevelOf(player) > 0) refuse(MedalError.NotTheNextLevel);
  charge(at, inGold(parameterValue(EParameter.BasicMedalGoldCost)), lackOf);
  advanceBasic(player);
}

/**
 * Costs nothing. The id must be exactly the next level's, so a repeated request is refused.
 */
export function raiseBasic(player: Player, id: number): void {
  const isNext = id === basicMedalId(basicLevelOf(player) + 1);
  if (!isNext || !mayAdvance(player)) refuse(MedalError.NotTheNextLevel);
  advanceBasic(player);
}

export function raiseSix(at: ClubMoment, player: Player, id: number): void {
  if (basicLevelOf(player) === 0) refuse(MedalError.BasicMedalTooLow);
  const row = findRow("honorskill_fundamental", id);
  // `Place` counts from 1. If the medal at place 3 has level 4, only the row for place 3 and level
  // 5 passes.
  if (!row || row.SkillLV !== sixLevelsOf(player)[row.Place - 1] + 1) {
    refuse(MedalError.NotTheNextLevel);
  }
  charge(at, priceOf(row), lackOf);
  putMedal(player, EAbilityIdxBySixAttributeSlotId[row.Place - 1], id);
  applyEffects(player, effectsOf(row));
}

/** Raises the lowest medal that the club can pay for, again and again; the basic medal follows. */
export function raiseAllFundamentals(at: ClubMoment, player: Player): void {
  if (basicLevelOf(player) === 0) unlockBasic(at, player);
  // Each purchase changes both the levels and the club's means, so the choice is made afresh every
  // time. It ends when no next level is affordable or all medals are at the top.
  for (let next = lowestAffordable(at, player); next; next = lowestAffordable(at, player)) {
    raiseSix(at, player, next.Id);
  }
  // Several levels can be due at once: with the lowest medal at 5 and the basic one at 3, this
  // runs twice.
  while (mayAdvance(player)) advanceBasic(player);
}

/**
 * Medals at the top level drop out. If the lowest medal's next level is too dear, the next lowest
 * is tried; equal levels keep the order of their places.
 */
function lowestAffordable(at: ClubMoment, player: Player) {
  return sixLevelsOf(player)
    .flatMap((level, index) =>
      level < BASIC_LEVELS ? rowOf("honorskill_fundamental", sixMedalId(index + 1, level + 1)) : [],
    )
    .sort((a, b) => a.SkillLV - b.SkillLV)
    .find((row) => canAfford(at, priceOf(row)));
}

/**
 * The basic medal may only catch up with the lowest of the six: 4, 4, 5, 5, 6, 6 lets it rise from
 * 3 to 4, but no further.
 */
function mayAdvance(player: Player): boolean {
  return Math.min(...sixLevelsOf(player)) > basicLevelOf(player);
}

/**
 * Neither checks nor charges; callers must do so first. The row holds a single amount, which goes
 * to every attribute in the range.
 */
function advanceBasic(player: Player): void {
  const row = rowOf("honorskill_fundamentallevelup", basicMedalId(basicLevelOf(player) + 1));
  putMedal(player, BASIC_MEDAL, row.ID);
  applyEffects(
    player,
    range(Attr.Speed, Attr.Transition).map((attribute) => [attribute, row.AttributePlus]),
  );
}

function priceOf(row: CZdbHonorskillFundamental): Price {
  return columnNumbers(3).map((n) => [
    row[`CostType${n}`],
    row[`CostNum${n}`],
    row[`CostSubType${n}`],
  ]);
}

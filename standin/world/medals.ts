// A player's medals are stored among his attributes, as the ids of their rows.

import { basicMedalId, SKILL_MEDALS, sixMedalId, skillMedalId } from "../../content/facts/medals";
import { findRow, rowOf } from "../../content/tables/lib/allRows";
import {
  EAbilityIdxBySixAttributeSlotId,
  EAbilityIdxBySlotId,
  EMPTY_SLOT,
  HUNDREDTHS,
} from "../../src/qz/data/players/attributes";
import { EPlayerAttr as Attr } from "../../src/qz/QGameEnum";
import { type Random, randomFor } from "../random";
import type { Club, Player } from "./types";

/** Where the basic medal is stored. */
export const BASIC_MEDAL = Attr.Spare22;

export function medalAt(player: Player, place: Attr): number {
  return player.attributes[place] / HUNDREDTHS;
}

/** Stores the medal and leaves the attributes that it raises alone. */
export function putMedal(player: Player, place: Attr, id: number): void {
  player.attributes[place] = id * HUNDREDTHS;
}

/** 0 while it is locked. */
export function basicLevelOf(player: Player): number {
  return findRow("honorskill_fundamentallevelup", medalAt(player, BASIC_MEDAL))?.Level ?? 0;
}

/** The levels of the six-attribute medals, from place 1. */
export function sixLevelsOf(player: Player): number[] {
  return EAbilityIdxBySixAttributeSlotId.map(
    (place) => findRow("honorskill_fundamental", medalAt(player, place))?.SkillLV ?? 0,
  );
}

interface Career {
  basic: number;
  /** How many of the six-attribute medals are a level ahead of the basic one. */
  ahead: number;
  /** The levels in the open slots; 0 for an empty one. */
  slots: number[];
}

/** The medals by place in the squad. The other players have none yet. */
const CAREERS: Career[] = [
  { basic: 6, ahead: 6, slots: [9, 4] },
  { basic: 4, ahead: 3, slots: [6] },
  { basic: 9, ahead: 2, slots: [14, 10, 5, 0] },
  { basic: 14, ahead: 4, slots: [36, 22, 15, 7] },
  { basic: 7, ahead: 1, slots: [12, 5, 0] },
  { basic: 3, ahead: 2, slots: [3, 0] },
  { basic: 2, ahead: 0, slots: [2] },
  { basic: 1, ahead: 0, slots: [] },
];

/**
 * Gives a squad the medals that it has collected so far. Its attributes already include their
 * effects.
 */
export function decorateSquad(seed: number, club: Club): void {
  const random = randomFor(seed, `medals of ${club.name}`);
  for (const [index, career] of CAREERS.entries()) decorate(club.players[index], career, random);
}

/** Gives a player outside any squad a few medals, or none. */
export function decoratePlayer(random: Random, player: Player): void {
  const career = random.pick([...CAREERS.slice(-4), CAREERS[1], undefined, undefined]);
  if (career) decorate(player, career, random);
}

function decorate(player: Player, { basic, ahead, slots }: Career, random: Random): void {
  putMedal(player, BASIC_MEDAL, basicMedalId(basic));
  for (const [index, place] of EAbilityIdxBySixAttributeSlotId.entries()) {
    const level = index < ahead ? basic + 1 : basic;
    putMedal(player, place, sixMedalId(index + 1, level));
  }
  let unused = SKILL_MEDALS.map(({ type }) => rowOf("honorskill", skillMedalId(type, 1))).filter(
    (row) => row.SkillRestrictType === 0,
  );
  for (const [index, level] of slots.entries()) {
    const reserved = unused.filter((row) => row.AbleSlot === index + 1);
    const choice = reserved.length > 0 ? reserved : unused.filter((row) => row.AbleSlot === 0);
    // Prefers medals for what the player is good at.
    const medal = random.weighted(
      choice,
      (row) => (player.attributes[row.AddAttributeID1] || player.attributes[Attr.Overall]) ** 6,
    );
    unused = unused.filter((row) => row !== medal);
    const id = level > 0 ? skillMedalId(medal.InHonorType, level) : EMPTY_SLOT;
    putMedal(player, EAbilityIdxBySlotId[index], id);
  }
}

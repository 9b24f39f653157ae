import { CKeyDefence, GROUP_SIZE } from "./CKeyDefence";
import type { CRosterData } from "./CRosterData";
import { ATTACKERS_OF_A_KIND, NO_PLAYER } from "./lineup";

/** The rows of slots on the tactics tab. */
export enum EPosType {
  /** The two post-up attackers. */
  AtkIn = 0,
  /** The two isolation attackers. */
  AtkOut = 1,
  /** The defenders in each key-defence group. */
  Def1 = 2,
  Def2 = 3,
  /** The opposing players whom each group guards. */
  Key1 = 4,
  Key2 = 5,
}

/** A family of slots, in which a player can hold only one. */
export enum EPlayerPosType {
  AtkIn = 0,
  AtkOut = 1,
  Def = 2,
  Key = 3,
}

export interface TacticSlot {
  type: EPosType;
  /** Within its row, from 0. */
  index: number;
}

const ROWS_OF_FAMILY: Record<EPlayerPosType, EPosType[]> = {
  [EPlayerPosType.AtkIn]: [EPosType.AtkIn],
  [EPlayerPosType.AtkOut]: [EPosType.AtkOut],
  [EPlayerPosType.Def]: [EPosType.Def1, EPosType.Def2],
  [EPlayerPosType.Key]: [EPosType.Key1, EPosType.Key2],
};

export const FAMILIES = [
  EPlayerPosType.AtkIn,
  EPlayerPosType.AtkOut,
  EPlayerPosType.Def,
  EPlayerPosType.Key,
];

export function familyOf(type: EPosType): EPlayerPosType {
  return FAMILIES.find((family) => ROWS_OF_FAMILY[family].includes(type)) ?? EPlayerPosType.Key;
}

/** The family's slots, row by row. */
export function slotsOf(family: EPlayerPosType): TacticSlot[] {
  const length = family < EPlayerPosType.Def ? ATTACKERS_OF_A_KIND : GROUP_SIZE;
  return ROWS_OF_FAMILY[family].flatMap((type) =>
    Array.from({ length }, (_, index) => ({ type, index })),
  );
}

/**
 * The ids of the players in all slots of the family to which `type` belongs (see `EPlayerPosType`),
 * with `NO_PLAYER` for an empty slot. Also writes `NO_PLAYER` into attacker slots that the record
 * lacks.
 */
export function GetPlayerIdArrByPosTypeAndRoster(roster: CRosterData, type: EPosType): string[] {
  const family = familyOf(type);
  return slotsOf(family).map((slot) => {
    const row = rowOf(roster, slot.type);
    const id = row?.[slot.index] || NO_PLAYER;
    if (row && family < EPlayerPosType.Def) row[slot.index] = id;
    return id;
  });
}

function rowOf(roster: CRosterData, type: EPosType): string[] | undefined {
  if (type === EPosType.AtkIn) return roster.arrPaintAttacker;
  if (type === EPosType.AtkOut) return roster.arrPerimeterAttacker;
  const family = familyOf(type);
  const group = roster.arrKeyDefence.at(ROWS_OF_FAMILY[family].indexOf(type));
  return family === EPlayerPosType.Def ? group?.arr_my_player : group?.arr_key_player;
}

/** Adds the groups and places that the record lacks. A server may send none. */
function fillUpGroups({ arrKeyDefence: groups }: CRosterData): void {
  for (const { type, index } of slotsOf(EPlayerPosType.Key)) {
    groups[type - EPosType.Key1] ??= new CKeyDefence();
    const { arr_key_player, arr_my_player } = groups[type - EPosType.Key1];
    arr_key_player[index] ??= NO_PLAYER;
    arr_my_player[index] ??= NO_PLAYER;
  }
}

/** The choice of a player for one slot. Only `Save` writes it to the record. */
export class SlotChoice {
  private readonly _slots: TacticSlot[];
  private readonly _position: number;
  private readonly _at_opening: readonly string[];
  private _tmp_save: readonly string[];

  constructor(
    private readonly _roster: CRosterData,
    { type, index }: TacticSlot,
    private readonly _IsCandidate: (id: string) => boolean,
  ) {
    this._slots = slotsOf(familyOf(type));
    this._position = this._slots.findIndex((it) => it.type === type && it.index === index);
    this._at_opening = GetPlayerIdArrByPosTypeAndRoster(_roster, type);
    this._tmp_save = this._at_opening;
  }

  /**
   * The chosen player, or `NO_PLAYER` if he isn't a candidate any more. For example, a slot for an
   * opposing key player may still hold one of an earlier opponent.
   */
  get chosenId(): string {
    const id = this._tmp_save[this._position];
    return this._IsCandidate(id) ? id : NO_PLAYER;
  }

  /**
   * Chooses the player for the slot, and empties any other slot of the same family that he holds.
   * Choosing somebody else afterwards gives him that other slot back.
   */
  Pick(id: string): void {
    const vacated = this._at_opening.map((it) => (it === id ? NO_PLAYER : it));
    this._tmp_save = vacated.with(this._position, id);
  }

  SlotOf(id: string): TacticSlot | undefined {
    if (id === this.chosenId) return this._slots[this._position];
    return id === NO_PLAYER ? undefined : this._slots[this._tmp_save.indexOf(id)];
  }

  Save(): void {
    if (this._tmp_save === this._at_opening) return;
    fillUpGroups(this._roster);
    for (const [position, { type, index }] of this._slots.entries()) {
      const row = rowOf(this._roster, type);
      if (row) row[index] = this._tmp_save[position];
    }
  }
}

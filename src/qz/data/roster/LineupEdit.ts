import type { CPlayerData } from "../players/CPlayerData";
import type { CRosterData } from "./CRosterData";
import { LINEUP_SLOTS, NO_PLAYER } from "./lineup";

/** The kinds of place that a player can have. */
export enum EPlayerType {
  Start = 0,
  Back = 1,
  /** Among the reserves. */
  Subs = 2,
  /** Outside the roster. */
  Under = 3,
}

export interface LineupSlot {
  type: EPlayerType;
  index: number;
}

/** As a slot's index: the end of the reserves, or of the list of players outside the roster. */
export const LIST_END = -1;

interface Squad {
  find: (id: string) => Pick<CPlayerData, "IsInjure"> | undefined;
  /** The players outside the roster. The injured among them can't be dragged in. */
  outside: readonly string[];
  /** One more than the bench and the reserves may hold together. */
  reserveLimit: number;
}

const SMALLEST_ROSTER = 8;
const { Start, Back, Subs, Under } = EPlayerType;
const RESERVES_END = { type: Subs, index: LIST_END };

/**
 * Moves players between the places of a roster record, and changes the record at once. Keeps its
 * own lists of the reserves and of the players outside the roster, so that each player stays where
 * a move has put him.
 */
export class LineupEdit {
  private readonly _arr_subs: string[];
  private readonly _arr_unders: string[];

  /** If `earlier` is given, keeps its order of the reserves and of the players outside. */
  constructor(
    private readonly _roster: CRosterData,
    private readonly _squad: Squad,
    earlier?: LineupEdit,
  ) {
    this._arr_subs = inOrder(_roster.arrSubsPlayerId, earlier?._arr_subs);
    this._arr_unders = inOrder(_squad.outside, earlier?._arr_unders);
  }

  IdsOf(type: EPlayerType): readonly string[] {
    return this._List(type);
  }

  IdAt({ type, index }: LineupSlot): string {
    return this._List(type)[index] ?? NO_PLAYER;
  }

  /**
   * Whether a drop is onto another place. The reserves count as one place, and so do the players
   * outside the roster.
   */
  IsMove(source: LineupSlot, target: LineupSlot): boolean {
    return source.type !== target.type || (!isList(source.type) && source.index !== target.index);
  }

  /** The language key of the message if the move isn't allowed. */
  RefusalOf(source: LineupSlot, target: LineupSlot): string | undefined {
    const isVacant = this.IdAt(target) === NO_PLAYER;
    if (source.type === Start && isVacant) return "player_manager_move_tips1";
    if (source.type === Under && this._squad.find(this.IdAt(source))?.IsInjure())
      return "player_manager_move_tips4";
    const needsRoom = target.type === Subs || (target.type === Back && isVacant);
    if (source.type === Under && needsRoom && this._IsBenchFull())
      return "player_manager_move_tips8";
    const isAtFloor = this._roster.arrAllPlayerId.length <= SMALLEST_ROSTER;
    return target.type === Under && isAtFloor ? "error_code_1212" : undefined;
  }

  /** Whether the move gives a substitute another position to back up, besides his own. */
  IsDoubling(source: LineupSlot, target: LineupSlot): boolean {
    return source.type === Back && target.type === Back && this.IdAt(target) === NO_PLAYER;
  }

  Exchange(source: LineupSlot, target: LineupSlot): void {
    const [moved, displaced] = [this.IdAt(source), this.IdAt(target)];
    if (source.type === Under) this._ChangeMembers(moved, displaced);
    if (target.type === Under) this._ChangeMembers(displaced, moved);
    if (source.type === Back && target.type === Back) {
      if (displaced !== NO_PLAYER) this._Write(source, displaced);
      this._Write(target, moved);
    } else {
      this._Replace(source, displaced);
      this._Replace(target, moved);
    }
  }

  /** As far as possible, fills the starting five, and then the roster to its smallest size. */
  FillUp(): void {
    this._TryFillStartPlayer();
    const isFit = (id: string) => this._squad.find(id)?.IsInjure() === false;
    for (const id of this._arr_unders.filter(isFit)) {
      if (this._roster.arrAllPlayerId.length >= SMALLEST_ROSTER) return;
      this.Exchange({ type: Under, index: this._arr_unders.indexOf(id) }, RESERVES_END);
    }
  }

  /**
   * Fills each empty place in the starting five with its own substitute or, if there is none, with
   * another substitute, a reserve or a fit player from outside the roster.
   */
  private _TryFillStartPlayer(): void {
    const { find } = this._squad;
    for (let index = 0; index < LINEUP_SLOTS; index++) {
      const vacancy = { type: Start, index };
      if (this.IdAt(vacancy) !== NO_PLAYER) continue;
      const candidate = [Back, Subs, Under]
        .flatMap((type) => this._List(type).map((_, place) => ({ type, index: place })))
        .sort((a, b) => Number(isRelief(b, index)) - Number(isRelief(a, index)))
        .find((slot) => {
          const player = find(this.IdAt(slot));
          return player && (slot.type !== Under || !player.IsInjure());
        });
      if (!candidate) return;
      this.Exchange(candidate, vacancy);
    }
  }

  private _List(type: EPlayerType): string[] {
    if (type === Start) return this._roster.arrStartPlayerId;
    if (type === Back) return this._roster.arrBenchPlayerId;
    return type === Subs ? this._arr_subs : this._arr_unders;
  }

  private _IsBenchFull(): boolean {
    const substitutes = new Set(this._List(Back).filter((id) => id !== NO_PLAYER));
    return this._arr_subs.length + substitutes.size >= this._squad.reserveLimit - 1;
  }

  private _ChangeMembers(joining: string, leaving: string): void {
    const staying = this._roster.arrAllPlayerId.filter((id) => id !== leaving);
    this._roster.arrAllPlayerId = joining === NO_PLAYER ? staying : [...staying, joining];
  }

  /** Puts a player into the slot. The successor of a substitute takes over all of his positions. */
  private _Replace(slot: LineupSlot, id: string): void {
    const holder = this.IdAt(slot);
    if (slot.type !== Back || holder === NO_PLAYER) this._Write(slot, id);
    else this._roster.arrBenchPlayerId = this._List(Back).map((it) => (it === holder ? id : it));
  }

  private _Write({ type, index }: LineupSlot, id: string): void {
    const ids = this._List(type);
    if (!isList(type)) {
      while (ids.length < index) ids.push(NO_PLAYER);
      ids[index] = id;
    } else if (id === NO_PLAYER) ids.splice(index, 1);
    else if (index in ids) ids[index] = id;
    else ids.push(id);
  }
}

function inOrder(ids: readonly string[], order: readonly string[] = []): string[] {
  return [...new Set([...order.filter((id) => ids.includes(id)), ...ids])];
}

function isList(type: EPlayerType): boolean {
  return type === Subs || type === Under;
}

/** Whether the slot is that of the position's substitute. */
function isRelief({ type, index }: LineupSlot, position: number): boolean {
  return type === Back && index === position;
}

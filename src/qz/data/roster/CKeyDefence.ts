/*
 * Pairs opposing key players with their defenders by index, and converts the pairs from and to
 * messages and stored rosters. Both lists must stay equally long, so data is checked or evened out
 * on its way in and out.
 */
import { valuesOf } from "../../../proto/message";
import { KeyDefence } from "../../../proto/msgprotoclass_qz";
import { NO_PLAYER, sameLeading } from "./lineup";

export const GROUP_SIZE = 4;

/** Opposing key players, with the defender of each at the same index. */
export class CKeyDefence {
  arr_key_player: string[] = [];
  arr_my_player: string[] = [];

  /** Fills the group from the message, or empties it if the message's lists differ in length. */
  InitFromMsg({ KeyPlayerList, MyPlayerList }: KeyDefence): void {
    // Two empty lists match and stay empty. Four key players with three defenders don't, and both
    // lists become `GROUP_SIZE` empty places.
    this.arr_key_player = valuesOf(KeyPlayerList.ObjN64Array);
    this.arr_my_player = valuesOf(MyPlayerList.ObjN64Array);
    if (this.arr_key_player.length === this.arr_my_player.length) return;
    this.InitKeyPlayerArray();
    this.InitMyPlayerArray();
  }

  InitFromData(group: KeyDefenceJSON): void {
    this.arr_key_player = [...group.arr_key_player];
    this.arr_my_player = defendersOf(group);
  }

  FillToProto(): KeyDefence {
    return new KeyDefence({
      KeyPlayerList: { ObjN64Array: this.arr_key_player },
      MyPlayerList: { ObjN64Array: defendersOf(this) },
    });
  }

  CheckIsEqual(other: CKeyDefence): boolean {
    return (
      sameLeading(GROUP_SIZE, this.arr_key_player, other.arr_key_player) &&
      sameLeading(GROUP_SIZE, this.arr_my_player, other.arr_my_player)
    );
  }

  /**
   * Leaves the defenders alone, so a roster can forget the opponents and keep its own players'
   * places.
   */
  InitKeyPlayerArray(): void {
    this.arr_key_player = new Array(GROUP_SIZE).fill(NO_PLAYER);
  }

  InitMyPlayerArray(): void {
    this.arr_my_player = new Array(GROUP_SIZE).fill(NO_PLAYER);
  }
}

export type KeyDefenceJSON = Pick<CKeyDefence, "arr_key_player" | "arr_my_player">;

/**
 * The key players set the length: three of them with one defender give that defender and two
 * `NO_PLAYER`, while surplus defenders are dropped.
 */
function defendersOf(group: KeyDefenceJSON): string[] {
  return group.arr_key_player.map((_, index) => group.arr_my_player[index] ?? NO_PLAYER);
}

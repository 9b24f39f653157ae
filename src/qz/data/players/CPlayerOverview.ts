import { g_game } from "../../../game/globals";
import { valuesOf } from "../../../proto/message";
import type { PlayerSeasonOverview } from "../../../proto/msgprotoclass_qz";
import { EPlayerPos, type EPostion } from "../../QGameEnum";
import { NO_PLAYER } from "../roster/lineup";
import { POSITION_OF_PLAYER_POS } from "./attributes";

/** Decides between positions with equal ratings: the first of them in this list wins. */
const POSITION_PRECEDENCE = [
  EPlayerPos.SG,
  EPlayerPos.PG,
  EPlayerPos.SF,
  EPlayerPos.PF,
  EPlayerPos.C,
];

/** A player's season at a glance, by which an opponent's key players are chosen. */
export class CPlayerOverview {
  id = NO_PLAYER;
  /** Ratings, indexed by `EPlayerPos`. */
  arr_attr: number[] = [];
  total_score = 0;
  total_play_times = 0;
  overrall = 0;
  private _name = "";

  get name(): string {
    return g_game.tools.GetPlayerDisplayName(this._name, this.id);
  }

  InitFromeMsg(msg: PlayerSeasonOverview): void {
    this.id = msg.Id;
    this._name = msg.Name;
    this.arr_attr = valuesOf(msg.ObjN32Array);
    this.total_score = msg.TotalScore;
    this.total_play_times = msg.TotalPlayTimes;
    this.overrall = msg.Overrall;
  }

  /** His two best positions. */
  GetPos(): { first: EPostion; second: EPostion } {
    const rating = (position: EPlayerPos) => this.arr_attr[position] ?? 0;
    const [first, second] = POSITION_PRECEDENCE.toSorted((a, b) => rating(b) - rating(a));
    return { first: POSITION_OF_PLAYER_POS[first], second: POSITION_OF_PLAYER_POS[second] };
  }
}

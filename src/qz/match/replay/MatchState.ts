import { clamp } from "../../../engine";
import { GenSerialArr } from "../../common/values";
import type { FrameScore, FrameTime } from "../record/fields";
import { ON_COURT } from "../record/format";
import type { MatchHeadInfo } from "../record/MatchHeadInfo";
import { CurBall } from "./CurBall";
import { Lineups, noStatistics } from "./Lineups";
import { noFouls, QUARTERS } from "./teamFouls";

export interface BothClubs<T> {
  home: T;
  away: T;
}

export type CurTime = FrameTime;
export type CurScore = FrameScore;
/** A team's totals, indexed by `EPlayerData`. */
export type CurTotalData = number[];

export const TIME_OUTS = 7;
const FULL_STAMINA = 100;

/** The state of a match between two frames. A new one is the state before the tip-off. */
export class MatchState {
  readonly ball = new CurBall();
  readonly time: CurTime = { handleTime: 0, remainTime: 0 };
  readonly score: CurScore = { homeScore: 0, awayScore: 0 };
  /** The player indexes of the ten slots on the court. */
  readonly feildPlayer: number[];
  readonly curTotalData: BothClubs<CurTotalData> = { home: noStatistics(), away: noStatistics() };
  /** Points per period: the four quarters, and the overtimes that have begun. */
  readonly quarterList: BothClubs<number>[] = Array.from({ length: QUARTERS }, noPoints);
  /** One entry for each time-out that a club has left. */
  readonly timeOut: BothClubs<number[]> = {
    home: GenSerialArr(0, TIME_OUTS),
    away: GenSerialArr(0, TIME_OUTS),
  };
  readonly foul = noFouls();
  readonly matchups: BothClubs<number[]> = {
    home: GenSerialArr(0, ON_COURT),
    away: GenSerialArr(0, ON_COURT),
  };
  /** Per cent, by slot. */
  stamina: number[] = new Array(2 * ON_COURT).fill(FULL_STAMINA);
  pauseState = false;
  gameOver = false;
  private _period = 0;

  constructor(
    readonly head?: MatchHeadInfo,
    readonly lineups = new Lineups(head),
  ) {
    this.feildPlayer = [...lineups.starters];
  }

  /** The current period, from 0. It never goes past the last one that the record has. */
  get curQuarter(): number {
    return this._period;
  }

  set curQuarter(period: number) {
    const periods = this.head?.QuarterFrame.length ?? QUARTERS;
    this._period = clamp(period, 0, periods - 1);
    while (this.quarterList.length <= this._period) this.quarterList.push(noPoints());
  }

  /** Sets the score, and works out the current period's points from it. */
  SetScore({ homeScore, awayScore }: FrameScore): void {
    Object.assign(this.score, { homeScore, awayScore });
    const points = { home: homeScore, away: awayScore };
    for (const earlier of this.quarterList.slice(0, this._period)) {
      points.home -= earlier.home;
      points.away -= earlier.away;
    }
    this.quarterList[this._period] = points;
  }
}

function noPoints(): BothClubs<number> {
  return { home: 0, away: 0 };
}

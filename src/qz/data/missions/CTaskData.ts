import { g_game, type TextArgument, TR } from "../../../game/globals";
import type { CBonusGroup } from "../../common/QBonusGroup";
import { ETaskState, type ETaskType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";

/** Columns that the three task tables share. */
export interface TaskRow {
  Name: string;
  Explain: string;
  Num: number;
  Type: number;
  Show: number;
  Parameter: number;
}

/** A row's `Show`. */
export enum ETaskShow {
  Never = 0,
  UntilClaimed = 1,
  WhileClaimable = 2,
}

/** Something the club is asked to do, with the client's copy of its progress. */
export abstract class CTaskData<Row extends TaskRow = TaskRow> {
  curr_count = 0;
  protected _bonus_group?: CBonusGroup;
  private _state = ETaskState.NotFinish;

  constructor(readonly id: number) {}

  /** A blank row when the table lacks the id. */
  protected abstract get row(): Row;
  abstract GetTaskType(): ETaskType;
  /** A number as text. Tasks of one type with the same key are successive tiers of one goal. */
  abstract GetGroupKey(): string;

  get state(): ETaskState {
    return this._state;
  }

  GetNameKey(): string {
    return this.row.Name;
  }

  GetName(): string {
    return this._Text(this.GetNameKey());
  }

  GetExplainKey(): string {
    return this.row.Explain;
  }

  GetExplain(): string {
    return this._Text(this.GetExplainKey());
  }

  GetParam1(): number {
    return this.row.Parameter;
  }

  GetShow(): ETaskShow {
    return this.row.Show;
  }

  GetType(): number {
    return this.row.Type;
  }

  GetIconType(): number {
    return this.row.Type;
  }

  /** The place in its list. */
  GetNum(): number {
    return this.row.Num;
  }

  GetAwardParam() {
    return this._bonus_group?.GetMessageBoxAwardParam();
  }

  GetStrAward(): string {
    return this._bonus_group?.GetStrAward() ?? "";
  }

  GetIconName(): string {
    return `ui/achievement/icon_achv0${this.GetIconType()}.png`;
  }

  IsShow(): boolean {
    return this.GetShow() !== ETaskShow.Never && this.state !== ETaskState.Finish;
  }

  CanTrySendFinish(): boolean {
    return this.state === ETaskState.NotFinish;
  }

  GetTotalCount(): number {
    return Math.max(1, this.GetParam1());
  }

  /** Runs the go button's action. Only missions have one. */
  GotoFinish(): void {}

  /** The values for the placeholders in the name and the explanation. */
  protected _TextArguments(): TextArgument[] {
    return [this.GetTotalCount()];
  }

  protected _Text(key: string, args = this._TextArguments()): string {
    return key && TR(key, ...args);
  }

  /** The state according to the current count, whatever it was before. */
  protected _StateByCount(isClaimed: boolean): ETaskState {
    if (isClaimed) return ETaskState.Finish;
    return this.curr_count >= this.GetTotalCount() ? ETaskState.GetBonus : ETaskState.NotFinish;
  }

  /** Sets the state. Call this after setting the count, as listeners to its event may read both. */
  protected _SetState(state: ETaskState, isInitialLoad: boolean): void {
    if (state === this._state) return;
    this._state = state;
    if (!isInitialLoad) g_game.message.Send(EGameEvent.TaskStateChange);
  }
}

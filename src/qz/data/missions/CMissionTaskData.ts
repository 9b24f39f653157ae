import { g_game } from "../../../game/globals";
import type { Mission } from "../../../proto/msgprotoclass_qz";
import { CZdbMission } from "../../../zdb/rows";
import { CBonusGroup } from "../../common/QBonusGroup";
import { EQuest, ETaskState, ETaskType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CTaskData, ETaskShow } from "./CTaskData";

/** The missions whose go button starts a guide instead of opening a screen. */
export const GuidedQuestSet: ReadonlySet<EQuest> = new Set([
  EQuest.ChangeTeamName,
  EQuest.ArenaUpgrade,
  EQuest.ExchangePlayer,
  EQuest.SetTactic,
  EQuest.BidTransferPlayer,
  EQuest.EnterMatchLiving,
  EQuest.EnterForum,
  EQuest.RenameArena,
  EQuest.ChangeLogo,
  EQuest.SetPlayTime,
  EQuest.AddFriend,
  EQuest.SendMessage,
  EQuest.CheckBadge,
  EQuest.LearnBadge,
]);

/** The group keys of successive series are this far apart, so that missions' ids fit in between. */
export const KEYS_PER_SERIAL = 1000;

/** The common base of new-user, daily and growth missions. */
export abstract class CMissionTaskData extends CTaskData<CZdbMission> {
  finish_time?: number;
  get_bonus_time?: number;
  /** The progress that the server hasn't confirmed yet. */
  unanswered = 0;

  /** `reg_evt` is the game event that advances the mission. */
  constructor(
    id: number,
    readonly reg_evt?: EGameEvent,
    private readonly _goto?: () => void,
  ) {
    super(id);
    this._bonus_group = CBonusGroup.NewBonusGroupByBonusId(this.GetBonusId());
  }

  protected get row(): CZdbMission {
    return g_game.zdb.mission.GetData(this.id) ?? new CZdbMission();
  }

  /** Derives the mission's state from the server's record. May also correct the count. */
  protected abstract _Judge(record: Mission): ETaskState;

  UpdateData(record: Mission, isInitialLoad = true): void {
    this.curr_count = record.FinishCount;
    this.finish_time = record.FinishTime;
    this.get_bonus_time = record.GetBonusTime;
    this._SetState(this._Judge(record), isInitialLoad);
  }

  IsGrowth(): boolean {
    return this.row.IsGrowth === 1;
  }

  IsDaily(): boolean {
    return this.row.Daily === 1;
  }

  /** The mission that must be claimed before this one is listed; 0 for none. */
  GetFront(): number {
    return this.row.Front;
  }

  GetSerial(): number {
    return this.row.Serial;
  }

  GetBonusId(): number {
    return this.row.BonusId;
  }

  GetParam2(): number {
    return this.row.Parameter1;
  }

  GetGroupKey(): string {
    return String(KEYS_PER_SERIAL * this.GetSerial() + this.id);
  }

  GetTaskType(): ETaskType {
    if (this.IsGrowth()) return ETaskType.Growth;
    return this.IsDaily() ? ETaskType.Daily : ETaskType.NewPlayer;
  }

  override IsShow(): boolean {
    return (
      this._IsListedInState() &&
      this.SpecialInspection() &&
      this.IsEnableForumShow() &&
      this._IsFrontClaimed()
    );
  }

  /** Whether the mission meets its own special condition for being listed, if it has one. */
  SpecialInspection(): boolean {
    return true;
  }

  IsEnableForumShow(): boolean {
    return this.id !== EQuest.EnterForum || g_game.IsEnableForum;
  }

  override GotoFinish(): void {
    if (!GuidedQuestSet.has(this.id)) {
      this._goto?.();
      return;
    }
    g_game.message.Send(EGameEvent.TaskClose);
    g_game.message.Send(EGameEvent.GuidTaskStart, this.id);
  }

  private _IsListedInState(): boolean {
    if (this.GetShow() === ETaskShow.WhileClaimable) return this.state === ETaskState.GetBonus;
    return this.GetShow() === ETaskShow.UntilClaimed && this.state !== ETaskState.Finish;
  }

  private _IsFrontClaimed(): boolean {
    const front = this.GetFront();
    return (
      front === 0 || g_game.mgr_task.GetTaskDataByTypeAndId(front)?.state === ETaskState.Finish
    );
  }
}

import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import {
  type Achievement,
  Mission,
  type MissionAndAchv,
  type S2COpenMissionResp,
  type SeasonTarget,
} from "../../../proto/msgprotoclass_qz";
import { refetch } from "../../common/requestGameData";
import {
  type EGrowthTaskSerial,
  EQuest,
  ETaskDataType,
  ETaskState,
  ETaskType,
} from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CAchievementTaskData } from "./CAchievementTaskData";
import { CGrowthMissionTaskData } from "./CGrowthMissionTaskData";
import { CMissionTaskData } from "./CMissionTaskData";
import { CSeasonTaskData } from "./CSeasonTaskData";
import type { CTaskData } from "./CTaskData";
import { CBidPriceGrowthTaskData, CGetPlayerGrowthTaskData } from "./growthSeries";
import { LeagueFeats } from "./LeagueFeats";
import { createMission } from "./missionCatalogue";

const RESYNC_MS = 3_600_000;
/** How many new-user missions, and how many growth missions, the missions tab lists at a time. */
const SHOWN_AT_A_TIME = 2;
const CLAIM_ORDER = [
  ETaskType.NewPlayer,
  ETaskType.Growth,
  ETaskType.Daily,
  ETaskType.Season,
  ETaskType.Achievement,
];
const STATE_ORDER = [ETaskState.GetBonus, ETaskState.NotFinish, ETaskState.Finish];

/** The tasks of one type, by group key. Keys ascend, and so do the ids within a group. */
type TaskGroups = ReadonlyMap<string, readonly CTaskData[]>;

/** Optional data of a progress event: its count, by default 1, or a new player's potential. */
interface Progress {
  finish_count?: number;
  player_poteantail?: number;
}

/** Missions, season targets and achievements, kept in step with the server. */
export class MgrTask implements DataManager<EnumCommandId.OpenTask> {
  /** The sections of the missions tab. */
  static readonly arrayShowMissionType = [
    ETaskType.Growth,
    ETaskType.Daily,
    ETaskType.Season,
  ] as const;

  // By id, in ascending order. Updates keep the objects, so others may hold on to them.
  array_all_mission_task: ReadonlyMap<number, CMissionTaskData> = new Map();
  array_all_season_task: ReadonlyMap<number, CSeasonTaskData> = new Map();
  array_all_achievement_task: ReadonlyMap<number, CAchievementTaskData> = new Map();
  private _type_groups: ReadonlyMap<ETaskType, TaskGroups> = new Map();
  private readonly _feats = new LeagueFeats();

  InitFromMessage(records: MissionAndAchv): void {
    const { mission, mission_season, mission_achievement } = g_game.zdb;
    this.array_all_mission_task = byId(mission.rows.flatMap((row) => createMission(row) ?? []));
    this.array_all_season_task = byId(mission_season.rows.map(({ Id }) => new CSeasonTaskData(Id)));
    this.array_all_achievement_task = byId(
      mission_achievement.rows.map(({ Id }) => new CAchievementTaskData(Id)),
    );
    this._type_groups = groupByType([
      ...this.array_all_mission_task.values(),
      ...this.array_all_season_task.values(),
      ...this.array_all_achievement_task.values(),
    ]);
    this.UpdateTaskDatas(records, true);
    g_game.timer.Loop(RESYNC_MS, this, this.SendGetAllTaskData);
  }

  ReqData(): DataRequest<EnumCommandId.OpenTask> {
    return { sendCmd: EnumCommandId.OpenTask, sendMsg: { TeamId: g_game.mgr_role_info.role_id } };
  }

  UpdateFromMessage(response: S2COpenMissionResp): void {
    this.UpdateTaskDatas(response.MissionAndAchv);
  }

  SendGetAllTaskData(): void {
    refetch(this);
  }

  UpdateTaskDatas(records: MissionAndAchv, isInitialLoad = false): void {
    this.UpdateMissionTaskData(records.MissionArray, isInitialLoad);
    this.UpdateSeasonTaskData(records.SeasonTargetArray, isInitialLoad);
    this.UpdateAchievementTaskData(records.AchievementArray, isInitialLoad);
    if (!isInitialLoad) this._MakeUpTaskProgress();
  }

  UpdateMissionTaskData(records: readonly Mission[], isInitialLoad = false): void {
    // The server may leave out the daily missions that haven't begun today.
    for (const mission of this.array_all_mission_task.values()) {
      if (mission.IsDaily() && !g_game.tools.CheckTimeInTodayQuest(mission.finish_time ?? 0))
        mission.UpdateData(new Mission(), isInitialLoad);
    }
    for (const record of records) {
      this.array_all_mission_task.get(record.Id)?.UpdateData(record, isInitialLoad);
    }
    g_game.message.Send(EGameEvent.TaskRefresh);
  }

  UpdateSeasonTaskData(records: readonly SeasonTarget[], isInitialLoad = false): void {
    for (const record of records) {
      this.array_all_season_task.get(record.Id)?.UpdateData(record, isInitialLoad);
    }
  }

  /** Each record applies to a whole group, and has the group's id. */
  UpdateAchievementTaskData(records: readonly Achievement[], isInitialLoad = false): void {
    for (const record of records) {
      for (const tier of this.array_all_achievement_task.values()) {
        if (tier.GetGroup() === record.Id) tier.UpdateData(record, isInitialLoad);
      }
    }
  }

  GetTaskDataByTypeAndId(id: number, type = ETaskDataType.Mission): CTaskData | undefined {
    if (type === ETaskDataType.Season) return this.array_all_season_task.get(id);
    if (type === ETaskDataType.Achievement) return this.array_all_achievement_task.get(id);
    return this.array_all_mission_task.get(id);
  }

  /** The shown tasks, by default the claimable ones first. A limit of 0 means no limit. */
  GetNoFinshTaskDataArrayInTypeGroup(
    groups: TaskGroups,
    firstOnly = false,
    limit = 0,
    sortByState = true,
  ): CTaskData[] {
    const urgency = (task: CTaskData) => (sortByState ? STATE_ORDER.indexOf(task.state) : 0);
    return [...groups.values()]
      .flatMap((group) => group.filter((task) => task.IsShow()).slice(0, firstOnly ? 1 : undefined))
      .sort((a, b) => urgency(a) - urgency(b) || a.GetNum() - b.GetNum())
      .slice(0, limit > 0 ? limit : undefined);
  }

  GetTaskDataArrayByTaskType(
    type: ETaskType,
    firstOnly = false,
    limit = 0,
    sortByState = true,
  ): CTaskData[] {
    const groups = this._type_groups.get(type) ?? new Map();
    return this.GetNoFinshTaskDataArrayInTypeGroup(groups, firstOnly, limit, sortByState);
  }

  /** All tasks of the group, whether shown or not. */
  GetTaskArrayByTypeAndGroupKey(type: ETaskType, key: string): readonly CTaskData[] {
    return this._type_groups.get(type)?.get(key) ?? [];
  }

  GetGrowthTaskArrayByGroupSerial(serial: EGrowthTaskSerial): CGrowthMissionTaskData[] {
    const key = CGrowthMissionTaskData.GetGroupKeyBySerial(serial);
    return this.GetTaskArrayByTypeAndGroupKey(ETaskType.Growth, key).filter(
      (task) => task instanceof CGrowthMissionTaskData,
    );
  }

  /** The lists of the missions tab, in the order of `arrayShowMissionType`. */
  GetShowMissionList(): [growth: CTaskData[], daily: CTaskData[], season: CTaskData[]] {
    return [
      [
        ...this.GetTaskDataArrayByTaskType(ETaskType.NewPlayer, true, SHOWN_AT_A_TIME, false),
        ...this.GetTaskDataArrayByTaskType(ETaskType.Growth, true, SHOWN_AT_A_TIME),
      ],
      this.GetTaskDataArrayByTaskType(ETaskType.Daily, true),
      this.GetTaskDataArrayByTaskType(ETaskType.Season),
    ];
  }

  /** Whether the user can find the task in the missions window. */
  IsShowTask(task: CTaskData): boolean {
    if (task.GetTaskType() === ETaskType.Achievement) return true;
    return this.GetShowMissionList().some((list) => list.includes(task));
  }

  GetReceivableTasksArray(limit?: number): CTaskData[] {
    return CLAIM_ORDER.flatMap((type) => this.GetTaskDataArrayByTaskType(type, true))
      .filter((task) => task.state === ETaskState.GetBonus && this.IsShowTask(task))
      .slice(0, limit);
  }

  /** What the home screen suggests: rewards to claim, then growth missions, claimable or not. */
  GetTipTaskArray(limit?: number): CTaskData[] {
    const growth = this.GetTaskDataArrayByTaskType(ETaskType.Growth, true);
    return [
      ...this.GetReceivableTasksArray(),
      ...growth.filter((task) => this.IsShowTask(task)),
    ].slice(0, limit);
  }

  /** The mission whose count is the number of club challenges played today. */
  GetPvPChallengeInfo(): CMissionTaskData | undefined {
    return this.array_all_mission_task.get(EQuest.ChallengePVP);
  }

  /** The missions whose events must be listened to. Of each growth series, one step is enough. */
  GetNeedUnifiedRegEventTaskArray(): CMissionTaskData[] {
    const canAdvance = (mission: CMissionTaskData) =>
      !mission.IsGrowth() && (mission.IsDaily() || mission.state === ETaskState.NotFinish);
    const steps = this.GetTaskDataArrayByTaskType(ETaskType.Growth, true);
    return [
      ...[...this.array_all_mission_task.values()].filter(canAdvance),
      ...steps.filter((step) => step instanceof CMissionTaskData),
    ];
  }

  /** Handles a mission's event. `payload` is the event's first argument. */
  TryFinishMissionTask(id: number, payload?: unknown): void {
    const mission = this.array_all_mission_task.get(id);
    const progress: Progress = (typeof payload === "object" && payload) || {};
    if (mission?.IsGrowth()) this._TryFinishGrowthMissionTask(mission.GetSerial(), progress);
    else this.SendTryFinishMissionTask(id, progress.finish_count ?? 1);
  }

  /**
   * Advances the missions for feats in today's league match, such as 50 points. With `useCached`,
   * may use the box score that came with the login instead of loading it.
   */
  DealLastLeagueMatchQuest(useCached = false): void {
    this._feats.Check(useCached);
  }

  /** Reports progress; the server adds `count` to what it has. */
  SendTryFinishMissionTask(id: number, count: number): void {
    const mission = this.array_all_mission_task.get(id);
    if (!mission?.CanTrySendFinish()) return;
    mission.unanswered += count;
    // Only bids may wait: the introduction needs the other reports at once.
    if (mission instanceof CBidPriceGrowthTaskData) {
      g_game.mgr_schedule.moments.Poll(mission);
      return;
    }
    const onAnswer = () => {
      mission.unanswered -= count;
    };
    g_game.net.SendHttpExNoMask(
      EnumCommandId.FinishMission,
      { Id: id, FinishCount: count },
      (reply) => {
        onAnswer();
        this.UpdateMissionTaskData([reply.Mission]);
      },
      onAnswer,
    );
  }

  SendTryGetMissionTaskAward(id: number): void {
    g_game.net.SendHttpEx(EnumCommandId.GetMissionAward, { Id: id }, (reply) => {
      this.UpdateMissionTaskData([reply.Mission]);
      this.GetTaskAwardSuccess(id, ETaskDataType.Mission);
      g_game.mgr_currency.UpdateCurrency(reply.Money, reply.Diamond);
    });
  }

  SendTryGetSeasonTaskAward(id: number): void {
    g_game.net.SendHttpEx(EnumCommandId.GetSeasonAward, { Id: id }, (reply) => {
      this.UpdateSeasonTaskData([reply.SeasonTarget]);
      this.GetTaskAwardSuccess(id, ETaskDataType.Season);
      g_game.mgr_currency.UpdateCurrency(reply.Money, reply.Diamond, reply.SkillMoney);
    });
  }

  SendTryGetAchievementTaskAward(group: number, id: number): void {
    g_game.net.SendHttpEx(EnumCommandId.GetAchievementAward, { Id: id, Group: group }, (reply) => {
      this.UpdateAchievementTaskData([reply.Achievement]);
      this.GetTaskAwardSuccess(id, ETaskDataType.Achievement);
      g_game.mgr_currency.UpdateCurrency(reply.Money, reply.Diamond);
    });
  }

  GetTaskAwardSuccess(id: number, type: ETaskDataType): void {
    const task = this.GetTaskDataByTypeAndId(id, type);
    if (!task) return;
    const award = task.GetAwardParam();
    g_game.mgr_material_list.OnAward(award);
    g_game.message.Send(EGameEvent.TaskGetAwardSuccess, award);
  }

  private _TryFinishGrowthMissionTask(serial: EGrowthTaskSerial, progress: Progress): void {
    const { finish_count = 1, player_poteantail = 0 } = progress;
    for (const step of this.GetGrowthTaskArrayByGroupSerial(serial)) {
      const counts =
        step instanceof CGetPlayerGrowthTaskData
          ? step.IsParamOverPotentail(player_poteantail)
          : step.IsFinishConditionReachingStandard();
      if (counts) this.SendTryFinishMissionTask(step.id, finish_count);
    }
  }

  /** Reports today's progress that other features have counted, but the missions have missed. */
  private _MakeUpTaskProgress(): void {
    const { mgr_chapter, mgr_local_challenge, mgr_market } = g_game;
    const played = Math.max(
      mgr_chapter.GetChallengeTimesInToday(),
      mgr_local_challenge.GetTodayChallengeTimes(),
    );
    const mission = this.array_all_mission_task.get(EQuest.Challenge);
    const { curr_count = 0, unanswered = 0 } = mission ?? {};
    const missed = played - curr_count - unanswered;
    if (missed > 0) this.SendTryFinishMissionTask(EQuest.Challenge, missed);
    if (mgr_market.draft.IsUnlockedDraftInToday())
      this.SendTryFinishMissionTask(EQuest.ScoutRookie, 1);
  }
}

function byId<Task extends CTaskData>(tasks: Task[]): Map<number, Task> {
  return new Map(tasks.sort((a, b) => a.id - b.id).map((task) => [task.id, task]));
}

function groupByType(tasks: CTaskData[]): Map<ETaskType, TaskGroups> {
  const types = new Map<ETaskType, Map<string, CTaskData[]>>();
  for (const task of tasks.sort((a, b) => Number(a.GetGroupKey()) - Number(b.GetGroupKey()))) {
    const groups = types.get(task.GetTaskType()) ?? new Map<string, CTaskData[]>();
    groups.set(task.GetGroupKey(), [...(groups.get(task.GetGroupKey()) ?? []), task]);
    types.set(task.GetTaskType(), groups);
  }
  return types;
}

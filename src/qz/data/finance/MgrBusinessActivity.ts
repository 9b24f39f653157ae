import { Application } from "../../../game/Application";
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game, TR } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  BusinessActivities,
  S2CGetBusinessActivitiesInfoResp,
  S2CSendPlayerResp,
} from "../../../proto/msgprotoclass_qz";
import { hasCome } from "../../common/durations";
import { CBonusGroup } from "../../common/QBonusGroup";
import { refetch } from "../../common/requestGameData";
import { EPlayerAttr, ETrainingIncresedAttributeType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { nextDayStart } from "../../tools/season";
import type { CPlayerData } from "../players/CPlayerData";
import { BusinessActivityItem } from "./BusinessActivityItem";
import { GUIDE_BUSINESS_LEVEL } from "./businessYield";

const MOST_PLAYERS_ASKED = 15;

/** The business offers, and the players who are away on them. */
export class MgrBusinessActivity implements DataManager<EnumCommandId.GetBusinessActivitiesInfo> {
  curLevel = 0;
  /** The activities counted so far towards the next level. */
  finishNumber = 0;
  /** Today's remaining business time, in seconds. Each activity uses up some of it. */
  businessTime = 0;
  /** Refreshes used today. */
  refreshNumber = 0;

  private _level_before = 0;
  private _offers: BusinessActivityItem[] = [];
  /** When each player who is away comes back. */
  private _return_times = new Map<string, number>();

  /** Whether the last update raised the level. */
  get isAchieveCurlevelMaxFinishedNumber(): boolean {
    return this.curLevel > this._level_before;
  }

  /** How many refreshes a day allows. This depends on the arena's level at the login. */
  get max_refresh_number(): number {
    return g_game.zdb.arena.GetData(g_game.mgr_team_finance.Stadium.level)?.Commercial_Refresh ?? 0;
  }

  get Cur_remain_refresh_number(): number {
    return Math.max(0, this.max_refresh_number - this.refreshNumber);
  }

  get is_have_business_time(): boolean {
    return this.businessTime > 0;
  }

  get is_have_refresh_number(): boolean {
    return this.Cur_remain_refresh_number > 0;
  }

  get is_can_refresh_items(): boolean {
    return (
      this.is_have_business_time && this.HasSpareBusinessActivity() && this.is_have_refresh_number
    );
  }

  get is_can_novice_guide(): boolean {
    return this._offers.length === 1 && this.HasSpareBusinessActivity();
  }

  ReqData(): DataRequest<EnumCommandId.GetBusinessActivitiesInfo> {
    return {
      sendCmd: EnumCommandId.GetBusinessActivitiesInfo,
      sendMsg: { TeamId: g_game.mgr_role_info.role_id },
    };
  }

  UpdateFromMessage(reply: S2CGetBusinessActivitiesInfoResp): void {
    this.UpdateBusinessActivity(reply.BusinessActivities);
    g_game.mgr_roster.HandleUpdateProtoPlayers(reply.ProtoPlayerArray);
  }

  UpdateBusinessActivity(business: BusinessActivities): void {
    this._level_before = this.curLevel;
    this.curLevel = business.CurLevel;
    this.finishNumber = business.FinishNum;
    this.businessTime = business.ActivityTime;
    this.refreshNumber = business.RefreshNum;
    this._offers = business.BusinessActivitiesInfoArray.map((it) => new BusinessActivityItem(it));
    this._return_times = new Map(
      business.SendPlayerInfoArray.map(({ PlayerId, EndTime }) => [PlayerId, Number(EndTime)]),
    );
    g_game.message.Send(EGameEvent.TeamFinanceRefresh);
  }

  SendGetBusinessActivity(done?: () => void): void {
    refetch(this, done);
  }

  SendRefreshBusinessActivityItems(done?: () => void): void {
    const request = { TeamId: g_game.mgr_role_info.role_id };
    g_game.net.SendHttpEx(EnumCommandId.RefreshBusinessActivitiesInfo, request, (reply) => {
      this.UpdateBusinessActivity(reply.BusinessActivities);
      done?.();
    });
  }

  SendDispatchedPlayer(activityId: number, playerIds: readonly string[], done?: () => void): void {
    const request = { ActivityId: activityId, ObjN64Array: playerIds };
    g_game.net.SendHttpEx(EnumCommandId.DispatchedPlayer, request, (reply) => {
      this.HandleDispatchedPlayer(reply);
      done?.();
    });
  }

  HandleDispatchedPlayer(reply: S2CSendPlayerResp): void {
    const offer = this.TryGetBusinessActivityItemById(reply.ActivityId);
    this.UpdateBusinessActivity(reply.BusinessActivities);

    const reward = CBonusGroup.NewBonusGroupByArrayProtoBonus(reply.BonusArray);
    reward.UpdateCurrency();
    const gold = g_game.tools.FormatNumber(reward.GetMessageBoxAwardParam().gold);
    const result = offer?.bonus_desc_key
      ? TR(offer.bonus_desc_key, offer.activityName, gold)
      : reward.GetStrAward();
    announceResult(result, offer?.is_guide_business_activity ? "" : this._LevelUpText());

    g_game.message.Send(EGameEvent.TaskCommercialActivities);
    g_game.mgr_training.HandleDispatchedPlayer(reply.ProtoPlayerArray, reply.TrainingReportArray);
    g_game.message.Send(EGameEvent.TeamFinanceSelectBusinessActivityPlayerClose);
  }

  /** The first second after each activity that is running. */
  GetEnds(): number[] {
    return this._offers.filter((it) => it.is_playing).map((it) => it.endTime + 1);
  }

  /** The players who are not away on an activity, best first by `attribute`. */
  GetCanBusinessActivityPlayerList(attribute = EPlayerAttr.Overall): CPlayerData[] {
    return [...g_game.mgr_roster.GetAllPlayerMap()]
      .filter(([id]) => hasCome(this._return_times.get(id) ?? 0))
      .map(([, player]) => player)
      .sort(
        (a, b) => b.GetSingleAttribute(attribute, true) - a.GetSingleAttribute(attribute, true),
      );
  }

  GetCurShowBusinessActivityList(): BusinessActivityItem[] {
    return this._offers.sort(
      (a, b) => Number(b.is_playing) - Number(a.is_playing) || a.activityId - b.activityId,
    );
  }

  TryGetBusinessActivityItemById(id: number): BusinessActivityItem | undefined {
    return this._offers.findLast((offer) => offer.activityId === id);
  }

  /**
   * Whether enough players are available for at least one of the offers that haven't been started.
   * Meaningless if there are none.
   */
  HasEnoughPlayers(): boolean {
    const needs = this._offers.filter((it) => !it.is_playing).map((it) => it.need_player_number);
    const least = Math.min(MOST_PLAYERS_ASKED, ...needs);
    return least !== 0 && this.GetCanBusinessActivityPlayerList().length >= least;
  }

  HasSpareBusinessActivity(): boolean {
    return this._offers.some((offer) => !offer.is_playing);
  }

  HasPlayingBusinessActivity(): boolean {
    return this._offers.some((offer) => offer.is_playing);
  }

  /** When the next day of the season begins, which restores the business time and the refreshes. */
  getNextUpdateTime(): number {
    return nextDayStart();
  }

  getStrNextUpdateTime(): string {
    return g_game.tools.getStrTime(this.getNextUpdateTime(), false).trim();
  }

  /**
   * How many activities it takes to reach the next level: -1 at `GUIDE_BUSINESS_LEVEL`, and 0 at
   * the highest level.
   */
  getCurLevelUpgradeNeedTimes(): number {
    const levels = g_game.zdb.commercial_level;
    if (this.curLevel <= GUIDE_BUSINESS_LEVEL) return -1;
    return this.curLevel >= levels.rowCount ? 0 : (levels.GetData(this.curLevel)?.Times ?? 0);
  }

  private _LevelUpText(): string {
    const needed = this.getCurLevelUpgradeNeedTimes();
    if (!this.isAchieveCurlevelMaxFinishedNumber || needed < 0) return "";
    return needed === 0 ? TR("commercial_upgrade2") : TR("commercial_upgrade1", needed);
  }
}

/** Shows the earnings, then the new level if there is one, then what the players have learned. */
function announceResult(result: string, levelUp: string): void {
  const showTraining = () =>
    g_game.message.Send(
      EGameEvent.TrainingResultOpen,
      ETrainingIncresedAttributeType.BusinessActivity,
    );
  const showLevel = () => Application.MessageBoxOk("", levelUp, undefined, showTraining);
  Application.MessageBoxOk("", result, undefined, levelUp ? showLevel : showTraining);
}

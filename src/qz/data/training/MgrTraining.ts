/*
 * Keeps the link between roster players and their training, and turns server replies into changes
 * of it. Its lists aren't stored but derived from the roster on each call; what lasts is one
 * trainee object per player, which holds the daily subject and the cycle seat. Daily replies name
 * only some players, while a cycle reply replaces all seats. Cycle changes are made locally first,
 * then sent as a whole list, and the last confirmed seats are put back if the server refuses.
 * Replies end in events that tell the screens to redraw, so state must be updated before they are
 * sent.
 */
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import { EnumCommandId } from "../../../proto/msgCommandId";
import {
  type CycleTrainingSet,
  type DailyTraining,
  type PlayerTrainingTime,
  type ProtoPlayer,
  type S2CGetCycleTrainingResp,
  type S2CGetDailyTrainingResp,
  type S2CReceiveTrainingResp,
  S2CUserLoginResp,
  type TrainingReport,
} from "../../../proto/msgprotoclass_qz";
import { EColorType } from "../../../utils/EColorType";
import { sumOf } from "../../../utils/numbers";
import type { QColorRGBA } from "../../../utils/QColorRGBA";
import { ETrainingIncresedAttributeType, EUsuallyTrainingProject } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import type { CPlayerData } from "../players/CPlayerData";
import { CTrainingPlayer, NO_SUBJECT, subjectRow } from "./CTrainingPlayer";
import { typeOfSeat } from "./cycleRules";
import { type DailyProgress, dailyProgress, mostPressingFirst } from "./dailyProgress";
import { TrainingReportLists } from "./TrainingReportLists";

const HOME_BOX_PLAYERS = 3;
const DEFENSIVE_PROJECTS: readonly EUsuallyTrainingProject[] = [
  EUsuallyTrainingProject.InsideDefense,
  EUsuallyTrainingProject.DefensiveRebound,
  EUsuallyTrainingProject.PermeterDefense,
  EUsuallyTrainingProject.ShotContest,
];

export interface HomeTrainingEntry {
  tbl_player: CTrainingPlayer;
  time_info: DailyProgress;
}

/** Who trains what, daily and in cycles, and the requests that change it or collect the gains. */
export class MgrTraining
  extends TrainingReportLists
  implements DataManager<EnumCommandId.GetDailyTraining>
{
  /**
   * Keyed by the player object, so a trainee keeps his subject and seat between calls although the
   * lists are rebuilt, and can be freed together with the player. A new object for the same player
   * would start without a subject or seat.
   */
  private readonly _trainees = new WeakMap<CPlayerData, CTrainingPlayer>();
  /** The seats as last confirmed by the server. */
  private _confirmed_seats: CycleTrainingSet[] = [];
  private _is_auto_buy_training_time = false;

  get is_auto_buy_training_time(): boolean {
    return this._is_auto_buy_training_time;
  }

  InitFromMessage(login: S2CUserLoginResp): void {
    // Both halves of the login message are matched to players through the roster, so the roster
    // has to be filled before this runs.
    this.HandleTrainingInfo(undefined, login);
    this.UpdateUsuallyTrainingPlayerInfo(login.S2CGetDailyTrainingResp.DailyTraining);
    this.UpdateDailyTrainingReport(login.S2CGetDailyTrainingResp.TrainingReportArray);
  }

  ReqData(): DataRequest<EnumCommandId.GetDailyTraining> {
    return { sendCmd: EnumCommandId.GetDailyTraining, sendMsg: ownClub() };
  }

  UpdateFromMessage(reply: S2CGetDailyTrainingResp): void {
    this.HandelUpdateUsuallyTraining(reply);
  }

  // Daily training

  HandelUpdateUsuallyTraining(reply: S2CGetDailyTrainingResp): void {
    // The roster comes first, because the steps below look players up in it.
    g_game.mgr_roster.HandleSetRoster(reply);
    // The reply names just some players and the update leaves the rest alone, so old subjects are
    // cleared here. Without this, a player whose training has ended would keep his former subject.
    for (const entry of this._ListTrainees()) entry.UpdateSubjectByUsually(NO_SUBJECT);
    this.UpdateUsuallyTrainingPlayerInfo(reply.DailyTraining);
    if (reply.TrainingReportArray.length > 0) {
      this.DealNewDailyTrainingReport(reply.TrainingReportArray);
      this.UpdateDailyTrainingReport(reply.TrainingReportArray);
    }
    g_game.message.Send(EGameEvent.TrainingRefresh);
  }

  /** Updates the players whom the message names. All others keep their subject. */
  UpdateUsuallyTrainingPlayerInfo({ PlayerDailyTrainingInfoArray }: DailyTraining): void {
    for (const info of PlayerDailyTrainingInfoArray) {
      g_game.mgr_roster.FindPlayerData(info.PlayerId)?.UpdatePlayerUsuallyTraingInfo(info);
      this.GetUsuallyTrainingPlayerById(info.PlayerId)?.UpdateSubjectByUsually(info.TrainingType);
    }
  }

  GetUsuallyList(): CTrainingPlayer[] {
    // Leaves out players on sale, whereas the seat count below includes them.
    return this._ListTrainees().filter((entry) => isStaying(entry.GetTeamPlayer()));
  }

  GetUsuallySeats(): number {
    return this._ListTrainees().length;
  }

  GetUsuallyTrainingPlayerById(playerId: string): CTrainingPlayer | undefined {
    const player = g_game.mgr_roster.FindPlayerData(playerId);
    return player && this._TraineeOf(player);
  }

  IsCanArrangeUsuallyPlayer(): boolean {
    // True if at least one fit player who isn't on sale has no daily subject.
    return this.GetUsuallyList().some(
      (entry) => entry.GetLastTrainingSubJect() === NO_SUBJECT && !entry.GetTeamPlayer().IsInjure(),
    );
  }

  GetColorOfUsuallyTrainingProject(subject: number): QColorRGBA {
    return DEFENSIVE_PROJECTS.includes(subject)
      ? EColorType.usually_training_blue
      : EColorType.usually_training_red;
  }

  /** The league whose training limit applies to a subject: its coach's, or else the club's. */
  GetTrainingLeagueLevel(subject: number, daily: boolean): number {
    const ability = subjectRow(subject, daily)?.TrainingAbility;
    // Goes from the subject's trained ability to the kind of coach, then to the club's coach of
    // that kind and the league of his level. If several kinds share the ability, the last row
    // wins.
    const kind = g_game.zdb.trainer_type.rows.findLast((row) => row.Number === ability);
    const coach = kind && g_game.mgr_trainer.GetTrainerByTypeInSelfTeam(kind.Id);
    const grade = coach && g_game.zdb.trainer.GetData(coach.GetTrainerLevel());
    // A gap at any step, such as an unfilled post, ends here with the club's current league, not
    // the best one it has reached.
    return grade?.Leaguelevel ?? g_game.mgr_role_info.leagueLevel;
  }

  GetNowUsuallyPlayerEndTimeTbl(): DailyProgress[] {
    // `map` also passes each trainee's position, which lets a caller find him again after the
    // sorting.
    return mostPressingFirst(this._ListTrainees().map(dailyProgress));
  }

  /** The players in the home screen's training box, and in `vakye` all points to be collected. */
  GetFastestThreePlayerInfoAndTotalAttributeValue(): {
    player_arr: HomeTrainingEntry[];
    vakye: number;
  } {
    const trainees = this._ListTrainees();
    const progress = this.GetNowUsuallyPlayerEndTimeTbl();
    // Sums the gains of all trainees, not just of the few shown in the box.
    const dailyGains = sumOf(progress, (entry) => entry.increased_attribute);
    return {
      player_arr: progress
        .slice(0, HOME_BOX_PLAYERS)
        .map((time_info) => ({ tbl_player: trainees[time_info.index], time_info })),
      vakye: dailyGains + this.GetNowCycIncreasedAttribute(),
    };
  }

  // Gains

  SendChangeUsuallyTrainingProject(PlayerId: string, TrainingType: number): void {
    g_game.net.SendHttpEx(
      EnumCommandId.ChangeDailyTrainingType,
      { PlayerId, TrainingType },
      (reply) => this._HandleGains(reply, ETrainingIncresedAttributeType.ChangeSubject),
    );
  }

  SendGetTrainingResult(): void {
    g_game.net.SendHttpEx(EnumCommandId.ReceiveTraining, ownClub(), (reply) =>
      this._HandleGains(reply, ETrainingIncresedAttributeType.AllIncreased),
    );
  }

  /** Applies trained players and the reports on them, such as those from a business activity. */
  HandleDispatchedPlayer(
    players: readonly ProtoPlayer[],
    reports: readonly TrainingReport[],
  ): void {
    this._FileGains(reports);
    for (const player of players) {
      // Players who are no longer in the roster are skipped.
      g_game.mgr_roster.FindPlayerData(player.PlayerId)?.InitFromMsg(player);
    }
    g_game.message.Send(EGameEvent.TrainingRefresh);
  }

  // Cycle training

  HandleTrainingInfo(
    done: (() => void) | undefined,
    reply: S2CUserLoginResp | S2CGetCycleTrainingResp,
  ): void {
    const isLogin = reply instanceof S2CUserLoginResp;
    // Only the cycle reply is read for this setting; a login leaves the flag as it was.
    if (!isLogin) this._is_auto_buy_training_time = reply.AutoBuyTrainingTime === 1;
    const cycle = isLogin ? reply.CycleTraining : reply;
    this.UpdatePeriodizationTraining(cycle);
    this.UpdateTrainingReport(cycle.TrainingReportArray);
    this.UpdatePlayerTrainingTime(cycle.PlayerTrainingTimeArray);
    g_game.mgr_supporter.InitFromMessage(cycle.SecondTrainingCount);
    g_game.message.Send(EGameEvent.TrainingRefresh);
    // Runs last, so the callback finds seats, reports and times already updated.
    done?.();
  }

  UpdatePeriodizationTraining(cycle: { CycleTrainingSetArray: CycleTrainingSet[] }): void {
    // Remembered before the seats are handed out, so that a later refusal can return to them.
    // Trainees copy the values out of the seats, and local changes therefore don't touch this
    // list.
    this._confirmed_seats = cycle.CycleTrainingSetArray;
    const seats = new Map(cycle.CycleTrainingSetArray.map((seat) => [seat.Id, seat]));
    // Goes through all trainees, not only the seated ones: whoever isn't in the message gets
    // undefined, which resets his seat to 0 and his subject to the default. This also removes
    // seats that were added locally and not yet sent.
    for (const entry of this._ListTrainees()) entry.UpdateCycTraining(seats.get(idOf(entry)));
    g_game.message.Send(EGameEvent.TrainingRefresh);
  }

  /** Drops every change of seats that the server has not confirmed. */
  RestoreSeats(): void {
    this.UpdatePeriodizationTraining({ CycleTrainingSetArray: this._confirmed_seats });
  }

  /** The players in cycle training who aren't on sale, in the order of their seats. */
  GetPeriodizationTrainingList(): CTrainingPlayer[] {
    return this._ListSeated().filter((entry) => isStaying(entry.GetTeamPlayer()));
  }

  GetCycSeats(): number {
    // Counts players on sale too, since they still occupy their seats.
    return this._ListSeated().length;
  }

  /** In minutes. */
  GetPeriodizationTrainingMaxTime(): number {
    return g_game.GetParamVal(EParameter.MaxCycleTrainingTime);
  }

  GetUnTrainList(): CPlayerData[] {
    // Starts from the whole roster and keeps those who are neither on sale nor seated.
    return g_game.mgr_roster
      .GetAllPlayerList()
      .filter((player) => isStaying(player) && !this.IsInTrainingPlayer(player.playerId));
  }

  IsInTrainingPlayer(playerId: string): boolean {
    return this.FindPlayerInTblTraining(playerId) !== undefined;
  }

  FindPlayerInTblTraining(playerId: string): CTrainingPlayer | undefined {
    return entryOf(this._ListSeated(), playerId);
  }

  GetPlayerInPeriodizationTraining(playerId: string): CTrainingPlayer | undefined {
    return this.FindPlayerInTblTraining(playerId);
  }

  /** Gives a player the next seat. The server doesn't know of it until the seats are sent. */
  AddTrainingPlayer(player: CPlayerData): CTrainingPlayer | undefined {
    const entry = this.GetUsuallyTrainingPlayerById(player.playerId);
    // Gives undefined for a player who isn't in the roster or already has a seat, so nobody is
    // seated twice.
    if (!entry || this.IsInTrainingPlayer(player.playerId)) return undefined;
    const taken = this._ListSeated().map((it) => it.training_set_index);
    // Goes one past the highest seat instead of filling gaps: seats 1 and 3 lead to 4, and an
    // empty list to 1. Sending closes the gaps.
    entry.training_set_index = Math.max(0, ...taken) + 1;
    return entry;
  }

  RemoveTrainingPlayer(seat: number): void {
    // Clearing the seat takes the player off the derived list, so the list sent next lacks him. If
    // no one holds the seat, the unchanged list is still sent.
    this._ListSeated()
      .find((it) => it.training_set_index === seat)
      ?.UpdateCycTraining();
    this.SendSetPeriodizationTraining();
  }

  /** Sends a player's subject. Seats him again if a refresh has removed him in the meantime. */
  SendSeatSubject(player: CPlayerData, subject: number): void {
    const seat = this.FindPlayerInTblTraining(player.playerId) ?? this.AddTrainingPlayer(player);
    if (seat) seat.train_subject = subject;
    this.SendSetPeriodizationTraining();
  }

  /** Sends the whole cycle list, with its seats numbered afresh. */
  SendSetPeriodizationTraining(): void {
    // Seats are numbered by position, and the type follows from the new number, not the old one.
    // After seat 2 of 3 is cleared, the former seat 3 is sent as 2. The trainees themselves take
    // the new numbers only from the reply. Players on sale stay in the list, as leaving them out
    // would cost them their seats.
    const CycleTrainingSetArray = this._ListSeated().map((entry, index) => ({
      Id: idOf(entry),
      Subject: entry.train_subject,
      Type: typeOfSeat(index + 1),
      DisIndex: index + 1,
    }));
    g_game.net.SendHttpEx(
      EnumCommandId.SetCycleTraining,
      { CycleTrainingSetArray },
      (reply) => this.UpdatePeriodizationTraining(reply),
      (_code, reply) => {
        // Undoes the local change before the error is reported, so the screens again show what the
        // server last confirmed.
        this.RestoreSeats();
        g_game.net.DefaultErrorFun(reply);
      },
    );
  }

  /** Sets the training time of all the club's players: 0 for those who aren't listed. */
  UpdatePlayerTrainingTime(times: readonly PlayerTrainingTime[]): void {
    const timeOf = new Map(times.map((time) => [time.Id, time]));
    // Covers the whole roster and not just the daily list, so that no player keeps an outdated
    // time.
    for (const player of g_game.mgr_roster.GetAllPlayerList()) {
      setTrainingTime(player, timeOf.get(player.playerId));
    }
  }

  SendBuyTrainingTime(PlayerId: string): void {
    g_game.net.SendHttpEx(EnumCommandId.BuyTrainingTime, { PlayerId }, (reply) => {
      g_game.mgr_currency.UpdateCurrency(undefined, reply.Diamond);
      // The player is looked up by the id in the reply. If he has lost his seat in the meantime,
      // his time isn't stored here, but the currency is still updated and the refresh still sent.
      const entry = this.FindPlayerInTblTraining(reply.PlayerTrainingTime.Id);
      if (entry) setTrainingTime(entry.GetTeamPlayer(), reply.PlayerTrainingTime);
      g_game.message.Send(EGameEvent.TrainingRefresh);
    });
  }

  SendSetAutoBuyTraingTime(isOn: boolean, done?: () => void): void {
    const request = { AutoBuyTrainingTime: Number(isOn) };
    g_game.net.SendHttpEx(EnumCommandId.SetAutoBuyTraingTime, request, () => {
      // Changed only once the server has accepted, so the flag never runs ahead of it.
      this._is_auto_buy_training_time = isOn;
      done?.();
    });
  }

  /** The daily list: everybody in the roster's show list, with or without a subject. */
  private _ListTrainees(): CTrainingPlayer[] {
    const rows = g_game.mgr_roster.GetShowPlayerList();
    return rows.map(({ player_data }) => this._TraineeOf(player_data));
  }

  private _TraineeOf(player: CPlayerData): CTrainingPlayer {
    // Creates the trainee on first use. Later calls return the same object, which is why a change
    // made through one list is visible in all others.
    const trainee = this._trainees.get(player) ?? new CTrainingPlayer(player);
    this._trainees.set(player, trainee);
    return trainee;
  }

  /** The cycle list: those who have a seat, in the order of the seats. */
  private _ListSeated(): CTrainingPlayer[] {
    // `filter` returns a new array, so sorting it doesn't disturb the order of the daily list.
    return this._ListTrainees()
      .filter((entry) => entry.training_set_index > 0)
      .sort((a, b) => a.training_set_index - b.training_set_index);
  }

  private _HandleGains(reply: S2CReceiveTrainingResp, kind: ETrainingIncresedAttributeType): void {
    // Subjects, reports and players are all updated before the event that opens the result, so its
    // receivers read the new state. `kind` tells them whether a change of subject or a collection
    // caused the gains.
    this.UpdateUsuallyTrainingPlayerInfo(reply.DailyTraining);
    this.HandleDispatchedPlayer(reply.ProtoPlayerArray, reply.TrainingReportArray);
    g_game.message.Send(EGameEvent.TrainingResultOpen, kind);
  }
}

function ownClub(): { TeamId: string } {
  return { TeamId: g_game.mgr_role_info.role_id };
}

function idOf(entry: CTrainingPlayer): string {
  return entry.GetTeamPlayer().playerId;
}

function entryOf(list: readonly CTrainingPlayer[], playerId: string): CTrainingPlayer | undefined {
  return list.find((entry) => idOf(entry) === playerId);
}

/** Not up for sale. */
function isStaying(player: CPlayerData): boolean {
  return player.playerInSell !== 1;
}

/**
 * Without an entry both times become 0, which clears whatever the player had before.
 */
function setTrainingTime(player: CPlayerData, time: PlayerTrainingTime | undefined): void {
  player.total_playing_time = time?.TotalFrame ?? 0;
  player.training_time = time?.TrainingFrame ?? 0;
}

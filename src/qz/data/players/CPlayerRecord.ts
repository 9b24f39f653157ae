import { g_game } from "../../../game/globals";
import type {
  PlayerDailyTrainingInfo,
  PlayerDetail,
  PlayerSellInfo,
  PlayerStatInSeason,
  ProtoPlayer,
  S2CGetHallPlayerResp,
} from "../../../proto/msgprotoclass_qz";
import { DNumberOfSecondsPerDay } from "../../common/durations";
import type { EFamePlayerType } from "../../QGameEnum";
import { USUAL_FORM } from "../../tools/playerStates";
import { CPlayerHistoryData } from "./CPlayerHistoryData";
import { CPlayerSellInfo } from "./CPlayerSellInfo";
import { CPlayerStatInSeason } from "./CPlayerStatInSeason";

const CAREER_SEASON_ID = "0";
/** Stands for the salary and the last birthday of a retired player. */
const RETIRED = -1;
/** Stands for the selling club in the guide's practice auction. No real club has this id. */
const PRACTICE_SELLER = "新手引导假出价";

/**
 * A player's data as the server sent it; `CPlayerData` derives the rest. `InitFromMsg` updates a
 * record in place, so every reference to it, its attributes or its history sees the new values.
 */
export abstract class CPlayerRecord {
  /** The last message applied. It also has the fields that aren't copied below. */
  player_msg?: ProtoPlayer;
  sell_info?: CPlayerSellInfo;
  /** 0 unless the record comes from a hall of fame. */
  fame_type: EFamePlayerType | 0 = 0;
  /** The playing time that counts for cycle training. In match frames, like the total below. */
  training_time = 0;
  total_playing_time = 0;

  protected _playerId = "0";
  protected _name = "";
  protected _number = 0;
  protected _injure = 0;
  protected _injure_time = 0;
  protected _star = 0;
  protected _inSell = 0;
  protected _status = 0;
  protected _age = 0;
  protected _bmi = 0;
  protected _player_height = 0;
  protected _national = 0;
  protected _team_name = "";
  protected _team_id = "";
  protected _salary = 0;
  protected _last_age_time = 0;
  protected _trainer_level = 0;
  protected _join_time = 0;
  protected _is_draft = 0;
  protected _retire_time = "";
  protected _jersey = 0;
  protected _objN32: number[] = [];
  protected _face: number[] = [];
  protected _history?: CPlayerHistoryData;
  protected _total_data?: CPlayerStatInSeason;
  protected _arr_other_season_data: CPlayerStatInSeason[] = [];

  // His daily training: its subject and start, and his figures and league level at that time.
  protected _last_daily_training_type = 0;
  protected _training_age = 0;
  protected _training_height = 0;
  protected _training_bmi = 0;
  protected _training_level = 0;
  protected _training_start_attribute_value = 0;
  protected _training_start_time = "";
  protected _training_potentiale = 0;
  protected _training_potentiale_max = 0;

  get playerId(): string {
    return this._playerId;
  }

  get playerNumber(): number {
    return this._number;
  }

  /** A row of the `injury` table; 0 when fit. */
  get playerInjure(): number {
    return this._injure;
  }

  /** When the injury heals. */
  get injureTime(): number {
    return this._injure_time;
  }

  get playerStar(): number {
    return this._star;
  }

  get playerInSell(): number {
    return this._inSell;
  }

  /** The form, from 1 to 5. */
  get playerStatus(): number {
    return this._status;
  }

  get playerAge(): number {
    return this._age;
  }

  /** The BMI times 100, or the plain BMI for a scouted draft prospect. */
  get playerBmi(): number {
    return this._bmi;
  }

  get playerHeight(): number {
    return this._player_height;
  }

  get playerNational(): number {
    return this._national;
  }

  get teamName(): string {
    return this._team_name;
  }

  get teamId(): string {
    return this._team_id;
  }

  get playerSalary(): number {
    return this._salary;
  }

  get lastAgeTime(): number {
    return this._last_age_time;
  }

  get trainerLevel(): number {
    return this._trainer_level;
  }

  get joinTime(): number {
    return this._join_time;
  }

  get isDraft(): number {
    return this._is_draft;
  }

  get playerRetireTime(): number {
    return Number(this._retire_time);
  }

  get playerJersey(): number {
    return this._jersey;
  }

  /** Hundredths, indexed by `EPlayerAttr`. */
  get playerAttr(): number[] {
    return this._objN32;
  }

  get playerFace(): number[] {
    return this._face;
  }

  get History(): CPlayerHistoryData | undefined {
    return this._history;
  }

  get all_season_total_data(): CPlayerStatInSeason | undefined {
    return this._total_data;
  }

  get total_data_list_in_every_season(): CPlayerStatInSeason[] {
    return this._arr_other_season_data;
  }

  get lastDailyTrainingType(): number {
    return this._last_daily_training_type;
  }

  get trainingAge(): number {
    return this._training_age;
  }

  get trainingHeight(): number {
    return this._training_height;
  }

  get trainingBmi(): number {
    return this._training_bmi;
  }

  get trainingLevel(): number {
    return this._training_level;
  }

  get trainingStartTime(): string {
    return this._training_start_time;
  }

  InitFromMsg(player: ProtoPlayer): void {
    this._playerId = player.PlayerId;
    this._name = player.Name;
    this._number = player.Number;
    this._injure = player.Injure;
    this._injure_time = player.InjureTime;
    this._star = player.Star;
    this._inSell = player.IsInSell;
    this._status = player.Status;
    this._age = player.Age;
    this._bmi = player.BMI;
    this._player_height = player.Height;
    this._national = player.National;
    this._team_name = player.TeamName;
    this._team_id = player.TeamId;
    this._salary = player.Salary;
    this._last_age_time = player.LastAgeAddTime;
    this._trainer_level = player.TrainerLevel;
    this._join_time = player.JoinTime;
    this._is_draft = player.IsDraft;
    this._retire_time = player.RetireTime;
    this.InitArray(player.ObjN32Array, this._objN32);
    this.InitArray(player.Face.ObjN32Array, this._face);
    if (this._history) this._history.InitFromMsg(player.PlayerHistory);
    else this._history = new CPlayerHistoryData(player.PlayerHistory);
    this.player_msg = player;
  }

  HandlePlayerDetail(detail: PlayerDetail): void {
    this.InitFromMsg(detail.ProtoPlayer);
    this.UpdateSellInfo(detail.PlayerSellInfo);
    this._jersey = detail.Jersey;
    this._UpdateSeasonData(detail.PlayerStatInSeasonArray);
  }

  /** Fills the record from a hall of fame's reply. Does nothing if that contains no player. */
  UpdateFromProtoFame(reply: S2CGetHallPlayerResp, teamId: string, kind: EFamePlayerType): void {
    const [player] = reply.HallPlayerDetialArray;
    if (!player) return;
    this._playerId = player.PlayerId;
    this._name = player.PlayerName;
    this._number = player.Number;
    this._age = player.Age;
    this._bmi = player.BMI;
    this._player_height = player.Height;
    this._national = player.Country;
    this._retire_time = player.RetireTime;
    this._injure = 0;
    this._inSell = 0;
    this._status = USUAL_FORM;
    this._salary = RETIRED;
    this._last_age_time = RETIRED;
    this._is_draft = 0;
    this._team_name = reply.TeamName;
    this._team_id = teamId;
    this.InitArray(player.ObjN32Array, this._objN32);
    this.InitArray(player.Face.ObjN32Array, this._face);
    this._history = new CPlayerHistoryData(player.PlayerHistory);
    this._history.TotalData.InitFromMsg(player.PlayerTotalData);
    this._UpdateSeasonData(player.PlayerStatInSeasonArray);
    this.fame_type = kind;
  }

  UpdateSellInfo(sale: PlayerSellInfo): void {
    this.sell_info ??= new CPlayerSellInfo();
    this.sell_info.UpdateFromMsg(sale);
    this._inSell = this.sell_info.in_sell ? 1 : 0;
    if (this.player_msg) this.player_msg.IsInSell = this._inSell;
  }

  UpdatePlayerUsuallyTraingInfo(training: PlayerDailyTrainingInfo): void {
    this._last_daily_training_type = training.TrainingType;
    this._training_age = training.Age;
    this._training_height = training.Height;
    this._training_bmi = training.Bmi;
    this._training_level = training.TrainingLevel;
    this._training_start_attribute_value = training.StartValue;
    this._training_start_time = training.StartTime;
    this._training_potentiale = training.PotentialAttr;
    this._training_potentiale_max = training.Potential;
  }

  /** Overwrites the target from its start. A longer target keeps its remaining values. */
  InitArray(source: readonly { Value: number }[], target: number[]): void {
    for (const [index, { Value }] of source.entries()) target[index] = Value;
  }

  SetNumber(jerseyNumber: number): void {
    this._number = jerseyNumber;
  }

  SetTeamId(teamId: string): void {
    this._team_id = teamId;
  }

  /** Turns the record, which should be a copy, into the lot of the guide's practice auction. */
  TransFakePlayer(): void {
    this._team_id = PRACTICE_SELLER;
    this._team_name = "";
    this._inSell = 1;
    this.sell_info = new CPlayerSellInfo();
    this.sell_info.in_sell = true;
    this.sell_info.finish_time = g_game.GetServerTime() + DNumberOfSecondsPerDay;
  }

  protected _UpdateSeasonData(messages: readonly PlayerStatInSeason[]): void {
    this._arr_other_season_data = [];
    for (const message of messages) {
      const season = new CPlayerStatInSeason();
      season.InitFromMsg(message);
      if (season.SeasonId === CAREER_SEASON_ID) this._total_data = season;
      else this._arr_other_season_data.push(season);
    }
  }
}

import { g_game } from "../../../game/globals";
import { valuesOf } from "../../../proto/message";
import type {
  DraftResult,
  MyMarketList,
  ProbeResult,
  ProtoPlayer,
  Rookie,
  RookieForSign,
} from "../../../proto/msgprotoclass_qz";
import { DNumberOfSecondsPerDay } from "../../common/durations";
import { EPlayerAttr, EPostion, type ETrainerType } from "../../QGameEnum";
import { NO_CLUB } from "../club/noClub";
import { HUNDREDTHS } from "../players/attributes";
import { CPlayerData } from "../players/CPlayerData";
import { filterValuesOf } from "./attributeFilter";

/** The starting price of every lot in the first market, and of the guide's lot. */
export const PRACTICE_PRICE = 1000;
export const NEVER = Number.NEGATIVE_INFINITY;
const UNKNOWN_COUNTRY = -1;

/** What the bid history keeps of an entry on the device. */
export interface SavedEntry {
  _team_id: string;
  _playerId: string;
  _age: number;
  _overall: number;
  _potential: number;
  _finish_time: number;
  _national: number;
  _name: string;
  _bid_team_id: string;
  _pos1: number;
  _pos2: number;
}

/** An entry of any of the market's lists: a lot, a draft prospect or an unsigned rookie. */
export class CMarketPlayerInfo extends CPlayerData {
  isBid = false;
  isAutoBid = false;
  /** Whether to reload the whole market once the automatic bid has ended. */
  isAutoBidRefresh = false;
  /**
   * The auction's end, a rookie's signing deadline, or an unscouted prospect's place in the list.
   */
  finishTime = 0;
  /**
   * When the lot was last requested or received, as a value of `clock.now()`: the uptime may stand
   * still while the phone sleeps.
   */
  asked_at = NEVER;
  /** In whole points, like `potential`. */
  overall = 0;
  potential = 0;
  pos1 = EPostion.DNP;
  pos2 = EPostion.DNP;
  scouted = false;
  /** Whether the prospect is on the club's draft target list, and where, counted from 0. */
  lock = false;
  lockIndex = 0;
  /** Shown for a prospect's name until he has been drafted. */
  nameMask = "unname_mask";
  /** Indexed by `EMarketAttrFilter`. */
  arr_potential: number[] = [];
  /** The row of `guidance_player` for a lot of the first market, otherwise 0. */
  zdb_id = 0;
  /** In the bid history: the club that got the player, once `SendGetCurTeam` has asked for it. */
  new_team_id = NO_CLUB;
  msg?: Rookie | ProbeResult | RookieForSign | ProtoPlayer;

  protected _trainer_type: ETrainerType | 0 = 0;
  private _price = 0;
  private _bid_team_id = NO_CLUB;
  private _is_mark = false;
  private _arr_player_skill: number[] = [];

  constructor(playerId = "0") {
    super();
    this._playerId = playerId;
  }

  override get price(): number {
    return this._price;
  }

  override set price(gold: number) {
    this._price = gold;
  }

  /** The club whose bid leads. */
  get bidTeamId(): string {
    return this._bid_team_id;
  }

  /** Refreshes the gold if the club is outbid, as the server then gives back its bid. */
  set bidTeamId(id: string) {
    const hasLed = this.IsLedBySelf();
    this._bid_team_id = id;
    if (hasLed && !this.IsLedBySelf()) g_game.mgr_currency.SendGetCurrency();
  }

  GetIsBid(): boolean {
    return this.isBid || this.isAutoBid;
  }

  GetIsMarked(): boolean {
    return this._is_mark && this.CanBeMarked();
  }

  /** Whether the user has marked the entry, even if a bid or the auction's end hides the mark. */
  KeepsMark(): boolean {
    return this._is_mark;
  }

  CanBeMarked(): boolean {
    return !this.GetIsBid() && this._inSell === 1;
  }

  SetMark(mark: boolean): void {
    if (!mark || this.CanBeMarked()) this._is_mark = mark;
  }

  IsLedBySelf(): boolean {
    return this.bidTeamId === g_game.mgr_role_info.role_id;
  }

  /** Negative after the end. */
  GetSellLeftTime(): number {
    return this.finishTime - g_game.GetServerTime();
  }

  /** The skill money for releasing him. The table's first row never applies. */
  GetFireHonor(): number {
    const potential = Math.floor(this.potential);
    const bands = g_game.zdb.departure_player.rows;
    const band = bands.slice(1).find((it) => it.SpareMin <= potential && potential <= it.SpareMax);
    return (band ?? bands.at(-1))?.GetHonor ?? 0;
  }

  override GetSkill(): number[] {
    return [...this._arr_player_skill];
  }

  UpdateFromMyMarketList(lot: MyMarketList): void {
    this._team_id = lot.TeamId;
    this._playerId = lot.PlayerId;
    this._name = lot.Name;
    this._age = lot.Age;
    this._national = lot.Country;
    this._salary = lot.Salary;
    this._inSell = 1;
    this._trainer_type = lot.TrainerType;
    this._trainer_level = lot.TrainerLevel;
    this._arr_player_skill = valuesOf(lot.PlayerSkill.ObjN32Array);
    this.overall = lot.Overrall;
    this.potential = lot.Potential;
    this.price = lot.Price;
    this.finishTime = lot.FinishTime;
    this.bidTeamId = lot.BidTeamId;
    this.isBid = lot.IsBid === 1;
    // This automatic bid is new to the client: it may have been made before the sign-in. So
    // `isAutoBidRefresh`, which is usually set when the user makes the bid, is set here.
    if (lot.IsAutoBid === 1 && !this.isAutoBid) this.isAutoBidRefresh = true;
    this.isAutoBid = lot.IsAutoBid === 1;
    this.arr_potential = [...valuesOf(lot.ObjN32Array), lot.Age];
    [this.pos1, this.pos2] = bestPositions(valuesOf(lot.RoleAttr.ObjN32Array));
  }

  UpdateFromDraftRookie(rookie: Rookie): void {
    this._ReadProspect(rookie);
    this._age = this._bmi = this.overall = this.potential = 0;
    this._national = UNKNOWN_COUNTRY;
    this.scouted = false;
  }

  UpdateFromDraftRookieResult(report: ProbeResult): void {
    this._ReadProspect(report);
    const values = report.ValueList.ObjN32Array;
    for (const [index, attribute] of valuesOf(report.AttributeList.ObjN32Array).entries()) {
      this._objN32[attribute] = values[index]?.Value ?? 0;
    }
    this.InitArray(report.Face.ObjN32Array, this._face);
    this._age = report.Age;
    this._bmi = report.BMI / HUNDREDTHS;
    this._national = report.Country;
    this.overall = Math.floor(report.Overrall / HUNDREDTHS);
    const potential = g_game.tools.GetRookieAttributeValueByAbilityType(
      values,
      EPlayerAttr.Spare20,
    );
    this.potential = Math.floor(potential / HUNDREDTHS);
    this.scouted = true;
  }

  UpdateFromDraftResult(pick: DraftResult): void {
    this.UpdateFromDraftRookieResult(pick.ProbeResult);
    this._team_id = pick.TeamId;
    this._team_name = pick.TeamName;
  }

  UpdateFromRookieForSign(rookie: RookieForSign): void {
    // The server may name no club until he has signed.
    rookie.ProtoPlayer.TeamId = g_game.mgr_role_info.role_id;
    this._ReadPlayer(rookie.ProtoPlayer, rookie.ProtoPlayer.Salary, rookie.ExpiredTime);
    this.msg = rookie;
  }

  /** Makes a practice lot of a player. Without a row of `guidance_player` it runs for a day. */
  UpdateFromRosterPlayer(player: ProtoPlayer, zdbId = 0): void {
    this.zdb_id = zdbId;
    this._ReadPlayer(player, PRACTICE_PRICE, 0);
    this.RestartPracticeClock();
    this._inSell = 1;
    this.msg = player;
  }

  RestartPracticeClock(): void {
    const length = g_game.zdb.guidance_player.GetData(this.zdb_id)?.Time ?? DNumberOfSecondsPerDay;
    this.finishTime = g_game.GetServerTime() + length;
  }

  GetSaveData(): SavedEntry {
    return {
      _team_id: this._team_id,
      _playerId: this._playerId,
      _age: this._age,
      _overall: this.overall,
      _potential: this.potential,
      _finish_time: this.finishTime,
      _national: this._national,
      _name: this._name,
      _bid_team_id: this.bidTeamId,
      _pos1: this.pos1,
      _pos2: this.pos2,
    };
  }

  UpdateFromObjectData(saved: SavedEntry): this {
    this._team_id = saved._team_id;
    this._playerId = saved._playerId;
    this._age = saved._age;
    this.overall = saved._overall;
    this.potential = saved._potential;
    this.finishTime = saved._finish_time;
    this._national = saved._national;
    this._name = saved._name;
    this.bidTeamId = saved._bid_team_id;
    this.pos1 = saved._pos1;
    this.pos2 = saved._pos2;
    return this;
  }

  UpdateFromMarketPlayerInfo(other: CMarketPlayerInfo): this {
    return this.UpdateFromObjectData(other.GetSaveData());
  }

  private _ReadProspect(prospect: Rookie | ProbeResult): void {
    this._ClearAuction(0, 0);
    this._team_id = NO_CLUB;
    this._playerId = prospect.Id;
    this._name = prospect.Name;
    this._player_height = prospect.Height;
    this._inSell = 0;
    this._arr_player_skill = [];
    this.pos1 = this.pos2 = prospect.Position;
    this.msg = prospect;
  }

  private _ReadPlayer(player: ProtoPlayer, price: number, finishTime: number): void {
    this.InitFromMsg(player);
    this._ClearAuction(price, finishTime);
    this.overall = this.GetOverrall();
    this.potential = this.GetPotential();
    this._arr_player_skill = super.GetSkill();
    this.scouted = true;
    this.lock = false;
    this.lockIndex = 0;
    this.arr_potential = filterValuesOf(this._objN32, this._age);
    ({ first: this.pos1, second: this.pos2 } = this.GetPos());
  }

  private _ClearAuction(price: number, finishTime: number): void {
    this.price = price;
    this.finishTime = finishTime;
    this.bidTeamId = NO_CLUB;
    this.isBid = this.isAutoBid = false;
  }
}

/**
 * The positions from best to worst. `ratings` go from point guard to center. Equally good positions
 * keep the order of the list below.
 */
function bestPositions(ratings: readonly number[]): EPostion[] {
  const rating = (position: EPostion) => ratings[position - EPostion.PG] ?? 0;
  const { PG, SG, SF, PF, C } = EPostion;
  return [SG, PG, SF, PF, C].sort((a, b) => rating(b) - rating(a));
}

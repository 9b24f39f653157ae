import { g_game } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  RookieForSign,
  S2CRaffleResp,
  S2CRookieSignOrFireResp,
} from "../../../proto/msgprotoclass_qz";
import { hasCome } from "../../common/durations";
import { EGameEvent } from "../../QGameEvent";
import { CMarketPlayerInfo } from "./CMarketPlayerInfo";
import { type CampCounters, CMarketTrainingCampus } from "./CMarketTrainingCampus";
import { type ListQuery, PLAYER_RULES } from "./listRules";
import { presentNewPlayer } from "./transferMail";

/** From this id on, the camps take turns from season to season. */
export const SEASONAL_CAMP = 2;
const DEFAULT_CYCLE = 6;
const ORDINARY_ROOKIE_LEVEL = 101;
const LUCKY_DRAWS = [1, 5, 10];

/** The rookie camps, and the rookies who wait for the club's signature. */
export class CRookieCamps implements CampCounters {
  last_campus_id?: number;
  private _campus_discount_times = 0;
  private _campus_min_potential_times = 0;
  private _arr_training_campus?: CMarketTrainingCampus[];
  private readonly _map_rookie_player = new Map<string, CMarketPlayerInfo>();

  /** Whether the discount on ten draws is still unused. */
  get is_campus_discount(): boolean {
    return this._campus_discount_times === 0;
  }

  /**
   * The club's luck counter: its draws at all rookie camps but the basic one. It starts over after
   * the 10th draw. The 1st, 5th and 10th promise a minimum potential.
   */
  get cur_lucky(): number {
    return this._campus_min_potential_times;
  }

  /** Whether the next draw reaches a milestone of the luck counter. */
  get is_campus_potential(): boolean {
    return LUCKY_DRAWS.includes(this.cur_lucky + 1);
  }

  UpdateCounters(reply: { CampusDiscountTimes: number; CampusMinPotentialTimes: number }): void {
    this._campus_discount_times = reply.CampusDiscountTimes;
    this._campus_min_potential_times = reply.CampusMinPotentialTimes;
  }

  ListTrainingCampus(): CMarketTrainingCampus[] {
    this._arr_training_campus ??= g_game.zdb.campus.rows.map(
      (row) => new CMarketTrainingCampus(row, this),
    );
    return this._arr_training_campus;
  }

  /** Returns the first camp if the id is unknown. */
  GetTrainingCampus(id?: number): CMarketTrainingCampus | undefined {
    const camps = this.ListTrainingCampus();
    return camps.find((camp) => camp.GetID() === id) ?? camps.at(0);
  }

  ListOpenCampus(): CMarketTrainingCampus[] {
    return this.ListTrainingCampus().filter((camp) => camp.GetVisible());
  }

  /** The camp last chosen. If it is closed, an open one, of the same kind if possible. */
  GetLastTrainingCampus(): CMarketTrainingCampus | undefined {
    const open = this.ListOpenCampus();
    const { last_campus_id: last = 0 } = this;
    const isSeasonal = (id: number) => id >= SEASONAL_CAMP;
    return (
      open.find((camp) => camp.GetID() === last) ??
      open.find((camp) => isSeasonal(camp.GetID()) === isSeasonal(last)) ??
      open.at(0)
    );
  }

  SetLastTrainingCampus(camp: CMarketTrainingCampus): void {
    this.last_campus_id = camp.GetID();
  }

  /** Without any ids, all camps are open. */
  RefreshCampusVisible(ids: readonly number[]): void {
    const shown = ids.map((id) => this.GetTrainingCampus(id));
    for (const camp of this.ListTrainingCampus())
      camp.SetVisible(shown.length === 0 || shown.includes(camp));
  }

  /** The id of the camp that takes the place of the given one this season. */
  GetCampusPositionUp(id: number): number {
    if (id < SEASONAL_CAMP) return id;
    const cycle = g_game.GetParamVal(ZParameterIndex.TLP_CAMPUS_CYCLE_ROUND) || DEFAULT_CYCLE;
    const turn = g_game.mgr_role_info.season_index % cycle || cycle;
    return g_game.zdb.campus.rows.find((row) => row.cyclic_order === turn)?.Id ?? id;
  }

  /** Whether this season has a featured camp. */
  CheckIsUpSeason(): boolean {
    const row = g_game.zdb.campus.GetData(this.GetCampusPositionUp(SEASONAL_CAMP));
    return row !== undefined && row.RookieLevel !== ORDINARY_ROOKIE_LEVEL;
  }

  /** The unsigned rookies whose deadline hasn't passed, including those on sale. */
  ListTrainingPlayers(...query: ListQuery): CMarketPlayerInfo[] {
    const waiting = g_game.mgr_roster
      .GetRookieForSignList()
      .filter((it) => !hasCome(it.ExpiredTime));
    const rookies = waiting.map((it) => this._EntryOf(it));
    return PLAYER_RULES.SortAndFilterList(rookies, ...query);
  }

  GetListTrainingPlayer(id: string): CMarketPlayerInfo | undefined {
    const rookie = g_game.mgr_roster.GetRookieById(id);
    return rookie && this._EntryOf(rookie);
  }

  /**
   * Buys `times` random rookies at the given camp or, if that is one of the camps that take turns,
   * at this season's.
   */
  SendTrainingRaffle(camp: CMarketTrainingCampus, times: number, done?: () => void): void {
    const { net, mgr_role_info } = g_game;
    this.SetLastTrainingCampus(camp);
    const Type = this.GetCampusPositionUp(camp.GetID());
    const request = { TeamId: mgr_role_info.role_id, Type, Times: times };
    net.SendHttpEx(EnumCommandId.Raffle, request, (reply) => {
      this._HandleTrainingRaffle(reply);
      done?.();
    });
  }

  /** Calls `done` after the signing. The player is presented once the roster has been reloaded. */
  SendSignPlayer(id: string, done?: () => void): void {
    this.SendSignOrDissolvePlayer(id, true, done);
  }

  SendDissolvePlayer(id: string, done?: () => void): void {
    this.SendSignOrDissolvePlayer(id, false, done);
  }

  SendSignOrDissolvePlayer(id: string, sign: boolean, done?: () => void): void {
    const request = { ObjN64Array: [id], SignRookie: Number(sign) };
    g_game.net.SendHttpEx(EnumCommandId.RookieSignOrFire, request, (reply) => {
      if (sign) this._OnSigned(id, reply, done);
      else this._OnDissolved(reply, done);
    });
  }

  SendFirePlayers(rookies: readonly { playerId: string }[], done?: () => void): void {
    const request = { ObjN64Array: rookies.map((rookie) => rookie.playerId), SignRookie: 0 };
    g_game.net.SendHttpEx(EnumCommandId.RookieSignOrFire, request, (reply) => {
      this._TakeRelease(reply);
      g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA);
      done?.();
    });
  }

  private _HandleTrainingRaffle(reply: S2CRaffleResp): void {
    const { mgr_roster } = g_game;
    for (const rookie of reply.RookieForSignArray) mgr_roster.AddPlayerInRookieForSign(rookie);
    this.UpdateCounters(reply);
    g_game.mgr_currency.UpdateCurrency(undefined, reply.Diamond);
    g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA);
    g_game.message.Send(EGameEvent.MarketCampRefresh);
  }

  private _OnSigned(id: string, reply: S2CRookieSignOrFireResp, done?: () => void): void {
    g_game.mgr_roster.UpdateRosterForRookieSign(id, reply.Number);
    g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA);
    g_game.mgr_currency.skill_money = reply.SkillMoney;
    done?.();
    presentNewPlayer(id);
  }

  private _OnDissolved(reply: S2CRookieSignOrFireResp, done?: () => void): void {
    this._TakeRelease(reply);
    g_game.mgr_market.SendSynOpenMarketInfo();
    done?.();
    g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA);
  }

  private _TakeRelease({ ObjN64Array, SkillMoney }: S2CRookieSignOrFireResp): void {
    for (const { Value } of ObjN64Array) g_game.mgr_roster.RemovePlayerInRookieForSignById(Value);
    g_game.mgr_currency.skill_money = SkillMoney;
  }

  private _EntryOf(rookie: RookieForSign): CMarketPlayerInfo {
    const id = rookie.ProtoPlayer.PlayerId;
    const entry = this._map_rookie_player.get(id) ?? new CMarketPlayerInfo();
    entry.UpdateFromRookieForSign(rookie);
    this._map_rookie_player.set(id, entry);
    return entry;
  }
}

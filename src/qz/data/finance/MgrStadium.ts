/*
 * Mirrors the arena state sent by the server and derives seats, costs, prices and the upgrade
 * check from it and the `zdb` tables. Each `Send` method passes its reply to the matching `Handle`
 * method before it calls `done`, so `done` already sees the new state. The handlers for upgrades
 * and renames also hand the new balance to the currency manager, and send their events last.
 * Ticket reports take a separate path: `ReqData` builds the request, and `UpdateFromMessage`
 * replaces the whole list with the reply.
 */
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game, TR } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  Arena,
  S2CArenaChangeNameResp,
  S2CArenaUpgradeResp,
  S2CArenaUpgradeSpeedUpResp,
  S2CGetMatchTicketSellInfoResp,
  S2CSupporterSettingsResp,
} from "../../../proto/msgprotoclass_qz";
import { PERCENT } from "../../../utils/numbers";
import { DAnHourTime } from "../../common/durations";
import { SupporterSettingsType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { TicketsSaleReport } from "./TicketsSaleReport";

/**
 * The answer of `CheckStadiumLevelUp`, which names just the first obstacle it meets.
 */
export interface UpgradeCheck {
  result: boolean;
  /** Why the arena can't be upgraded, in the user's language. Empty if it can. */
  error: string;
  /**
   * Set only if gold is the sole obstacle, as that check comes last. It lets a caller tell a
   * shortage of gold from the other refusals without comparing translated texts.
   */
  lacksGold?: boolean;
}

/** The club's arena as it is now, its upgrade and its ticket reports. */
export class MgrStadium implements DataManager<EnumCommandId.GetMatchTicketSellInfo> {
  name = "";
  /** During an upgrade, the level that is already built. */
  level = 0;
  is_upgrading = false;
  /** The first rename is free. */
  change_stadium_name_count = 0;

  /**
   * In seconds of server time, as received. The class itself also reads it through the getter,
   * which replaces it by 0 at the highest level.
   */
  private _upgrade_finish_time = 0;
  private _reports: TicketsSaleReport[] = [];

  get upgrade_finish_time(): number {
    // At the highest level no further upgrade can run, so a time left over from the last one must
    // not show.
    return this.is_stadium_level_max ? 0 : this._upgrade_finish_time;
  }

  /** The first second after the upgrade, if there is one. */
  GetCompletion(): number[] {
    return this.is_upgrading ? [this.upgrade_finish_time + 1] : [];
  }

  get is_stadium_level_max(): boolean {
    // Takes the number of rows as the highest level, which relies on the table having one row for
    // each level, numbered from 1 without gaps.
    return this.level >= g_game.zdb.arena.rowCount;
  }

  get is_stadium_level_max_in_cur_league(): boolean {
    // If the next arena level asks for league level 4, a club at 3 is held back and a club at 4 is
    // not.
    return g_game.mgr_role_info.leagueLevel < this.league_level_for_next_stadium_level;
  }

  get league_level_for_next_stadium_level(): number {
    // At the highest level this falls back to the current row's requirement. It is 0 if the table
    // has neither row.
    return (this._next ?? this._current)?.LeagueLevel ?? 0;
  }

  get up_level_cost(): number {
    // Also 0 at the highest level, where it doesn't mean a free upgrade. Test
    // `is_stadium_level_max` first, as `CheckStadiumLevelUp` does.
    return this._next?.LevelUpCost ?? 0;
  }

  get up_level_time(): number {
    return this._next?.LevelUpSecond ?? 0;
  }

  get upgrade_finish_total_time(): number {
    return this.up_level_time;
  }

  /**
   * The price in diamonds for finishing the upgrade at once. Part of an hour costs as much as a
   * whole one. The time left is capped at the upgrade's length, as the client's clock may lag a
   * little.
   */
  get fast_upgrade_price(): number {
    // Negative once the finish time has passed while the upgrade flag is still set. The clamp
    // below then makes the price 0.
    const left = this.upgrade_finish_time - g_game.GetServerTime();
    // With no upgrade running, the full length is used, which gives the price of skipping an
    // upgrade that hasn't begun.
    const seconds = this.is_upgrading ? Math.min(left, this.up_level_time) : this.up_level_time;
    const perHour = g_game.GetParamVal(
      ZParameterIndex.TLP_PER_HOUR_COST_dIAMOND_FOR_STADIUM_LEVEL_UP,
    );
    // With 3601 seconds left, two hours are charged; with 3600, one.
    return Math.ceil(Math.max(0, seconds) / DAnHourTime) * perHour;
  }

  get cur_number_of_seat(): number {
    return this.GetNumberOfSeatByLevel(this.level);
  }

  get next_number_of_set(): number {
    // At the highest level there is no next row, so the current number of seats is repeated.
    return this._next?.NumberOfSeat ?? this.cur_number_of_seat;
  }

  /** 1 if an upgrade from this level is always recommended, and not only after a sold-out match. */
  get cur_notify_count(): number {
    return this._current?.Notify_para1 ?? 0;
  }

  /** In percent. */
  get home_advantage_radio(): number {
    // The table holds hundredths of a percent: an `Effect` of 150 gives 1.5.
    return (g_game.zdb.team_rating_home_display.GetData(this.level)?.Effect ?? 0) / PERCENT;
  }

  get cur_tickets_price(): number {
    // The price depends on the club's league, not on the arena's level.
    return (
      g_game.zdb.baseticket.GetData(g_game.mgr_role_info.leagueLevel)?.Standard_ticket_price ?? 0
    );
  }

  /** Earliest first. */
  get tickets_sale_report_list(): TicketsSaleReport[] {
    // Sorts the stored array in place and returns that same array, so a caller that changes the
    // result changes the manager's list too.
    return this._reports.sort((a, b) => a.day - b.day);
  }

  GetNumberOfSeatByLevel(level: number): number {
    return g_game.zdb.arena.GetData(level)?.NumberOfSeat ?? 0;
  }

  LastSaleReportHaveFullSeat(): boolean {
    // Relies on the getter's ascending order, which puts the latest match at the end. Without
    // reports the answer is false.
    return this.tickets_sale_report_list.at(-1)?.is_full_seat ?? false;
  }

  UpdateStadiumBaseInfo(arena: Arena): void {
    this.name = arena.Name;
    this.level = arena.Level;
    this.is_upgrading = arena.IsUpgrade === 1;
    this._upgrade_finish_time = arena.UpgradeFinishTime;
    this.change_stadium_name_count = arena.ChangeNameCount;
  }

  ReqData(): DataRequest<EnumCommandId.GetMatchTicketSellInfo> | undefined {
    const matches = g_game.mgr_schedule.GetMyHomeLeagueFinishedMatchArray();
    // With no finished home match there is nothing to ask for. `undefined` tells the caller to
    // send no request, and `OverduePoll.Tick` stops on it.
    if (matches.length === 0) return undefined;
    return {
      sendCmd: EnumCommandId.GetMatchTicketSellInfo,
      sendMsg: { ObjN64Array: matches.map((match) => match.match_id) },
    };
  }

  UpdateFromMessage(reply: S2CGetMatchTicketSellInfoResp): void {
    this._reports = reply.TicketsSaleReportArray.map((report) => new TicketsSaleReport(report));
  }

  CheckStadiumLevelUp(): UpgradeCheck {
    // This test must precede those of league and gold: without a next row, the league requirement
    // would be that of the current level and the cost 0.
    if (this.is_stadium_level_max) return { result: false, error: TR("ArenaHighestLevel") };
    if (this.is_upgrading) return { result: false, error: TR("Finances_upgrading") };
    if (this.is_stadium_level_max_in_cur_league) {
      const league = TR(`LeagueName_${this.league_level_for_next_stadium_level}`);
      return { result: false, error: TR("ArenaUpgradeTips1", league) };
    }
    // Gold equal to the cost is enough.
    if (g_game.mgr_currency.gold < this.up_level_cost) {
      return { result: false, error: TR("Arena_upgrade_nocoin"), lacksGold: true };
    }
    return { result: true, error: "" };
  }

  SendStadiumLevelUp(done?: () => void): void {
    const request = { TeamId: g_game.mgr_role_info.role_id };
    g_game.net.SendHttpEx(EnumCommandId.ArenaUpgrade, request, (reply) => {
      this.HandleStadiumLevelUp(reply);
      done?.();
    });
  }

  SendStadiumLevelUpAtOnce(done?: () => void): void {
    const request = { TeamId: g_game.mgr_role_info.role_id };
    g_game.net.SendHttpEx(EnumCommandId.StadiumLevelUpAtOnce, request, (reply) => {
      this.HandleStadiumLevelUpAtOnce(reply);
      done?.();
    });
  }

  SendReStadiumName(name: string, done?: () => void): void {
    g_game.net.SendHttpEx(EnumCommandId.ARenaReName, { Name: name }, (reply) => {
      this.HandleReStadiumName(reply);
      done?.();
    });
  }

  SendChangeStadiumStyle(value: number, done?: () => void): void {
    const request = { Type: SupporterSettingsType.Arena, Value: value, PlayerId: "0" };
    g_game.net.SendHttpEx(EnumCommandId.SupporterSettings, request, (reply) => {
      this.HandleChangeStadiumStyle(reply);
      done?.();
    });
  }

  HandleStadiumLevelUp(reply: S2CArenaUpgradeResp): void {
    // The reply names the level under construction, while `level` stays at the built one: a
    // `NextLevel` of 5 gives 4. The next row is then the one being built, so `up_level_time` is
    // the length of the running upgrade.
    this.level = reply.NextLevel - 1;
    this.is_upgrading = true;
    this._upgrade_finish_time = reply.UpgradeFinishTime;
    g_game.mgr_finance.UpdateEarningAndExpendOverView(reply.EarningAndExpendArray);
    g_game.mgr_currency.UpdateCurrency(reply.Money);
    // Sent after all updates, so that a listener reading the managers finds the new level and
    // balance.
    g_game.message.Send(EGameEvent.TeamFinanceRefresh);
    g_game.message.Send(EGameEvent.TaskArenaUpgrade);
  }

  HandleStadiumLevelUpAtOnce(reply: S2CArenaUpgradeSpeedUpResp): void {
    // Takes over the whole arena, so that level, upgrade flag and finish time change together.
    this.UpdateStadiumBaseInfo(reply.Arena);
    g_game.mgr_finance.AddEarningAndExpend(reply.EarningAndExpend);
    g_game.mgr_currency.UpdateCurrency(undefined, reply.Diamond);
    g_game.message.Send(EGameEvent.TeamFinanceRefresh);
  }

  HandleReStadiumName(reply: S2CArenaChangeNameResp): void {
    this.name = reply.Name;
    this.change_stadium_name_count = reply.ChangeNameCount;
    g_game.mgr_currency.UpdateCurrency(undefined, reply.Diamond);
    // The team info is told the name as well, and before the events below make views read it.
    g_game.mgr_team_info.UpdateSelfStadiumName(reply.Name);
    g_game.message.Send(EGameEvent.TaskRenameArena);
    g_game.message.Send(EGameEvent.TeamFinanceRefresh);
    g_game.message.Send(EGameEvent.RoleOverviewRefresh);
  }

  HandleChangeStadiumStyle({ Type, Value }: S2CSupporterSettingsResp): void {
    // The same reply type serves other supporter settings, which must not touch the arena's style.
    if (Type === SupporterSettingsType.Arena) g_game.mgr_role_info.UpdateArenaStyle(Value);
  }

  private get _current() {
    // Looked up on each access instead of being stored, so it follows `level` without any refresh.
    return g_game.zdb.arena.GetData(this.level);
  }

  /** Undefined at the highest level. */
  private get _next() {
    return g_game.zdb.arena.GetData(this.level + 1);
  }
}

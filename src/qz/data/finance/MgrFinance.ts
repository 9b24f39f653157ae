/*
 * Keeps the club's ledger and wage figures from the server and works out income, expenses and
 * luxury tax from them. The login reply and later replies take the same path through
 * UpdateFromMessage, which replaces the figures, passes on the arena and the gold, and then
 * announces a refresh. Sums are calculated from the stored entries when asked for, and the tax
 * from the stored wages and the game's tables.
 */
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  EarningAndExpend,
  Financial,
  S2CGetFinancialResp,
  S2CUserLoginResp,
} from "../../../proto/msgprotoclass_qz";
import { sumOf } from "../../../utils/numbers";
import { DNumberOfSecondsPerDay } from "../../common/durations";
import { GenSerialArr } from "../../common/values";
import { EBonusType, EEarningAndExpend } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { nextDayStart } from "../../tools/season";
import { isBookedToday } from "./ledgerDay";
import { luxuryTax, taxStartFactor } from "./luxuryTax";
import { MgrBusinessActivity } from "./MgrBusinessActivity";
import { MgrStadium } from "./MgrStadium";

/** One entry of the ledger. An expense has a positive amount, as an income does. */
export interface EarningAndExpendItem {
  moneyType: EBonusType;
  moneyNumber: number;
  moneyTime: number;
}

/** The season's ledger and the wage figures behind the luxury tax. */
export class MgrFinance implements DataManager<EnumCommandId.GetFinancial> {
  readonly stadium = new MgrStadium();
  readonly business_activity = new MgrBusinessActivity();
  /**
   * A type without entries has no key here, so readers must allow for undefined.
   */
  readonly earning_and_expends_list = new Map<EEarningAndExpend, EarningAndExpendItem[]>();
  league_avg_salary = 0;
  league_level_avg_salary = 0;
  team_salary = 0;

  InitFromMessage(reply: S2CUserLoginResp): void {
    this.UpdateFromMessage(reply);
  }

  ReqData(): DataRequest<EnumCommandId.GetFinancial> {
    return {
      sendCmd: EnumCommandId.GetFinancial,
      sendMsg: { TeamId: g_game.mgr_role_info.role_id },
    };
  }

  UpdateFromMessage({ Financial }: S2CGetFinancialResp): void {
    this.UpdateTaxOutContainer(Financial);
    this.UpdateEarningAndExpendOverView(Financial.EarningAndExpendArray);
    this.stadium.UpdateStadiumBaseInfo(Financial.Arena);
    // Gives the gold alone, which leaves diamonds and skill money unchanged.
    g_game.mgr_currency.UpdateCurrency(Financial.Money);
    // Must stay last, so that listeners read the new ledger, wages, arena and gold. Reading them
    // earlier would mix old and new figures.
    g_game.message.Send(EGameEvent.TeamFinanceRefresh);
  }

  UpdateTaxOutContainer({ LeagueAvgSalary, TeamSalary, LeagueLevelAvgSalary }: Financial): void {
    this.league_avg_salary = LeagueAvgSalary;
    this.team_salary = TeamSalary;
    this.league_level_avg_salary = LeagueLevelAvgSalary;
  }

  // The ledger

  UpdateEarningAndExpendOverView(entries: readonly EarningAndExpend[]): void {
    // The entries replace the ledger. Without clearing it first, a second reply would add its
    // entries to the old ones and inflate the sums.
    this.ClearEarningAndExpendsList();
    for (const entry of entries) this.AddEarningAndExpend(entry);
  }

  ClearEarningAndExpendsList(): void {
    this.earning_and_expends_list.clear();
  }

  AddEarningAndExpend(entry: EarningAndExpend): void {
    // The first entry of a type starts a new list, which the set below puts into the map.
    const items = this.earning_and_expends_list.get(entry.EarningAndExpendType) ?? [];
    items.push({ moneyType: entry.MoneyType, moneyNumber: entry.Number, moneyTime: entry.Time });
    this.earning_and_expends_list.set(entry.EarningAndExpendType, items);
  }

  /** In gold: entries in other currencies are left out. */
  GetMoneyNumberByType(type: EEarningAndExpend, onlyToday: boolean): number {
    // A type without entries sums to 0. The time of an entry matters only when today's sum is
    // asked for.
    const items = (this.earning_and_expends_list.get(type) ?? [])
      .filter((item) => item.moneyType === EBonusType.Gold)
      .filter((item) => !onlyToday || this._TimeBeforeTodayRenewOfType(type, item.moneyTime));
    return sumOf(items, (item) => item.moneyNumber);
  }

  GetAllMoneyNumberByTypes(
    first: EEarningAndExpend,
    last: EEarningAndExpend,
    onlyToday: boolean,
  ): number {
    // Both ends are included, hence the + 1: types 3 to 6 make 4. This relies on the enum's
    // numbers being consecutive, and a type numbered between the two ends is counted as well.
    const types = GenSerialArr(first, last - first + 1);
    return sumOf(types, (type) => this.GetMoneyNumberByType(type, onlyToday));
  }

  GetAllEarningNumberByIsOnlyToday(onlyToday: boolean): number {
    // The two names are the ends of the range of income types, not the only ones counted.
    // Renumbering the enum would change what is summed.
    const { TicketSell, BusinessActivities } = EEarningAndExpend;
    return this.GetAllMoneyNumberByTypes(TicketSell, BusinessActivities, onlyToday);
  }

  GetAllExpendNumberByIsOnlyToday(onlyToday: boolean): number {
    // Here too the names are the ends of a range, this time of the expenses.
    const { PlayerSalary, OtherExpend } = EEarningAndExpend;
    return this.GetAllMoneyNumberByTypes(PlayerSalary, OtherExpend, onlyToday);
  }

  GetNetIncome(): number {
    // Expenses are stored as positive amounts, so they are subtracted. Earnings of 500 and
    // expenses of 700 give -200.
    return (
      this.GetAllEarningNumberByIsOnlyToday(false) - this.GetAllExpendNumberByIsOnlyToday(false)
    );
  }

  // The luxury tax

  GetLuxuryRateStartPrecent(): number {
    return taxStartFactor(g_game.zdb.luxury_tax_rate.rows);
  }

  GetLuxuryRateStart(): number {
    return this._LuxuryTax().start;
  }

  /** By how much the wages exceed the start of the tax. Negative while they are below it. */
  GetMoneyNumberOfOverLuxuryTax(): number {
    return this._LuxuryTax().excess;
  }

  GetRateCurLuxuryTax(): number {
    return this._LuxuryTax().rate;
  }

  GetMoneyNumberOfCurLuxuryTax(): number {
    return this._LuxuryTax().tax;
  }

  /**
   * Worked out afresh for each getter, so the result follows the latest wages and league level
   * without anything to reset.
   */
  private _LuxuryTax() {
    const { luxury_tax_rate, luxury_tax_level } = g_game.zdb;
    return luxuryTax({
      wages: this.team_salary,
      base: Math.max(this.league_avg_salary, this.league_level_avg_salary),
      rates: luxury_tax_rate.rows,
      level: luxury_tax_level.GetData(g_game.mgr_role_info.leagueLevel),
    });
  }

  private _TimeBeforeTodayRenewOfType(type: EEarningAndExpend, time: number): boolean {
    // Today begins one day's length before the next day of the season does, which need not be at
    // midnight.
    const today = {
      start: nextDayStart() - DNumberOfSecondsPerDay,
      now: g_game.GetServerTime(),
    };
    // The type is passed along because the rule for what counts as today takes it into account.
    return isBookedToday(type, time, today);
  }
}

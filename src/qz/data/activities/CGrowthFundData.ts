import { g_game } from "../../../game/globals";
import { valuesOf } from "../../../proto/message";
import { EnumCommandId } from "../../../proto/msgCommandId";
import { GrowthFund } from "../../../proto/msgprotoclass_qz";
import type { CZdbActivityGrowthFund } from "../../../zdb/rows";
import { ERechargeType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import type { CPurchaseProduct } from "../shop/CPurchaseProduct";
import { EActivityBonus } from "./EActivityBonus";

const USUAL_FUND = 1;
/** The league level whose diamonds come with the purchase of the fund. */
const FIRST_LEVEL = 1;

/** What the fund pays for one league level. */
export class CGrowthFundAward {
  private _had_get_award = false;
  private _count_get_award = false;
  private _diamond = 0;

  constructor(readonly league_level: number) {}

  get had_get_award(): boolean {
    return this._had_get_award;
  }

  /** Whether the fund is bought and the level reached. Stays true once the award is received. */
  get count_get_award(): boolean {
    return this._count_get_award;
  }

  get diamond(): number {
    return this._diamond;
  }

  UpdateFromMessage(
    maxLevel: number,
    isBought: boolean,
    row: CZdbActivityGrowthFund,
    isClaimed: boolean,
  ): void {
    const isFirst = this.league_level === FIRST_LEVEL;
    this._diamond = row.Diamond;
    this._had_get_award = isFirst ? isBought : isClaimed;
    this._count_get_award = isBought && (isFirst || this.league_level <= maxLevel);
  }

  Update_had_get_award(): void {
    this._had_get_award = true;
  }
}

/** The growth fund. Once bought, it pays diamonds for each league level that the club reaches. */
export class CGrowthFundData {
  private _record = new GrowthFund();
  private _arr_award: (CGrowthFundAward | undefined)[] = [];

  get is_recharge(): boolean {
    return this._record.IsRecharge === 1;
  }

  get growth_id(): number {
    return this._record.Id || USUAL_FUND;
  }

  /**
   * The awards, indexed by league level, with gaps. Updates keep the same objects, so a screen may
   * hold on to them.
   */
  get arr_award(): readonly (CGrowthFundAward | undefined)[] {
    return this._arr_award;
  }

  InitFromMessage(fund: GrowthFund): void {
    this._record = fund;
    const claimed = valuesOf(fund.ObjN32Array).map(levelOfRow);
    const before = this._arr_award;
    this._arr_award = [];
    for (const row of this._RowsFromLast()) {
      const level = row.LeagueLevel;
      const award = before[level] ?? new CGrowthFundAward(level);
      award.UpdateFromMessage(fund.MaxLevel, this.is_recharge, row, claimed.includes(level));
      this._arr_award[level] = award;
    }
  }

  /** Called when the mail that confirms the purchase has come. */
  OnBought(): void {
    this.InitFromMessage(new GrowthFund({ ...this._record, IsRecharge: 1 }));
    g_game.message.Send(EGameEvent.ACTIVITY_REFRESH);
  }

  GetProduct(): CPurchaseProduct | undefined {
    return g_game.mgr_recharge.GetProductByType(ERechargeType.FUND);
  }

  SendGetActivityBonus(leagueLevel: number): void {
    const row = this._RowsFromLast().find(({ LeagueLevel }) => LeagueLevel === leagueLevel);
    if (!row) return;
    const request = { Type: EActivityBonus.GrowthFund, Param1: row.Id };
    g_game.net.SendHttpEx(EnumCommandId.GetActivityBonus, request, (reply) =>
      this._HanderGetActivityBonus(reply.Param1),
    );
  }

  private _HanderGetActivityBonus(rowId: number): void {
    const level = levelOfRow(rowId);
    const award = level === undefined ? undefined : this._arr_award[level];
    if (award) {
      award.Update_had_get_award();
      g_game.message.Send(EGameEvent.ActivityGrowthGetAward, award);
    }
    g_game.message.Send(EGameEvent.ACTIVITY_REFRESH);
    g_game.mgr_currency.SendGetCurrency();
  }

  private _RowsFromLast(): CZdbActivityGrowthFund[] {
    const { rows } = g_game.zdb.activity_growth_fund;
    return rows.filter(({ GrowthFundId }) => GrowthFundId === this.growth_id).reverse();
  }
}

function levelOfRow(id: number): number | undefined {
  return g_game.zdb.activity_growth_fund.GetData(id)?.LeagueLevel;
}

import { GameChannel } from "../../../game/GameChannel";
import { TR } from "../../../game/globals";
import type { LimitProduct } from "../../../proto/msgprotoclass_qz";
import { PERCENT } from "../../../utils/numbers";
import type { CZdbRecharge } from "../../../zdb/rows";
import { FEN_PER_YUAN, kolpCoinsOf, yuanText } from "../../purchase/money";
import { storePriceOf } from "../../purchase/storePrices";
import { ERechargeType } from "../../QGameEnum";

const CURRENCIES = [ERechargeType.Gold, ERechargeType.Diamond];
/** Bags with a player of the club's choice, offered anew each season. */
const SEASON_GIFTS = [
  ERechargeType.SEASONAL_OUTSTANDING_PLAYER,
  ERechargeType.SEASONAL_POTENTIAL_PLAYER,
];

const SOLD_ONCE = [ERechargeType.NoviceGift, ERechargeType.FUND, ...SEASON_GIFTS];

/** Something that is sold for real money. */
export class CPurchaseProduct {
  /** Its row in the table, by which the game server's records name it. */
  readonly id: number;
  /** Its id at the store, by which orders and mails name it. */
  readonly product_id: string;
  readonly show_id: number;
  readonly name_key: string;
  readonly recharge_type: ERechargeType;
  /** How many of the club's first purchases of this product earn the first-purchase bonus. */
  readonly give_times: number;
  readonly limit_times: number;
  readonly icon: string;
  /** In fen, despite the name. */
  readonly price_usd: number;
  readonly para1: number;
  /** For a membership: the share of the full price that is asked, in percent; 0 for no discount. */
  readonly para2: number;
  readonly para3: number;
  readonly para4: number;
  /** The amount that counts towards a minor's monthly limit. */
  readonly log_usd: number;

  private _giving: { basic: number; percent: number };
  private _buy_times = 0;

  constructor(row: CZdbRecharge) {
    this.id = row.ID;
    this.product_id = row.ProductID;
    this.show_id = row.ShowID;
    this.name_key = row.Key_Name;
    this.recharge_type = row.RechargeType;
    this.give_times = row.GiveTimes;
    this.limit_times = row.LimitTimes;
    this.icon = `ui/recharge/${row.Icon}.png`;
    this.price_usd = row.USD;
    this.para1 = row.Para1;
    this.para2 = row.Para2;
    this.para3 = row.Para3;
    this.para4 = row.Para4;
    this.log_usd = row.LogUSD;
    this._giving = givingOf(row);
  }

  get is_season_gift(): boolean {
    return SEASON_GIFTS.includes(this.recharge_type);
  }

  get is_sold_once(): boolean {
    return SOLD_ONCE.includes(this.recharge_type);
  }

  get giving_basic(): number {
    return this._giving.basic;
  }

  /** As a fraction of the basic amount. */
  get giving_bonus_percent(): number {
    return this._giving.percent / PERCENT;
  }

  get giving_bonus(): number {
    return (this._giving.basic * this._giving.percent) / PERCENT;
  }

  get buy_times(): number {
    return this._buy_times;
  }

  /** Applies the club's own terms. A record of another kind of product is logged and ignored. */
  UpdateFromMessage(record: LimitProduct): void {
    const kind = this.recharge_type;
    if (record.MoneyType !== kind) {
      console.error(`MoneyType=${record.MoneyType} ZdbType=${kind} ZdbID=${this.id}`);
      return;
    }
    if (CURRENCIES.includes(kind)) {
      this._giving = { basic: record.BasicMoney, percent: record.GivingMoney };
    }
    this._buy_times = this.is_season_gift ? 0 : record.BuyTimes;
  }

  HasAddBonus(): boolean {
    return this.give_times > this._buy_times;
  }

  GetPriceFen(): number {
    return this.price_usd;
  }

  GetPriceYuan(): number {
    return this.price_usd / FEN_PER_YUAN;
  }

  /**
   * The price to show. If a store sets the price, the text stays empty until the store has sent it.
   * Until then, the product can't be bought.
   */
  GetPriceLocalString(): string {
    const storePrice = storePriceOf(this.product_id);
    if (storePrice !== undefined) return storePrice;
    if (GameChannel.IsKolpWeb()) return TR("rechage_kolp_num", kolpCoinsOf(this.price_usd));
    return TR("recharge_currency_symbol") + yuanText(this.price_usd);
  }
}

function givingOf(row: CZdbRecharge): { basic: number; percent: number } {
  switch (row.RechargeType) {
    case ERechargeType.Gold:
      return { basic: row.MoneyBasic, percent: row.MoneyGiving };
    case ERechargeType.Diamond:
      return { basic: row.DiamondBasic, percent: row.DiamondGiving };
    case ERechargeType.TrainingCount:
      return { basic: row.MoneyBasic, percent: 0 };
    default:
      return { basic: 0, percent: 0 };
  }
}

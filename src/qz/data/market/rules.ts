// The market's figures, as its tables give them.
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { PERCENT } from "../../../utils/numbers";
import type { CZdbTransfers } from "../../../zdb/rows";
import type { CPlayerData } from "../players/CPlayerData";
import type { EMarketError } from "./EMarketError";

export const FIRST_BID_STEP = 1;
const MARKET_ROW = 1;

export function marketRules(): Readonly<CZdbTransfers> | undefined {
  return g_game.zdb.transfers.GetData(MARKET_ROW);
}

export function ShowMarketErrorBox(code: EMarketError): void {
  Application.MessageBoxOk("Oops!", g_game.tools.GetErrorDecByCode(code));
}

/** The price raised by a row of `transfers_set_add_money`; undefined without that row. */
export function raisedPrice(price: number, step = FIRST_BID_STEP): number | undefined {
  const raise = g_game.zdb.transfers_set_add_money.GetData(step)?.SetAddMoney;
  // Dividing last keeps the product whole: 100 × 1.15 would floor to 114.
  return raise === undefined ? undefined : Math.floor((price * (PERCENT + raise)) / PERCENT);
}

/** The gold that a club of a league level must have beyond its bid. */
export function depositAt(leagueLevel: number): number {
  return g_game.zdb.transfers_ranking_money.GetData(leagueLevel)?.money ?? 0;
}

/** The gold already committed to a player: the limit of an automatic bid, or else a leading bid. */
export function goldPutDown({ sell_info: sale }: CPlayerData): number {
  if (sale?.auto_bid_info.is_auto_bid) return sale.auto_bid_info.money_limit;
  const highest = sale?.top_bid;
  return highest?.team_id === g_game.mgr_role_info.role_id ? highest.price : 0;
}

/**
 * Whether the club can pay a bid, and has the deposit left that was required in the best league it
 * has ever played in. If not, shows a box.
 */
export function checkBidGold(amount: number): boolean {
  const deposit = depositAt(g_game.mgr_role_info.GetHistoryMaxLeagueLevel());
  return g_game.CheckRechargeGold(amount + deposit, TR("title_not_enough_money"), true);
}

/**
 * How a player is sold: with `isRecycle`, the league buys him at `RecoveryPrice`; otherwise, his
 * auction starts at that price.
 */
export function GetPlayerRecycleParam(player: CPlayerData | undefined): {
  isRecycle: boolean;
  RecoveryPrice: number;
} {
  const rating = player && Math.max(player.GetPotential(), player.GetOverrall());
  const band = g_game.zdb.transfers_systemrecovery.rows.find(
    (row) => rating !== undefined && row.PotentialMin <= rating && rating <= row.PotentialMax,
  );
  return { isRecycle: band?.SystemRecovery === 1, RecoveryPrice: band?.RecoveryPrice ?? 0 };
}

/**
 * The sale tax in percent for a player who has been at the club for `stay` seconds, and the seconds
 * until it is at its lowest.
 */
export function saleTax(stay: number): { tax: number; wait: number } {
  const bands = g_game.zdb.transfers_tax.rows;
  const [first, last] = [bands.at(0), bands.at(-1)];
  if (!first || !last) return { tax: 0, wait: 0 };
  const band = bands.find((row) => row.TimeMin <= stay && stay <= row.TimeMax);
  const { Tax } = band ?? (stay < first.TimeMin ? first : last);
  return { tax: Tax, wait: Math.max(0, last.TimeMin - stay) };
}

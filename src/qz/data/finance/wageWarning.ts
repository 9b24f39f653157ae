import { g_game, TR } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import { sumOf } from "../../../utils/numbers";
import { confirmThen } from "../../common/confirmThen";

/**
 * Goes on with a signing, but in the lower leagues asks first if it may bring on the luxury tax.
 * Whoever draws no wage, as a coach, can't.
 */
export function confirmWageCap(salary: number, proceed: () => void): void {
  const { mgr_finance, mgr_market, mgr_role_info: club, mgr_roster } = g_game;
  const isWarned =
    salary > 0 && club.leagueLevel <= g_game.GetParamVal(EParameter.LuxuryTaxWarningLevel);
  // The ledger's figure lacks whoever has joined since it was read.
  const paid = sumOf(mgr_roster.GetAllPlayerList(), (player) => player.playerSalary);
  const wages = paid + mgr_market.GetBidSalary() + salary;
  if (isWarned && wages > mgr_finance.GetLuxuryRateStart()) {
    confirmThen(TR("transfer_wage_cap"), proceed);
  } else {
    proceed();
  }
}

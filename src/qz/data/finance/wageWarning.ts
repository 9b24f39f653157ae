import { g_game, TR } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import { confirmThen } from "../../common/confirmThen";

/**
 * Goes on with a signing, but in the lower leagues asks first if it may bring on the luxury tax.
 * Whoever draws no wage, as a coach, can't.
 */
export function confirmWageCap(salary: number, proceed: () => void): void {
  const { mgr_finance: finance, mgr_market: market, mgr_role_info: club } = g_game;
  const isWarned =
    salary > 0 && club.leagueLevel <= g_game.GetParamVal(EParameter.LuxuryTaxWarningLevel);
  const wages = finance.team_salary + market.GetBidSalary() + salary;
  if (isWarned && wages > finance.GetLuxuryRateStart()) {
    confirmThen(TR("transfer_wage_cap"), proceed);
  } else {
    proceed();
  }
}

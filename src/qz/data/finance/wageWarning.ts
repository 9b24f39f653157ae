import { g_game, TR } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import { confirmThen } from "../../common/confirmThen";

/**
 * Goes on with a signing, but in the lower leagues asks first if it would bring on the luxury tax.
 * `addedSalary` is all that the club is about to take on, its other leading bids included.
 */
export function confirmWageCap(addedSalary: number, proceed: () => void): void {
  const { mgr_finance: finance, mgr_role_info: club } = g_game;
  const isWarned = club.leagueLevel <= g_game.GetParamVal(EParameter.LuxuryTaxWarningLevel);
  if (isWarned && finance.team_salary + addedSalary > finance.GetLuxuryRateStart()) {
    confirmThen(TR("transfer_wage_cap"), proceed);
  } else {
    proceed();
  }
}

import { g_game, TR } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import { sumOf } from "../../../utils/numbers";
import { confirmThen } from "../../common/confirmThen";

/**
 * Calls `proceed`, but first has the user confirm a signing for which the club may owe luxury
 * tax. This applies only in the lower leagues, and not to coaches, who draw no wage.
 */
export function confirmWageCap(playerId: string, salary: number, proceed: () => void): void {
  const { mgr_finance, mgr_market, mgr_role_info: club, mgr_roster } = g_game;
  const isWarned =
    salary > 0 && club.leagueLevel <= g_game.GetParamVal(EParameter.LuxuryTaxWarningLevel);
  // The ledger's total isn't used, as it lacks players who have joined since it was loaded.
  const paid = sumOf(mgr_roster.GetAllPlayerList(), (player) => player.playerSalary);
  const wages = paid + mgr_market.GetBidSalary(playerId) + salary;
  if (isWarned && wages > mgr_finance.GetLuxuryRateStart()) {
    confirmThen(TR("transfer_wage_cap"), proceed);
  } else {
    proceed();
  }
}

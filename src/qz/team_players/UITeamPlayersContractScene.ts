import type { Sprite } from "../../engine";
import { g_game, TR } from "../../game/globals";
import type { Layout } from "../../ui";
import { ConvertUnit } from "../../utils/numbers";
import type { CPlayerData } from "../data/players/CPlayerData";
import { checkDismissal, checkSale, type Verdict } from "./contractChecks";
import { retirementDate } from "./history/careerTexts";
import { PlayerPageScene } from "./PlayerPageScene";
import { tradeAge } from "./UITeamPlayersTipScene";

interface Operation extends Verdict {
  titleKey: string;
}

/** The terms of a player's contract and whether he may be let go, or the day he retired. */
export class UITeamPlayersContractScene extends PlayerPageScene<
  Layout<"scene/basketballer_tap04">
> {
  override OnInitialize(): void {
    this.ListUpdateCallback(this.ui.lst_operate, this._DrawOperation);
  }

  RefreshUI(): void {
    const { ui, player } = this;
    if (!player) return;
    const isRetired = player.IsFame() || player.isTrainer;
    ui.box_retired.visible = isRetired;
    ui.box_terms.visible = !isRetired;
    ui.box_btn_list.visible = !isRetired && !player.IsInSell();
    if (isRetired) {
      const key = player.IsCandidate()
        ? "Hall_of_fame_retired_time"
        : "Player_history_hall_of_fame";
      ui.lb_total_desc.text = TR(key, retirementDate(player));
      return;
    }
    this._DrawTerms(player);
    ui.lst_operate.array = [
      { titleKey: "player_details_contract_button_sell", ...checkSale(player) },
      { titleKey: "Dismissal_button", ...checkDismissal(player) },
    ] satisfies Operation[];
  }

  private _DrawTerms(player: CPlayerData): void {
    const { ui } = this;
    ui.lb_salary.text = ConvertUnit(player.playerSalary);
    ui.lb_next_salary.text = ConvertUnit(player.GetNextSalary());
    ui.lb_club.text = player.teamName;
    ui.lb_joined.text = g_game.tools.GetStrTimeAndData(player.joinTime).str_date;
    ui.lb_trade.text = tradeStatus(player);
  }

  private _DrawOperation(cell: Sprite, _index: number, operation: Operation): void {
    this.ToLabel(cell, "lb_operate").text = TR(operation.titleKey);
    this.ToLabel(cell, "lb_desc").text = operation.text;
    this.ToSprite(cell, "img_allowed").visible = operation.allowed;
    this.ToSprite(cell, "img_refused").visible = !operation.allowed;
  }
}

function tradeStatus(player: CPlayerData): string {
  if (player.IsInSell()) return TR("Game_Shape_on_sale");
  return player.untradeable ? TR("contract_trade_from", tradeAge(player)) : TR("contract_unlisted");
}

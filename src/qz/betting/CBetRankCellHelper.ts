import { Label, Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { childOf } from "../../game/manager/UIManager/UISceneLookup";
import { literal } from "../../utils/literal";
import { PERCENT } from "../../utils/numbers";
import { openClub } from "../common/links";
import type { CBetRankTeam } from "../data/betting/betRecords";
import { RefreshLogo } from "../tools/logos";
import { drawPlace } from "../tools/places";

/** Draws a bettor's row, in the list or beneath it. */
export class CBetRankCellHelper {
  /** Places beyond it show as "1000+". */
  max_rank_count = 0;

  UpdateCellFromData(cell: Sprite, team: CBetRankTeam, isPastPeriod = false): void {
    const accuracy = (PERCENT * team.right_count) / Math.max(1, team.bet_count);
    drawPlace(childOf(cell, "lb_rank", Label), team.rank, this._PlaceText(team.rank));
    childOf(cell, "lb_name", Label).text = literal(team.team_name);
    childOf(cell, "lb_gold", Label).text = g_game.tools.FormatNumber(team.money);
    childOf(cell, "lb_rate", Label).text = isPastPeriod
      ? String(team.right_count)
      : `${accuracy.toFixed(1)}%`;
    RefreshLogo(team.team_logo, childOf(cell, "sp_head", Sprite));
    UIScene.EasySetNormalClick(cell, this, () => openClub(team.team_id));
  }

  Clear(): void {
    this.max_rank_count = 0;
  }

  private _PlaceText(place: number): string {
    if (place === 0 || this.max_rank_count === 0) return "-";
    return place > this.max_rank_count ? `${this.max_rank_count}+` : String(place);
  }
}

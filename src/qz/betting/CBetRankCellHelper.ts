/*
 * Fills one row of the betting ranking with the club's place, name, logo, money and success.
 * Whoever draws rows has to set `max_rank_count` first, since `_PlaceText` cuts the places off at
 * it; while it is 0, every place shows as a dash.
 */
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { PERCENT } from "../../utils/numbers";
import { openClub } from "../common/links";
import type { CBetRankTeam } from "../data/betting/betRecords";
import { RefreshLogo } from "../tools/logos";
import { drawPlace } from "../tools/places";

type RankRow =
  Cell<"scene/activity_betrank", "lst_rank"> | Layout<"scene/activity_betrank">["box_mine"];

/** Draws a bettor's row, in the list or beneath it. */
export class CBetRankCellHelper {
  /** The last place shown exactly: those after it show as, for example, "1000+". */
  max_rank_count = 0;

  UpdateCellFromData(cell: RankRow, team: CBetRankTeam, isPastPeriod = false): void {
    // Dividing by at least 1 gives a club without bets 0.0% instead of NaN. With 3 right out of 8
    // the row shows 37.5%, or just 3 for a past period.
    const accuracy = (PERCENT * team.right_count) / Math.max(1, team.bet_count);
    drawPlace(cell.lb_rank, team.rank, this._PlaceText(team.rank));
    cell.lb_name.text = literal(team.team_name);
    cell.lb_gold.text = g_game.tools.FormatNumber(team.money);
    cell.lb_rate.text = isPastPeriod ? String(team.right_count) : `${accuracy.toFixed(1)}%`;
    RefreshLogo(team.team_logo, cell.sp_head);
    UIScene.EasySetNormalClick(cell, this, () => openClub(team.team_id));
  }

  Clear(): void {
    this.max_rank_count = 0;
  }

  private _PlaceText(place: number): string {
    // Place 0 counts as having no place, whatever the limit is.
    if (place === 0 || this.max_rank_count === 0) return "-";
    return place > this.max_rank_count ? `${this.max_rank_count}+` : String(place);
  }
}

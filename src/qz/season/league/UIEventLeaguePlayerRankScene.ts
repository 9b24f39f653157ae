/*
 * Fills a list with one cell per category that the rank manager reports as valid. Each cell draws
 * its first three players through a shared entry helper, and shows the first one's face larger
 * than a row entry could. Taps lead to that player, or ask the manager for the summaries of the
 * whole category.
 */
import type { Label } from "../../../engine";
import { g_game, TR } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import { literal } from "../../../utils/literal";
import { openFormerPlayer } from "../../common/links";
import type { CLeaguePlayerRankData } from "../../data/season/CLeaguePlayerRank";
import { ELeaguePlayerRankType } from "../../QGameEnum";
import { drawFace } from "../../tools/avatars";

const NOBODY = "--";

/** The three leaders of each category. */
export class UIEventLeaguePlayerRankScene extends UIScene<Layout<"scene/gamecenter_league_tap03">> {
  private readonly _helper = new CPlayerRankTypeHelper();

  override OnInitialize(): void {
    this.ListUpdateCallback(this.ui.lst_rank, (cell, _index, type: ELeaguePlayerRankType) =>
      this._helper.InitFromCell(cell, type),
    );
  }

  override OnOpen(): void {
    this.ui.lst_rank.array = g_game.mgr_league_rank.GetValidLeaguePlayerRankTypeArray();
  }
}

/** Draws a category. The race for the most valuable player has no figures, and no full list. */
class CPlayerRankTypeHelper {
  private readonly _entry = new CPlayerRankEntryHelper();

  InitFromCell(
    cell: Cell<"scene/gamecenter_league_tap03", "lst_rank">,
    type: ELeaguePlayerRankType,
  ): void {
    const leaders = g_game.mgr_league_rank.GetLeaguePlayerRankDataByType(type);
    const [first] = leaders;
    // Without a leader the cell is left untouched, since everything below depends on the first
    // player.
    if (!first) return;
    const hasFigures = type !== ELeaguePlayerRankType.MVP;
    cell.lb_title.text = TR(`player_rank_type${type}`);
    cell.lb_first_name.text = literal(first.name);
    drawFace(cell.box_first_head, first.face);
    // The place is 0 to 2 and indexes the leaders. With only two of them, the third row gets
    // undefined and shows dashes.
    for (const [place, row] of [cell.box_first, cell.box_second, cell.box_third].entries()) {
      this._entry.InitFromCell(row, leaders[place], hasFigures);
    }
    UIScene.EasySetNormalClick(cell.box_first_click, this, () => openFormerPlayer(first, true));

    cell.img_more.visible = hasFigures;
    // The click is removed explicitly, because the cell may have been drawn before for a category
    // that set one.
    if (!hasFigures) UIScene.EasyUnsetClick(cell.box_rank);
    else
      UIScene.EasySetNormalClick(cell.box_rank, this, () =>
        g_game.mgr_league_rank.SendGetPlayerSummaryInfoByRankType(type),
      );
  }
}

class CPlayerRankEntryHelper {
  InitFromCell(
    row: Record<"lb_point" | "lb_name" | "lb_teamname", Label>,
    leader: CLeaguePlayerRankData | undefined,
    hasFigures: boolean,
  ): void {
    const write = (label: Label, text = NOBODY) =>
      g_game.tools.RefreshLabel(label, literal(text), leader?.team_id, false);
    write(row.lb_point, leader?.score);
    write(row.lb_name, leader?.name);
    write(row.lb_teamname, leader?.team_name);
    // The score is written even for the most valuable player, and only hidden here.
    row.lb_point.visible = hasFigures;
  }
}

/*
 * Shows the unions' ranking as one list of mixed cells: a row for each union and, right after the
 * selected one, a second cell with its terms and the button to apply. `Refresh` rebuilds the list,
 * the podium and the user's own line from what `mgr_rank` holds at that moment. A tap on a row or
 * on the podium goes through `_Toggle`, and an answered application also ends in `Refresh`. The
 * selection is kept as an id, so it outlives the rebuilding of the list.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { EParameter } from "../../parameter_def";
import type { Cell, Layout } from "../../ui";
import { ERankType } from "../data/rankings/MgrRank";
import type { LeagueRankInfo } from "../data/rankings/rankEntries";
import { EUnlockFunction } from "../QGameEnum";
import { drawPodium } from "../tools/podium";
import { drawRankEntry, type Ranked, showOwnEntry } from "./rankViews";

/**
 * The list is told which template to build by these values, but `_DrawCell` recognises a cell by
 * its controls.
 */
enum ETemplate {
  Union,
  Details,
}

/**
 * Without an argument it stands for a cell of either template. `ListCell<ETemplate.Details>`
 * narrows it to the one with the button.
 */
type ListCell<Template extends number = number> = Cell<"scene/rank_tap03", "lst_rank", Template>;

/**
 * `_Toggle` computes scroll positions from these two heights, so they have to match the cells of
 * the layout.
 */
const ENTRY_HEIGHT = 80;
const DETAILS_HEIGHT = 104;

/** The ranking of unions. A tap on one unfolds its terms, and the button to apply. */
export class UILeagueRankScene extends UIScene<Layout<"scene/rank_tap03">> {
  /** The id of the union whose details are shown. */
  selected?: string;

  override OnInitialize(): void {
    this.ListPanelUpdateCallback(this.ui.lst_rank, this._DrawCell);
  }

  override OnOpen(): void {
    this.Refresh();
  }

  Refresh(): void {
    // The controller may ask for a redraw while the layout is not there yet. `OnOpen` draws it
    // later.
    if (!this.loaded) return;
    const { ui } = this;
    const unions = g_game.mgr_rank.GetLeagueRank();
    ui.lst_rank.Clear();
    for (const union of unions) {
      ui.lst_rank.addItem(union, ETemplate.Union);
      // If the selected union has dropped out of the ranking, no details cell is added.
      if (union.leagueId === this.selected) ui.lst_rank.addItem(union, ETemplate.Details);
    }
    ui.lb_desc.visible = g_game.mgr_rank.IsEmpty(ERankType.League);

    // Has the same order as `unions`, so an index from the podium fits both arrays.
    const ranking = unions.map(asRanked);
    drawPodium(ui.box_podium, ranking, (index) => this._Toggle(unions[index]));
    const own = ranking.find(({ isOwn }) => isOwn);
    showOwnEntry(ui, own !== undefined);
    if (own) drawRankEntry(ui, own);
  }

  private _DrawCell(cell: ListCell, _index: number, union: LeagueRankInfo): void {
    // Only the details template has this button. The check also narrows the cell's type for
    // `_DrawDetails`.
    if ("btn_join" in cell) {
      this._DrawDetails(cell, union);
      return;
    }
    drawRankEntry(cell, asRanked(union));
    UIScene.EasySetNormalClick(cell, this, () => this._Toggle(union));
  }

  private _DrawDetails(cell: ListCell<ETemplate.Details>, union: LeagueRankInfo): void {
    cell.leader.text = `${union.meberCount}/${g_game.GetParamVal(EParameter.UnionMaxMembers)}`;
    cell.limit.text = `${TR("union_list_requirement")}: ${union.str_apply_limit}`;
    cell.btn_join.label = union.is_applied ? TR("union_list_applied") : TR("union_list_join");
    // Gray is only the look. The tap stays bound, and `_Apply` itself turns away a user who
    // already has a union.
    cell.btn_join.gray = g_game.mgr_union.has_joined_union;
    UIScene.EasySetNormalClick(cell.btn_join, this, () => this._Apply(union));
  }

  /**
   * A second tap on the same union folds its details again. Selecting another one folds the
   * former, as a single id is kept.
   */
  private _Toggle(union: LeagueRankInfo): void {
    this.selected = union.leagueId === this.selected ? undefined : union.leagueId;
    this.Refresh();
    if (this.selected === undefined) return;
    const { lst_rank } = this.ui;
    // The details cell lies below its own row, so the rows above are all of the plain height.
    // `indexOf` goes by identity, so `union` has to be an object of the current ranking.
    const top = g_game.mgr_rank.GetLeagueRank().indexOf(union) * ENTRY_HEIGHT;
    const least = top + ENTRY_HEIGHT + DETAILS_HEIGHT - lst_rank.height;
    // Scrolls no further than needed to show the row and its details. For index 2 and a list 300
    // high, `top` is 160 and `least` is 160 + 80 + 104 - 300 = 44: a scroll value of 0 becomes 44,
    // 100 stays, and 200 becomes 160.
    lst_rank.ScrollToValue(Math.max(least, Math.min(top, lst_rank.getScrollValue())));
  }

  private _Apply(union: LeagueRankInfo): void {
    const { mgr_union, tools } = g_game;
    if (mgr_union.has_joined_union || !tools.CheckIsUnLock(EUnlockFunction.Union, true)) return;
    mgr_union.SendApplicantJoinUnion(union.leagueId, () => {
      this.Refresh();
      // The flag is read again after the answer, as the user may have become a member by then. The
      // tip is for one who still has no union.
      if (!mgr_union.has_joined_union) Application.MessageBoxOk("", TR("union_list_join_tip"));
    });
  }
}

function asRanked(union: LeagueRankInfo): Ranked {
  const { rank, leagueName: name, leagueLogo: logo, leagueLeader: note, power } = union;
  const isOwn = union.leagueId === g_game.mgr_union.self_union_id;
  return { rank, name, logo, isUnion: true, isOwn, note, power };
}

/*
 * Lists the matches of a season and fills the list only when its tab is showing. Opening or a
 * schedule update marks the rows as due, and ResetIndex, called at once if visible or later by the
 * league window, builds them. The scroll position is saved before the list is emptied or rebuilt,
 * and restored afterwards.
 */
import { g_game } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import {
  leagueSchedule,
  type ScheduleRow,
  ELeagueScheduleItemTemplate as Template,
} from "../../data/season/leagueSchedule";
import { EMatchType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CFinalCellHelper } from "../CFinalCellHelper";
import { CMatchCellHelper } from "../CMatchCellHelper";
import { bindPaging } from "../longLists";
import { CRoundTipCellHelper } from "./CRoundTipCellHelper";

/**
 * Every match of the league's season, round by round, and then the play-off and relegation series.
 */
export class UIEventLeagueScheduleScene extends UIScene<Layout<"scene/gamecenter_league_tap02">> {
  private readonly _headers = new CRoundTipCellHelper();
  /** Whether the list still has to be filled. It is long, so this waits until the tab shows. */
  private _needs_rows = false;
  /** The scroll position to restore. If undefined, the list opens at the current round. */
  private _scroll?: number;

  override OnInitialize(): void {
    const { plst_main, btn_up: up, btn_donw: down, btn_top: top } = this.ui;
    this.ListPanelUpdateCallback(plst_main, this._DrawRow);
    bindPaging(plst_main, { up, down, top });
    // New schedule data takes the same path as opening, so the rows are rebuilt and the place is
    // kept.
    this.On(EGameEvent.ScheduleDataUpdate, this.OnOpen);
  }

  override OnOpen(): void {
    this._KeepPlace();
    this._needs_rows = true;
    if (this.visible) this.ResetIndex();
  }

  override OnClose(): void {
    // Has to precede the clearing of the list, since an empty list saves no position.
    this._KeepPlace();
    this._needs_rows = false;
    this.ui.plst_main.Clear();
  }

  /** Fills the list if that is still to be done. */
  ResetIndex(): void {
    if (this._needs_rows) this.RefreshUI();
  }

  StopScroll(): void {
    // The league window calls this for every other tab, possibly before this scene has loaded.
    if (this.loaded) this.ui.plst_main.StopScroll();
  }

  Clear(): void {
    CMatchCellHelper.Instance.Clear();
    CFinalCellHelper.Instance.Clear();
    // With the list empty, the OnClose that follows saves no position, so _scroll stays undefined
    // and the next opening starts at the current round.
    this.ui.plst_main.Clear();
    this._scroll = undefined;
  }

  private _KeepPlace(): void {
    const { plst_main } = this.ui;
    // An empty list must not overwrite the position saved when the scene closed.
    if (plst_main.GetItemCount() > 0) this._scroll = plst_main.getScrollValue();
  }

  private RefreshUI(): void {
    const { plst_main } = this.ui;
    const { mgr_schedule } = g_game;
    const matches = {
      league: mgr_schedule.GetMatchListByType(EMatchType.LEAGUE),
      playOffs: mgr_schedule.GetMatchListByType(EMatchType.PLAY_OFFS),
      relegation: mgr_schedule.GetMatchListByType(EMatchType.KNOCKOUT),
    };
    const { rows, current } = leagueSchedule(
      matches,
      mgr_schedule.GetCurrentRoundByMatchType(EMatchType.LEAGUE),
    );
    this._needs_rows = false;
    plst_main.Clear();
    for (const row of rows) plst_main.addItem(row, row.template);
    // Runs after all rows are added, as the target must exist. A saved position of 0 is restored
    // too, because only undefined counts as none.
    if (this._scroll === undefined) plst_main.ScrollToIndex(current);
    else plst_main.ScrollToValue(this._scroll);
  }

  private _DrawRow(
    cell: Cell<"scene/gamecenter_league_tap02", "plst_main">,
    _index: number,
    row: ScheduleRow,
  ): void {
    if (row.template === Template.Match)
      CMatchCellHelper.Instance.UpdateInfoFromData(cell.box_item, row);
    if (row.template === Template.Final)
      CFinalCellHelper.Instance.UpdateInfoFromData(cell.box_item, row);
    // The check for lb_round narrows the cell to the type that the header helper accepts.
    if (row.template === Template.Tip && "lb_round" in cell)
      this._headers.UpdateInfoFromData(cell, row);
  }
}

/*
 * Draws the league table as two lists, one for the clubs and one for their statistics, which share
 * their rows and scroll together vertically. A tap on a heading changes the sort column or its
 * direction, and _Fill then redraws arrows and rows from those two fields. A countdown keeps the
 * line about the play-offs up to date.
 */
import type { Sprite } from "../../../engine";
import { g_game, TR } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { Layout } from "../../../ui";
import { numbered } from "../../../utils/numbered";
import { DNumberOfSecondsPerDay } from "../../common/durations";
import { bindScrollArrows } from "../../common/scrollArrows";
import { scrollTogether } from "../../common/scrollTogether";
import { BY_RANK, type CLeagueTeamData } from "../../data/season/CLeagueRank";
import {
  CLeagueDetailHelper,
  CLeagueRankHelper,
  STATISTIC_COLUMNS,
  statisticHeading,
  writeRecordHeadings,
} from "../standingsRows";

/** The column of the clubs' names. Those of the statistics follow, from 1. */
const NAME_COLUMN = 0;
const ARROW_DOWN = 180;
/** The zone of the table that leads neither to the play-offs nor to relegation. */
const SAFE_ZONE = 2;

/** The standings. The clubs stand still while their figures scroll sideways. */
export class UIEventLeagueRankScene extends UIScene<Layout<"scene/gamecenter_league_tap01">> {
  private _heads: (Sprite & Record<"img_bg" | "img_arrow", Sprite>)[] = [];
  private _column = NAME_COLUMN;
  private _descending = true;

  override OnInitialize(): void {
    const { lst_rank, lst_detail, pl_detail, img_prev, img_next, box_title, box_head } = this.ui;
    this.ListUpdateCallback(lst_rank, (cell, _index, row: CLeagueTeamData) =>
      CLeagueRankHelper.Instance.InitFromCell(cell, row),
    );
    this.ListUpdateCallback(lst_detail, (cell, _index, row: CLeagueTeamData) =>
      CLeagueDetailHelper.Instance.InitFromCell(cell, row),
    );
    scrollTogether(lst_rank, lst_detail);
    bindScrollArrows(pl_detail, img_prev, img_next, box_head);
    // The position of a heading here is its column number, so the clubs' heading must come first,
    // as NAME_COLUMN is 0.
    this._heads = [box_title, ...numbered(box_head, "box_")];
    for (const [column, head] of this._heads.entries()) {
      UIScene.EasySetNormalClick(head, this, () => this._SortBy(column));
    }
  }

  override OnOpen(): void {
    // The first numbered label is not a statistic's heading. Dropping it lines up headings[0] with
    // STATISTIC_COLUMNS[0].
    const [_odds, ...headings] = numbered(this.ui, "lb_");
    for (const [column, [type]] of STATISTIC_COLUMNS.entries()) {
      headings[column].text = statisticHeading(type);
    }
    writeRecordHeadings(this.ui);
    this._Fill();
    this.StartCountdown(this._ShowPlayOffStart);
  }

  override OnReOpen(): void {
    this._Fill();
  }

  Clear(): void {
    this._column = NAME_COLUMN;
    this._descending = true;
    // Scrolling is stopped first, so that a movement still under way cannot carry the bar off 0
    // again.
    this.ui.pl_detail.scrollBar.stopScroll();
    this.ui.pl_detail.scrollBar.value = 0;
  }

  private _SortBy(column: number): void {
    // Compares with the old column, so it has to run before the next line. A new column starts
    // descending and a repeated tap flips the direction: from column 0, tapping 3 twice gives
    // descending, then ascending.
    this._descending = column !== this._column || !this._descending;
    this._column = column;
    this._Fill();
  }

  private _Fill(): void {
    for (const [column, head] of this._heads.entries()) {
      const arrow = head.img_arrow;
      arrow.visible = column === this._column;
      arrow.rotation = this._descending ? ARROW_DOWN : 0;
      head.img_bg.visible = arrow.visible;
    }
    // Column 3 reads entry 2 and sorts by its last element, while the heading uses the first.
    // Column 0 reads entry -1, which is undefined, so the table is ordered by rank.
    const order = STATISTIC_COLUMNS[this._column - 1]?.at(-1) ?? BY_RANK;
    const rows = g_game.mgr_league_rank.GetLeagueRankArrayByType(order, this._descending);
    this.ui.lst_rank.array = rows;
    this.ui.lst_detail.array = rows;
    this.ui.box_safe.visible = rows.some(({ state }) => state === SAFE_ZONE);
    this.ui.box_relegation.visible = !this.ui.box_safe.visible;
  }

  private _ShowPlayOffStart(): void {
    const { tools, mgr_role_info } = g_game;
    // The start is counted in seconds: day 20 lies 20 × 86,400 = 1,728,000 after the session's
    // start. An unknown day counts as 0, which gives the session's start itself.
    const start =
      mgr_role_info.curSessionStartTime +
      DNumberOfSecondsPerDay * (tools.GetSessionPlayOffStartDay() ?? 0);
    const left = start - g_game.GetServerTime();
    this.ui.lb_desc.text =
      left > 0
        ? TR("rank_and_history_tip1") + tools.ConverIntervalDesc(left)
        : TR("rank_and_history_tip2");
  }
}

/*
 * Shows the sorted unions one page at a time and leads on to creating, searching for and joining
 * one. The controller opens and closes the window on events, while the scene holds the page number
 * and hands the whole list to a `UnionTable`, which cuts out the page. Page turns, refresh events
 * and openings all end in `_Draw`, which fetches the list anew and brings the page number back
 * into range.
 */
import { clamp } from "../../engine";
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { whenUnlocked } from "../common/whenUnlocked";
import { EUnlockFunction } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { UNIONS_PER_PAGE, UnionTable } from "./UnionTable";
import { linkToRanking } from "./unionRanking";

/** The list of unions, for a club that hasn't joined one. */
export class UIUnionList extends UIController {
  readonly name = "UIUnionqLis";

  Initialize(): void {
    this.AddSceneEx("scene/union_list.scene", UIUnionListScene);
    this.OnWaitOpen(EGameEvent.UnionListOpen, this, whenUnlocked(EUnlockFunction.Union), []);
    this.On(EGameEvent.UnionListClose, this.Close, true);
  }
}

class UIUnionListScene extends UIScene<Layout<"scene/union_list">> {
  private _table!: UnionTable;
  private _page = 1;

  override OnInitialize(): void {
    const { ui } = this;
    this._table = new UnionTable(ui.list_panel);
    this.On(EGameEvent.UnionListRefresh, this._Draw);
    this.SetCloseFun(ui.btn_close, this, () => g_game.message.Send(EGameEvent.UnionListClose));
    UIScene.EasySetNormalClick(ui.btn_create, this, () =>
      g_game.message.Send(EGameEvent.UnionCreatOpen),
    );
    UIScene.EasySetNormalClick(ui.btn_search, this, () =>
      g_game.message.Send(EGameEvent.UnionSearchOpen),
    );
    UIScene.EasySetNormalClick(ui.btn_left, this, this._Turn, [-1]);
    UIScene.EasySetNormalClick(ui.btn_right, this, this._Turn, [1]);
  }

  override OnOpen(): void {
    linkToRanking(this.ui.btn_rank);
    // Must come before the draw, as the table looks up the unfolded union while it builds the
    // page. An opening from the stack keeps that row unfolded.
    if (!this._open_from_stack) this._table.Fold();
    this._Draw();
  }

  private _Turn(pages: number): void {
    // May step to 0 or past the last page, as `_Draw` clamps the number before using it.
    this._page += pages;
    this._Draw();
    this.ui.list_panel.ScrollToValue(0);
  }

  private _Draw(): void {
    const unions = g_game.mgr_union.GetSortUnionList();
    const pageCount = Math.ceil(unions.length / UNIONS_PER_PAGE);
    // 25 unions make ceil(25 / 12) = 3 pages, so a turn from 3 to 4 lands on 3 again. The inner
    // `max` keeps the page at 1 when the list is empty.
    this._page = clamp(this._page, 1, Math.max(1, pageCount));
    this._table.Show(unions, this._page);
    this.ui.lb_page.text = pageCount > 0 ? `${this._page}/${pageCount}` : "";
    this.ui.lb_empty.visible = pageCount === 0;
  }
}

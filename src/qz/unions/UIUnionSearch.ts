/*
 * Sends a name to the server through the union manager and lists the unions that come back. The
 * answer arrives separately, as a refresh event that `_ShowResults` stores and draws. The results
 * outlive a closing of the window, but the note that nothing was found does not.
 */
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import type { Union } from "../data/unions/Union";
import { EGameEvent } from "../QGameEvent";
import { UnionTable } from "./UnionTable";

/** Finds unions by name. */
export class UIUnionSearch extends UIController {
  readonly name = "UIUnionSearch";

  Initialize(): void {
    this.AddSceneEx("scene/union_search.scene", UIUnionSearchScene);
    this.On(EGameEvent.UnionSearchOpen, this.Open);
    this.On(EGameEvent.UnionSearchClose, this.Close, true);
  }
}

class UIUnionSearchScene extends UIScene<Layout<"scene/union_search">> {
  private _table!: UnionTable;
  /** The results of the last search, kept while the window is closed. */
  private _results: Union[] = [];
  private _has_found_none = false;

  override OnInitialize(): void {
    const { btn_close, btn_search, elb_name, list_panel } = this.ui;
    this._table = new UnionTable(list_panel);
    this.On(EGameEvent.UnionSearchRefresh, this._ShowResults);
    this.SetCloseFun(btn_close, this, () => g_game.message.Send(EGameEvent.UnionSearchClose));
    UIScene.EasySetNormalClick(btn_search, this, () => {
      elb_name.isProposal = true;
      g_game.mgr_union.SendSearchUnion(elb_name.text);
    });
  }

  override OnOpen(): void {
    if (!this._open_from_stack) {
      // A fresh opening shows the earlier results again with their rows folded, and without the
      // note from an earlier search.
      this._table.Fold();
      this._has_found_none = false;
    }
    this._Draw();
  }

  private _Draw(): void {
    this._table.Show(this._results);
    this.ui.rlb_empty.visible = this._has_found_none;
  }

  /**
   * A refresh event that carries no list falls back on the kept results, and so just redraws them.
   */
  private _ShowResults(results = this._results): void {
    this._results = results;
    // Set here and not worked out in `_Draw`, because `_results` is also empty before the first
    // search, when the note would be wrong.
    this._has_found_none = results.length === 0;
    this._Draw();
  }
}

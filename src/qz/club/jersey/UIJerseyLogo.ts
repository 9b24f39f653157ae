/*
 * Lists the patterns from `mgr_jersey_logo` and keeps the id of the chosen one. Opening takes the
 * id from the draft. A click stores the new id before announcing it, because the editor reads
 * `cur_jersey_logo_id` while it handles that event, and then calls `RefreshUI` to move the mark.
 */
import { g_game } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import type { JerseyPattern } from "../../data/club/MgrJerseyLogo";
import { GetAnalysisJersey } from "../../tools/jerseyCodec";
import { markChosen } from "../logo/editorCells";
import { UIEditorTabScene } from "../logo/UIDesignEditor";

type PatternCell = Cell<"scene/teamoverview_tap01_jersey_1", "lst_jersey_logo">;

/** The choice of one pattern for both jerseys. */
export class UIJerseyLogoFramecene extends UIEditorTabScene<
  Layout<"scene/teamoverview_tap01_jersey_1">
> {
  cur_jersey_logo_id = 0;

  override OnInitialize(): void {
    this.ListUpdateCallback(this.ui.lst_jersey_logo, this._DrawPattern);
  }

  override OnOpen(): void {
    // The home pattern can stand for both, as the editor writes the same pattern into the home and
    // the away part.
    this.cur_jersey_logo_id = GetAnalysisJersey(this._draft).home_pattern;
    this.RefreshUI();
  }

  RefreshUI(): void {
    this.ui.lst_jersey_logo.array = g_game.mgr_jersey_logo.GetArrayLogo();
  }

  private _DrawPattern(
    cell: PatternCell,
    _index: number,
    { id, path1, path2 }: JerseyPattern,
  ): void {
    cell.spt_uniforms_1.skin = path1;
    cell.spt_uniforms_2.skin = path2;
    markChosen(cell.img_bg, id === this.cur_jersey_logo_id);
    UIScene.EasySetNormalClick(cell, this, () => {
      this.cur_jersey_logo_id = id;
      this._AnnounceChoice();
    });
  }
}

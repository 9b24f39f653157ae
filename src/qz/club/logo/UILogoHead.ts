/*
 * Lists the marks for a logo and holds the chosen id until the editor composes the design from it.
 * The id comes from the draft on opening and from a click afterwards. The announcement of a choice
 * leads back to `RefreshUI`, which fills the list again so that the chosen cell is marked.
 */
import { g_game } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import { numbered } from "../../../utils/numbered";
import { ELogoType, type LogoPart } from "../../data/club/MgrTeamLogo";
import { GetLogoParamById } from "../../tools/logoParts";
import { drawLogoPart } from "./editorCells";
import { UIEditorTabScene } from "./UIDesignEditor";

export type PartCell = Cell<"scene/teamoverview_tap01_logo_1", "lst_head_logo">;

/** The choice of a logo's mark. A locked one can be tried on; only confirming it is refused. */
export class UILogoHeadScene extends UIEditorTabScene<Layout<"scene/teamoverview_tap01_logo_1">> {
  protected _cur_logo_head_id = 0;

  get cur_logo_head_id(): number {
    return this._cur_logo_head_id;
  }

  override OnInitialize(): void {
    this.ListUpdateCallback(this.ui.lst_head_logo, this._UpdateHeadList);
  }

  override OnOpen(): void {
    // Takes only the mark from the draft; the frame and the colors are loaded by their own tabs.
    this._cur_logo_head_id = GetLogoParamById(this._draft).head_logo_id;
    this.RefreshUI();
  }

  /**
   * The editor also calls this after a choice in another tab, so it must not change the chosen id.
   */
  RefreshUI(): void {
    this.ui.lst_head_logo.array = g_game.mgr_team_logo.GetArrayLogoByType(ELogoType.Head);
  }

  protected _UpdateHeadList(cell: PartCell, _index: number, part: LogoPart): void {
    drawLogoPart(cell, part, {
      layers: numbered(cell.box_logo, "sp_fore"),
      pathOf: (name) => this._GetFullPath(name),
      isChosen: part.id === this._cur_logo_head_id,
      isLocked: this._IsLocked(part),
    });
    UIScene.EasySetNormalClick(cell, this, () => this._OnClickHeadLogoItem(part));
  }

  /**
   * Asked at each drawing, so a mark unlocked in the meantime shows as such after the next
   * refresh.
   */
  protected _IsLocked({ id }: LogoPart): boolean {
    return !g_game.mgr_team_logo.IsLogoUnlockByTypeAndId(id, ELogoType.Head);
  }

  protected _GetFullPath(imageName: string): string {
    return g_game.tools.GetLogoPng(imageName);
  }

  /**
   * Accepts locked marks too. The new id must be in place before the announcement, which makes the
   * editor read it.
   */
  protected _OnClickHeadLogoItem({ id }: LogoPart): void {
    this._cur_logo_head_id = id;
    this._AnnounceChoice();
  }
}

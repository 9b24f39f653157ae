/*
 * Lists the frames for a logo and keeps the id of the chosen one, which the editor reads through
 * `cur_logo_frame_id`. Opening sets the id from the draft, and a click replaces it and announces
 * the choice. Lock state, image path and click are methods of their own, so a subclass can change
 * one without redoing the cell.
 */
import { g_game } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import { numbered } from "../../../utils/numbered";
import { ELogoType, type LogoPart } from "../../data/club/MgrTeamLogo";
import { GetLogoParamById } from "../../tools/logoParts";
import { drawLogoPart } from "./editorCells";
import { UIEditorTabScene } from "./UIDesignEditor";

type PartCell = Cell<"scene/teamoverview_tap01_logo_2", "lst_frame_logo">;

/** The choice of a logo's frame. A locked one can be tried on; only confirming it is refused. */
export class UILogoFramecene extends UIEditorTabScene<Layout<"scene/teamoverview_tap01_logo_2">> {
  protected _cur_logo_frame_id = 0;

  get cur_logo_frame_id(): number {
    return this._cur_logo_frame_id;
  }

  override OnInitialize(): void {
    this.ListUpdateCallback(this.ui.lst_frame_logo, this._UpdateFrameList);
  }

  override OnOpen(): void {
    this._cur_logo_frame_id = GetLogoParamById(this._draft).frame_logo_id;
    this.RefreshUI();
  }

  RefreshUI(): void {
    this.ui.lst_frame_logo.array = g_game.mgr_team_logo.GetArrayLogoByType(ELogoType.Frame);
  }

  protected _UpdateFrameList(cell: PartCell, _index: number, part: LogoPart): void {
    drawLogoPart(cell, part, {
      layers: numbered(cell.box_logo, "sp_back"),
      // Goes through the method at each call, so an overridden `_GetFullPath` takes effect.
      pathOf: (name) => this._GetFullPath(name),
      isChosen: part.id === this._cur_logo_frame_id,
      isLocked: this._IsLocked(part),
    });
    UIScene.EasySetNormalClick(cell, this, () => this._OnClickFrameLogoItem(part));
  }

  /**
   * Affects only how the cell is drawn; the click does not ask for it.
   */
  protected _IsLocked({ id }: LogoPart): boolean {
    return !g_game.mgr_team_logo.IsLogoUnlockByTypeAndId(id, ELogoType.Frame);
  }

  protected _GetFullPath(imageName: string): string {
    return g_game.tools.GetLogoPng(imageName);
  }

  protected _OnClickFrameLogoItem({ id }: LogoPart): void {
    // Stored first, or the editor would compose the new draft with the previous frame.
    this._cur_logo_frame_id = id;
    this._AnnounceChoice();
  }
}

/*
 * Offers a primary and a secondary colour for the home and the away jersey, with one palette for
 * each jersey. Opening splits the packed design into four colours and loads them; after that the
 * palettes hold the choice and `colors` reads it back. A click changes a palette and sends the
 * editor's refresh event, on which the editor calls `RefreshUI` on its tabs. Both palettes redraw
 * then, because the home primary also bars a colour in the away list.
 */
import type { Sprite } from "../../engine";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { clubColor, drawSwatch } from "../change_logo/editorCells";
import { type ColorEntry, EColorOrder, Palette } from "../change_logo/Palette";
import { UIEditorTabScene } from "../change_logo/UIDesignEditor";
import { GetAnalysisJersey, type JerseyParam } from "../tools/jerseyCodec";

/** The only primary colour that a home jersey can be given. */
const HOME_PRIMARY = 1;

/** The choice of the jerseys' colours, such that numbers can be read and sides told apart. */
export class UIJerseyColorScene extends UIEditorTabScene<
  Layout<"scene/teamoverview_tap01_jersey_2">
> {
  private _home!: Palette;
  private _away!: Palette;

  /** The four colours, as the jersey's codec names them. */
  get colors(): Omit<JerseyParam, "home_pattern" | "away_pattern"> {
    const [home_pcolor, home_scolor] = this._home.colors;
    const [away_pcolor, away_scolor] = this._away.colors;
    return { home_pcolor, home_scolor, away_pcolor, away_scolor };
  }

  override OnInitialize(): void {
    const { tab_home_change, lst_home, tab_away_change, lst_away } = this.ui;
    this._home = new Palette(tab_home_change, lst_home, this._DrawHomeCell.bind(this));
    this._away = new Palette(tab_away_change, lst_away, this._DrawAwayCell.bind(this));
  }

  override OnOpen(): void {
    const parts = GetAnalysisJersey(this._draft);
    this._home.Load(parts.home_pcolor, parts.home_scolor);
    this._away.Load(parts.away_pcolor, parts.away_scolor);
  }

  RefreshUI(): void {
    this._home.Refresh();
    this._away.Refresh();
  }

  private _DrawHomeCell(cell: Sprite, entry: ColorEntry): void {
    const isPrimary = entry.order === EColorOrder.Primary;
    this.ui.lb_home_hint.visible = isPrimary;
    // A primary cell of colour 3 is hidden and one of colour 1 stays, while secondary cells all
    // stay visible.
    cell.visible = !isPrimary || entry.color_id === HOME_PRIMARY;
    this._DrawCell(cell, this._home, entry, isPrimary ? [] : [this.colors.home_pcolor]);
  }

  private _DrawAwayCell(cell: Sprite, entry: ColorEntry): void {
    const { home_pcolor, away_pcolor, away_scolor } = this.colors;
    const isPrimary = entry.order === EColorOrder.Primary;
    // With home primary 1 and away secondary 4, the away primary cells 1 and 4 are barred. The
    // away secondary need only differ from the away primary.
    this._DrawCell(cell, this._away, entry, isPrimary ? [away_scolor, home_pcolor] : [away_pcolor]);
  }

  private _DrawCell(cell: Sprite, palette: Palette, entry: ColorEntry, barred: number[]): void {
    const isBarred = barred.includes(entry.color_id);
    drawSwatch(cell, clubColor(entry.color_id), palette.IsChosen(entry));
    this.ToImage(cell, "img_no").visible = isBarred;
    UIScene.EasySetNormalClick(cell, this, () => {
      // A barred cell keeps its handler but changes nothing and sends no event.
      if (isBarred) return;
      palette.Choose(entry);
      this._AnnounceChoice();
    });
  }
}

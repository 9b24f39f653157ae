/*
 * Offers a primary and a secondary color for the home and the away jersey, with one `Palette` for
 * each jersey. Opening loads both palettes from the editor's draft, and the editor reads the
 * getters when it composes a new design. A choice is stored in its palette and then announced,
 * which makes the editor refresh its tabs. That refresh also renews the bars, since a color chosen
 * in one tab decides what is barred in another.
 */
import { UIScene } from "../../../game/manager/UIManager";
import type { Layout } from "../../../ui";
import { GetAnalysisJersey } from "../../tools/jerseyCodec";
import { clubColor, drawSwatch, type SwatchCell } from "../logo/editorCells";
import { type ColorEntry, EColorOrder, Palette } from "../logo/Palette";
import { UIEditorTabScene } from "../logo/UIDesignEditor";

/** The only primary color that a home jersey can be given. */
const HOME_PRIMARY = 1;

/**
 * The choice of the jerseys' colors. It bars those that would make numbers unreadable, or the home
 * and away jerseys alike.
 */
export class UIJerseyColorScene extends UIEditorTabScene<
  Layout<"scene/teamoverview_tap01_jersey_2">
> {
  private _home!: Palette;
  private _away!: Palette;

  get cur_home_color1_id(): number {
    return this._home.colors[EColorOrder.Primary];
  }

  get cur_home_color2_id(): number {
    return this._home.colors[EColorOrder.Secondary];
  }

  get cur_away_color1_id(): number {
    return this._away.colors[EColorOrder.Primary];
  }

  get cur_away_color2_id(): number {
    return this._away.colors[EColorOrder.Secondary];
  }

  override OnInitialize(): void {
    const { tab_home_change, lst_home, tab_away_change, lst_away } = this.ui;
    // The palette calls the function without a receiver, so it must be bound to this scene.
    this._home = new Palette(tab_home_change, lst_home, this._DrawHomeCell.bind(this));
    this._away = new Palette(tab_away_change, lst_away, this._DrawAwayCell.bind(this));
  }

  override OnOpen(): void {
    // Keeps the selected color tab when the scene comes back from the stack. It precedes `Load`,
    // whose refresh makes each entry's `order` from the selected tab.
    if (!this._open_from_stack) for (const it of [this._home, this._away]) it.BeginOnPrimary();
    const parts = GetAnalysisJersey(this._draft);
    this._home.Load(parts.home_pcolor, parts.home_scolor);
    this._away.Load(parts.away_pcolor, parts.away_scolor);
  }

  RefreshUI(): void {
    this._home.Refresh();
    this._away.Refresh();
  }

  private _DrawHomeCell(cell: SwatchCell, entry: ColorEntry): void {
    const isPrimary = entry.order === EColorOrder.Primary;
    this.ui.lb_home_hint.visible = isPrimary;
    // On the primary tab one swatch is left and nothing is barred. On the secondary tab all
    // swatches show, and the home primary color is barred.
    cell.visible = !isPrimary || entry.color_id === HOME_PRIMARY;
    this._DrawCell(cell, this._home, entry, isPrimary ? [] : [this.cur_home_color1_id]);
  }

  private _DrawAwayCell(cell: SwatchCell, entry: ColorEntry): void {
    const isPrimary = entry.order === EColorOrder.Primary;
    // With home primary 1 and away colors 3 and 5, the primary tab bars 5 and 1, and the secondary
    // tab bars 3. Only the two primary colors are compared between the jerseys.
    const barred = isPrimary
      ? [this.cur_away_color2_id, this.cur_home_color1_id]
      : [this.cur_away_color1_id];
    this._DrawCell(cell, this._away, entry, barred);
  }

  private _DrawCell(cell: SwatchCell, palette: Palette, entry: ColorEntry, barred: number[]): void {
    const isBarred = barred.includes(entry.color_id);
    drawSwatch(cell, clubColor(entry.color_id), palette.IsChosen(entry));
    cell.img_no.visible = isBarred;
    // The handler keeps the `isBarred` of this drawing, so the cells must be drawn again whenever
    // a color changes.
    UIScene.EasySetNormalClick(cell, this, () => {
      if (isBarred) return;
      palette.Choose(entry);
      this._AnnounceChoice();
    });
  }
}

/*
 * Lets the user pick a country from a list of continents, of which at most one is unfolded, and
 * then confirm the choice. The scene keeps the chosen country and the unfolded continent, and
 * rebuilds the whole list from these two after each click. Nothing is sent until the button hands
 * the choice to `confirmChange`, which checks it, checks the price and asks once more.
 */
import type { Sprite } from "../../engine";
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import { EParameter } from "../../parameter_def";
import type { Cell, Layout } from "../../ui";
import { numbered } from "../../utils/numbered";
import { INLINE_ICON } from "../common/inlineImages";
import { EContinent } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { markChosen } from "./logo/editorCells";

/** The templates of the list's rows. The data of every row is an array of country ids. */
enum ECountryItem {
  /**
   * These numbers are passed to `addItem` with each row, so they must stay in step with the
   * templates of the scene's list.
   */
  Continent,
  CountryList,
}

type ListCell<Template extends ECountryItem> = Cell<
  "scene/teamoverview_tap01_nation",
  "lst_national",
  Template
>;

const COUNTRIES_IN_ROW = 4;

/** Chooses the country that the club plays for from the next season on. */
export class UIChangeCountry extends UIController {
  readonly name = "UIChangeCountry";

  Initialize(): void {
    this.AddSceneEx("scene/teamoverview_tap01_nation.scene", UIChangeCountryScene);
    this.On(EGameEvent.ChangeCountryOpen, this.Open);
    this.On(EGameEvent.ChangeCountryClose, this.Close);
  }
}

class UIChangeCountryScene extends UIScene<Layout<"scene/teamoverview_tap01_nation">> {
  /**
   * Only a choice on the screen until it is confirmed. Each fresh opening replaces it with the
   * country already set for next season.
   */
  private _selected = 0;
  /**
   * Undefined while all continents are folded.
   */
  private _open_continent?: EContinent;

  override OnInitialize(): void {
    const { btn_close, btn_ok, lst_national } = this.ui;
    this.SetCloseFun(btn_close, this, close);
    UIScene.EasySetNormalClick(btn_ok, this, () => confirmChange(this._selected));
    this.ListPanelUpdateCallback(lst_national, (cell, _index, ids: number[]) => {
      // The callback gets no template number, so the kind of row is told by a label that only the
      // continent's template has. The data of a continent's row is all its countries, and the
      // first is enough to find the continent.
      if ("lb_continent" in cell) this._DrawContinent(cell, ids[0]);
      else this._DrawCountries(cell, ids);
    });
  }

  override OnOpen(): void {
    // Coming back from the stack keeps the unconfirmed choice and the unfolded continent. Going on
    // would reset both.
    if (this._open_from_stack) {
      this._Refresh();
      return;
    }
    this._selected = g_game.mgr_role_info.next_country;
    this._OpenContinent(g_game.mgr_country.GetContinent(this._selected));
  }

  /**
   * Scrolls to the top after folding or unfolding. Choosing a country calls `_Refresh` alone and
   * so doesn't ask for this scroll.
   */
  private _OpenContinent(continent: EContinent | undefined): void {
    this._open_continent = continent;
    this._Refresh();
    this.ui.lst_national.ScrollToValue(0);
  }

  private _Refresh(): void {
    const { lst_national, img_country_icon, lb_country_name } = this.ui;
    const { mgr_country } = g_game;
    lst_national.Clear();
    // Counts through the enum's numbers, so the continents must be numbered without gaps from Asia
    // to Oceania.
    for (let continent = EContinent.Asia; continent <= EContinent.Oceania; continent++) {
      const ids = mgr_country.GetArrayCountryIdByContinent(continent);
      // A continent without countries gets no row, as its row would have no first country to take
      // the name from.
      if (ids.length > 0) lst_national.addItem(ids, ECountryItem.Continent);
      if (continent !== this._open_continent) continue;
      // Cuts the countries into rows of four: ten countries give rows starting at 0, 4 and 8, with
      // 4, 4 and 2 countries.
      for (let first = 0; first < ids.length; first += COUNTRIES_IN_ROW) {
        lst_national.addItem(ids.slice(first, first + COUNTRIES_IN_ROW), ECountryItem.CountryList);
      }
    }
    this._DrawFlag(img_country_icon, this._selected);
    lb_country_name.text = mgr_country.GetCountryName(this._selected);
  }

  private _DrawContinent(cell: ListCell<ECountryItem.Continent>, firstCountry: number): void {
    const continent = g_game.mgr_country.GetContinent(firstCountry);
    const isOpen = continent === this._open_continent;
    cell.lb_continent.text = g_game.mgr_country.GetContinentName(firstCountry);
    cell.img_continent_up.visible = isOpen;
    cell.img_continent_down.visible = !isOpen;
    UIScene.EasySetNormalClick(cell, this, () =>
      this._OpenContinent(isOpen ? undefined : continent),
    );
  }

  private _DrawCountries(
    cell: Cell<"scene/teamoverview_tap01_nation", "lst_national", ECountryItem.CountryList>,
    ids: readonly number[],
  ): void {
    for (const [place, box] of numbered(cell, "box_country").entries()) {
      // Past the end of a short row this is undefined, and the box is hidden: a row of two
      // countries hides its third and fourth box. Comparing with undefined, not just testing for
      // truth, keeps an id of 0 valid.
      const id = ids.at(place);
      box.visible = id !== undefined;
      if (id === undefined) continue;
      this._DrawFlag(box, id);
      box.lb_name.text = g_game.mgr_country.GetCountryName(id);
      markChosen(box.img_country, id === this._selected);
      UIScene.EasySetNormalClick(box, this, () => {
        this._selected = id;
        // The full redraw also takes the mark off the country chosen before and updates the flag
        // and name of the choice.
        this._Refresh();
      });
    }
  }

  private _DrawFlag(parent: { spt_country_icon: Sprite }, id: number): void {
    parent.spt_country_icon.skin = g_game.mgr_country.GetCountrySkinPath(id);
  }
}

function confirmChange(country: number): void {
  const { mgr_role_info: club } = g_game;
  const title = TR("Change_nation_title");
  // Compares with next season's country, not the present one. Returning to the present country
  // after a pending change therefore counts as a change, with the usual price.
  if (country === club.next_country) {
    Application.MessageBoxOk(title, TR("Change_nation_fail_same_nation"));
    return;
  }
  const price = g_game.GetParamVal(EParameter.ChangeCountryCost);
  const isFree = club.is_free_change_country;
  // A free change skips the check of the diamonds, so it works with an empty balance.
  if (!isFree && !g_game.CheckRechargeDiamond(price, TR("Change_nation_fail_no_diamond"), true)) {
    return;
  }
  const cost = `${INLINE_ICON.diamond} ${g_game.tools.FormatNumber(price)}`;
  const lines = isFree
    ? [TR("change_name_tip1"), TR("Change_nation_content_tip1")]
    : [TR("Change_nation_content", cost), consequenceOf(country)];
  // The request is sent only from the confirming button's callback. The dialog then closes without
  // waiting for a result.
  Application.MessageBoxOkCancel(title, lines.join("\n"), undefined, undefined, () => {
    club.SendChangeCountry(country);
    close();
  });
}

/**
 * Picks the text by what is already pending. If the club plays for 5 now and next season, choosing
 * 8 gives tip1. If 8 is pending already, choosing 5 cancels the move and gives tip3, and choosing
 * 9 replaces it and gives tip2.
 */
function consequenceOf(chosen: number): string {
  const { country, next_country } = g_game.mgr_role_info;
  if (country === next_country) return TR("Change_nation_content_tip1");
  return chosen === country ? TR("Change_nation_content_tip3") : TR("Change_nation_content_tip2");
}

function close(): void {
  g_game.message.Send(EGameEvent.ChangeCountryClose);
}

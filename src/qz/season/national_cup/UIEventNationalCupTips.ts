/*
 * Lists the countries that take part in the user's national cup, grouped by continent. Opening the
 * window turns the cup's country ids into rows: one heading for each continent, followed by rows
 * of up to four flags. The row drawer then tells the two kinds apart by the parts of the cell.
 * Closing the window empties the list, which the next opening relies on.
 */
import { g_game, TR } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import { numbered } from "../../../utils/numbered";
import { EGameEvent } from "../../QGameEvent";
import { RefreshCountryFlag } from "../../tools/flags";

/** The language keys of the continents, in the order of their numbers, which start at 1. */
const CONTINENT_KEYS = [
  "common_continent_Asia",
  "common_continent_Europe",
  "common_continent_NorthAmerica",
  "common_continent_SouthAmerica",
  "common_continent_Africa",
  "common_continent_Oceania",
];
const FLAGS_IN_A_ROW = 4;
/**
 * The numbers pick the list's cell template, and `_DrawRow` expects the heading's cell to have
 * `lb_name`.
 */
const Template = { Continent: 0, Flags: 1 };

/** A row of the list: a continent's name, and the countries whose flags the row shows. */
interface Row {
  title: string;
  /**
   * Empty in a continent's heading row.
   */
  countries: number[];
}

/** The countries whose clubs share a national cup, by continent. */
export class UIEventNationalCupTips extends UIController {
  readonly name = "UIEventNationalCupTips";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/gamecenter_nationalcup_tips.scene", UIEventNationalCupTipsScene);
    this.On(EGameEvent.MatchEventNationCupTipsOpen, this.Open);
    this.On(EGameEvent.MatchEventNationCupTipsClose, this.Close);
  }
}

class UIEventNationalCupTipsScene extends UIScene<Layout<"scene/gamecenter_nationalcup_tips">> {
  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.MatchEventNationCupTipsClose),
    );
    this.ListPanelUpdateCallback(this.ui.plst_nation, this._DrawRow);
  }

  override OnOpen(): void {
    const { spt_nation, plst_nation } = this.ui;
    // An id without an entry in the country table becomes an empty array, which `flatMap` drops.
    const countries = g_game.mgr_schedule.NationalCupInfo.CountryArr.flatMap(
      (id) => g_game.zdb.country.GetData(id) ?? [],
    );
    // Compares as numbers, because a plain `sort()` would compare the continents as text.
    const continents = [...new Set(countries.map((it) => it.Continent))].sort((a, b) => a - b);
    RefreshCountryFlag(g_game.mgr_role_info.country, spt_nation);
    for (const continent of continents) {
      // Continent numbers start at 1 and the array at 0, so continent 2 reads index 1. A number
      // without a key gets an empty title.
      const key = CONTINENT_KEYS[continent - 1];
      // `filter` and `map` make a new array, so the `splice` below can use it up without changing
      // `countries`. Six ids give a row of four and a row of two, and then the loop ends.
      const ids = countries.filter((it) => it.Continent === continent).map((it) => it.Id);
      const title = key ? TR(key) : "";
      plst_nation.addItem({ title, countries: [] }, Template.Continent);
      while (ids.length > 0)
        plst_nation.addItem({ title, countries: ids.splice(0, FLAGS_IN_A_ROW) }, Template.Flags);
    }
  }

  /**
   * `OnOpen` only adds rows, so without this the next opening would list each continent again.
   */
  override OnClosed(): void {
    this.ui.plst_nation.Clear();
  }

  private _DrawRow(
    cell: Cell<"scene/gamecenter_nationalcup_tips", "plst_nation">,
    _index: number,
    { title, countries }: Row,
  ): void {
    if ("lb_name" in cell) {
      cell.lb_name.text = title;
      return;
    }
    const names = numbered(cell, "lb_nation");
    for (const [place, flag] of numbered(cell, "spt_nation").entries()) {
      const name = names[place];
      // The last row of a continent may be short. With two countries, places 0 and 1 are shown,
      // and the other flags and names are hidden.
      flag.visible = name.visible = place < countries.length;
      if (!flag.visible) continue;
      RefreshCountryFlag(countries[place], flag);
      name.text = g_game.mgr_country.GetCountryName(countries[place]);
    }
  }
}

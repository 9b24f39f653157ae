/*
 * Draws one cup into a cell that has a picture, a nation box, a level box and perhaps a season
 * label. The parts are looked up by name on every call and nothing is kept between calls, so the
 * same cell can be redrawn with another cup.
 */
import { Label, Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { childOf } from "../../game/manager/UIManager/UISceneLookup";
import { UIFinder } from "../../utils/UIFinder";
import type { Cup } from "../data/history/Cup";
import { RefreshCountryFlag } from "../tools/flags";
import { seasonLabel } from "../tools/texts";
import { tintLeaguePlate } from "../tools/tint";

export class UICup {
  /** Draws a trophy with the flag of its national cup, or with the level of its league. */
  static RefreshCup(cell: Sprite, cup: Cup): void {
    const part = (...path: string[]) => childOf(cell, path, Sprite);
    part("cup").skin = cup.skin;
    // Set for every cup, not just national ones, so that a redrawn cell drops the box of its
    // former cup. In strict mode the flag is still filled in but stays hidden.
    part("nation").visible = cup.is_nation_cup && !g_game.is_cn_strict;
    if (cup.is_nation_cup) RefreshCountryFlag(cup.country, part("nation", "nationSpr"));

    part("level_box").visible = cup.is_league_cup;
    tintLeaguePlate(part("level_box", "bg_level"), cup.is_gold_league);
    childOf(cell, ["level_box", "level"], Label).text = g_game.tools.GetLeagueLevelShow(
      cup.leagueLevel,
    );

    // The season label is optional: a cell without one is drawn all the same.
    const season = UIFinder.GetLabel(cell, "season");
    if (season) season.text = seasonLabel(cup.seasonIndex);
  }
}

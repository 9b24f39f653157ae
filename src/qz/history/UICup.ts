/*
 * Fills one trophy cell from a cup record. Visibility is set both ways on each call, so a cell
 * reused for another cup shows no flag or level from before.
 */
import type { Label } from "../../engine";
import { g_game } from "../../game/globals";
import type { Layout } from "../../ui";
import type { Cup } from "../data/history/Cup";
import { RefreshCountryFlag } from "../tools/flags";
import { seasonLabel } from "../tools/texts";
import { tintLeaguePlate } from "../tools/tint";

export type CupBox = Layout<"scene/teamoverview_tap02_1">["box_player1"]["box_achievement1"] & {
  season?: Label;
};

export class UICup {
  /** Draws a trophy. May add the flag of a national cup, or the level of a league. */
  static RefreshCup(cell: CupBox, cup: Cup): void {
    cell.cup.skin = cup.skin;
    cell.nation.visible = cup.is_nation_cup && !g_game.is_cn_strict;
    // The flag is set even where the line above keeps it hidden.
    if (cup.is_nation_cup) RefreshCountryFlag(cup.country, cell.nation.nationSpr);

    cell.level_box.visible = cup.is_league_cup;
    tintLeaguePlate(cell.level_box.bg_level, cup.is_gold_league);
    cell.level_box.level.text = g_game.tools.GetLeagueLevelShow(cup.leagueLevel);

    // Some boxes may have no season label, as `CupBox` leaves it optional.
    if (cell.season) cell.season.text = seasonLabel(cup.seasonIndex);
  }
}

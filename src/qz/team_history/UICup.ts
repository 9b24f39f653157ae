import { Label, Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { childOf } from "../../game/manager/UIManager/UISceneLookup";
import { SetSpriteColor } from "../../utils/QColorRGBA";
import { UIFinder } from "../../utils/UIFinder";
import type { Cup } from "../data/history/Cup";
import { RefreshCountryFlag } from "../tools/flags";

/** Factors on a scale of 255, which brighten the grey plate where they exceed it. */
const GOLD_LEAGUE_TINT = [306, 224.4, 38.4] as const;
const LEAGUE_TINT = [133.822, 205.475, 264.483] as const;

/** A season's short name. */
export function seasonLabel(seasonIndex: number): string {
  return `${g_game.is_cn_strict ? "赛季" : "S"}${seasonIndex}`;
}

export class UICup {
  /** Draws a trophy with the flag of its national cup, or with the level of its league. */
  static RefreshCup(cell: Sprite, cup: Cup): void {
    const part = (...path: string[]) => childOf(cell, path, Sprite);
    part("cup").skin = cup.skin;
    part("nation").visible = cup.is_nation_cup && !g_game.is_cn_strict;
    if (cup.is_nation_cup) RefreshCountryFlag(cup.country, part("nation", "nationSpr"));

    part("level_box").visible = cup.is_league_cup;
    const [r, g, b] = cup.is_gold_league ? GOLD_LEAGUE_TINT : LEAGUE_TINT;
    SetSpriteColor(part("level_box", "bg_level"), r, g, b);
    childOf(cell, ["level_box", "level"], Label).text = g_game.tools.GetLeagueLevelShow(
      cup.leagueLevel,
    );

    const season = UIFinder.GetLabel(cell, "season");
    if (season) season.text = seasonLabel(cup.seasonIndex);
  }
}

import type { Label, Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { QColorRGBA } from "../../utils/QColorRGBA";
import { DEFAULT_JERSEY, GetAnalysisSupporterValue } from "./jerseyCodec";
import { AddColorFilterToItem, tableColor } from "./tint";

const GREYED_OUT = new QColorRGBA(158, 158, 158);

/**
 * Returns the two colours of a home or an away jersey, or of a court. Callers must first replace a
 * `value` of 0 with the default jersey or court.
 */
export function _GetJerseyColor(
  home: boolean,
  value: number | string,
): { pcolor: QColorRGBA; scolor: QColorRGBA } {
  const { jerseyColor, arenaColor } = g_game.zdb;
  const parts = GetAnalysisSupporterValue(value);
  const side = home ? "home" : "away";
  return {
    pcolor: tableColor(jerseyColor.GetData(parts[`${side}_pcolor`])?.ColorValue),
    scolor: tableColor(arenaColor.GetData(parts[`${side}_scolor`])?.ColorValue),
  };
}

/** Draws a shirt or, with `live`, a round marker for the court; grey and plain unless `colored`. */
export function RefreshJerseyA(
  colored: boolean,
  home: boolean,
  value: number | string,
  shirt: Sprite | undefined,
  pattern: Sprite | undefined,
  live = false,
  numberLabel?: Label,
  numberText = "00",
): void {
  if (!shirt || !pattern) return;
  const jersey = Number(value) || DEFAULT_JERSEY;
  const { home_pattern, away_pattern } = GetAnalysisSupporterValue(jersey);
  const { pcolor, scolor } = _GetJerseyColor(home, jersey);
  const images = live ? "ui/live/t_jersey_b" : "ui/jersey/t_jersey_a";

  shirt.skin = `${images}0.png`;
  AddColorFilterToItem(colored ? pcolor : GREYED_OUT, shirt);
  pattern.skin = `${images}${home ? home_pattern : away_pattern}.png`;
  pattern.visible = colored;
  AddColorFilterToItem(scolor, pattern);

  if (!numberLabel) return;
  if (colored) numberLabel.color = scolor.hexColorStr();
  numberLabel.text = numberText;
}

/** Draws a club's jersey, numbered "00", into the kit's jersey box. */
export function drawJersey(
  box: Record<"spt_uniforms_1" | "spt_uniforms_2", Sprite> & { lb_num?: Label },
  value: number,
  { home = true, live = false },
): void {
  RefreshJerseyA(true, home, value, box.spt_uniforms_1, box.spt_uniforms_2, live, box.lb_num);
}

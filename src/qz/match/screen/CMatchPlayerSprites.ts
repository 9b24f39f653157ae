import { clamp, type Image, type Label, type Sprite } from "../../../engine";
import { g_game } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import { RefreshJerseyA } from "../../tools/jerseys";
import type { CurPlayer } from "../replay/Lineups";
import type { MatchLayout } from "./MatchView";

/** Each team's slots on the court. */
export const MARKER_SLOTS = [1, 2, 3, 4, 5] as const;

const NAME_COLORS = { home: "#3366FF", away: "#d51c17" };
/** How much wider the plate behind a name is than the text. */
const NAME_PLATE_MARGIN = 18;
/** The least gap between a name and the side of the view. */
const NAME_INSET = 4;
/**
 * How many pixels the name is moved up from its offset in `_parts`. The offset already lies below
 * the marker, so `below` only narrows the gap.
 */
const NAME_LIFT = { below: 5, above: 93 };
/**
 * How much floor must be left above or below a marker for a name to fit there. The rest of the name
 * may reach over the floor's edge.
 */
const NAME_ROOM = 10;
const STAMINA_TINTS = { high: "#1DBC08", middling: "#FF8E00", low: "#F75E5B" };
/**
 * Added to the z-orders of a marker's parts: the player with the ball is drawn over the others, and
 * names over all markers. Each step exceeds the number of parts that all markers have together.
 */
const TIERS = { others: 0, holder: 100, names: 200 };
const TWELVE_O_CLOCK = 270;
/** Hides the marker of a player for whom the record has no positions. */
const OUT_OF_SIGHT = { x: -1000, y: -1000 };

/** The marker of one slot on the court: stamina ring, jersey, number, name and medal. */
export class CMatchPlayerSprites {
  readonly medal: Image;
  private readonly _ring: Sprite;
  private readonly _shirt: Sprite;
  private readonly _pattern: Sprite;
  private readonly _number: Label;
  private readonly _name: Label;
  /** Each part with its distance from the marker's top left corner, and its place in the layer. */
  private readonly _parts: { part: Sprite; dx: number; dy: number; rank: number }[];
  private _stamina?: number;

  constructor(
    layer: MatchLayout["box_player"],
    readonly isHome: boolean,
    slot: (typeof MARKER_SLOTS)[number],
  ) {
    const suffix = `${isHome ? "b" : "r"}${slot}` as const;
    this._ring = layer[`spt_stamina_${suffix}`];
    this._shirt = layer[`spt_uniforms_1_${suffix}`];
    this._pattern = layer[`spt_uniforms_2_${suffix}`];
    this._number = layer[`lb_num_${suffix}`];
    this._name = layer[`lb_name_${suffix}`];
    this.medal = layer[`img_medal_${suffix}`];
    this._name.color = isHome ? NAME_COLORS.home : NAME_COLORS.away;
    const offsets = [
      [this._ring, 0, 0],
      [this._shirt, 1, 1],
      [this._pattern, 1, 1],
      [this._number, 19, 20],
      [this._name, 30, 65],
      [this.medal, 2, 2],
    ] as const;
    this._parts = offsets.map(([part, dx, dy]) => ({
      part,
      dx,
      dy,
      rank: layer.getChildIndex(part),
    }));
  }

  Dress(jersey: number): void {
    RefreshJerseyA(true, this.isHome, jersey, this._shirt, this._pattern, true, this._number);
  }

  /** Puts the marker where the player is. The one with the ball is drawn over the others. */
  Place(player: CurPlayer | undefined, hasBall: boolean): void {
    const { x, y } = player
      ? g_game.match_camera.GetPlayerPos(player.x, player.y, this._ring)
      : OUT_OF_SIGHT;
    const tier = hasBall ? TIERS.holder : TIERS.others;
    for (const { part, dx, dy, rank } of this._parts) {
      part.pos(x + dx, y + dy);
      part.zOrder = rank + (part === this._name ? TIERS.names : tier);
    }
    this._number.text = String(player?.number ?? "");
  }

  /**
   * Shows the name below the marker or, if `above` is set, above it. At a sideline, it goes where
   * there is room. Without a player, it is hidden.
   */
  ShowName(player: CurPlayer | undefined, above = false): void {
    const label = this._name;
    const { y, height } = this._ring;
    const fitsAbove = y >= NAME_ROOM;
    const fitsBelow = y + height + NAME_ROOM <= g_game.match_camera.backgroundHeight;
    label.pivotY = (above && fitsAbove) || !fitsBelow ? NAME_LIFT.above : NAME_LIFT.below;
    label.visible = player !== undefined;
    const name = player && g_game.tools.GetPlayerDisplayName(player.name, player.id);
    if (name === undefined || name === label.text) return;
    label.text = name;
    // Measures the text at full size: a label with a width would shrink it to fit.
    label.width = 0;
    label.width = Math.ceil(label.textWidth) + NAME_PLATE_MARGIN;
  }

  /** Centers the name on its player, but keeps it within the visible part of the layer. */
  KeepNameWithin(left: number, right: number): void {
    const { x, width } = this._name;
    this._name.pivotX = x - clamp(x - width / 2, left + NAME_INSET, right - NAME_INSET - width);
  }

  ShowStamina(percent: number): void {
    if (percent === this._stamina) return;
    this._stamina = percent;
    this._ring.tint = staminaTint(percent);
    const sweep = Math.floor((percent * 360) / 100);
    this._ring.sectorMask = { from: TWELVE_O_CLOCK - sweep, to: TWELVE_O_CLOCK };
  }
}

function staminaTint(percent: number): string {
  if (percent > g_game.GetParamVal(EParameter.StaminaHigh)) return STAMINA_TINTS.high;
  if (percent > g_game.GetParamVal(EParameter.StaminaLow)) return STAMINA_TINTS.middling;
  return STAMINA_TINTS.low;
}

/*
 * Turns a court position into its short name, icon path or text color by looking it up in two
 * fixed tables. The name and the icon follow `is_cn_strict`, read at each call, while the color is
 * the same either way.
 */
import { g_game, TR } from "../../game/globals";
import { EPostion } from "../QGameEnum";

export interface PositionFont {
  text_en_key: string;
  /**
   * Shown as it stands when `is_cn_strict` is set; otherwise `text_en_key` goes through `TR`.
   */
  text_cn: string;
  color: string;
}

/** How each position is written. `DNP` has no entry. */
export const MAP_POS_FONT: ReadonlyMap<EPostion, PositionFont> = new Map([
  [EPostion.PG, { text_en_key: "player_traning_VideoPG", text_cn: "控卫", color: "#2E4D2F" }],
  [EPostion.SG, { text_en_key: "player_traning_VideoSG", text_cn: "分卫", color: "#2E4D2F" }],
  [EPostion.SF, { text_en_key: "player_traning_VideoSF", text_cn: "小前", color: "#2C679E" }],
  [EPostion.PF, { text_en_key: "player_traning_VideoPF", text_cn: "大前", color: "#2C679E" }],
  [EPostion.C, { text_en_key: "player_traning_VideoC", text_cn: "中锋", color: "#973B3B" }],
]);

/**
 * These colors differ from those in `MAP_POS_FONT`, and `GetPostionTextColor` reads only these. A
 * new position needs an entry in both tables.
 */
const POSITION_LOOKS = new Map([
  [EPostion.PG, { icon: "pos_pg", color: "#116e1a" }],
  [EPostion.SG, { icon: "pos_sg", color: "#116e1a" }],
  [EPostion.SF, { icon: "pos_sf", color: "#2283dd" }],
  [EPostion.PF, { icon: "pos_pf", color: "#2283dd" }],
  [EPostion.C, { icon: "pos_c", color: "#cd4747" }],
]);

export function GetPostionShortening(position: EPostion): string {
  const font = MAP_POS_FONT.get(position);
  if (!font) return String(position);
  return g_game.is_cn_strict ? font.text_cn : TR(font.text_en_key);
}

export function GetPostionIcon(position: EPostion): string {
  // With `is_cn_strict` set, PG gives "ui/basic/pos_pg_cn.png", otherwise "ui/basic/pos_pg.png".
  const look = POSITION_LOOKS.get(position);
  if (!look) return String(position);
  return `ui/basic/${look.icon}${g_game.is_cn_strict ? "_cn" : ""}.png`;
}

export function GetPostionTextColor(position: EPostion): string {
  return POSITION_LOOKS.get(position)?.color ?? "#ffffff";
}

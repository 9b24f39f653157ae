import type { Translations } from "../define";

/** By level, from the lowest. */
export const LEAGUE_NAMES: Translations[] = [
  ["Amateur League", "业余联赛"],
  ["District League", "社区联赛"],
  ["City League", "城市联赛"],
  ["Regional League", "大区联赛"],
  ["National League", "全国联赛"],
  ["Elite League", "精英联赛"],
  ["Continental League", "洲际联赛"],
  ["World League", "世界联赛"],
  ["Legends League", "传奇联赛"],
];

import type { Label, Sprite } from "../../engine";
import { literal } from "../../utils/literal";
import { HUNDREDTHS } from "../data/players/attributes";
import { type LogoBox, RefreshLogo } from "../tools/logos";
import { drawPlace } from "../tools/places";

/** A club or a union, as a ranking shows it. */
export interface Ranked {
  rank: number;
  name: string;
  logo: number;
  isUnion: boolean;
  isOwn: boolean;
  /** The middle column: a club's world rank, or a union's leader. */
  note: string;
  /** In hundredths. */
  power: number;
}

export type RankEntryControls = Record<"box_self" | "box_other", Sprite> & {
  sp_head: LogoBox;
} & Record<"lb_rank" | "lb_name" | "lb_rate" | "lb_gold", Label>;

/** Shows the user's own line under the list, or leaves its room to the list. */
export function showOwnEntry(
  { lst_rank, box_mine }: Record<"lst_rank" | "box_mine", Sprite>,
  isRanked: boolean,
): void {
  box_mine.visible = isRanked;
  lst_rank.height = box_mine.y - lst_rank.y + (isRanked ? 0 : box_mine.height);
}

export function drawRankEntry(entry: RankEntryControls, ranked: Ranked): void {
  entry.box_self.visible = ranked.isOwn;
  entry.box_other.visible = !ranked.isOwn;
  drawPlace(entry.lb_rank, ranked.rank);
  RefreshLogo(ranked.logo, entry.sp_head, ranked.isUnion);
  entry.lb_name.text = literal(ranked.name);
  entry.lb_rate.text = literal(ranked.note);
  entry.lb_gold.text = (ranked.power / HUNDREDTHS).toFixed(2);
}

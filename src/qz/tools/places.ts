import type { Label } from "../../engine";

const MEDAL_FILLS = ["#FFC233", "#C3CEDF", "#E3A572"];

/** A place in a ranking, counted from 1. The first three lie on gold, silver and bronze. */
export function drawPlace(label: Label, place: number): void {
  label.text = String(place);
  label.fill = MEDAL_FILLS[place - 1] ?? "";
}

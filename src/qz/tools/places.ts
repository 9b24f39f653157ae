import type { Label } from "../../engine";

const MEDAL_FILLS = ["#FFC233", "#C3CEDF", "#E3A572"];

/** A place in a ranking, counted from 1. The first three lie on gold, silver and bronze. */
export function drawPlace(label: Label, place: number, text = String(place)): void {
  label.text = text;
  label.fill = MEDAL_FILLS[place - 1] ?? "";
}

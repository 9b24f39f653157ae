/*
 * Fills the three steps of a podium from a list that is already sorted by rank, and can make the
 * steps clickable.
 */
import type { Label, Sprite } from "../../engine";
import { UIScene } from "../../game/manager/UIManager";
import { literal } from "../../utils/literal";
import { type LogoBox, RefreshLogo } from "./logos";

const PLACES = [1, 2, 3] as const;

type Podium = Record<
  `box_place${(typeof PLACES)[number]}`,
  Sprite & { spt_logo: LogoBox; lb_club: Label }
>;

/** Puts the first three clubs or unions on the steps. A step without a club stands empty. */
export function drawPodium(
  podium: Podium,
  clubs: readonly { name: string; logo: number | string; isUnion?: boolean }[],
  onTap?: (index: number) => void,
): void {
  for (const place of PLACES) {
    const step = podium[`box_place${place}`];
    const club = clubs.at(place - 1);
    const logo = step.spt_logo;
    step.lb_club.text = literal(club?.name ?? "");
    // Set for each step, so that a logo hidden earlier returns when the step gets a club.
    logo.visible = club !== undefined;
    if (club) RefreshLogo(club.logo, logo, club.isUnion);
    // An empty step gets a handler too, but tapping it does nothing. `onTap` receives the index in
    // `clubs`, so the third step reports 2.
    if (onTap) UIScene.EasySetNormalClick(step, podium, () => club && onTap(place - 1));
  }
}

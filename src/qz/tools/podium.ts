import { Label, Sprite } from "../../engine";
import { UIScene } from "../../game/manager/UIManager";
import { childOf } from "../../game/manager/UIManager/UISceneLookup";
import { literal } from "../../utils/literal";
import { RefreshLogo } from "./logos";

const PLACES = [1, 2, 3];

/** Puts the first three clubs or unions on the steps. A step without a club stands empty. */
export function drawPodium(
  podium: Sprite,
  clubs: readonly { name: string; logo: number | string; isUnion?: boolean }[],
  onTap?: (index: number) => void,
): void {
  for (const place of PLACES) {
    const step = childOf(podium, `box_place${place}`, Sprite);
    const club = clubs.at(place - 1);
    const logo = childOf(step, "spt_logo", Sprite);
    childOf(step, "lb_club", Label).text = literal(club?.name ?? "");
    logo.visible = club !== undefined;
    if (club) RefreshLogo(club.logo, logo, club.isUnion);
    if (onTap) UIScene.EasySetNormalClick(step, podium, () => club && onTap(place - 1));
  }
}

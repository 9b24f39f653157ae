import { Label, Sprite } from "../../engine";
import { childOf } from "../../game/manager/UIManager/UISceneLookup";
import { literal } from "../../utils/literal";
import { RefreshLogo } from "./logos";

const PLACES = [1, 2, 3];

/** Puts the first three clubs on the steps. A step without a club stands empty. */
export function drawPodium(
  podium: Sprite,
  clubs: readonly { name: string; logo: number | string }[],
): void {
  for (const place of PLACES) {
    const step = childOf(podium, `box_place${place}`, Sprite);
    const club = clubs.at(place - 1);
    const logo = childOf(step, "spt_logo", Sprite);
    childOf(step, "lb_club", Label).text = literal(club?.name ?? "");
    logo.visible = club !== undefined;
    if (club) RefreshLogo(club.logo, logo);
  }
}

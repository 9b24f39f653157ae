// Drawing shared by the camp tab and the choice of camps.
import type { List, Sprite } from "../../../engine";
import { g_game } from "../../../game/globals";
import type { CZdbCampus } from "../../../zdb/rows";
import type { CMarketTrainingCampus } from "../../data/market/CMarketTrainingCampus";
import { SEASONAL_CAMP } from "../../data/market/CRookieCamps";

/** A promised rookie is drawn as if he had this many points still to grow. */
const GROWTH = 25;

export function drawPromisedStars(potential: number, stars: List): void {
  g_game.tools.DrawPlayerStarByValue(potential - GROWTH, potential, stars);
}

/** Shows the potential that `camp` promises for the next draw, if that draw reaches a milestone. */
export function drawPromise(
  { box_potential, lst_promised }: { box_potential: Sprite; lst_promised: List },
  camp: CMarketTrainingCampus | undefined,
): void {
  box_potential.visible = camp !== undefined && g_game.mgr_market.camps.is_campus_potential;
  if (camp) drawPromisedStars(camp.GetPotentialX(), lst_promised);
}

/** The row of this season's featured camp, if it has one. */
export function featuredCamp(): Readonly<CZdbCampus> | undefined {
  const { camps } = g_game.mgr_market;
  if (!camps.CheckIsUpSeason()) return undefined;
  return g_game.zdb.campus.GetData(camps.GetCampusPositionUp(SEASONAL_CAMP));
}

export function emblemOf({ icon_path }: Readonly<CZdbCampus>): string {
  return `${icon_path.toLowerCase()}.png`;
}

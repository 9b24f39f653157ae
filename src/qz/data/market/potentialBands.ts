// The bands of potential by which unsigned rookies are sold or released together. The device
// remembers for the season which bands the club has chosen.
import { g_game } from "../../../game/globals";
import { ETransferMarketFilterType as Flag } from "../../QGameEnum";
import type { CMarketPlayerInfo } from "./CMarketPlayerInfo";

const LEAST_POTENTIAL = 25;
const BAND_WIDTH = 5;

/** The least potential of each band. */
export const BANDS = Array.from({ length: 7 }, (_, band) => LEAST_POTENTIAL + BAND_WIDTH * band);

const keyOf = (band: number) => `campus_sell_${band}`;

export function isBandChosen(band: number): boolean {
  return g_game.mgr_version_data.GetSeasonKeyValue(keyOf(band)) === "1";
}

export function flipBand(band: number): void {
  g_game.mgr_version_data.SaveSeasonKeyValue(keyOf(band), isBandChosen(band) ? "0" : "1");
}

/** The rookies whose potential is in a chosen band, except those already on sale. */
export function rookiesInChosenBands(): CMarketPlayerInfo[] {
  return g_game.mgr_market.camps
    .ListTrainingPlayers(undefined, Flag.NotSell)
    .filter(({ potential }) =>
      isBandChosen(Math.floor((potential - LEAST_POTENTIAL) / BAND_WIDTH)),
    );
}

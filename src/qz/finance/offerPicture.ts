import { loader } from "../../engine";
import type { BusinessActivityItem } from "../data/finance/BusinessActivityItem";

/** Picks the picture by the offer's key attribute, as the tables name none. */
export function offerPicture(offer: BusinessActivityItem): string {
  const path = `ui/finance/offer_${offer.key_attibute_id}.png`;
  return loader.isBundled(path) ? path : "ui/finance/offer.png";
}

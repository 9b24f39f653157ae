import { loader } from "../../engine";
import type { BusinessActivityItem } from "../data/finance/BusinessActivityItem";

/** The tables name no picture, so an offer is known by its key attribute. */
export function offerPicture(offer: BusinessActivityItem): string {
  const path = `ui/finance/offer_${offer.key_attibute_id}.png`;
  return loader.isBundled(path) ? path : "ui/finance/offer.png";
}

/*
 * Turns the server's early-season offer into a gift bag that can be shown and bought. Its players
 * and end time come from the message, its product from the recharge list, and its texts from the
 * `recharge_package` table.
 */
import type { DataManager } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import type { SeasonEarlyGiftBag } from "../../../proto/msgprotoclass_qz";
import { ERechargeType } from "../../QGameEnum";
import { readPlayer } from "../players/CPlayerData";
import { CPurchaseGiftBag } from "../shop/CPurchaseGiftBag";

/** An offer early in the season. The user picks one of several young players. */
export class CSeasonEarlyGiftBag extends CPurchaseGiftBag {
  item_title_key = "";
  item_desc_key = "";

  UpdateFromMessage(bag: SeasonEarlyGiftBag): void {
    const { mgr_recharge, zdb } = g_game;
    this.available = bag.CouldBuy === 1;
    this.end_time = bag.EndTime;
    this.arr_player = this.available ? bag.ProtoPlayerArray.map((it) => readPlayer(it)) : [];
    // The message names no product, so it is looked up by recharge type; 0 means that none was
    // found.
    this._product_tid =
      mgr_recharge.GetProductByType(ERechargeType.SEASONAL_POTENTIAL_PLAYER)?.id ?? 0;

    // An offer that is unavailable or has a GiftId of 0 gets no discount and empty text keys,
    // which also clears the values of an earlier message. Otherwise the first entry of
    // DiscountArray counts.
    const hasTerms = this.available && bag.GiftId !== 0;
    const terms = hasTerms ? zdb.recharge_package.GetData(bag.GiftId) : undefined;
    this.discount = hasTerms ? (bag.DiscountArray.at(0)?.Value ?? 0) : 0;
    this.item_title_key = terms?.Item_title ?? "";
    this.item_desc_key = terms?.Item_desc ?? "";
  }
}

/** Holds the season's offer, which comes only with the login reply: no command refreshes it. */
export class MgrSeasonEarlyGiftBag implements DataManager {
  readonly season_early_gift_bag = new CSeasonEarlyGiftBag();

  InitFromMessage(bag: SeasonEarlyGiftBag): void {
    this.season_early_gift_bag.UpdateFromMessage(bag);
  }

  ReqData(): undefined {}

  UpdateFromMessage(): void {}
}

import { g_game } from "../../game/globals";
import { ClaimingRechargeHelper, isOrdered, type OrderedPending } from "./ClaimingRechargeHelper";
import type { OrderedPurchase } from "./Purchase";
import { forgetPurchase, type PendingPurchase, pendingPurchases } from "./pendingPurchases";

/** The channels on which the player pays with coins that he buys there, and may have left over. */
export abstract class CoinRechargeHelper extends ClaimingRechargeHelper {
  /** The coins are the player's own. */
  protected override _IsClaimable({ roleid }: PendingPurchase): boolean {
    return roleid === g_game.mgr_role_info.role_id;
  }

  protected _Earlier(): OrderedPending[] {
    return pendingPurchases()
      .filter(isOrdered)
      .filter((purchase) => this._IsClaimable(purchase));
  }

  /**
   * Coins are the same whichever order they were bought for, so they go to the earlier orders first.
   * An order that nobody has paid is given up, or it would take the next one's coins.
   */
  protected _ClaimEarlier(
    [first, ...others]: OrderedPending[],
    record: OrderedPurchase,
    tag: string,
    goOn: () => void,
  ): void {
    if (!first) {
      goOn();
      return;
    }
    const next = () => this._ClaimEarlier(others, record, tag, goOn);
    const isSame = first.storeId === record.product.product_id;
    this._ClaimBehindMask(first, tag, isSame ? () => this._AwaitMail(record, tag) : next, () => {
      if (!first.isPaid) forgetPurchase(first);
      next();
    });
  }
}

import { g_game } from "../../../game/globals";
import { hasCome } from "../../common/durations";
import { ERechargeType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import type { CPlayerData } from "../players/CPlayerData";
import type { CPurchaseProduct } from "./CPurchaseProduct";

/** An offer of a gift bag. Each activity fills it from its own message. */
export class CPurchaseGiftBag {
  /** Whether the server allows the purchase. */
  available = false;
  /** In server seconds; 0 for an offer without an end. */
  end_time = 0;
  discount = 0;
  money = 0;
  diamond = 0;
  arr_player: CPlayerData[] = [];
  /** The product's row in the table; 0 when the offer names none. */
  protected _product_tid = 0;

  get player(): CPlayerData | undefined {
    return this.arr_player[0];
  }

  GetProduct(): CPurchaseProduct | undefined {
    return this._product_tid === 0
      ? g_game.mgr_recharge.GetProductByType(ERechargeType.SEASONAL_POTENTIAL_PLAYER)
      : g_game.mgr_recharge.FindProduct(this._product_tid);
  }

  /** Ends the offer when the purchase's mail has come: the server would refuse another order. */
  OnBought(): void {
    this.available = false;
    g_game.message.Send(EGameEvent.ACTIVITY_REFRESH);
  }

  GetAvaliableToPurchase(): boolean {
    return this.available && this.GetProduct() !== undefined;
  }

  NeedCountDown(): boolean {
    return this.end_time !== 0;
  }

  IsLegalActivity(): boolean {
    const isRunning = this.end_time === 0 || !hasCome(this.end_time);
    return isRunning && this.GetAvaliableToPurchase();
  }
}

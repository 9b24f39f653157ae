import type { CPurchaseProduct } from "../data/shop/CPurchaseProduct";

/** One purchase, as it is handed from step to step. */
export interface Purchase {
  /** The waiting mask, until the payment. Unset if the user has already paid. */
  readonly mask_id?: number;
  readonly product: CPurchaseProduct;
  /** Tells the game server which player was chosen for the season's gift bag. */
  readonly param1: number;
}

/** A purchase that both the game server and the platform centre know of. */
export interface OrderedPurchase extends Purchase {
  readonly order_88_data: {
    gameorderid: string;
    orderid: string;
    /**
     * The centre's signature for the channel's payment. For Vivo, an order number and "$$$" come
     * first.
     */
    sign: string;
  };
}

/** Links a store's purchase to its order. Stores that support it keep this with the purchase. */
export interface OrderInfo {
  userid: string;
  roleid: string;
  /** The platform's order id. */
  callbackinfo: string;
  amount_info: string;
  /** In fen. */
  totalfee: number;
}

/** A store's proof of payment. */
export interface StorePurchase {
  /** The store's product id: the product's `product_id`. */
  name: string;
  sign: string;
  /**
   * The receipt, as the store's shell reports it. `QPayManager` encodes it where the service needs
   * that.
   */
  purchasedata: string;
  /** The token for consuming the purchase, which also tells it from others. */
  payload: string;
}

/**
 * True if the order can be placed now. False ends the purchase here: the user hasn't paid, or his
 * payment is claimed separately.
 */
export type GateAnswer = (goOn: boolean) => void;

import type { CPurchaseProduct } from "../data/shop/CPurchaseProduct";

/** One purchase, as it is handed from step to step. */
export interface Purchase {
  /** The waiting mask that covers it now. */
  mask_id: number;
  readonly product: CPurchaseProduct;
  /** Passed on to the game server. */
  readonly param1: number;
  iap_purchase_info?: IapPurchase;
  purchase_info?: GooglePurchase;
}

/** A purchase that both the game server and the platform centre know of. */
export interface OrderedPurchase extends Purchase {
  readonly order_88_data: PlatformOrder;
}

export interface PlatformOrder {
  gameorderid: string;
  orderid: string;
  /** The centre's signature for the channel's payment. */
  sign: string;
}

/** Ties a store's purchase to its order; the stores that can, keep it with the purchase. */
export interface OrderInfo {
  userid: string;
  roleid: string;
  /** The platform's order id. */
  callbackinfo: string;
  amount_info: string;
  /** In fen. */
  totalfee: number;
}

export interface IapPurchase {
  product_identifier: string;
  transaction_identifier: string;
  app_receipt: string;
}

export interface GooglePurchase {
  /** The store's product id. */
  name: string;
  sign: string;
  purchasedata: string;
  /** The token with which it is consumed. */
  payload: string;
}

export interface HuaweiPurchase {
  /** A JSON text, which `sign` signs. */
  data: string;
  sign: string;
}

export type GateAnswer = (goOn: boolean) => void;

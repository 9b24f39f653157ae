import type { Callbacks } from "./miniGames";
import type { Answer } from "./NativeBridge";

/** The native shell's ways to pay. Each edition offers those of its own store. */
export interface NativePayments {
  AddQueryProductInfo?(storeId: string): void;
  /** The App Store answers through `OnIosProductInfo`, Google Play through `GetProductInfo`. */
  CommitQueryProductInfo?(): void;
  /** Answers the JSON of `{ tag, list: [{ name, Price }] }`, where a name is a store id. */
  IapCommitQueryProductInfo?(tag: string, answer: Answer): void;
  /** Returns the JSON of `{ Price }`, the price as the store words it. */
  GetProductInfo?(storeId: string): string | undefined;
  /**
   * Installed by the client; the shell calls it with the base64 of the JSON of
   * `{ name, data: { Price } }`.
   */
  OnIosProductInfo?: (text: string) => void;

  // The App Store
  /** Answers the JSON of `{ code }`, which is 0 if the purchase has begun. */
  IapPurchaseProduct?(storeId: string, payload: string, answer: Answer): void;
  IapConsumeItem?(transactionId: string): void;
  /**
   * Installed by the client; the shell calls it with the base64 of the JSON of `{ app_receipt,
   * transaction_list: [{ product_identifier, transaction_identifier, transaction_state }] }`. The
   * states are StoreKit's numbers.
   */
  OnIapUpdatedTransactions?: (text: string) => void;

  // The App Store, on older shells
  /** On Android, the client only checks that this method exists before it sells by WeChat. */
  PurchaseProduct?(storeId: string, payload: string, answer: Answer): void;
  IosGetPurchaseList?(answer: Answer): void;
  ConsumeItem?(storeId: string): void;

  // Google Play
  PurchaseProduct2?(storeId: string): void;
  ConsumeItem2?(token: string): void;
  /** Reports all purchases that are still owned, through `OnPurchasesUpdated`. */
  QueryPurchases2?(): void;
  /**
   * Installed by the client; the shell calls it for each purchase with the base64 of the JSON of
   * `{ code, data: { name, payload, purchasedata, sign } }`: the billing library's response code,
   * the store id, the purchase token, and the store's own JSON with its signature.
   */
  OnPurchasesUpdated?: (text: string) => void;

  // Huawei. Each answer is the JSON of an object with the shell's `code` and the store's `errcode`,
  // both 0 on success. A purchase is `{ data, sign }`, the store's own JSON with its signature.
  /** Answers the purchases as `arr`. */
  GetHWOwnedPurchases?(answer: Answer): void;
  ConsumeHWOwnedPurchase?(token: string, answer: Answer): void;
  PayOnHW?(name: string, yuan: string, sign: string, orderId: string): void;
  /** Answers the purchase as `data`. */
  PayOnHW_Ver5?(storeId: string, payload: string, answer: Answer): void;

  PayOnUC?(orderId: string, accountId: string, yuan: string, info: string, sign: string): void;

  /**
   * Tops up the user's YingYongBao coins. Answers the JSON of `{ ret: 0, payState: 0 }`, or of
   * `{ flag: 4001 }` if the user has cancelled.
   */
  PayOnYyb?(payInfo: string, answer: Answer): void;
  PayOnAnySdk?(payInfo: string): void;

  /** Answers the JSON of `{ errcode }`, as WeChat gives it, or nothing if WeChat is missing. */
  PayOnWechat?(
    appId: string,
    partnerId: string,
    prepayId: string,
    nonce: string,
    timeStamp: string | undefined,
    packageValue: string,
    sign: string,
    extra: string,
    answer: Answer,
  ): void;
}

/** The web shell's stores. They answer as the native shell's do, but never in base64. */
export interface WebShellPayments {
  GoogleGame_AddNeedQuerySku?(storeId: string): void;
  GoogleGame_QueryAllSku?(done: () => void): void;
  GoogleGame_GetSkuDetailsInfo?(storeId: string): string | undefined;
  GoogleGame_Purchase?(storeId: string): void;
  GoogleGame_ConsumeItem?(token: string): void;
  /** Reports all purchases that are still owned, to the listener. */
  GoogleGame_QueryPurchases?(): void;
  GoogleGame_SetPurchasesUpdatedListener?(listener: (update: unknown) => void): void;

  Iap_AddNeedQuerySku?(storeId: string): void;
  Iap_QueryAllSku?(tag: string, answer: Answer): void;
  Iap_PurchaseProduct?(storeId: string, payload: string, answer: Answer): void;
  Iap_ConsumeItem?(transactionId: string): void;
  Iap_SetUpdatedTransactionsListener?(listener: Answer): void;
}

export interface MidasPayment extends Callbacks {
  mode: "game";
  env: number;
  offerId: string;
  currencyType: "CNY";
  platform: "android";
  buyQuantity: number;
}

export interface XiaomiOrder {
  appId: string;
  appAccountId: string;
  session: string;
  cpOrderId: string;
  cpUserInfo: string;
  displayName: string;
  feeValue: number;
  sign: string;
}

export interface QuickGamePayment extends Callbacks {
  cancel?(): void;
  /** Vivo takes its order as a JSON text. */
  orderInfo: XiaomiOrder | string;
}

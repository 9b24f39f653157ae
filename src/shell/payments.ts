import type { Callbacks } from "./miniGames";
import type { Answer } from "./NativeBridge";

/** The native shell's ways to pay. Each edition offers those of its own store. */
export interface NativePayments {
  AddQueryProductInfo?(storeId: string): void;
  /** The App Store answers through `OnIosProductInfo`, Google Play through `GetProductInfo`. */
  CommitQueryProductInfo?(): void;
  IapCommitQueryProductInfo?(tag: string, answer: Answer): void;
  GetProductInfo?(storeId: string): string | undefined;
  /** Installed by the client; the shell calls it with the base64 of a JSON text. */
  OnIosProductInfo?: (text: string) => void;

  // The App Store
  IapPurchaseProduct?(storeId: string, payload: string, answer: Answer): void;
  IapConsumeItem?(transactionId: string): void;
  /** Installed by the client; the shell calls it with the base64 of a JSON text. */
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
  /** Installed by the client; the shell calls it with the base64 of a JSON text. */
  OnPurchasesUpdated?: (text: string) => void;

  // Huawei
  GetHWOwnedPurchases?(answer: Answer): void;
  ConsumeHWOwnedPurchase?(token: string, answer: Answer): void;
  PayOnHW?(name: string, yuan: string, sign: string, orderId: string): void;
  PayOnHW_Ver5?(storeId: string, payload: string, answer: Answer): void;

  PayOnUC?(orderId: string, accountId: string, yuan: string, info: string, sign: string): void;

  /** Tops up the player's YingYongBao coins. */
  PayOnYyb?(payInfo: string, answer: Answer): void;
  PayOnAnySdk?(payInfo: string): void;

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

/** The web shell's stores. */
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

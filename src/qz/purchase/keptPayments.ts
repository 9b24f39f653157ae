import { g_game } from "../../game/globals";
import { type ServiceData, textOf } from "../../net/serviceReply";
import { STORAGE_KEY_PREFIX } from "../../storage/Store";
import type { CPurchaseProduct } from "../data/shop/CPurchaseProduct";
import { EGameEvent } from "../QGameEvent";
import type { OrderInfo, StorePurchase } from "./Purchase";
import { objectOf, objectsOf } from "./storeReplies";

/** The club that gets what is paid for, and its choice. */
interface Payer {
  readonly roleid: string;
  /** The player chosen from the season's gift bag; undefined if the device doesn't know him. */
  readonly param1?: number;
}

/** A payment that the service has neither accepted nor refused yet. */
export interface KeptPayment extends Payer {
  /** The store's proof. Its `payload` tells this payment from others. */
  readonly purchase_info: StorePurchase;
  /** Unset until the product has been ordered. From then on, it goes to the club of the order. */
  readonly order?: OrderInfo;
}

/**
 * How long to wait for the outcome of a payment. If the player just leaves the payment app, the
 * game may never hear of an outcome.
 */
export const SHEET_PATIENCE_SECONDS = 180;
/** The mail of what is surely paid may be so late. */
export const MAIL_DELAY_SECONDS = 86_400;

const PAYMENTS = `${STORAGE_KEY_PREFIX}payments`;
const PAYERS = `${STORAGE_KEY_PREFIX}payers`;
const HELD_OFFERS = `${STORAGE_KEY_PREFIX}held_offers`;

export function keptPayments(): KeptPayment[] {
  return objectsOf(g_game.storage_proxy.GetRawJSON(PAYMENTS)).flatMap((entry) => {
    const paid = objectOf(entry.purchase_info);
    if (!textOf(paid?.name)) return [];
    const [name, sign, purchasedata, payload] = [
      paid?.name,
      paid?.sign,
      paid?.purchasedata,
      paid?.payload,
    ].map(textOf);
    const purchase_info = { name, sign, purchasedata, payload };
    return { ...payerIn(entry), purchase_info, order: orderInfoOf(entry.order) };
  });
}

export function keptPaymentFor(storeId: string): KeptPayment | undefined {
  return keptPayments().find((it) => it.purchase_info.name === storeId);
}

/** Keeps the payment, in place of what was known of it. It stays until `forgetPayment`. */
export function keepPayment<T extends KeptPayment>(payment: T): T {
  save([...others(payment), payment]);
  return payment;
}

export function forgetPayment(payment: KeptPayment): void {
  save(others(payment));
}

/** Keeps a payment that a store reports, perhaps not for the first time. */
export function notePayment(purchase_info: StorePurchase, order?: OrderInfo): KeptPayment {
  const known = keptPayments().find((it) => it.purchase_info.payload === purchase_info.payload);
  const payer = payerOf(purchase_info.name) ?? { roleid: g_game.mgr_role_info.role_id };
  return keepPayment({ ...payer, ...known, purchase_info, order: order ?? known?.order });
}

/** Who began to pay for the product last. The game may end before the store reports the payment. */
export function payerOf(storeId: string): Payer | undefined {
  const payer = objectOf(stored(PAYERS)[storeId]);
  return payer && payerIn(payer);
}

export function setPayer(storeId: string, payer: Payer | undefined): void {
  g_game.storage_proxy.SetRawJSON(PAYERS, { ...stored(PAYERS), [storeId]: payer });
}

/**
 * Keeps an offer that is sold once from being sold to this club again for a while, as it may have
 * paid already. Does nothing for other products.
 */
export function holdOffer(
  { product_id, is_sold_once }: CPurchaseProduct,
  seconds = SHEET_PATIENCE_SECONDS,
): void {
  if (is_sold_once) setHold(product_id, g_game.GetServerTime() + seconds);
}

/** Call when the offer's mail has come, or when it hasn't been paid after all. */
export function releaseOffer(storeId: string): void {
  setHold(storeId, undefined);
}

export function isOfferHeld(storeId: string): boolean {
  return Number(stored(HELD_OFFERS)[holdKeyOf(storeId)] ?? 0) > g_game.GetServerTime();
}

export function orderInfoOf(value: unknown): OrderInfo | undefined {
  const order = objectOf(value);
  if (!textOf(order?.callbackinfo)) return undefined;
  return {
    userid: textOf(order?.userid),
    roleid: textOf(order?.roleid),
    callbackinfo: textOf(order?.callbackinfo),
    amount_info: textOf(order?.amount_info),
    totalfee: Number(order?.totalfee) || 0,
  };
}

function stored(key: string): ServiceData {
  return objectOf(g_game.storage_proxy.GetRawJSON(key)) ?? {};
}

function setHold(storeId: string, end: number | undefined): void {
  const holds = { ...stored(HELD_OFFERS), [holdKeyOf(storeId)]: end };
  g_game.storage_proxy.SetRawJSON(HELD_OFFERS, holds);
}

function holdKeyOf(storeId: string): string {
  return `${g_game.mgr_role_info.role_id} ${storeId}`;
}

function payerIn({ roleid, param1 }: ServiceData): Payer {
  return { roleid: textOf(roleid), param1: typeof param1 === "number" ? param1 : undefined };
}

function others({ purchase_info }: KeptPayment): KeptPayment[] {
  return keptPayments().filter((it) => it.purchase_info.payload !== purchase_info.payload);
}

function save(payments: KeptPayment[]): void {
  g_game.storage_proxy.SetRawJSON(PAYMENTS, payments);
  // The shop marks the products with a kept payment.
  g_game.message.Send(EGameEvent.RechargeUpdate);
}

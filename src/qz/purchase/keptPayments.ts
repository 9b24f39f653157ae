import { g_game } from "../../game/globals";
import { isLike } from "../../storage/isLike";
import { STORAGE_KEY_PREFIX } from "../../storage/Store";
import { hasCome } from "../common/durations";
import type { CPurchaseProduct } from "../data/shop/CPurchaseProduct";
import { EGameEvent } from "../QGameEvent";
import type { OrderInfo, StorePurchase } from "./Purchase";
import { objectOf } from "./storeReplies";

/** The club that gets what is paid for, and its choice. */
export interface Payer {
  readonly roleid: string;
  /** The player chosen from the season's gift bag; undefined if the device doesn't know him. */
  readonly param1?: number;
  /** True once the store has reported a payment by the club. */
  readonly hasPaid?: boolean;
  /** When the store reported a failure, in server seconds. It may still charge within a day. */
  readonly failedAt?: number;
}

/** A payment that the service has neither accepted nor refused yet. */
export interface KeptPayment extends Payer {
  /** The store's proof. Its `payload` tells this payment from others. */
  readonly purchase_info: StorePurchase;
  /** Unset until the product has been ordered. From then on, it goes to the club of the order. */
  readonly order?: OrderInfo;
}

/**
 * How long to wait for the outcome of a payment. If the user just leaves the payment app, the
 * game may never hear of an outcome.
 */
export const SHEET_PATIENCE_MS = 180_000;
/** How late the mail may be if the user has paid, or if a parent has yet to approve. */
export const MAIL_DELAY_MS = 86_400_000;

const PAYMENTS = `${STORAGE_KEY_PREFIX}payments`;
const PAYERS = `${STORAGE_KEY_PREFIX}payers`;
const HELD_OFFERS = `${STORAGE_KEY_PREFIX}held_offers`;

/** An example for `isLike`: what every stored payment must have. */
const PAYMENT: KeptPayment = {
  roleid: "",
  purchase_info: { name: "", sign: "", purchasedata: "", payload: "" },
};

/** Leaves out what can't be read, as another release may have stored it in another form. */
export function keptPayments(): KeptPayment[] {
  return Object.values(stored<KeptPayment>(PAYMENTS)).filter(
    (it): it is KeptPayment => isLike(it, PAYMENT) && (!it.order || Boolean(orderInfoOf(it.order))),
  );
}

export function keptPaymentFor(storeId: string): KeptPayment | undefined {
  return keptPayments().find((it) => it.purchase_info.name === storeId);
}

/** Keeps the payment, in place of what was known of it. It stays until `forgetPayment`. */
export function keepPayment(payment: KeptPayment): KeptPayment {
  save([...others(payment.purchase_info), payment]);
  return payment;
}

export function forgetPayment(paid: StorePurchase): void {
  save(others(paid));
}

/** Keeps a payment that a store reports, perhaps not for the first time. */
export function notePayment(purchase_info: StorePurchase, order?: OrderInfo): KeptPayment {
  const known = keptPayments().find((it) => it.purchase_info.payload === purchase_info.payload);
  const payer = known ?? payerOf(purchase_info.name) ?? { roleid: g_game.mgr_role_info.role_id };
  return keepPayment({ ...payer, purchase_info, order: order ?? known?.order });
}

/**
 * The club that last began to pay for the product. The game may end before the store reports the
 * payment.
 */
export function payerOf(storeId: string): Payer | undefined {
  const payer = stored<Payer>(PAYERS)[storeId];
  if (!isLike(payer, { roleid: "" })) return undefined;
  const { failedAt } = payer;
  const isOver = failedAt !== undefined && hasCome(failedAt + MAIL_DELAY_MS / 1000);
  return isOver ? undefined : payer;
}

export function setPayer(storeId: string, payer: Payer | undefined): void {
  store(PAYERS, storeId, payer);
}

/**
 * Notes that this club may have paid for the product. If it is sold only once, the club can't buy
 * it again for a while.
 */
export function holdOffer(storeId: string, ms = SHEET_PATIENCE_MS): void {
  store(HELD_OFFERS, holdKeyOf(storeId), g_game.GetServerTime() + ms / 1000);
}

/** Call when the product's mail has come, or when it hasn't been paid after all. */
export function releaseOffer(storeId: string): void {
  store(HELD_OFFERS, holdKeyOf(storeId), undefined);
}

export function isOfferHeld({ product_id, is_sold_once }: CPurchaseProduct): boolean {
  const end = stored<number>(HELD_OFFERS)[holdKeyOf(product_id)] ?? 0;
  return is_sold_once && end > g_game.GetServerTime();
}

/** Reads the order that a store has kept with a purchase, if there is one. */
export function orderInfoOf(kept: unknown): OrderInfo | undefined {
  const order = objectOf(kept) as OrderInfo | undefined;
  return order?.callbackinfo ? order : undefined;
}

function stored<Value>(table: string): Partial<Record<string, Value>> {
  return g_game.storage_proxy.GetRawJSON(table) ?? {};
}

function store(table: string, key: string, value: unknown): void {
  g_game.storage_proxy.SetRawJSON(table, { ...stored(table), [key]: value });
}

function holdKeyOf(storeId: string): string {
  return `${g_game.mgr_role_info.role_id} ${storeId}`;
}

function others({ payload }: StorePurchase): KeptPayment[] {
  return keptPayments().filter((it) => it.purchase_info.payload !== payload);
}

function save(payments: KeptPayment[]): void {
  g_game.storage_proxy.SetRawJSON(PAYMENTS, payments);
  // The shop marks the products with a kept payment.
  g_game.message.Send(EGameEvent.RechargeUpdate);
}

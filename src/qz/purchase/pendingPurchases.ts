import { clock } from "../../engine";
import { g_game } from "../../game/globals";
import { textOf } from "../../net/serviceReply";
import { STORAGE_KEY_PREFIX } from "../../storage/Store";
import type { OrderInfo, StorePurchase } from "./Purchase";
import { objectOf, objectsOf } from "./storeReplies";

/** A purchase from when the player may pay until the service has answered for the payment. */
export interface PendingPurchase {
  readonly id: string;
  readonly storeId: string;
  /** The club that buys. */
  readonly roleid: string;
  readonly param1: number;
  /** In server seconds. */
  readonly since: number;
  readonly isPaid: boolean;
  /** The store's proof, from the stores that give one. */
  readonly purchase_info?: StorePurchase;
  readonly order?: OrderInfo;
}

const KEY = `${STORAGE_KEY_PREFIX}pending_purchases`;
const A_DAY = 86_400;

/** The device's storage is read each time, since a store may report after a restart in the page. */
export function pendingPurchases(): PendingPurchase[] {
  return objectsOf(g_game.storage_proxy.GetRawJSON(KEY))
    .map(({ purchase_info, order, ...fields }) => ({
      id: textOf(fields.id),
      storeId: textOf(fields.storeId),
      roleid: textOf(fields.roleid),
      param1: Number(fields.param1) || 0,
      since: Number(fields.since) || 0,
      isPaid: fields.isPaid === true,
      purchase_info: storePurchaseOf(purchase_info),
      order: orderInfoOf(order),
    }))
    .filter((it) => it.id && it.storeId && (it.isPaid || it.order || !isOld(it)));
}

/** Long enough for a parent to approve, and for a platform's coins to come. */
export function isOld({ since }: PendingPurchase): boolean {
  return g_game.GetServerTime() - since > A_DAY;
}

/** Adds the purchase, or replaces what was kept of it. */
export function keepPurchase<T extends PendingPurchase>(purchase: T): T {
  save([...pendingPurchases().filter(({ id }) => id !== purchase.id), purchase]);
  return purchase;
}

export function forgetPurchase(purchase: PendingPurchase | undefined): void {
  save(pendingPurchases().filter(({ id }) => id !== purchase?.id));
}

/** For a store that has told of all its payments: what it lacks by now was never paid. */
export function forgetOldUnpaid(): void {
  save(pendingPurchases().filter((purchase) => purchase.isPaid || !isOld(purchase)));
}

export function newPurchase(storeId: string, param1 = 0): PendingPurchase {
  return {
    id: `${Math.floor(clock.now())}_${Math.random()}`,
    storeId,
    roleid: g_game.mgr_role_info.role_id,
    param1,
    since: g_game.GetServerTime(),
    isPaid: false,
  };
}

/**
 * Joins a store's payment to the purchase that it was made for. As far as that is known, it is the
 * latest of the product: earlier ones may be another club's, and were given up.
 */
export function keepPayment(purchase_info: StorePurchase, order?: OrderInfo): PendingPurchase {
  const { name: storeId, payload } = purchase_info;
  const known = pendingPurchases().filter((purchase) => purchase.storeId === storeId);
  const purchase =
    known.find((it) => it.purchase_info?.payload === payload) ??
    known.findLast(({ isPaid }) => !isPaid) ??
    newPurchase(storeId);
  return keepPurchase({ ...purchase, isPaid: true, purchase_info, order: order ?? purchase.order });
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

function storePurchaseOf(value: unknown): StorePurchase | undefined {
  const purchase = objectOf(value);
  if (!purchase) return undefined;
  const { name, sign, purchasedata, payload } = purchase;
  return {
    name: textOf(name),
    sign: textOf(sign),
    purchasedata: textOf(purchasedata),
    payload: textOf(payload),
  };
}

function save(purchases: PendingPurchase[]): void {
  g_game.storage_proxy.SetRawJSON(KEY, purchases.length > 0 ? purchases : undefined);
}

import { clock } from "../../engine";
import { g_game } from "../../game/globals";
import { textOf } from "../../net/serviceReply";
import { STORAGE_KEY_PREFIX } from "../../storage/Store";
import type { OrderInfo, Purchase, StorePurchase } from "./Purchase";
import { objectOf, objectsOf } from "./storeReplies";

/** A purchase from when the player may pay, for as long as the store may still tell of it. */
export interface PendingPurchase {
  readonly id: string;
  readonly storeId: string;
  /** The club that buys. */
  readonly roleid: string;
  readonly param1: number;
  /** In server seconds. */
  readonly since: number;
  readonly isPaid: boolean;
  /** The service has answered for the payment, so nothing is left to be claimed. */
  readonly isAccepted: boolean;
  /** The player has heard that what he paid for is held up. */
  readonly isExplained?: boolean;
  /** The store's proof, from the stores that give one. */
  readonly purchase_info?: StorePurchase;
  readonly order?: OrderInfo;
}

const KEY = `${STORAGE_KEY_PREFIX}pending_purchases`;
const A_DAY = 86_400;

/** Those that may have to be claimed. */
export function pendingPurchases(): PendingPurchase[] {
  return keptPurchases().filter(({ isAccepted }) => !isAccepted);
}

/**
 * This club's purchases that no mail has answered, from the latest. A mail answers for the latest
 * that was begun before it, whichever device it was delivered to.
 */
export function awaitedPurchases(purchases = keptPurchases()): PendingPurchase[] {
  const mails = g_game.mgr_mail_box.GetPurchases();
  return purchases
    .filter(({ roleid, order }) => (order?.roleid ?? roleid) === g_game.mgr_role_info.role_id)
    .sort((a, b) => b.since - a.since)
    .filter(({ storeId, since }) => {
      const answer = mails.findIndex((it) => it.GetSTR(0) === storeId && it.time_stamp >= since);
      if (answer >= 0) mails.splice(answer, 1);
      return answer < 0;
    });
}

/**
 * Whether this club's order has come by mail, though the service has yet to answer for it. As mails
 * name only the product, no other payment for that may be due. Those of old orders may be gone.
 */
export function isDelivered(purchase: PendingPurchase): boolean {
  const { id, storeId, order } = purchase;
  if (order?.roleid !== g_game.mgr_role_info.role_id) return false;
  const others = keptPurchases().filter(
    (it) => it.id !== id && it.storeId === storeId && it.isPaid,
  );
  const isDue = (it: PendingPurchase) => it === purchase || !it.isAccepted || isCounted(it);
  return !awaitedPurchases([...others, purchase]).some(isDue);
}

/** One from far ahead was begun while the device's clock was wrong. */
export function isRecent({ since }: PendingPurchase, seconds: number): boolean {
  return Math.abs(g_game.GetServerTime() - since) <= seconds;
}

/** Whether it counts against a minor's limit, for as long as no mail has answered it. */
export function isCounted(purchase: PendingPurchase): boolean {
  return isRecent(purchase, A_DAY);
}

/** From now on the player may pay. */
export function beginPayment({ product, param1 }: Purchase): PendingPurchase {
  return keepPurchase(newPurchase(product.product_id, param1));
}

/** Adds the purchase, or replaces what was kept of it. */
export function keepPurchase<T extends PendingPurchase>(purchase: T): T {
  save([...keptPurchases().filter(({ id }) => id !== purchase.id), purchase]);
  return purchase;
}

export function forgetPurchase(purchase: PendingPurchase | undefined): void {
  save(keptPurchases().filter(({ id }) => id !== purchase?.id));
}

/**
 * The service has answered for the payment, and the rest is the mail's. A store tells of it again
 * if the game ends before it is consumed, and then it belongs to the same order.
 */
export function acceptPurchase({ purchase_info: paid, ...purchase }: PendingPurchase): void {
  // Older App Store shells cannot tell it from the next payment for the product.
  const isUnique = paid && paid.payload !== paid.name;
  const purchase_info = isUnique ? { ...paid, sign: "", purchasedata: "" } : undefined;
  keepPurchase({ ...purchase, isPaid: true, isAccepted: true, purchase_info });
}

export function newPurchase(storeId: string, param1 = 0): PendingPurchase {
  return {
    id: `${Math.floor(clock.now())}_${Math.random()}`,
    storeId,
    roleid: g_game.mgr_role_info.role_id,
    param1,
    since: g_game.GetServerTime(),
    isPaid: false,
    isAccepted: false,
  };
}

/**
 * Joins a store's payment to the purchase that it was made for. As far as that is known, it is the
 * latest of the product: earlier ones may be another club's, and were given up.
 */
export function keepPayment(purchase_info: StorePurchase, order?: OrderInfo): PendingPurchase {
  const { name: storeId, payload } = purchase_info;
  const known = keptPurchases().filter((purchase) => purchase.storeId === storeId);
  const purchase =
    known.find((it) => order && it.order?.callbackinfo === order.callbackinfo) ??
    known.find((it) => it.purchase_info?.payload === payload) ??
    known.findLast(({ isPaid }) => !isPaid) ??
    newPurchase(storeId);
  return keepPurchase({
    ...purchase,
    isPaid: true,
    isAccepted: false,
    purchase_info,
    order: order ?? purchase.order,
  });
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

/** The device's storage is read each time, since a store may report after a restart in the page. */
function keptPurchases(): PendingPurchase[] {
  return objectsOf(g_game.storage_proxy.GetRawJSON(KEY))
    .map(({ purchase_info, order, ...fields }) => ({
      id: textOf(fields.id),
      storeId: textOf(fields.storeId),
      roleid: textOf(fields.roleid),
      param1: Number(fields.param1) || 0,
      since: Number(fields.since) || 0,
      isPaid: fields.isPaid === true,
      isAccepted: fields.isAccepted === true,
      isExplained: fields.isExplained === true,
      purchase_info: storePurchaseOf(purchase_info),
      order: orderInfoOf(order),
    }))
    .filter(({ id, storeId }) => id && storeId);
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

/**
 * Nothing lapses by itself. But of a club's old purchases of a product that leave nothing to claim,
 * only the last is kept: the store may still tell of it, even when later ones were cancelled.
 */
function save(purchases: PendingPurchase[]): void {
  const isReplaced = ({ storeId, roleid, since }: PendingPurchase) =>
    purchases.some(
      (it) => it.storeId === storeId && it.roleid === roleid && it.since > since && !isCounted(it),
    );
  const isClaimable = ({ isAccepted, isPaid, order }: PendingPurchase) =>
    !isAccepted && (isPaid || order);
  const kept = purchases.filter((it) => isClaimable(it) || isCounted(it) || !isReplaced(it));
  g_game.storage_proxy.SetRawJSON(KEY, kept.length > 0 ? kept : undefined);
}

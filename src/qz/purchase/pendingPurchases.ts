import { clock } from "../../engine";
import { g_game } from "../../game/globals";
import { textOf } from "../../net/serviceReply";
import { STORAGE_KEY_PREFIX } from "../../storage/Store";
import type { OrderInfo, Purchase, StorePurchase } from "./Purchase";
import { objectOf, objectsOf } from "./storeReplies";

/** The device's record of a purchase, kept for as long as the store may still report a payment. */
export interface PendingPurchase {
  readonly id: string;
  readonly storeId: string;
  /** The club that buys. */
  readonly roleid: string;
  readonly param1: number;
  /** The server time of the purchase, or of the player's later word that he paid, in seconds. */
  readonly since: number;
  readonly isPaid: boolean;
  /** The payment has succeeded, and nothing is left to claim. */
  readonly isAccepted: boolean;
  /** The player has been told that the delivery is held up. */
  readonly isExplained?: boolean;
  /** The store's proof, from the stores that give one. */
  readonly purchase_info?: StorePurchase;
  readonly order?: OrderInfo;
}

const KEY = `${STORAGE_KEY_PREFIX}pending_purchases`;
const A_DAY = 86_400;

/** The purchases that may still have to be claimed. */
export function pendingPurchases(): PendingPurchase[] {
  return keptPurchases().filter(({ isAccepted }) => !isAccepted);
}

/**
 * This club's purchases that no mail has confirmed yet, latest first. Mails name only the product,
 * so each purchase in turn takes the first remaining mail that came later for the same product.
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
 * Whether it is certain that the product of this club's order has come by mail, even if its claim
 * is still unanswered. Mails name only the product, so all the club's payments for it must have
 * their mails. Other accepted payments over a day old don't count, as their mails may have been
 * deleted.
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

/**
 * Whether the purchase is at most `seconds` old. One dated far in the future isn't recent either:
 * the device's clock was wrong at the time.
 */
export function isRecent({ since }: PendingPurchase, seconds: number): boolean {
  return Math.abs(g_game.GetServerTime() - since) <= seconds;
}

/**
 * Whether the purchase is at most a day old. For that long it counts towards a minor's limit even
 * if no mail has confirmed it.
 */
export function isCounted(purchase: PendingPurchase): boolean {
  return isRecent(purchase, A_DAY);
}

/** Records a purchase just before the player can pay for it. */
export function beginPayment({ product, param1 }: Purchase): PendingPurchase {
  return keepPurchase(newPurchase(product.product_id, param1));
}

/** Records the purchase, in place of any earlier record of it. */
export function keepPurchase<T extends PendingPurchase>(purchase: T): T {
  save([...keptPurchases().filter(({ id }) => id !== purchase.id), purchase]);
  return purchase;
}

export function forgetPurchase(purchase: PendingPurchase | undefined): void {
  save(keptPurchases().filter(({ id }) => id !== purchase?.id));
}

/**
 * Marks a payment as accepted: only its mail may still have to come. Keeps the record, as the store
 * reports the payment again if the game ends before consuming it.
 */
export function acceptPurchase({ purchase_info: paid, ...purchase }: PendingPurchase): void {
  // On older App Store shells the payload is only the product's id. If it were kept, the product's
  // next payment would be taken for this one.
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
 * Links a payment that a store reports to the purchase that it was made for. If neither order nor
 * payload tells which, takes the product's latest unpaid one, as the player gave up the others.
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

/**
 * Reads the storage each time. The game can restart without reloading the page, and a list cached
 * before that could be outdated when a store reports a payment.
 */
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
 * Saves the purchases. Drops those with nothing left to claim once a later purchase of the same
 * product by the same club is over a day old. A club's last purchase of a product stays, as the
 * store may still report it.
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

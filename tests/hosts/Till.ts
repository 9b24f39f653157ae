import { strToU8 } from "fflate";
import type { Answer } from "../../src/shell";
import { CBase64Tool } from "../../src/utils/CBase64Tool";
import { later } from "./later";

/**
 * How the next payments end. With "garble" the store's answer cannot be read, and with "defer"
 * somebody else has yet to approve the payment. The game may end while the sheet is open: before
 * the user pays ("leave"), or before it hears that he has ("vanish").
 */
export type Outcome = "pay" | "cancel" | "fail" | "garble" | "defer" | "leave" | "vanish";

export interface Charge {
  storeId: string;
  /** Receipt, transaction id and token in one. */
  token: string;
  payload: string;
}

export const TOKEN_PREFIX = "secret token+&";
export const STORE_PRICE = "$0.99";
export const GARBLED = "<html>";

/** What all the fake stores share: the user's next move, and the money that has been taken. */
export class Till {
  outcome: Outcome = "pay";
  /** How often the user has paid. */
  charges = 0;
  /** Paid and not yet consumed. The store keeps these across restarts. */
  owned: Charge[] = [];
  /** The arguments of each payment that was begun. */
  readonly requests: unknown[][] = [];
  /** The store's server tells the platform centre that an order has been paid. */
  onOrderPaid: (orderId: string) => void = () => {};
  /** How many seconds after their payment the coins arrive. */
  coinDelay = 5;
  /** Has the platform add the coins for `yuan` to the user's, after `delay` seconds. */
  onTopUp: (yuan: number, delay: number) => void = () => {};
  /** Approves the payment that was deferred last. */
  approve: () => void = () => {};
  /** Refuses that payment. */
  refuse: () => void = () => {};
  /** Runs a payment's ending. A test may replace it, to keep the store's sheet open. */
  deliver: (ending: () => void) => void = later;

  /** Shows the store's sheet. An outcome that has no ending never gets an answer. */
  present(request: unknown[], endings: Partial<Record<Outcome, () => void>>): void {
    this.requests.push(request);
    this.deliver(() => endings[this.outcome]?.());
  }

  owns(storeId: string): Charge | undefined {
    return this.owned.find((it) => it.storeId === storeId);
  }

  /**
   * Charges for a product. If it is still owned, the old purchase is handed over again, free of
   * charge.
   */
  charge(storeId: string, payload = ""): Charge {
    const owned = this.owns(storeId);
    if (owned) return owned;
    const charge = { storeId, payload, token: `${TOKEN_PREFIX}${++this.charges}` };
    this.owned.push(charge);
    return charge;
  }

  consume(tokenOrStoreId: string): void {
    this.owned = this.owned.filter((it) => ![it.token, it.storeId].includes(tokenOrStoreId));
  }

  sellCoins(yuan: number): void {
    this.charges++;
    this.onTopUp(yuan, this.coinDelay);
  }

  /** For the stores that report to the platform centre, and not to the client. */
  chargeOrder(orderId: string): void {
    this.charges++;
    this.onOrderPaid(orderId);
  }
}

export function base64(text: string): string {
  return CBase64Tool.encode(strToU8(text));
}

export function sayer(answer: Answer) {
  return (reply: object) => answer(JSON.stringify(reply));
}

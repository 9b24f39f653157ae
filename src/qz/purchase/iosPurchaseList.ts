import { g_game } from "../../game/globals";
import { textOf } from "../../net/serviceReply";
import { shell } from "../../shell";
import { JsonParseSafe } from "../../utils/common_func";
import { notePayment, orderInfoOf } from "./keptPayments";
import type { OrderInfo } from "./Purchase";
import { objectsOf } from "./storeReplies";

/**
 * Claims the payments that an older App Store shell still lists. `latest` is the order that has just
 * been paid, in case the list doesn't name it.
 */
export function CheckIOSVerifyPurchaseList(
  latest?: { storeId: string; order: OrderInfo },
  onUnreadable?: () => void,
): void {
  shell.native?.IosGetPurchaseList?.((text) => {
    const list = JsonParseSafe(text);
    const entries = objectsOf(list);
    for (const { name, purchasedata: order, payload: receipt } of entries) {
      // The store id also serves as the payload: this shell tells purchases apart only by product.
      const [storeId, purchasedata] = [textOf(name), textOf(receipt)];
      const paid = { name: storeId, payload: storeId, purchasedata, sign: "" };
      const known = storeId === latest?.storeId ? latest.order : undefined;
      notePayment(paid, orderInfoOf(order) ?? known);
    }
    if (!Array.isArray(list) || entries.length < list.length) onUnreadable?.();
    g_game.mgr_recharge.ClaimPayments();
  });
}

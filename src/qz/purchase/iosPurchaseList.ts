import { g_game } from "../../game/globals";
import { textOf } from "../../net/serviceReply";
import { shell } from "../../shell";
import { JsonParseSafe } from "../../utils/common_func";
import { EGameEvent } from "../QGameEvent";
import { g_map_lost_payload } from "./lostPurchases";
import { keepPayment, orderInfoOf } from "./pendingPurchases";
import { objectsOf } from "./storeReplies";

/** Claims the purchases that an older App Store shell still holds. */
export function CheckIOSVerifyPurchaseList(onUnreadable?: () => void): void {
  if (!shell.native?.IosGetPurchaseList) return;
  g_map_lost_payload().clear();
  g_game.message.Send(EGameEvent.RechargeUpdate);
  shell.native.IosGetPurchaseList((text) => {
    const list = JsonParseSafe(text);
    const entries = objectsOf(list);
    for (const { name, purchasedata: order, payload: receipt } of entries) {
      // The store id also serves as the payload: this shell tells purchases apart only by product.
      const [storeId, purchasedata] = [textOf(name), textOf(receipt)];
      const paid = { name: storeId, payload: storeId, purchasedata, sign: "" };
      g_game.mgr_recharge.ClaimStray(keepPayment(paid, orderInfoOf(order)));
    }
    if (!Array.isArray(list) || entries.length < list.length) onUnreadable?.();
    g_game.message.Send(EGameEvent.RechargeUpdate);
  });
}

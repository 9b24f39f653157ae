import { g_game } from "../../game/globals";
import { type ServiceData, textOf } from "../../net/serviceReply";
import { perPage, shell } from "../../shell";
import { JsonParseSafe, parseJsonObject } from "../../utils/common_func";
import { EGameEvent } from "../QGameEvent";
import { g_map_lost_payload } from "./lostPurchases";
import { EReceiptVerdict, judgeReceipt, objectOf, objectsOf } from "./storeReplies";

/** The store ids whose receipts are with the account service now. */
const inFlight = perPage(() => new Set<string>());

/** Has the purchases confirmed that an older App Store shell still holds. */
export function CheckIOSVerifyPurchaseList(onUnreadable?: () => void): void {
  if (!shell.native?.IosGetPurchaseList) return;
  g_map_lost_payload().clear();
  g_game.message.Send(EGameEvent.RechargeUpdate);
  shell.native.IosGetPurchaseList((text) => {
    const list = JsonParseSafe(text);
    const entries = objectsOf(list);
    for (const entry of entries) verify(entry);
    if (!Array.isArray(list) || entries.length < list.length) onUnreadable?.();
    g_game.message.Send(EGameEvent.RechargeUpdate);
  });
}

function verify(entry: ServiceData): void {
  const storeId = textOf(entry.name);
  if (inFlight().has(storeId)) return;
  const info =
    objectOf(entry.purchasedata) ?? parseJsonObject(g_game.storage_proxy.GetRawItem(storeId));
  if (!info) {
    g_map_lost_payload().add(storeId);
    g_game.mgr_recharge.RemoveRechargeMask(storeId);
    return;
  }
  const order = {
    callbackinfo: textOf(info.callbackinfo),
    totalfee: Number(info.totalfee),
    roleid: textOf(info.roleid),
  };
  const receipt = textOf(entry.payload);
  inFlight().add(storeId);
  g_game.net.pay_mgr.SendIOSPurchaseToVerifyServer(storeId, order, receipt, (_data, failure) => {
    inFlight().delete(storeId);
    const isMailComing = !failure && order.roleid === g_game.mgr_role_info.role_id;
    if (!isMailComing) g_game.mgr_recharge.RemoveRechargeMask(storeId);
    if (judgeReceipt(failure) === EReceiptVerdict.Undecided) return;
    shell.native?.ConsumeItem?.(storeId);
    g_game.storage_proxy.SetRawItem(storeId, undefined);
  });
}

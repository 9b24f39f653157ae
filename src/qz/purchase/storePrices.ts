import { clock } from "../../engine";
import { Application } from "../../game/Application";
import { DeviceInfo } from "../../game/DeviceInfo";
import { GameChannel } from "../../game/GameChannel";
import { g_game } from "../../game/globals";
import { type ServiceData, textOf } from "../../net/serviceReply";
import { type Answer, perPage, shell } from "../../shell";
import { parseJsonObject } from "../../utils/common_func";
import { EGameEvent } from "../QGameEvent";
import { CheckIOSVerifyPurchaseList } from "./iosPurchaseList";
import { decodeNotice, objectOf, objectsOf } from "./storeReplies";

/** The App Store's information on each product, by store id. */
const g_map_ios_product_info = perPage(() => new Map<string, ServiceData>());

/** Collects the product information that older App Store shells send. Call at start-up. */
export function listenForIosProductInfo(): void {
  if (!shell.native) return;
  shell.native.OnIosProductInfo = (text) => {
    const notice = decodeNotice(text);
    const info = objectOf(notice?.data);
    if (!info) return;
    g_map_ios_product_info().set(textOf(notice?.name), info);
    clock.frameOnce(1, g_map_ios_product_info(), checkPurchasesOnceInGame);
  };
}

/** Claims leftover purchases, but only once the catalogue is built. Building it claims them too. */
function checkPurchasesOnceInGame(): void {
  if (Application.Game()?.message && g_game.mgr_recharge.is_built) CheckIOSVerifyPurchaseList();
}

/** Names the products to the shell's store, and asks for their prices. */
export function registerStoreProducts(storeIds: readonly string[]): void {
  const { native, webShell } = shell;
  for (const storeId of storeIds) {
    if (native?.AddQueryProductInfo) native.AddQueryProductInfo(storeId);
    else if (webShell?.GoogleGame_AddNeedQuerySku) webShell.GoogleGame_AddNeedQuerySku(storeId);
    else webShell?.Iap_AddNeedQuerySku?.(storeId);
  }
  queryStorePrices();
  CheckIOSVerifyPurchaseList();
}

export function queryStorePrices(): void {
  const { native, webShell } = shell;
  if (native?.AddQueryProductInfo) {
    if (native.CommitQueryProductInfo) native.CommitQueryProductInfo();
    else native.IapCommitQueryProductInfo?.(...taggedQuery());
  } else if (webShell?.GoogleGame_QueryAllSku) webShell.GoogleGame_QueryAllSku(announcePrices);
  else webShell?.Iap_QueryAllSku?.(...taggedQuery());
}

/** The store's own price text. Empty until it has arrived, undefined where no store sets prices. */
export function storePriceOf(storeId: string): string | undefined {
  const { native, webShell } = shell;
  if (!native && !GameChannel.IsHtml5Plus()) return undefined;
  if (DeviceInfo.instance.IsIOS()) return textOf(g_map_ios_product_info().get(storeId)?.Price);
  if (native && !native.GetProductInfo) return undefined;
  const info =
    native?.GetProductInfo?.(storeId) ?? webShell?.GoogleGame_GetSkuDetailsInfo?.(storeId);
  return textOf(parseJsonObject(info)?.Price);
}

/** The arguments of a price query. The tag tells its answer from the answers to other queries. */
function taggedQuery(): [tag: string, answer: Answer] {
  const tag = `${Math.floor(clock.now())}_${Math.random()}`;
  const answer: Answer = (text) => {
    const reply = parseJsonObject(text);
    if (reply?.tag !== tag) return;
    for (const info of objectsOf(reply.list)) g_map_ios_product_info().set(textOf(info.name), info);
    announcePrices();
  };
  return [tag, answer];
}

function announcePrices(): void {
  g_game.message.Send(EGameEvent.RechargeUpdate);
  // Some payments may have waited for their price. After a restart, the catalogue is built anew.
  if (g_game.mgr_recharge.is_built) g_game.mgr_recharge.ClaimPayments();
}

import type { DataManager, DataRequest } from "../../../game/DataManager";
import { EChannel } from "../../../game/GameEnum";
import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { LimitProduct, S2CLimitProductsResp } from "../../../proto/msgprotoclass_qz";
import { createRechargeHelper } from "../../purchase/createRechargeHelper";
import { keptPaymentFor } from "../../purchase/keptPayments";
import type { IRechargeHelper } from "../../purchase/RechargeHelper";
import { queryStorePrices, registerStoreProducts } from "../../purchase/storePrices";
import type { ERechargeType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { EAuthError, showAuthError } from "../account/MgrRoleAuth";
import { CPurchaseProduct } from "./CPurchaseProduct";

/** This channel's products are sold on every channel that has none of its own. */
const FALLBACK_CHANNEL = EChannel.HWGame;

const MOST_TRIES = 3;
const RETRY_MS = 5000;

/** The catalogue of all that this channel sells, and the one way to begin and end a purchase. */
export class MgrRecharge implements DataManager<EnumCommandId.LimitProducts> {
  /**
   * The products in reverse table order, so that a lookup finds the last of several matching rows.
   */
  private _products: CPurchaseProduct[] = [];
  private _is_built = false;
  private _helper?: IRechargeHelper;

  get is_built(): boolean {
    return this._is_built;
  }

  InitFromMessage(records: readonly LimitProduct[]): void {
    const isFirst = !this._is_built;
    if (isFirst) this._Build();
    for (const record of records) this.FindProduct(record.Id)?.UpdateFromMessage(record);
    if (isFirst) this._Helper().InitRechargeHelper();
  }

  ReqData(): DataRequest<EnumCommandId.LimitProducts> {
    queryStorePrices();
    const sendMsg = { TeamId: g_game.mgr_role_info.role_id };
    return { sendCmd: EnumCommandId.LimitProducts, sendMsg };
  }

  UpdateFromMessage(reply: S2CLimitProductsResp): void {
    this.InitFromMessage(reply.LimitProductArray);
    g_game.message.Send(EGameEvent.RechargeUpdate);
  }

  /**
   * Reloads the terms after a purchase, as an open shop still shows the first-purchase bonus. Doesn't
   * query the store's prices as `ReqData` does: after such a query, the game also claims whatever an
   * older App Store shell still lists, and so this purchase again.
   */
  SendSynProductInfo(tries = MOST_TRIES): void {
    g_game.net.SendHttpExNoMask(
      EnumCommandId.LimitProducts,
      { TeamId: g_game.mgr_role_info.role_id },
      (reply) => this.UpdateFromMessage(reply),
      () => {
        if (tries > 1) g_game.timer.Once(RETRY_MS, this, this.SendSynProductInfo, [tries - 1]);
      },
    );
  }

  FindProduct(tableId: number): CPurchaseProduct | undefined {
    return this._products.find(({ id }) => id === tableId);
  }

  GetProductByStoreId(storeId: string): CPurchaseProduct | undefined {
    return this._products.find(({ product_id }) => product_id === storeId);
  }

  GetProductByType(kind: ERechargeType): CPurchaseProduct | undefined {
    return this.GetProductsArrayByType(kind)[0];
  }

  GetProductsArrayByType(kind: ERechargeType): CPurchaseProduct[] {
    return this._products.filter(({ recharge_type }) => recharge_type === kind);
  }

  /**
   * Starts the purchase, or explains why it isn't allowed. `param1` tells the game server which
   * player was chosen for the season's gift bag.
   */
  SendBuyProduct(product: CPurchaseProduct | undefined, param1 = 0): void {
    if (!product) return;
    const isPaid = keptPaymentFor(product.product_id) !== undefined;
    if (isPaid || g_game.mgr_role_auth.CheckRecharge(product))
      this._Helper().StartRecharge(product, param1);
    else showAuthError(EAuthError.RechargeAgeLimit);
  }

  /** Handles the mail that confirmed a purchase at `time`. */
  OnRechargeSucceed(storeId: string, time: number): void {
    this.RemoveRechargeMask(storeId);
    g_game.mgr_role_auth.OnPlayerRechargeSuccess(storeId, time);
  }

  RemoveRechargeMask(storeId: string): void {
    this._Helper().RemoveMask(storeId);
  }

  /** Claims the payments that the service has neither accepted nor refused yet. */
  ClaimPayments(): void {
    this._Helper().ClaimPayments();
  }

  private _Build(): void {
    const own = productsOf(g_game.net.channel);
    this._products = own.length > 0 ? own : productsOf(FALLBACK_CHANNEL);
    registerStoreProducts(this._products.map(({ product_id }) => product_id));
    this._is_built = true;
  }

  private _Helper(): IRechargeHelper {
    this._helper ??= createRechargeHelper();
    return this._helper;
  }
}

function productsOf(channel: EChannel): CPurchaseProduct[] {
  return g_game.zdb.recharge.rows
    .filter((row) => row.Valid === 1 && row.Platform === channel)
    .map((row) => new CPurchaseProduct(row))
    .reverse();
}

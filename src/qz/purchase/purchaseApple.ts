/*
 * Sells App Store products by one of two routes, chosen once from what the shell offers. With a
 * driver, the start gate hands the purchase over and the driver reports through the store sheet.
 * Without one, the gate only checks that the shell can sell, and the payment is opened later
 * together with its order. Both routes submit to the same server call, but they consume
 * differently: the driver by payload, the older shell by product name.
 */
import { GameChannel } from "../../game/GameChannel";
import { g_game } from "../../game/globals";
import { untilRestart } from "../../game/untilRestart";
import { textOf } from "../../net/serviceReply";
import { shell } from "../../shell";
import { parseJsonObject } from "../../utils/common_func";
import { type IapV2Purchase, IapV2PurchaseNative, IapV2PurchaseWebShell } from "./IapV2Purchase";
import { CheckIOSVerifyPurchaseList } from "./iosPurchaseList";
import type { GateAnswer, OrderedPurchase, OrderInfo, Purchase, StorePurchase } from "./Purchase";
import { RechargeHelper } from "./RechargeHelper";
import { StoreSheet } from "./StoreSheet";
import { judgeReceipt, showUnreadableReply, type VerdictHandler } from "./storeReplies";

enum EOlderShellCode {
  Paid = 0,
  AlreadyOwned = 7,
}

/** The App Store. Shells with a driver take the payment before the order, older ones after it. */
export class AppleRechargeHelper extends RechargeHelper {
  private readonly _driver = chooseDriver(new StoreSheet(this));

  override InitRechargeHelper(): void {
    super.InitRechargeHelper();
    this._driver?.ReadReports();
  }

  protected override _StartRechargeImp(record: Purchase, done: GateAnswer): void {
    // A product without a local price text is refused before either route is tried.
    if (!record.product.GetPriceLocalString()) done(false);
    else if (this._driver) this._driver.StartRecharge(record, done);
    else done(shell.native?.PurchaseProduct !== undefined);
  }

  /** Pays on an older shell, which lists the payment together with the order. */
  protected override _OpenPayOrder3rd(record: OrderedPurchase): void {
    const storeId = record.product.product_id;
    const order = this._OrderInfo(record);
    // The shell's own spelling.
    const confirmation = `prpduct_id: ${storeId} quantityy:`;
    // Serves two cases: an answer that can't be read here, and a purchase list check that fails
    // later.
    const fail = () => {
      this._Uncover(storeId);
      showUnreadableReply();
    };
    const onAnswer = (text?: string) => {
      const { code, msg } = parseJsonObject(text) ?? {};
      // Code 0 alone proves nothing: the message must also name this product, with some text
      // before it, as `> 0` excludes a match at the very start. Code 0 with another message is
      // treated as unreadable.
      if (code === EOlderShellCode.Paid && textOf(msg).indexOf(confirmation) > 0) {
        this._OnPaid(record);
        CheckIOSVerifyPurchaseList({ storeId, order }, fail);
      } else if (code === EOlderShellCode.Paid || code === undefined) fail();
      else {
        this._Uncover(storeId);
        // Without arguments, the check has no current order to list and looks only at what is
        // already there. Other codes lift the cover and end silently.
        if (code === EOlderShellCode.AlreadyOwned) CheckIOSVerifyPurchaseList();
      }
    };
    this._Cover(storeId, "_OpenPayOrder3rd");
    shell.native?.PurchaseProduct?.(storeId, JSON.stringify(order), untilRestart(onAnswer));
  }

  protected override _Submit(paid: StorePurchase, order: OrderInfo, answer: VerdictHandler): void {
    g_game.net.pay_mgr.SendIOSPurchaseToVerifyServer(paid, order, (_data, failure) =>
      answer(judgeReceipt(failure)),
    );
  }

  /** Older shells identify the purchase by its product. */
  protected override _Consume({ name, payload }: StorePurchase): void {
    if (this._driver) this._driver.Consume(payload);
    else shell.native?.ConsumeItem?.(name);
  }
}

/**
 * The native call wins over the web shell. Undefined selects the older route everywhere in the
 * helper.
 */
function chooseDriver(sheet: StoreSheet): IapV2Purchase | undefined {
  if (shell.native?.IapPurchaseProduct) return new IapV2PurchaseNative(sheet);
  return GameChannel.IsHtml5Plus() ? new IapV2PurchaseWebShell(sheet) : undefined;
}

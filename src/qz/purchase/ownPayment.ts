import { ESdkPayway } from "../../game/GameEnum";
import { g_game, TR } from "../../game/globals";
import { type ServiceData, textOf } from "../../net/serviceReply";
import { shell } from "../../shell";
import { parseJsonObject } from "../../utils/common_func";
import type { CPurchaseProduct } from "../data/shop/CPurchaseProduct";
import { holdOffer, MAIL_DELAY_MS, releaseOffer } from "./keptPayments";
import type { OrderedPurchase } from "./Purchase";
import { objectsOf } from "./storeReplies";

/** Called at the end, without a problem if the user has paid or has cancelled. */
type Ending = (problem?: string) => void;

const PAYWAY_OPEN = 1;

enum EWechatResult {
  Cancelled = -2,
  Unsupported = -1,
  Paid = 0,
}

/** Has the account service create an order, which the user pays in the WeChat app. */
export function payByOwnOrder({ product, order_88_data }: OrderedPurchase, end: Ending): void {
  const { pay_mgr } = g_game.net;
  pay_mgr.BuildSdkOrder(
    order_88_data.orderid,
    product.id,
    product.GetPriceYuan(),
    (order, failure) => {
      if (failure) end(`_OnBuildSdkOrderResp : ${failure.msg}`);
      else choosePayway(product, order, end);
    },
  );
}

function choosePayway(product: CPurchaseProduct, order: ServiceData, end: Ending): void {
  const way = objectsOf(order.paywaystatus).find((it) => Number(it.payway) === ESdkPayway.WeChat);
  if (!way || Number(way.isopen) !== PAYWAY_OPEN) {
    end(way ? textOf(way.desc) : TR("problem_pay_way"));
    return;
  }
  g_game.net.pay_mgr.PaySdkOrder(textOf(order.orderid), ESdkPayway.WeChat, (payment, failure) => {
    if (failure) end(`_OnPaySdkOrderResp : ${failure.msg}`);
    else openWechat(product, payment, end);
  });
}

function openWechat(product: CPurchaseProduct, payment: ServiceData, end: Ending): void {
  if (!shell.native?.PayOnWechat) {
    end(TR("problem_pay_unavailable"));
    return;
  }
  holdOffer(product.product_id);
  // The service packs two values into one text. The shell expects them split like this.
  const packed = textOf(payment.param2);
  shell.native.PayOnWechat(
    textOf(payment.appid),
    textOf(payment.partner),
    packed.split("@")[0],
    textOf(payment.param1),
    packed.split("(").at(1),
    "Sign=WXPay",
    textOf(payment.signdata),
    "",
    (text) => end(settle(product.product_id, text)),
  );
}

/** Notes whether the user may have paid, and returns the problem, if there is one. */
function settle(storeId: string, text: string | undefined): string | undefined {
  if (!text) {
    releaseOffer(storeId);
    return TR("problem_pay_no_wechat");
  }
  const result = parseJsonObject(text);
  if (!result) return TR("recharge_unreadable_reply");
  switch (result.errcode) {
    case EWechatResult.Paid:
      holdOffer(storeId, MAIL_DELAY_MS);
      return undefined;
    case EWechatResult.Cancelled:
      releaseOffer(storeId);
      return undefined;
    case EWechatResult.Unsupported:
      releaseOffer(storeId);
      return TR("problem_pay_package");
    default:
      return TR("problem_pay_unknown", textOf(result.errcode));
  }
}

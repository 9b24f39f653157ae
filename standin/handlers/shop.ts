/*
 * Lists the products and carries a purchase from order to confirmation. Recharge places an order
 * and returns its id with the club's id; ClientOrderNotice later brings both back with the
 * platform's order id and has them checked against the stored order.
 */
import { allRows } from "../../content/tables/lib/allRows";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { duePayments, orderAtPlatform, placeOrder, termsOf } from "../shop/orders";
import type { ClubMoment } from "../world/state";

function products(at: ClubMoment) {
  const LimitProductArray = allRows.recharge.map((row) => {
    // Terms are worked out per club and row, so the list is rebuilt for each request.
    const { basic, bonus, bought } = termsOf(at, row);
    return {
      Id: row.ID,
      ProductId: row.ProductID,
      MoneyType: row.RechargeType,
      BasicMoney: basic,
      GivingMoney: bonus,
      BuyTimes: bought,
    };
  });
  return { LimitProductArray };
}

/** The game server's part in a purchase. */
export const shop: Feature = {
  login: products,
  due: duePayments,
  commands: {
    [Command.LimitProducts]: (_, at) => products(at),

    [Command.Recharge]: ({ ProductId, Param1 }, at) => ({
      OrderId: placeOrder(at, ProductId, Param1).id,
      CallbackInfo: at.club.id,
    }),

    [Command.ClientOrderNotice]: ({ OrderId, CallbackInfo, OutOrderId }, at) => {
      const order = orderAtPlatform(at, OutOrderId);
      // Order id, owner and callback must all agree. The handler then just echoes the id and
      // credits nothing itself.
      if (order.id !== OrderId || order.clubId !== at.club.id || CallbackInfo !== at.club.id) {
        refuse(SERVER_FAILURE, "another order");
      }
      return { OrderId };
    },
  },
};

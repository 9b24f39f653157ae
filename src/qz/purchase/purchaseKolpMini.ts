/*
 * Pays with coins held at the host platform. The gate first asks the server for the balance and
 * compares it with the price in coins. If it suffices, the user's answer to a question decides
 * whether the sale goes on; if not, the sale ends and he is offered the coin page. Once an order
 * exists, the server is told to deduct the coins for it, and only a failure is reported here.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import type { NetClientKolp } from "../../net/NetClientLoginKolp";
import { shell } from "../../shell";
import { env } from "../../utils/env";
import { kolpCoinsOf } from "./money";
import type { GateAnswer, OrderedPurchase, Purchase } from "./Purchase";
import { RechargeHelper } from "./RechargeHelper";
import { showProblem, showUnreadableReply } from "./storeReplies";

const COIN_PAGE = "kolptiyu://mykolpcoin";

/** Pays with the coins that the user holds at the host platform, once he has agreed. */
export class KolpMiniRechargeHelper extends RechargeHelper {
  constructor(private readonly _login: NetClientKolp) {
    super();
  }

  protected override _StartRechargeImp(record: Purchase, done: GateAnswer): void {
    g_game.net.pay_mgr.QueryVirualCoin(this._login.GetEuid(), (data, failure) => {
      const balance = Number(data.balance);
      const price = kolpCoinsOf(record.product.GetPriceFen());
      // A missing balance becomes NaN, and `NaN >= price` is false, so it can't pass as enough.
      // The branches below then tell it from a balance that is merely too low.
      if (!failure && balance >= price) {
        this._Confirm(record, done);
        return;
      }
      // Ends the sale before any message. Buying coins doesn't resume it, so the user has to start
      // again.
      done(false);
      if (failure) showProblem(`_OnQueryVirualCoinResp : ${failure.msg}`);
      else if (Number.isNaN(balance)) showUnreadableReply();
      else offerCoinPage(balance, price);
    });
  }

  protected override _OpenPayOrder3rd({ order_88_data }: OrderedPurchase): void {
    const [euid, ecid] = [this._login.GetEuid(), this._login.GetEcid()];
    g_game.net.pay_mgr.PayVirualCoin(euid, order_88_data.orderid, ecid, (_data, failure) => {
      if (failure) showProblem(`_OnPayVirualCoinResp : ${failure.msg}`);
    });
  }

  private _Confirm(record: Purchase, done: GateAnswer): void {
    const { product } = record;
    const question = TR("rechage_tip", product.GetPriceLocalString(), TR(product.name_key));
    // The mask goes first, so that it doesn't cover the question while the sale waits for an
    // answer.
    g_game.waitting_mask.CloseMask(record.mask_id);
    Application.MessageBoxOkCancel(
      "",
      question,
      undefined,
      undefined,
      () => done(true),
      () => done(false),
    );
  }
}

function offerCoinPage(balance: number, price: number): void {
  const text = TR("rechage_kolp_tip", balance, price);
  Application.MessageBoxOkCancel("", text, TR("recharge_go_to"), undefined, () =>
    shell.page.navigate(`${COIN_PAGE}?appid=${encodeURIComponent(env.kolpAppId)}`),
  );
}

import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import type { NetClientKolp } from "../../net/NetClientLoginKolp";
import { isUnanswered } from "../../net/serviceReply";
import { shell } from "../../shell";
import { env } from "../../utils/env";
import type { PayHandler } from "../QPayManager";
import {
  ClaimingRechargeHelper,
  type OrderedPending,
  type Verdict,
} from "./ClaimingRechargeHelper";
import { kolpCoinsOf } from "./money";
import type { GateAnswer, OrderedPurchase, Purchase } from "./Purchase";
import { isCounted, keepPurchase, type PendingPurchase } from "./pendingPurchases";
import { EReceiptVerdict, orderProblem, showProblem, showUnreadableReply } from "./storeReplies";

const COIN_PAGE = "kolptiyu://mykolpcoin";
const PAYMENT = "_OnPayVirualCoinResp";

/** Pays with the coins that the player holds at the host platform, once he has agreed. */
export class KolpMiniRechargeHelper extends ClaimingRechargeHelper {
  constructor(private readonly _login: NetClientKolp) {
    super();
  }

  protected override _StartRechargeImp(record: Purchase, done: GateAnswer): void {
    g_game.net.pay_mgr.QueryVirualCoin(this._login.GetEuid(), (data, failure) => {
      const balance = Number(data.balance);
      const price = kolpCoinsOf(record.product.GetPriceFen());
      if (!failure && balance >= price) {
        this._Confirm(record, done);
        return;
      }
      done(false);
      if (failure) showProblem(orderProblem("_OnQueryVirualCoinResp", failure));
      else if (Number.isNaN(balance)) showUnreadableReply();
      else offerCoinPage(balance, price);
    });
  }

  protected _OpenPayOrder3rd(record: OrderedPurchase): void {
    const purchase = keepPurchase({ ...this._WithOrder(record), isPaid: true });
    this._ClaimBehindMask(purchase, PAYMENT, () => {});
  }

  /**
   * Only this club's orders of the last day can be claimed: the claim spends the player's coins,
   * and his consent lasts no longer.
   */
  protected override _IsClaimable(purchase: PendingPurchase): boolean {
    return purchase.roleid === g_game.mgr_role_info.role_id && isCounted(purchase);
  }

  /** Pays for the order. A retry is safe, as the platform takes the coins for it only once. */
  protected _Submit({ order }: OrderedPending, answer: Verdict): void {
    const onReply: PayHandler = (_data, failure) => {
      if (!failure) answer(EReceiptVerdict.Accepted);
      else if (isUnanswered(failure)) answer(EReceiptVerdict.Undecided);
      else answer(EReceiptVerdict.Rejected, `${PAYMENT} : ${failure.msg}`);
    };
    const [euid, ecid] = [this._login.GetEuid(), this._login.GetEcid()];
    g_game.net.pay_mgr.PayVirualCoin(euid, order.callbackinfo, ecid, onReply, false);
  }

  private _Confirm(record: Purchase, done: GateAnswer): void {
    const { product } = record;
    const question = TR("rechage_tip", product.GetPriceLocalString(), TR(product.name_key));
    const goOn = () => {
      record.mask_id = g_game.waitting_mask.OpenMask("_OnQueryVirualCoinResp");
      done(true);
    };
    this._Uncover(record);
    Application.MessageBoxOkCancel("", question, undefined, undefined, goOn, () => done(false));
  }
}

function offerCoinPage(balance: number, price: number): void {
  const text = TR("rechage_kolp_tip", balance, price);
  Application.MessageBoxOkCancel("", text, TR("recharge_go_to"), undefined, () =>
    shell.page.navigate(`${COIN_PAGE}?appid=${encodeURIComponent(env.kolpAppId)}`),
  );
}

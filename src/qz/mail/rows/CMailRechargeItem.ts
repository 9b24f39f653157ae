/*
 * Describes purchases, the inviter's share and refunds. The text of a purchase depends on the type
 * of the product bought, which purchaseText finds in the recharge table, while a refund brings its
 * own language keys. Only the inviter's share registers a button action; the other two call
 * _SetExecuteState.
 */
import { g_game, TR } from "../../../game/globals";
import { literal } from "../../../utils/literal";
import type { CMail } from "../../data/mail/CMail";
import { EMailsBoxPlayerPosition } from "../../data/mail/new_recharge_mail_tip_type_fun";
import { ENewsType, ERechargeType } from "../../QGameEnum";
import { CMailBaseItem } from "../CMailBaseItem";

/**
 * The ids of the new-club gifts that include a player. The mail for any other new-club gift lists
 * only diamonds and gold.
 */
const PLAYER_GIFT_IDS = [31, 32, 33, 34];
/**
 * Maps a refund's type number to the text for its currency: type 2 with 500 is worded as 500
 * diamonds.
 */
const REFUNDED = new Map([
  [1, { textKey: "common_get_money" }],
  [2, { textKey: "common_get_diamond" }],
]);

/** Purchases, refunds, and the inviter's share in the purchases of an invited club. */
export class CMailRechargeItem extends CMailBaseItem {
  protected override _CommonInit(): void {
    this._RegFun(ENewsType.RechargeSucceed, this._ShowPurchase);
    this._RegFun(ENewsType.InvitionBonus, this._ShowInviterShare, this._ExecuteMail);
    this._RegFun(ENewsType.Refund, this._ShowRefund);
    this._SetBonusState();
  }

  private _ShowPurchase(): void {
    this._rlb_name.text = TR("recharge_success_email_title");
    this._SetDesc(purchaseText(this._mail));
    this._SetExecuteState();
  }

  private _ShowInviterShare(): void {
    const [, , diamond] = this._mail.Numbers();
    this._rlb_name.text = TR("Friends_invitation_mail_title");
    this._SetDesc(TR("Friends_invitation_mail_inviter", diamond));
  }

  private _ShowRefund(): void {
    const { mgr_recharge, tools } = g_game;
    const [type, val, time_stamp] = this._mail.Numbers();
    // The first two strings are language keys, the last two the order and the product.
    const [text_key, title_key, game_order_id, product_id] = [0, 1, 2, 3].map(
      (index) => this._mail.GetSTR(index) ?? "",
    );
    // A product that can't be found shows "?" as its price, so the refund is still reported.
    const price = mgr_recharge.GetProductByStoreId(product_id)?.GetPriceLocalString() ?? "?";
    const amount = TR(REFUNDED.get(type)?.textKey ?? "", tools.FormatNumber(val));
    const time = tools.ConvertTimeDesc(time_stamp);
    this._rlb_name.text = TR(title_key);
    this._SetDesc(TR(text_key, time, literal(price), literal(game_order_id), amount));
    this._SetExecuteState();
  }
}

function purchaseText(mail: CMail): string {
  // Matches on the product id, not the row id. With no match, row is undefined and the switch ends
  // in its default, an empty text.
  const row = g_game.zdb.recharge.rows.find(({ ProductID }) => ProductID === mail.GetSTR(0));
  const [money, diamond, player_position] = mail.Numbers();
  const [goldText, diamondText] = [money, diamond].map(g_game.tools.FormatNumber);
  const isWaiting = player_position === EMailsBoxPlayerPosition.InRookieForSign;
  switch (row?.RechargeType) {
    case ERechargeType.Gold:
    case ERechargeType.Diamond:
    case ERechargeType.Exchange:
      // Only one currency is named, and diamonds win: 50 diamonds with 1000 gold mentions just the
      // diamonds.
      return diamond > 0
        ? TR("recharge_success_email_diamond_details", diamondText)
        : TR("recharge_success_email_money_details", goldText);
    case ERechargeType.TrainingCount:
    case ERechargeType.SUPPORTER: {
      // The second number, read above as diamonds, is a count of days for these types.
      const [, day_of_supporter] = mail.Numbers();
      return TR("exchange_gold_success_tips2", day_of_supporter);
    }
    case ERechargeType.FUND:
      return TR("Activity_growth_funds_mail", diamond);
    case ERechargeType.NoviceGift:
      // Gift 30 would list its amounts, while gift 31 takes one of the player texts below.
      if (!PLAYER_GIFT_IDS.includes(row.ID))
        return TR("recharge_diamond_first_recharge_email", diamondText, goldText);
      // A player still waiting to be signed gets a different text from one already placed.
      return TR(isWaiting ? "news_novice_pack_succeed1" : "news_novice_pack_succeed");
    case ERechargeType.SEASONAL_OUTSTANDING_PLAYER:
    case ERechargeType.SEASONAL_POTENTIAL_PLAYER:
      return TR(isWaiting ? "news_semester_pack_succeed1" : "news_semester_pack_succeed");
    default:
      return "";
  }
}

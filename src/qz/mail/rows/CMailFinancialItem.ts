/*
 * Reports bookings, luxury tax and arena upgrades. Bookings and upgrades only fill the row,
 * whereas the two tax methods also return a longer explanation, which becomes the argument of
 * explainTax when the button is used.
 */
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { EBonusType, ENewsType } from "../../QGameEnum";
import { CMailBaseItem } from "../CMailBaseItem";

/** The club's income and expenses, and the completion of an arena upgrade. */
export class CMailFinancialItem extends CMailBaseItem {
  protected override _CommonInit(): void {
    this._RegFun(ENewsType.Financial_Arena_Upgrade_Complete, this._ShowArena);
    this._RegFun(ENewsType.Financial_Luxury_Tax, this._ShowTaxShare, explainTax);
    this._RegFun(ENewsType.Financial_Luxury_Tax_Spend, this._ShowTaxBill, explainTax);
    // Tickets and wages differ only in their keys, so both go through _ShowBooking.
    this._RegFun(ENewsType.Financial_Tickets, () =>
      this._ShowBooking({ titleKey: "Arenatickey_sales", textKey: "email_tickets" }),
    );
    this._RegFun(ENewsType.Financial_Wages, () =>
      this._ShowBooking({ titleKey: "email_wages_title", textKey: "email_wages" }),
    );
  }

  private _ShowArena(): void {
    this._rlb_name.text = TR("news_areacomplete_title");
    this._SetDesc(TR("news_areacomplete"));
    this._SetExecuteState();
  }

  private _ShowBooking({ titleKey, textKey }: { titleKey: string; textKey: string }): void {
    const [amount] = this._mail.Numbers();
    this._rlb_name.text = TR(titleKey);
    this._SetDesc(TR(textKey, g_game.tools.FormatNumber(amount)), EBonusType.Gold);
    this._SetExecuteState();
  }

  /** Returns the explanation that the button opens. */
  private _ShowTaxShare(): string {
    // Total, number of clubs and share are read in that order; the row shows only the share, the
    // explanation all three.
    const [tex_total, tex_team_count, tex_avg] = this._mail.Numbers();
    const tex_team = this._Text(0);
    const [total, share] = [tex_total, tex_avg].map(g_game.tools.FormatNumber);
    this._ShowTax(TR("Luxurytax_income_content", share));
    return TR("Luxurytax_income_tip", total, tex_team_count, share, tex_team);
  }

  /** Returns the explanation that the button opens. */
  private _ShowTaxBill(): string {
    const { FormatNumber } = g_game.tools;
    const [salary_avg, salary_level, salary_my, tex_precent, tex] = this._mail.Numbers();
    // The threshold is the higher of the two salary figures times the rate. With 90, 100 and a
    // rate of 1.2 it is 120, so a club paying 150 is 30 above it.
    const start =
      Math.max(salary_avg, salary_level) * g_game.mgr_finance.GetLuxuryRateStartPrecent();
    this._ShowTax(TR("Luxurytax_spending_content", FormatNumber(tex)));
    // Equal figures take the second key. The percentage is printed as it is stored, without
    // scaling: 12.5 becomes "12.50%".
    return TR(
      salary_avg > salary_level ? "Luxurytax_spending_tip" : "Luxurytax_spending_tip1",
      ...[salary_avg, salary_level, start, salary_my - start].map(FormatNumber),
      `${tex_precent.toFixed(2)}%`,
      FormatNumber(tex),
    );
  }

  /**
   * Unlike the bookings, tax rows do not call _SetExecuteState, since their button has an
   * explanation to open.
   */
  private _ShowTax(text: string): void {
    this._rlb_name.text = TR("Luxurytax_title");
    this._SetDesc(text, EBonusType.Gold);
    this._btn_fun.label = TR("Notice_read_more");
  }
}

function explainTax(explanation: string): void {
  Application.MessageBoxOk(TR("Luxurytax_title"), explanation);
}

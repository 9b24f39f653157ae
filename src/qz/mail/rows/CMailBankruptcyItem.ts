/*
 * Builds the title and text of a bankruptcy mail from its sub type and sends the finished label
 * texts to a message box when the button is used. The sub type chooses both the language keys and
 * the argument list, which argumentsOf fills from the mail's numbers and from game parameters.
 */
import { g_game, type TextArgument, TR, TRArray } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import type { CMail } from "../../data/mail/CMail";
import { ENewsType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CMailBaseItem } from "../CMailBaseItem";

const TENTHS = 10;

/**
 * Warnings and news about the club's debts, up to bankruptcy. Their texts are long, so the button
 * opens them in full.
 */
export class CMailBankruptcyItem extends CMailBaseItem {
  protected override _CommonInit(): void {
    // Registers the sub type this mail happens to have, so one pair of handlers serves them all.
    this._RegFun(this._mail.mail_sub_type, this._ShowWarning, this._OpenWarning);
    this._rlb_name.text = TR("news_system_bankruptcy_title");
    this._btn_fun.label = TR("Notice_read_more");
  }

  private _ShowWarning(): void {
    const args = argumentsOf(this._mail);
    // Only a sub type without a list stops here and keeps the general title. The empty list of
    // Bankruptcy_4 is truthy, so its text is still shown.
    if (!args) return;
    // Bankruptcy_1 gives 1, and the result ends both keys. The enum members must therefore stay
    // consecutive.
    const step = this._mail.mail_sub_type - ENewsType.Bankruptcy_1 + 1;
    this._rlb_name.text = TR(`news_system_bankruptcy_message_title${step}`);
    this._SetDesc(TRArray(`news_system_bankruptcy_message${step}`, args));
  }

  private _OpenWarning(): void {
    g_game.message.Send(
      EGameEvent.MessageboxBulletinOpen,
      this._rlb_name.text,
      this._rlb_text.text,
    );
  }
}

function argumentsOf(mail: CMail): TextArgument[] | undefined {
  const { FormatNumber } = g_game.tools;
  const [bankruptcy_day, sell_diamonds_number, money_number_by_sell_diamonds] = mail.Numbers();
  const debt = FormatNumber(g_game.GetParamVal(EParameter.BankruptcyDebt));
  // The parameter counts tenths: 25 becomes 2.5.
  const interest = g_game.GetParamVal(EParameter.BankruptcyTenths) / TENTHS;
  const graceDays = g_game.GetParamVal(EParameter.BankruptcyFigure2);
  const playersSold = g_game.GetParamVal(EParameter.BankruptcyWarningFigure);
  const fundsAfterwards = FormatNumber(g_game.GetParamVal(EParameter.BankruptcyFigure6));
  const diamondSale = [sell_diamonds_number, money_number_by_sell_diamonds].map(FormatNumber);
  // The order within each list is the order in which the text of that step receives its arguments.
  const bySubType: Partial<Record<ENewsType, TextArgument[]>> = {
    [ENewsType.Bankruptcy_1]: [interest, debt],
    [ENewsType.Bankruptcy_2]: [debt, bankruptcy_day, interest, graceDays, playersSold],
    [ENewsType.Bankruptcy_3]: [debt, bankruptcy_day, ...diamondSale],
    [ENewsType.Bankruptcy_4]: [],
    [ENewsType.Bankruptcy_5]: [debt, graceDays],
    [ENewsType.Bankruptcy_6]: [fundsAfterwards, bankruptcy_day],
  };
  return bySubType[mail.mail_sub_type];
}

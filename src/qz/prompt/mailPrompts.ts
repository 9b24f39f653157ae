import { g_game } from "../../game/globals";
import { remind } from "../data/prompt/reminders";
import { EMailTabType, ERemind } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { Prompt } from "./Prompt";

/** The red dot on the home screen's mail entry. It stands for all tabs of the mail window. */
export class PromptMail extends Prompt {
  Init(): void {
    this._Reg(EGameEvent.MailItemClick, EGameEvent.ClickMainSwitch, EGameEvent.MailBoxRefresh);
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    return remind(ERemind.NewNews, g_game.mgr_mail_box.IsShowPromptByMailTabType());
  }
}

/** The red dot on one tab of the mail window. The window updates its dots whenever it opens. */
export abstract class PromptMailTab extends PromptMail {
  protected abstract readonly _type: EMailTabType;

  override Init(): void {
    this._Reg(EGameEvent.MailItemClick);
  }

  UpdateVisiable(): void {
    this._UpdateVisible();
  }

  protected override _CheckVisible(): boolean {
    return g_game.mgr_mail_box.IsShowPromptByMailTabType(this._type);
  }
}

export class PromptLeagueMailBox extends PromptMailTab {
  protected readonly _type = EMailTabType.LeagueMails;
}

export class PromptTransferMailBox extends PromptMailTab {
  protected readonly _type = EMailTabType.TransferMails;
}

export class PromptSystemMailBox extends PromptMailTab {
  protected readonly _type = EMailTabType.SystemMails;
}

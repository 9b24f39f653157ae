/*
 * Remembers which reminders are raised and gives out the first of them together with the function
 * that leads to its screen. Updates come one reminder at a time, and a raised one stays until
 * another update lowers it.
 */
import { g_game } from "../../game/globals";
import { EMailTabType, EMarketTab, ERemind, ETrainingTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";

export interface RemindInfo {
  readonly id: ERemind;
  is_show: boolean;
  goto_fun(): void;
}

/**
 * The position in this array is sent to the mail window as the tab to open, so the order has to
 * match that window's tabs.
 */
const MAIL_TABS = [EMailTabType.LeagueMails, EMailTabType.TransferMails, EMailTabType.SystemMails];

/** The reminders and where each leads, the most pressing first. */
const DESTINATIONS: readonly [ERemind, () => void][] = [
  [ERemind.NewFriend, () => g_game.message.Send(EGameEvent.FriendOpen)],
  [ERemind.NewNews, openUnreadMail],
  [ERemind.NewTraining, openFreeTraining],
  [ERemind.NewFriendlyMatch, () => g_game.message.Send(EGameEvent.MyScheduleOpen)],
  [ERemind.NewDraft, () => g_game.message.Send(EGameEvent.MarketOpen, EMarketTab.Draft)],
  [ERemind.NewGuessing, () => g_game.message.Send(EGameEvent.ActivityBetOpen)],
  [
    ERemind.NewTransferMarketTraining,
    () => g_game.message.Send(EGameEvent.MarketOpen, EMarketTab.Campus),
  ],
];

/** Which reminders the red dots have raised, and where each leads. */
export class MainRemindTip {
  private readonly _kinds: RemindInfo[] = DESTINATIONS.map(([id, goto_fun]) => ({
    id,
    is_show: false,
    goto_fun,
  }));

  UpdateRemindInfo({ id, is_show }: Pick<RemindInfo, "id" | "is_show">): void {
    const kind = this._kinds.find((it) => it.id === id);
    // A reminder that isn't in `DESTINATIONS` is ignored, as there is nowhere to lead the user.
    if (kind) kind.is_show = is_show;
  }

  /**
   * If `NewDraft` and `NewNews` are both raised, this gives `NewNews`, whichever came first.
   * `NewDraft` follows once `NewNews` is lowered.
   */
  GetFristRemindInfo(): RemindInfo | undefined {
    return this._kinds.find((kind) => kind.is_show);
  }
}

function openFreeTraining(): void {
  // The periodization tab opens only if the first check fails and the second succeeds. If neither
  // succeeds, the usual tab opens.
  const isCycle = !g_game.prompt_func.CheckUsuslly() && g_game.prompt_func.CheckVideo();
  const tab = isCycle ? ETrainingTab.PeriodizationTraining : ETrainingTab.UsuallyTraining;
  g_game.message.Send(EGameEvent.TrainingOpen, tab);
}

function openUnreadMail(): void {
  const unread = MAIL_TABS.findIndex((tab) => g_game.mgr_mail_box.IsShowPromptByMailTabType(tab));
  // Without unread mail `findIndex` gives -1, which `Math.max` turns into 0, the first tab.
  g_game.message.Send(EGameEvent.MailMainOpen, Math.max(0, unread));
}

import { g_game } from "../../game/globals";
import { EGameEvent } from "../QGameEvent";
import { isCompetitionUnseen, isFriendlyOpen } from "./competitionPrompts";
import { Prompt } from "./Prompt";
import { isUnionDue } from "./socialPrompts";

/**
 * The red dot on the button that unfolds more entries of the home screen. It shows when any of
 * these entries needs attention.
 */
export class PromptExtension extends Prompt {
  Init(): void {
    this._Reg(
      EGameEvent.FriendMessageRefresh,
      EGameEvent.FriendClose,
      EGameEvent.FriendRefresh,
      EGameEvent.MatchEventCenterClose,
      EGameEvent.MailItemClick,
      EGameEvent.MailBoxRefresh,
      EGameEvent.FriendMatchRefresh,
      EGameEvent.MyScheduleClose,
      EGameEvent.UnionDetailClose,
      EGameEvent.UnionListClose,
      EGameEvent.UnionApplicantListRefresh,
      EGameEvent.TaskFinishChllengeChapter,
    );
    this._UpdateVisible();
  }

  /**
   * Rechecks the dot without sending `ClickMainSwitch`, which a guide would take for a tap. The
   * entries' own dots follow `DataRefreshed` themselves.
   */
  override FollowNews(): void {
    this._RegMsg(EGameEvent.DataRefreshed, () => {
      if (this._ctrl) this._ctrl.visible = isAnyEntryDue();
    });
  }

  protected _CheckVisible(): boolean {
    // The entries' own dots update on this event.
    g_game.message.Send(EGameEvent.ClickMainSwitch);
    return isAnyEntryDue();
  }
}

function isAnyEntryDue(): boolean {
  return (
    !g_game.mgr_friend.is_all_read ||
    g_game.mgr_mail_box.IsShowPromptByMailTabType() ||
    isCompetitionUnseen() ||
    isUnionDue() ||
    isFriendlyOpen()
  );
}

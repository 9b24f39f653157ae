/*
 * Decides when the red dots for the union, its applicants and friends show. Each prompt registers
 * for events and works out its answer afresh in `_CheckVisible` from what the managers currently
 * hold. The union and friends prompts also run a timer, whose callbacks prompt the managers and
 * leave the dot itself alone.
 */
import { g_game } from "../../game/globals";
import { remind } from "../data/prompt/reminders";
import { ERemind, EUnlockFunction } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { Prompt } from "./Prompt";

const UNION_POLL_SECONDS = 300;
const MESSAGE_POLL_SECONDS = 180;

/** The red dot on the home screen's union entry. */
export class PromptUnion extends Prompt {
  Init(): void {
    this._Reg(
      EGameEvent.ClickMainSwitch,
      EGameEvent.TaskFinishChllengeChapter,
      EGameEvent.UnionApplicantListRefresh,
    );
    this._RegMsg(EGameEvent.UnionDetailOpen, this.UpdateUnionOpenTimeInToday);
    this._RegMsg(EGameEvent.UnionListOpen, this.UpdateUnionOpenTimeInToday);
    this._SynDayPass(this._UpdateVisible);
    this._SynTimeInternal(this._FetchUnion, UNION_POLL_SECONDS);
    this._UpdateVisible();
  }

  UpdateUnionOpenTimeInToday(): void {
    // Saved before the update, so that the check already takes this visit into account.
    g_game.prompt_func.SaveUnionOpenTimeAtNow();
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    return isUnionDue();
  }

  private _FetchUnion(): void {
    // Only marks the union manager's data as old. The dot isn't checked here, but on events such
    // as `UnionApplicantListRefresh`.
    g_game.mgr_schedule.moments.MarkOld(g_game.mgr_union);
  }
}

/** The red dot on the union screen's button for applicants. */
export class PromptUnionApply extends Prompt {
  Init(): void {
    this._Reg(EGameEvent.UnionApplicantListRefresh);
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    return g_game.mgr_union.HasUnprocessedApplicationsInSelfUnion();
  }
}

/**
 * The red dot on the home screen's friends entry. Its first update comes from `PromptExtension`,
 * which is created later and sends `ClickMainSwitch`.
 */
export class PromptFriend extends Prompt {
  Init(): void {
    this._Reg(
      EGameEvent.ClickMainSwitch,
      EGameEvent.FriendMessageRefresh,
      EGameEvent.FriendClose,
      EGameEvent.FriendRefresh,
    );
    this._SynTimeInternal(this._FetchMessages, MESSAGE_POLL_SECONDS);
  }

  protected _CheckVisible(): boolean {
    // The unread state goes through `remind`, so the dot shows what that returns, not the raw
    // flag.
    return remind(ERemind.NewFriend, !g_game.mgr_friend.is_all_read);
  }

  private _FetchMessages(): void {
    g_game.mgr_friend.SynMyFriendMessage();
  }
}

export function isUnionDue(): boolean {
  // While the union is locked, the first check fails and `CheckUnionMainShow` isn't called.
  return (
    g_game.mgr_role_info.IsUnlocked(EUnlockFunction.Union) &&
    g_game.prompt_func.CheckUnionMainShow()
  );
}

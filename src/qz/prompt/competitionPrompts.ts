/*
 * Decides when the entries to competitions, schedule and challenges carry a red dot. Each
 * competition has a dot that saves a mark when its screen opens and tests the condition again when
 * it closes. The home screen's dots save nothing and only read the combined conditions at the end,
 * which `PromptExtension` uses too. Those conditions ask first whether the function is unlocked,
 * so a locked entry stays unmarked.
 */
import { g_game } from "../../game/globals";
import type { GameEventId } from "../../game/manager/EventManager";
import { hasNationalGroups, hasPostSeason } from "../data/prompt/PromptFunc";
import { EUnlockFunction } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { Prompt } from "./Prompt";

/**
 * Marks a competition's entry once a season: from a certain stage of the competition, such as the
 * play-offs, until the user opens its screen.
 */
abstract class PromptCompetition extends Prompt {
  protected abstract readonly _open: GameEventId;
  protected abstract readonly _close: GameEventId;

  /**
   * Saves that the user has seen the competition, but only if the stage to announce has been
   * reached. Runs at each opening of the screen, also when the dot is hidden.
   */
  protected abstract _MarkSeen(): void;

  Init(): void {
    this._Reg(this._close);
    this._RegMsg(this._open, this._OnOpen);
    this._UpdateVisible();
  }

  private _OnOpen(): void {
    // The mark has to be saved before the update, which reads it again.
    this._MarkSeen();
    this._UpdateVisible();
  }
}

export class PromptLastMatch extends PromptCompetition {
  protected readonly _open = EGameEvent.MatchEventLeagueOpen;
  protected readonly _close = EGameEvent.MatchEventLeagueClose;

  protected _CheckVisible(): boolean {
    return g_game.prompt_func.CheckLastMatchPromptStatus();
  }

  protected _MarkSeen(): void {
    // A visit before the post-season must not save the mark. It would use up the season's only
    // notice before there is anything to announce.
    if (hasPostSeason()) g_game.prompt_func.SaveLastMatchPromptStatus();
  }
}

export class PromptCupMatch extends PromptCompetition {
  protected readonly _open = EGameEvent.MatchEventCupOpen;
  protected readonly _close = EGameEvent.MatchEventCupClose;

  protected _CheckVisible(): boolean {
    return g_game.prompt_func.CheckCupMatchPromptStatus();
  }

  protected _MarkSeen(): void {
    // The same rule for the cup: a visit while there is no cup match to show leaves the mark
    // unsaved.
    if (g_game.mgr_schedule.CheckCupMatchShow()) g_game.prompt_func.SaveCupMatchPromptStatus();
  }
}

export class PromptNationalCupMatch extends PromptCompetition {
  protected readonly _open = EGameEvent.MatchEventNationCupOpen;
  protected readonly _close = EGameEvent.MatchEventNationCupClose;

  protected _CheckVisible(): boolean {
    return g_game.prompt_func.CheckNationalCupMatchStatus();
  }

  protected _MarkSeen(): void {
    // Waits for the national groups, so that an early visit doesn't suppress the later dot.
    if (hasNationalGroups()) g_game.prompt_func.SaveNationalCupMatchStatus();
  }
}

/** The red dot on the home screen's entry to the competitions. */
export class PromptAllMatch extends Prompt {
  Init(): void {
    this._Reg(
      EGameEvent.MatchEventCenterClose,
      EGameEvent.ClickMainSwitch,
      EGameEvent.TaskFinishChllengeChapter,
    );
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    return isCompetitionUnseen();
  }
}

/** The red dot on the home screen's entry to the schedule. */
export class PromptSchedule extends Prompt {
  Init(): void {
    this._Reg(
      EGameEvent.FriendMatchRefresh,
      EGameEvent.MyScheduleClose,
      EGameEvent.ClickMainSwitch,
      EGameEvent.TaskFinishChllengeChapter,
    );
    this._UpdateVisible();
  }

  /**
   * Stricter than `isFriendlyOpen`, which `PromptExtension` uses as it is: here a national cup
   * match also keeps the dot hidden.
   */
  protected _CheckVisible(): boolean {
    return isFriendlyOpen() && !g_game.mgr_schedule.CheckNationalCupMatch();
  }
}

/** Marks the home screen's challenge tile while energy is full and no more can build up. */
export class PromptPVE extends Prompt {
  Init(): void {
    this._Reg(EGameEvent.ChallengeRefreshPhysical);
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    // Energy above the maximum counts as full too: 120 of 100 shows the dot, 99 of 100 doesn't.
    return g_game.mgr_chapter.GetCurAp() >= g_game.mgr_chapter.GetMaxAp();
  }
}

/**
 * True if at least one of the three competitions has something unseen. The single dots don't test
 * the unlocking themselves.
 */
export function isCompetitionUnseen(): boolean {
  const { prompt_func, mgr_role_info } = g_game;
  return (
    mgr_role_info.IsUnlocked(EUnlockFunction.MatchCentre) &&
    (prompt_func.CheckLastMatchPromptStatus() ||
      prompt_func.CheckCupMatchPromptStatus() ||
      prompt_func.CheckNationalCupMatchStatus())
  );
}

/**
 * Tells whether the schedule is unlocked and `CheckFriendlyNotSetMatch` reports a friendly still
 * to be set.
 */
export function isFriendlyOpen(): boolean {
  return (
    g_game.mgr_role_info.IsUnlocked(EUnlockFunction.Schedule) &&
    g_game.prompt_func.CheckFriendlyNotSetMatch()
  );
}

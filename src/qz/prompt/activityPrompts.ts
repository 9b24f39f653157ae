/*
 * Drives the red dots of the activity hub and of the button that leads to it. The dots share no
 * state of their own: they ask `prompt_func` whether something is unseen, and save there that the
 * user has opened it. A handler must save first and update afterwards, or the dot would be judged
 * by the old mark. The home screen's dot combines several of the conditions that the dots in the
 * hub test singly.
 */
import { g_game } from "../../game/globals";
import type { GameEventId } from "../../game/manager/EventManager";
import type { ActivityMark } from "../data/prompt/SeenMarks";
import { EGameEvent } from "../QGameEvent";
import { Prompt } from "./Prompt";

/** The red dot on the home screen's activity button. */
export class PromptActivity extends Prompt {
  Init(): void {
    // Marks saved by the dots inside the hub reach this dot when the hub closes, as it doesn't
    // listen to the opening of single offers.
    this._Reg(EGameEvent.ActivityMainOpen, EGameEvent.ActivityMainClose);
    this._RegMsg(EGameEvent.ActivityBetOpen, this._OnBetOpen);
    this._UpdateVisible();
  }

  /**
   * Notes that the user has opened betting. `PromptActivityBet` can't always do this, as it
   * exists only once the activity hub has been opened.
   */
  private _OnBetOpen(): void {
    g_game.prompt_func.SaveBetOpenTimeAtNow();
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    const { prompt_func, mgr_new_team_gift_bag, mgr_season_early_gift_bag } = g_game;
    // The two gifts count only while their gift bag is a legal activity. Otherwise an unseen mark
    // could light the button for an offer that isn't running.
    return (
      prompt_func.CheckBetActivityPromptStatus() ||
      prompt_func.CheckActivityStatus("growth_fund") ||
      (mgr_new_team_gift_bag.new_team_gift_bag.IsLegalActivity() &&
        prompt_func.CheckActivityStatus("novice_gift")) ||
      (mgr_season_early_gift_bag.season_early_gift_bag.IsLegalActivity() &&
        prompt_func.CheckActivityStatus("season_gift")) ||
      prompt_func.CheckSevenDayLogin()
    );
  }
}

/** Marks an offer's cell in the activity hub until the offer has been opened this season. */
export abstract class PromptActivityKeyed extends Prompt {
  /**
   * Subclasses set both fields in their initialisers, which run after the base constructor. They
   * can therefore be read from `Init` on, but not in a constructor.
   */
  protected abstract readonly _key: ActivityMark;
  protected abstract readonly _evt: GameEventId;

  Init(): void {
    this._UpdateVisible();
    this._RegMsg(this._evt, this._OnOpen);
  }

  protected _CheckVisible(): boolean {
    return g_game.prompt_func.CheckActivityStatus(this._key);
  }

  private _OnOpen(): void {
    g_game.prompt_func.SaveActivityStatus(this._key, true);
    this._UpdateVisible();
  }
}

export class PromptActivityNoviceGift extends PromptActivityKeyed {
  protected readonly _key = "novice_gift";
  protected readonly _evt = EGameEvent.ActivityNoviceGiftOpen;
}

export class PromptActivitySeasonGift extends PromptActivityKeyed {
  protected readonly _key = "season_gift";
  protected readonly _evt = EGameEvent.ActivitySeasonGiftOpen;
}

export class PromptActivityGrowthFund extends PromptActivityKeyed {
  protected readonly _key = "growth_fund";
  protected readonly _evt = EGameEvent.ActivityGrowthFundOpen;
}

/**
 * `PromptActivity` doesn't ask for this mark, so this offer alone doesn't light the home screen's
 * button.
 */
export class PromptActivitySupporter extends PromptActivityKeyed {
  protected readonly _key = "supporter";
  protected readonly _evt = EGameEvent.SupporterOpen;
}

/**
 * Has no handler for opening: the login data alone decides, and is tested again at each refresh.
 */
export class PromptActivitySevenDayLogin extends Prompt {
  Init(): void {
    this._Reg(EGameEvent.ActivityWeekLoginRefresh);
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    return g_game.prompt_func.CheckSevenDayLogin();
  }
}

export class PromptActivityBet extends Prompt {
  Init(): void {
    this._RegMsg(EGameEvent.ActivityBetOpen, this._OnOpen);
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    return g_game.prompt_func.CheckBetActivityPromptStatus();
  }

  /**
   * Saves the same time as `PromptActivity` does on this event, so it makes no difference which of
   * the two runs first.
   */
  private _OnOpen(): void {
    g_game.prompt_func.SaveBetOpenTimeAtNow();
    this._UpdateVisible();
  }
}

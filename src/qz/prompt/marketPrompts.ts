import { g_game } from "../../game/globals";
import { remind } from "../data/prompt/reminders";
import { EMarketTab, ERemind, EUnlockFunction } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { Prompt } from "./Prompt";

const RECHECK_SECONDS = 300;
/**
 * The id of the second rookie camp. A user who last picked this camp must already know the choice
 * of camps, and needs no red dot on it.
 */
const SECOND_CAMP = 2;

/**
 * The red dot on the market's camp tab. It announces waiting rookies until the user opens the
 * tab, and again from the next day.
 */
export class PromptCompus extends Prompt {
  Init(): void {
    this._Reg(EGameEvent.MarketOpen, EGameEvent.UIMarketCampSelectClose);
    this._RegMsg(EGameEvent.MarketTabChange, this._OnTabChange);
    this._SynDayPass(this._OnNewDay);
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    return this._AreRookiesWaiting() || g_game.prompt_func.CheckCampusUpStatus();
  }

  protected _AreRookiesWaiting(): boolean {
    const { prompt_func } = g_game;
    return !this.isHide && prompt_func.CheckMarketCompus() && prompt_func.CheckCompusTime();
  }

  private _OnTabChange(tab: EMarketTab): void {
    if (tab !== EMarketTab.Campus) return;
    const { prompt_func, mgr_market } = g_game;
    if (mgr_market.camps.GetLastTrainingCampus()?.GetID() === SECOND_CAMP)
      prompt_func.SaveCampusUpStatus();
    this.isHide = true;
    this._UpdateVisible();
  }

  private _OnNewDay(): void {
    this.isHide = false;
    this._UpdateVisible();
  }
}

/** The red dot on the market's draft tab. */
export class PromptDraft extends Prompt {
  Init(): void {
    this._Reg(EGameEvent.MarketOpen, EGameEvent.TaskStateChange);
    this._SynDayPass(this._UpdateVisible);
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    return isScoutingDue();
  }
}

/** The red dot on the home screen's market tile. */
export class PromptMarket extends PromptCompus {
  override Init(): void {
    this._Reg(EGameEvent.MarketClose, EGameEvent.TaskStateChange);
    this._SynTimeInternal(this._UpdateVisible, RECHECK_SECONDS);
    super.Init();
  }

  protected override _CheckVisible(): boolean {
    const rookies = remind(ERemind.NewTransferMarketTraining, this._AreRookiesWaiting());
    const scouting = remind(ERemind.NewDraft, isScoutingDue());
    return rookies || scouting || g_game.prompt_func.CheckCampusUpStatus();
  }
}

/** The red dot on the choice of camps. */
export class promptCampusUp extends Prompt {
  Init(): void {
    this._Reg(EGameEvent.MarketOpen, EGameEvent.MarketTabChange);
    this._RegMsg(EGameEvent.UIMarketCampSelectOpen, this._OnSeen);
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    return g_game.prompt_func.CheckCampusUpStatus();
  }

  private _OnSeen(): void {
    g_game.prompt_func.SaveCampusUpStatus();
    this._UpdateVisible();
  }
}

function isScoutingDue(): boolean {
  const { prompt_func, mgr_role_info } = g_game;
  return (
    mgr_role_info.IsUnlocked(EUnlockFunction.DraftTab) &&
    prompt_func.CheckDraftDay() &&
    prompt_func.CheckDraft()
  );
}

/*
 * Drives the red dots for finances: one on the home screen and those for arena and business inside
 * the window. The conditions come from `prompt_func`, and a refresh of the finances makes each dot
 * test its own again. `PromptFinance` builds on the arena dot and adds the business condition.
 */
import { g_game } from "../../game/globals";
import { EUnlockFunction, FinancialTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { Prompt } from "./Prompt";

/** The red dot on the finance window's arena tab. */
export class PromptArena extends Prompt {
  Init(): void {
    this._Reg(EGameEvent.TeamFinanceRefresh, EGameEvent.ActivityBetCrossDay);
    this._RegMsg(EGameEvent.TeamFinanceTabChange, this._OnTabChange);
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    return g_game.prompt_func.CheckArenaInToday();
  }

  private _OnTabChange(tab: FinancialTab): void {
    // The event reports a change to any tab, but only a look at the stadium counts as having seen
    // the arena.
    if (tab !== FinancialTab.Stadium) return;
    g_game.prompt_func.SaveArenaOpenTimeAtNow();
    this._UpdateVisible();
  }
}

/** The red dot on the home screen's finance button. */
export class PromptFinance extends PromptArena {
  override Init(): void {
    this._Reg(
      EGameEvent.TeamFinanceOpen,
      EGameEvent.TeamFinanceClose,
      EGameEvent.TaskCommercialActivities,
      EGameEvent.TaskFinishChllengeChapter,
    );
    // Comes last because it also makes the first update. It brings the arena's events and the tab
    // handler along.
    super.Init();
  }

  protected override _CheckVisible(): boolean {
    // While finance is locked, neither condition is tested.
    if (!g_game.mgr_role_info.IsUnlocked(EUnlockFunction.Finance)) return false;
    return super._CheckVisible() || g_game.prompt_func.CheckBusinessActivity();
  }
}

export class PromptBusiness extends Prompt {
  Init(): void {
    this._Reg(EGameEvent.TeamFinanceRefresh);
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    return g_game.prompt_func.CheckBusinessActivity();
  }
}

export class PromptArenaUpgrade extends Prompt {
  Init(): void {
    this._Reg(EGameEvent.TeamFinanceRefresh);
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    return g_game.prompt_func.CheckArena();
  }
}

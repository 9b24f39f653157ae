/*
 * Decides when two roster red dots show. Both depend on `CheckTeamManagerToday`, so once the
 * players tab has been seen, its prompt saves the time and sends an event that makes the home
 * screen's dot check again.
 */
import { g_game } from "../../game/globals";
import { EGameEvent } from "../QGameEvent";
import { Prompt } from "./Prompt";

/** The red dot on the home screen's roster button. */
export class PromptTeamManager extends Prompt {
  Init(): void {
    this._Reg(
      EGameEvent.TeamRosterOpen,
      EGameEvent.TaskStateChange,
      EGameEvent.TeamRosterButtonRefresh,
      EGameEvent.TeamRosterPlayerManageRefresh,
      EGameEvent.PromptRefreshPlayerManageOpenTime,
    );
    this._SynDayPass(this._UpdateVisible);
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    const { prompt_func, tools } = g_game;
    // During matching, only the second check can show the dot.
    return (
      (prompt_func.CheckTeamManager() && !tools.CheckIsMatching()) ||
      prompt_func.CheckTeamManagerToday()
    );
  }
}

/** The red dot on the roster window's players tab. */
export class PromptBasicMedal extends Prompt {
  Init(): void {
    this._Reg(EGameEvent.TeamRosterOpen);
    this._RegMsg(EGameEvent.TeamRosterPlayerManageRefresh, this._OnSeen);
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    return g_game.prompt_func.CheckTeamManagerToday();
  }

  private _OnSeen(): void {
    g_game.prompt_func.SaveTeamManageOpenTimeAtNow();
    this._UpdateVisible();
    // The home dot also listens to `TeamRosterPlayerManageRefresh` and may have checked before the
    // time was saved, so it needs this later event.
    g_game.message.Send(EGameEvent.PromptRefreshPlayerManageOpenTime);
  }
}

import { g_game } from "../../game/globals";
import { remind } from "../data/prompt/reminders";
import { ERemind } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { Prompt } from "./Prompt";

const RECHECK_SECONDS = 300;

/** The red dot on the training window's daily tab. */
export class PromptUsuallyTrain extends Prompt {
  Init(): void {
    this._Reg(EGameEvent.TrainingRefresh);
    this._SynTimeInternal(this._UpdateVisible, RECHECK_SECONDS);
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    return g_game.prompt_func.CheckUsuslly();
  }
}

/** The red dot on the training window's cycle tab. */
export class PromptVideoTrain extends Prompt {
  Init(): void {
    this._Reg(EGameEvent.TrainingRefresh);
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    return g_game.prompt_func.CheckVideo();
  }
}

/** The red dot on the home screen's training box. */
export class PromptTrain extends PromptUsuallyTrain {
  protected override _CheckVisible(): boolean {
    return remind(ERemind.NewTraining, super._CheckVisible() || g_game.prompt_func.CheckVideo());
  }
}

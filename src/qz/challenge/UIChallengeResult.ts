import { g_game } from "../../game/globals";
import { UIController, type UIScene } from "../../game/manager/UIManager";
import type { VideoMatchResult } from "../../proto/msgprotoclass_qz";
import { showOnlyPage } from "../common/tabs";
import type { NewStarInfo } from "../data/chapters/MgrChapter";
import type { GameEventPayloads } from "../events/GameEventPayloads";
import { EGameEvent } from "../QGameEvent";
import { UIChallengeResultBgScene } from "./UIChallengeResultBgScene";
import { UIChallengeResultSummaryScene } from "./UIChallengeResultSummaryScene";
import { UIChallengeResultTeamScene } from "./UIChallengeResultTeamScene";

/** The report of a finished match of any kind: a summary and each team's box score. */
export class UIChallengeResult extends UIController<
  GameEventPayloads[EGameEvent.ChallengeResultOpen]
> {
  readonly name = "UIChallengeResult";
  /** In the order of the tabs. */
  private _pages: UIScene[] = [];

  Initialize(): void {
    this.AddSceneEx("scene/challenge_tips_bg.scene", UIChallengeResultBgScene);
    const summary = this.AddSceneEx("scene/challenge_tips4.scene", UIChallengeResultSummaryScene);
    const away = this.AddSceneEx("scene/challenge_tips4_1.scene", UIChallengeResultTeamScene);
    const home = this.AddSceneEx("scene/challenge_tips4_1.scene", UIChallengeResultTeamScene);
    away.is_home = false;
    this._pages = [summary, away, home];
    this.OnWaitOpen(EGameEvent.ChallengeResultOpen, g_game, g_game.RequestGameData, []);
    this.On(EGameEvent.ChallengeResultTabFunSelect, this._ShowPage);
    this.On(EGameEvent.ChallengeResultClose, this.Close);
  }

  /**
   * If the report can't be loaded, shows the reward without it: the player can open the report
   * again, but not the reward.
   */
  protected override _GetEnd(_result: VideoMatchResult, reward?: NewStarInfo) {
    if (!reward) return undefined;
    return () => {
      g_game.message.Send(EGameEvent.ChallengeResultClose);
      g_game.message.Send(EGameEvent.ChallengeResultShowTip, reward);
    };
  }

  private _ShowPage(tab: number): void {
    showOnlyPage(this._pages, tab);
  }
}

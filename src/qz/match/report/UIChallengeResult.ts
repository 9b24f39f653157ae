/*
 * Runs the report window: it builds a frame and three pages, and turns messages into calls. An
 * open message hands its reward to the frame and then opens the window with the result and the
 * replay flag. The frame announces the chosen tab in a message, which comes back here and leaves
 * one page showing.
 */
import { UIController, type UIScene } from "../../../game/manager/UIManager";
import type { VideoMatchResult } from "../../../proto/msgprotoclass_qz";
import { showOnlyPage } from "../../common/tabs";
import type { NewStarInfo } from "../../data/chapters/MgrChapter";
import { EGameEvent } from "../../QGameEvent";
import { UIChallengeResultBgScene } from "./UIChallengeResultBgScene";
import { UIChallengeResultSummaryScene } from "./UIChallengeResultSummaryScene";
import { UIChallengeResultTeamScene } from "./UIChallengeResultTeamScene";

/** The report of a finished match of any kind: a summary and each team's box score. */
export class UIChallengeResult extends UIController<
  [result: VideoMatchResult, canReplay: boolean]
> {
  readonly name = "UIChallengeResult";
  /** In the order of the tabs. */
  private _pages: UIScene[] = [];
  private readonly _frame = this.AddSceneEx(
    "scene/challenge_tips_bg.scene",
    UIChallengeResultBgScene,
  );

  Initialize(): void {
    const summary = this.AddSceneEx("scene/challenge_tips4.scene", UIChallengeResultSummaryScene);
    const away = this.AddSceneEx("scene/challenge_tips4_1.scene", UIChallengeResultTeamScene);
    const home = this.AddSceneEx("scene/challenge_tips4_1.scene", UIChallengeResultTeamScene);
    // Both team pages are the same class and layout, and is_home starts as true, so only the
    // visitors' page is changed. This must happen before the first opening, when the page picks
    // its team by it.
    away.is_home = false;
    this._pages = [summary, away, home];
    this.On(EGameEvent.ChallengeResultOpen, this._OpenWithReward, true);
    this.On(EGameEvent.ChallengeResultTabFunSelect, this._ShowPage);
    this.On(EGameEvent.ChallengeResultClose, this.Close);
  }

  /** Shows the reward without the report: the user can open only the report again. */
  protected override Skip(): void {
    super.Skip();
    this._frame.ShowReward();
  }

  private _OpenWithReward(
    result: VideoMatchResult,
    reward: NewStarInfo | undefined,
    canReplay: boolean,
  ): void {
    // Set before Open, because the frame takes the reward while it opens.
    this._frame.reward = reward;
    this.Open(result, canReplay);
  }

  private _ShowPage(tab: number): void {
    showOnlyPage(this._pages, tab);
  }
}

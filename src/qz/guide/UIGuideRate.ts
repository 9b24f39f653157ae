/*
 * Shows a rating request with three buttons and turns the user's choice into messages.
 * `GuideAppRateOpen` brings the request, whose `tips` become the text. Each button sends
 * `GuideAppRateClose`, which makes the controller close the window, and one more message that
 * tells the answer. The scene itself stores nothing about the choice.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { EGameEvent } from "../QGameEvent";
import type { RatingRequest } from "./GuideTools";

/** Asks for a rating of the app, and announces the answer. */
export class UIGuideRate extends UIController<[RatingRequest]> {
  readonly name = "UIGuideRate";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/rate.scene", UIGuideRateScene);
    this.On(EGameEvent.GuideAppRateOpen, this.Open);
    this.On(EGameEvent.GuideAppRateClose, this.Close);
  }
}

class UIGuideRateScene extends UIScene<Layout<"scene/rate">> {
  override OnInitialize(): void {
    UIScene.EasySetNormalClick(this.ui.btn_now, this, this._RateNow);
    UIScene.EasySetNormalClick(this.ui.btn_never, this, this._Refuse);
    this.SetCloseFun(this.ui.btn_later, this, this._Delay);
  }

  /**
   * `tips` is shown as it comes, while the button labels are translated here at each opening.
   */
  override OnOpen({ tips }: RatingRequest): void {
    const { ui } = this;
    ui.rlb_text.text = tips;
    ui.btn_now.label = TR("Rate_now");
    ui.btn_later.label = TR("Rate_later");
    ui.btn_never.label = TR("Rate_never");
  }

  private _RateNow(): void {
    Application.MessageTip(TR("problem_unavailable"));
    // The answer goes out before the close message here; the other two buttons send the close
    // first.
    g_game.message.Send(EGameEvent.GuideAppRateComplete);
    g_game.message.Send(EGameEvent.GuideAppRateClose);
  }

  private _Delay(): void {
    g_game.message.Send(EGameEvent.GuideAppRateClose);
    g_game.message.Send(EGameEvent.GuideAppRateDelay);
  }

  /**
   * Differs from `_Delay` only in the answer, so listeners can tell "never" from "later".
   */
  private _Refuse(): void {
    g_game.message.Send(EGameEvent.GuideAppRateClose);
    g_game.message.Send(EGameEvent.GuideAppRateRefuse);
  }
}

/*
 * Opens and closes a window of translated instructions purely by messages. The close button and
 * `Skip` don't close it themselves: both send `GuideKOLPEnd`, to which the controller answers with
 * `Close`. Anything else that listens for the end thus hears of it either way.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { EGameEvent } from "../QGameEvent";

/** Tells a user on the host platform how to find the game again. */
export class UIGuideKOLP extends UIController {
  readonly name = "UIGuideKOLP";
  override readonly must_open = true;

  Initialize(): void {
    this.AddSceneEx("scene/guidance_kolp.scene", UIGuideKOLPScene);
    this.On(EGameEvent.GuideKOLPStart, this.Open);
    this.On(EGameEvent.GuideKOLPEnd, this.Close);
  }

  /**
   * Takes the same way out as the close button, so a skip also announces the end.
   */
  protected override Skip(): void {
    g_game.message.Send(EGameEvent.GuideKOLPEnd);
  }
}

class UIGuideKOLPScene extends UIScene<Layout<"scene/guidance_kolp">> {
  override OnInitialize(): void {
    UIScene.EasySetNormalClick(this.ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.GuideKOLPEnd),
    );
  }

  override OnOpen(): void {
    const { ui } = this;
    // The title and the first heading share one text key.
    ui.rlb_title.text = TR("rukou_kolp_title");
    ui.rlb_tip.text = TR("rukou_kolp_tip");
    ui.rlb_heading1.text = TR("rukou_kolp_title");
    ui.rlb_text1.text = TR("rukou_kolp_detail");
    ui.rlb_heading2.text = TR("rukou_kolp_title2");
    ui.rlb_text2.text = TR("rukou_kolp_detail2");
  }
}

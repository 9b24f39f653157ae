/*
 * Opens and closes a small window by events. Its two share buttons behave alike: either reports
 * TaskShareGame and then takes the same way out as the close button.
 */
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { EGameEvent } from "../QGameEvent";

/**
 * Offers two ways to share the game. Both count for the sharing mission, but nothing is really
 * shared.
 */
export class UIFriendShare extends UIController {
  readonly name = "UIFriendShare";

  Initialize(): void {
    this.AddSceneEx("scene/friend_share.scene", UIFriendShareScene);
    this.On(EGameEvent.FriendShareOpen, this.Open);
    this.On(EGameEvent.FriendShareClose, this.Close);
  }
}

class UIFriendShareScene extends UIScene<Layout<"scene/friend_share">> {
  override OnInitialize(): void {
    // Closing goes through the event, so the controller closes the window whichever of the three
    // buttons was tapped.
    const close = () => g_game.message.Send(EGameEvent.FriendShareClose);
    this.SetCloseFun(this.ui.btn_close, this, close);
    for (const button of [this.ui.btn_share1, this.ui.btn_share2]) {
      UIScene.EasySetNormalClick(button, this, () => {
        g_game.message.Send(EGameEvent.TaskShareGame);
        close();
      });
    }
  }
}

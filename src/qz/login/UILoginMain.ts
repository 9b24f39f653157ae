/*
 * Opens once the sign-in event arrives, and its scene then enters the game through the first
 * server of the list. Leaving the login state closes it, so that the next sign-in can open it
 * again.
 */
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import { EGameState } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";

/** Enters the game after the sign-in. It shows nothing: the loading screen stays in view. */
export class UILoginMain extends UIController {
  readonly name = "UILoginMain";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/gamestart.scene", UILoginMainScene).visible = false;
    this.On(EGameEvent.ZVLoginSucessed, this.Open);
    this.On(EGameEvent.LeaveState, this._OnLeaveState, true);
  }

  private _OnLeaveState(state: EGameState): void {
    if (state === EGameState.Login) this.Close();
  }
}

class UILoginMainScene extends UIScene {
  override OnOpened(): void {
    this.OnLoginClick();
  }

  OnLoginClick(): void {
    // The server list must already hold an entry, as an empty one would make this line throw.
    g_game.EnterGame(g_game.net.server_list[0].id);
  }
}

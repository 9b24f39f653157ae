import { UIController } from "../../../game/manager/UIManager";
import { EGameEvent } from "../../QGameEvent";
import { UIMatchBulletScene } from "../comments/UIMatchBulletScene";
import { UISceneMatch } from "./UISceneMatch";

/** The match screen. It stays off the stack, so that play goes on under the windows it opens. */
export class UIMatch extends UIController<[isLive: boolean]> {
  readonly name = "UIMatch";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/game_match.scene", UISceneMatch);
    this.AddSceneEx("scene/game_match_bullet.scene", UIMatchBulletScene);
    this.On(EGameEvent.MatchPlay, this.Open);
    this.On(EGameEvent.MatchClose, this.Close);
  }
}

import { UIController, type UIScene } from "../../game/manager/UIManager";
import { EGameEvent } from "../QGameEvent";

/**
 * Base class of the guide's talk box, mask and hand. They lie over any screen, and close when the
 * guide's step ends.
 */
export abstract class GuideOverlay<Shown> extends UIController<[Shown]> {
  override readonly use_stack = false;
  override readonly use_array = false;
  override readonly must_open = true;

  protected _Adopt(scene: UIScene): void {
    scene.isShowEffect = false;
    this.On(EGameEvent.GuideInfoStepFinished, this.Close);
  }

  /** Shows `shown` in place of anything earlier, even if that still waits for the scene to load. */
  protected _Show(shown: Shown): void {
    if (this.IsOpen() && !this.scenes[0].loaded) this.Close();
    this.Open(shown);
  }
}

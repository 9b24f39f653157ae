import { clock, loadScene, type Scene, stage } from "../engine";
import { perPage } from "../shell";
import { untilLoaded } from "../utils/untilLoaded";

const LEAST_SHOWN_MS = 3000;

const kept = perPage((): { shown?: { scene: Scene; since: number } } => ({}));

/** The opening picture. One store demands it, and it stands behind the box that demands an update. */
export class Splash {
  static Start(callback = () => {}): void {
    if (kept().shown) {
      callback();
      return;
    }
    untilLoaded<Scene>(
      (loaded) => loadScene("shell/splash.scene", loaded),
      (scene) => {
        kept().shown = { scene: stage.addChild(scene), since: clock.now() };
        callback();
      },
    );
  }

  /**
   * Removes the splash once it has been shown for long enough. The callback never runs before the
   * next frame.
   */
  static Stop(callback: () => void): void {
    const { shown } = kept();
    kept().shown = undefined;
    const finish = () => {
      shown?.scene.destroy();
      callback();
    };
    const left = shown ? shown.since + LEAST_SHOWN_MS - clock.now() : 0;
    if (left > 0) clock.once(left, Splash, finish);
    else clock.frameOnce(1, Splash, finish);
  }
}

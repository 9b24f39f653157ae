import { clock } from "../clock";
import { stage } from "../display/stage";
import { Scene } from "../scene/Scene";

/** The page shows the logo by itself while the scripts load, and until the stage has a scene. */
export function endPageSplashWhenReady(): void {
  const check = () => {
    if (!stage.children.some((node) => node instanceof Scene && node.visible)) return;
    clock.clearAll(check);
    endPageSplash();
  };
  clock.frameLoop(1, check, check);
}

export function endPageSplash(): void {
  document.getElementById("splash")?.remove();
}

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

/** Says so on the page, where it is for want of WebGL that the game has not started. */
export function explainMissingWebGl(): boolean {
  const canvas = document.createElement("canvas");
  if (canvas.getContext("webgl2") ?? canvas.getContext("webgl")) return false;
  document.getElementById("no-webgl")?.removeAttribute("hidden");
  document.querySelector("#splash [role=progressbar]")?.remove();
  return true;
}

export function endPageSplash(): void {
  document.getElementById("splash")?.remove();
}

import { clock } from "../clock";
import { stage } from "../display/stage";
import { Scene } from "../scene/Scene";

/** Removes the logo that the page shows while the scripts load, once the stage shows a scene. */
export function endPageSplashWhenReady(): void {
  const check = () => {
    if (!stage.children.some((node) => node instanceof Scene && node.visible)) return;
    clock.clearAll(check);
    endPageSplash();
  };
  clock.frameLoop(1, check, check);
}

/** If the browser has no WebGL, says so on the page and returns true. */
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

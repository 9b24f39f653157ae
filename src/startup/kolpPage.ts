import { clock, Image, loader, stage } from "../engine";
import { GameConfig } from "../GameConfig";
import { shell } from "../shell";
import { env } from "../utils/env";

const WIDE_BACKGROUND = "ui/bg_h5.png";
const NARROW_BACKGROUND = "ui/main/bg_h5_2.png";

/** Sets up the host platform's web view: its scripts, its back button and its share menu. */
export function prepareKolpPage(): void {
  const { page } = shell;
  page.holdHistory();
  page.loadScript(env.kolpBridgeScript);
  page.loadScript(`${env.kolpCertificationScript}?zvt=${Math.floor(clock.now())}`);
  clock.frameLoop(1, page, closeShareMenu);
}

/** Closes the share menu. Nothing announces the bridge, so this looks for it every frame. */
function closeShareMenu(): void {
  const task = shell.kolp?.Task;
  if (!task) return;
  clock.clear(shell.page, closeShareMenu);
  task.closeShare?.();
}

/** Fills the margins that letterboxed scenes leave. */
export function showPageBackground(): void {
  const { width, height } = GameConfig;
  const background = Object.assign(new Image(), { name: "orv_bg", zOrder: -1, width, height });
  stage.addChild(background);

  const choosePicture = () => {
    const wide = stage.windowSize.width * height >= stage.windowSize.height * width;
    const texture = loader.getTexture(wide ? WIDE_BACKGROUND : NARROW_BACKGROUND);
    if (texture) background.texture = texture;
  };
  stage.on("resize", background, choosePicture);
  loader.loadAll(
    [WIDE_BACKGROUND, NARROW_BACKGROUND].map((path) => ({ path, kind: "image" })),
    choosePicture,
  );
}

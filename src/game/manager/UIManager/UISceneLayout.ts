import { DESIGN_HEIGHT, DESIGN_WIDTH, Image, type Sprite, stage } from "../../../engine";
import { shell } from "../../../shell";

export enum EUIScaleType {
  /** Letterbox: scenes keep the design's proportions. */
  Type1 = 1,
  /** Height stretch: scenes fill the stage's height. */
  Type2 = 2,
}

/** How far a scene may be stretched in height, relative to its width. */
const MAX_STRETCH = 1.2;
const NATIVE_NOTCH_HEIGHT = 88;
/** The host page's top bar, as drawn on a page of this width. */
const HOST_BAR = { height: 128, pageWidth: 750 };
const TOP_FILLER = { name: "img_FixSceneTop", skin: "ui/main/ditu_top3.png" };

const DEFAULTS = {
  scale_type: EUIScaleType.Type1,
  force_full_screen: false,
  /** The height of the strip kept free at the top. */
  _fix_y: 0,
  /** The factor that shrinks letterboxed scenes in height to fit beneath that strip. */
  _scale_y: 1,
  /** The largest vertical scale of stretched scenes that leave the strip at the top free. */
  _scale_y2: 1,
};

/** The layout settings of all scenes. */
export const sceneLayout = { ...DEFAULTS };

export function resetSceneLayout(scaleType: EUIScaleType): void {
  Object.assign(sceneLayout, DEFAULTS, { scale_type: scaleType });
}

export function letterbox(ui: Sprite, needFix: boolean): void {
  const { width, height } = stage.windowSize;
  if (width <= 0 || height <= 0) return;
  const sx = width / DESIGN_WIDTH;
  const sy = height / DESIGN_HEIGHT;
  const fit = Math.min(sx, sy);
  const undoStretch = stage.scaleMode === "exactfit" && !sceneLayout.force_full_screen;

  ui.scaleX = undoStretch ? Math.round(ui.width * fit) / width : 1;
  ui.scaleY = undoStretch ? Math.round(ui.height * fit) / height : 1;
  ui.x = undoStretch && sx > fit ? Math.round((width - DESIGN_WIDTH * fit) / sx / 2) : 0;
  ui.y = undoStretch && sy > fit ? Math.round((height - DESIGN_HEIGHT * fit) / sy / 2) : 0;
  if (!needFix) return;
  ui.scaleY *= sceneLayout._scale_y;
  ui.y += sceneLayout._fix_y;
}

export function stretchHeight(ui: Sprite, needFix: boolean, atBottom: boolean): void {
  const { width, height } = stage.windowSize;
  if (width <= 0 || height <= 0) return;
  const limit = MAX_STRETCH * (DESIGN_HEIGHT / height) * (width / DESIGN_WIDTH);
  const scaleY = Math.min(1, limit, needFix ? sceneLayout._scale_y2 : 1);
  const strip = needFix ? sceneLayout._fix_y : 0;

  ui.scaleY = scaleY;
  ui.y = atBottom ? Math.round(DESIGN_HEIGHT - ui.height * scaleY) - strip : strip;
  if (!atBottom) ui.height = stage.height / scaleY;
}

export function keepTopSpace(on: boolean): void {
  const { clientWidth: width, clientHeight: height } = stage.windowSize;
  const keep = on && width > 0 && height > 0;
  if (keep && shell.native) {
    setStrip(Math.round((NATIVE_NOTCH_HEIGHT * DESIGN_HEIGHT) / height));
    return;
  }
  const pageHeight = height * (HOST_BAR.pageWidth / width);
  setStrip(keep ? Math.ceil((HOST_BAR.height * DESIGN_HEIGHT) / pageHeight) : 0);
  stage.emit("resize");
}

/** Fills the free strip above letterboxed scenes, or removes the filler when there is no strip. */
export function fixSceneTop(): void {
  const filler = stage.getChildByName(TOP_FILLER.name);
  if (sceneLayout._fix_y === 0) filler?.destroy();
  else if (!filler && sceneLayout.scale_type === EUIScaleType.Type1) {
    const size = { width: DESIGN_WIDTH, height: sceneLayout._fix_y };
    stage.addChild(Object.assign(new Image(), TOP_FILLER, size));
  }
}

function setStrip(height: number): void {
  sceneLayout._fix_y = height;
  sceneLayout._scale_y = (DESIGN_HEIGHT - height) / DESIGN_HEIGHT;
  sceneLayout._scale_y2 = (DESIGN_HEIGHT - 2 * height) / DESIGN_HEIGHT;
}

import "pixi.js/unsafe-eval";
import "pixi.js/filters";
import "pixi.js/graphics";
import "pixi.js/sprite-nine-slice";
import { Container, GlProgram, Ticker, WebGLRenderer } from "pixi.js";
import { stage } from "../display/stage";
import { fonts } from "../text/fonts";
import { DrawingCache } from "./DrawingCache";
import { NodeView } from "./NodeView";

const BACKDROP = "#0A1426";
/**
 * The most textures in one batch. Without a graphics chip, the processor computes every texture of a
 * batch for each pixel, so more of them cost more than the draw calls that they save.
 */
const BATCH_TEXTURES = 8;
/** Pictures unseen for this long leave the GPU. Users often return to a screen within minutes. */
const IDLE_TEXTURE_MS = 5 * 60_000;

/** Draws the stage, but only when something on it has changed. */
export class StageRenderer {
  /** Frames drawn so far. */
  framesDrawn = 0;
  private drawings = new DrawingCache(1);
  private readonly screen = new Container();
  private view: NodeView | undefined;
  private drawnRevision = -1;
  /** The window size, scale mode and fonts that all cached drawings were made for. */
  private setting = "";
  private contextLost = false;

  private constructor(private readonly renderer: WebGLRenderer) {
    const { canvas } = renderer;
    this.limitBatches();
    canvas.addEventListener("webglcontextlost", () => {
      this.contextLost = true;
    });
    canvas.addEventListener("webglcontextrestored", () => {
      this.contextLost = false;
      this.setting = "";
      this.limitBatches();
    });
  }

  static async create(canvas: HTMLCanvasElement): Promise<StageRenderer> {
    // A phone's medium precision cannot tell the pixels of a large sheet apart.
    GlProgram.defaultOptions.preferredFragmentPrecision = "highp";
    const renderer = new WebGLRenderer();
    await renderer.init({
      canvas,
      background: BACKDROP,
      skipExtensionImports: true,
      gcMaxUnusedTime: IDLE_TEXTURE_MS,
    });
    // Stops PixiJS's own frame loop. `drawIfChanged` runs PixiJS's housekeeping instead.
    Ticker.system.autoStart = false;
    Ticker.system.stop();
    return new StageRenderer(renderer);
  }

  drawIfChanged(): void {
    if (this.contextLost) return;
    this.followSetting();
    if (this.view && this.drawnRevision === stage.revision) return;
    this.drawnRevision = stage.revision;
    if (!this.view) {
      this.view = new NodeView(stage, { renderer: this.renderer, drawings: this.drawings });
      this.screen.addChild(this.view.root);
    }
    this.view.update();
    this.renderer.render(this.screen);
    this.drawings.trim();
    Ticker.system.update();
    this.framesDrawn++;
  }

  /**
   * Limits the textures in a batch. Must run again after a lost context: PixiJS then resets the
   * limit, but still uses the shader that was made for ours.
   */
  private limitBatches(): void {
    const { limits } = this.renderer;
    limits.maxBatchableTextures = Math.min(limits.maxBatchableTextures, BATCH_TEXTURES);
  }

  /** Repaints every text and box after a change of the window size, scale mode or fonts. */
  private followSetting(): void {
    const { width, height } = stage.windowSize;
    const setting = `${width},${height},${stage.scaleMode},${fonts.revision}`;
    if (setting === this.setting) return;
    this.setting = setting;
    const { x, y } = stage.pixelScale;
    this.renderer.resize(width, height);
    this.screen.scale.set(x, y);
    this.view?.destroy();
    this.view = undefined;
    this.drawings.destroy();
    this.drawings = new DrawingCache(x);
  }
}

import { ExtensionType, extensions, type GlTexture, TextureSource } from "pixi.js";
import type { Rect } from "../Texture";

/** A part of a sheet, in the sheet's pixels. `paint` gets an empty canvas of exactly that size. */
export interface Patch extends Rect {
  paint(context: CanvasRenderingContext2D): void;
}

const UPLOAD_METHOD = "sheet";

let easel: CanvasRenderingContext2D | null = null;

/**
 * A texture that is painted patch by patch with the 2D canvas. It keeps no pixels: if the GPU has
 * lost the texture, or PixiJS has unloaded it as unused, the patches are painted again.
 */
export class Sheet extends TextureSource {
  override uploadMethodId = UPLOAD_METHOD;
  private readonly patches = new Set<Patch>();
  private readonly unpainted = new Set<Patch>();

  add(patch: Patch): void {
    this.patches.add(patch);
    this.unpainted.add(patch);
    this.update();
  }

  remove(patch: Patch): void {
    this.patches.delete(patch);
    this.unpainted.delete(patch);
  }

  /** PixiJS calls this with the texture bound. */
  upload(texture: GlTexture, gl: WebGLRenderingContext): void {
    const { target, internalFormat, format, type } = texture;
    const { width, height } = this;
    const isNew = texture.width !== width || texture.height !== height;
    if (isNew) gl.texImage2D(target, 0, internalFormat, width, height, 0, format, type, null);
    Object.assign(texture, { width, height });
    for (const patch of isNew ? this.patches : this.unpainted) {
      gl.texSubImage2D(target, 0, patch.x, patch.y, format, type, painted(patch));
    }
    this.unpainted.clear();
  }
}

/** Uses one canvas for all patches, as each canvas takes time to make. */
function painted(patch: Patch): HTMLCanvasElement {
  // Keeps the canvas in main memory. For so few pixels, reading them back from the GPU would take
  // far longer than painting them.
  easel ??= document.createElement("canvas").getContext("2d", { willReadFrequently: true });
  if (!easel) throw new Error("This browser cannot draw text");
  const { canvas } = easel;
  if (canvas.height !== patch.height) canvas.height = patch.height;
  // Setting the width empties the canvas and resets its state, even if the width stays the same.
  canvas.width = patch.width;
  patch.paint(easel);
  return canvas;
}

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: UPLOAD_METHOD },
  id: UPLOAD_METHOD,
  upload: (sheet: Sheet, texture: GlTexture, gl: WebGLRenderingContext) =>
    sheet.upload(texture, gl),
});

import { CanvasSource, ImageSource, Texture as PixiTexture, Rectangle } from "pixi.js";
import type { Bitmap, Texture } from "../Texture";

/** How many drawings are kept after their last user has gone, for texts that come back. */
const SPARE_DRAWINGS = 300;

const sources = new WeakMap<Bitmap, ImageSource>();
const pictures = new WeakMap<Texture, PixiTexture>();

export function pictureTexture(picture: Texture): PixiTexture {
  let texture = pictures.get(picture);
  if (!texture) {
    const { x, y, width, height } = picture.frame;
    const frame = new Rectangle(x, y, width, height);
    texture = new PixiTexture({ source: sourceOf(picture.bitmap), frame });
    pictures.set(picture, texture);
  }
  return texture;
}

function sourceOf(bitmap: Bitmap): ImageSource {
  let source = sources.get(bitmap);
  if (!source) {
    source = new ImageSource({ resource: bitmap.source, autoGenerateMipmaps: true });
    sources.set(bitmap, source);
  }
  return source;
}

/** Something painted with the 2D canvas. Drawings with the same key share one texture. */
export interface Drawing {
  key: string;
  /** In stage pixels, which is also what `paint` draws in. */
  width: number;
  height: number;
  paint(context: CanvasRenderingContext2D): void;
}

/** Keeps the textures of texts, rounded boxes and shapes for as long as they are shown. */
export class DrawingCache {
  /** Device pixels per stage pixel. */
  resolution = 1;
  private readonly entries = new Map<
    string,
    { texture: PixiTexture<CanvasSource>; users: number }
  >();
  /** The keys of unused entries, oldest first. */
  private readonly spare = new Set<string>();
  /** Emptied canvases are used again: making one is slow, and PixiJS never forgets a source's id. */
  private readonly blanks: CanvasSource[] = [];

  get size(): number {
    return this.entries.size;
  }

  keyOf(drawing: Drawing): string {
    return `${this.resolution}|${drawing.key}`;
  }

  acquire(drawing: Drawing): PixiTexture {
    const key = this.keyOf(drawing);
    const entry = this.entries.get(key) ?? { texture: this.paint(drawing), users: 0 };
    entry.users++;
    this.entries.set(key, entry);
    this.spare.delete(key);
    return entry.texture;
  }

  release(key: string): void {
    const entry = this.entries.get(key);
    if (entry && --entry.users === 0) this.spare.add(key);
  }

  trim(): void {
    for (const key of this.spare) {
      if (this.spare.size <= SPARE_DRAWINGS) return;
      const entry = this.entries.get(key);
      if (entry) this.erase(entry.texture);
      this.entries.delete(key);
      this.spare.delete(key);
    }
  }

  private paint(drawing: Drawing): PixiTexture<CanvasSource> {
    const source =
      this.blanks.pop() ?? new CanvasSource({ resource: document.createElement("canvas") });
    source.resize(
      Math.max(1, Math.ceil(drawing.width * this.resolution)),
      Math.max(1, Math.ceil(drawing.height * this.resolution)),
    );
    // Painted in memory: for canvases this small that is far cheaper than a surface on the GPU.
    const canvas = source.resource as HTMLCanvasElement;
    const context = canvas.getContext("2d", { willReadFrequently: true });
    if (context) {
      context.scale(this.resolution, this.resolution);
      drawing.paint(context);
    }
    return new PixiTexture({ source });
  }

  private erase(texture: PixiTexture<CanvasSource>): void {
    const { source } = texture;
    texture.destroy();
    source.unload();
    // Setting a size clears a canvas and its context, also where the size stays the same.
    source.resource.width = 1;
    source.resize(1, 1);
    this.blanks.push(source);
  }
}

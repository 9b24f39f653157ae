import {
  BufferImageSource,
  ImageSource,
  Texture as PixiTexture,
  Rectangle,
  type TextureSource,
} from "pixi.js";
import type { Bitmap, Texture } from "../Texture";

/** How many drawings are kept after their last user has gone, for texts that come back. */
const SPARE_DRAWINGS = 300;
const NO_PIXELS = new Uint8ClampedArray();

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
  paint(context: CanvasRenderingContext2D, resolution: number): void;
}

/** Keeps the textures of texts, rounded boxes and shapes for as long as they are shown. */
export class DrawingCache {
  /** Device pixels per stage pixel. */
  resolution = 1;
  private readonly entries = new Map<string, { texture: PixiTexture; users: number }>();
  /** The keys of unused entries, oldest first. */
  private readonly spare = new Set<string>();
  /** Emptied sources are used again, since PixiJS keeps a slot for every one that it has drawn. */
  private readonly blanks: TextureSource[] = [];
  private readonly easel = new Easel();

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

  private paint(drawing: Drawing): PixiTexture {
    const { data, width, height } = this.easel.paint(drawing, this.resolution);
    const source =
      this.blanks.pop() ??
      new BufferImageSource({ resource: NO_PIXELS, width, height, format: "rgba8unorm" });
    source.resource = data;
    source.resize(width, height);
    return new PixiTexture({ source });
  }

  private erase(texture: PixiTexture): void {
    const { source } = texture;
    texture.destroy();
    source.unload();
    source.resource = NO_PIXELS;
    this.blanks.push(source);
  }
}

/** One canvas for all drawings, since each canvas costs time to make and keeps its own fonts. */
class Easel {
  // In memory: reading so few pixels back from the GPU would cost far more than painting them.
  private readonly context = document
    .createElement("canvas")
    .getContext("2d", { willReadFrequently: true });

  paint(drawing: Drawing, resolution: number): ImageData {
    const { context } = this;
    if (!context) throw new Error("This browser cannot draw text");
    const width = Math.max(1, Math.ceil(drawing.width * resolution));
    const height = Math.max(1, Math.ceil(drawing.height * resolution));
    if (context.canvas.width < width) context.canvas.width = width;
    if (context.canvas.height < height) context.canvas.height = height;
    context.clearRect(0, 0, width, height);
    context.save();
    context.beginPath();
    context.scale(resolution, resolution);
    drawing.paint(context, resolution);
    context.restore();
    return context.getImageData(0, 0, width, height);
  }
}

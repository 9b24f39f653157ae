import { Texture as PixiTexture, Rectangle } from "pixi.js";
import type { Bitmap, Rect, Texture } from "../Texture";
import { Sheet } from "./Sheet";

/**
 * An atlas of up to this many pixels is one texture. Of a larger one a screen shows little, a face
 * or a few medals, so each picture goes to the GPU on its own when it is first shown.
 */
const WHOLE_ATLAS_PIXELS = 600 * 600;
/** The browser copies what it uploads, and fresh memory for a larger copy is slow to come by. */
const BAND_PIXELS = 128 * 1024;

const atlases = new WeakMap<Bitmap, Sheet>();
const textures = new WeakMap<Texture, PixiTexture>();

export function pictureTexture(picture: Texture): PixiTexture {
  const texture = textures.get(picture) ?? createTexture(picture);
  textures.set(picture, texture);
  return texture;
}

function createTexture({ bitmap, frame }: Texture): PixiTexture {
  const { width, height } = bitmap;
  if (width * height > WHOLE_ATLAS_PIXELS)
    return new PixiTexture({ source: cutOut(bitmap, frame) });
  const source = atlases.get(bitmap) ?? cutOut(bitmap, { x: 0, y: 0, width, height });
  atlases.set(bitmap, source);
  return new PixiTexture({
    source,
    frame: new Rectangle(frame.x, frame.y, frame.width, frame.height),
  });
}

function cutOut({ source }: Bitmap, { x, y, width, height }: Rect): Sheet {
  const sheet = new Sheet({ width, height, autoGenerateMipmaps: true, autoGarbageCollect: true });
  const rows = Math.ceil(BAND_PIXELS / width);
  for (let top = 0; source && top < height; top += rows) {
    sheet.add({
      x: 0,
      y: top,
      width,
      height: Math.min(rows, height - top),
      paint: (context) => context.drawImage(source, -x, -y - top),
    });
  }
  return sheet;
}

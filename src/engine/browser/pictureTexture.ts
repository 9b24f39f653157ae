import { Texture as PixiTexture, Rectangle } from "pixi.js";
import type { Bitmap, Texture } from "../Texture";
import { Sheet } from "./Sheet";
import { type Tone, toneCanvas, toneKey } from "./tone";

/**
 * An atlas of up to this many pixels becomes one texture. The pictures of a larger atlas become
 * textures of their own when first shown, as a screen needs only a few of them.
 */
const WHOLE_ATLAS_PIXELS = 600 * 600;
/**
 * Pictures are uploaded in bands of about this size. The browser copies each upload, and getting
 * memory for larger copies is slow.
 */
const BAND_PIXELS = 128 * 1024;

const atlases = new WeakMap<Bitmap, Sheet>();
const textures = new WeakMap<Texture, PixiTexture>();
const tonedCopies = new WeakMap<Texture, Map<string, PixiTexture>>();

export function pictureTexture(picture: Texture): PixiTexture {
  return kept(textures, picture, () => {
    const { bitmap, frame } = picture;
    const { width, height } = bitmap;
    if (width * height > WHOLE_ATLAS_PIXELS) {
      return new PixiTexture({ source: cutOut(picture) });
    }
    return new PixiTexture({
      source: kept(atlases, bitmap, () => cutOut({ bitmap, frame: { x: 0, y: 0, width, height } })),
      frame: new Rectangle(frame.x, frame.y, frame.width, frame.height),
    });
  });
}

export function tonedTexture(picture: Texture, tone: Tone): PixiTexture {
  const copies = kept(tonedCopies, picture, () => new Map<string, PixiTexture>());
  const copy = () => new PixiTexture({ source: cutOut(picture, tone) });
  return kept(copies, toneKey(tone), copy);
}

function kept<Key extends object | string, Value>(
  store: { get(key: Key): Value | undefined; set(key: Key, value: Value): unknown },
  key: Key,
  make: () => Value,
): Value {
  const value = store.get(key) ?? make();
  store.set(key, value);
  return value;
}

/**
 * Copies a picture or a whole atlas to a sheet of its own. The sheet is transparent at first, so
 * blank borders are not uploaded. They take up most of some pictures, such as the layer with an
 * avatar's nose.
 */
function cutOut(picture: Pick<Texture, "bitmap" | "frame" | "blank">, tone?: Tone): Sheet {
  const { source } = picture.bitmap;
  const { x, y, width, height } = picture.frame;
  const [top, right, bottom, left] = picture.blank ?? [0, 0, 0, 0];
  const sheet = new Sheet({ width, height, autoGenerateMipmaps: true, autoGarbageCollect: true });
  const rows = Math.ceil(BAND_PIXELS / width);
  for (let row = top; source && row < height - bottom; row += rows) {
    sheet.add({
      x: left,
      y: row,
      width: width - left - right,
      height: Math.min(rows, height - bottom - row),
      paint(context) {
        context.drawImage(source, -x - left, -y - row);
        if (tone) toneCanvas(context, tone);
      },
    });
  }
  return sheet;
}

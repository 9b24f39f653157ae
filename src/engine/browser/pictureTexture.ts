import { Texture as PixiTexture } from "pixi.js";
import type { Texture } from "../Texture";
import { Sheet } from "./Sheet";
import { type Tone, toneCanvas, toneKey } from "./tone";

/**
 * Pictures are uploaded in bands of about this size. The browser copies each upload, and getting
 * memory for larger copies is slow.
 */
const BAND_PIXELS = 128 * 1024;

const textures = new WeakMap<Texture, PixiTexture>();
const tonedCopies = new WeakMap<Texture, Map<string, PixiTexture>>();

/**
 * Gives each picture a texture of its own. In a shared one, mipmaps would blend it with its
 * neighbors, and their colors would show at its edges wherever it is drawn small.
 */
export function pictureTexture(picture: Texture): PixiTexture {
  return kept(textures, picture, () => new PixiTexture({ source: cutOut(picture) }));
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
 * Copies a picture to a sheet of its own. The sheet is transparent at first, so blank borders are
 * not uploaded. They take up most of some pictures, such as the layer with an avatar's nose.
 */
function cutOut(picture: Texture, tone?: Tone): Sheet {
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

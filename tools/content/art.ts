import { renderAsync } from "@resvg/resvg-js";
import sharp from "sharp";
import type { Picture } from "../../content/define";
import type { AtlasData, FileConfig, Insets, Rect } from "../../src/engine/Texture";
import { BLEED, type Frame, type Page, planAtlases } from "./atlasPlan";
import { cached, digest, type Outputs } from "./files";
import { trueTypeFiles } from "./fonts";
import { blaming, type Source } from "./sources";

/** Part of every cache key: raise it when the same art would come out differently. */
const REVISION = "1";

const CHANNELS = 4;

/** Flat art is smallest and sharpest without loss; large pictures are mostly gradients. */
const ENCODING = {
  shared: { lossless: true, effort: 4 },
  alone: { quality: 90, alphaQuality: 100, smartSubsample: true },
};

/** A shared page above this size is full of gradients too, and takes the smaller encoding. */
const HEAVY_PAGE_BYTES = 100_000;

/**
 * Characters beyond Latin-1 and the common punctuation. They would be drawn, and cached, as boxes.
 */
const NOT_IN_FONTS = /[^\s -ÿ‐-›€™−]/u;

/**
 * The client is told of a frame's transparent borders only if less than this share of the frame
 * lies within them.
 */
const SPARSE_SHARE = 0.6;

function svgOf({ value: { width, height, body }, rect }: Frame): string {
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" ` +
    `width="${rect.width}" height="${rect.height}" viewBox="0 0 ${width} ${height}" ` +
    `preserveAspectRatio="none">${body}</svg>`
  );
}

async function rasterise(svg: string): Promise<Uint8Array> {
  const words = [...svg.matchAll(/<text.*?<\/text>/gs)].join("");
  const stranger = NOT_IN_FONTS.exec(words);
  if (stranger)
    throw new Error(`the game's fonts lack "${stranger}": add it to OUTLINES in lettering.ts`);
  // The machine's own fonts stay out, so that a picture is the same wherever it is drawn.
  const font = {
    fontFiles: words ? await trueTypeFiles() : [],
    defaultFontFamily: "Barlow",
    loadSystemFonts: false,
  };
  return (await renderAsync(svg, { font })).asPng();
}

async function paint(frame: Frame, page: Page, pixels: Buffer): Promise<void> {
  const svg = svgOf(frame);
  const png = await cached(`${digest(REVISION, svg)}.png`, () => rasterise(svg));
  const { data, info } = await sharp(png)
    .ensureAlpha()
    .extend({ top: BLEED, right: BLEED, bottom: BLEED, left: BLEED, extendWith: "copy" })
    .raw()
    .toBuffer({ resolveWithObject: true });
  const stride = info.width * CHANNELS;
  for (let line = 0; line < info.height; line++) {
    const start = (frame.rect.y - BLEED + line) * page.width + frame.rect.x - BLEED;
    data.copy(pixels, start * CHANNELS, line * stride, (line + 1) * stride);
  }
}

function drawPage(page: Page): Promise<Uint8Array> {
  const { width, height, frames } = page;
  const encoding = page.alone ? ENCODING.alone : ENCODING.shared;
  const layout = JSON.stringify([
    width,
    height,
    encoding,
    HEAVY_PAGE_BYTES,
    frames.map(({ rect }) => rect),
  ]);
  return cached(`${digest(REVISION, layout, ...frames.map(svgOf))}.webp`, async () => {
    const pixels = Buffer.alloc(width * height * CHANNELS);
    await Promise.all(
      frames.map((frame) =>
        blaming(`${frame.file} ("${frame.path}")`, () => paint(frame, page, pixels)),
      ),
    );
    const encode = (options: typeof encoding) =>
      sharp(pixels, { raw: { width, height, channels: CHANNELS } })
        .webp(options)
        .toBuffer();
    const file = await encode(encoding);
    if (page.alone || file.length <= HEAVY_PAGE_BYTES) return file;
    const lossy = await encode(ENCODING.alone);
    return lossy.length < file.length ? lossy : file;
  });
}

function blankBorders(pixels: Buffer, pageWidth: number, rect: Rect): Insets | null {
  const { x, y, width, height } = rect;
  let [top, right, bottom, left] = [height, width, height, width];
  for (let row = 0; row < height; row++) {
    for (let column = 0; column < width; column++) {
      const alpha = pixels[((y + row) * pageWidth + x + column + 1) * CHANNELS - 1];
      if (alpha === 0) continue;
      top = Math.min(top, row);
      right = Math.min(right, width - 1 - column);
      bottom = height - 1 - row;
      left = Math.min(left, column);
    }
  }
  const inked = (width - left - right) * (height - top - bottom);
  return inked < width * height * SPARSE_SHARE ? [top, right, bottom, left] : null;
}

/** The blank borders of each of the page's frames. */
async function findBlanks({ width, frames }: Page, image: Uint8Array): Promise<(Insets | null)[]> {
  const rects = frames.map(({ rect }) => rect);
  const key = digest(REVISION, JSON.stringify([rects, SPARSE_SHARE]), image);
  const file = await cached(`${key}.json`, async () => {
    const pixels = await sharp(image).ensureAlpha().raw().toBuffer();
    return Buffer.from(JSON.stringify(rects.map((rect) => blankBorders(pixels, width, rect))));
  });
  return JSON.parse(Buffer.from(file).toString());
}

async function describePage(page: Page, image: Uint8Array): Promise<AtlasData> {
  const { name, density, frames } = page;
  const blanks = await findBlanks(page, image);
  const entries = frames.map(({ path, rect, value }, index) => [
    path,
    { ...rect, sizeGrid: value.sizeGrid, blank: blanks[index] ?? undefined },
  ]);
  return { image: `${name}.webp`, density, frames: Object.fromEntries(entries) };
}

/** The atlases, their images and "fileconfig.json". */
export async function buildArt(pictures: Map<string, Source<Picture>>): Promise<Outputs> {
  const pages = planAtlases(pictures);
  const images = await Promise.all(pages.map(drawPage));
  const atlases = await Promise.all(pages.map((page, index) => describePage(page, images[index])));
  const outputs: Outputs = new Map();
  const config: FileConfig = {};
  pages.forEach((page, index) => {
    const atlas = atlases[index];
    outputs.set(atlas.image, images[index]);
    outputs.set(`${page.name}.atlas`, JSON.stringify(atlas));
    config[`${page.name}.atlas`] = Object.keys(atlas.frames);
  });
  return outputs.set("fileconfig.json", JSON.stringify(config));
}

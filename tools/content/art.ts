import { renderAsync } from "@resvg/resvg-js";
import sharp from "sharp";
import type { Picture } from "../../content/define";
import type { AtlasData, FileConfig } from "../../src/engine/Texture";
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

/** Beyond Latin-1 and the common punctuation. It would be drawn as a box, and cached as one. */
const NOT_IN_FONTS = /[^\s -ÿ‐-›€™−]/u;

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
  if (stranger) throw new Error(`the game's fonts lack "${stranger}": give it an outline`);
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

function describePage({ name, density, frames }: Page): AtlasData {
  const entries = frames.map(({ path, rect, value }) => [
    path,
    { ...rect, sizeGrid: value.sizeGrid },
  ]);
  return { image: `${name}.webp`, density, frames: Object.fromEntries(entries) };
}

/** The atlases, their images and "fileconfig.json". */
export async function buildArt(pictures: Map<string, Source<Picture>>): Promise<Outputs> {
  const pages = planAtlases(pictures);
  const images = await Promise.all(pages.map(drawPage));
  const outputs: Outputs = new Map();
  const config: FileConfig = {};
  pages.forEach((page, index) => {
    const atlas = describePage(page);
    outputs.set(atlas.image, images[index]);
    outputs.set(`${page.name}.atlas`, JSON.stringify(atlas));
    config[`${page.name}.atlas`] = Object.keys(atlas.frames);
  });
  return outputs.set("fileconfig.json", JSON.stringify(config));
}

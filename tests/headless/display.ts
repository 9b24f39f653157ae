import { createRequire } from "node:module";
import { createCanvas, GlobalFonts } from "@napi-rs/canvas";
import { resetDisplay, type WindowSize } from "../../src/engine";

const FONT_FILES = {
  "@fontsource/barlow/files/barlow-latin-500-normal.woff2": "Barlow",
  "@fontsource/barlow/files/barlow-latin-700-normal.woff2": "Barlow",
  "@fontsource/barlow-condensed/files/barlow-condensed-latin-700-normal.woff2": "Barlow Condensed",
};
const WIDE_CHARACTER = /[\u2E80-\u9FFF\uFF00-\uFFEF]/g;

for (const [file, family] of Object.entries(FONT_FILES)) {
  GlobalFonts.registerFromPath(createRequire(import.meta.url).resolve(file), family);
}
const context = createCanvas(1, 1).getContext("2d");

/** Chinese characters count as squares, so that tests don't depend on the machine's fonts. */
function measureText(font: string, text: string): number {
  const narrow = text.replace(WIDE_CHARACTER, "");
  const size = Number(/([\d.]+)px/.exec(font)?.[1]);
  context.font = font.replace(/, "PingFang.*/, "");
  const narrowWidth = narrow === "" ? 0 : context.measureText(narrow).width;
  return narrowWidth + (text.length - narrow.length) * size;
}

/** A display that lays out and takes input like the real one, and draws nothing. */
export function startHeadlessDisplay(windowSize?: WindowSize): void {
  resetDisplay({ measureText, windowSize });
}

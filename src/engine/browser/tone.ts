// A tint on the GPU can neither gray nor brighten a picture. Instead, a grayed or brightened copy
// of the picture is painted once. A filter would add a pass to every frame for each grayed button.

import type { Rgb } from "../display/color";

const RED_SHARE = 0.3;
const GREEN_SHARE = 0.6;
const BLUE_SHARE = 0.1;
/**
 * The color that black turns into when grayed. It makes grayed buttons pale, so that they don't
 * stand out more than before.
 */
const GRAY_FLOOR = [0.3, 0.35, 0.44];
const FULL = 255;

/** How a node's own pictures are colored: first tinted, and then grayed. */
export interface Tone {
  tint: Rgb;
  gray: boolean;
}

export function isPlainTint({ tint, gray }: Tone): boolean {
  return !gray && Math.max(tint[0], tint[1], tint[2]) <= FULL;
}

export function toneKey({ tint, gray }: Tone): string {
  return `${tint},${gray}`;
}

export function tonedColor(rgb: Rgb, tone: Tone): Rgb {
  const pixel = Uint8ClampedArray.of(...rgb, FULL);
  tonePixels(pixel, tone);
  return [pixel[0], pixel[1], pixel[2]];
}

/** Recolors all that has been painted on the canvas. */
export function toneCanvas(context: CanvasRenderingContext2D, tone: Tone): void {
  const image = context.getImageData(0, 0, context.canvas.width, context.canvas.height);
  tonePixels(image.data, tone);
  context.putImageData(image, 0, 0);
}

function tonePixels(rgba: Uint8ClampedArray, { tint, gray }: Tone): void {
  for (let at = 0; at < rgba.length; at += 4) {
    if (rgba[at + 3] === 0) continue;
    for (let channel = 0; channel < 3; channel++) rgba[at + channel] *= tint[channel] / FULL;
    if (!gray) continue;
    const light = RED_SHARE * rgba[at] + GREEN_SHARE * rgba[at + 1] + BLUE_SHARE * rgba[at + 2];
    for (let channel = 0; channel < 3; channel++) {
      rgba[at + channel] = light + (FULL - light) * GRAY_FLOOR[channel];
    }
  }
}

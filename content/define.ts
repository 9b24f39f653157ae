import { readFileSync } from "node:fs";
import type { Insets } from "../src/engine/Texture";
import { packageFile } from "./packages";

/**
 * The language file that a group of texts is shipped in. "startup" arrives before anything is
 * shown, so it is for the message boxes and the loading screen; the others load during launch.
 */
export type TextFile = "game" | "startup" | "notice" | "country";

export type Translations = readonly [english: string, chinese: string];

export interface Texts {
  file: TextFile;
  entries: Record<string, Translations>;
}

/** The default export of a file in `content/lang`. */
export function texts(entries: Texts["entries"], file: TextFile = "game"): Texts {
  return { file, entries };
}

export interface PictureOptions {
  /** The borders that keep their size when the picture is stretched. */
  sizeGrid?: Insets;
  /** Bitmap pixels per stage pixel. Soft backgrounds do with less than the default. */
  density?: number;
  /**
   * Pictures share an atlas with the others of their folder. Naming another atlas, such as
   * "ui/main/shop", keeps art that one screen needs out of everybody else's download.
   */
  atlas?: string;
}

export interface Picture extends PictureOptions {
  width: number;
  height: number;
  /** SVG elements, in stage pixels. Text may use "Barlow" and "Barlow Condensed". */
  body: string;
}

export function picture(
  width: number,
  height: number,
  body: string,
  options: PictureOptions = {},
): Picture {
  return { width, height, body, ...options };
}

/** Pictures by the path that the client asks for. */
export type Art = Record<string, Picture>;

/** The default export of a file in `content/art`. */
export function art(pictures: Art): Art {
  return pictures;
}

export interface IconOptions {
  x?: number;
  y?: number;
  size?: number;
  color?: string;
  /** "bold" suits bare strokes (a cross, a tick, a plus), which the filled set puts on a plate. */
  weight?: "fill" | "bold";
}

/** The side of the square in which an icon is drawn. */
export const ICON_GRID = 256;

let phosphor: { icons: Record<string, { body: string }> } | undefined;

/** A Phosphor icon as an SVG fragment, with its top left corner at x, y. */
export function icon(name: string, options: IconOptions = {}): string {
  const { x = 0, y = 0, size = 48, color = "#FFFFFF", weight = "fill" } = options;
  phosphor ??= JSON.parse(readFileSync(packageFile("@iconify-json/ph", "icons.json"), "utf8"));
  const found = phosphor?.icons[`${name}-${weight}`];
  if (!found) throw new Error(`There is no icon named "${name}"`);
  const shape = found.body.replaceAll("currentColor", color);
  return `<g transform="translate(${x} ${y}) scale(${size / ICON_GRID})">${shape}</g>`;
}

/** Samples per second of every sound. */
export const SAMPLE_RATE = 22050;

/** Mono samples from -1 to 1, by path without an ending. */
export type Sounds = Record<string, () => Float32Array>;

/** The default export of a file in `content/sound`. */
export function sounds(synthesisers: Sounds): Sounds {
  return synthesisers;
}

/** Values to be written as JSON, by path. */
export type Files = Record<string, unknown>;

/** The default export of a file in `content/files`. */
export function files(values: Files): Files {
  return values;
}

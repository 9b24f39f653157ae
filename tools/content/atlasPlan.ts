import { posix } from "node:path";
import { MaxRectsPacker } from "maxrects-packer/dist/maxrects-packer.mjs";
import type { Picture } from "../../content/define";
import type { Rect } from "../../src/engine/Texture";
import { ContentError, type Source } from "./sources";

const DEFAULT_DENSITY = 1.5;

/** The largest texture that every phone takes. */
const PAGE_SIZE = 2048;

/** A picture of more square stage pixels than this is downloaded on its own. */
const LARGE_AREA = 360 * 360;

/** Edge pixels are repeated this far out, so that lossy compression never mixes two pictures. */
export const BLEED = 2;

export interface Frame extends Source<Picture> {
  path: string;
  /** In the page's pixels, without the bleed. */
  rect: Rect;
}

export interface Page {
  /** The atlas file's path without its ending. */
  name: string;
  width: number;
  height: number;
  density: number;
  /** Whether the page holds a single large picture. */
  alone: boolean;
  frames: Frame[];
}

type Group = Omit<Page, "width" | "height">;

function groupPictures(pictures: Map<string, Source<Picture>>): Group[] {
  const groups = new Map<string, Group>();
  for (const [path, source] of [...pictures].sort(([a], [b]) => (a < b ? -1 : 1))) {
    const { width, height, density = DEFAULT_DENSITY, atlas } = source.value;
    const rect = {
      x: 0,
      y: 0,
      width: Math.round(width * density),
      height: Math.round(height * density),
    };
    const fits = (side: number) => side >= 1 && side + 2 * BLEED <= PAGE_SIZE;
    if (!fits(rect.width) || !fits(rect.height)) {
      throw new ContentError(
        source.file,
        `"${path}" is too large or too small: ${rect.width} by ${rect.height} pixels`,
      );
    }
    const alone = atlas === undefined && width * height > LARGE_AREA;
    const name = alone ? path : (atlas ?? posix.dirname(path));
    const key = `${name}@${density}`;
    const group = groups.get(key) ?? { name, density, alone, frames: [] };
    group.frames.push({ ...source, path, rect });
    groups.set(key, group);
  }
  return [...groups.values()];
}

function pack(group: Group): Page[] {
  const options = { smart: true, pot: false };
  const packer = new MaxRectsPacker<Rect & { frame: Frame }>(PAGE_SIZE, PAGE_SIZE, 0, options);
  packer.addArray(
    group.frames.map((frame) => {
      const { width, height } = frame.rect;
      return { frame, x: 0, y: 0, width: width + 2 * BLEED, height: height + 2 * BLEED };
    }),
  );
  return packer.bins.map(({ width, height, rects }) => {
    const frames = rects.map(({ x, y, frame }) => ({
      ...frame,
      rect: { ...frame.rect, x: x + BLEED, y: y + BLEED },
    }));
    return { ...group, width, height, frames: frames.sort((a, b) => (a.path < b.path ? -1 : 1)) };
  });
}

/** One atlas for each folder; further pages and densities of a folder are "-2", "-3" and so on. */
export function planAtlases(pictures: Map<string, Source<Picture>>): Page[] {
  const counts = new Map<string, number>();
  return groupPictures(pictures)
    .flatMap(pack)
    .map((page) => {
      const count = (counts.get(page.name) ?? 0) + 1;
      counts.set(page.name, count);
      return { ...page, name: `res/atlas/${page.name}${count > 1 ? `-${count}` : ""}` };
    });
}

import { strFromU8, unzlibSync } from "fflate";

/**
 * Many small files in one download. A pack is a zlib stream of one line of JSON, which is its
 * `PackIndex`, followed by the files in that order.
 */
export type Pack = ReadonlyMap<string, Uint8Array>;

export type PackIndex = [path: string, length: number][];

export const PACK_ENDING = ".pack";

const LINE_FEED = 0x0a;

/** Undefined for a damaged pack. */
export function readPack(file: Uint8Array): Pack | undefined {
  try {
    const bytes = unzlibSync(file);
    let end = bytes.indexOf(LINE_FEED) + 1;
    const index: PackIndex = JSON.parse(strFromU8(bytes.subarray(0, end)));
    const files = new Map<string, Uint8Array>();
    for (const [path, length] of index) {
      files.set(path, bytes.subarray(end, end + length));
      end += length;
    }
    return end === bytes.length ? files : undefined;
  } catch {
    return undefined;
  }
}

/*
 * Supplies the game's fonts in two forms, both read from installed font packages. The client gets
 * the WOFF2 files unchanged. For drawing pictures, the WOFF files are unpacked into TrueType files
 * in the cache folder, and their paths are returned.
 */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { inflateSync } from "node:zlib";
import { packageFile } from "../../content/packages";
import { cached, digest, type Outputs } from "./files";
import { CACHE_DIR } from "./paths";

const FACES = [
  ["barlow", 500],
  ["barlow", 700],
  ["barlow-condensed", 700],
] as const;

function readFace(family: string, weight: number, format: string): Buffer {
  const file = `files/${family}-latin-${weight}-normal.${format}`;
  return readFileSync(packageFile(`@fontsource/${family}`, file));
}

export function buildFonts(): Outputs {
  return new Map(
    FACES.map(([family, weight]) => [
      `font/${family}-${weight}.woff2`,
      readFace(family, weight, "woff2"),
    ]),
  );
}

/**
 * Sizes in bytes of the file header and of one table directory entry.
 */
const WOFF = { header: 44, entry: 20 };
const TRUE_TYPE = { header: 12, entry: 16 };

/** A WOFF file is a TrueType file whose tables are deflated one by one. */
function unwrapWoff(woff: Buffer): Buffer {
  const count = woff.readUInt16BE(12);
  const directory = Buffer.alloc(TRUE_TYPE.header + count * TRUE_TYPE.entry);
  // The font's flavour, which follows the WOFF signature, is the first field of a TrueType file.
  woff.copy(directory, 0, 4, 8);
  directory.writeUInt16BE(count, 4);
  const tables: Buffer[] = [];
  let offset = directory.length;
  for (let index = 0; index < count; index++) {
    const field = (at: number) => woff.readUInt32BE(WOFF.header + index * WOFF.entry + at);
    const [tag, start, storedLength, length, checksum] = [0, 4, 8, 12, 16].map(field);
    const stored = woff.subarray(start, start + storedLength);
    // Tables start at multiples of four bytes, so a table of 10 bytes takes up 12, the rest being
    // zeros. The directory still records the true length of 10.
    const table = Buffer.alloc(Math.ceil(length / 4) * 4);
    // A table is stored as it is when deflating would not shrink it, which shows in the two
    // lengths being equal.
    (storedLength < length ? inflateSync(stored) : stored).copy(table);
    [tag, checksum, offset, length].forEach((value, at) => {
      directory.writeUInt32BE(value, TRUE_TYPE.header + index * TRUE_TYPE.entry + at * 4);
    });
    tables.push(table);
    offset += table.length;
  }
  return Buffer.concat([directory, ...tables]);
}

/** The game's fonts as files that the SVG renderer can read, which web fonts are not. */
export function trueTypeFiles(): Promise<string[]> {
  return Promise.all(
    FACES.map(async ([family, weight]) => {
      const woff = readFace(family, weight, "woff");
      // Named after the content of the source font, so an updated package leads to a new file.
      const key = `${digest(woff)}.ttf`;
      await cached(key, () => unwrapWoff(woff));
      return join(CACHE_DIR, key);
    }),
  );
}

import { createHash, randomUUID } from "node:crypto";
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  writeFileSync,
} from "node:fs";
import { dirname, join, relative, sep } from "node:path";
import { deflateSync } from "node:zlib";
import { CACHE_DIR } from "./paths";

/** File contents by resource path. */
export type Outputs = Map<string, Uint8Array | string>;

export const UNFINISHED = ".unfinished";

export function digest(...parts: (Uint8Array | string)[]): string {
  const hash = createHash("sha256");
  for (const part of parts) hash.update(part).update("\0");
  return hash.digest("hex");
}

/** Writes a file in one step, so that a reader or another build never sees half of it. */
export function writeAtomically(file: string, data: Uint8Array | string): void {
  mkdirSync(dirname(file), { recursive: true });
  const temporary = `${file}.${randomUUID()}${UNFINISHED}`;
  writeFileSync(temporary, data);
  renameSync(temporary, file);
}

/** Leaves an unchanged file alone, so that file watchers do not react. */
export function writeIfChanged(file: string, text: string): void {
  if (!existsSync(file) || readFileSync(file, "utf8") !== text) writeAtomically(file, text);
}

/** The files under a folder, sorted, as relative paths with forward slashes. */
export function filesUnder(folder: string): string[] {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => relative(folder, join(entry.parentPath, entry.name)).replaceAll(sep, "/"))
    .sort();
}

/** The key must cover everything that the result depends on. */
export async function cached(
  key: string,
  make: () => Promise<Uint8Array> | Uint8Array,
): Promise<Uint8Array> {
  const file = join(CACHE_DIR, key);
  if (existsSync(file)) return readFileSync(file);
  const data = await make();
  writeAtomically(file, data);
  return data;
}

const COMPRESSED_SIGNATURE = Uint8Array.of(0x89, 0x7a, 0x69, 0x70);

/** The form of a data file that the client's loader inflates. */
export function compress(data: Uint8Array): Uint8Array {
  return Buffer.concat([COMPRESSED_SIGNATURE, deflateSync(data, { level: 9 })]);
}

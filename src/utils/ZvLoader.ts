import { unzlibSync } from "fflate";
import { loader, type Progress } from "../engine";

/** The first bytes of a compressed file. A zlib stream of its content follows. */
export const COMPRESSED_SIGNATURE: readonly number[] = [0x89, 0x7a, 0x69, 0x70];

/** Few files grow to more than this many times their size when inflated. */
const LIKELY_EXPANSION = 16;

/** Loads data files, which may be stored compressed. */
export class ZvLoader {
  /** After `done(true)` each file's content is in the loader's cache as "bytes". */
  static loadBin(
    files: readonly string[],
    done: (ok: boolean) => void,
    progress?: Progress,
    group?: string,
  ): void {
    const requests = files.map((path) => ({ path, kind: "bytes" as const }));
    // Inflates the files that arrived even if others failed: a caller can then tell which failed.
    const finish = () => done(files.map(inflateInCache).every(Boolean));
    loader.loadAll(requests, finish, progress, group);
  }
}

/**
 * The file's content, inflated if it is compressed. Throws if that fails. Some damage goes
 * unnoticed, as fflate checks no checksum.
 */
export function contentOf(file: Uint8Array): Uint8Array {
  const isCompressed = COMPRESSED_SIGNATURE.every((byte, index) => file[index] === byte);
  return isCompressed ? inflate(file.subarray(COMPRESSED_SIGNATURE.length)) : file;
}

/**
 * Gives fflate a buffer of the likely size. Its own takes 128 KB or more even for the smallest
 * file, which costs more time than inflating. fflate stops silently once the buffer is full, so
 * then a larger one is tried.
 */
function inflate(stream: Uint8Array, room = stream.length * LIKELY_EXPANSION): Uint8Array {
  const content = unzlibSync(stream, { out: new Uint8Array(room) });
  return content.length < room ? content : inflate(stream, 4 * room);
}

/** Inflates a file in the cache. If that fails, drops it, so that a retry downloads it again. */
function inflateInCache(path: string): boolean {
  const bytes = loader.get(path, "bytes");
  if (!bytes) return false;
  try {
    loader.set(path, "bytes", contentOf(bytes));
    return true;
  } catch (error) {
    console.warn(`${path} cannot be inflated: ${error}`);
    loader.clear(path);
    return false;
  }
}

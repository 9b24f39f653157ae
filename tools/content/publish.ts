import { existsSync, rmSync } from "node:fs";
import { extname, join } from "node:path";
import {
  digest,
  filesUnder,
  type Outputs,
  UNFINISHED,
  writeAtomically,
  writeIfChanged,
} from "./files";

export const VERSION_FILE = "version.json";

const HASH_LENGTH = 10;

export function versioned(path: string, data: Uint8Array | string): string {
  const ending = extname(path);
  const stem = path.slice(0, path.length - ending.length);
  return `${stem}.${digest(data).slice(0, HASH_LENGTH)}${ending}`;
}

/**
 * Makes the folder hold exactly these files, each under a name that changes with its content.
 * The version list is written last, so it never names a file that is not there yet.
 */
export function publish(outputs: Outputs, folder: string): void {
  const versions: Record<string, string> = {};
  for (const [path, data] of [...outputs].sort(([a], [b]) => (a < b ? -1 : 1))) {
    versions[path] = versioned(path, data);
    const file = join(folder, versions[path]);
    if (!existsSync(file)) writeAtomically(file, data);
  }
  writeIfChanged(join(folder, VERSION_FILE), JSON.stringify(versions));

  const current = new Set([VERSION_FILE, ...Object.values(versions)]);
  for (const name of filesUnder(folder)) {
    if (!current.has(name) && !name.endsWith(UNFINISHED))
      rmSync(join(folder, name), { force: true });
  }
}

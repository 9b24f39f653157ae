import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { filesUnder } from "./files";
import { ROOT } from "./paths";

/** The default export of a content file. */
export interface Source<T> {
  /** Relative to the repository. */
  file: string;
  value: T;
}

/** A fault in the content, as opposed to one in the build. */
export class ContentError extends Error {
  constructor(file: string, problem: string) {
    super(`${file}: ${problem}`);
  }
}

/** Runs a step so that whatever goes wrong in it names the source file. */
export async function blaming<T>(file: string, step: () => T | Promise<T>): Promise<T> {
  try {
    return await step();
  } catch (error) {
    if (error instanceof ContentError) throw error;
    throw new ContentError(file, error instanceof Error ? error.message : String(error));
  }
}

/** Loads the files that lie `depth` folders below `folder`. Deeper ones are shared code. */
export function loadSources<T>(folder: string, depth = 0): Promise<Source<T>[]> {
  const files = filesUnder(join(ROOT, folder))
    .filter((name) => name.endsWith(".ts") && !name.endsWith(".test.ts"))
    .filter((name) => name.split("/").length === depth + 1 && !name.startsWith("parts/"))
    .map((name) => `${folder}/${name}`);
  return Promise.all(
    files.map((file) =>
      blaming(file, async () => {
        const { href } = pathToFileURL(join(ROOT, file));
        const module: { default?: T } = await import(/* @vite-ignore */ href);
        if (module.default === undefined) throw new Error("has no default export");
        return { file, value: module.default };
      }),
    ),
  );
}

/** Joins the records of several files, none of which may repeat another's name. */
export function merge<T>(sources: Source<Record<string, T>>[]): Map<string, Source<T>> {
  const merged = new Map<string, Source<T>>();
  for (const { file, value: record } of sources) {
    for (const [name, value] of Object.entries(record)) {
      const earlier = merged.get(name);
      if (earlier) throw new ContentError(file, `"${name}" is already defined in ${earlier.file}`);
      merged.set(name, { file, value });
    }
  }
  return merged;
}

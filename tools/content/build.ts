import { execFile } from "node:child_process";
import { existsSync, readFileSync, rmSync, statSync } from "node:fs";
import { join, posix } from "node:path";
import { digest, filesUnder, writeAtomically } from "./files";
import { CONTENT_DIR, NAMES_FILE, ROOT, SCENE_TYPES_FILE } from "./paths";
import { VERSION_FILE } from "./publish";

const STAMP_FILE = join(ROOT, ".cache/content.stamp");

const INPUT_FOLDERS = ["content", "tools/content"];
/** An import or export of values from a file of ours. */
const IMPORT = /^(?:import|export) (?!type\b)[^"]*"(\.[^"]+)";$/gm;

/** The files with all that they import, such as the client's enumerations and row declarations. */
function withImports(files: string[]): Set<string> {
  const all = new Set(files);
  for (const file of all) {
    for (const [, path] of readFileSync(join(ROOT, file), "utf8").matchAll(IMPORT)) {
      const target = posix.join(posix.dirname(file), path);
      const imported = [target, `${target}.ts`, `${target}/index.ts`].find((name) =>
        statSync(join(ROOT, name), { throwIfNoEntry: false })?.isFile(),
      );
      if (imported) all.add(imported);
    }
  }
  return all;
}

function fingerprint(): string {
  const ownFiles = INPUT_FOLDERS.flatMap((folder) =>
    filesUnder(join(ROOT, folder)).map((name) => `${folder}/${name}`),
  ).filter((file) => /(?<!\.test|\.generated)\.(ts|json)$/.test(file));
  const sources = withImports(ownFiles);
  const settingsFiles = [".env", ".env.local"].filter((name) => existsSync(join(ROOT, name)));
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith("VITE_"));
  const inputs = [...sources, ...settingsFiles, "package-lock.json"];
  return digest(
    JSON.stringify(settings.sort()),
    ...inputs.flatMap((file) => [file, readFileSync(join(ROOT, file))]),
  );
}

function isCurrent(stamp: string): boolean {
  const results = [STAMP_FILE, NAMES_FILE, SCENE_TYPES_FILE, join(CONTENT_DIR, VERSION_FILE)];
  return results.every(existsSync) && readFileSync(STAMP_FILE, "utf8") === stamp;
}

/**
 * Writes everything that the client downloads into the folder. A separate process does it, as a
 * long-running server would still use the old sources.
 */
export function publishContent(folder: string): Promise<void> {
  const command = ["--import", "tsx", join(ROOT, "tools/content/worker.ts"), folder];
  return new Promise((resolve, reject) => {
    execFile(process.execPath, command, { cwd: ROOT }, (error, _output, complaint) => {
      if (error) reject(new Error(complaint.trim() || error.message));
      else resolve();
    });
  });
}

/**
 * Brings `CONTENT_DIR` and the scene types up to date. It rejects with the source file's name
 * when the content has a fault.
 */
export async function buildContent(): Promise<void> {
  const stamp = fingerprint();
  if (isCurrent(stamp)) return;
  if (!existsSync(join(CONTENT_DIR, VERSION_FILE)))
    console.log("Building the game. Only the first time takes this long...");
  rmSync(STAMP_FILE, { force: true });
  await publishContent(CONTENT_DIR);
  writeAtomically(STAMP_FILE, stamp);
}

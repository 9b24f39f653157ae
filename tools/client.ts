/*
 * Builds the browser client with Vite, and skips the build while its inputs are unchanged. A hash
 * of the sources, settings and lock file is kept in a stamp file beside the output, and a build
 * runs when the hash differs or either of the two is missing. A new bundle must also pass the
 * browser check before it is stamped.
 */
import { execFile } from "node:child_process";
import { createHash } from "node:crypto";
import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from "node:fs";
import { join, resolve } from "node:path";
import { promisify } from "node:util";
import { checkBrowserSupport } from "./browserSupport";

export const CLIENT_FOLDER = ".cache/client";

const STAMP_FILE = ".cache/client.stamp";
const OTHER_INPUTS = [
  "index.html",
  "vite.config.ts",
  "tsconfig.json",
  "package-lock.json",
  ".env",
  ".env.local",
];

function fingerprint(): string {
  const sources = readdirSync("src", { recursive: true, encoding: "utf8" })
    .filter((file) => !file.endsWith(".test.ts"))
    .map((file) => join("src", file));
  const hash = createHash("sha1");
  // Sorted, so that the order of the directory listing doesn't matter. The name is hashed too, so
  // a renamed file changes the result, while an absent one adds nothing.
  for (const file of [...sources.sort(), ...OTHER_INPUTS]) {
    if (statSync(file, { throwIfNoEntry: false })?.isFile())
      hash.update(file).update(readFileSync(file));
  }
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith("VITE_"));
  return hash.update(JSON.stringify(settings.sort())).digest("hex");
}

/**
 * Bundles a page in a process of its own, so that it is a production build even under the test
 * runner.
 */
export async function bundlePage(root: string, outDir: string): Promise<void> {
  const vite = ["node_modules/vite/bin/vite.js", "build", root, "--config", "vite.config.ts"];
  // Vite takes a relative output folder from `root`, not from the working directory.
  const output = ["--outDir", resolve(outDir), "--emptyOutDir"];
  const env = { ...process.env, NODE_ENV: "production" };
  await promisify(execFile)(process.execPath, [...vite, ...output], { env });
}

/** Bundles the client for production. */
export async function bundleClient(folder: string): Promise<void> {
  await bundlePage(".", folder);
  checkBrowserSupport(join(folder, "assets"));
}

/** The client that is played and tested here, made anew if anything has changed. */
export async function buildClient(): Promise<void> {
  const stamp = fingerprint();
  const isBuilt = existsSync(STAMP_FILE) && existsSync(join(CLIENT_FOLDER, "index.html"));
  if (isBuilt && readFileSync(STAMP_FILE, "utf8") === stamp) return;
  // With the stamp removed first and written last, a failed build is never taken for a current
  // one.
  rmSync(STAMP_FILE, { force: true });
  await bundleClient(CLIENT_FOLDER);
  writeFileSync(STAMP_FILE, stamp);
}

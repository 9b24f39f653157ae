import { createHash } from "node:crypto";
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";

export const CLIENT_FOLDER = ".cache/client";

const STAMP_FILE = ".cache/client.stamp";
const OTHER_INPUTS = ["index.html", "vite.config.ts", "tsconfig.json", "package-lock.json", ".env", ".env.local"];

function fingerprint(): string {
  const sources = readdirSync("src", { recursive: true, encoding: "utf8" })
    .filter((file) => !file.endsWith(".test.ts"))
    .map((file) => join("src", file));
  const hash = createHash("sha1");
  for (const file of [...sources.sort(), ...OTHER_INPUTS]) {
    if (statSync(file, { throwIfNoEntry: false })?.isFile()) hash.update(file).update(readFileSync(file));
  }
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith("VITE_"));
  return hash.update(JSON.stringify(settings.sort())).digest("hex");
}

/** Bundles the client for production, unless nothing has changed. The content is built first. */
export async function buildClient(): Promise<void> {
  const stamp = fingerprint();
  const isBuilt = existsSync(STAMP_FILE) && existsSync(join(CLIENT_FOLDER, "index.html"));
  if (isBuilt && readFileSync(STAMP_FILE, "utf8") === stamp) return;
  const { build } = await import("vite");
  await build({ build: { outDir: CLIENT_FOLDER } });
  writeFileSync(STAMP_FILE, stamp);
}

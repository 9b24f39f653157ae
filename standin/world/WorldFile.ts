import { mkdirSync, readFileSync, renameSync, writeFileSync } from "node:fs";
import { dirname } from "node:path";
import type { World } from "./types";

/** The kept world, unless there is none, it cannot be read, or its season is over. */
export function loadWorld(file: string, now: number): World | undefined {
  try {
    const world: World = JSON.parse(readFileSync(file, "utf8"));
    return now < world.season.end ? world : undefined;
  } catch {
    return undefined;
  }
}

/** Written beside the file and then moved over it, so that a stop halfway loses nothing. */
export function saveWorld(file: string, world: World): void {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(`${file}.new`, JSON.stringify(world));
  renameSync(`${file}.new`, file);
}

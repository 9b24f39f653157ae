import { readFileSync } from "node:fs";
import { join } from "node:path";
import { digest, filesUnder, writeAtomically } from "../../tools/content/files";
import { ROOT } from "../../tools/content/paths";
import type { World } from "./types";

/** Any feature may lay its data out anew, and a world names rows of the tables. */
const SOURCE_FOLDERS = ["standin", "content/facts", "content/tables"];

/** Keeps a world for as long as the sources that made it stay the same. */
export class WorldFile {
  private readonly layout = digest(
    ...SOURCE_FOLDERS.flatMap((folder) =>
      filesUnder(join(ROOT, folder))
        .filter((name) => /(?<!\.test)\.ts$/.test(name))
        .map((name) => readFileSync(join(ROOT, folder, name))),
    ),
  );

  constructor(private readonly path: string) {}

  /** Undefined when there is none, it cannot be read or it is of other sources. */
  load(): World | undefined {
    try {
      const kept: { layout: string; world: World } = JSON.parse(readFileSync(this.path, "utf8"));
      return kept.layout === this.layout ? kept.world : undefined;
    } catch {
      return undefined;
    }
  }

  save(world: World): void {
    writeAtomically(this.path, JSON.stringify({ layout: this.layout, world }));
  }
}

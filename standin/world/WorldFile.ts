import { readFileSync } from "node:fs";
import { join } from "node:path";
import { digest, filesUnder, writeAtomically } from "../../tools/content/files";
import { ROOT } from "../../tools/content/paths";
import type { World } from "./types";

/**
 * A kept world depends on the sources in these folders: on how the features store their data, and
 * on the tables' rows.
 */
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

  /**
   * Undefined if there is no readable world. One that isn't current was made by other sources, and
   * can't be played on.
   */
  load(): { world: World; isCurrent: boolean } | undefined {
    try {
      const { layout, world } = JSON.parse(readFileSync(this.path, "utf8"));
      return { world, isCurrent: layout === this.layout };
    } catch {
      return undefined;
    }
  }

  save(world: World): void {
    writeAtomically(this.path, JSON.stringify({ layout: this.layout, world }));
  }
}

import { join } from "node:path";
import { fileURLToPath } from "node:url";

export const ROOT = fileURLToPath(new URL("../..", import.meta.url));

/** Everything that the client downloads, ready to be served. */
export const CONTENT_DIR = join(ROOT, ".cache/content");

export const SCENE_TYPES_FILE = join(ROOT, "src/ui/scenes.generated.ts");

/** The names of all texts and images, for the check of the client's strings. */
export const NAMES_FILE = join(ROOT, ".cache/content-names.json");

/** The packages of whose files the content was made, for the notices that a release carries. */
export const PACKAGES_FILE = join(ROOT, ".cache/content-packages.json");

/** Drawn art and encoded sound, keyed by what they were made from. */
export const CACHE_DIR = join(ROOT, "node_modules/.cache/hardwood-content");

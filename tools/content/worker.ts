/*
 * Compiles all content, publishes it to the folder given as an argument and updates the generated
 * files, which stay untouched if compiling fails.
 */
import { usedPackages } from "../../content/packages";
import { compileContent } from "./compile";
import { writeIfChanged } from "./files";
import { NAMES_FILE, PACKAGES_FILE, SCENE_TYPES_FILE } from "./paths";
import { publish } from "./publish";
import { sceneTypes } from "./scenes";
import { ContentError } from "./sources";

const [, , folder] = process.argv;
try {
  const { outputs, scenes, names } = await compileContent();
  publish(outputs, folder);
  writeIfChanged(SCENE_TYPES_FILE, sceneTypes(scenes));
  writeIfChanged(NAMES_FILE, JSON.stringify(names));
  writeIfChanged(PACKAGES_FILE, JSON.stringify([...usedPackages].sort()));
} catch (error) {
  // A content error already names its file, so its stack is left out.
  console.error(error instanceof ContentError ? error.message : error);
  process.exitCode = 1;
}

import { compileContent } from "./compile";
import { writeIfChanged } from "./files";
import { CONTENT_DIR, SCENE_TYPES_FILE } from "./paths";
import { publish } from "./publish";
import { sceneTypes } from "./scenes";
import { ContentError } from "./sources";

try {
  const { outputs, scenes } = await compileContent();
  publish(outputs, CONTENT_DIR);
  writeIfChanged(SCENE_TYPES_FILE, sceneTypes(scenes));
} catch (error) {
  console.error(error instanceof ContentError ? error.message : error);
  process.exitCode = 1;
}

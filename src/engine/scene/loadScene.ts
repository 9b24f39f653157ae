import { loader } from "../services";
import { getClass, instantiate } from "./createNode";
import type { Scene } from "./Scene";
import type { SceneData } from "./sceneData";

/** The share of a scene's progress that its own file stands for; the rest is its images. */
const FILE_SHARE = 0.2;

/** "scene/activity.scene" and "scene/activity" are both stored as "scene/activity.json". */
function scenePath(file: string): string {
  return `${file.replace(/\.(scene|json)$/, "")}.json`;
}

/** Loads a scene file with its images. `done` gets nothing when any of them failed. */
export function loadSceneData(
  file: string,
  done: (data: SceneData | undefined) => void,
  progress?: (fraction: number) => void,
): void {
  loader.load(scenePath(file), "json", (json) => {
    const data = json as SceneData | undefined;
    if (!data) return done(undefined);
    progress?.(FILE_SHARE);
    loader.loadAll(
      data.images.map((path) => ({ path, kind: "image" })),
      (ok) => done(ok ? data : undefined),
      (fraction) => progress?.(FILE_SHARE + (1 - FILE_SHARE) * fraction),
    );
  });
}

/** Loads and builds a scene, of the class "ui.<folder>.<name>UI" if that is registered. */
export function loadScene(
  file: string,
  done: (scene: Scene | undefined) => void,
  progress?: (fraction: number) => void,
): void {
  loadSceneData(file, (data) => done(data && createScene(file, data)), progress);
}

export function createScene(file: string, data: SceneData): Scene {
  const path = scenePath(file).slice(0, -".json".length);
  const className = `ui.${path.replaceAll("/", ".")}UI`;
  const scene = instantiate(getClass(className) ? className : data.type) as Scene;
  scene.name = path.slice(path.lastIndexOf("/") + 1);
  return scene.build(data);
}

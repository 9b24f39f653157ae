/*
 * Runs inside the browser and puts one request's scenes on the stage, filled with placeholders.
 * The engine starts once, when the script loads, and every call of the global preview function
 * waits for that start. A call clears the stage, stacks its scenes in the given order, and
 * resolves once the lists have had time to fill and the loader is idle. Calls share the one stage,
 * so they must not overlap.
 */
import {
  clock,
  createScene,
  type FileConfig,
  loader,
  loadSceneData,
  type NodeData,
  registerClass,
  resetServices,
  type SceneData,
  type SpriteProps,
  setTranslator,
  stage,
} from "../../src/engine";
import { createBrowserBackend } from "../../src/engine/browser/backend";
import { startDisplay } from "../../src/engine/browser/startDisplay";
import { loadFonts } from "../../src/startup/resources";
import { UGridPanel, UList, UListPanel, URichLabel } from "../../src/ui_ext";
import { showPlaceholders } from "./placeholders";

export interface PreviewRequest {
  /** Scene files, from back to front. */
  scenes: string[];
  texts: Record<string, string>;
  atlases: FileConfig;
  /** The height that the scenes are laid out for. */
  height: number;
  /** Whether to show what starts out hidden. */
  revealed: boolean;
}

declare global {
  var preview: (request: PreviewRequest) => Promise<void>;
}

/** Lists within lists are filled one frame after another. */
const FRAMES_TO_SETTLE = 4;

/**
 * Lists inside children and inside templates are found too. A list without templates gives no
 * pair. Where names repeat, the Map made from these pairs keeps the last count.
 */
function templateCounts(data: NodeData): [string, number][] {
  const { name = "" }: SpriteProps = data.props ?? {};
  const { children = [], templates = [] } = data;
  const below = [...children, ...templates].flatMap(templateCounts);
  return templates.length > 0 ? [[name, templates.length], ...below] : below;
}

/**
 * Returns a changed copy and leaves the loaded data as it was. Templates are included, so that
 * cells made from them later show their hidden parts too.
 */
function reveal<T extends NodeData>(data: T): T {
  const { props, children, templates } = data;
  return {
    ...data,
    props: { ...props, visible: true },
    children: children?.map(reveal),
    templates: templates?.map(reveal),
  };
}

async function start(): Promise<void> {
  resetServices(createBrowserBackend());
  await startDisplay();
  for (const [name, type] of Object.entries({ UGridPanel, UList, UListPanel, URichLabel })) {
    registerClass(name, type);
  }
  await new Promise<void>((resolve) => loadFonts(resolve));
}

const started = start();

globalThis.preview = async ({ scenes, texts, atlases, height, revealed }) => {
  await started;
  loader.setFileConfig(atlases);
  setTranslator((key) => texts[key]);
  stage.removeChildren();
  for (const file of scenes) {
    const data = await new Promise<SceneData | undefined>((done) => loadSceneData(file, done));
    if (!data) throw new Error(`${file} did not load`);
    const scene = createScene(file, revealed ? reveal(data) : data);
    scene.open();
    // Only a scene as high as the stage is laid out anew. At a height of 1560 it is scaled by
    // stage.height / 1560, so it still covers exactly the stage.
    if (scene.height === stage.height)
      Object.assign(scene, { height, scaleY: stage.height / height });
    const counts = new Map(templateCounts(data));
    for (const child of scene.children) showPlaceholders(child, counts);
  }
  // The wait comes before the check, so even an idle loader gets one round of frames. Filling a
  // list may start new downloads, which call for another round.
  do {
    await new Promise<void>((resolve) => clock.frameOnce(FRAMES_TO_SETTLE, resolve, resolve));
  } while (loader.busy);
};

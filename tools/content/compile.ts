/*
 * Loads the content sources, compiles them and returns the resulting files in one map from path to
 * data, along with the compiled scenes and the names of texts and images. Pictures and languages
 * are prepared first, because scenes are compiled against a catalogue that looks names up in them.
 * Art, sounds and tables are then built side by side, and everything goes into one map before the
 * packs are made from it.
 */
import type { Art, Files, Sounds, Texts } from "../../content/define";
import type { SceneSource } from "../../content/kit/piece";
import { buildArt } from "./art";
import { compress, type Outputs } from "./files";
import { buildFonts } from "./fonts";
import { buildLanguages } from "./languages";
import { addPacks } from "./packs";
import type { Catalogue } from "./sceneCompiler";
import { buildScenes, type Scenes } from "./scenes";
import { buildSounds } from "./sounds";
import { loadSources, merge, type Source } from "./sources";
import type { ContentNames } from "./strings";
import { loadRows } from "./tableRows";
import { buildTables } from "./tables";

export interface Content {
  outputs: Outputs;
  scenes: Scenes;
  names: ContentNames;
}

/** Up to this size a table is left as it is: inflating it would take longer than reading it. */
const SMALL_TABLE_BYTES = 4096;

async function buildTableFiles(): Promise<Outputs> {
  const tables = buildTables(await loadRows());
  const pack = (data: Uint8Array) => (data.length > SMALL_TABLE_BYTES ? compress(data) : data);
  return new Map([...tables].map(([path, data]) => [path, pack(data)]));
}

/** Turns `content/` into the files that the client downloads. */
export async function compileContent(extraScenes: Source<SceneSource>[] = []): Promise<Content> {
  const [art, texts, sounds, files, sceneSources] = await Promise.all([
    loadSources<Art>("content/art"),
    loadSources<Texts>("content/lang"),
    loadSources<Sounds>("content/sound"),
    loadSources<Files>("content/files"),
    loadSources<SceneSource>("content/scenes", 1),
  ]);
  const pictures = merge(art);
  const languages = buildLanguages(texts);
  const catalogue: Catalogue = {
    // Undefined stands for an image that does not exist, which makes the scene compiler reject the
    // scene.
    imageSize: (path) => pictures.get(path)?.value,
    hasText: (key) => languages.keys.has(key),
  };
  const scenes = await buildScenes([...sceneSources, ...extraScenes], catalogue);
  const built = await Promise.all([buildArt(pictures), buildSounds(sounds), buildTableFiles()]);

  const outputs: Outputs = new Map(
    [...built, languages.outputs, buildFonts()].flatMap((part) => [...part]),
  );
  // Setting a path again replaces its data, so a file from here wins over a part built above.
  for (const [path, { value }] of merge(files)) outputs.set(path, JSON.stringify(value));
  for (const [path, data] of scenes) outputs.set(`${path}.json`, JSON.stringify(data));
  // Has to come last: it picks the members of the packs from the paths already in the map, and
  // rewrites the file configuration there.
  addPacks(outputs, scenes);
  const names = { texts: [...languages.keys], images: [...pictures.keys()] };
  return { outputs, scenes, names };
}

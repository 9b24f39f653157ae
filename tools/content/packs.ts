import { deflateSync } from "node:zlib";
import type { PackIndex } from "../../src/engine/services/pack";
import type { FileConfig } from "../../src/engine/Texture";
import { START_PACK, TO_THE_FORM, TO_THE_HOME_SCREEN } from "../../src/startup/wayHome";
import type { Outputs } from "./files";
import type { Scenes } from "./scenes";
import { ContentError } from "./sources";

const CONFIG_FILE = "fileconfig.json";
const LEGS = [TO_THE_FORM, TO_THE_HOME_SCREEN];
const LEGS_FILE = "src/startup/wayHome.ts";

export function writePack(files: Outputs): Uint8Array {
  const index: PackIndex = [...files].map(([path, data]) => [path, Buffer.byteLength(data)]);
  const parts = [`${JSON.stringify(index)}\n`, ...files.values()];
  const data = Buffer.concat(parts.map((part) => Buffer.from(part)));
  // A low `memLevel` means shorter blocks. On the whole, that makes the packs smaller.
  return deflateSync(data, { level: 9, memLevel: 6 });
}

/** The scene files on the way to the home screen, and the atlas files of their pictures. */
function layoutFiles(scenes: Scenes, atlases: FileConfig): string[] {
  const lacking = (path: string): never => {
    throw new ContentError(LEGS_FILE, `there is no "${path}"`);
  };
  const names = LEGS.flatMap((leg) => leg.scenes);
  const images = [
    ...names.flatMap((name) => scenes.get(name)?.images ?? lacking(name)),
    ...LEGS.flatMap((leg) => leg.pictures),
  ];
  const atlasOf = (image: string) =>
    Object.keys(atlases).find((atlas) => atlases[atlas].includes(image)) ?? lacking(image);
  return [...names.map((name) => `${name}.json`), ...new Set(images.map(atlasOf))];
}

/**
 * Adds the packs, and lists their files in the configuration. Each file is also published on its
 * own, for a client whose pack has failed.
 */
export function addPacks(outputs: Outputs, scenes: Scenes): void {
  const config: FileConfig = JSON.parse(String(outputs.get(CONFIG_FILE)));
  const layouts = layoutFiles(scenes, config);
  const loose = new Map(outputs);
  for (const { pack, files } of [START_PACK, ...LEGS]) {
    const belongs = (path: string) =>
      files.test(path) || (pack === START_PACK.pack && layouts.includes(path));
    const members = new Map([...loose].filter(([path]) => belongs(path)));
    for (const path of members.keys()) loose.delete(path);
    config[pack] = [...members.keys()];
    outputs.set(pack, writePack(members));
  }
  outputs.set(CONFIG_FILE, JSON.stringify(config));
}

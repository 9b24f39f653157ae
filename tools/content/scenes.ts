/*
 * Compiles the scene sources into scene data and writes the TypeScript declarations that go with
 * them. The map from `buildScenes` is the input of `sceneTypes`, which walks each compiled tree
 * and nests a type for every named control and list cell. The import lines are derived from that
 * finished type text, so the text has to be built before them.
 */
import { basename } from "node:path";
import type { SceneSource } from "../../content/kit/piece";
import type { NodeData, SceneData, SpriteProps } from "../../src/engine/scene/sceneData";
import { type Catalogue, compileScene } from "./sceneCompiler";
import { blaming, merge, type Source } from "./sources";

/** The scenes of this feature folder are the ones that the application shell and start-up show. */
const SHELL_SOURCES = "content/scenes/shell/";

/**
 * `buildScenes` starts every path with one of these and `kinds` selects by that start, so a group
 * left out here would be missing from `SCENES`.
 */
const GROUPS = ["scene", "shell"] as const;

/** Classes that `src/ui_ext` adds to the engine's. */
const EXTENDED_CONTROLS = new Set(["URichLabel", "UList", "UListPanel", "UGridPanel"]);

/** By the scene file's path without its ending, such as "scene/activity". */
export type Scenes = Map<string, SceneData>;

export async function buildScenes(
  sources: Source<SceneSource>[],
  catalogue: Catalogue,
): Promise<Scenes> {
  const byPath = merge(
    sources.map(({ file, value }) => {
      const group = file.startsWith(SHELL_SOURCES) ? "shell" : "scene";
      // Only the file name is kept: `content/scenes/shell/login.ts` becomes `shell/login`. Two
      // files of one name within a group therefore collide, even from different folders, and
      // `merge` throws.
      return { file, value: { [`${group}/${basename(file, ".ts")}`]: value } };
    }),
  );
  const scenes: Scenes = new Map();
  for (const [path, { file, value }] of byPath) {
    scenes.set(path, await blaming(file, () => compileScene(value, catalogue)));
  }
  return scenes;
}

/** Children that a control manages by itself, under names that are properties of its class. */
const OWN_PARTS = new Set(["bar", "selected"]);

function descendants({ children = [] }: NodeData): NodeData[] {
  return children.flatMap((child) => [child, ...descendants(child)]);
}

/**
 * What a built node has as properties: its named children and, for a scene or a cell, its members.
 */
function controlsOf(holder: NodeData, isRoot: boolean): Map<string, NodeData> {
  // Members may lie at any depth, yet they are reached from the root. `descendants` does not enter
  // templates, so what a cell holds stays with that cell.
  const members = isRoot ? descendants(holder).filter(({ member }) => member) : [];
  const controls = new Map<string, NodeData>();
  for (const node of [...(holder.children ?? []), ...members]) {
    const { name }: SpriteProps = node.props ?? {};
    // The first node of a name wins. Direct children come before members, and a child that is also
    // a member is met twice but entered once.
    if (name && !OWN_PARTS.has(name) && !controls.has(name)) controls.set(name, node);
  }
  return controls;
}

function imports(types: string): string[] {
  // The lookbehind skips capitals inside a word or right after a quote, so `"Title": UList` yields
  // only `UList`. Without a match the result is null, which makes an empty set.
  const used = [...new Set(types.match(/(?<![\w"])[A-Z]\w+/g))].sort();
  const own = used.filter((type) => !EXTENDED_CONTROLS.has(type));
  const extended = used.filter((type) => EXTENDED_CONTROLS.has(type));
  return [
    ...(own.length > 0 ? [`import type { ${own.join(", ")} } from "../engine";`] : []),
    ...extended.map((type) => `import type { ${type} } from "../ui_ext/${type}";`),
  ];
}

function kinds(scenes: Scenes, group: string): string[] {
  const own = [...scenes].filter(([path]) => path.startsWith(`${group}/`));
  const lines = own.map(([path, { type }]) => `    "${basename(path)}": "${type}",`);
  return [`  ${group}: {`, ...lines, "  },"];
}

/**
 * A cell counts as a root and offers its deep members, while an ordinary control offers just its
 * named children. A list with one named child and one plain cell gives `UList & {...} &
 * WithCells<[Box]>`.
 */
function nodeType(node: NodeData, isCell: boolean, indent: string): string {
  const controls = controlsOf(node, isCell);
  const cells = node.templates?.map((cell) => nodeType(cell, true, indent));
  return [
    node.type,
    ...(controls.size > 0 ? [controlsType(controls, indent)] : []),
    ...(cells ? [`WithCells<[${cells.join(", ")}]>`] : []),
  ].join(" & ");
}

function controlsType(controls: Map<string, NodeData>, indent: string): string {
  const inside = `${indent}  `;
  const lines = [...controls].map(
    ([name, node]) => `${inside}"${name}": ${nodeType(node, false, inside)};`,
  );
  return ["{", ...lines, `${indent}}`].join("\n");
}

/** The source of `src/ui/scenes.generated.ts`. */
export function sceneTypes(scenes: Scenes): string {
  const types = [...scenes]
    .map(([path, scene]) => `  "${path}": ${controlsType(controlsOf(scene, true), "  ")};`)
    .join("\n");
  return [
    "// Written by `npm run content` from content/scenes. Changes made here are lost.",
    ...imports(types),
    "",
    "/** The kind of each scene's root, by folder and name. */",
    "export const SCENES = {",
    ...GROUPS.flatMap((group) => kinds(scenes, group)),
    "} as const;",
    "",
    "/** The named controls of each scene, of its boxes, and of the cells of its lists. */",
    "export interface SceneMembers {",
    types,
    "}",
    "",
  ].join("\n");
}

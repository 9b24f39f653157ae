import { basename } from "node:path";
import type { Piece, SceneSource } from "../../content/kit/piece";
import {
  type Catalogue,
  type CompiledScene,
  cellOf,
  compileScene,
  findMembers,
  type Members,
} from "./sceneCompiler";
import { blaming, merge, type Source } from "./sources";

/** The scenes of this feature folder are the ones that the application shell and start-up show. */
const SHELL_SOURCES = "content/scenes/shell/";

const GROUPS = ["scene", "shell"] as const;

/** Classes that `src/ui_ext` adds to the engine's. */
const EXTENDED_CONTROLS = new Set(["URichLabel", "UList", "UListPanel", "UGridPanel"]);

/** By the scene file's path without its ending, such as "scene/activity". */
export type Scenes = Map<string, CompiledScene>;

export async function buildScenes(
  sources: Source<SceneSource>[],
  catalogue: Catalogue,
): Promise<Scenes> {
  const byPath = merge(
    sources.map(({ file, value }) => {
      const group = file.startsWith(SHELL_SOURCES) ? "shell" : "scene";
      return { file, value: { [`${group}/${basename(file, ".ts")}`]: value } };
    }),
  );
  const scenes: Scenes = new Map();
  for (const [path, { file, value }] of byPath) {
    scenes.set(path, await blaming(file, () => compileScene(value, catalogue)));
  }
  return scenes;
}

function classesOf(members: Members): string[] {
  return [...members.values()].flatMap(({ type, templates }) => [
    type,
    ...(templates ?? [])
      .map(cellOf)
      .flatMap((cell) => ["WithCells", cell.type, ...classesOf(findMembers(cell))]),
  ]);
}

function imports(scenes: Scenes): string[] {
  const used = [
    ...new Set([...scenes.values()].flatMap(({ members }) => classesOf(members))),
  ].sort();
  const own = used.filter((type) => !EXTENDED_CONTROLS.has(type));
  const extended = used.filter((type) => EXTENDED_CONTROLS.has(type));
  return [
    ...(own.length > 0 ? [`import type { ${own.join(", ")} } from "../engine";`] : []),
    ...extended.map((type) => `import type { ${type} } from "../ui_ext/${type}";`),
  ];
}

function kinds(scenes: Scenes, group: string): string[] {
  const own = [...scenes].filter(([path]) => path.startsWith(`${group}/`));
  const lines = own.map(([path, { data }]) => `    "${basename(path)}": "${data.type}",`);
  return [`  ${group}: {`, ...lines, "  },"];
}

function controlType({ type, templates }: Piece, indent: string): string {
  if (!templates) return type;
  const cells = templates
    .map(cellOf)
    .map((cell) => `${cell.type} & ${membersType(findMembers(cell), indent)}`);
  return `${type} & WithCells<[${cells.join(", ")}]>`;
}

function membersType(members: Members, indent: string): string {
  const inside = `${indent}  `;
  const lines = [...members].map(
    ([name, piece]) => `${inside}"${name}": ${controlType(piece, inside)};`,
  );
  return ["{", ...lines, `${indent}}`].join("\n");
}

/** The source of `src/ui/scenes.generated.ts`. */
export function sceneTypes(scenes: Scenes): string {
  return [
    "// Written by `npm run content` from content/scenes. Changes made here are lost.",
    ...imports(scenes),
    "",
    "/** The kind of each scene's root, by folder and name. */",
    "export const SCENES = {",
    ...GROUPS.flatMap((group) => kinds(scenes, group)),
    "} as const;",
    "",
    "/** The named controls of each scene, and of the cells of its lists. */",
    "export interface SceneMembers {",
    ...[...scenes].map(([path, { members }]) => `  "${path}": ${membersType(members, "  ")};`),
    "}",
    "",
  ].join("\n");
}

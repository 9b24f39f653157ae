import type { Sprite } from "../display/Sprite";
import type { NodeData } from "./sceneData";
import { bindTexts } from "./translate";

const classes = new Map<string, new () => object>();

/** Makes a class known to scene files. */
export function registerClass(name: string, type: new () => object): void {
  classes.set(name, type);
}

export function getClass(name: string): (new () => object) | undefined {
  return classes.get(name);
}

export function instantiate(name: string): object {
  const type = classes.get(name);
  if (!type) throw new Error(`No class is registered as "${name}"`);
  return new type();
}

/**
 * Builds a node and all below it, each with its named children as properties. Nodes that are marked
 * as members are added to `members`.
 */
export function createNode(data: NodeData, members?: Map<string, Sprite>): Sprite {
  return buildInto(instantiate(data.type) as Sprite, data, members);
}

/** Builds a cell of a list, with its members as properties. */
export function createCell(template: NodeData): Sprite {
  return buildRoot(instantiate(template.type) as Sprite, template, new Map());
}

/** Builds a scene or a cell. Its members, however deep they lie, become its properties too. */
export function buildRoot<Root extends Sprite>(
  root: Root,
  data: NodeData,
  members: Map<string, Sprite>,
): Root {
  buildInto(root, data, members);
  for (const node of members.values()) expose(root, node);
  return root;
}

/** Makes the node a property of the holder, unless the holder already has one of that name. */
function expose(holder: Sprite, node: Sprite): void {
  if (node.name && !(node.name in holder)) Reflect.set(holder, node.name, node);
}

function buildInto(node: Sprite, data: NodeData, members?: Map<string, Sprite>): Sprite {
  Object.assign(node, data.props);
  if (data.texts) bindTexts(node, data.texts);
  if (data.member) members?.set(node.name, node);
  node.components = data.components;
  for (const child of data.children ?? []) expose(node, node.addChild(createNode(child, members)));
  for (const template of data.templates ?? []) Reflect.set(node, "itemRender", template);
  node.onBuilt();
  return node;
}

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

/** Builds a node and all below it; those marked as members are added to `members`. */
export function createNode(data: NodeData, members?: Map<string, Sprite>): Sprite {
  return buildInto(instantiate(data.type) as Sprite, data, members);
}

/** Builds a cell of a list, with its members as properties. */
export function createCell(template: NodeData): Sprite {
  const members = new Map<string, Sprite>();
  return withMembers(createNode(template, members), members);
}

/** A member never replaces a property that the node has of its own. */
export function withMembers<Root extends Sprite>(root: Root, members: Map<string, Sprite>): Root {
  for (const [name, node] of members) if (!(name in root)) Reflect.set(root, name, node);
  return root;
}

export function buildInto(node: Sprite, data: NodeData, members?: Map<string, Sprite>): Sprite {
  Object.assign(node, data.props);
  if (data.texts) bindTexts(node, data.texts);
  if (data.member) members?.set(node.name, node);
  node.components = data.components;
  for (const child of data.children ?? []) node.addChild(createNode(child, members));
  for (const template of data.templates ?? []) Reflect.set(node, "itemRender", template);
  node.onBuilt();
  return node;
}

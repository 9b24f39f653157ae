import { Scene, type Sprite } from "../../../engine";

/** Follows names through a scene's members, children and the cells that a list shows. */
export function findItem(start: Sprite | undefined, path: readonly string[]): Sprite | undefined {
  if (path.length === 0) return undefined;
  return path.reduce<Sprite | undefined>((node, name) => {
    const member = node instanceof Scene ? node.members.get(name) : undefined;
    return member ?? node?.getChildByName(name);
  }, start);
}

import { Scene, type Sprite } from "../../../engine";
import { type ChildPath, UIFinder } from "../../../utils/UIFinder";

/** A control that the layout is known to have. Its absence is a bug in the layout, and throws. */
export function childOf<Control extends Sprite>(
  parent: Sprite,
  path: ChildPath,
  type: abstract new () => Control,
): Control {
  const found = UIFinder.GetSprite(parent, path);
  if (found instanceof type) return found;
  throw new Error(`"${parent.name}" has no ${type.name} at "${[path].flat().join("/")}"`);
}

/** Follows names through a scene's members, children and the cells that a list shows. */
export function findItem(start: Sprite | undefined, path: readonly string[]): Sprite | undefined {
  if (path.length === 0) return undefined;
  return path.reduce<Sprite | undefined>((node, name) => {
    const member = node instanceof Scene ? node.members.get(name) : undefined;
    return member ?? node?.getChildByName(name);
  }, start);
}

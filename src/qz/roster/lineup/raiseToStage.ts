import { type Sprite, stage } from "../../../engine";
import { EStageOrder } from "../../../game/EStageOrder";

/**
 * Shows a hidden part of a scene above every screen and the guide's mask, at the place and size
 * that it has in the scene. Returns a function that hides it again and puts it back.
 */
export function raiseToStage(node: Sprite): () => void {
  const { parent, x, y, scaleX, scaleY, zOrder } = node;
  if (!parent) return () => {};
  const origin = parent.localToGlobal({ x, y });
  const unit = parent.localToGlobal({ x: x + scaleX, y: y + scaleY });
  Object.assign(node, origin, { visible: true, zOrder: EStageOrder.Carried });
  stage.addChild(node.scale(unit.x - origin.x, unit.y - origin.y));
  return () =>
    void parent.addChild(Object.assign(node, { x, y, scaleX, scaleY, zOrder, visible: false }));
}

import { type Sprite, stage } from "../../../engine";
import { EStageOrder } from "../../../game/EStageOrder";

/**
 * Shows a hidden part of a scene above every screen and the guide's mask, in the place and at the
 * size that it has there. Returns the way to put it back.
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

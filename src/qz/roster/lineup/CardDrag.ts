import { type Carry, liesIn, type Point, type Sprite, stopTweens, tween } from "../../../engine";
import type { LineupSlot } from "../../data/roster/LineupEdit";
import { raiseToStage } from "./raiseToStage";

/** A place on which a card can be let go. Its ring shows while it would take the dragged card. */
export interface DropTarget {
  slot: LineupSlot;
  node: Sprite & { spt_ring: Sprite };
  /**
   * The list that the place is in, if any. A card can't be dropped on parts that are scrolled out
   * of view.
   */
  view?: Sprite;
}

export interface RosterDragRecord {
  /** The card that was picked up. It stays in its place, faded. */
  card: Sprite;
  /** The copy of the card that follows the finger. */
  copy: Sprite;
  targets: readonly DropTarget[];
  accepts(slot: LineupSlot): boolean;
  /**
   * Called when the drag ends. `slot` is undefined if the card was dropped outside all places, or
   * if the touch was cancelled.
   */
  onEnd(slot: LineupSlot | undefined): void;
}

const CARRIED_SCALE = 0.9;
const SHRINK_MS = 100;
const LEFT_BEHIND_ALPHA = 0.35;
const RINGS = {
  open: { borderColor: "#3C9A2E", borderWidth: 5, fill: undefined },
  aimed: { borderColor: "#FFC233", borderWidth: 8, fill: "#FFC23359" },
};

/** A card on its way to another place. The places that would take it are ringed. */
export class CardDrag implements Carry {
  private readonly _accepting: DropTarget[];
  private readonly _lower: () => void;

  constructor(
    private readonly _record: RosterDragRecord,
    point: Point,
  ) {
    const { card, copy, targets, accepts } = _record;
    this._accepting = targets.filter(({ slot }) => accepts(slot));
    this._lower = raiseToStage(copy);
    const { scaleX, scaleY } = copy;
    tween(copy, { scaleX: scaleX * CARRIED_SCALE, scaleY: scaleY * CARRIED_SCALE }, SHRINK_MS);
    card.alpha = LEFT_BEHIND_ALPHA;
    this.move(point);
  }

  move(point: Point): void {
    this._record.copy.pos(point.x, point.y);
    const aimed = this._TargetAt(point);
    for (const target of this._accepting) {
      dressRing(target, { visible: true, ...(target === aimed ? RINGS.aimed : RINGS.open) });
    }
  }

  end(droppedAt: Point | undefined): void {
    const { card, copy, onEnd } = this._record;
    stopTweens(copy);
    this._lower();
    card.alpha = 1;
    for (const target of this._accepting) dressRing(target, { visible: false });
    onEnd(droppedAt && this._TargetAt(droppedAt)?.slot);
  }

  /** Compares positions only, so that nothing above the places, such as a mask, blocks a drop. */
  private _TargetAt(point: Point): DropTarget | undefined {
    return this._record.targets.find(
      ({ node, view = node }) => liesIn(node, point) && liesIn(view, point),
    );
  }
}

function dressRing({ node }: DropTarget, look: Partial<Sprite>): void {
  Object.assign(node.spt_ring, look);
}

import { Box, Panel, Scene, type Sprite, stage } from "../../engine";
import { g_game } from "../../game/globals";
import { scrollBack } from "../../game/manager/UIManager";
import { isLineupGuided } from "../roster/lineup/lineupGuide";
import { Brackets } from "./Brackets";

const MOST_PRESSES = 6;
/** The lineup's guide asks to hold and drag a card, which a new user may have to practise. */
const MOST_LINEUP_PRESSES = 20;

interface Lifted {
  object: Sprite;
  parent: Sprite;
  ui_index: number;
}

/**
 * Lifts one control above the guide's mask and frames it. The control moves into a holder that
 * stands in for its parent, so it keeps its own position and anchors.
 */
export class Spotlight {
  readonly brackets: Brackets;
  private readonly _holder: Box;
  private readonly _frame: Box;
  private _lifted?: Lifted;

  constructor(
    private readonly _mask: Sprite,
    index: number,
  ) {
    const layer = (name: string) =>
      _mask.addChild(Object.assign(new Box(), { name, mouseThrough: true }));
    this._holder = layer(`ui_parent_box${index}`);
    this._holder.on("press", this, this._OnPress);
    this._frame = Object.assign(layer(`effect_index${index}`), { zOrder: 1 });
    this.brackets = new Brackets(this._frame);
  }

  /** Whether a control is lifted and visible, so that the user can tap it. */
  get isLit(): boolean {
    return this._lifted !== undefined && this._holder.visible;
  }

  Lift(object: Sprite): void {
    const { parent } = object;
    if (!parent) return;
    scrollIntoView(object);
    const guide = g_game.mgr_guide.guideExecute;
    // After a failed drag, the lineup's guide lights its card again. The count must go on.
    if (guide && !isLineupGuided()) guide.presses = 0;
    this._lifted = { object, parent, ui_index: parent.getChildIndex(object) };
    this._holder.visible = false;
    this.Follow();
  }

  /**
   * Moves the lifted control along with its parent, and lifts it again if a redrawn list has taken
   * it back.
   */
  Follow(): void {
    if (!this._lifted) return;
    const { object, parent } = this._lifted;
    this._SetLit(object.visible && !object.destroyed && isSceneShown(parent));
    if (!this._holder.visible) return;

    const inMask = (x: number, y: number) =>
      this._mask.globalToLocal(
        parent.localToGlobal({ x: x - parent.scrollX, y: y - parent.scrollY }),
      );
    const [origin, unit] = [inMask(0, 0), inMask(1, 1)];
    for (const layer of [this._holder, this._frame]) {
      layer.pos(origin.x, origin.y).scale(unit.x - origin.x, unit.y - origin.y);
    }
    this._holder.size(parent.width, parent.height);
    if (object.parent !== this._holder) this._holder.addChild(object);
    const corner = object.toParent({ x: 0, y: 0 });
    this.brackets.Frame(corner, object.width, object.height * object.scaleY);
  }

  Release(): void {
    if (!this._lifted) return;
    const { object, parent, ui_index } = this._lifted;
    this._lifted = undefined;
    this.brackets.Hide();
    if (parent.destroyed) object.destroy();
    else if (object.parent === this._holder) parent.addChildAt(object, ui_index);
  }

  /** Ends the guide if the user presses many times without effect, so that he isn't stuck. */
  private _OnPress(): void {
    const guide = g_game.mgr_guide.guideExecute;
    g_game.mgr_guide.NoteTouch();
    const most = isLineupGuided() ? MOST_LINEUP_PRESSES : MOST_PRESSES;
    if (guide && ++guide.presses >= most) g_game.mgr_guide.FinishCurGuide();
  }

  private _SetLit(isLit: boolean): void {
    if (isLit === this._holder.visible) return;
    this._holder.visible = isLit;
    if (isLit) this.brackets.Show();
    else this.brackets.Hide();
  }
}

function isSceneShown(node: Sprite | undefined): boolean {
  if (!node) return false;
  return node instanceof Scene ? node.visible && stage.contains(node) : isSceneShown(node.parent);
}

/** Scrolls the panels around the control until the user can see its middle. */
function scrollIntoView(control: Sprite): void {
  const middle = control.localToGlobal({ x: control.width / 2, y: control.height / 2 });
  for (let panel = control.parent; panel; panel = panel.parent) {
    if (!(panel instanceof Panel) || !panel.scrollBar.axis) continue;
    const place = panel.globalToLocal(middle)[panel.scrollBar.axis];
    if (place >= 0 && place <= panel.viewLength) continue;
    panel.scrollBar.stopScroll();
    scrollBack(panel, panel.scrollBar.value + place - panel.viewLength / 2);
  }
}

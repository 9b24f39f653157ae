import { type Carry, liesIn, type Point, type Sprite } from "../../../engine";
import { g_game } from "../../../game/globals";
import type { Layout } from "../../../ui";

type Window = Layout<"scene/market_tap04_list">;

const GAP_TEMPLATE = 1;

const SCROLL_STEP = 2;
const SCROLL_TICK_MS = 1000 / 30;
const LEFT_BEHIND_ALPHA = 0.35;

/**
 * Drags a row of the target list to another place, which a gap in the list marks. Places are
 * counted from 0, and the gap is not counted.
 */
export class TargetDrag implements Carry {
  private readonly _count: number;
  /** The place of the row before which the gap lies. */
  private _gap?: number;
  /** -1 upwards, 1 downwards, 0 at rest. */
  private _scrolling = 0;

  /** `onEnd` receives the place before which the row was dropped, or undefined if it stays. */
  constructor(
    private readonly _ui: Window,
    private readonly _row: Sprite,
    private readonly _from: number,
    private readonly _onEnd: (before: number | undefined) => void,
    point: Point,
  ) {
    this._count = _ui.pan_player.GetItemCount();
    _ui.pan_player.StopScroll();
    _ui.spt_arrow.visible = true;
    _row.alpha = LEFT_BEHIND_ALPHA;
    this._PointArrow(_from > 0);
    this._Follow(point);
    g_game.timer.Loop(SCROLL_TICK_MS, this, this._Scroll);
  }

  move(point: Point): void {
    const { btn_up, btn_down } = this._ui;
    btn_up.visible = btn_down.visible = true;
    this._scrolling = Number(liesIn(btn_down, point)) - Number(liesIn(btn_up, point));
    this._Follow(point);
    const aim = this._AimAt(point);
    if (!aim) return;
    this._PointArrow(this._from > aim.over);
    this._ShowGap(aim.before);
  }

  end(droppedAt: Point | undefined): void {
    const { btn_up, btn_down, spt_arrow } = this._ui;
    const aim = droppedAt && this._AimAt(droppedAt);
    g_game.timer.ClearAll(this);
    for (const part of [btn_up, btn_down, spt_arrow]) part.visible = false;
    this._row.alpha = 1;
    this._ShowGap(undefined);
    this._onEnd(aim?.over === this._from ? undefined : aim?.before);
  }

  /**
   * Returns the place under the point as `over`. A row dropped there is inserted above the place
   * `before`. Undefined outside the rows.
   */
  private _AimAt(point: Point): { over: number; before: number } | undefined {
    const { pan_player: list } = this._ui;
    if (!liesIn(list, point)) return undefined;
    const { height } = this._row;
    let y = list.globalToLocal(point).y + list.getScrollValue();
    if (this._gap !== undefined && y >= this._gap * height) {
      y -= list.GetTemplateSize(GAP_TEMPLATE);
      if (y < this._gap * height) return { over: this._gap, before: this._gap };
    }
    const over = Math.floor(y / height);
    return over < this._count ? { over, before: Math.round(y / height) } : undefined;
  }

  private _ShowGap(before: number | undefined): void {
    const { pan_player: list } = this._ui;
    if (before === this._gap) return;
    if (this._gap !== undefined) list.removeItems(this._gap, 1);
    if (before !== undefined) list.addItemAt(list.GetItemData(this._from), before, GAP_TEMPLATE);
    this._gap = before;
  }

  private _Scroll(): void {
    if (this._scrolling === 0) return;
    const { pan_player: list } = this._ui;
    list.scrollBar.value += this._scrolling * SCROLL_STEP;
    const edge = list.getScrollValue() + (this._scrolling > 0 ? list.height : 0);
    this._PointArrow(this._row.y >= edge);
  }

  private _Follow(point: Point): void {
    const { x, y } = this._ui.globalToLocal(point);
    this._ui.spt_arrow.pos(x, y);
  }

  private _PointArrow(isUp: boolean): void {
    this._ui.spt_arrow.skin = isUp ? "ui/basic/rank_up.png" : "ui/basic/rank_down.png";
  }
}

import type { Label, Sprite } from "../../engine";
import type { GameEventArgs } from "../../game/GameBaseEvent";
import { g_game, TR } from "../../game/globals";
import type { GameEventId } from "../../game/manager/EventManager";
import { UIScene } from "../../game/manager/UIManager";

/** An event that can be sent without arguments. */
export type PlainEvent = {
  [Id in GameEventId]: [] extends GameEventArgs[Id] ? Id : never;
}[GameEventId];

type HeadBox = Sprite & { img_bg: Sprite; img_arrow: Sprite; lb: Label };

const HALF_TURN = 180;

/** The heading of one sortable column. Its arrow is turned while the order is descending. */
export class CMarketSortHead {
  private _is_turned = false;

  /** With `reverse`, the column starts in descending order. */
  constructor(
    private readonly _box: HeadBox,
    private readonly key: string,
    private readonly reverse: boolean,
  ) {
    this.Reset();
  }

  /**
   * The difference between the current sort value and the one given to `AddSortHead`: 0 in the
   * column's starting order, otherwise 1 if now descending and -1 if now ascending.
   */
  get offset(): number {
    return Number(this._is_turned) - Number(this.reverse);
  }

  Reset(): void {
    this._SetTurned(this.reverse);
    this.ShowSelected(false);
  }

  Turn(): void {
    this._SetTurned(!this._is_turned);
  }

  ShowSelected(isSelected: boolean): void {
    this._box.img_bg.visible = this._box.img_arrow.visible = isSelected;
  }

  Refresh(): void {
    this._box.lb.text = TR(this.key);
    this._SetTurned(this._is_turned);
  }

  private _SetTurned(isTurned: boolean): void {
    this._is_turned = isTurned;
    this._box.img_arrow.rotation = isTurned ? HALF_TURN : 0;
  }
}

/** Turns taps on a table's headings into a sort value, and sends `_event` after each tap. */
export class CMarketSortHeadMgr {
  private readonly _map_head = new Map<number, CMarketSortHead>();
  private _now_select = 0;
  private _now_sort = 0;

  /** With `forgets`, returning to a column starts it in its default order, not in its last one. */
  constructor(
    private readonly _event: PlainEvent,
    private readonly _options = { forgets: false },
  ) {}

  get CurrentSort(): number {
    return this._now_sort;
  }

  /**
   * `sort` is the sort value for the column's ascending order or, with `reverse`, for its
   * descending one.
   */
  AddSortHead(box: HeadBox, sort: number, key: string, reverse = false): void {
    const head = new CMarketSortHead(box, key, reverse);
    this._map_head.set(sort, head);
    UIScene.EasySetNormalClick(box, this, () => this._OnHeadClick(sort, head));
  }

  InitSelect(sort: number): void {
    this._Select(sort);
    this._now_sort = sort;
  }

  /** Resets all headings, and selects that of `sort`, if there is one. */
  Reset(sort: number): void {
    for (const head of this._map_head.values()) head.Reset();
    this.InitSelect(sort);
  }

  Refresh(): void {
    for (const head of this._map_head.values()) head.Refresh();
    this._Select(this._now_select);
  }

  private _OnHeadClick(sort: number, head: CMarketSortHead): void {
    if (sort === this._now_select) head.Turn();
    else if (this._options.forgets) head.Reset();
    this._Select(sort);
    this._now_sort = sort + head.offset;
    g_game.message.Send(this._event);
  }

  private _Select(sort: number): void {
    this._now_select = sort;
    for (const [value, head] of this._map_head) head.ShowSelected(value === sort);
  }
}

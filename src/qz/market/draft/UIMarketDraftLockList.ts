/*
 * Shows the locked prospects as a ranked list that can be reordered by dragging. `_targets` holds
 * the order that the rows were drawn from, and places in it are what the drag reports back. A
 * press that lasts long enough creates a `TargetDrag`; its drop place goes through `_Move`, which
 * sends the whole new order. A refresh or the closing of the window first cancels a press in
 * progress, since its places refer to the old list.
 */
import { type PointerEvent, pointer } from "../../../engine";
import { g_game } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import type { CMarketPlayerInfo } from "../../data/market/CMarketPlayerInfo";
import { EGameEvent } from "../../QGameEvent";
import { draftCountdownText, drawScouted } from "./prospectRows";
import { TargetDrag } from "./TargetDrag";

type TargetCell = Cell<"scene/market_tap04_list", "pan_player", 0>;
/**
 * Template 1 is the gap, the same number as `GAP_TEMPLATE` in `TargetDrag`.
 */
type GapCell = Cell<"scene/market_tap04_list", "pan_player", 1>;

const HOLD_MS = 200;

/** The club's draft targets, in the order in which it wants them. */
export class UIMarketDraftLockList extends UIController {
  readonly name = "UIMarketDraftLockList";

  Initialize(): void {
    this.AddSceneEx("scene/market_tap04_list.scene", UIMarketDraftLockListScene);
    this.On(EGameEvent.MarketDraftLockListOpen, this.Open);
    this.On(EGameEvent.MarketDraftLockListClose, this.Close);
  }
}

class UIMarketDraftLockListScene extends UIScene<Layout<"scene/market_tap04_list">> {
  private _targets: readonly CMarketPlayerInfo[] = [];
  /**
   * True from the press until `onEnd` runs, whether the hold is abandoned or the drag ends.
   */
  private _is_pressed = false;

  override OnInitialize(): void {
    this.ListPanelUpdateCallback(this.ui.pan_player, this._DrawRow);
    this.SetCloseFun(this.ui.btn_ok, this, () =>
      g_game.message.Send(EGameEvent.MarketDraftLockListClose),
    );
    this.On(EGameEvent.MarketDraftRefresh, this._List);
  }

  override OnOpen(): void {
    this._List();
    this.StartCountdown(this._Tick);
  }

  /**
   * A live `TargetDrag` keeps a timer loop that stops only in its `end`, so closing has to end the
   * drag too.
   */
  override OnClose(): void {
    this._LetGo();
  }

  private _Tick(): void {
    this.ui.rlb_remain.text = draftCountdownText();
  }

  private _List(): void {
    this._LetGo();
    this._targets = g_game.mgr_market.draft.ListDraftLockedPlayers();
    this.ui.pan_player.Clear();
    for (const target of this._targets) this.ui.pan_player.addItem(target);
  }

  /** The gap shows the name of the prospect who is being dragged. */
  private _DrawRow(cell: TargetCell | GapCell, _index: number, target: CMarketPlayerInfo): void {
    if ("lb_carried" in cell) {
      cell.lb_carried.text = target.nameMask;
      return;
    }
    // Looks up the place in `_targets`, which the gap never enters, instead of relying on the
    // list's own index. This needs the row's item to be the very object in `_targets`.
    const place = this._targets.indexOf(target);
    drawScouted(cell, target);
    cell.lb_num.text = String(place + 1);
    cell.btn_player.on("press", this, this._OnPress, [cell, place]);
    UIScene.EasySetNormalClick(cell.btn_select, this, () =>
      g_game.mgr_market.draft.SendUnlockDraftRookie(target),
    );
  }

  private _OnPress(cell: TargetCell, place: number, event: PointerEvent): void {
    // Serves both outcomes. An abandoned hold or a drag without a valid drop gives no `before`, so
    // nothing is sent.
    const onEnd = (before?: number) => {
      this._is_pressed = false;
      if (before !== undefined) this._Move(place, before);
    };
    this._is_pressed = true;
    event.awaitHold({
      ms: HOLD_MS,
      abandon: onEnd,
      lift: (point) => new TargetDrag(this.ui, cell, place, onEnd, point),
    });
  }

  /**
   * Moves the target at place `from` before the one at place `before`, or to the end if there is
   * none.
   */
  private _Move(from: number, before: number): void {
    // Works on a copy: `_targets` and the rows keep the old order until `_List` runs again.
    const order = [...this._targets];
    const [moved] = order.splice(from, 1);
    // Removing the row shifts the later places down by one. With A, B, C, D, moving 0 before 3
    // leaves B, C, D and inserts at 2, giving B, C, A, D. Moving 3 before 1 needs no correction
    // and gives A, D, B, C.
    order.splice(before > from ? before - 1 : before, 0, moved);
    g_game.mgr_market.draft.SendSynDraftRookieLockList(order);
  }

  /** Cancels a drag, as the row would otherwise be dropped into a list that has changed. */
  private _LetGo(): void {
    if (this._is_pressed) pointer.cancel();
  }
}

import { clock, Label, Sprite, stage, tween } from "../../engine";
import { EStageOrder } from "../EStageOrder";
import { GameManager } from "./GameManager";

const START_Y = 250;
const END_Y = -100;

export const TIP_LAYER = "MessageTip";

/** Floats short texts up the screen, one after another. */
export class MessageTipManager extends GameManager {
  /** In milliseconds: the least time between two tips, and how long each one rises. */
  private readonly _show_cd_time = 150;
  private readonly _tween_time = 2000;
  private readonly _max_text_num = Math.ceil(this._tween_time / this._show_cd_time);
  private _layer: Sprite | undefined;
  private _queue: string[] = [];
  private readonly _moving = new Set<Label>();
  private _pool: Label[] = [];
  private _last_show_time = Number.NEGATIVE_INFINITY;

  Initialize(): void {
    this._layer = Object.assign(new Sprite(), {
      name: TIP_LAYER,
      zOrder: EStageOrder.MessageTip,
      mouseEnabled: false,
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
    });
    stage.addChild(this._layer);
  }

  /** Destroying the layer destroys the labels, which ends their motions. */
  Destroy(): void {
    this._layer?.destroy();
    this._layer = undefined;
    this._queue = [];
    this._pool = [];
    this._moving.clear();
  }

  AddText(text: string): void {
    if (this._layer) this._queue.push(text);
  }

  Tick(): void {
    const isTooSoon = Math.abs(clock.now() - this._last_show_time) < this._show_cd_time;
    if (isTooSoon || this._moving.size >= this._max_text_num) return;
    const text = this._queue.shift();
    if (text !== undefined) this._Show(text);
  }

  private _Show(text: string): void {
    this._last_show_time = clock.now();
    const label = this._pool.pop() ?? createLabel();
    Object.assign(label, { text, y: START_Y, visible: true });
    label.size(stage.width, stage.height);
    this._moving.add(label);
    this._layer?.addChild(label);
    tween(label, { y: END_Y }, this._tween_time, {
      onComplete: () => {
        label.visible = false;
        this._moving.delete(label);
        this._pool.push(label);
      },
    });
  }
}

/** The outline keeps the white text readable while it passes over white cards. */
function createLabel(): Label {
  return Object.assign(new Label(), {
    color: "#FFFFFF",
    fontSize: 20,
    bold: true,
    stroke: 6,
    strokeColor: "#0A1426",
    align: "center",
    wordWrap: true,
    overflow: "visible",
  });
}

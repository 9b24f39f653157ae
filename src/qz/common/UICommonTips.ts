import { clamp, clock, isLarge, type PointerEvent, stage } from "../../engine";
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import type { CommonTip } from "../events/payloads/common";
import { EGameEvent } from "../QGameEvent";

/** What the frame adds to the size of its text. */
const FRAME = { width: 40, height: 34 };
/** A label of this width or height takes that of its text. */
const UNBOUNDED = 0;
const DOUBLE_TAP_MS = 300;

/** A floating text at the place that the caller asks for. Any tap closes it, and still does its work. */
export class UICommonTips extends UIController<[tip: CommonTip]> {
  readonly name = "UICommonTips";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/challenge_tips4_tips.scene", UICommonTipsScene).isShowEffect = false;
    this.On(EGameEvent.CommonTipsOpen, this.Open, true);
    this.On(EGameEvent.CommonTipsClose, this.Close);
  }
}

class UICommonTipsScene extends UIScene<Layout<"scene/challenge_tips4_tips">> {
  private _text = "";
  private _openedAt = 0;

  override OnInitialize(): void {
    UIScene.EasySetNormalClick(this.ui.box_tip, this, this._Dismiss);
  }

  override OnClose(): void {
    stage.off("press", this);
    stage.off("release", this);
  }

  override OnDestroy(): void {
    this.OnClose();
  }

  override OnOpen(tip: CommonTip): void {
    stage.on("press", this, this._OnPress);
    stage.on("release", this, this._OnRelease);
    this._openedAt = clock.now();
    this._Draw(tip);
  }

  /** The tap that closes one tip may ask for another. If it is the same, the player is done with it. */
  override OnReOpen(tip: CommonTip): void {
    if (tip.text !== this._text) g_game.timer.Clear(this, this._Dismiss);
    this._Draw(tip);
  }

  /** The defaults go into the caller's record, so a reused one keeps its first width. */
  private _Draw(tip: CommonTip): void {
    const { box_tip: frame, rlb_text: label, width, height } = this.ui;
    this._text = tip.text;
    tip.min_w ??= 0;
    tip.leading ??= 0;
    label.size(UNBOUNDED, UNBOUNDED);
    label.text = tip.text || " ";
    label.leading = tip.leading;
    label.align = tip.align ?? "left";
    label.valign = tip.valign ?? "top";
    tip.max_w ??= Math.max(tip.min_w, Math.ceil(label.textWidth) + FRAME.width);

    frame.width = Math.min(tip.max_w, width);
    label.width = frame.width - FRAME.width;
    frame.height = label.textHeight + FRAME.height;
    // A tip placed at the player's finger would often leave the screen.
    frame.x = clamp(tip.x, 0, width - frame.width);
    frame.y = clamp(tip.y, 0, Math.max(0, height - frame.height));
  }

  /** Beside a window beneath the tip, the tap must not close that too. */
  private _OnPress(press: PointerEvent): void {
    const scenes = this.ui.parent?.children ?? [];
    const above = scenes.slice(scenes.indexOf(this.ui) + 1);
    const isAbove = above.some((scene) => scene.contains(press.target));
    if (!isAbove && isLarge(press.target)) press.preventClick();
  }

  /**
   * The tap's own work comes first, and another tip opens a frame later. The second half of a double
   * tap leaves open what the first has opened.
   */
  private _OnRelease(): void {
    if (clock.now() - this._openedAt < DOUBLE_TAP_MS) return;
    g_game.timer.FrameOnce(2, this, this._Dismiss);
  }

  private _Dismiss(): void {
    g_game.message.Send(EGameEvent.CommonTipsClose);
  }
}

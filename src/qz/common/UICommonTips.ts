import { clamp } from "../../engine";
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import type { CommonTip } from "../events/payloads/common";
import { EGameEvent } from "../QGameEvent";
import { TipDismissal } from "./TipDismissal";

/** How much larger the frame is than its text. */
const FRAME = { width: 40, height: 34 };
/** The room between a tip and the edges of the stage. */
const MARGIN = 8;
/** A label of this width and height sets no limit to its text. */
const UNBOUNDED = 0;

/** A floating text at the place that the caller asks for. */
export class UICommonTips extends UIController<[tip: CommonTip]> {
  readonly name = "UICommonTips";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/challenge_tips4_tips.scene", UICommonTipsScene).isShowEffect = false;
    this.On(EGameEvent.CommonTipsOpen, this.Open);
    this.On(EGameEvent.CommonTipsClose, this.Close);
  }
}

class UICommonTipsScene extends UIScene<Layout<"scene/challenge_tips4_tips">> {
  private _dismissal?: TipDismissal;

  override OnInitialize(): void {
    this._dismissal = new TipDismissal(this.ui, () =>
      g_game.message.Send(EGameEvent.CommonTipsClose),
    );
  }

  /**
   * Sets `tip.max_w` if it is missing. So if the caller uses the object again, the next text gets
   * the width of the first.
   */
  override OnOpen(tip: CommonTip): void {
    const { box_tip: frame, rlb_text: label, width, height } = this.ui;
    this._dismissal?.Begin(tip.text);
    tip.min_w ??= 0;
    tip.leading ??= 0;
    label.size(UNBOUNDED, UNBOUNDED);
    label.text = tip.text || " ";
    label.leading = tip.leading;
    label.align = tip.align ?? "left";
    label.valign = tip.valign ?? "top";
    tip.max_w ??= Math.max(tip.min_w, Math.ceil(label.textWidth) + FRAME.width);

    frame.width = Math.min(tip.max_w, width - 2 * MARGIN);
    label.width = frame.width - FRAME.width;
    frame.height = label.textHeight + FRAME.height;
    // Keeps the tip on the screen, even if it is placed at the user's finger near an edge.
    frame.x = clamp(tip.x, MARGIN, width - frame.width - MARGIN);
    frame.y = clamp(tip.y, MARGIN, Math.max(MARGIN, height - frame.height - MARGIN));
  }
  override OnReOpen(tip: CommonTip): void {
    this.OnOpen(tip);
  }
}

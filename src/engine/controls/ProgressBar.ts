import { clamp } from "../display/geometry";
import { Sprite } from "../display/Sprite";
import { watch } from "../display/watch";

export class ProgressBar extends Sprite {
  /** 0 to 1; anything beyond shows as the nearer end. */
  declare value: number;

  static {
    watch(ProgressBar, { value: 0 }, (it) => it.showValue());
  }

  /** The filled part. */
  get bar(): Sprite | undefined {
    return this.getChildByName("bar");
  }

  override onBuilt(): void {
    this.showValue();
  }

  protected override resized(): void {
    super.resized();
    this.showValue();
  }

  private showValue(): void {
    fillBar(this, clamp(this.value || 0, 0, 1));
  }
}

/**
 * Resizes a track's child "bar" to the given share of the track. A full bar has the same margin at
 * both ends.
 */
export function fillBar(track: Sprite, fraction: number): void {
  const bar = track.getChildByName("bar");
  if (!bar) return;
  bar.right = undefined;
  bar.width = (track.width - 2 * bar.x) * fraction;
  bar.visible = fraction > 0;
}

import { clamp, type Point } from "../display/geometry";
import { Sprite } from "../display/Sprite";
import { watch } from "../display/watch";
import type { PointerEvent } from "../input/PointerEvent";
import { fillBar } from "./ProgressBar";

/**
 * Sends "change" for every new value, set by code or by the user, and "changed" when the user
 * lets go. The properties are described with `SliderProps`.
 */
export class HSlider extends Sprite {
  declare min: number;
  declare max: number;

  static {
    watch(HSlider, { min: 0, max: 100 }, (it) => it.setValue(it.current));
  }

  tick = 1;
  jumpsToTap = true;
  changeHandler: ((value: number) => void) | undefined;
  /** Whether the user is moving the thumb. */
  dragging = false;
  private current = 0;

  constructor() {
    super();
    this.pressFeedback = false;
    this.on("click", this, this.onClick);
    this.on("dragstart", this, this.onDragStart);
  }

  get value(): number {
    return this.current;
  }

  set value(value: number) {
    this.setValue(value);
  }

  override onBuilt(): void {
    // At either end, half of the thumb lies outside the track. That half has to take taps too.
    const thumb = this.getChildByName("thumb");
    if (thumb) thumb.mouseEnabled = true;
    this.showValue();
  }

  protected override resized(): void {
    super.resized();
    this.showValue();
  }

  private setValue(wanted: number): void {
    const stepped = this.tick > 0 ? Math.round(wanted / this.tick) * this.tick : wanted;
    const value = clamp(Number(stepped.toFixed(6)) || 0, this.min, this.max);
    const changed = value !== this.current;
    this.current = value;
    this.showValue();
    if (!changed) return;
    this.emit("change");
    this.changeHandler?.(value);
  }

  private onClick(event: PointerEvent): void {
    if (!this.jumpsToTap) return;
    this.setValue(this.valueAt(event.point));
    this.emit("changed");
  }

  private onDragStart(event: PointerEvent): void {
    if (event.axis !== "x") return;
    this.dragging = true;
    const offset = this.jumpsToTap ? 0 : this.current - this.valueAt(event.point);
    event.claimDrag({
      move: (point) => this.setValue(this.valueAt(point) + offset),
      end: () => {
        this.dragging = false;
        this.emit("changed");
      },
    });
  }

  private valueAt(point: Point): number {
    return this.min + (this.globalToLocal(point).x / this.width) * (this.max - this.min);
  }

  private showValue(): void {
    const fraction = this.max > this.min ? (this.current - this.min) / (this.max - this.min) : 0;
    fillBar(this, fraction);
    const thumb = this.getChildByName("thumb");
    if (thumb) thumb.x = Math.round(this.width * fraction - thumb.width / 2 + thumb.pivotX);
  }
}

import { Sprite } from "../display/Sprite";
import { ScrollBar } from "./ScrollBar";

const AXES = { vertical: "y", horizontal: "x", none: undefined } as const;

/** Scrolls its children inside its bounds, as far as they reach. */
export class Panel extends Sprite {
  readonly scrollBar = new ScrollBar(this, () => this.measure());
  private measuredReach = -1;

  constructor() {
    super();
    this.clip = true;
  }

  get scroll(): keyof typeof AXES {
    const { axis } = this.scrollBar;
    if (!axis) return "none";
    return axis === "x" ? "horizontal" : "vertical";
  }

  set scroll(direction: keyof typeof AXES) {
    this.scrollBar.axis = AXES[direction];
  }

  get horizontal(): boolean {
    return this.scrollBar.axis === "x";
  }

  /** The length of the view along the scroll axis. */
  get viewLength(): number {
    return this.horizontal ? this.width : this.height;
  }

  /** Takes the children's new extent into account at once. */
  refresh(): void {
    this.measure();
  }

  protected contentLength(): number {
    return this.children.reduce((length, child) => {
      if (!child.visible) return length;
      const end = this.horizontal
        ? child.x + (child.width - child.pivotX) * child.scaleX
        : child.y + (child.height - child.pivotY) * child.scaleY;
      return Math.max(length, end);
    }, 0);
  }

  /** Measures the scroll range again, and replaces one that was set by hand. */
  protected resetRange(): void {
    this.measuredReach = -1;
    this.measure();
  }

  /**
   * Fits the scroll range to the content. A range that was set by hand stays until the measured
   * range changes.
   */
  protected measure(): void {
    const reach = Math.max(0, this.contentLength() - this.viewLength);
    if (reach === this.measuredReach) return;
    this.measuredReach = reach;
    this.scrollBar.max = reach;
  }
}

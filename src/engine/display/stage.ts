import type { Point } from "./geometry";
import { Sprite } from "./Sprite";

/** "exactfit" stretches the design size over the window; "noscale" takes the window's size. */
export type ScaleMode = "exactfit" | "noscale";

/** The part of the window that holds the stage. */
export interface WindowSize {
  /** In canvas pixels. On large, sharp screens these are larger than device pixels. */
  width: number;
  height: number;
  /** In page pixels. */
  clientWidth: number;
  clientHeight: number;
}

export const DESIGN_WIDTH = 720;
export const DESIGN_HEIGHT = 1280;

const DESIGN_WINDOW: WindowSize = {
  width: DESIGN_WIDTH,
  height: DESIGN_HEIGHT,
  clientWidth: DESIGN_WIDTH,
  clientHeight: DESIGN_HEIGHT,
};

/** The root of the display tree. It sends "resize", and events of the page such as "focus". */
export class Stage extends Sprite {
  windowSize = DESIGN_WINDOW;
  /** Where the pointer was last seen. */
  mouseX = 0;
  mouseY = 0;
  /** The number of the frame that isn't drawn, as it ends in the middle of a change. */
  undrawnFrame?: number;
  private mode: ScaleMode = "exactfit";

  constructor() {
    super();
    this.fit();
  }

  get scaleMode(): ScaleMode {
    return this.mode;
  }

  set scaleMode(mode: ScaleMode) {
    this.mode = mode;
    this.fit();
  }

  /** Canvas pixels per stage pixel. */
  get pixelScale(): Point {
    return { x: this.windowSize.width / this.width, y: this.windowSize.height / this.height };
  }

  protected override get isAttached(): boolean {
    return true;
  }

  setWindowSize(size: WindowSize): void {
    this.windowSize = size;
    this.fit();
  }

  /** Empties the stage and forgets its listeners. */
  reset(windowSize = DESIGN_WINDOW): void {
    this.offAll();
    // Doesn't destroy the nodes, so that their "destroyed" handlers don't run. They don't run on a
    // reload of the page either.
    this.removeChildren();
    this.mode = "exactfit";
    this.setWindowSize(windowSize);
  }

  private fit(): void {
    const { width, height } = this.mode === "exactfit" ? DESIGN_WINDOW : this.windowSize;
    this.givenWidth = width;
    this.givenHeight = height;
    this.resized();
  }
}

export const stage = new Stage();

/** Whether the node is in the stage's tree, and neither hidden itself nor below a hidden node. */
export function isOnStage(node: Sprite | undefined): boolean {
  return node === stage || (node?.visible === true && isOnStage(node.parent));
}

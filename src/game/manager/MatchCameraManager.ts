import type { Point } from "../../engine";
import { GameManager } from "./GameManager";

/** How far a record's court extends beyond the court picture on each side, in court units. */
const BORDER = 29;
/** The sizes of the ball and the backboard, in court units. */
const BALL_SIZE = 25;
const BACKBOARD = { width: 76, height: 88 };
/** The court's distance from the top of the scene. `setCanvas` adds its `offsetY` to this. */
const COURT_TOP = 253;
/** How far the view may scroll past either end of the court picture. */
const OVERSCROLL = 20;

/**
 * Maps the court units of a match record to pixels. The court fills the height that it is given
 * and scrolls sideways to keep the play in view.
 */
export class MatchCameraManager extends GameManager {
  /** The court of a record, in court units. */
  readonly feildWidth = 1012;
  readonly feildHeight = 600;
  /** The left and the right basket, in court units. */
  readonly realBasket: readonly [Point, Point] = [
    { x: 83, y: 300 },
    { x: 926, y: 300 },
  ];
  /** The court picture, in its own pixels. */
  readonly realBackgroundWidth = 954;
  readonly realBackgroundHeight = 510;

  canvasWidth = 0;
  canvasHeight = 0;
  backgroundWidth: number = this.realBackgroundWidth;
  backgroundHeight: number = this.realBackgroundHeight;
  /** Pixels per court unit. */
  scaleWidth = 1;
  scaleHeight = 1;
  real_borderX = BORDER;
  real_borderY = BORDER;
  /** The drawn court's top left corner in the scene. */
  baseX = 0;
  baseY = COURT_TOP;
  /** The ball's drawn width and height in a player's hand. It is drawn larger when it rises. */
  ballRadius = BALL_SIZE;
  backboardWidth = BACKBOARD.width;
  backboardHeight = BACKBOARD.height;

  Initialize(): void {}

  Destroy(): void {}

  /**
   * Fits the court into the given height. Ignores the horizontal offset, as the court always begins
   * at the scene's left edge.
   */
  setCanvas(width: number, height: number, _offsetX = 0, offsetY = 0): void {
    this.canvasWidth = width;
    this.canvasHeight = height;
    this.backgroundWidth = (this.realBackgroundWidth * height) / this.realBackgroundHeight;
    this.backgroundHeight = height;
    this.scaleWidth = this.backgroundWidth / (this.feildWidth - 2 * BORDER);
    this.scaleHeight = this.backgroundHeight / (this.feildHeight - 2 * BORDER);
    this.real_borderX = BORDER * this.scaleWidth;
    this.real_borderY = BORDER * this.scaleHeight;
    this.baseY = COURT_TOP + offsetY;
    this.backboardWidth = BACKBOARD.width * this.scaleWidth;
    this.backboardHeight = BACKBOARD.height * this.scaleHeight;
    this.ballRadius = BALL_SIZE * this.scaleWidth;
  }

  /** The position that centres a sprite on a court point, from the court's top left corner. */
  GetPlayerPos(x: number, y: number, sprite: { width: number; height: number }): Point {
    return {
      x: x * this.scaleWidth - sprite.width / 2 - this.real_borderX,
      y: y * this.scaleHeight - sprite.height / 2 - this.real_borderY,
    };
  }

  /** The ball's top left corner in the scene. */
  GetBallPos(x: number, y: number): Point {
    const onCourt = this.GetPlayerPos(x, y, { width: this.ballRadius, height: this.ballRadius });
    return { x: this.baseX + onCourt.x, y: this.baseY + onCourt.y };
  }

  /** How far to scroll to bring a court x to the middle, or as near to it as the view may go. */
  getFeildOffset(x: number): number {
    const centred = this.GetBallPos(x, 0).x - this.canvasWidth / 2;
    const farthest = this.backgroundWidth + 2 * this.baseX - this.canvasWidth;
    return Math.min(Math.max(centred, -OVERSCROLL), farthest + OVERSCROLL);
  }
}

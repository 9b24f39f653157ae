import {
  clamp,
  Image,
  type Point,
  type Sprite,
  stage,
  stopTweens,
  type TweenHandle,
  tween,
} from "../../engine";
import { g_game } from "../../game/globals";

const SIZE = { width: 34, height: 38, pivotX: 17, pivotY: 19 };
/** `x` and `y` tell the corner: 0 is the left or the top, 1 the right or the bottom. */
const CORNERS = [
  { x: 0, y: 0, skin: "ui/guidance/eff_01.png", scaleX: -1 },
  { x: 1, y: 0, skin: "ui/guidance/eff_01.png", scaleX: 1 },
  { x: 0, y: 1, skin: "ui/guidance/eff_02.png", scaleX: 1 },
  { x: 1, y: 1, skin: "ui/guidance/eff_03.png", scaleX: 1 },
];
const BLINK = { ms: 700, faintest: 0.3 };
const FLIGHT = { x: 100, y: 200, ms: 200, pauseMs: 300 };

/** Four blinking corners around the thing to tap. */
export class Brackets {
  private readonly _corners: Image[];
  private _flights: TweenHandle[] = [];

  constructor(private readonly _box: Sprite) {
    _box.mouseEnabled = false;
    this._corners = CORNERS.map(({ skin, scaleX }, index) =>
      _box.addChild(
        Object.assign(new Image(), SIZE, { name: `spt_eff${index + 1}`, skin, scaleX }),
      ),
    );
  }

  /**
   * Places the corners around a rectangle in the box's coordinates, but never beyond the stage.
   * Does nothing while the corners are flying in.
   */
  Frame({ x, y }: Point, width: number, height: number): void {
    if (this._flights.length > 0) return;
    const from = this._box.globalToLocal({ x: 0, y: 0 });
    const to = this._box.globalToLocal({ x: stage.width, y: stage.height });
    for (const [index, corner] of CORNERS.entries()) {
      this._corners[index].pos(
        clamp(x + corner.x * width, from.x + SIZE.pivotX, to.x - SIZE.pivotX),
        clamp(y + corner.y * height, from.y + SIZE.pivotY, to.y - SIZE.pivotY),
      );
    }
  }

  Show(): void {
    this._Rest();
    this._box.visible = true;
    this._Blink();
  }

  Hide(): void {
    this._Rest();
    this._box.visible = false;
  }

  /** Lets the corners fly in from outside, to draw the eye after a tap in the wrong place. */
  FlyIn(): void {
    this._Rest();
    this._flights = this._corners.map((corner, index) => {
      const { x, y } = corner;
      const side = CORNERS[index];
      corner.pos(x + (side.x ? FLIGHT.x : -FLIGHT.x), y + (side.y ? FLIGHT.y : -FLIGHT.y));
      return tween(corner, { x, y }, FLIGHT.ms);
    });
    g_game.timer.Once(FLIGHT.pauseMs, this, this._Resume);
  }

  private _Resume(): void {
    this._Rest();
    if (this._box.visible) this._Blink();
  }

  private _Blink(): void {
    const alpha = this._box.alpha === 1 ? BLINK.faintest : 1;
    tween(this._box, { alpha }, BLINK.ms, { onComplete: () => this._Blink() });
  }

  private _Rest(): void {
    g_game.timer.ClearAll(this);
    for (const flight of this._flights.splice(0)) flight.complete();
    stopTweens(this._box);
    this._box.alpha = 1;
  }
}

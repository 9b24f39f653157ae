import type { Point } from "../../../engine";
import { g_game } from "../../../game/globals";
import type { FrameState, MatchReplay } from "../MatchReplay";
import type { MatchLayout, MatchView } from "./MatchView";

const TICKS_IN_NET = 5;

/**
 * Draws the ball. After a basket, the ball hangs in the net for a moment, and then stays hidden
 * until it moves.
 */
export class BallView implements MatchView {
  /** Where the ball last went in, in court units. */
  private _shot_in?: Point;
  private _ticks_in_net = 0;

  constructor(private readonly _ui: MatchLayout) {}

  Start(): void {
    this._shot_in = undefined;
    this._ticks_in_net = 0;
  }

  Draw({ ball }: FrameState, replay: MatchReplay): void {
    replay.CallBall(ball);
    const { x, y, shotIn, hide } = ball;
    if (shotIn && !hide) this._shot_in = { x, y };
    const isInNet = !hide && x === this._shot_in?.x && y === this._shot_in.y;
    this._ticks_in_net = isInNet ? this._ticks_in_net + 1 : 0;

    const { sp_ball, sp_court_net1 } = this._ui;
    const camera = g_game.match_camera;
    const { ballRadius } = camera;
    const place = camera.GetBallPos(x, y);
    const size = isInNet ? ballRadius : ballRadius * ball.scale;
    // The ball swells around its center as it rises.
    const swell = (size - ballRadius) / 2;
    sp_ball.pos(place.x - swell, place.y - swell).size(size, size);
    sp_ball.zOrder = ball.zOrder;
    sp_ball.visible = !hide && this._ticks_in_net <= TICKS_IN_NET;
    sp_court_net1.pos(place.x, place.y).size(ballRadius, ballRadius);
    sp_court_net1.visible = isInNet && sp_ball.visible;
  }
}

import type { Sprite } from "../../../engine";
import { g_game } from "../../../game/globals";
import { SetStadium } from "../../tools/stadium";
import type { FrameState, MatchReplay, PlayParam } from "../MatchReplay";
import type { MatchLayout, MatchView } from "./MatchView";

/**
 * The painted area under each basket, in pixels of the court picture: a middle part between two
 * strips.
 */
const LANE = { length: 194, middle: 120, strip: 20 };

/** Draws the floor with its painted areas, logo and baskets, and scrolls it to follow the ball. */
export class CourtView implements MatchView {
  constructor(private readonly _ui: MatchLayout) {}

  Start(replay: MatchReplay): void {
    this._LayOut(replay.GetInitPlayParam());
    SetStadium(this._ui.box_bg, replay.GetMatchHead());
  }

  Draw({ ball }: FrameState): void {
    const offset = g_game.match_camera.getFeildOffset((ball.player ?? ball).x);
    this._ui.box_court.scrollX = offset;
    // Keeps the court's painted surround in view, as it is no wider than the view.
    this._ui.pattern_color11.x = offset;
  }

  private _LayOut(param: PlayParam): void {
    const ui = this._ui;
    const { baseX, baseY, backgroundWidth: width, backgroundHeight: height } = param;
    const middle = baseY + height / 2;
    for (const floor of [ui.img_bg, ui.spt_bg]) floor.pos(baseX, baseY).size(width, height);
    for (const logo of [ui.sp_nologo, ui.spt_logo]) logo.pos(baseX + width / 2, middle);
    ui.box_player.pos(baseX, baseY);

    const length = (LANE.length * width) / param.realBackgroundWidth;
    const inner = (LANE.middle * height) / param.realBackgroundHeight;
    const strip = (LANE.strip * height) / param.realBackgroundHeight;
    const lane = (x: number, upper: Sprite, centre: Sprite, lower: Sprite) => {
      upper.pos(x, middle - inner / 2 - strip).size(length, strip);
      centre.pos(x, middle - inner / 2).size(length, inner);
      lower.pos(x, middle + inner / 2).size(length, strip);
    };
    lane(baseX, ui.pattern_color12, ui.pattern_color21, ui.pattern_color13);
    lane(baseX + width - length, ui.pattern_color15, ui.pattern_color22, ui.pattern_color14);

    const { backboardWidth, backboardHeight } = param;
    const basket = (x: number, sprite: Sprite) =>
      sprite.pos(x, middle - backboardHeight / 2).size(backboardWidth, backboardHeight);
    basket(baseX, ui.sp_court_net2);
    basket(baseX + width - backboardWidth, ui.sp_court_net);
  }
}

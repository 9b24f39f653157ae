/*
 * Checks the scrolling limits of `MatchCameraManager` and that its player and ball positions
 * agree, using a canvas 580 pixels high.
 */
import { describe, expect, it } from "vitest";
import { MatchCameraManager } from "./MatchCameraManager";

function cameraFor(width: number): MatchCameraManager {
  const camera = new MatchCameraManager();
  camera.setCanvas(100, 100, 0, 40);
  // Replaces all that the first call set: `baseY` becomes 253 + 5 = 258, with nothing left of the
  // earlier 40.
  camera.setCanvas(width, 580, 0, 5);
  return camera;
}

describe("the court camera", () => {
  it.each([
    ["follows the play to the left basket", 720, 83, -20],
    ["follows the play to the centre spot", 720, 506, 168.25],
    ["follows the play to the right basket", 720, 926, 384.94],
    ["stays in the middle if the canvas is wider than the court", 1200, 83, -95.06],
  ])("%s", (_place, width, x, offset) => {
    // The court is drawn 954 × 580 / 510 = 1084.94 pixels wide, so on a 720 canvas scrolling ends
    // at 1084.94 - 720 + 20 = 384.94.
    expect(cameraFor(width).getFeildOffset(x)).toBeCloseTo(offset, 1);
  });

  it("draws a player and the ball around the same point if they are at the same place on the court", () => {
    const camera = cameraFor(720);
    const player = camera.GetPlayerPos(506, 300, { width: 58, height: 58 });
    const ball = camera.GetBallPos(506, 300);

    // Player positions start at the court's corner, ball positions at the scene's, hence the extra
    // 258 in the ball's y below.
    expect(player.x + 29).toBeCloseTo(1084.94 / 2, 1);
    expect(player.y + 29).toBeCloseTo(290);
    expect(ball.x + camera.ballRadius / 2).toBeCloseTo(player.x + 29);
    expect(ball.y + camera.ballRadius / 2).toBeCloseTo(258 + 290);
  });
});

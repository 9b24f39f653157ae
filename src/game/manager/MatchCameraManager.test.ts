import { describe, expect, it } from "vitest";
import { MatchCameraManager } from "./MatchCameraManager";

function cameraFor(width: number): MatchCameraManager {
  const camera = new MatchCameraManager();
  camera.setCanvas(100, 100, 0, 40);
  camera.setCanvas(width, 580, 0, 5);
  return camera;
}

describe("the court camera", () => {
  it.each([
    ["the left basket", 720, 83, -20],
    ["the centre spot", 720, 506, 168.25],
    ["the right basket", 720, 926, 384.94],
    ["the middle, on a canvas wider than the court", 1200, 83, -95.06],
  ])("scrolls to %s", (_place, width, x, offset) => {
    expect(cameraFor(width).getFeildOffset(x)).toBeCloseTo(offset, 1);
  });

  it("centres players and the ball on the same spot of the picture", () => {
    const camera = cameraFor(720);
    const player = camera.GetPlayerPos(506, 300, { width: 58, height: 58 });
    const ball = camera.GetBallPos(506, 300);

    expect(player.x + 29).toBeCloseTo(1084.94 / 2, 1);
    expect(player.y + 29).toBeCloseTo(290);
    expect(ball.x + camera.ballRadius / 2).toBeCloseTo(player.x + 29);
    expect(ball.y + camera.ballRadius / 2).toBeCloseTo(258 + 290);
  });
});

/*
 * Checks both ways of finding the star controls against one mask.
 */
import { expect, it } from "vitest";
import { startGame } from "../../../../tests/harness";
import { Image, Sprite } from "../../../engine";
import { SetChallengeStar } from "./SetChallengeStar";

const LIT = "ui/basic/icon_star.png";
const UNLIT = "ui/basic/icon_star_0.png";

it.each([
  ["as properties of their container", true],
  ["by name among their container's children", false],
])("a challenge lights only the stars that were won, and finds them %s", async (_, byField) => {
  await startGame();
  const stars = { star1: new Image(), star3: new Sprite() };
  const box = new Sprite();
  for (const [name, star] of Object.entries(stars)) box.addChild(Object.assign(star, { name }));
  // Bit 0b001 is unset, so `star1` is dimmed; 0b100 is set, so `star3` is lit. Bit 0b010 belongs
  // to `star2`, which does not exist and must be skipped.
  SetChallengeStar(byField ? stars : box, 0b110, "star", 1, "", byField);
  expect([stars.star1.skin, stars.star3.skin]).toEqual([UNLIT, LIT]);
});

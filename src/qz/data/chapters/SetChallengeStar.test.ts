import { expect, it } from "vitest";
import { startGame } from "../../../../tests/harness";
import { Image, Sprite } from "../../../engine";
import { SetChallengeStar } from "./SetChallengeStar";

const [LIT, UNLIT] = ["ui/basic/icon_star.png", "ui/basic/icon_star_0.png"];

it.each([
  ["fields", true],
  ["named children", false],
])(
  "a challenge lights the stars that were won, and skips one that the layout lacks (with the stars as %s of their container)",
  async (_, byField) => {
    await startGame();
    const stars = { star1: new Image(), star3: new Sprite() };
    const box = new Sprite();
    for (const [name, star] of Object.entries(stars)) box.addChild(Object.assign(star, { name }));
    SetChallengeStar(byField ? stars : box, 0b110, "star", 1, "", byField);
    expect([stars.star1.skin, stars.star3.skin]).toEqual([UNLIT, LIT]);
  },
);

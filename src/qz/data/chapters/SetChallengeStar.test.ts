import { expect, it } from "vitest";
import { startGame } from "../../../../tests/harness";
import { Image, Sprite } from "../../../engine";
import { SetChallengeStar } from "./SetChallengeStar";

const [LIT, UNLIT] = ["ui/basic/icon_star.png", "ui/basic/icon_star_0.png"];

it.each([true, false])(
  "a challenge shows the stars that were won as lit, and skips a star that the layout lacks (stars as fields: %s)",
  async (byField) => {
    await startGame();
    const stars = { star1: new Image(), star3: new Sprite() };
    const box = new Sprite();
    for (const [name, star] of Object.entries(stars)) box.addChild(Object.assign(star, { name }));
    SetChallengeStar(byField ? stars : box, 0b110, "star", 1, "", byField);
    expect([stars.star1.skin, stars.star3.skin]).toEqual([UNLIT, LIT]);
  },
);

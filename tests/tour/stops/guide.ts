/*
 * Two visits play a new club through its introduction, one of them in a tall window, and a third
 * raises the guide's separate dialogs. followIntroduction has no fixed route: it asks the pupil
 * helpers for the present step and the point to tap, and the wanted pattern decides which steps
 * are photographed. The dialogs visit goes without it, sending an event and calling g_game.guide
 * directly.
 */
import { g_game, TR } from "../../../src/game/globals";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import { isIntroduced, nextTap, presentStep } from "../../support/pupil";
import type { Visitor } from "../page/Visitor";
import { stops } from "../stop";

/** The talk glides to its place, and to another if that would cover what is lit. */
const GLIDES_MS = 300;

/** Taps only what is lit, up to the introduction's end, and photographs the steps that are wanted. */
async function followIntroduction(visitor: Visitor, prefix: string, wanted: RegExp): Promise<void> {
  // A step may still be the present one after a tap, and this set keeps it from being photographed
  // twice.
  const photographed = new Set<string>();
  while (!isIntroduced()) {
    // The end of the introduction also ends the wait, since nothing may be lit by then.
    await visitor.until(
      () => isIntroduced() || nextTap(),
      () => `stuck at ${presentStep()}`,
    );
    // A step such as "Training 2" becomes "Training-2", the form the wanted patterns expect. With
    // no step the text is empty, which /./ does not match, so no picture is taken.
    const step = presentStep()?.replace(" ", "-") ?? "";
    await visitor.wait(GLIDES_MS);
    if (wanted.test(step) && !photographed.has(step)) await visitor.photograph(`${prefix}-${step}`);
    photographed.add(step);
    // The point is asked for again because the wait and the picture took time; if nothing is lit
    // now, the loop goes round once more.
    const point = nextTap();
    if (point) await visitor.tapAt(point);
  }
}

export default stops({
  introduction: {
    club: "new",
    play: (visitor) => followIntroduction(visitor, "introduction", /./),
  },
  "introduction-tall": {
    club: "new",
    window: { width: 720, height: 1600 },
    play: (visitor) =>
      followIntroduction(visitor, "introduction-tall", /Training-[02]|Market-2|League-[13]/),
  },
  "guide-dialogs": {
    async play(visitor) {
      g_game.message.Send(EGameEvent.GuideKOLPStart);
      await visitor.photograph("guide-host-tips");
      await visitor.tap("guidance_kolp/btn_close");
      g_game.guide.AppRate(TR("guide_rate_question"), "");
      await visitor.photograph("guide-rating");
      await visitor.tap("rate/btn_later");
      g_game.guide.ShowHand(
        ["UIMain", "gamescene_main2/btn_market"],
        [undefined, "gamescene_main2/box_training"],
      );
      await visitor.photograph("guide-hand");
    },
  },
});

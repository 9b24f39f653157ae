import { clock, stage } from "../../../src/engine";
import { shownTexts } from "../../../tests/harness/shown";
import { inNoTime } from "../../../tests/tour/page/Visitor";
import { drawFrame, isAtRest, nextFrame, stepFrame } from "./game";
import { fillPixels, graphics, readPicture } from "./graphics";

/** What moves as a screen opens has stopped by then. */
const CALMING_MS = 2000;
/** Every countdown moves within this time. */
const WATCH_MS = 2000;

export interface Rest {
  /** Frames in which a countdown moved for the player to see. */
  countdownFrames: number;
  otherFrames: number;
}

/** Leaves the screen alone, and counts the frames that it draws all the same. */
export function framesAtRest(): Promise<Rest> {
  return inNoTime(async () => {
    await pass(CALMING_MS);
    let isStill = true;
    await pass(WATCH_MS, () => {
      isStill = false;
    });
    return isStill ? { countdownFrames: 0, otherFrames: 0 } : await lookAtFrames();
  });
}

async function lookAtFrames(): Promise<Rest> {
  const rest = { countdownFrames: 0, otherFrames: 0 };
  const look = () => ({ picture: readPicture(), figures: shownTexts().join().replace(/\D/g, "") });
  fillPixels(true);
  stage.invalidate();
  drawFrame();
  let shown = look();
  await pass(WATCH_MS, () => {
    const before = shown;
    // An animation is told by its first frames, and pixels are slow to fill.
    if (rest.otherFrames > 2) fillPixels(false);
    else shown = look();
    const isCountdown =
      shown.figures !== before.figures && shown.picture.some((it, at) => it !== before.picture[at]);
    rest[isCountdown ? "countdownFrames" : "otherFrames"]++;
  });
  fillPixels(false);
  return rest;
}

/** Runs the game's time on without waiting for it. It stands still while a request is under way. */
async function pass(ms: number, onDrawn?: () => void): Promise<void> {
  for (const end = clock.now() + ms; clock.now() < end; ) {
    const { drawCalls } = graphics();
    if (isAtRest()) stepFrame();
    else await nextFrame();
    if (graphics().drawCalls > drawCalls) onDrawn?.();
  }
}

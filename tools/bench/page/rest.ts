import { clock, Label, ProgressBar, type Sprite, stage } from "../../../src/engine";
import { g_game } from "../../../src/game/globals";
import { SECONDS_PER_MINUTE } from "../../../src/qz/common/durations";
import { shownNodes } from "../../../tests/harness/shown";
import { inNoTime } from "../../../tests/tour/page/Visitor";
import { isAtRest, nextFrame, stepFrame } from "./game";
import { drawCallsMade } from "./graphics";

/** Animations that play as a screen opens have stopped after this time. */
const CALMING_MS = 2000;
const WATCH_MS = 3000;

export interface Rest {
  countdownFrames: number;
  otherFrames: number;
}

/** Counts the frames that the screen draws although nobody touches it. */
export function framesAtRest(): Promise<Rest> {
  return inNoTime(async () => {
    await pass(CALMING_MS);
    const rest = { countdownFrames: 0, otherFrames: 0 };
    let shown = countdowns();
    await pass(WATCH_MS, () => {
      const before = shown;
      shown = countdowns();
      rest[shown === before ? "otherFrames" : "countdownFrames"]++;
    });
    return rest;
  });
}

/**
 * The digits in all labels that aren't blurred, the value of each progress bar, and the minute, as
 * the client redraws the open screen one second into each minute.
 */
function countdowns(): string {
  const isBlurred = (node?: Sprite): boolean => !!node && (node.blur > 0 || isBlurred(node.parent));
  const states = shownNodes(stage).map((node) => {
    if (node instanceof ProgressBar) return node.value;
    return node instanceof Label && !isBlurred(node) ? node.text.replace(/\D/g, "") : "";
  });
  const minute = Math.floor((g_game.GetServerTime() - 1) / SECONDS_PER_MINUTE);
  return [minute, ...states].join("");
}

/** Advances the game's clock without waiting. The clock stands still while a request is pending. */
async function pass(ms: number, onDrawn?: () => void): Promise<void> {
  for (const end = clock.now() + ms; clock.now() < end; ) {
    const drawCalls = drawCallsMade();
    if (isAtRest()) stepFrame();
    else await nextFrame();
    if (drawCallsMade() > drawCalls) onDrawn?.();
  }
}

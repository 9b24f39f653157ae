import { clock, Label, ProgressBar, type Sprite, stage } from "../../../src/engine";
import { shownNodes } from "../../../tests/harness/shown";
import { inNoTime } from "../../../tests/tour/page/Visitor";
import { isAtRest, nextFrame, stepFrame } from "./game";
import { drawCallsMade } from "./graphics";

/** What moves as a screen opens has stopped by then. */
const CALMING_MS = 2000;
const WATCH_MS = 3000;

export interface Rest {
  countdownFrames: number;
  otherFrames: number;
}

/** Leaves the screen alone, and counts the frames that it draws all the same. */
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

/** The figures that can be read, which those under a blur cannot, and how far each bar has come. */
function countdowns(): string {
  const isBlurred = (node?: Sprite): boolean => !!node && (node.blur > 0 || isBlurred(node.parent));
  const states = shownNodes(stage).map((node) => {
    if (node instanceof ProgressBar) return node.value;
    return node instanceof Label && !isBlurred(node) ? node.text.replace(/\D/g, "") : "";
  });
  return states.join("");
}

/** Runs the game's time on without waiting for it. It stands still while a request is under way. */
async function pass(ms: number, onDrawn?: () => void): Promise<void> {
  for (const end = clock.now() + ms; clock.now() < end; ) {
    const drawCalls = drawCallsMade();
    if (isAtRest()) stepFrame();
    else await nextFrame();
    if (drawCallsMade() > drawCalls) onDrawn?.();
  }
}

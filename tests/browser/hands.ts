/*
 * Gives tests one interface for a mouse and a finger. A setup pairs the browser context with a
 * function that makes the hand for a page, and `tap` and `drag` work with either kind. Each step
 * is awaited, so the events reach the page in order.
 */
import type { BrowserContextOptions, Page } from "playwright-core";
import type { Point } from "../../src/engine";

const DRAG_STEPS = 6;

/** Real pointer input, in page pixels. */
export interface Hand {
  down(point: Point): Promise<unknown>;
  move(point: Point): Promise<unknown>;
  up(): Promise<unknown>;
}

export interface Setup {
  name: string;
  context: BrowserContextOptions;
  hand(page: Page): Promise<Hand>;
}

export const DESKTOP: Setup = {
  name: "a mouse in a wide window",
  context: { viewport: { width: 1440, height: 800 }, locale: "en-US" },
  hand: async ({ mouse }) => ({
    // The mouse presses wherever it is, so it has to travel to the point first.
    down: ({ x, y }) => mouse.move(x, y).then(() => mouse.down()),
    move: ({ x, y }) => mouse.move(x, y),
    up: () => mouse.up(),
  }),
};

export const PHONE: Setup = {
  name: "a finger on a phone",
  context: {
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: "en-US",
  },
  async hand(page) {
    // Touches are sent through the DevTools protocol, which only Chromium browsers offer.
    const session = await page.context().newCDPSession(page);
    const touch = (type: "touchStart" | "touchMove" | "touchEnd", ...touchPoints: Point[]) =>
      session.send("Input.dispatchTouchEvent", { type, touchPoints });
    return {
      down: (point) => touch("touchStart", point),
      move: (point) => touch("touchMove", point),
      // The protocol wants an empty list of points when the last finger lifts.
      up: () => touch("touchEnd"),
    };
  },
};

export async function tap(hand: Hand, point: Point): Promise<void> {
  await hand.down(point);
  await hand.up();
}

/** Keeps the hand still at the start until `held` resolves. */
export async function drag(
  hand: Hand,
  from: Point,
  to: Point,
  held?: () => Promise<unknown>,
): Promise<void> {
  await hand.down(from);
  await held?.();
  // Starts at 1 because the hand is already down at `from`. Dragging from 0 to 60 moves to 10, 20
  // and so on, and the last share is exactly 1, so the hand lifts at `to`.
  for (let step = 1; step <= DRAG_STEPS; step++) {
    const share = step / DRAG_STEPS;
    await hand.move({ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share });
  }
  await hand.up();
}

/** Collects what must not happen on a page: uncaught errors, console errors, policy violations. */
export function watchForErrors(page: Page): string[] {
  // The caller gets this array at once and the listeners keep adding to it, so it should be read
  // at the end of a test.
  const errors: string[] = [];
  page.on("pageerror", (error) => errors.push(error.stack ?? error.message));
  page.on("console", (message) => {
    if (message.type() === "error") errors.push(`${message.text()} ${message.location().url}`);
  });
  return errors;
}

export function waitFrames(page: Page, count: number): Promise<void> {
  return page.evaluate(async (frames) => {
    // `requestAnimationFrame` serves as the promise's executor and receives `resolve` as its
    // callback, so each turn waits for one frame.
    for (let frame = 0; frame < frames; frame++) await new Promise(requestAnimationFrame);
  }, count);
}

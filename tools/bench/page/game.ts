import { clock, loader, type Point, recent, resetServices, stage } from "../../../src/engine";
import { createBrowserBackend } from "../../../src/engine/browser/backend";
import type { StageRenderer } from "../../../src/engine/browser/StageRenderer";
import { startDisplay } from "../../../src/engine/browser/startDisplay";
import { pointer } from "../../../src/engine/input/pointer";
import { Application } from "../../../src/game/Application";
import { g_game } from "../../../src/game/globals";
import { main } from "../../../src/main";
import { setHost } from "../../../src/shell";
import { createBrowserHost } from "../../../src/shell/browserHost";
import { Visitor } from "../../../tests/tour/page/Visitor";
import { drawCallsMade, fillNoPixels, watchGraphics } from "./graphics";

const FRAME_MS = 16;

let running: { visitor: Visitor; renderer: StageRenderer } | undefined;

export function started() {
  if (!running) throw new Error("The game has not been started");
  return running;
}

export function visitor(): Visitor {
  return started().visitor;
}

export function tapAt(point: Point): void {
  pointer.down(point);
  pointer.up(point);
}

export function nextFrame(): Promise<number> {
  return new Promise(requestAnimationFrame);
}

export function isAtRest(): boolean {
  return !loader.busy && g_game.waitting_mask.openTags.length === 0;
}

/** Goes as far as the home screen. */
export async function startGame(): Promise<void> {
  watchGraphics();
  setHost(createBrowserHost());
  resetServices(createBrowserBackend());
  const { canvas, renderer } = await startDisplay();
  fillNoPixels(canvas);
  main();

  const unused = () => Promise.reject(new Error("The benchmarks only tap"));
  const { left, top, width, height } = canvas.getBoundingClientRect();
  let at: Point = { x: 0, y: 0 };
  const down = async ({ x, y }: Point) => {
    at = { x: ((x - left) / width) * stage.width, y: ((y - top) / height) * stage.height };
  };
  const up = async () => tapAt(at);
  const guide = { down, up, move: unused, type: unused, photograph: unused, skip: unused };
  running = { visitor: new Visitor(guide, canvas), renderer };
  await signIn();
}

export async function restartGame(): Promise<void> {
  Application.Restart();
  await hurried(signIn);
}

/** Ends the preloads, which would speed up some first openings, and use memory sooner or later. */
async function signIn(): Promise<void> {
  await visitor().signIn();
  g_game.timer.ClearAll(g_game.state.Current());
}

/** Runs work that isn't timed. Frames follow each other without waiting for the display. */
export async function hurried(work: () => Promise<void>): Promise<void> {
  const { requestAnimationFrame: atDisplayRate } = window;
  // A timer would wait 4 ms.
  const { port1, port2 } = new MessageChannel();
  const waiting: FrameRequestCallback[] = [];
  port1.onmessage = () => {
    // Lets taps count at once. The game otherwise ignores taps on what has only just appeared.
    recent.reset();
    for (const callback of waiting.splice(0)) callback(performance.now());
  };
  window.requestAnimationFrame = (callback) => {
    if (waiting.push(callback) === 1) port2.postMessage(undefined);
    return 0;
  };
  try {
    // The game's own loop is still waiting for the display.
    await new Promise((resolve) => atDisplayRate(resolve));
    await work();
  } finally {
    window.requestAnimationFrame = atDisplayRate;
    port1.close();
    for (const callback of waiting.splice(0)) requestAnimationFrame(callback);
  }
}

/** Ends the page's frame loop for good, so that single frames can be timed. */
export async function stopFrames(): Promise<void> {
  const lastFrame = nextFrame();
  window.requestAnimationFrame = () => 0;
  await lastFrame;
}

export function drawFrame(): void {
  started().renderer.drawIfChanged();
}

/** One frame by hand. */
export function stepFrame(): void {
  clock.tick(clock.now() + FRAME_MS);
  drawFrame();
}

/** The most draw calls of any frame in that time. */
export async function mostDrawCalls(ms: number): Promise<number> {
  let most = await forceFrame();
  for (const end = performance.now() + ms; performance.now() < end; ) {
    const before = drawCallsMade();
    await nextFrame();
    most = Math.max(most, drawCallsMade() - before);
  }
  return most;
}

/** The draw calls of one frame, whether or not anything has changed. */
export async function forceFrame(): Promise<number> {
  await nextFrame();
  const before = drawCallsMade();
  stage.invalidate();
  await nextFrame();
  return drawCallsMade() - before;
}

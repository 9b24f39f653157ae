import { loader, type Point, resetServices, stage } from "../../../src/engine";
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
import { graphics, readPicture, watchGraphics } from "./graphics";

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
  await visitor().signIn();
}

export async function restartGame(): Promise<void> {
  Application.Restart();
  await visitor().signIn();
}

/** For the long runs: frames follow each other without waiting for the display. */
export function hurryFrames(): void {
  window.requestAnimationFrame = (callback) => window.setTimeout(() => callback(performance.now()));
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

/** The draw calls of each frame that is drawn in that time, and whether it shows anything new. */
export async function watchFrames(ms: number): Promise<{ drawCalls: number; isNew: boolean }[]> {
  const frames = [];
  await forceFrame();
  let shown = readPicture();
  for (const end = performance.now() + ms; performance.now() < end; ) {
    const before = graphics().drawCalls;
    await nextFrame();
    const drawCalls = graphics().drawCalls - before;
    if (drawCalls === 0) continue;
    const picture = readPicture();
    frames.push({ drawCalls, isNew: picture.some((pixel, at) => pixel !== shown[at]) });
    shown = picture;
  }
  return frames;
}

/** The draw calls of one frame, whether or not anything has changed. */
export async function forceFrame(): Promise<number> {
  await nextFrame();
  const before = graphics().drawCalls;
  stage.invalidate();
  await nextFrame();
  return graphics().drawCalls - before;
}

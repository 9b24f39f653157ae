/*
 * Puts the engine on an in-process backend and moves its clock by hand, so time passes only when a
 * test runs frames. Start first, then run frames.
 */
import { clock } from "../../src/engine/clock";
import { resetServices } from "../../src/engine/services";
import { HeadlessBackend, type HeadlessOptions } from "./HeadlessBackend";

export { HeadlessBackend, type HeadlessOptions, type Server } from "./HeadlessBackend";

export const FRAME_MS = 20;
export const START_TIME = Date.UTC(2026, 0, 15, 12);

/** Resets the clock and the engine's services over a new headless backend. */
export function startHeadless(options: HeadlessOptions & { now?: number } = {}): HeadlessBackend {
  const backend = new HeadlessBackend(options);
  clock.reset(options.now ?? START_TIME);
  resetServices(backend);
  return backend;
}

export function runFrames(count = 1): void {
  for (let frame = 0; frame < count; frame++) clock.tick(clock.now() + FRAME_MS);
}

/**
 * Rounds up to whole frames: 50 ms takes three frames, so 60 ms pass.
 */
export function runFor(ms: number): void {
  runFrames(Math.ceil(ms / FRAME_MS));
}

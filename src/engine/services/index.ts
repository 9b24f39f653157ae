/*
 * Gathers the public side of the services and ties their resets together. It exports the backend's
 * types and `hookBackend` but not `setBackend`, so callers of this module replace the whole
 * backend through `resetServices`, which clears retries, sounds, tweens and the loader before it
 * installs the new one.
 */
import { type Backend, setBackend } from "./backend";
import { loader } from "./loader";
import { Retrier } from "./Retrier";
import { sound } from "./sound";
import { stopAllTweens } from "./tween";

export type { Backend, FontDescription, HttpRequest, HttpResponse } from "./backend";
export { hookBackend } from "./backend";
export { type Exchange, type HttpOptions, type HttpResult, http } from "./http";
export type { Atlas, Progress, ResourceKind, Resources } from "./loader";
export { localStore } from "./localStore";
export { patience } from "./patience";
export type { SoundChannel } from "./sound";
export type { EaseFunction, TweenHandle, TweenOptions, TweenValues } from "./tween";
export { Ease, stopTweens, tween } from "./tween";
export { loader, Retrier, sound };

/** Resets all services, and has them use the given backend. */
export function resetServices(backend: Backend): void {
  Retrier.reset();
  sound.reset();
  stopAllTweens();
  loader.reset();
  setBackend(backend);
}

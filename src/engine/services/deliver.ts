import { clock } from "../clock";

/**
 * Hands a completion to the clock, so that it runs within a frame and never inside the call that
 * asked for it. Each gets an owner of its own, as the clock merges calls of one owner and method.
 */
export function deliver(completion: () => void): void {
  clock.callLater({}, completion);
}

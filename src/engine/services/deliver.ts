import { clock } from "../clock";

/**
 * Runs a callback at the end of a frame, and never inside the call that asked for it. Each callback
 * gets an owner of its own, as the clock merges calls of one owner and method.
 */
export function deliver(completion: () => void): void {
  clock.callLater({}, completion);
}

import { clock } from "../../src/engine/clock";

/** Hosts answer after the call has returned: here, with the next frame. */
export function later(answer: () => void): void {
  clock.frameOnce(1, {}, answer);
}

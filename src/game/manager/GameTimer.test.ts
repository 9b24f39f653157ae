/*
 * Drives `GameTimer` with the engine's clock, which the tests advance by hand. A `Recorder` notes
 * a label and the clock's time at each call, so the expected lists check both how often and when a
 * method runs. The clock is shared between tests and the noted times are absolute, so it has to
 * return to 0 before each one.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { clock } from "../../engine/clock";
import { GameTimer } from "./GameTimer";

class Recorder {
  readonly calls: string[] = [];

  record(label: string): void {
    this.calls.push(`${label}@${clock.now()}`);
  }
}

function runUntil(ms: number): void {
  // Each pass is one frame of 100 ms, which is why a delay of 3 frames ends at 300.
  while (clock.now() < ms) clock.tick(clock.now() + 100);
}

describe("the game timer", () => {
  let timer: GameTimer;
  let owner: Recorder;

  beforeEach(() => {
    clock.reset(0);
    timer = new GameTimer();
    owner = new Recorder();
  });

  it.each([
    ["runs a Once timer once, after its delay", "Once", 200, ["x@200"]],
    [
      "runs a Loop timer repeatedly, each time after its delay",
      "Loop",
      200,
      ["x@200", "x@400", "x@600"],
    ],
    ["runs a FrameOnce timer once, after its number of frames", "FrameOnce", 3, ["x@300"]],
    [
      "runs a FrameLoop timer repeatedly, each time after its number of frames",
      "FrameLoop",
      3,
      ["x@300", "x@600"],
    ],
    ["runs a Once timer immediately if its delay is 0", "Once", 0, ["x@0"]],
    ["runs a Loop timer immediately and only once if its delay is 0", "Loop", 0, ["x@0"]],
  ] as const)("%s", (_, kind, delay, calls) => {
    timer[kind](delay, owner, owner.record, ["x"]);
    runUntil(700);
    expect(owner.calls).toEqual(calls);
  });

  it("replaces a pending timer when a new one has the same owner and method", () => {
    timer.Loop(1000, owner, owner.record, ["first"]);
    runUntil(800);
    // The loop was due at 1000. Replaced at 800, it never fires, and the new timer runs at 800 +
    // 500 = 1300.
    timer.Once(500, owner, owner.record, ["second"]);
    runUntil(3000);
    expect(owner.calls).toEqual(["second@1300"]);
  });

  it("lets a method start its own timer again or stop it", () => {
    function again(this: Recorder) {
      this.record("again");
      // A Once timer is forgotten before its method runs; otherwise the timer set here would be
      // cleared with it. "stop@100" counts too, so the length is 2 after "again@200" and 3 after
      // "again@400", which ends the chain.
      if (this.calls.length < 3) timer.Once(200, this, again);
    }
    function stop(this: Recorder) {
      this.record("stop");
      timer.Clear(this, stop);
    }
    timer.Once(200, owner, again);
    timer.Loop(100, owner, stop);
    runUntil(1000);
    expect(owner.calls).toEqual(["stop@100", "again@200", "again@400"]);
  });

  it("cancels all timers of an owner on request, and all others when it is destroyed", () => {
    const other = new Recorder();
    timer.Loop(100, owner, owner.record, ["x"]);
    timer.Loop(100, other, other.record, ["x"]);
    timer.Loop(100, undefined, () => other.record("ownerless"));
    timer.ClearAll(owner);
    // Stops nothing, so the ownerless loop still fires at 100.
    timer.ClearAll(undefined);
    runUntil(100);
    timer.Destroy();
    runUntil(500);
    expect(owner.calls).toEqual([]);
    expect(other.calls).toEqual(["x@100", "ownerless@100"]);
  });
});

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
    ["Once", 200, ["x@200"]],
    ["Loop", 200, ["x@200", "x@400", "x@600"]],
    ["FrameOnce", 3, ["x@300"]],
    ["FrameLoop", 3, ["x@300", "x@600"]],
    ["Once", 0, ["x@0"]],
    ["Loop", 0, ["x@0"]],
  ] as const)("runs %s(%d) when it is due", (kind, delay, calls) => {
    timer[kind](delay, owner, owner.record, ["x"]);
    runUntil(700);
    expect(owner.calls).toEqual(calls);
  });

  it("replaces a pending timer of the same owner and method", () => {
    timer.Loop(1000, owner, owner.record, ["first"]);
    runUntil(800);
    timer.Once(500, owner, owner.record, ["second"]);
    runUntil(3000);
    expect(owner.calls).toEqual(["second@1300"]);
  });

  it("lets a method set itself again or stop its own loop", () => {
    function again(this: Recorder) {
      this.record("again");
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

  it("cancels by owner, and everything when destroyed", () => {
    const other = new Recorder();
    timer.Loop(100, owner, owner.record, ["x"]);
    timer.Loop(100, other, other.record, ["x"]);
    timer.Loop(100, undefined, () => other.record("ownerless"));
    timer.ClearAll(owner);
    timer.ClearAll(undefined);
    runUntil(100);
    timer.Destroy();
    runUntil(500);
    expect(owner.calls).toEqual([]);
    expect(other.calls).toEqual(["x@100", "ownerless@100"]);
  });
});

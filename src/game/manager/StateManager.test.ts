/*
 * Logs how three states are entered and left, so that the order of the handlers and their
 * arguments can be compared as text. `machine` builds the states and lets a test run code inside
 * `OnEnter`, with the state machine at hand to request further changes from there.
 */
import { describe, expect, it } from "vitest";
import { State, StateManager } from "./StateManager";

function machine(onEnter: Record<number, (states: StateManager<Record<number, State>>) => void>) {
  const log: string[] = [];
  const states = new StateManager<Record<number, State>>();
  class Logged extends State {
    constructor(readonly id: number) {
      super();
    }
    override OnEnter(previous: State | undefined, ...args: unknown[]): void {
      // Runs before the entry is logged, so a nested change would show up ahead of the change that
      // caused it.
      onEnter[this.id]?.(states);
      log.push(`enter ${this.id} from ${previous?.id} (${args})`);
    }
    override OnLeave(next: State, ...args: unknown[]): void {
      log.push(`leave ${this.id} for ${next.id} (${args})`);
    }
  }
  for (const id of [1, 2, 3]) states.Add(new Logged(id));
  return { states, log };
}

describe("the state machine", () => {
  it("queues state changes that are requested during another one, each with its own arguments", () => {
    const { states, log } = machine({
      1: (states) => {
        states.Enter(2, "b");
        states.Enter(3, "c");
      },
    });
    states.Enter(1, "a");
    expect(log).toEqual([
      "enter 1 from undefined (a)",
      "leave 1 for 2 (b)",
      "enter 2 from 1 (b)",
      "leave 2 for 3 (c)",
      "enter 3 from 2 (c)",
    ]);
  });

  it("ignores a change to an unknown or the current state, and still works after a handler throws", () => {
    const { states, log } = machine({
      2: () => {
        throw new Error("broken");
      },
    });
    states.Enter(1);
    states.Enter(9);
    states.Enter(1);
    expect(log).toHaveLength(1);
    expect(() => states.Enter(2)).toThrow("broken");
    // `_Change` sets `_current` last, so the throw left state 1 current. The queue was emptied as
    // well, or this request would only be added to it and never run.
    states.Enter(3);
    expect(states.Current()?.id).toBe(3);
  });
});

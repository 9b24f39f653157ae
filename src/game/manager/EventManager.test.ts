/*
 * Checks the calling order, removal and error handling of `EventManager`. A new bus defines the
 * base events before each test, and handlers append a name and the event's count to `heard`, so
 * the expected lists show who was called and for which send. Several tests change the handlers
 * from inside a handler, where `On` and `Off` wait for the outermost `Send` to end.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { EGameBaseEvent } from "../GameBaseEvent";
import { EventManager } from "./EventManager";

const EVENT = EGameBaseEvent.UIStackChanged;

describe("the event bus", () => {
  let bus: EventManager;
  let heard: string[];
  const owner = {
    hear(name: string, count: number) {
      heard.push(`${name}${count}`);
    },
  };
  const listen = (name: string, priority?: number) =>
    bus.On(EVENT, owner, owner.hear, [name], priority);

  beforeEach(() => {
    heard = [];
    bus = new EventManager();
    bus.Initialize();
  });

  it("calls handlers in order of priority, then of registration, with the arguments given at registration before those of the event", () => {
    listen("a");
    listen("b", -1);
    listen("c", 0);
    listen("d", 1);
    bus.Send(EVENT, 7);
    expect(heard).toEqual(["b7", "a7", "c7", "d7"]);
  });

  it("removes one registration per call, and only if its owner is given", () => {
    listen("a");
    listen("b");
    // Owners are compared by identity, so a fresh object matches nothing. The next call removes
    // just the first match, "a", though "b" has the same owner and method.
    bus.Off(EVENT, {}, owner.hear);
    bus.Off(EVENT, owner, owner.hear);
    bus.Send(EVENT, 1);
    expect(heard).toEqual(["b1"]);
  });

  it("calls a handler after all others if it is added while the event is being sent", () => {
    bus.On(EVENT, undefined, (count) => {
      if (count === 1) bus.Send(EVENT, 2);
      if (count === 2) listen("late", -1);
    });
    listen("a");
    // The nested send of 2 finishes before "a" hears 1. "late" is queued meanwhile and called with
    // 1 when the outer send empties the queue; its priority of -1 puts it first only from the next
    // send on.
    bus.Send(EVENT, 1);
    bus.Send(EVENT, 3);
    expect(heard).toEqual(["a2", "a1", "late1", "late3", "a3"]);
  });

  it("still calls a handler that is removed while the event is being sent", () => {
    bus.On(EVENT, undefined, () => bus.Off(EVENT, owner, owner.hear));
    listen("a");
    bus.Send(EVENT, 1);
    bus.Send(EVENT, 2);
    expect(heard).toEqual(["a1"]);
  });

  it("still works after a handler throws, and keeps the changes made to its handlers before the error", () => {
    const fail = () => {
      listen("late");
      bus.Off(EVENT, undefined, fail);
      throw new Error("broken");
    };
    bus.On(EVENT, undefined, fail);
    listen("a");
    // The error ends the send before "a" is reached, but the queued changes still apply: "late" is
    // added and `fail` removed.
    expect(() => bus.Send(EVENT, 1)).toThrow("broken");
    listen("after");
    bus.Send(EVENT, 2);
    expect(heard).toEqual(["a2", "late2", "after2"]);
  });

  it("refuses events that are undefined or defined twice", () => {
    const empty = new EventManager();
    expect(() => empty.Send(EVENT, 0)).toThrow("Send undefined message id:0");
    expect(() => empty.On(EVENT, owner, () => {})).toThrow("On with invalid id:0");
    expect(() => empty.Off(EVENT, owner, owner.hear)).toThrow("id:0");
    expect(() => bus.Initialize()).toThrow("MessageManager Duplicate definition:0");
    expect(bus.GetMessageID("MessageBoxOpen")).toBe(EGameBaseEvent.MessageBoxOpen);
    // A numeric enum also maps its values back to names, and those entries must not become events.
    expect(bus.GetMessageID("3")).toBeUndefined();
  });
});

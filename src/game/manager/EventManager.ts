import { EGameBaseEvent, type GameEventArgs } from "../GameBaseEvent";
import { GameManager } from "./GameManager";

export type GameEventId = keyof GameEventArgs;

/** A method of `Owner` that takes its fixed arguments first and then those of the event. */
export type GameEventHandler<
  Id extends GameEventId,
  Owner = unknown,
  Fixed extends unknown[] = [],
> = (this: Owner, ...args: [...Fixed, ...GameEventArgs[Id]]) => unknown;

type Method = (...args: never[]) => unknown;

interface Identity {
  owner: unknown;
  method: Method;
}

interface Handle extends Identity {
  args: readonly unknown[];
  priority: number;
}

interface EventRecord {
  id: number;
  name: string;
  /** Sorted by ascending priority. `On` and `Off` don't change it while the event is being sent. */
  handles: Handle[];
  /** How many sends of this event are in progress. */
  occopiedStackDepth: number;
  occopiedOnMessage: Handle[];
  occopiedOffMessage: Identity[];
}

/**
 * The event bus. Handlers run inside the sending call, lowest priority first and otherwise in the
 * order of registration. They are known by owner and method, so `Off` needs the very function that
 * `On` was given.
 *
 * While an event is being sent, its registrations and removals wait for the send to end: a handler
 * added meanwhile then receives that event too, and one removed meanwhile still receives it.
 */
export class EventManager extends GameManager {
  private readonly _events = new Map<number, EventRecord>();
  private readonly _ids = new Map<string, number>();

  Initialize(): void {
    this.DefineMessageEnum(EGameBaseEvent);
  }

  /** Removes all handlers. If one restarts the game during a send, the others must not run. */
  Destroy(): void {
    for (const { handles, occopiedOnMessage } of this._events.values()) {
      handles.length = 0;
      occopiedOnMessage.length = 0;
    }
  }

  DefineMessage(id: number, name: string): void {
    if (this._events.has(id)) throw new Error(`MessageManager Duplicate definition:${id}`);
    this._events.set(id, {
      id,
      name,
      handles: [],
      occopiedStackDepth: 0,
      occopiedOnMessage: [],
      occopiedOffMessage: [],
    });
    this._ids.set(name, id);
  }

  DefineMessageEnum(events: Record<string, string | number>): void {
    for (const [name, id] of Object.entries(events)) {
      if (typeof id === "number") this.DefineMessage(id, name);
    }
  }

  GetMessageID(name: string): number | undefined {
    return this._ids.get(name);
  }

  On<Id extends GameEventId, Owner, Fixed extends unknown[] = []>(
    id: Id,
    owner: Owner,
    method: NoInfer<GameEventHandler<Id, Owner, Fixed>>,
    args?: readonly [...Fixed],
    priority = 0,
  ): void {
    const event = this._Find(id, "MessageManager.On with invalid id:");
    const handle = { owner, method: method as Method, args: args ?? [], priority };
    if (event.occopiedStackDepth > 0) event.occopiedOnMessage.push(handle);
    else insert(event, handle);
  }

  Off(id: GameEventId, owner: unknown, method: Method): void {
    const event = this._Find(id, "MessageManager.Off with invalid id:");
    if (event.occopiedStackDepth > 0) event.occopiedOffMessage.push({ owner, method });
    else remove(event, { owner, method });
  }

  /** A handler's error passes to the sender and ends the send; the bus stays usable. */
  Send<Id extends GameEventId>(id: Id, ...args: GameEventArgs[Id]): void {
    const event = this._Find(id, "Send undefined message id:");
    const added = event.occopiedOnMessage;
    const isOutermost = ++event.occopiedStackDepth === 1;
    try {
      for (const handle of event.handles) call(handle, args);
      if (!isOutermost) return;
      for (let handle = added.shift(); handle; handle = added.shift()) {
        insert(event, handle);
        call(handle, args);
      }
    } finally {
      event.occopiedStackDepth--;
      if (isOutermost) {
        for (const handle of added.splice(0)) insert(event, handle);
        for (const identity of event.occopiedOffMessage.splice(0)) remove(event, identity);
      }
    }
  }

  private _Find(id: number, complaint: string): EventRecord {
    const event = this._events.get(id);
    if (!event) throw new Error(complaint + id);
    return event;
  }
}

function insert({ handles }: EventRecord, handle: Handle): void {
  handles.splice(handles.findLastIndex((it) => it.priority <= handle.priority) + 1, 0, handle);
}

function remove({ handles }: EventRecord, { owner, method }: Identity): void {
  const index = handles.findIndex((it) => it.owner === owner && it.method === method);
  if (index >= 0) handles.splice(index, 1);
}

function call(handle: Handle, args: readonly unknown[]): void {
  Reflect.apply(handle.method, handle.owner, [...handle.args, ...args]);
}

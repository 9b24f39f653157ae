import { g_game } from "../../globals";
import type { GameEventId } from "../EventManager";

interface HandlerRecord {
  method: (...args: never[]) => unknown;
  args?: readonly unknown[];
  priority?: number;
  /** Whether the handler also listens while its owner is closed. */
  always?: boolean;
  bound?: boolean;
}

/** The game-event handlers of a screen or a scene: one per event, bound while the owner is open. */
export class GameEventHandlers {
  private readonly _records = new Map<GameEventId, HandlerRecord>();

  constructor(private readonly _owner: object) {}

  /**
   * Registers the event's handler. An earlier handler stops listening, unless it was registered
   * with `always`.
   */
  Set(event: GameEventId, record: HandlerRecord): void {
    if (!this._records.get(event)?.always) this._Unbind(event);
    this._records.set(event, record);
    if (record.always) this.Bind(event);
  }

  Remove(event: GameEventId): void {
    this._Unbind(event);
    this._records.delete(event);
  }

  Bind(event: GameEventId): void {
    const record = this._records.get(event);
    if (!record || record.bound) return;
    record.bound = true;
    // The compiler has checked the method's arguments where the handler was registered.
    const method = record.method as () => unknown;
    g_game.message.On(event, this._owner, method, record.args as [], record.priority);
  }

  BindAll(): void {
    for (const event of this._records.keys()) this.Bind(event);
  }

  UnbindAll(): void {
    for (const [event, { always }] of this._records) if (!always) this._Unbind(event);
  }

  private _Unbind(event: GameEventId): void {
    const record = this._records.get(event);
    if (!record?.bound) return;
    record.bound = false;
    g_game.message.Off(event, this._owner, record.method);
  }
}

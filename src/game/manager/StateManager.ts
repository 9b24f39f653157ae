import { GameManager } from "./GameManager";

export abstract class State {
  abstract readonly id: number;

  /** Like `OnLeave`, gets the arguments of the `Enter` call that changes the state. */
  OnEnter(_previous: State | undefined, ..._args: unknown[]): void {}

  OnLeave(_next: State, ..._args: unknown[]): void {}

  Tick(): void {}
}

/** The arguments of a state's `OnEnter`, without the first, which is the previous state. */
type EnterArgs<S extends State> = S["OnEnter"] extends (previous: never, ...args: infer A) => void
  ? A
  : never;

/**
 * A state machine whose changes never nest: one requested during a change waits its turn.
 * `States` gives the class of the state under each id.
 */
export class StateManager<States extends Record<keyof States, State>> extends GameManager {
  private _current: State | undefined;
  private readonly _states = new Map<unknown, State>();
  private _waitingEnterList: { state: State; args: unknown[] }[] = [];

  Initialize(): void {}

  Destroy(): void {}

  Tick(): void {
    this._current?.Tick();
  }

  Add(state: States[keyof States]): void {
    this._states.set(state.id, state);
  }

  Get<Id extends keyof States>(id: Id): States[Id] | undefined {
    return this._states.get(id) as States[Id] | undefined;
  }

  Current(): State | undefined {
    return this._current;
  }

  /** A request for the current state does nothing, and drops the requests queued behind it. */
  Enter<Id extends keyof States>(id: Id, ...args: EnterArgs<States[Id]>): void {
    const state = this._states.get(id);
    if (!state || this._waitingEnterList.push({ state, args }) > 1) return;
    try {
      for (const request of this._waitingEnterList) {
        if (request.state === this._current) break;
        this._Change(request.state, request.args);
      }
    } finally {
      this._waitingEnterList = [];
    }
  }

  protected OnStateLeft(_state: State): void {}

  protected OnStateEntered(_state: State): void {}

  private _Change(next: State, args: unknown[]): void {
    const previous = this._current;
    if (previous) {
      previous.OnLeave(next, ...args);
      this.OnStateLeft(previous);
    }
    next.OnEnter(previous, ...args);
    this.OnStateEntered(next);
    this._current = next;
  }
}

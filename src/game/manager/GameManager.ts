/**
 * A service of the game object, made anew at every start and restart.
 *
 * A manager that has `Tick()` is ticked once per frame. One that has `IsInitComplete()` holds back
 * all ticking until it answers true.
 */
export abstract class GameManager {
  /** Called once all the managers exist. */
  abstract Initialize(): void;

  /** Called at a restart, in reverse order of creation. */
  abstract Destroy(): void;
}

export interface TickingManager {
  Tick(): void;
}

export interface AwaitedManager {
  IsInitComplete(): boolean;
}

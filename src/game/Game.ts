import { clock } from "../engine";
import type { EventManager } from "./manager/EventManager";
import type { AwaitedManager, GameManager, TickingManager } from "./manager/GameManager";
import type { LanguageManager } from "./manager/LanguageManager";
import type { MessageTipManager } from "./manager/MessageTipManager";

/** Owns the managers, ticks them once all are ready, and keeps the server's time. */
export class Game {
  /** The services that `Application` uses. A game may lack them. */
  declare message?: EventManager;
  declare language?: LanguageManager;
  declare message_tip?: MessageTipManager;

  protected _frame = 0;
  private _managers: GameManager[] = [];
  private _ticks: TickingManager[] = [];
  /** The managers that are not ready yet; undefined once ticking has begun. */
  private _inits: AwaitedManager[] | undefined = [];
  private _server_time = 0;
  private _time_line = 0;

  /** How often the game has ticked. `QGame` counts anew after each restart. */
  get frame(): number {
    return this._frame;
  }

  AddManager<M extends GameManager>(ManagerClass: new () => M): M {
    const manager = new ManagerClass();
    this._managers.push(manager);
    if (ticks(manager)) this._ticks.push(manager);
    if (isAwaited(manager)) this._inits?.push(manager);
    return manager;
  }

  Initialize(): void {
    for (const manager of this._managers) manager.Initialize();
  }

  Tick(): void {
    this._frame++;
    if (this._inits) {
      this._inits = this._inits.filter((manager) => !manager.IsInitComplete());
      if (this._inits.length > 0) return;
      this._inits = undefined;
      this.OnInitializeCompleted();
    }
    for (const manager of this._ticks) {
      // If a manager restarts the game in its tick, the remaining ones here are already destroyed.
      if (this._inits) return;
      manager.Tick();
    }
  }

  /** Whether a guide leads the user from screen to screen. */
  IsGuideRunning(): boolean {
    return false;
  }

  /** Called once per initialisation, when every manager is ready. */
  OnInitializeCompleted(): void {}

  Destroy(): void {
    for (const manager of this._managers.toReversed()) manager.Destroy();
    this._managers = [];
    this._ticks = [];
    this._inits = [];
  }

  SetServerTime(seconds: number): void {
    this._server_time = seconds;
    this._time_line = clock.now();
  }

  /** In whole seconds. It never falls below the last time that the server sent. */
  GetServerTime(): number {
    return this._server_time + Math.max(0, Math.floor((clock.now() - this._time_line) / 1000));
  }

  /** The device's time, in whole seconds. */
  GetLocalTime(): number {
    return Math.floor(clock.now() / 1000);
  }
}

function ticks(manager: object): manager is TickingManager {
  return "Tick" in manager;
}

function isAwaited(manager: object): manager is AwaitedManager {
  return "IsInitComplete" in manager;
}

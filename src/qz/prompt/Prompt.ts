import type { Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import type { GameEventHandler, GameEventId } from "../../game/manager/EventManager";
import { DNumberOfSecondsPerDay } from "../common/durations";
import type { PromptTimer } from "../data/prompt/MgrPrompt";
import { EGameEvent } from "../QGameEvent";
import { nextDayStart } from "../tools/season";

/**
 * A red dot: shows its control while a condition holds, and rechecks the condition on game events
 * and timers. Make one with `PromptGroup.Add`, which starts it.
 */
export abstract class Prompt {
  /**
   * Set by some dots when the user looks at what they mark, and cleared when the next day begins.
   */
  protected isHide = false;
  private readonly msgHandler = new Map<GameEventId, (...args: never[]) => unknown>();
  private readonly timeHandler: PromptTimer[] = [];
  private _disposed = false;

  constructor(protected _ctrl: Sprite | undefined) {}

  /** Registers the events and timers and, as a rule, updates the dot once. */
  abstract Init(): void;

  protected abstract _CheckVisible(): boolean;

  /**
   * Makes the dot recheck its condition on `DataRefreshed`, when new data or the time may have
   * changed the result.
   */
  FollowNews(): void {
    this._Reg(EGameEvent.DataRefreshed);
  }

  /** Tests the condition and leaves the control alone. */
  CheckVisible(): boolean {
    return this._CheckVisible();
  }

  SetCtrl(control: Sprite | undefined): void {
    this._ctrl = control;
    this._UpdateVisible();
  }

  /** Stops all events and timers. A reply that arrives later no longer touches the control. */
  Dispose(): void {
    this._disposed = true;
    for (const event of this.msgHandler.keys()) this._Unreg(event);
    for (const timer of this.timeHandler.splice(0)) g_game.mgr_prompt.RemoveTimeHandler(timer);
  }

  /**
   * Shows or hides the control. Tests the condition even if there is no control, as some conditions
   * also update the home screen's reminder box.
   */
  protected _UpdateVisible(): void {
    if (this._disposed) return;
    const visible = this._CheckVisible();
    if (this._ctrl) this._ctrl.visible = visible;
  }

  /** Updates the dot on each of the events. */
  protected _Reg(...events: GameEventId[]): void {
    for (const event of events) this._RegMsg(event, this._UpdateVisible);
  }

  /**
   * Runs the method whenever the event is sent. An event that already has a method keeps that one.
   */
  protected _RegMsg<Id extends GameEventId, Fixed extends unknown[] = []>(
    event: Id,
    method: NoInfer<GameEventHandler<Id, this, Fixed>>,
    args?: readonly [...Fixed],
  ): void {
    if (this.msgHandler.has(event)) return;
    this.msgHandler.set(event, method as () => unknown);
    g_game.message.On<Id, this, Fixed>(event, this, method, args);
  }

  protected _Unreg(event: GameEventId): void {
    const method = this.msgHandler.get(event);
    if (method) g_game.message.Off(event, this, method);
    this.msgHandler.delete(event);
  }

  /** Runs the method when the next day of the season begins, and daily from then on. */
  protected _SynDayPass(method: (this: this) => unknown): void {
    this._AddTimeHandler(method, DNumberOfSecondsPerDay, nextDayStart());
  }

  protected _SynTimeInternal(method: (this: this) => unknown, seconds: number): void {
    this._AddTimeHandler(method, seconds, g_game.GetServerTime() + seconds);
  }

  protected _AddTimeHandler(
    method: (this: this) => unknown,
    period: number,
    firstDue: number,
  ): PromptTimer {
    const timer = g_game.mgr_prompt.AddTimerHandler(this, method, period, firstDue);
    this.timeHandler.push(timer);
    return timer;
  }
}

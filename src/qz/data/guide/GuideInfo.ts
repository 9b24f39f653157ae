import { g_game } from "../../../game/globals";
import type { GameEventId } from "../../../game/manager/EventManager";
import { EGameEvent } from "../../QGameEvent";
import type { GuideRecord, GuideStep } from "./GuideRecord";
import type { MgrGuide } from "./MgrGuide";

/**
 * Runs the steps of one guide, which begin and end on game events.
 *
 * The bus offers an event to handlers that subscribe while it is being sent, so the event that
 * ends one step can also begin the next.
 */
export class GuideInfo {
  /**
   * The index of the current step, which waits to begin or to end. Undefined while the guide
   * listens to no events. To repeat a step, set this index and call `Execute`.
   */
  stepIndex: number | undefined;
  finished = false;
  /** How often the user has pressed the lit control. `Spotlight` counts this. */
  presses = 0;
  /** The step that last began. */
  private executing: number | undefined;
  /** A step that has ended, and is shown again. */
  private _reminder: GuideStep | undefined;
  private readonly tbl_msg = new Set<GameEventId>();

  constructor(
    readonly info: GuideRecord,
    private readonly _manager: MgrGuide,
  ) {}

  GetID(): number {
    return this.info.id;
  }

  /** Names the step that began last. */
  get place(): string {
    return `${this.info.id}.${this.executing}`;
  }

  /** Whether the latest step has ended and cannot be repeated. */
  get cannotRepeatStep(): boolean {
    return this._latest !== this._step && this._latest?.isOnce === true;
  }

  /** Whether the current step waits for this event. */
  Awaits(event: GameEventId): boolean {
    return this.tbl_msg.has(event);
  }

  /** Arms the guide at its first step. Without steps, finishes the guide and returns false. */
  Prepare(): boolean {
    this._ListenTo(this.info.steps[0]?.msgBegin ?? []);
    this.stepIndex = undefined;
    this.executing = undefined;
    this._reminder = undefined;
    return this._GoNextStep();
  }

  Execute(): void {
    const step = this._step;
    if (!step) return;
    if (this._reminder) g_game.message.Send(EGameEvent.GuideInfoStepFinished, this._reminder);
    this._reminder = undefined;
    this.executing = this.stepIndex;
    this._ListenTo([...step.msgEnd, ...(step.msgCancel ?? [])]);
    step.execute?.(step, this.info);
  }

  /** Shows the latest step again if it has ended but the next one hasn't begun. */
  Remind(): void {
    const step = this._latest;
    if (!step || step === this._step) return;
    this._reminder = step;
    step.execute?.(step, this.info);
  }

  Cancel(): void {
    const step = this._step;
    step?.cancel?.(step);
    this.Prepare();
  }

  /** Ends the guide for good. */
  Finish(): void {
    this.finished = true;
    this.stepIndex = undefined;
    this._ListenTo([]);
  }

  OnMessage(event: GameEventId, ...args: unknown[]): void {
    const step = this._step;
    if (!step) return;

    if (this.executing !== this.stepIndex && step.msgBegin.includes(event)) {
      if (step.beginCheck && !step.beginCheck(event, step, this.info, ...args)) return;
      if (!this.finished) this._manager.TryExecute(this);
    } else if (step.msgEnd.includes(event)) {
      if (step.endCheck && !step.endCheck(event, step, this.info, ...args)) return;
      g_game.message.Send(EGameEvent.GuideInfoStepFinished, step);
      if (!this.finished) this._GoNextStep();
    } else if (step.msgCancel?.includes(event)) {
      this._manager.TryCancel(this);
    }
  }

  private get _step(): GuideStep | undefined {
    return this.stepIndex === undefined ? undefined : this.info.steps[this.stepIndex];
  }

  /** The step that began last. */
  private get _latest(): GuideStep | undefined {
    return this.executing === undefined ? undefined : this.info.steps[this.executing];
  }

  private _GoNextStep(): boolean {
    // Unsubscribes first, so that the event that has ended this step is also offered to the next.
    if (this._step) this._ListenTo([]);
    this.stepIndex = (this.stepIndex ?? -1) + 1;
    const next = this.info.steps.at(this.stepIndex);
    if (next) {
      this._ListenTo(next.msgBegin);
      return true;
    }
    this.stepIndex = undefined;
    this._manager.TryFinish(this);
    return false;
  }

  /**
   * Listens to these events and no others. Events that the guide already listens to aren't
   * subscribed again, as one that is being sent would then arrive twice.
   */
  private _ListenTo(events: readonly GameEventId[]): void {
    for (const event of this.tbl_msg) {
      if (events.includes(event)) continue;
      this.tbl_msg.delete(event);
      g_game.message.Off(event, this, this.OnMessage);
    }
    for (const event of events) {
      if (this.tbl_msg.has(event)) continue;
      this.tbl_msg.add(event);
      g_game.message.On(event, this, this.OnMessage, [event]);
    }
  }
}

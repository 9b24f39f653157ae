import type { GameEventId } from "../../../game/manager/EventManager";

/** Receives the event and its arguments. Returns false if the step may not begin or end yet. */
export type GuideCheck = (
  event: GameEventId,
  step: GuideStep,
  guide: GuideRecord,
  ...args: unknown[]
) => boolean;

export interface GuideStep {
  msgBegin: readonly GameEventId[];
  msgEnd: readonly GameEventId[];
  /** These send the guide back to its first step. */
  msgCancel?: readonly GameEventId[];
  /** Whether the step may begin. The check can also finish the guide instead. */
  beginCheck?: GuideCheck;
  endCheck?: GuideCheck;
  execute?(step: GuideStep, guide: GuideRecord): void;
  cancel?(step: GuideStep): void;
  /** The step can't be repeated: what it lights is gone afterwards, or has to be paid for again. */
  isOnce?: boolean;
}

export interface GuideRecord {
  /** An `EGuideIndex`. */
  id: number;
  /** For developers; never shown. */
  desc: string;
  /** Repeatable: never recorded as finished, and armed again after its last step. */
  isNotHttp?: boolean;
  steps: readonly GuideStep[];
}

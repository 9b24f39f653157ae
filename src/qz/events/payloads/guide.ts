/*
 * Types the arguments of the guide's events by declaration merging: those that open its talk,
 * mask, hand and rating windows, and those that report its progress.
 */
import type { Sprite } from "../../../engine";
import type { GuideStep } from "../../data/guide/GuideRecord";
import type { HandPath, RatingRequest, TalkPage } from "../../guide/GuideTools";
import type { ERemind } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.GuideTalkOpen]: [pages: readonly TalkPage[]];
    /**
     * A `GuideStep` for a finished step, or a number, the guide's id, once the whole guide is
     * finished. `typeof` tells them apart.
     */
    [EGameEvent.GuideInfoStepFinished]: [stepOrFinishedGuideId: GuideStep | number];
    [EGameEvent.GuideInfoCanceled]: [guideId: number];
    [EGameEvent.GuideMaskOpen]: [controls: readonly Sprite[]];
    [EGameEvent.GuideHandOpen]: [path: HandPath];
    [EGameEvent.GuideAppRateOpen]: [request: RatingRequest];
    [EGameEvent.GuidTaskStart]: [missionId: number];
    [EGameEvent.PromptRefreshNewRemind]: [reminder: { id: ERemind; is_show: boolean }];
  }
}

import type { GuideStep } from "../../data/guide/GuideRecord";
import type { ERemind } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.GuideInfoStepFinished]: [stepOrFinishedGuideId: GuideStep | number];
    [EGameEvent.GuideInfoCanceled]: [guideId: number];
    [EGameEvent.GuidTaskStart]: [missionId: number];
    [EGameEvent.PromptRefreshNewRemind]: [reminder: { id: ERemind; is_show: boolean }];
  }
}

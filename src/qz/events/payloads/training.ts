/*
 * Types the arguments of the training windows' events by declaration merging. Players and coaches
 * are named by string ids.
 */
import type { Point } from "../../../engine";
import type { ETrainingIncresedAttributeType, ETrainingTab, ETrainingType } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    /**
     * `UsuallyTraining` is 0, so a truthiness test can't tell that tab from an omitted one.
     */
    [EGameEvent.TrainingOpen]: [tab?: ETrainingTab];
    [EGameEvent.TrainingTabChange]: [tab: ETrainingTab];
    [EGameEvent.TrainingTabChangeIndex]: [tab: ETrainingTab];
    [EGameEvent.TrainingPlanOpen]: [playerId: string, type?: ETrainingType];
    [EGameEvent.TrainingTrainerTipOpen]: [coachId: string];
    [EGameEvent.PlayerInjureTipOpen]: [at: Point, playerId: string, isInjured: boolean];
    [EGameEvent.TrainingResultOpen]: [report: ETrainingIncresedAttributeType];
  }
}

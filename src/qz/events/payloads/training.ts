import type { ETrainingIncresedAttributeType, ETrainingTab } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.TrainingOpen]: [tab?: ETrainingTab];
    [EGameEvent.TrainingResultOpen]: [report: ETrainingIncresedAttributeType];
  }
}

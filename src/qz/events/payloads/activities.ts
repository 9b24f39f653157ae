/*
 * Adds the growth fund's award event, with its one argument, to `GameEventPayloads`.
 */
import type { CGrowthFundAward } from "../../data/activities/CGrowthFundData";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.ActivityGrowthGetAward]: [award: CGrowthFundAward];
  }
}

/*
 * Merges the argument list of the growth fund's award event into `GameEventPayloads`.
 */
import type { CGrowthFundAward } from "../../data/activity/CGrowthFundData";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.ActivityGrowthGetAward]: [award: CGrowthFundAward];
  }
}

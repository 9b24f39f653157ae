/*
 * Types the arguments of the betting events by declaration merging. A match travels as the whole
 * `CBetMatch`, while a stake is a bare number of units.
 */
import type { CBetMatch } from "../../data/betting/betRecords";
import type { EBetRankTab } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.ActivityBetRefreshBidMatch]: [match: CBetMatch];
    [EGameEvent.ActivityBetChipIn]: [units: number];
    [EGameEvent.ActivityBetOverviewOpen]: [match: CBetMatch];
    [EGameEvent.ActivityBetOverviewChangeTab]: [tab: number];
    [EGameEvent.ActivityBetRankRewardOpen]: [ranking: EBetRankTab];
  }
}

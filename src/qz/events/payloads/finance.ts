/*
 * Types the arguments of the finance windows' events by declaration merging. Opening a window may
 * leave out the tab, but a tab change has to name one.
 */
import type { BusinessActivityItem } from "../../data/finance/BusinessActivityItem";
import type { FinancialTab } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.TeamFinanceOpen]: [tab?: FinancialTab];
    [EGameEvent.TeamFinanceTabChange]: [tab: FinancialTab];
    [EGameEvent.TeamFinanceChangeStadiumStyleOpen]: [tab?: number];
    [EGameEvent.TeamFinanceChangeStadiumStyleTabChange]: [tab: number];
    /**
     * Carries the offer for which a player is chosen.
     */
    [EGameEvent.TeamFinanceSelectBusinessActivityPlayerOpen]: [offer: BusinessActivityItem];
  }
}

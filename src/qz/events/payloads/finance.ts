import type { FinancialTab } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.TeamFinanceOpen]: [tab?: FinancialTab];
  }
}

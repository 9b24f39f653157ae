import type { EMarketTab } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.MarketOpen]: [tab?: EMarketTab];
  }
}

import type { CPlayerData } from "../../data/players/CPlayerData";
import type { EMarketBidListOpenType, EMarketTab, ESellPriceOpenType } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

/** The events by which the keypad returns the value typed for an attribute filter. */
export type AttrValueEvent = EGameEvent.MarketSetFilterAttr | EGameEvent.MarketCampSetFilterAttr;
/** The events on which a window redraws its bid panel. */
export type BidRefreshEvent = EGameEvent.TeamPlayerBidRefresh | EGameEvent.TrainerMarketBidRefresh;

export interface AttrKeypad {
  type: ESellPriceOpenType.SetAttr;
  event: AttrValueEvent;
  value?: number;
  /** The allowed range. Where a bound is missing or 0, the general one for attributes applies. */
  min?: number;
  max?: number;
  is_max?: boolean;
}

export interface AutoBidKeypad {
  type: ESellPriceOpenType.AutoBid;
  event: BidRefreshEvent;
  player: CPlayerData;
}

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.MarketOpen]: [tab?: EMarketTab];
    [EGameEvent.MarketTabChange]: [tab: EMarketTab];
    [EGameEvent.MarketSetFilterAttr]: [value: number];
    [EGameEvent.MarketCampSetFilterAttr]: [value: number];
    [EGameEvent.MarketOpenBidList]: [kind: EMarketBidListOpenType];
    [EGameEvent.MarketOpenTrainerBidList]: [kind: EMarketBidListOpenType];
    [EGameEvent.TrainerMarketBidOpen]: [coachId: string];
    [EGameEvent.TeamPlayerSellPriceOpen]: [keypad: AttrKeypad | AutoBidKeypad];
    [EGameEvent.TeamPlayersSellTipsOpen]: [player: CPlayerData];
    [EGameEvent.TeamPlayerReportOpen]: [playerId: string, hasBid: boolean];
    [EGameEvent.UIMarketRookieCampFireOpen]: [
      skillMoney: number,
      isDismissal: boolean,
      players: CPlayerData[],
    ];
    [EGameEvent.UIMarketRookieCampOneFireOpen]: [rookie: CPlayerData];
    [EGameEvent.MarketDraftPlayerOpen]: [prospectId: string, isLockable?: boolean];
    [EGameEvent.UIMarketDraftResultOpen]: [prospectIds: string[]];
  }
}

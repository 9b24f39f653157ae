/*
 * Describes the ways to the market window and to the lists, bids and dialogs around it. Most
 * entries build on the window or its coach tab, while dismissal and sale start from the contract
 * tab of a player in the squad. Paths come from the market and player window modules, so a renamed
 * scene is changed there.
 */
import { g_game } from "../../../src/game/globals";
import { EPlayerTab, EMarketBidListOpenType as Kind } from "../../../src/qz/QGameEnum";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import * as market from "../marketWindow";
import { CONTRACT, HEADER, requestSquad } from "../playerWindow";
import { beyond, HOME, type ScreenEntries } from "../screenEntry";

const window = beyond(HOME, market.OPEN_MARKET, market.CLOSE_MARKET);
/**
 * A tab belongs to the window itself, so it adds no closing step.
 */
const coaches = beyond(window, market.COACH_TAB, []);
/**
 * The fifth auction, as rows count from #0. It opens in the player window, hence that header's
 * close button.
 */
const lot = beyond(window, `${market.AUCTIONS}/lst_player/#4`, `${HEADER}/btn_close`);
/**
 * Opened from home, as this is a player of the club and not one on the market.
 */
const contract = beyond(HOME, () => requestSquad(0, EPlayerTab.Contract), `${HEADER}/btn_close`);

export default {
  UIMarketMain: window,
  // The lists' buttons are grey until the club has bid on or marked somebody.
  UIMarketBidList: beyond(
    window,
    () => g_game.message.Send(EGameEvent.MarketOpenBidList, Kind.MyBid),
    `${market.BID_LIST}/btn_ok`,
  ),
  UIMarketBidTrainerList: beyond(
    coaches,
    () => g_game.message.Send(EGameEvent.MarketOpenTrainerBidList, Kind.MyMarkTrainer),
    `${market.COACH_LIST}/btn_ok`,
  ),
  UIMarketTrainerBid: beyond(
    coaches,
    `${market.COACHES}/lst_player/#2`,
    `${market.COACH}/btn_close`,
  ),
  UITeamPlayerSellPrice: beyond(
    window,
    [`${market.AUCTIONS}/btn_filter`, `${market.AUCTIONS}/lst_filter_attr/#0/spt_value`],
    `${market.PRICE_KEYS}/btn_close`,
  ),
  UITeamPlayerAuctionReport: beyond(lot, `${CONTRACT}/btn_report`, `${market.REPORT}/btn_cancel`),
  UIMarketRookieCampFire: beyond(
    contract,
    `${CONTRACT}/lst_operate/#1/btn_operate`,
    `${market.DISMISSAL}/btn_close`,
  ),
  UITeamPlayersSellTips: beyond(
    contract,
    `${CONTRACT}/lst_operate/#0/btn_operate`,
    `${market.SALE}/btn_close`,
  ),
} satisfies ScreenEntries;

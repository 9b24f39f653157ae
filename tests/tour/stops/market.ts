/*
 * One long visit bids for players, sets the player filter, bids for a coach and finally looks at
 * selling and dismissing a player of the club. The three helpers share one open market window and
 * must run in the order play gives them: the first two work on the auctions, and bidForCoach then
 * changes to the coach tab without going back. Lots are picked from the game's own data, while
 * coaches and filters are addressed by fixed places.
 */
import { g_game } from "../../../src/game/globals";
import entries from "../../support/entries/market";
import {
  AUCTIONS,
  BID_LIST,
  CLOSE_MARKET,
  COACH,
  COACH_LIST,
  COACH_TAB,
  COACHES,
  OPEN_MARKET,
  PRICE_KEYS,
  REPORT,
  SALE,
  typeNumber,
} from "../../support/marketWindow";
import { CONTRACT, HEADER } from "../../support/playerWindow";
import { follow } from "../../support/screenEntry";
import type { Visitor } from "../page/Visitor";
import { stops } from "../stop";

/** Opens one of the lots that draw no warning of their age, the soonest to end first. */
async function openLot(visitor: Visitor, place: number): Promise<void> {
  const lots = g_game.mgr_market.ListSellPlayers();
  // The place counts among players under 30, not among rows. With ages 31, 24, 35 and 27, place 1
  // is the player of 27. At least place + 1 such lots must be on offer.
  const lot = lots.filter(({ playerAge }) => playerAge < 30)[place];
  // The list on screen is not filtered, so the row is looked up in the full list; in that example
  // it is #3.
  await visitor.tap(`${AUCTIONS}/lst_player/#${lots.indexOf(lot)}`);
}

/**
 * Three lots are used in falling order of place: one is signed, one gets an automatic bid with a
 * ceiling, and one a plain bid. Should the signed lot leave the list, places 1 and 0 still mean
 * the same lots, as they come before it.
 */
async function bidForPlayers(visitor: Visitor): Promise<void> {
  await openLot(visitor, 2);
  await visitor.tap(`${CONTRACT}/btn_sign`);
  await visitor.tap("messagebox_ok/btn_ok");
  await visitor.tap(`${HEADER}/btn_close`);
  await openLot(visitor, 1);
  await visitor.tap(`${CONTRACT}/btn_auto_bid`);
  await typeNumber(visitor, 250_000);
  // The picture comes before the confirming tap, while the keypad still shows the figure typed.
  await visitor.photograph("market-ceiling");
  await visitor.tap(`${PRICE_KEYS}/btn_confirm`);
  await visitor.photograph("market-auto-bid");
  await visitor.tap(`${HEADER}/btn_close`);
  await openLot(visitor, 0);
  await visitor.tap(`${CONTRACT}/btn_bid`);
  await visitor.photograph("market-leading");
  await visitor.tap(`${CONTRACT}/btn_report`);
  await visitor.photograph("market-report");
  await follow(visitor, [`${REPORT}/btn_cancel`, `${HEADER}/btn_close`]);
  await visitor.photograph("market-players");
  await visitor.tap(`${AUCTIONS}/btn_my_bid`);
  await visitor.photograph("market-my-bids");
  await visitor.tap(`${BID_LIST}/btn_ok`);
}

async function filterPlayers(visitor: Visitor): Promise<void> {
  const age = `${AUCTIONS}/lst_filter_attr/#9`;
  await follow(visitor, [`${AUCTIONS}/btn_filter`, `${AUCTIONS}/lst_filter_pos/#2`]);
  // The row's box is ticked first; tapping its value then brings up the same keypad that the bids
  // use.
  await follow(visitor, [`${age}/box_click`, `${age}/spt_value`]);
  await visitor.photograph("market-bound");
  await follow(visitor, [`${PRICE_KEYS}/btn_max`, `${PRICE_KEYS}/btn_confirm`]);
  await visitor.photograph("market-filter");
}

async function bidForCoach(visitor: Visitor): Promise<void> {
  await follow(visitor, [COACH_TAB, `${COACHES}/lst_player/#1`, `${COACH}/btn_bid`]);
  await visitor.photograph("market-coach");
  await visitor.tap(`${COACH}/btn_close`);
  await visitor.photograph("market-coaches");
  await visitor.tap(`${COACHES}/btn_my_bid`);
  await visitor.photograph("market-coach-bids");
  await follow(visitor, [`${COACH_LIST}/btn_ok`, `${COACHES}/btn_filter`]);
  await visitor.photograph("market-coach-filter");
  await follow(visitor, [`${COACHES}/btn_filter_ok`, `${COACHES}/btn_tips`]);
  await visitor.photograph("market-coach-days");
  await visitor.tap("challenge_tips4_tips/box_tip");
}

export default stops({
  market: {
    async play(visitor) {
      await visitor.tap(OPEN_MARKET);
      await bidForPlayers(visitor);
      await filterPlayers(visitor);
      await bidForCoach(visitor);
      // The sale window is opened by a route of its own, so the market is closed first.
      await visitor.tap(CLOSE_MARKET);
      await follow(visitor, entries.UITeamPlayersSellTips.open);
      await visitor.photograph("market-sale");
      // Cancelling the sale leaves the player's contract page on view, and the dismissal below
      // starts from there.
      await visitor.tap(`${SALE}/btn_cancel`);
      await visitor.photograph("market-contract");
      await visitor.tap(`${CONTRACT}/lst_operate/#1/btn_operate`);
      await visitor.photograph("market-dismissal");
    },
  },
});

/*
 * Describes the ways to the draft and rookie camp screens. The camp and the target list are
 * reached through tabs of the market window, the draft's results through a request sent from home,
 * and the release dialog through a message.
 */
import { g_game } from "../../../src/game/globals";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import * as market from "../marketWindow";
import { beyond, HOME, type ScreenEntries } from "../screenEntry";

const window = beyond(HOME, market.OPEN_MARKET, market.CLOSE_MARKET);
/**
 * Like the draft below, this is a tab of the market window, so there is nothing more to close.
 */
const camp = beyond(window, market.CAMP_TAB, []);
const draft = beyond(window, market.DRAFT_TAB, []);
// The mail that leads there comes only on draft day.
const picks = beyond(
  HOME,
  () => g_game.mgr_market.draft.SendSynOpenDraftReport(),
  `${market.PICKS}/btn_close`,
);

export default {
  CMailDraftResult: picks,
  UIMarketDraftPlayerInfo: beyond(
    picks,
    `${market.PICKS}/plst_player/item0`,
    `${market.PROSPECT}/btn_close`,
  ),
  UIMarketDraftLockList: beyond(
    draft,
    `${market.DRAFT}/btn_select_list`,
    `${market.TARGETS}/btn_ok`,
  ),
  UIMarketCampSelect: beyond(camp, `${market.CAMP}/btn_camp`, `${market.CAMP_CHOICE}/btn_close`),
  UIMarketRookieCampSell: beyond(
    camp,
    `${market.CAMP}/btn_sell_all`,
    `${market.CLEAR_OUT}/btn_close`,
  ),
  // A rookie would cost diamonds, so a player of the squad stands in for him.
  UIMarketRookieCampOneFire: beyond(
    HOME,
    () => {
      // Takes the first player on the roster when the step runs, so the squad must be loaded and
      // not empty by then.
      const [player] = g_game.mgr_roster.GetAllPlayerList();
      g_game.message.Send(EGameEvent.UIMarketRookieCampOneFireOpen, player);
    },
    `${market.RELEASE}/btn_close`,
  ),
} satisfies ScreenEntries;

// The market's scenes, as the first step of a path. Nothing here needs Node.

export const OPEN_MARKET = "gamescene_main2/btn_market";
export const CLOSE_MARKET = "market/btn_close";
export const COACH_TAB = "market/tab_show/item1";
export const CAMP_TAB = "market/tab_show/item2";
export const DRAFT_TAB = "market/tab_show/item3";
export const CAMP = "market_tap03";
export const CAMP_CHOICE = "market_tap03_list";
export const CLEAR_OUT = "market_tap03_sellall";
export const RELEASE = "basketballer_tap04_delegate";
export const DRAFT = "market_tap04";
export const TARGETS = "market_tap04_list";
export const PROSPECT = "market_tap04_rookie";
export const PICKS = "mailbox_draft";
export const AUCTIONS = "market_tap01";
export const COACHES = "market_tap02";
export const COACH = "market_tap02_trainer";
export const BID_LIST = "market_tap01_bidlist";
export const COACH_LIST = "market_tap02_bidlist";
export const PRICE_KEYS = "basketballer_tap04_sellprice";
export const SALE = "basketballer_tap04_sell";
export const NEW_PLAYER = "market_getplayer";
export const DISMISSAL = "basketballer_tap04_fire";
export const REPORT = "basketballer_tap04_bidlist_transaction";

/** The taps that scout the draft tab's first prospect, and make him a target. */
export const TARGET_NEXT = [
  `${DRAFT}/pan_player/item0/btn_select`,
  "messagebox_ok_cancel/btn_ok",
  `${PROSPECT}/btn_confirm`,
];

export const drawRookies = (button: "btn_one" | "btn_ten") => [
  `${CAMP}/${button}`,
  "messagebox_ok_cancel/btn_ok",
];

/** Types a number on the keypad, after whatever it shows. */
export async function typeNumber(
  hands: { tap(path: string): Promise<void> },
  digits: string | number,
) {
  for (const digit of String(digits)) await hands.tap(`${PRICE_KEYS}/btn_${digit}`);
}

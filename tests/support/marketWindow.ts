// The market's scenes, as the first step of a path. Nothing here needs Node.

export const OPEN_MARKET = "gamescene_main2/btn_market";
export const CLOSE_MARKET = "market/btn_close";
export const COACH_TAB = "market/tab_show/item1";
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

/** Types a number on the keypad, after whatever it shows. */
export async function typeNumber(
  hands: { tap(path: string): Promise<void> },
  digits: string | number,
) {
  for (const digit of String(digits)) await hands.tap(`${PRICE_KEYS}/btn_${digit}`);
}

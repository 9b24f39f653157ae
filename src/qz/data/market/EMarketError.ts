/** The server's error codes for refused market requests. The client's own checks use them too. */
export enum EMarketError {
  NoRookieToSell = 2707,
  NotOnSale = 2801,
  OwnPlayer = 2802,
  BidTooLow = 2803,
  LacksGold = 2804,
  Ended = 2805,
  SquadFull = 2806,
  AlreadyLeading = 2807,
  AutoBidLacksDiamonds = 2901,
  NoRookieToRelease = 5405,
  UndoLacksDiamonds = 7806,
}

/** Order of a list of market players. Each descending order follows its ascending one. */
export enum ETransferMarketSortType {
  /** Scouted rookies first. */
  Scouted = 0,
  AgeUp = 1,
  AgeDown = 2,
  OverallUp = 3,
  OverallDown = 4,
  PotentialUp = 5,
  PotentialDown = 6,
  PriceUp = 7,
  PriceDown = 8,
  TimeUp = 9,
  TimeDown = 10,
  HeightUp = 11,
  HeightDown = 12,
  BMIUp = 13,
  BMIDown = 14,
  DraftLockUp = 15,
  DraftLockDown = 16,
}

/** Bit flags of a player list's filter. */
export enum ETransferMarketFilterType {
  None = 0,
  Mine = 1,
  Other = 2,
  PG = 4,
  SG = 8,
  SF = 16,
  PF = 32,
  C = 64,
  AllPos = 124,
  DraftLock = 128,
  NotDraftLock = 256,
  Marked = 512,
  NotMarked = 1024,
  Bid = 2048,
  NotBid = 4096,
  Sell = 8192,
  NotSell = 16384,
  TimeOut = 32768,
  NotTimeOut = 65536,
}

/** The list that the bid window opens with. */
export enum EMarketBidListOpenType {
  MyPlayer = 1,
  MyMark = 2,
  MyBid = 3,
  MyMarkTrainer = 4,
  MyBidTrainer = 5,
}

/** What the market's keypad asks for: an attribute filter's bound or an automatic bid's limit. */
export enum ESellPriceOpenType {
  SetAttr = 1,
  AutoBid = 2,
}

export enum EMarketTab {
  Auction = 0,
  Trainer = 1,
  Campus = 2,
  Draft = 3,
}

/** Order of the coach market; the time orders share the player market's numbers. */
export enum ETrainerMarketSortType {
  None = 0,
  TrainLevelUp = 1,
  TrainLevelDown = 2,
  PriceUp = 3,
  PriceDown = 4,
  TimeUp = 9,
  TimeDown = 10,
}

/** Bit flags of the coach market's filter. */
export enum ETrainerMarketFilterType {
  None = 0,
  OutsideScoring = 1,
  InsideScoring = 2,
  OutsideDefense = 4,
  InsideDefense = 8,
  Playmaking = 16,
  Rebounding = 32,
  /** All seven low bits, although there are only six specialities. */
  AllPos = 127,
  Marked = 512,
  NotMarked = 1024,
  Bid = 2048,
  NotBid = 4096,
  TimeOut = 32768,
  NotTimeOut = 65536,
}

export enum EMarketBidListPlayerType {
  Player = 1,
  Trainer = 2,
}

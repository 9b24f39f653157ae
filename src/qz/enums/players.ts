/** A court position as the server and the tables give it; `DNP` is no position. */
export enum EPostion {
  DNP = 0,
  PG = 1,
  SG = 2,
  SF = 3,
  PF = 4,
  C = 5,
}

/** Index into an array of per-position values: one less than the `EPostion` of the same name. */
export enum EPlayerPos {
  PG = 0,
  SG = 1,
  SF = 2,
  PF = 3,
  C = 4,
}

/** Kind of an entry among a player's career moments. */
export enum EPlayerDetailsMomentType {
  Born = 1,
  Transfers = 2,
  Honors = 3,
}

/** A player's standing with the hall of fame. `Eligibility` is for one who has yet to retire. */
export enum EFamePlayerType {
  Candidate = 1,
  Fame = 2,
  Eligibility = 3,
}

/** Whether the details window shows a player or a coach. */
export enum ESportsmanType {
  Player = 0,
  Trainer = 1,
}

/** The tabs of the details window. */
export enum EPlayerTab {
  Attributes = 0,
  Medals = 1,
  History = 2,
  Contract = 3,
}

/** The views of the history tab. */
export enum EPlayerHistoryBtnType {
  Moment = 0,
  Career = 1,
  Rate = 2,
  Data = 3,
}

/** The way a player faces, clockwise. */
export enum EPlayerDir {
  Left = 0,
  BackLeft = 1,
  Back = 2,
  BackRight = 3,
  Right = 4,
  FrontRight = 5,
  Front = 6,
  FrontLeft = 7,
  Count = 8,
}

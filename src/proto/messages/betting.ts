/*
 * Declares the messages for opening the betting page and placing a bet, with the records for
 * rankings and past periods that the page's reply carries. A record listed by its bare class name
 * gets that name as its field name, so renaming the class also changes the signing text.
 */
import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int8, int32, int64, text } from "../schema";
import { C2SMessage, S2CMessage } from "./envelope";
import { MatchInfo } from "./matchRecords";
import { ObjN32 } from "./wrappers";

export class C2SOpenBet extends message(C2SMessage, { TeamId: int64 }) {}

/** One `EBetMatchSelectTeam` for each match of the betting period. */
export class MyBet extends message(NetMessage, { ObjN32Array: [ObjN32] }) {}

export class BetTeam extends message(NetMessage, {
  TeamId: int64,
  Name: text,
  Logo: int32,
  Country: int32,
  Value: int32,
  BetMatchCount: int32,
  RightCount: int32,
  WinMoney: int32,
}) {}

export class BetWinRateRank extends message(NetMessage, { BetTeamArray: [BetTeam] }) {}

/**
 * Has the same fields as `BetWinRateRank` but must stay a class of its own, since the type check
 * goes by class.
 */
export class BetWinMoneyRank extends message(NetMessage, { BetTeamArray: [BetTeam] }) {}

export class BetHistory extends message(NetMessage, {
  Index: int32,
  TotalMoney: int64,
  RemainingMoney: int64,
  BetTeamArray: [BetTeam],
  MyRightCount: int32,
  MyBetCount: int32,
  MyBonus: int64,
}) {}

export class S2COpenBetResp extends message(S2CMessage, {
  IsBetTime: int8,
  TotalMoney: int64,
  /** Units staked in this betting period. */
  BetCount: int32,
  MyBet,
  MatchInfoArray: [MatchInfo],
  BetWinRateRank,
  BetWinMoneyRank,
  BetMatchCount: int32,
  RightCount: int32,
  WinMoney: int32,
  MyWinRateRank: int32,
  MyWinMoneyRank: int32,
  BetHistoryArray: [BetHistory],
}) {}

/**
 * With a BetCount of 3, the text to sign is `BetCount=3MyBet=`.
 */
export class C2SBet extends message(C2SMessage, {
  /** Units added by this bet. */
  BetCount: int32,
  MyBet,
}) {}

/**
 * `Money` is an int64 and so held as text: convert it before adding, as "100" + 1 gives "1001".
 */
export class S2CBetResp extends message(S2CMessage, { BetCount: int32, MyBet, Money: int64 }) {}

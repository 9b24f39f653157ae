import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int32, int64, text } from "../schema";
import { Advertising, Currency } from "./commonRecords";
import { C2SMessage, S2CMessage, S2SMessage } from "./envelope";
import { Barrage } from "./match";

export class C2SUserLogin extends message(C2SMessage, {
  UserId: text,
  SessionId: text,
  Platform: int32,
  /** `EChannel`. */
  SubPlatform: int32,
  Country: int32,
  /** Width and height joined by "*". */
  Resolution: text,
  Device: text,
  System: text,
  /** 1 on Wi-Fi or when unknown, else 2. */
  Net: int32,
  Tracker: int32,
  /** The club whose share link launched the game. */
  InviteRole: text,
}) {}

export class S2CHeartBeatResp extends message(S2CMessage, {
  NowTimeStamp: int32,
  Money: int64,
  Diamond: int32,
}) {}

export class C2SRecharge extends message(C2SMessage, {
  ProductId: text,
  /** 2 on iOS, else 1. */
  ChargeType: int32,
  /** The player picked in the season gift bag, else 0. */
  Param1: int32,
}) {}

export class S2CRechargeResp extends message(S2SMessage, {
  OrderId: int64,
  /** Passed on unchanged to the platform centre and in the order notice. */
  CallbackInfo: text,
}) {}

export class C2SClientOrderNotice extends message(C2SMessage, {
  OrderId: int64,
  CallbackInfo: text,
  /** The platform centre's own order id. */
  OutOrderId: text,
}) {}

export class S2CClientOrderNoticeResp extends message(S2SMessage, { OrderId: int64 }) {}

export class C2SLimitProducts extends message(C2SMessage, { TeamId: int64 }) {}

/** The club's state of one row of the recharge table. */
export class LimitProduct extends message(NetMessage, {
  Id: int32,
  ProductId: text,
  /** `ERechargeType`. */
  MoneyType: int32,
  BasicMoney: int32,
  /** Bonus, in percent of `BasicMoney`. */
  GivingMoney: int32,
  BuyTimes: int32,
}) {}

export class S2CLimitProductsResp extends message(S2SMessage, {
  LimitProductArray: [LimitProduct],
}) {}

export class C2SIDAuth extends message(C2SMessage, { IdNumber: text, Name: text }) {}

export class S2CIDAuthResp extends message(S2CMessage, {
  /** 0 when the identity was accepted. */
  Result: int32,
  Age: int32,
}) {}

export class C2SDiamondExchange extends message(C2SMessage, { ProductId: text }) {}

export class S2CDiamondExchangeResp extends message(S2SMessage, { Currency }) {}

export class C2SWatchAD extends message(C2SMessage, {
  TeamId: int64,
  ADId: int32,
  Param1: text,
  Param2: text,
}) {}

export class C2SGetWatchADRecord extends message(C2SMessage, { TeamId: int64 }) {}

export class S2CWatchADResp extends message(S2CMessage, {
  AdvertisingArray: [Advertising],
  MoneyType: int32,
  AddMoney: int32,
  Money: int32,
}) {}

export class S2CGetWatchADRecordResp extends message(S2CMessage, {
  AdvertisingArray: [Advertising],
  TodayStartTime: int32,
}) {}

export class C2SSetEventSendRecord extends message(C2SMessage, {
  TeamId: int64,
  SendRecord: int32,
}) {}

export class S2CSetEventSendRecordResp extends message(S2CMessage, { SendRecord: int32 }) {}

export class C2SMigrateUser extends message(C2SMessage, { TransCode: text, VerifyCode: text }) {}

export class C2SBuy extends message(C2SMessage, { MatchId: int64, Barrage }) {}

export class BuyProductDisplay extends message(NetMessage, {
  ProductId: text,
  AddMoney: int32,
  AddDiamond: int32,
}) {}

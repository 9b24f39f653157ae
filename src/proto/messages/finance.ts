/*
 * Declares the messages for a club's money: the arena, ticket prices, the ledger, business
 * activities and sponsorship. Financial gathers the arena, tickets, ledger entries and gold in one
 * snapshot, and later responses return just the parts that an action changed. A handler therefore
 * has to merge those parts into the snapshot it holds. Nested records are declared before the
 * messages that use them, because the field maps are evaluated at load time.
 */
import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int32, int64, text } from "../schema";
import { Bonus } from "./commonRecords";
import { C2SMessage, S2CMessage, S2SMessage } from "./envelope";
import { CurSeats, Seats, TicketsSaleReport, TypeList } from "./matchRecords";
import { ProtoPlayer } from "./playerRecords";
import { TrainingReport } from "./training";
import { ObjN32, ObjN64 } from "./wrappers";

export class C2SGetFinancial extends message(C2SMessage, { TeamId: int64 }) {}

export class Arena extends message(NetMessage, {
  Name: text,
  Level: int32,
  Total: int32,
  CurSeats,
  IsUpgrade: int32,
  UpgradeFinishTime: int32,
  ChangeNameCount: int32,
}) {}

export class PriceList extends message(NetMessage, { ObjN32Array: [ObjN32] }) {}

/**
 * Types and prices travel as two lists with no field that pairs them, so keep both in the same
 * order when changing either.
 */
export class Tickets extends message(NetMessage, { TypeList, PriceList }) {}

/** One entry of the ledger. */
export class EarningAndExpend extends message(NetMessage, {
  Time: int32,
  EarningAndExpendType: int32,
  /** `EBonusType`. */
  MoneyType: int32,
  /** The amount. */
  Number: int32,
}) {}

/**
 * At login this Money replaces the client's gold, so it must agree with the Currency sent in the
 * same response.
 */
export class Financial extends message(NetMessage, {
  Arena,
  Tickets,
  EarningAndExpendArray: [EarningAndExpend],
  Money: int64,
  LeagueAvgSalary: int32,
  TeamSalary: int32,
  LeagueLevelAvgSalary: int32,
}) {}

export class S2CGetFinancialResp extends message(S2CMessage, { Financial }) {}

export class C2SArenaUpgrade extends message(C2SMessage, { TeamId: int64 }) {}

export class S2CArenaUpgradeResp extends message(S2CMessage, {
  NextLevel: int32,
  UpgradeFinishTime: int32,
  Money: int64,
  EarningAndExpendArray: [EarningAndExpend],
}) {}

export class C2SArenaChangeName extends message(C2SMessage, { Name: text }) {}

/**
 * Name and ChangeNameCount also exist in Arena, so a held Arena needs both updated after a rename.
 */
export class S2CArenaChangeNameResp extends message(S2CMessage, {
  Name: text,
  Diamond: int32,
  ChangeNameCount: int32,
}) {}

export class C2SArenaUpgradeSpeedUp extends message(C2SMessage, { TeamId: int64 }) {}

/**
 * S2SMessage is an alias of S2CMessage, so the envelope is the usual one. The ledger entry is a
 * single record here, not an array as in S2CArenaUpgradeResp.
 */
export class S2CArenaUpgradeSpeedUpResp extends message(S2SMessage, {
  Arena,
  Diamond: int32,
  EarningAndExpend,
}) {}

export class C2SGetMatchTicketSellInfo extends message(C2SMessage, {
  /** Match ids. */
  ObjN64Array: [ObjN64],
}) {}

export class S2CGetMatchTicketSellInfoResp extends message(S2CMessage, {
  TicketsSaleReportArray: [TicketsSaleReport],
}) {}

export class C2SGetBusinessActivitiesInfo extends message(C2SMessage, { TeamId: int64 }) {}

export class BusinessActivitiesInfo extends message(NetMessage, {
  ActivityId: int32,
  /** When the activity ends; 0 while it is not running. */
  RefreshTime: int64,
}) {}

export class SendPlayerInfo extends message(NetMessage, { PlayerId: int64, EndTime: int64 }) {}

/**
 * ActivityTime is a duration in seconds, whereas RefreshTime in the nested rows is a moment, so
 * the two can't be compared directly.
 */
export class BusinessActivities extends message(NetMessage, {
  /** Seconds of business time left. */
  ActivityTime: int32,
  BusinessActivitiesInfoArray: [BusinessActivitiesInfo],
  SendPlayerInfoArray: [SendPlayerInfo],
  CurLevel: int32,
  FinishNum: int32,
  /** Refreshes used. */
  RefreshNum: int32,
}) {}

export class S2CGetBusinessActivitiesInfoResp extends message(S2CMessage, {
  BusinessActivities,
  ProtoPlayerArray: [ProtoPlayer],
}) {}

export class C2SRefreshBusinessActivitiesInfo extends message(C2SMessage, { TeamId: int64 }) {}

export class S2CRefreshBusinessActivitiesInfoResp extends message(S2CMessage, {
  BusinessActivities,
}) {}

export class C2SSendPlayer extends message(C2SMessage, {
  ActivityId: int32,
  /** Player ids. */
  ObjN64Array: [ObjN64],
}) {}

/**
 * For a currency, a Bonus holds both the gain and the new total. With Number 200 and CurrentValue
 * 1200, set the balance to 1200; adding 200 to an already updated balance would count the gain
 * twice.
 */
export class S2CSendPlayerResp extends message(S2CMessage, {
  ActivityId: int32,
  BusinessActivities,
  BonusArray: [Bonus],
  ProtoPlayerArray: [ProtoPlayer],
  TrainingReportArray: [TrainingReport],
}) {}

export class C2SSignSponsorship extends message(C2SMessage, { Id: int32 }) {}

export class C2SGetSponsorshipBonus extends message(C2SMessage, { TeamId: int64 }) {}

export class S2CGetSponsorshipBonusResp extends message(S2CMessage, {
  Money: int64,
  AddMoney: int32,
  Diamond: int32,
  AddDiamond: int32,
  EarningAndExpendArray: [EarningAndExpend],
}) {}

export class C2SArenaExpand extends message(C2SMessage, { TeamId: int64, Seats }) {}

/**
 * The field is called Seats here but CurSeats in Arena, so copying by field name would not update
 * the arena.
 */
export class S2CArenaExpandResp extends message(S2CMessage, {
  Seats,
  ExpandFinishTime: int32,
  Money: int32,
}) {}

export class C2SChangeTicketPrice extends message(C2SMessage, {
  TeamId: int64,
  TypeList,
  PriceList,
}) {}

export class S2CChangeTicketPriceResp extends message(S2CMessage, { TypeList, PriceList }) {}

import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int8, int32, int64, text } from "../schema";
import { LimitProduct } from "./account";
import { ActivityLogin, GrowthFund, NewTeamGiftBag } from "./activities";
import { ChapterFinishInfo, PhysicalInfo } from "./challenge";
import { Contact, Currency, HaveMaterialList, Item } from "./commonRecords";
import { Mail, S2CMessage } from "./envelope";
import { BusinessActivities, Financial } from "./finance";
import { Message } from "./friends";
import { Guide } from "./guide";
import { S2CGetBoxScoreResp } from "./match";
import { MatchInfo, PlayerInfo, PlayerSummary } from "./matchRecords";
import { MissionAndAchv } from "./missions";
import { PlayerTrainingTime, ProtoPlayer } from "./playerRecords";
import { S2CGetRosterResp } from "./roster";
import { CycleTraining, S2CGetDailyTrainingResp, S2CGetTrainerDetailResp } from "./training";
import { Union } from "./union";
import { Discount, ObjN32 } from "./wrappers";

export class TeamEvent extends message(NetMessage, { Event: int32, SendRecord: int32 }) {}

export class SeasonEarlyGiftBag extends message(NetMessage, {
  CouldBuy: int32,
  /** The discount in percent; only the first entry is used. */
  DiscountArray: [Discount],
  ProtoPlayerArray: [ProtoPlayer],
  /** 0 for no end. */
  EndTime: int32,
  /** Row of the recharge_package table. */
  GiftId: int32,
}) {}

export class ContactList extends message(NetMessage, { ContactArray: [Contact] }) {}

export class BlackList extends message(NetMessage, { ContactArray: [Contact] }) {}

export class CupInfo extends message(NetMessage, {
  IsInNationalCup: int32,
  /** `ENationalCupType`. */
  NationalCupType: int32,
  NationalCupId: int64,
  /** The countries taking part. */
  ObjN32Array: [ObjN32],
}) {}

/** The club's state at login. */
export class S2CUserLoginResp extends message(S2CMessage, {
  PlayerInfo,
  NowTimeStamp: int32,
  /** The client replaces its gold by `Financial.Money`, so both must be the same. */
  Currency,
  MatchInfoArray: [MatchInfo],
  RenameCount: int32,
  LeagueName: text,
  LeagueId: text,
  LeagueLevel: int32,
  IsGoldLeague: int8,
  S2CGetRosterResp,
  HistoryMaxLeagueLevel: int32,
  PlayerSummaryArray: [PlayerSummary],
  MarketCloseTime: int32,
  ItemArray: [Item],
  SeasonId: int64,
  /** More mails. Decoding the message appends them to the envelope's `MailArray`. */
  MailArray: [Mail],
  CurSeasonStartTime: int32,
  CurSeasonFinishTime: int32,
  Guide,
  TeamEvent,
  MissionAndAchv,
  PlayerTrainingTimeArray: [PlayerTrainingTime],
  ChemicalReaction: int32,
  ChapterFinishInfo,
  ChangeTeamLogoCount: int32,
  CreateTime: int32,
  NewTeamGiftBag,
  SeasonEarlyGiftBag,
  SkillMoney: int32,
  MyInviteCode: text,
  Country: int32,
  NextReportTime: int32,
  /** Whether the game may offer gift codes, invitations, the forum and the help desk. */
  IsActiveCodeOpen: int32,
  IsFreeChangeCountry: int32,
  /** Team strength × 100. */
  TeamPower: int32,
  ContactList,
  BlackList,
  /** Applies from the next season. */
  NextCountry: int32,
  CupInfo,
  MaxLeagueLevel: int32,
  CycleTraining,
  Financial,
  LimitProductArray: [LimitProduct],
  MessageArray: [Message],
  ActivityLogin,
  GrowthFund,
  PhysicalInfo,
  BusinessActivities,
  S2CGetDailyTrainingResp,
  HaveMaterialList,
  S2CGetBoxScoreResp,
  S2CGetTrainerDetailResp,
  Union,
  SeasonIndex: int32,
  IsIdAuthPass: int8,
  RealAge: int32,
  ThisMonthRecharge: int32,
  /** 0 while the ten-draw discount is unused. */
  CampusDiscountTimes: int8,
  /**
   * The club's luck counter: its draws at all rookie camps but the basic one. It starts over after
   * the 10th draw. The 1st, 5th and 10th promise a minimum potential.
   */
  CampusMinPotentialTimes: int32,
}) {}

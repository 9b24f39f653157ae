/*
 * Declares the messages for a club's profile: renaming, icon and country changes, overviews,
 * rankings, gift codes and data stored for the client. Requests extend C2SMessage and responses
 * extend S2CMessage, which gives them the envelope fields, while the records nested in them extend
 * NetMessage and have none. The field maps are evaluated as the module loads, so a record must be
 * declared above the class that lists it. A shorthand entry such as TeamList names the field after
 * the class, so renaming the class renames the field.
 */
import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int8, int32, int64, text } from "../schema";
import { Currency } from "./commonRecords";
import { C2SMessage, S2CMessage } from "./envelope";
import { PlayerSummary, TeamBoxScore } from "./matchRecords";
import { ProtoPlayer } from "./playerRecords";
import { UnionOverview } from "./union";
import { ObjN64 } from "./wrappers";

export class C2SReName extends message(C2SMessage, { Name: text, InviteCode: text }) {}

/**
 * The balances sit inside the nested Currency record, so a handler reads Currency.Diamond here,
 * but plain Diamond in S2CChangeIconResp.
 */
export class S2CReNameResp extends message(S2CMessage, { Name: text, Currency }) {}

/** One to five club ids. */
export class TeamList extends message(NetMessage, { ObjN64Array: [ObjN64] }) {}

export class C2SGetTeamOverview extends message(C2SMessage, { TeamList }) {}

/** A trophy or a placing. */
export class TeamHistory extends message(NetMessage, {
  /** `ETeamHistoryCupType`. */
  Type: int32,
  SeasonId: int64,
  SeasonIndex: int32,
  LeagueId: int64,
  LeagueLevel: int32,
  Country: int32,
  IsGoldLeague: int8,
}) {}

export class RecentMatch extends message(NetMessage, { Type: int32, Id: int64, Win: int8 }) {}

/**
 * TeamPower is an integer with two implied decimals: 7350 stands for a strength of 73.5, so divide
 * by 100 before showing it.
 */
export class TeamOverview extends message(NetMessage, {
  Id: int64,
  TeamName: text,
  ManagerName: text,
  LeagueId: int64,
  LeagueLevel: int32,
  IsGoldLeague: int8,
  LeagueName: text,
  Icon: int32,
  Country: int32,
  CreateTime: int32,
  /** The arena's name. */
  Stadium: text,
  Seats: int32,
  TotalSalary: int32,
  TeamHistoryArray: [TeamHistory],
  RecentMatchArray: [RecentMatch],
  ProtoPlayerArray: [ProtoPlayer],
  PlayerSummaryArray: [PlayerSummary],
  /** Team strength × 100. */
  TeamPower: int32,
  IsAI: int32,
  NextCountry: int32,
  Jersey: int32,
  WorldRank: int32,
  CountryRank: int32,
  TeamBoxScore,
  UnionId: int64,
  UnionName: text,
}) {}

/**
 * The request can name up to five clubs, hence the list. Entries carry their own Id, which lets a
 * caller match them without relying on position.
 */
export class S2CGetTeamOverviewResp extends message(S2CMessage, {
  TeamOverviewArray: [TeamOverview],
}) {}

export class C2SChangeIcon extends message(C2SMessage, { IconId: int32 }) {}

export class S2CChangeIconResp extends message(S2CMessage, {
  IconId: int32,
  Diamond: int32,
  ChangeTeamLogoCount: int32,
}) {}

/**
 * The response has no Type but does have a TeamId, so a lookup by code also yields the club's id.
 */
export class C2SGetTeamBasicInfo extends message(C2SMessage, {
  /** 1 looks up by id, 2 by invitation code. */
  Type: int32,
  TeamId: int64,
  InvitationCode: text,
}) {}

export class S2CGetTeamBasicInfoResp extends message(S2CMessage, {
  TeamId: int64,
  TeamName: text,
  LeagueLevel: int32,
  Country: int32,
  Icon: int32,
  Money: int64,
  Diamond: int32,
}) {}

export class C2SChangeCountry extends message(C2SMessage, { Country: int32 }) {}

/**
 * Country and NextCountry can differ, because a new choice applies only from the next season.
 */
export class S2CChangeCountryResp extends message(S2CMessage, {
  Country: int32,
  Diamond: int32,
  NextCountry: int32,
}) {}

/** Redeems a gift code. */
export class C2SGetReward extends message(C2SMessage, { Code: text }) {}

/**
 * Compare with the old totals before overwriting them. With 1000 gold held, BonusId 0 and Money
 * 1500, the reward is 500 gold.
 */
export class S2CGetRewardResp extends message(S2CMessage, {
  Money: int64,
  Diamond: int32,
  SkillMoney: int32,
  SuppoterEndTime: int64,
  /** The reward as a row of the bonus_list table. If 0, it is the increase in the totals above. */
  BonusId: int32,
}) {}

export class C2SSupporterSettings extends message(C2SMessage, {
  /** `SupporterSettingsType`. */
  Type: int32,
  Value: int32,
  PlayerId: int64,
}) {}

export class S2CSupporterSettingsResp extends message(S2CMessage, {
  Type: int32,
  Value: int32,
  PlayerId: int64,
}) {}

export class C2SGetTeamRank extends message(C2SMessage, {
  /** The order of the list: 1 by rank, 2 by strength. */
  Type: int32,
  Country: int32,
}) {}

export class WorldTeamRank extends message(NetMessage, {
  Rank: int32,
  TeamId: int64,
  TeamName: text,
  LeagueLevel: int32,
  Country: int32,
  /** Team strength × 100. */
  TeamPower: int32,
  Logo: int32,
  WorldRank: int32,
}) {}

/**
 * Type and Country repeat the request's fields, so a list can be filed under the order and country
 * it was asked for.
 */
export class S2CGetTeamRankResp extends message(S2CMessage, {
  Type: int32,
  Country: int32,
  WorldTeamRankArray: [WorldTeamRank],
}) {}

export class C2SGetUnionRank extends message(C2SMessage, { TeamId: int64 }) {}

export class UnionRank extends message(NetMessage, { Rank: int32, UnionOverview }) {}

export class S2CGetUnionRankResp extends message(S2CMessage, { UnionRankArray: [UnionRank] }) {}

export class S2CQueryInviterLastLoginResp extends message(S2CMessage, {
  LastLoginTimestamp: int64,
  TeamName: text,
}) {}

export class C2SModifyInviter extends message(C2SMessage, { NewInviteCode: text }) {}

/** Has the server keep a copy of the values that the client stores. */
export class C2SH5SaveString extends message(C2SMessage, { Data: text }) {}

/**
 * With no fields of its own, the outcome is in the inherited State, where Code 1 means success.
 */
export class S2CH5SaveStringResp extends message(S2CMessage, {}) {}

export class C2SH5LoadString extends message(C2SMessage, {}) {}

export class S2CH5LoadStringResp extends message(S2CMessage, { Data: text }) {}

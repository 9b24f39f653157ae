import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int8, int32, int64 } from "../schema";
import { HaveMaterialList } from "./commonRecords";
import { C2SMessage, S2CMessage } from "./envelope";
import { BoxScorePlayer, PlayerSummary } from "./matchRecords";
import { PlayerList, PlayerSellInfo, ProtoPlayer } from "./playerRecords";
import { ObjN64 } from "./wrappers";

export class C2SGetPlayerSummary extends message(C2SMessage, { PlayerList }) {}

export class S2CGetPlayerSummaryResp extends message(S2CMessage, {
  PlayerSummaryArray: [PlayerSummary],
}) {}

export class C2SGetPlayerDetail extends message(C2SMessage, {
  TeamId: int64,
  /** Player ids. */
  ObjN64Array: [ObjN64],
  GetPotential: int32,
}) {}

export class PlayerStats extends message(NetMessage, {
  MatchId: int64,
  MatchType: int32,
  MatchTime: int32,
  SeasonDay: int32,
  /** Games played. */
  PlayTimes: int32,
  BoxScorePlayer,
}) {}

export class PlayerStatsArray extends message(NetMessage, { PlayerStatsArray: [PlayerStats] }) {}

export class PlayerStatInSeason extends message(NetMessage, {
  SeasonId: int64,
  SeasonIndex: int32,
  LeagueLevel: int32,
  IsGoldLeague: int8,
  TeamId: int64,
  /** Index i holds the matches of `EMatchType` i + 1. */
  PlayerStatsArrayArray: [PlayerStatsArray],
}) {}

export class PlayerDetail extends message(NetMessage, {
  ProtoPlayer,
  /** One entry per season; season "0" holds the career totals. */
  PlayerStatInSeasonArray: [PlayerStatInSeason],
  PlayerSellInfo,
  Jersey: int32,
}) {}

export class S2CGetPlayerDetailResp extends message(S2CMessage, {
  PlayerDetailArray: [PlayerDetail],
}) {}

export class C2SPlayerUnlockSlot extends message(C2SMessage, {
  PlayerId: int64,
  /** 1 to 4; the fourth is the potential slot. */
  Slot: int32,
}) {}

export class C2SPlayerSkillSelect extends message(C2SMessage, {
  PlayerId: int64,
  /** 1 to 4; the fourth is the potential slot. */
  Slot: int32,
  /** The medal's row at its new level; 0 forgets the medal. */
  SkillId: int32,
}) {}

export class S2CPlayerUnlockSlotResp extends message(S2CMessage, {
  ProtoPlayer,
  Money: int64,
  Diamond: int32,
  SkillMoney: int32,
  HaveMaterialList,
}) {}

export const S2CPlayerSkillSelectResp = S2CPlayerUnlockSlotResp;
export type S2CPlayerSkillSelectResp = S2CPlayerUnlockSlotResp;

export class C2SOpenSkillMoneyExchange extends message(C2SMessage, { TeamId: int64 }) {}

/** What the next exchange gives and costs. These amounts are not the club's totals. */
export class S2COpenSkillMoneyExchangeResp extends message(S2CMessage, {
  SkillMoney: int32,
  Money: int32,
  /** The gold price before the discount. */
  Original: int32,
}) {}

export class C2SSkillMoneyExchange extends message(C2SMessage, { TeamId: int64 }) {}

export class S2CSkillMoneyExchangeResp extends message(S2CMessage, {
  SkillMoney: int32,
  Money: int64,
  NextSkillMoney: int32,
  NextMoney: int32,
  NextOriginal: int32,
}) {}

export class C2SPlayerFundamentalUnlock extends message(C2SMessage, { PlayerId: int64 }) {}

export class S2CPlayerFundamentalUnlockResp extends message(S2CMessage, {
  ProtoPlayer,
  Money: int64,
  CostMoney: int64,
}) {}

export class C2SPlayerFundamentalSubLevelUp extends message(C2SMessage, {
  PlayerId: int64,
  /** The next level's row of the honorskill_fundamental table. */
  FundamentalSubId: int32,
}) {}

export class S2CPlayerFundamentalSubLevelUpResp extends message(S2CMessage, {
  ProtoPlayer,
  Money: int64,
  Diamond: int64,
  SkillMoney: int64,
  HaveMaterialList,
}) {}

export class C2SPlayerFundamentalLevelUp extends message(C2SMessage, {
  PlayerId: int64,
  /**
   * The next level's row of the honorskill_fundamentallevelup table; 0 makes all upgrades that the
   * club can afford.
   */
  FundamentalId: int32,
}) {}

export class S2CPlayerFundamentalLevelUpResp extends message(S2CMessage, {
  ProtoPlayer,
  Money: int64,
  Diamond: int64,
  SkillMoney: int64,
  HaveMaterialList,
}) {}

export class C2SGetMaterial extends message(C2SMessage, { TeamId: int64 }) {}

export class S2CGetMaterialResp extends message(S2CMessage, { HaveMaterialList }) {}

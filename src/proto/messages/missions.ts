/*
 * Carries the progress of missions, achievements and season targets, and the requests that advance
 * a mission or claim a reward. `S2COpenMissionResp` delivers all three lists in one
 * `MissionAndAchv`. The later replies each bring a single updated record, whose `Id` ties it to
 * its entry in those lists.
 */
import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int32, int64 } from "../schema";
import { C2SMessage, S2CMessage } from "./envelope";
import { ObjN32 } from "./wrappers";

export class C2SOpenMission extends message(C2SMessage, { TeamId: int64 }) {}

export class Mission extends message(NetMessage, {
  Id: int32,
  /** When the mission was completed or, if it is a daily one, when it last advanced. */
  FinishTime: int32,
  GetBonusTime: int32,
  FinishCount: int32,
}) {}

/**
 * A group holds several achievements under one `FinishCount`, so claims are a list here and not a
 * single `GetBonusTime` as in `Mission`.
 */
export class Achievement extends message(NetMessage, {
  /** The achievement group. */
  Id: int32,
  FinishCount: int32,
  /** The group's achievements already claimed. */
  ObjN32Array: [ObjN32],
}) {}

export class SeasonTarget extends message(NetMessage, {
  Id: int32,
  FinishCount: int32,
  GetBonusTime: int32,
  SeasonId: int64,
  LeagueLevel: int32,
}) {}

export class MissionAndAchv extends message(NetMessage, {
  MissionArray: [Mission],
  AchievementArray: [Achievement],
  SeasonTargetArray: [SeasonTarget],
}) {}

export class S2COpenMissionResp extends message(S2CMessage, { MissionAndAchv }) {}

/**
 * With a mission at 3, sending 2 asks for 5; sending the new total 5 would ask for 8.
 */
export class C2SFinishMission extends message(C2SMessage, {
  Id: int32,
  /** The progress to add, not the new total. */
  FinishCount: int32,
}) {}

export class S2CFinishMissionResp extends message(S2CMessage, { Mission }) {}

export class C2SGetMissionBonus extends message(C2SMessage, { Id: int32 }) {}

export class S2CGetMissionBonusResp extends message(S2CMessage, {
  Mission,
  Money: int64,
  Diamond: int32,
}) {}

/**
 * `Achievement.Id` is the group, so its counterpart here is `Group`, not `Id`.
 */
export class C2SGetAchievementBonus extends message(C2SMessage, { Id: int32, Group: int32 }) {}

export class S2CGetAchievementBonusResp extends message(S2CMessage, {
  Achievement,
  Money: int64,
  Diamond: int32,
}) {}

export class C2SGetSeasonTargetBonus extends message(C2SMessage, { Id: int32 }) {}

export class S2CGetSeasonTargetBonusResp extends message(S2CMessage, {
  SeasonTarget,
  Money: int64,
  Diamond: int32,
  SkillMoney: int32,
}) {}

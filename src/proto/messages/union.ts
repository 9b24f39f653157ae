/*
 * Declares the messages about unions: client requests, server replies and the records they carry.
 * Each class comes from `message`, and its declaration fixes the names, kinds and wire order of
 * the fields, so moving or inserting a field changes what is sent. Many replies return a whole
 * `Union`, while the replies for listing and searching return the shorter `UnionOverview`. The
 * records stand above the messages that use them, because a schema reads the class at load and
 * would throw if its declaration had not run yet.
 */
import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int8, int32, int64, text } from "../schema";
import { C2SMessage, S2CMessage } from "./envelope";
import { Barrage } from "./match";
import { MyUnionApplicant } from "./wrappers";

export class C2SCreateUnion extends message(C2SMessage, {
  Name: text,
  ShortName: text,
  Logo: int32,
  /** `EUnionLimitType`. */
  LimitType: int32,
  /** The lowest league level admitted, if `LimitType` is `LeagueLevel`. */
  LimitParam: int32,
}) {}

/**
 * `TeamPower` is a whole number with two implied decimals: a strength of 85.34 travels as 8534.
 */
export class UnionMember extends message(NetMessage, {
  TeamId: int64,
  TeamName: text,
  Logo: int32,
  LeagueLevel: int32,
  /** Row of the union_position table. */
  Position: int32,
  JoinTime: int64,
  /** Team strength × 100. */
  TeamPower: int32,
}) {}

/**
 * The constant gives a schema the class as a value, and the type of the same name serves in
 * annotations. Both names are one class, so `instanceof` can't tell an applicant from a member.
 */
export const Applicant = UnionMember;
export type Applicant = UnionMember;

export class Union extends message(NetMessage, {
  UnionId: int64,
  CreateTime: int64,
  Name: text,
  ShortName: text,
  Logo: int32,
  /** `EUnionLimitType`. */
  LimitType: int32,
  /** The lowest league level admitted, if `LimitType` is `LeagueLevel`. */
  LimitParam: int32,
  CreateTeamId: int64,
  CreateTeamName: text,
  CreateTeamLogo: int32,
  UnionMemberArray: [UnionMember],
  ApplicantArray: [Applicant],
  Announcement: text,
}) {}

/**
 * The shorthand `Union` makes the class name the field name too, so renaming the class would also
 * rename the field.
 */
export class S2CCreateUnionResp extends message(S2CMessage, { Union, Diamond: int32 }) {}

export class C2SOpenUnionList extends message(C2SMessage, { TeamId: int64 }) {}

/**
 * Carries a count and a mean in place of the member list. Two members of strength 80 and 90 give
 * an `AvgTeamPower` of 8500.
 */
export class UnionOverview extends message(NetMessage, {
  UnionId: int64,
  Name: text,
  ShortName: text,
  Logo: int32,
  /** `EUnionLimitType`. */
  LimitType: int32,
  /** The lowest league level admitted, if `LimitType` is `LeagueLevel`. */
  LimitParam: int32,
  MemberCount: int32,
  /** The members' mean strength × 100. */
  AvgTeamPower: int32,
  LeaderId: int64,
  LeaderName: text,
  LeaderLogo: int32,
}) {}

/**
 * `MyUnionApplicant` has the single field `Value`, so initial fields may give that list as bare
 * strings, such as ["12", "15"].
 */
export class S2COpenUnionListResp extends message(S2CMessage, {
  UnionOverviewArray: [UnionOverview],
  MyUnionApplicantArray: [MyUnionApplicant],
}) {}

export class C2SOpenUnion extends message(C2SMessage, { UnionId: int64 }) {}

export class S2COpenUnionResp extends message(S2CMessage, { Union }) {}

export class C2SUnionApplicant extends message(C2SMessage, { UnionId: int64 }) {}

export class S2CUnionApplicantResp extends message(S2CMessage, {
  Approved: int8,
  Union,
  MyUnionApplicantArray: [MyUnionApplicant],
}) {}

export class C2SUnionApprove extends message(C2SMessage, {
  UnionId: int64,
  TeamId: int64,
  Approve: int8,
}) {}

export class S2CUnionApproveResp extends message(S2CMessage, { Union }) {}

export class C2SQuitUnion extends message(C2SMessage, { UnionId: int64 }) {}

export class S2CQuitUnionResp extends message(S2CMessage, { IsSuccess: int8, Name: text }) {}

export class C2SBanFromUnion extends message(C2SMessage, { UnionId: int64, TeamId: int64 }) {}

export class S2CBanFromUnionResp extends message(S2CMessage, { Union }) {}

export class C2SSearchUnion extends message(C2SMessage, { UnionName: text }) {}

export class S2CSearchUnionResp extends message(S2CMessage, {
  UnionOverviewArray: [UnionOverview],
}) {}

export class C2SOpenUnionMessageBoard extends message(C2SMessage, { UnionId: int64 }) {}

export class S2COpenUnionMessageBoardResp extends message(S2CMessage, {
  UnionId: int64,
  BarrageArray: [Barrage],
}) {}

export class C2SSendUnionMessage extends message(C2SMessage, { UnionId: int64, Barrage }) {}

export class S2CSendUnionMessageResp extends message(S2CMessage, { UnionId: int64, Barrage }) {}

export class C2SModifyUnionAnnouncement extends message(C2SMessage, {
  UnionId: int64,
  Announcement: text,
}) {}

export class S2CModifyUnionAnnouncementResp extends message(S2CMessage, { Union }) {}

export class C2SSendUnionInvitation extends message(C2SMessage, {
  UnionId: int64,
  TeamId: int64,
}) {}

export class S2CSendUnionInvitationResp extends message(S2CMessage, { UnionId: int64 }) {}

export class C2SAcceptUnionInvitation extends message(C2SMessage, { UnionId: int64 }) {}

export class S2CAcceptUnionInvitationResp extends message(S2CMessage, { Union }) {}

/**
 * Unlike `C2SCreateUnion`, it names the union and has no `ShortName`. Nothing in it marks which
 * fields were changed.
 */
export class C2SModifyUnion extends message(C2SMessage, {
  UnionId: int64,
  Name: text,
  Logo: int32,
  /** `EUnionLimitType`. */
  LimitType: int32,
  /** The lowest league level admitted, if `LimitType` is `LeagueLevel`. */
  LimitParam: int32,
}) {}

export class S2CModifyUnionResp extends message(S2CMessage, { Union, Diamond: int32 }) {}

/**
 * `Role` and `UnionMember.Position` are rows of the same table, despite the different names.
 */
export class C2SModifyUnionRole extends message(C2SMessage, {
  UnionId: int64,
  TeamId: int64,
  /** Row of the union_position table. */
  Role: int32,
}) {}

export class S2CModifyUnionRoleResp extends message(S2CMessage, { Union }) {}

export class C2SCheckUnion extends message(C2SMessage, { TeamId: int64 }) {}

/**
 * `SelfUnionId` is a string, and "0" for no union is truthy, so compare it with "0" instead of
 * testing it as a boolean.
 */
export class S2CCheckUnionResp extends message(S2CMessage, {
  SelfUnionId: int64,
  UnionArray: [Union],
}) {}

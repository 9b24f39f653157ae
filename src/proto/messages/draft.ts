import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int8, int32, int64, text } from "../schema";
import { C2SMessage, S2CMessage } from "./envelope";
import { Face, RookieForSign } from "./playerRecords";
import { AttributeList } from "./training";
import { ObjN32, ObjN64 } from "./wrappers";

export class Rookie extends message(NetMessage, {
  Id: int64,
  Name: text,
  Position: int32,
  Height: int32,
}) {}

export class ValueList extends message(NetMessage, { ObjN32Array: [ObjN32] }) {}

/** A scouting report; the rating and the attribute values are × 100. */
export class ProbeResult extends message(NetMessage, {
  Id: int64,
  Name: text,
  Position: int32,
  Height: int32,
  Age: int32,
  /** Body-mass index × 100. */
  BMI: int32,
  Overrall: int32,
  AttributeList,
  ValueList,
  Face,
  Country: int32,
}) {}

export class LockList extends message(NetMessage, { ObjN64Array: [ObjN64] }) {}

export class DraftInfo extends message(NetMessage, {
  RookieArray: [Rookie],
  ProbeResultArray: [ProbeResult],
  /** The club's picks, in order of priority. */
  LockList,
  LastProbeTime: int32,
  LastProbeCount: int32,
}) {}

export class C2SProbeRookie extends message(C2SMessage, { Id: int64 }) {}

export class S2CProbeRookieResp extends message(S2CMessage, {
  ProbeResult,
  Money: int64,
  Diamond: int32,
  LastProbeTime: int32,
  LastProbeCount: int32,
}) {}

export class C2SLockRookies extends message(C2SMessage, { TeamId: int64, LockList }) {}

export class S2CLockRookiesResp extends message(S2CMessage, { LockList }) {}

export class C2SOpenDraftResult extends message(C2SMessage, { TeamId: int64 }) {}

export class DraftResult extends message(NetMessage, {
  TeamId: int64,
  TeamName: text,
  ProbeResult,
}) {}

export class S2COpenDraftResultResp extends message(S2CMessage, {
  DraftResultArray: [DraftResult],
}) {}

export class C2SRookieSignOrFire extends message(C2SMessage, {
  ObjN64Array: [ObjN64],
  /** 1 signs the rookies, 0 releases them. */
  SignRookie: int32,
}) {}

export class S2CRookieSignOrFireResp extends message(S2CMessage, {
  ObjN64Array: [ObjN64],
  SignRookie: int32,
  /** Jersey number of the first rookie. */
  Number: int32,
  SkillMoney: int32,
}) {}

/** A draw at a rookie camp. */
export class C2SRaffle extends message(C2SMessage, {
  TeamId: int64,
  /** Row of the campus table. */
  Type: int32,
  Times: int32,
}) {}

export class S2CRaffleResp extends message(S2CMessage, {
  RookieForSignArray: [RookieForSign],
  Diamond: int32,
  Type: int32,
  /** 0 while the ten-draw discount is unused. */
  CampusDiscountTimes: int8,
  /**
   * The club's luck counter: its draws at all rookie camps but the basic one. It starts over after
   * the 10th draw. The 1st, 5th and 10th promise a minimum potential.
   */
  CampusMinPotentialTimes: int32,
}) {}

export class ProbeList extends message(NetMessage, { ObjN64Array: [ObjN64] }) {}

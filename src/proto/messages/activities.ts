import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int8, int32, int64 } from "../schema";
import { Bonus } from "./commonRecords";
import { C2SMessage, S2CMessage } from "./envelope";
import { ProtoPlayer } from "./playerRecords";
import { ObjN32 } from "./wrappers";

export class C2SNewTeamGiftBag extends message(C2SMessage, { TeamId: int64, SubPlatform: int32 }) {}

export class NewTeamGiftBag extends message(NetMessage, {
  CouldBuy: int32,
  /** In percent. */
  Discount: int32,
  Money: int32,
  Diamond: int32,
  ProtoPlayer,
  ProductId: int32,
}) {}

export class S2CNewTeamGiftBagResp extends message(S2CMessage, { NewTeamGiftBag }) {}

export class C2SGetActivity extends message(C2SMessage, { TeamId: int64 }) {}

export class ActivityLogin extends message(NetMessage, {
  IsOpen: int8,
  LoginDays: int32,
  /** Days already claimed. */
  ObjN32Array: [ObjN32],
}) {}

export class GrowthFund extends message(NetMessage, {
  IsRecharge: int8,
  /** The id of the fund; 0 stands for fund 1. */
  Id: int32,
  MaxLevel: int32,
  /** Entries already claimed. */
  ObjN32Array: [ObjN32],
}) {}

export class S2CGetActivityResp extends message(S2CMessage, { ActivityLogin, GrowthFund }) {}

export class C2SGetActivityBonus extends message(C2SMessage, {
  /** 1 for a login day, 2 for a growth fund entry. */
  Type: int32,
  /** The day, or the entry's id. */
  Param1: int32,
  Param2: int32,
}) {}

export class S2CGetActivityBonusResp extends message(S2CMessage, {
  Type: int32,
  Param1: int32,
  Param2: int32,
  BonusArray: [Bonus],
}) {}

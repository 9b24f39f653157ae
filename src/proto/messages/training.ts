/*
 * Carries two kinds of training: cycle training, where players occupy seats and use up training
 * time, and daily training, where each player has a subject. Both return their outcome as
 * `TrainingReport` records, which list old and new attribute values per player. Coach details
 * travel here too, in the same `PlayerDetail` record that players use.
 */
import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int32, int64, text } from "../schema";
import { C2SMessage, S2CMessage } from "./envelope";
import { PlayerTrainingTime, ProtoPlayer, ProtoRoster } from "./playerRecords";
import { PlayerDetail } from "./players";
import { ObjN32, ObjN64 } from "./wrappers";

export class C2SGetCycleTraining extends message(C2SMessage, { TeamId: int64 }) {}

/** One occupied seat of cycle training. */
export class CycleTrainingSet extends message(NetMessage, {
  Id: int64,
  Subject: int32,
  /** 1 for a seat that every club has, 2 for one that only paying members have. */
  Type: int32,
  /** Seat number, from 1. */
  DisIndex: int32,
}) {}

/**
 * This class and the next two have the same shape but separate names, because a shorthand entry
 * takes its field name from the class. Index i means the same attribute in all three: an old value
 * of 7250 and a new one of 7310 is a rise from 72.5 to 73.1.
 */
export class AttributeList extends message(NetMessage, { ObjN32Array: [ObjN32] }) {}

export class OldValueList extends message(NetMessage, { ObjN32Array: [ObjN32] }) {}

export class NewValueList extends message(NetMessage, { ObjN32Array: [ObjN32] }) {}

/** Attribute values are × 100; the three lists are paired by index. */
export class PlayerTrainingReport extends message(NetMessage, {
  Id: int64,
  Name: text,
  Pos: int32,
  TrainingType: int32,
  OldKeyAttr: int32,
  NewKeyAttr: int32,
  AttributeList,
  OldValueList,
  NewValueList,
  /** Seconds of training time used. */
  ValidTime: int32,
  Age: int32,
}) {}

export class TrainingReport extends message(NetMessage, {
  /** `ETrainingReportType`. */
  ReportType: int32,
  ReportTime: int32,
  StartDay: int32,
  EndDay: int32,
  PlayerTrainingReportArray: [PlayerTrainingReport],
  /** 1 while the gains wait to be collected. */
  ReceiveStatus: int32,
}) {}

export class S2CGetCycleTrainingResp extends message(S2CMessage, {
  AutoBuyTrainingTime: int32,
  PlayerTrainingTimeArray: [PlayerTrainingTime],
  CycleTrainingSetArray: [CycleTrainingSet],
  ChemicalReaction: int32,
  TrainingReportArray: [TrainingReport],
  /** When the supporter membership ends, despite the name. */
  SecondTrainingCount: int32,
}) {}

/**
 * An entry stands for an occupied seat, so an empty seat has none. Read the seat from `DisIndex`,
 * not from the array position: if only seats 1 and 3 are taken, the entry for seat 3 may be at
 * index 1.
 */
export class C2SSetCycleTraining extends message(C2SMessage, {
  CycleTrainingSetArray: [CycleTrainingSet],
}) {}

export class S2CSetCycleTrainingResp extends message(S2CMessage, {
  CycleTrainingSetArray: [CycleTrainingSet],
}) {}

export class C2SBuyTrainingTime extends message(C2SMessage, { PlayerId: int64 }) {}

/**
 * `PlayerTrainingTime` counts match frames, whereas `ValidTime` in a report counts seconds;
 * convert before comparing them.
 */
export class S2CBuyTrainingTimeResp extends message(S2CMessage, {
  Diamond: int32,
  PlayerTrainingTime,
}) {}

export class C2SGetDailyTraining extends message(C2SMessage, { TeamId: int64 }) {}

/** A player's daily training, with his values at its start; attributes are × 100. */
export class PlayerDailyTrainingInfo extends message(NetMessage, {
  PlayerId: int64,
  /** The subject that he trains; 0 for none. */
  TrainingType: int32,
  Height: int32,
  Bmi: int32,
  Age: int32,
  StartValue: int32,
  StartTime: int64,
  PotentialAttr: int32,
  Potential: int32,
  TrainingLevel: int32,
}) {}

/**
 * Wraps the list so that the three replies to loading, changing and collecting daily training
 * share one field.
 */
export class DailyTraining extends message(NetMessage, {
  PlayerDailyTrainingInfoArray: [PlayerDailyTrainingInfo],
}) {}

export class S2CGetDailyTrainingResp extends message(S2CMessage, {
  DailyTraining,
  TrainingReportArray: [TrainingReport],
  ProtoRoster,
  ProtoPlayerArray: [ProtoPlayer],
}) {}

/**
 * Changes one player; `C2SDailyTraining` takes a list of the same two values.
 */
export class C2SChangeDailyTrainingType extends message(C2SMessage, {
  PlayerId: int64,
  TrainingType: int32,
}) {}

export class S2CChangeDailyTrainingTypeResp extends message(S2CMessage, {
  DailyTraining,
  ProtoPlayerArray: [ProtoPlayer],
  TrainingReportArray: [TrainingReport],
}) {}

export class C2SReceiveTraining extends message(C2SMessage, { TeamId: int64 }) {}

export class S2CReceiveTrainingResp extends message(S2CMessage, {
  DailyTraining,
  ProtoPlayerArray: [ProtoPlayer],
  TrainingReportArray: [TrainingReport],
}) {}

export class C2SGetTrainerDetail extends message(C2SMessage, {
  TeamId: int64,
  /** One coach's id, or "0" for all of the club's. */
  ObjN64Array: [ObjN64],
}) {}

/**
 * A coach is a `ProtoPlayer` with a `TrainerType` other than 0, so `PlayerDetail` serves for him
 * as well.
 */
export class S2CGetTrainerDetailResp extends message(S2CMessage, {
  PlayerDetailArray: [PlayerDetail],
}) {}

export class C2SSetAutoBuyTraingTime extends message(C2SMessage, { AutoBuyTrainingTime: int32 }) {}

/**
 * Repeats the fields of `S2CGetCycleTrainingResp` except `AutoBuyTrainingTime`, but extends
 * `NetMessage`, so it is a plain record and not a reply. A field added to one is not added to the
 * other.
 */
export class CycleTraining extends message(NetMessage, {
  PlayerTrainingTimeArray: [PlayerTrainingTime],
  CycleTrainingSetArray: [CycleTrainingSet],
  ChemicalReaction: int32,
  TrainingReportArray: [TrainingReport],
  /** When the supporter membership ends, despite the name. */
  SecondTrainingCount: int32,
}) {}

export class PlayerDailyTraining extends message(NetMessage, {
  PlayerId: int64,
  TrainingType: int32,
}) {}

export class C2SDailyTraining extends message(C2SMessage, {
  PlayerDailyTrainingArray: [PlayerDailyTraining],
}) {}

/**
 * Holds the same three index-paired lists as `PlayerTrainingReport`, but identifies the player by
 * `PlayerId` instead of `Id`.
 */
export class DailyTrainingReport extends message(NetMessage, {
  PlayerId: int64,
  AttributeList,
  OldValueList,
  NewValueList,
}) {}

/**
 * Has one `TrainingReport`, where the other daily training replies have an array of them.
 */
export class S2CDailyTrainingResp extends message(S2CMessage, {
  ChemicalReaction: int32,
  ProtoPlayerArray: [ProtoPlayer],
  TrainingReport,
}) {}

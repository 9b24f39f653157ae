/*
 * Wraps single scalars in records, and lists of those records in further messages. The wrappers
 * are needed because a list in a schema takes a message class as its element, not a scalar kind.
 * The other names are aliases of the wrapper classes, not subclasses.
 */
import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int32, int64, text } from "../schema";

export class ObjN32 extends message(NetMessage, { Value: int32 }) {}

/**
 * Each alias is a constant for use in schemas and a type for annotations. At run time they are all
 * `ObjN32` itself, so a change to that class reaches every one.
 */
export const StaminaPer = ObjN32;
export type StaminaPer = ObjN32;
export const DefencePos = ObjN32;
export type DefencePos = ObjN32;
export const Discount = ObjN32;
export type Discount = ObjN32;
export const EveryQuarter = ObjN32;
export type EveryQuarter = ObjN32;
export const AddPointType = ObjN32;
export type AddPointType = ObjN32;

export class ArrayN32 extends message(NetMessage, { ObjN32Array: [ObjN32] }) {}

/**
 * `Value` is a string in code, unlike the number in `ObjN32`.
 */
export class ObjN64 extends message(NetMessage, { Value: int64 }) {}

export const AllPlayers = ObjN64;
export type AllPlayers = ObjN64;
export const StartPlayers = ObjN64;
export type StartPlayers = ObjN64;
export const BenchPlayers = ObjN64;
export type BenchPlayers = ObjN64;
export const MyUnionApplicant = ObjN64;
export type MyUnionApplicant = ObjN64;

export class ArrayN64 extends message(NetMessage, { ObjN64Array: [ObjN64] }) {}

export class ObjStr extends message(NetMessage, { Value: text }) {}

export const Scores = ObjStr;
export type Scores = ObjStr;
export const Rating = ObjStr;
export type Rating = ObjStr;

export class ArrayStr extends message(NetMessage, { ObjStrArray: [ObjStr] }) {}

import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int32, int64, text } from "../schema";

export class Currency extends message(NetMessage, { Money: int64, Diamond: int32 }) {}

export class Item extends message(NetMessage, { ItemId: int32, ItemCount: int32 }) {}

export class Material extends message(NetMessage, {
  /** The kind: `Type1` of the item table. */
  Tid: int32,
  Num: int32,
}) {}

/** The club's whole stock; a kind that is not listed counts as 0. */
export class MaterialList extends message(NetMessage, { MaterialArray: [Material] }) {}

export const HaveMaterialList = MaterialList;
export type HaveMaterialList = MaterialList;
export const CostMaterialList = MaterialList;
export type CostMaterialList = MaterialList;

export class Bonus extends message(NetMessage, {
  /** `EBonusType`. */
  Type: int32,
  /** The amount awarded. */
  Number: int32,
  /** For a currency, the club's total afterwards. */
  CurrentValue: int64,
  /** For an experience medal, its kind. */
  Tid: int32,
}) {}

export class Contact extends message(NetMessage, {
  TeamId: int64,
  Icon: int32,
  Name: text,
  Country: int32,
}) {}

export const Sender = Contact;
export type Sender = Contact;
export const Receiver = Contact;
export type Receiver = Contact;

export class Advertising extends message(NetMessage, {
  Id: int32,
  TodayWatchCount: int32,
  LastWatchTime: int32,
}) {}

/*
 * Declares the messages for contacts, private messages, the blacklist and club recommendations.
 * Adding a contact sends a team id and gets a full Contact back, while deleting one needs just the
 * id in both directions.
 */
import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int32, int64, text } from "../schema";
import { Contact, Receiver, Sender } from "./commonRecords";
import { C2SMessage, S2CMessage } from "./envelope";

export class C2SAddContact extends message(C2SMessage, { TeamId: int64 }) {}

export class S2CAddContactResp extends message(S2CMessage, { Contact }) {}

/**
 * Sender and Receiver are both aliases of Contact. The two names are needed because a shorthand
 * entry takes its field name from the identifier, and one object can't hold two fields called
 * Contact.
 */
export class Message extends message(NetMessage, {
  Sender,
  Receiver,
  Content: text,
  SendTime: int32,
}) {}

export class C2SSendMessage extends message(C2SMessage, { Message }) {}

export class S2CSendMessageResp extends message(S2CMessage, { Message }) {}

export class C2SDeleteContact extends message(C2SMessage, { TeamId: int64 }) {}

export class S2CDeleteContactResp extends message(S2CMessage, { TeamId: int64 }) {}

/**
 * Blacklisting sends a whole contact record under the name Sender, while removal takes only a
 * TeamId.
 */
export class C2SAddToBlackList extends message(C2SMessage, { Sender }) {}

export class S2CAddToBlackListResp extends message(S2CMessage, { Sender }) {}

export class C2SRemoveFromBlackList extends message(C2SMessage, { TeamId: int64 }) {}

export class S2CRemoveFromBlackListResp extends message(S2CMessage, { TeamId: int64 }) {}

export class C2SGetAllMessage extends message(C2SMessage, { TeamId: int64 }) {}

export class S2CGetAllMessageResp extends message(S2CMessage, { MessageArray: [Message] }) {}

export class C2SGetFriendRecommenList extends message(C2SMessage, { TeamId: int64 }) {}

export class RecommendTeam extends message(NetMessage, {
  TeamId: int64,
  Country: int32,
  Logo: int32,
  Name: text,
}) {}

export class S2CGetFriendRecommenListResp extends message(S2CMessage, {
  RecommendTeamArray: [RecommendTeam],
}) {}

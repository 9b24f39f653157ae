import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int32, int64, text } from "../schema";
import { C2SMessage, S2CMessage } from "./envelope";
import { MatchInfo } from "./matchRecords";

export class C2SOpenFriendlyMatch extends message(C2SMessage, { TeamId: int64 }) {}

export class FriendlyTeam extends message(NetMessage, {
  TeamId: int64,
  TeamName: text,
  Icon: int32,
  Country: int32,
  LeagueId: int64,
  LeagueLevel: int32,
  /**
   * In an `FMInvitation`, whether this club has invited the user's club. Elsewhere, whether the
   * user's club has invited this one, at `TimeStamp`.
   */
  IsSended: int32,
  TimeStamp: int32,
}) {}

/** An invitation to a friendly match. */
export class FMInvitation extends message(NetMessage, {
  FriendlyTeam,
  TimeStamp: int32,
  IsHome: int32,
}) {}

export class S2COpenFriendlyMatchResp extends message(S2CMessage, {
  FriendlyTeamArray: [FriendlyTeam],
  FMInvitationArray: [FMInvitation],
}) {}

export class C2SHandleFMInvitation extends message(C2SMessage, {
  TeamId: int64,
  IsAccept: int32,
}) {}

export class S2CHandleFMInvitationResp extends message(S2CMessage, {
  TeamId: int64,
  IsAccept: int32,
  MatchInfo,
}) {}

export class C2SSendFMInvitation extends message(C2SMessage, { TeamId: int64, IsHome: int32 }) {}

export class S2CSendFMInvitationResp extends message(S2CMessage, {
  TeamId: int64,
  IsAccept: int32,
  FriendlyTeam,
  MatchInfo,
}) {}

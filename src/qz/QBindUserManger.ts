import { E3rdPlatformType } from "../game/GameEnum";
import { g_game } from "../game/globals";
import { NetMessageSDK } from "../net/NetMessageSDK";
import { EGameApiFunction, gameApiMessage, type NetZvPlatform } from "../net/NetZvPlatform";
import type { ServiceData, ServiceState } from "../net/serviceReply";
import { EnumCommandId } from "../proto/msgCommandId";
import type { S2CGetTeamBasicInfoResp } from "../proto/msgprotoclass_qz";
import type { PlatformIdentity } from "./vendors/signIn/C3rdLoginProxy";

/** Receives the centre's reply, and an `error` if the request failed. */
export type BindReply = (data: ServiceData, error?: ServiceState) => void;

const BY_CLUB_ID = 1;

/** Requests about accounts and the identities bound to them, mostly to the platform centre. */
export class QBindUserManger {
  // The latest identity given to `BindUser` that isn't Facebook's. It is needed to move the club
  // between iOS and Android (see `contactCodes.ts`).
  pid = "";
  ptoken = "";
  ptype = E3rdPlatformType.FACEBOOK;

  private _reset = false;

  constructor(private readonly _platform: NetZvPlatform) {}

  OnGameResert(): void {
    this._reset = true;
  }

  WeixinMiniGetSession(code: string, done: BindReply): void {
    this._Send(gameApiMessage(EGameApiFunction.WeixinMiniSession, { code }), done);
  }

  WeixinSdkAuthCode(code: string, done: BindReply): void {
    this._SendInBackground(gameApiMessage(EGameApiFunction.WeixinAppAuthorisation, { code }), done);
  }

  BindUser(identity: PlatformIdentity, roleid: string, done: BindReply): void {
    const { pid, ptoken, ptype, tokentype } = identity;
    if (ptype !== E3rdPlatformType.FACEBOOK) Object.assign(this, { pid, ptoken, ptype });
    const data = { userid: g_game.net.zvuid, ptype, pid, ptoken, roleid };
    const message = new NetMessageSDK("/userbindparty.aspx", "zvid.user.bindparty", data);
    message.setData("pemail", "", true);
    message.setData("tokentype", tokentype, true);
    this._SendInBackground(message, done);
  }

  /** Asks for the `userid` and `roleid` to which an identity is bound. */
  QueryBindInfo({ pid, ptype }: PlatformIdentity, done: BindReply): void {
    const data = { ptype, pid };
    this._SendInBackground(
      new NetMessageSDK("/userselfinfo.aspx", "zvid.user.selfinfo", data),
      done,
    );
  }

  /** Asks for the `name` and `pw` of the account that holds the identity. */
  QueryZvPW(userid: string, identity: PlatformIdentity, done: BindReply): void {
    const { pid, ptoken, ptype, tokentype } = identity;
    const data = { userid, ptype, pid, ptoken, param1: tokentype };
    this._Send(new NetMessageSDK("/userzvsdkpw.aspx", "zvid.user.zvsdkpw", data), done);
  }

  /** Asks the game server about a club, in the background. `done` gets undefined on failure. */
  QueryRoleInfo(clubId: string, done: (club: S2CGetTeamBasicInfoResp | undefined) => void): void {
    const request = { Type: BY_CLUB_ID, TeamId: clubId, InvitationCode: "" };
    g_game.net.SendHttpExNoMask(EnumCommandId.GetTeamBisicInfo, request, done, () =>
      done(undefined),
    );
  }

  /** For what the game also asks by itself, when it starts. */
  private _SendInBackground(message: NetMessageSDK, done: BindReply): void {
    message.masked = false;
    this._Send(message, done);
  }

  private _Send(message: NetMessageSDK, done: BindReply): void {
    const pass: BindReply = (data, error) => {
      if (!this._reset) done(data, error);
    };
    this._platform.SendPlatform(message, pass, (state, data = {}) => pass(data, state));
  }
}

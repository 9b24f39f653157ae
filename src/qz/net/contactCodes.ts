import { E3rdPlatformType } from "../../game/GameEnum";
import { NetMessageSDK } from "../../net/NetMessageSDK";
import type { QBindUserManger } from "../QBindUserManger";
import { ETokenType } from "../vendors/signIn/C3rdLoginProxy";

/** The request for a code that moves the club from iOS to Android, or back. */
export function createCodeMessage(bound: QBindUserManger, roleid: string, userid: string) {
  const { GAME_CENTER, GOOGLE_PLAY } = E3rdPlatformType;
  const ptype = bound.ptype === GAME_CENTER ? GOOGLE_PLAY : GAME_CENTER;
  const data = { param1: "", ptype, roleid, userid };
  return new NetMessageSDK("/createrelationcode.aspx", "zvid.user.crrelcode", data);
}

export function verifyCodeMessage({ pid, ptoken, ptype }: QBindUserManger, relcode: string) {
  const data = { pid, ptoken, ptype };
  const message = new NetMessageSDK("/verifyrelationcode.aspx", "zvid.user.verifyrelcode", data);
  message.setData("tokentype", ETokenType.AccessToken, true);
  message.setData("relcode", relcode);
  // The code works only once, so a repeat would be refused even if the first request succeeded.
  message.repeatFor = 0;
  return message;
}

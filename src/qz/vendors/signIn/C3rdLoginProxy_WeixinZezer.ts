import { E3rdPlatformType } from "../../../game/GameEnum";
import { g_game } from "../../../game/globals";
import { type ServiceData, textOf } from "../../../net/serviceReply";
import { type Answer, shell } from "../../../shell";
import { BridgeLoginProxy, type SignInOutcome } from "./BridgeLoginProxy";

/**
 * Signs in through the WeChat app, which gives only a code. The platform center exchanges the code
 * for the identity.
 */
export class C3rdLoginProxy_WeixinZezer extends BridgeLoginProxy {
  protected readonly _ptype = E3rdPlatformType.WECHAT;

  protected _Start(_silent: boolean, answer: Answer): boolean | undefined {
    return shell.native?.SignInWechat ? shell.native.SignInWechat(answer) : false;
  }

  protected override _Read(result: ServiceData, outcome: SignInOutcome): void {
    g_game.net.bind_mgr.WeixinSdkAuthCode(textOf(result.code), (data, error) => {
      if (error) return outcome.fail(`the centre answered ${error.code}`);
      console.debug(`WeChat unionid: ${textOf(data.unionid)}`);
      outcome.accept(textOf(data.openid), textOf(data.access_token));
    });
  }
}

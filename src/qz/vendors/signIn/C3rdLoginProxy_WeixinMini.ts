/*
 * Signs in within a WeChat mini game through a bind helper instead of the shell. A waiting mask
 * covers the game meanwhile, except while the helper's box is open, and either outcome closes it
 * before calling back.
 */
import { E3rdPlatformType } from "../../../game/GameEnum";
import { g_game, TR } from "../../../game/globals";
import { CWeixinMiniBindHelper } from "../../data/account/CWeixinMiniBindHelper";
import {
  type C3rdLoginProxy,
  ETokenType,
  type SignedIn,
  type SignInFailed,
} from "./C3rdLoginProxy";

const MASK = "C3rdLoginProxy_WeixinMini:Login3rd";

export class C3rdLoginProxy_WeixinMini implements C3rdLoginProxy {
  Login3rd(silent: boolean, onSignedIn: SignedIn, onFailed: SignInFailed): void {
    const { waitting_mask } = g_game;
    const ptype = E3rdPlatformType.WECHAT;
    // Reassigned whenever the mask is opened again, so the callbacks below close the latest mask
    // and not the first.
    let mask = waitting_mask.OpenMask(MASK);
    const helper = new CWeixinMiniBindHelper(
      ({ openid, encryptedData, iv, signature, rawData }) => {
        waitting_mask.CloseMask(mask);
        // Four values travel in one token field, so their order and the separator must match what
        // the receiver splits.
        const ptoken = [encryptedData, iv, signature, rawData].join("$$$");
        onSignedIn({ pid: openid, ptoken, ptype, tokentype: ETokenType.WeixinUserData });
      },
      () => {
        waitting_mask.CloseMask(mask);
        onFailed(ptype);
      },
    );
    const request = {
      title: "",
      desc: TR("h5_loading_wechat"),
      yes_text: TR("h5_loading_vistor"),
      fun_mask(isBoxOpen: boolean) {
        if (isBoxOpen) waitting_mask.CloseMask(mask);
        else mask = waitting_mask.OpenMask(MASK);
      },
    };
    // Without a request the helper has no texts for a box to ask the user with.
    helper.GetBindInfo(silent ? undefined : request);
  }

  /** Does nothing, as a mini game cannot sign its user out of WeChat. */
  Logout3rd(): void {}
}

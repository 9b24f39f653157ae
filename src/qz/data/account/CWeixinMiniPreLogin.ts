import { TR } from "../../../game/globals";
import { CWeixinMiniBindHelper } from "./CWeixinMiniBindHelper";

export class CWeixinMiniPreLogin {
  /** Asks until the user has authorized the game, or has chosen to go on without. */
  static PreLogin(done: () => void): void {
    const askAgain = () => CWeixinMiniPreLogin.PreLogin(done);
    new CWeixinMiniBindHelper(() => done(), askAgain).GetBindInfo({
      title: "",
      desc: TR("h5_loading_wechat"),
      yes_text: TR("h5_loading_power"),
      no_text: TR("h5_loading_vistor"),
      fun_no: done,
    });
  }
}

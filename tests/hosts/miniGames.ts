/*
 * Builds the runtimes of the WeChat mini game and the quick games on one shared set of operations.
 * The game registers its listeners through the runtime, and the test then calls `show` and `hide`
 * on the host to fire them. Sign-in answers arrive through `later`, while system information is
 * returned at once.
 */
import type { MiniGameRuntime, QuickGameProvider, SystemInfo } from "../../src/shell";
import { FakeHost } from "./FakeHost";
import type { System } from "./FakePage";
import { later } from "./later";
import { WeixinUser } from "./signIns";

/** A runtime whose game the test can send to the background and bring back. */
export class MiniGameHost extends FakeHost {
  /**
   * Does nothing until the game registers a listener. A later registration replaces the earlier
   * one.
   */
  show = () => {};
  hide = () => {};

  constructor(system: System) {
    super(system);
    // Hides the method of the class, so code that looks for `openWindow` finds none on these
    // hosts.
    this.page.openWindow = undefined;
  }

  commonOperations(info: SystemInfo): MiniGameRuntime {
    return {
      // `info` is spread last, so its fields win over these defaults.
      getSystemInfoSync: () => ({
        model: "Mi 13",
        system: "Android 14",
        screenWidth: 393,
        screenHeight: 873,
        ...info,
      }),
      getNetworkType: ({ success }) => later(() => success?.({ networkType: "4g" })),
      onShow: (listener) => {
        this.show = listener;
      },
      onHide: (listener) => {
        this.hide = listener;
      },
      setClipboardData: ({ data, success }) => {
        this.page.copyText(data);
        later(() => success?.());
      },
    };
  }
}

export function weixinMiniGame(
  system: System = "android",
  user = new WeixinUser(true),
): MiniGameHost {
  const host = new MiniGameHost(system);
  host.globals.wx = {
    ...host.commonOperations({ platform: system }),
    login: ({ success }) => later(() => success?.({ code: "weixin-code" })),
    ...user.operations(),
    hideShareMenu: host.recorder("hideShareMenu"),
    showShareMenu: host.recorder("showShareMenu"),
    // Asks for the content at once, as if the user shared straight away, and notes the content and
    // not the function.
    onShareAppMessage: (content) => host.recorder("onShareAppMessage")(content()),
  };
  return host;
}

export function quickGame(provider: QuickGameProvider): MiniGameHost {
  const host = new MiniGameHost("android");
  // Not used for Vivo, which gets `authorize` in place of `login`.
  const data =
    provider === "xiaomi"
      ? { appAccountId: 7001, session: "xiaomi-session" }
      : { token: "oppo-token" };
  host.globals.qg = {
    ...host.commonOperations({ osType: "android" }),
    getProvider: () => provider.toUpperCase(),
    ...(provider === "vivo"
      ? { authorize: ({ success }) => later(() => success?.({ code: "vivo-code" })) }
      : { login: ({ success }) => later(() => success?.({ data })) }),
  };
  return host;
}

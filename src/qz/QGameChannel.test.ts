/*
 * Checks what `QGameChannel` concludes from a simulated host: the distribution channel, whether
 * accounts are bound to WeChat, and the facts about the package. Each test builds a fake host,
 * installs it with `start` and then reads the static methods. The host must be in place before the
 * first read, because `QGameChannel` keeps its answers.
 */
import { describe, expect, it, vi } from "vitest";
import { runFrames, startHeadless } from "../../tests/headless";
import {
  type FakeHost,
  kolpWeb,
  nativeShell,
  plainWeb,
  quickGame,
  webShell,
  weixinMiniGame,
} from "../../tests/hosts";
import { DeviceInfo } from "../game/DeviceInfo";
import { setHost } from "../shell";
import { QGameChannel } from "./QGameChannel";

/**
 * The host is set before `DeviceInfo.init`, and the device info before any test reads a channel,
 * because the channel rules ask `DeviceInfo.instance` about the system.
 */
function start(host: FakeHost): void {
  vi.spyOn(console, "debug").mockImplementation(() => {});
  startHeadless();
  setHost(host);
  DeviceInfo.init(() => {});
  runFrames(5);
}

const global = { packageName: "com.vorasti.orv" };
/**
 * The sub-channel is text, as a shell would deliver it. "24" is used as channel 24, while "0"
 * counts as none and leads to channel 19.
 */
const china = (sub_channel: string) => ({
  packageName: "com.vorasti.cn.orv",
  appStrings: { sub_channel },
});

describe("QGameChannel", () => {
  // The columns are the name of the case, the expected channel, the expected `IsWeixinZezer` and
  // the host. Channels are written as plain numbers, so renumbering a member of `EChannel` fails
  // here too. The hosts are built while the tests are being collected, before `start` runs for any
  // of them.
  it.each([
    ["a plain web page", 38, false, plainWeb()],
    ["the WeChat mini game", 202, false, weixinMiniGame()],
    ["the Xiaomi quick game", 45, false, quickGame("xiaomi")],
    ["the Vivo quick game", 44, false, quickGame("vivo")],
    ["the Oppo quick game", 44, false, quickGame("oppo")],
    ["the host platform on Android", 43, false, kolpWeb()],
    ["the host platform on iOS", 49, false, kolpWeb({ system: "ios" })],
    [
      "the host platform's test environment",
      48,
      false,
      kolpWeb({ system: "ios", device: { env: "2" } }),
    ],
    [
      "the App Store package in the web shell",
      11,
      false,
      webShell({ packageName: "com.vorasti.apporv" }),
    ],
    [
      "an Android app with the App Store's package name",
      38,
      false,
      nativeShell({ packageName: "com.vorasti.apporv" }),
    ],
    [
      "any package in the native iOS shell",
      11,
      false,
      nativeShell({ system: "ios", ...china("24") }),
    ],
    ["the global package in the web shell", 17, false, webShell(global)],
    [
      "the global Android app with Google services",
      17,
      false,
      nativeShell({ ...global, bridge: { IsGoogleServicesEnabled: () => true } }),
    ],
    ["the global Android app without Google services", 19, true, nativeShell(global)],
    ["the Chinese Android app without a sub-channel", 19, true, nativeShell(china("0"))],
    ["the Chinese Android app with sub-channel 24", 24, true, nativeShell(china("24"))],
    ["the Chinese package with sub-channel 24 in the web shell", 24, false, webShell(china("24"))],
    ["Huawei's package", 42, false, nativeShell({ packageName: "com.vorasti.orv.huawei" })],
    ["UC's package", 50, false, nativeShell({ packageName: "com.tobrelgame.yfko.aligames" })],
    [
      "Tencent's package",
      1051,
      false,
      webShell({ packageName: "com.tencent.tmgp.tobrelgame.yfko" }),
    ],
  ])("uses distribution channel $1 for %s", (_, channel, signsInWithWeChat, host) => {
    start(host);
    expect(QGameChannel.GetChannel()).toBe(channel);
    expect(QGameChannel.IsWeixinZezer()).toBe(signsInWithWeChat);
  });

  // Detection alone would give 202 for this host, so 201 shows that the page's value wins. It has
  // to be set before `GetChannel` is first called.
  it("uses the distribution channel that the page sets in a global variable, if any", () => {
    const host = weixinMiniGame();
    host.globals.yolt_force_channel = 201;
    start(host);
    expect(QGameChannel.GetChannel()).toBe(201);
  });

  // The first value comes from the client's own environment settings. The other two are the
  // fallbacks for a shell that gives no answer.
  it("on the host platform, reports a review build and the app version 0", () => {
    start(kolpWeb());
    expect(QGameChannel.GetAppStr("tishenVersion")).toBe("8370419205");
    expect(QGameChannel.GetAppStr("tracker")).toBe("");
    expect(QGameChannel.GetAppPackageVersionCode()).toBe("0");
  });
});

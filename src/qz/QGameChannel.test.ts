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

function start(host: FakeHost): void {
  vi.spyOn(console, "debug").mockImplementation(() => {});
  startHeadless();
  setHost(host);
  DeviceInfo.init(() => {});
  runFrames(5);
}

const global = { packageName: "com.vorasti.orv" };
const china = (sub_channel: string) => ({
  packageName: "com.vorasti.cn.orv",
  appStrings: { sub_channel },
});

describe("QGameChannel", () => {
  it.each([
    [38, false, plainWeb()],
    [202, false, weixinMiniGame()],
    [45, false, quickGame("xiaomi")],
    [44, false, quickGame("vivo")],
    [44, false, quickGame("oppo")],
    [43, false, kolpWeb()],
    [49, false, kolpWeb({ system: "ios" })],
    [48, false, kolpWeb({ system: "ios", device: { env: "2" } })],
    [11, false, webShell({ packageName: "com.vorasti.apporv" })],
    [38, false, nativeShell({ packageName: "com.vorasti.apporv" })],
    [11, false, nativeShell({ system: "ios", ...china("24") })],
    [17, false, webShell(global)],
    [17, false, nativeShell({ ...global, bridge: { IsGoogleServicesEnabled: () => true } })],
    [19, true, nativeShell(global)],
    [19, true, nativeShell(china("0"))],
    [24, true, nativeShell(china("24"))],
    [24, false, webShell(china("24"))],
    [42, false, nativeShell({ packageName: "com.vorasti.orv.huawei" })],
    [50, false, nativeShell({ packageName: "com.tobrelgame.yfko.aligames" })],
    [1051, false, webShell({ packageName: "com.tencent.tmgp.tobrelgame.yfko" })],
  ])("detects channel %i (case %#)", (channel, signsInWithWeChat, host) => {
    start(host);
    expect([QGameChannel.GetChannel(), QGameChannel.IsWeixinZezer()]).toEqual([
      channel,
      signsInWithWeChat,
    ]);
  });

  it("lets the page force the channel", () => {
    const host = weixinMiniGame();
    host.globals.yolt_force_channel = 201;
    start(host);
    expect(QGameChannel.GetChannel()).toBe(201);
  });

  it("counts as the review build on the host platform, which has no package", () => {
    start(kolpWeb());
    expect(QGameChannel.GetAppStr("tishenVersion")).toBe("8370419205");
    expect(QGameChannel.GetAppStr("tracker")).toBe("");
    expect(QGameChannel.GetAppPackageVersionCode()).toBe("0");
  });
});

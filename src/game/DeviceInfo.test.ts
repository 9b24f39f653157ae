import { beforeEach, describe, expect, it, vi } from "vitest";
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
import { setHost } from "../shell";
import { DeviceInfo } from "./DeviceInfo";

function start(host: FakeHost) {
  startHeadless({ now: 1234 });
  setHost(host);
  const report = vi.fn();
  DeviceInfo.init(report);
  runFrames(6);
  expect(report).toHaveBeenCalledOnce();
  return { ok: report.mock.lastCall?.[0], device: DeviceInfo.instance };
}

beforeEach(() => {
  vi.spyOn(console, "debug").mockImplementation(() => {});
});

describe("DeviceInfo", () => {
  it.each([
    [plainWeb(), /^zv_1234\|Browser\|360\*640\|Linux; Android 14; Pixel 8\|true\|false\|false$/],
    [plainWeb("ios"), /\|iPhone; CPU .*\|true\|true\|false$/],
    [nativeShell(), "356938035643809|Pixel 8|1080*2400|Android 14|false|false|false"],
    [nativeShell({ system: "ios" }), "idfa-1|Sam's iPhone|1080*2400|iOS 17.5|false|true|true"],
    [nativeShell({ device: { imei: ["Unknow"], phonemodel: '"P🌀"' } }), /^guid-1\|P\|/],
    [nativeShell({ bridge: { GetDeviceInfo: () => "<" } }), /^zv_\d+\|Browser\|360\*640\|/],
    [weixinMiniGame("ios"), "|Mi 13|393*873|Android 14|false|true|true"],
    [quickGame("oppo"), "|Mi 13|393*873|Android 14|false|false|true"],
    [kolpWeb({ device: { platform: "iOS" } }), "kolp_device-1|P60|360*640|iOS 14|false|true|false"],
    [webShell(), "uuid-1|Pixel 8|360*640|Android 14|false|false|false"],
    [webShell({ runtime: { device: { imsi: ["", "46000"] } } }), /^46000\|/],
    [
      webShell({
        runtime: {
          device: { getOAID: (_, fail) => fail(), getAAID: (success) => success("a1"), uuid: "u" },
        },
      }),
      /^aaid_a1\|/,
    ],
  ])("tells the device's id, model and system on every host (case %#)", (host, expected) => {
    const { ok, device } = start(host);
    expect(ok).toBe(true);
    const answers = [
      device.GetDeviceID(),
      device.GetDeviceModel(),
      device.GetResolution(),
      device.GetOsDesc(),
      device.IsWifi(),
      device.IsIOS(),
      device.KeepTopSpace(),
    ];
    expect(answers.join("|")).toMatch(expected);
  });

  it.each([
    ["", true],
    ["iPhone10,1", false],
    ["iPhone10,6", true],
    ["iPhone12,8", true],
    ["iPhone15,2", true],
    ["iPhone23,1", true],
    ["iPhone8,4", false],
    ["iPad8,1", false],
  ])("keeps the top of the screen free on %j: %s", (devicename, expected) => {
    const { device } = start(nativeShell({ system: "ios", device: { devicename } }));
    expect(device.KeepTopSpace()).toBe(expected);
  });

  it("reports a failure when the host cannot fully describe the device, and then assumes Wi-Fi", () => {
    const offline = weixinMiniGame();
    delete offline.globals.wx?.getNetworkType;
    const withoutScript = webShell();
    withoutScript.page.runScript = () => false;
    const unknownSystem = nativeShell({
      bridge: { GetOS: () => "other", GetNetworkType: undefined },
    });
    for (const host of [
      offline,
      withoutScript,
      unknownSystem,
      kolpWeb({ query: { nainfo: "{" } }),
    ]) {
      const { ok, device } = start(host);
      expect([ok, device.IsWifi()]).toEqual([false, true]);
    }
  });

  it("goes on when the web shell lacks its activity class", () => {
    const error = vi.spyOn(console, "error").mockImplementation(() => {});
    expect(start(webShell({ runtime: { android: {} } })).ok).toBe(true);
    expect(error).toHaveBeenCalledOnce();
  });

  it.each([
    [plainWeb(), false, false],
    [weixinMiniGame(), false, false],
    [kolpWeb(), true, false],
    [nativeShell(), true, true],
    [nativeShell({ system: "ios" }), true, false],
    [webShell(), true, true],
    [webShell({ system: "ios" }), true, false],
  ])("restarts and quits only where the host can (case %#)", (host, restarts, quits) => {
    const { device } = start(host);
    expect([device.Restart(), device.Quit()]).toEqual([restarts, quits]);
    runFrames(6);
    expect(host.page.reloads + host.calls.length).toBe(Number(restarts) + Number(quits));
  });
});

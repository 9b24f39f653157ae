/*
 * Checks DeviceInfo against fake hosts, from the plain web page to the native shells. The local
 * start function boots a headless page, installs the host, runs the init and waits for its single
 * report, then hands back the result and the instance. The cases read that instance or call its
 * actions, and compare the answers with what the fake host was built to say. DeviceInfo refuses a
 * second init while an instance is kept, so every start depends on a fresh page.
 */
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

/**
 * The host must be set before the init, because DeviceInfo picks its adapter from the shell while
 * it is constructed. The report arrives through the frame clock, so without the frames run here
 * the callback would not have been called yet.
 */
function start(host: FakeHost) {
  startHeadless({ now: 1234 });
  setHost(host);
  const report = vi.fn();
  DeviceInfo.init(report);
  runFrames(6);
  expect(report).toHaveBeenCalledOnce();
  return { ok: report.mock.lastCall?.[0], device: DeviceInfo.instance };
}

// A successful init logs a description of the device with console.debug. The mock keeps that out
// of the test output.
beforeEach(() => {
  vi.spyOn(console, "debug").mockImplementation(() => {});
});

describe("DeviceInfo", () => {
  // The plain page can expect exactly zv_1234: with no adapter, the init logs at once, and that
  // fixes the id at the start time of 1234 before any frame runs. The case with the unreadable
  // description accepts any digits after zv_ instead.
  it.each([
    [
      "the plain web page",
      plainWeb(),
      /^zv_1234\|Browser\|360\*640\|Linux; Android 14; Pixel 8\|true\|false\|false$/,
    ],
    ["the plain web page on iOS", plainWeb("ios"), /\|iPhone; CPU .*\|true\|true\|false$/],
    [
      "the native Android shell",
      nativeShell(),
      "356938035643809|Pixel 8|1080*2400|Android 14|false|false|false",
    ],
    [
      "the native iOS shell",
      nativeShell({ system: "ios" }),
      "idfa-1|Sam's iPhone|1080*2400|iOS 17.5|false|true|true",
    ],
    [
      "a native shell that does not know the IMEI",
      nativeShell({ device: { imei: ["Unknow"], phonemodel: '"P🌀"' } }),
      /^guid-1\|P\|/,
    ],
    [
      "a native shell whose description of the device is unreadable",
      nativeShell({ bridge: { GetDeviceInfo: () => "<" } }),
      /^zv_\d+\|Browser\|360\*640\|/,
    ],
    [
      "the WeChat mini game on iOS",
      weixinMiniGame("ios"),
      "|Mi 13|393*873|Android 14|false|true|true",
    ],
    ["the Oppo quick game", quickGame("oppo"), "|Mi 13|393*873|Android 14|false|false|true"],
    [
      "the host platform",
      kolpWeb({ device: { platform: "iOS" } }),
      "kolp_device-1|P60|360*640|iOS 14|false|true|false",
    ],
    ["the web shell", webShell(), "uuid-1|Pixel 8|360*640|Android 14|false|false|false"],
    [
      "a web shell that knows only the SIM card's id",
      webShell({ runtime: { device: { imsi: ["", "46000"] } } }),
      /^46000\|/,
    ],
    [
      "a web shell that offers an advertising id",
      webShell({
        runtime: {
          device: { getOAID: (_, fail) => fail(), getAAID: (success) => success("a1"), uuid: "u" },
        },
      }),
      /^aaid_a1\|/,
    ],
  ])("reads the device's id, model and system on every host: %s", (_, host, expected) => {
    const { ok, device } = start(host);
    expect(ok).toBe(true);
    // This order gives the fields of the expected texts: id, model, resolution, system, Wi-Fi, iOS
    // and notch.
    const answers = [
      device.GetDeviceID(),
      device.GetDeviceModel(),
      device.GetResolution(),
      device.GetOsDesc(),
      device.IsWifi(),
      device.IsIOS(),
      device.KeepTopSpace(),
    ];
    // An expected string needs to occur only somewhere in the joined answers. The rows that begin
    // with a bar therefore leave the id open, while the patterns anchored with ^ pin it down.
    expect(answers.join("|")).toMatch(expected);
  });

  // The iPhone10 rows differ only after the comma yet expect different answers, so the number
  // before it can't decide alone. An empty name and a model later than the known ones both count
  // as having a notch.
  it.each([
    ["an unknown iOS device", true, ""],
    ["an iPhone 8", false, "iPhone10,1"],
    ["an iPhone X", true, "iPhone10,6"],
    ["an iPhone SE of 2020, which has none", true, "iPhone12,8"],
    ["an iPhone 14 Pro", true, "iPhone15,2"],
    ["a future iPhone", true, "iPhone23,1"],
    ["the first iPhone SE", false, "iPhone8,4"],
    ["an iPad", false, "iPad8,1"],
  ])("reserves space for a notch on %s: %s", (_, expected, devicename) => {
    const { device } = start(nativeShell({ system: "ios", device: { devicename } }));
    expect(device.KeepTopSpace()).toBe(expected);
  });

  it("reports a failure when the host cannot fully describe the device, and then assumes Wi-Fi", () => {
    const offline = weixinMiniGame();
    delete offline.globals.wx?.getNetworkType;
    const withoutScript = webShell();
    withoutScript.page.runScript = () => false;
    // The overrides replace two bridge functions: the system is neither Android nor iOS, and the
    // network type can't be asked for.
    const unknownSystem = nativeShell({
      bridge: { GetOS: () => "other", GetNetworkType: undefined },
    });
    // Each host lacks something different: the network query, the script that fails to load, a
    // known system, or readable JSON in the query.
    for (const host of [
      offline,
      withoutScript,
      unknownSystem,
      kolpWeb({ query: { nainfo: "{" } }),
    ]) {
      const { ok, device } = start(host);
      expect(ok).toBe(false);
      expect(device.IsWifi()).toBe(true);
    }
  });

  it("still initialises, but logs an error, when the web shell lacks its Android activity class", () => {
    // The spy silences the expected error and also counts it.
    const error = vi.spyOn(console, "error").mockImplementation(() => {});
    expect(start(webShell({ runtime: { android: {} } })).ok).toBe(true);
    expect(error).toHaveBeenCalledOnce();
  });

  it.each([
    ["neither restart nor quit", "on the plain web page", plainWeb(), false, false],
    ["neither restart nor quit", "in the WeChat mini game", weixinMiniGame(), false, false],
    ["restart but not quit", "on the host platform", kolpWeb(), true, false],
    ["restart and quit", "in the native Android shell", nativeShell(), true, true],
    [
      "restart but not quit",
      "in the native iOS shell",
      nativeShell({ system: "ios" }),
      true,
      false,
    ],
    ["restart and quit", "in the Android web shell", webShell(), true, true],
    ["restart but not quit", "in the iOS web shell", webShell({ system: "ios" }), true, false],
  ])("can %s the game %s", (_can, _where, host, restarts, quits) => {
    const { device } = start(host);
    expect(device.Restart()).toBe(restarts);
    expect(device.Quit()).toBe(quits);
    // Gives a restart or quit that is put off to a later frame the time to happen before the
    // count.
    runFrames(6);
    // Every action that answered true must leave exactly one trace, either a page reload or a
    // recorded call to the host. The native Android shell expects 1 + 1 = 2, the host platform 1,
    // and the plain page 0, so an action that claims success without acting fails here.
    expect(host.page.reloads + host.calls.length).toBe(Number(restarts) + Number(quits));
  });
});

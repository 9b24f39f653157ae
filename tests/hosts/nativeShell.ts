/*
 * Builds a host whose native bridge is there from the start, before any script is loaded. The
 * bridge is laid down in layers: common operations, then those of iOS if that is the system, then
 * the caller's own. The last layer wins, which is how the stores and editions put their operations
 * in.
 */
import { ENetworkType, type NativeBridge, type NativeDeviceRecord } from "../../src/shell";
import { FakeHost, type PackageOptions, packageOperations } from "./FakeHost";
import { later } from "./later";
import { answerWith, signIn } from "./signIns";

export interface NativeShellOptions extends PackageOptions {
  device?: NativeDeviceRecord;
  /** Operations to add or replace; undefined removes one. */
  bridge?: NativeBridge;
}

const DEVICES = {
  android: { imei: ["356938035643809"], phonemodel: "Pixel 8", os: "Android", osversion: "14" },
  ios: { phonemodel: "iPhone", os: "iOS", osversion: "17.5", devicename: "iPhone14,5" },
};

export function nativeShell(options: NativeShellOptions = {}): FakeHost {
  const { system = "android", device, bridge } = options;
  const host = new FakeHost(system);
  // Spread in for iOS only, so on Android these operations are missing and not merely silent.
  const iosOperations: NativeBridge = {
    GetIDFA: (answer) => later(() => answer("idfa-1")),
    GetDeviceName: (answer) => later(() => answer("Sam's iPhone")),
    GetPreferredLanguage: (answer) => later(() => answer("en-GB")),
  };
  host.globals.nativeBridge = {
    ...packageOperations(options),
    GetOS: () => system,
    // `device` overrides single fields. One that is set to undefined drops out of the JSON text
    // altogether.
    GetDeviceInfo: () =>
      JSON.stringify({ guid: "guid-1", resolution: "1080*2400", ...DEVICES[system], ...device }),
    GetNetworkType: () => ENetworkType.NET_4G,
    OpenURL: host.recorder("OpenURL"),
    OpenWebView: host.recorder("OpenWebView"),
    CopyToClipboard: (text) => host.page.copyText(text),
    Exit: host.recorder("Exit"),
    // Returns true at once to say that the sign-in has started. The player follows through
    // `answer` a frame later.
    GameCenter_login: (answer) => signIn("center-player", answer),
    SignInGoogleGame: (_, answer) => signIn("play-player", answer),
    SignOutGoogleGame: host.recorder("SignOutGoogleGame"),
    SignInWechat: (answer) => answerWith({ errcode: 0, code: "wechat-code" }, answer),
    ...(system === "ios" ? iosOperations : {}),
    ...bridge,
  };
  return host;
}

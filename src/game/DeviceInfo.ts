/*
 * Chooses one adapter for the current shell and answers questions about the device through it,
 * falling back to the page, the clock or a fixed value where the adapter is absent or has no
 * answer. The init must come first and may run once per page; reading the instance earlier throws.
 * It keeps the instance, starts the adapter and passes the outcome to the caller in a later frame.
 */
import { clock } from "../engine";
import { perPage, shell } from "../shell";
import type { Device } from "./device/Device";
import { DeviceKolpWeb } from "./device/DeviceKolpWeb";
import { DeviceOnHtml5Plus } from "./device/DeviceOnHtml5Plus";
import { DeviceOnNativeShell } from "./device/DeviceOnNativeShell";
import { DeviceOnWxMiniGame } from "./device/DeviceOnWxMiniGame";
import { DeviceOnXmQuickGame } from "./device/DeviceOnXmQuickGame";
import { GameChannel } from "./GameChannel";

const QUOTES = /"/g;
/**
 * The u flag makes the class match whole code points. Without it, the range could not be written
 * this way, as these emoji take two UTF-16 units each.
 */
const QUOTES_AND_EMOJI = /["\u{1F300}-\u{1F64F}]/gu;
/**
 * Captures the first bracketed part: "Mozilla/5.0 (Linux; Android 14; Pixel 8) ..." gives "Linux;
 * Android 14; Pixel 8".
 */
const USER_AGENT_SYSTEM = /Mozilla\/\d+\.\d+\s+\(([^)]*)\)/;
/**
 * Has no g flag, so repeated calls of test keep no position between them.
 */
const IOS_USER_AGENT = /\(i[^;]+;( U;)? CPU.+Mac OS X/;

const kept = perPage((): { instance?: DeviceInfo } => ({}));

/** Answers the same questions about the device on every shell. */
export class DeviceInfo {
  private readonly _device = chooseDevice();
  private _device_id?: string;

  static get instance(): DeviceInfo {
    const { instance } = kept();
    if (!instance) throw new Error("DeviceInfo is used before its init");
    return instance;
  }

  /** Tells the callback whether the shell could describe the device. Fallbacks fill any gaps. */
  static init(callback: (ok: boolean) => void): void {
    if (kept().instance) throw new Error("DeviceInfo._instance != null");
    const info = new DeviceInfo();
    // Kept before the adapter starts, so that the instance can be read even if the adapter reports
    // at once.
    kept().instance = info;
    const report = (ok: boolean) => {
      if (ok) info._Log();
      // The delay of a frame means that the callback doesn't run inside init, even when there is
      // no adapter to wait for.
      clock.frameOnce(1, info, callback, [ok]);
    };
    if (info._device) info._device.Init(report);
    else report(true);
  }

  GetDeviceID(): string {
    // The first answer is kept because the fallback depends on the time and would otherwise change
    // with each call. The || also replaces an empty id, so at 1234 ms it becomes zv_1234.
    this._device_id ??= (this._device?.GetDeviceID?.() || `zv_${Math.floor(clock.now())}`).replace(
      QUOTES_AND_EMOJI,
      "",
    );
    return this._device_id;
  }

  GetDeviceModel(): string {
    return (this._device?.GetDeviceModel() || "Browser").replace(QUOTES_AND_EMOJI, "");
  }

  GetResolution(): string {
    const { clientWidth, clientHeight } = shell.page;
    return this._device?.GetResolution?.() || `${clientWidth}*${clientHeight}`;
  }

  GetOsDesc(): string {
    const system = this._device?.GetOsDesc() || USER_AGENT_SYSTEM.exec(shell.page.userAgent)?.[1];
    return (system || "unknow").replace(QUOTES, "");
  }

  IsWifi(): boolean {
    // Uses ?? rather than ||, since false is a real answer that must not turn into true.
    return this._device?.IsWifi() ?? true;
  }

  IsIOS(): boolean {
    return this._device?.IsIOS() ?? IOS_USER_AGENT.test(shell.page.userAgent);
  }

  /** Whether the top of the screen stays free for a notch. */
  KeepTopSpace(): boolean {
    return this._device?.KeepTopSpace?.() ?? false;
  }

  GetPreferredLanguage(): string {
    return this._device?.GetPreferredLanguage?.() ?? "";
  }

  /** Restarts the client by means of the shell. Returns false if the shell can't. */
  Restart(): boolean {
    return this._device?.Restart?.() ?? false;
  }

  /** Closes the application. Returns false if the shell can't. */
  Quit(): boolean {
    return this._device?.Quit?.() ?? false;
  }

  private _Log(): void {
    console.debug("DeviceInfo:", {
      id: this.GetDeviceID(),
      model: this.GetDeviceModel(),
      resolution: this.GetResolution(),
      os: this.GetOsDesc(),
      wifi: this.IsWifi(),
      ios: this.IsIOS(),
      keepTopSpace: this.KeepTopSpace(),
      language: this.GetPreferredLanguage(),
    });
  }
}

/**
 * The first match wins, so the order matters. A quick-game object isn't enough by itself: its
 * provider must also be one that GameChannel knows, or the later checks go on. Undefined stands
 * for the plain web page.
 */
function chooseDevice(): Device | undefined {
  const { native, weixin, quickGame } = shell;
  if (native) return new DeviceOnNativeShell(native);
  if (weixin) return new DeviceOnWxMiniGame(weixin);
  if (quickGame && GameChannel.IsQuickGame()) return new DeviceOnXmQuickGame(quickGame);
  if (GameChannel.IsKolpWeb()) return new DeviceKolpWeb();
  if (GameChannel.IsHtml5Plus()) return new DeviceOnHtml5Plus();
  return undefined;
}

import type { MiniGameRuntime, SystemInfo } from "../../shell";
import type { Device } from "./Device";

export abstract class DeviceOnMiniGameBase implements Device {
  protected abstract readonly _log_prefix: string;
  private _system_info?: SystemInfo;
  private _network_type?: string;

  constructor(private readonly _runtime: MiniGameRuntime) {}

  abstract IsIOS(): boolean | undefined;

  Init(report: (ok: boolean) => void): void {
    console.debug(this._log_prefix, this._SystemInfo());
    if (this.IsIOS() === undefined || !this._runtime.getNetworkType) {
      report(false);
      return;
    }
    this._runtime.getNetworkType({
      success: ({ networkType }) => {
        this._network_type = networkType;
        report(true);
      },
      fail: () => report(false),
    });
  }

  GetDeviceModel(): string | undefined {
    return this._SystemInfo().model;
  }

  GetResolution(): string | undefined {
    const { screenWidth, screenHeight } = this._SystemInfo();
    return screenWidth && screenHeight ? `${screenWidth}*${screenHeight}` : undefined;
  }

  GetOsDesc(): string | undefined {
    return this._SystemInfo().system;
  }

  IsWifi(): boolean | undefined {
    return this._network_type === undefined ? undefined : this._network_type === "wifi";
  }

  KeepTopSpace(): boolean {
    return true;
  }

  protected _SystemInfo(): SystemInfo {
    this._system_info ??= this._runtime.getSystemInfoSync?.() ?? {};
    return this._system_info;
  }
}

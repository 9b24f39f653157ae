import { type KolpDeviceRecord, shell } from "../../shell";
import { parseJsonObject } from "../../utils/common_func";
import { loadPageAnew } from "../newVersion";
import { type Device, describeSystem, isIosNamed } from "./Device";

export function readKolpRecord(): KolpDeviceRecord | undefined {
  return parseJsonObject(shell.query("nainfo"));
}

/** The host platform's web view. All that it tells about the device is in the page's query. */
export class DeviceKolpWeb implements Device {
  private readonly _record = readKolpRecord();

  Init(report: (ok: boolean) => void): void {
    console.debug("DeviceKolpWeb:", this._record);
    report(this.IsIOS() !== undefined);
  }

  GetDeviceID(): string | undefined {
    const id = shell.query("ecid");
    return this._record && id ? `kolp_${id}` : undefined;
  }

  GetDeviceModel(): string | undefined {
    const model = this._record?.device;
    return typeof model === "string" ? model : undefined;
  }

  GetOsDesc(): string | undefined {
    return describeSystem(this._record?.platform, this._record?.osVer);
  }

  IsWifi(): boolean | undefined {
    const wifi = this._record?.isWifi;
    if (typeof wifi === "string") return wifi === "1";
    return typeof wifi === "boolean" ? wifi : undefined;
  }

  IsIOS(): boolean | undefined {
    return isIosNamed(String(this._record?.platform).toLowerCase());
  }

  Restart(): boolean {
    if (this._record) loadPageAnew();
    return this._record !== undefined;
  }
}

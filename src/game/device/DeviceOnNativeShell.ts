import { ENetworkType, type NativeBridge, type NativeDeviceRecord, shell } from "../../shell";
import { parseJsonObject } from "../../utils/common_func";
import { type Device, describeSystem, isIosNamed } from "./Device";

const PLACEHOLDER_IMEI = /^(null|unknow)?$/i;
/** The iPhone X, and all generations since. */
const NOTCHED_MODEL = /^iPhone(1[1-9],|[2-9]\d,|10,[36]$)/;

export class DeviceOnNativeShell implements Device {
  private _ios?: boolean;
  private _idfa = "";
  private _name = "";
  private _language = "";
  private _record?: NativeDeviceRecord;

  constructor(private readonly _bridge: NativeBridge) {}

  Init(report: (ok: boolean) => void): void {
    this._ios = isIosNamed(this._bridge.GetOS?.());
    if (this._ios === undefined || !this._bridge.GetIDFA) {
      report(this._ios !== undefined);
      return;
    }
    this._Ask("GetIDFA", (idfa) => {
      this._idfa = idfa;
      this._Ask("GetDeviceName", (name) => {
        this._name = name;
        this._Ask("GetPreferredLanguage", (language) => {
          this._language = language;
          report(true);
        });
      });
    });
  }

  GetDeviceID(): string | undefined {
    if (this._idfa) return this._idfa;
    const { imei, guid } = this._Record();
    const first = Array.isArray(imei) ? imei[0] : undefined;
    if (typeof first === "string" && !PLACEHOLDER_IMEI.test(first)) return first;
    return typeof guid === "string" ? guid : undefined;
  }

  GetDeviceModel(): string | undefined {
    return this._name || this._Record().phonemodel;
  }

  GetResolution(): string | undefined {
    return this._Record().resolution;
  }

  GetOsDesc(): string | undefined {
    const { os, osversion } = this._Record();
    return describeSystem(os, osversion);
  }

  IsWifi(): boolean | undefined {
    const type = this._bridge.GetNetworkType?.();
    return type === undefined ? undefined : type === ENetworkType.NET_WIFI;
  }

  IsIOS(): boolean | undefined {
    return this._ios;
  }

  /** Whether this is an iPhone that may have a notch. On iOS, also true if the model is unknown. */
  KeepTopSpace(): boolean {
    if (!this._ios) return false;
    const model = this._Record().devicename ?? "";
    return model.split(",").length !== 2 || NOTCHED_MODEL.test(model);
  }

  GetPreferredLanguage(): string {
    return this._language;
  }

  Restart(): boolean {
    shell.page.reload();
    return true;
  }

  Quit(): boolean {
    if (this._ios || !this._bridge.Exit) return false;
    this._bridge.Exit();
    return true;
  }

  private _Ask(
    operation: "GetIDFA" | "GetDeviceName" | "GetPreferredLanguage",
    then: (text: string) => void,
  ): void {
    if (this._bridge[operation]) this._bridge[operation]((text) => then(text ?? ""));
    else then("");
  }

  private _Record(): NativeDeviceRecord {
    this._record ??= parseJsonObject(this._bridge.GetDeviceInfo?.()) ?? {};
    return this._record;
  }
}

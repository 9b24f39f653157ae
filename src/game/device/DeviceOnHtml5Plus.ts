import {
  type AdvertisingId,
  EConnectionType,
  shell,
  WEB_SHELL_BRIDGE_SCRIPT,
  WEB_SHELL_MAIN_ACTIVITY,
  WEB_SHELL_READY_EVENT,
} from "../../shell";
import { CZvHttpRequest, CZvLoaderHook } from "../Html5Plus";
import { type Device, describeSystem } from "./Device";

/** The web shell. Its runtime can be used once its bridge script has reported ready. */
export class DeviceOnHtml5Plus implements Device {
  private _advertising_id = "";

  Init(report: (ok: boolean) => void): void {
    shell.page.onceDocumentEvent(WEB_SHELL_READY_EVENT, () => {
      if (this.IsIOS()) {
        CZvHttpRequest.SetupHook();
        CZvLoaderHook.SetupHook();
      } else if (!shell.webShellRuntime?.android?.importClass?.(WEB_SHELL_MAIN_ACTIVITY)) {
        console.error(`The web shell has no class ${WEB_SHELL_MAIN_ACTIVITY}`);
      }
      this._FindAdvertisingId(["OAID", "VAID", "AAID"], () => report(true));
    });
    shell.page.loadScript(WEB_SHELL_BRIDGE_SCRIPT, (loaded) => {
      if (!loaded) report(false);
    });
  }

  GetDeviceID(): string | undefined {
    const { uuid, imei, imsi } = shell.webShellRuntime?.device ?? {};
    return [this._advertising_id, uuid, imei, imsi].flat().find(Boolean);
  }

  GetDeviceModel(): string | undefined {
    return shell.webShellRuntime?.device?.model;
  }

  GetOsDesc(): string | undefined {
    const os = shell.webShellRuntime?.os;
    return describeSystem(os?.name, os?.version);
  }

  IsWifi(): boolean | undefined {
    const type = shell.webShellRuntime?.networkinfo?.getCurrentType?.();
    return type === undefined ? undefined : type === EConnectionType.CONNECTION_WIFI;
  }

  IsIOS(): boolean | undefined {
    const os = shell.webShellRuntime?.os;
    return os && os.name === "iOS";
  }

  GetPreferredLanguage(): string | undefined {
    return shell.webShellRuntime?.os?.language;
  }

  Restart(): boolean {
    return this._Order("restart");
  }

  Quit(): boolean {
    return !this.IsIOS() && this._Order("quit");
  }

  private _Order(operation: "restart" | "quit"): boolean {
    const runtime = shell.webShellRuntime?.runtime;
    runtime?.[operation]?.();
    return runtime?.[operation] !== undefined;
  }

  private _FindAdvertisingId([name, ...rest]: AdvertisingId[], done: () => void): void {
    if (!name) {
      done();
      return;
    }
    const device = shell.webShellRuntime?.device;
    const request = device?.[`get${name}`];
    const tryNext = () => this._FindAdvertisingId(rest, done);
    const take = (id?: string) => {
      if (!id) return tryNext();
      this._advertising_id = `${name.toLowerCase()}_${id}`;
      done();
    };
    if (request) request.call(device, take, tryNext);
    else tryNext();
  }
}

import type { Answer } from "./NativeBridge";
import type { WebShellPayments } from "./payments";
import type { WebShellSignIns } from "./signIns";
import type { WebShellInstaller } from "./updates";

/** How the web shell's runtime shows in the user agent. */
export const WEB_SHELL_MARKER = "Html5Plus";
export const WEB_SHELL_BRIDGE_SCRIPT = "../zv_html5plus.js";
export const WEB_SHELL_READY_EVENT = "zv_html5plus_ready";
export const WEB_SHELL_MAIN_ACTIVITY = "com.hardwoodclub.shell.MainActivity";

export enum EConnectionType {
  CONNECTION_UNKNOW = 0,
  CONNECTION_NONE = 1,
  CONNECTION_ETHERNET = 2,
  CONNECTION_WIFI = 3,
  CONNECTION_CELL2G = 4,
  CONNECTION_CELL3G = 5,
  CONNECTION_CELL4G = 6,
}

export type AdvertisingId = "OAID" | "VAID" | "AAID";

type IdentifierRequests = {
  [Name in AdvertisingId as `get${Name}`]?: (
    success: (id?: string) => void,
    fail: () => void,
  ) => void;
};

/** The general-purpose runtime that the web shell is built on. */
export interface WebShellRuntime extends WebShellInstaller {
  os?: { name?: string; version?: string; language?: string };
  device?: IdentifierRequests & {
    model?: string;
    uuid?: string | string[];
    imei?: string | string[];
    imsi?: string | string[];
  };
  networkinfo?: { getCurrentType?(): EConnectionType };
  android?: { importClass?(name: string): object | undefined; getFilesFolder?(): string };
  runtime?: { restart?(): void; quit?(): void; openURL?(url: string): void };
}

/** The game's own bridge in the web shell; it exists once its script has loaded. */
export interface WebShellBridge extends WebShellPayments, WebShellSignIns {
  GetAppPackageName?(): string;
  GetAppPackageVersionCode?(): string | number;
  /**
   * Takes the native shell's keys except `app_font`, and also `html5_base_urlpath`: the HTTPS address
   * of the updates.
   */
  GetAppStr?(key: string): string | undefined;
  /** The credentials left by the earlier native app, as the JSON text of an object of texts. */
  GetNativeCredentials?(answer: Answer): void;
  Taptap_SetCallback?(handler: (code: number, message: string) => void): void;
  Taptap_Open?(languageCode: number): void;
}

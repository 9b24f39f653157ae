/*
 * Builds a host for the web shell, which puts its marker into the user agent from the start.
 * Loading the bridge script installs the bridge as `zv_html5plus` and the runtime as `plus`, then
 * fires the ready event. Any other script fails to load.
 */
import {
  EConnectionType,
  WEB_SHELL_BRIDGE_SCRIPT,
  WEB_SHELL_MARKER,
  WEB_SHELL_READY_EVENT,
  type WebShellBridge,
  type WebShellRuntime,
} from "../../src/shell";
import { FakeHost, type PackageOptions, packageOperations } from "./FakeHost";
import { signIn } from "./signIns";

export interface WebShellOptions extends PackageOptions {
  /** Parts of the runtime and operations of the bridge to add or replace. */
  runtime?: WebShellRuntime;
  bridge?: WebShellBridge;
}

/** As in the real shell, runtime and bridge appear only when the bridge script has run. */
export function webShell(options: WebShellOptions = {}): FakeHost {
  const { system = "android", runtime, bridge } = options;
  const host = new FakeHost(system);
  // Appended, so the system's own user agent can still be read.
  host.page.userAgent += ` ${WEB_SHELL_MARKER}/1.0`;
  host.page.runScript = (url) => {
    if (url !== WEB_SHELL_BRIDGE_SCRIPT) return false;
    host.globals.zv_html5plus = {
      ...packageOperations(options),
      GameCenter_SignIn: (answer) => signIn("center-player", answer),
      GoogleGame_SignIn: (_, answer) => signIn("play-player", answer),
      GoogleGame_Logout: host.recorder("GoogleGame_Logout"),
      ...bridge,
    };
    // `runtime` is merged at the top level only: `{ device: { model: "X" } }` replaces the whole
    // `device`, and its `uuid` is gone.
    host.globals.plus = {
      os: { name: system === "ios" ? "iOS" : "Android", version: "14", language: "en-GB" },
      device: { model: "Pixel 8", uuid: "uuid-1" },
      networkinfo: { getCurrentType: () => EConnectionType.CONNECTION_CELL4G },
      android: { importClass: (name) => ({ name }) },
      runtime: {
        restart: host.recorder("restart"),
        quit: host.recorder("quit"),
        openURL: host.recorder("openURL"),
      },
      ...runtime,
    };
    // Must come after both globals are set, because a waiting listener runs within this call. It
    // also runs before the loader's `done`.
    host.page.dispatch(WEB_SHELL_READY_EVENT);
    return true;
  };
  return host;
}

import { isIosNamed } from "./Device";
import { DeviceOnMiniGameBase } from "./DeviceOnMiniGameBase";

/** Serves all three quick games. */
export class DeviceOnXmQuickGame extends DeviceOnMiniGameBase {
  protected readonly _log_prefix = "DeviceOnXmQuickGame:";

  IsIOS(): boolean | undefined {
    return isIosNamed(this._SystemInfo().osType);
  }
}

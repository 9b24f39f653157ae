import { isIosNamed } from "./Device";
import { DeviceOnMiniGameBase } from "./DeviceOnMiniGameBase";

/** Serves the quick games of Xiaomi, Vivo and Oppo. */
export class DeviceOnXmQuickGame extends DeviceOnMiniGameBase {
  protected readonly _log_prefix = "DeviceOnXmQuickGame:";

  IsIOS(): boolean | undefined {
    return isIosNamed(this._SystemInfo().osType);
  }
}

import { isIosNamed } from "./Device";
import { DeviceOnMiniGameBase } from "./DeviceOnMiniGameBase";

export class DeviceOnWxMiniGame extends DeviceOnMiniGameBase {
  protected readonly _log_prefix = "DeviceOnWxMiniGame:";

  IsIOS(): boolean | undefined {
    const { platform } = this._SystemInfo();
    return platform === "devtools" || isIosNamed(platform);
  }
}

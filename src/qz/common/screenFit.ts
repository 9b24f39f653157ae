import { stage } from "../../engine";
import { DeviceInfo } from "../../game/DeviceInfo";
import { g_game } from "../../game/globals";
import { EUIScaleType, UIManager, UIScene } from "../../game/manager/UIManager";

/** Stretches letterboxed scenes over the whole window if the user has asked for that. */
export function CheckForceFullScreen(): void {
  stage.scaleMode = "noscale";
  const isForced = UIScene.scale_type === EUIScaleType.Type1 && g_game.setting.GetNoticeOn();
  UIScene.force_full_screen = isForced;
  stage.scaleMode = isForced ? "exactfit" : g_game.default_scale;
  UIManager.SetKeepTopSpace(isForced || DeviceInfo.instance.KeepTopSpace());
  UIScene.FixSceneTop();
}

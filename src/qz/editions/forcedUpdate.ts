import { Application } from "../../game/Application";
import { DeviceInfo } from "../../game/DeviceInfo";
import { E88Device, GAME_PLATFORM } from "../../game/GameEnum";
import { TR } from "../../game/globals";
import { Splash } from "../../game/Splash";
import { shell } from "../../shell";
import { type AppVer, GetAppVer } from "../QAppVer";
import { QGameChannel } from "../QGameChannel";

/**
 * Lets the game start, unless the installed package is too old. If it is, a box demands an update,
 * and never lets the user past it.
 */
export function afterVersionGate(proceed: () => void): void {
  const isPackaged = QGameChannel.IsHtml5Plus() || shell.native?.GetAppPackageVersionCode;
  const device = DeviceInfo.instance.IsIOS() ? E88Device.Ios : E88Device.Android;
  const key = `${GAME_PLATFORM}_${QGameChannel.GetChannel()}_${device}`;
  const entry = GetAppVer(key);
  const isOlder = Number(QGameChannel.GetAppPackageVersionCode()) < Number(entry.app_version);
  if (isPackaged && entry.ver === key && isOlder) {
    Splash.Start();
    demandUpdate(entry);
  } else proceed();
}

function demandUpdate(entry: AppVer): void {
  const [title, text] = [TR("Forced_update_title"), TR("Forced_update_tips")];
  const download = TR("Forced_update_button_download");
  const onDownload = () => {
    QGameChannel.OpenURL(entry.update_page_url);
    demandUpdate(entry);
  };
  // An iOS app may not quit by itself, so its box has no button for that.
  if (DeviceInfo.instance.IsIOS()) {
    Application.MessageBoxOk(title, text, download, onDownload);
    return;
  }
  const quit = TR("Forced_update_button_cancel");
  Application.MessageBoxOkCancel(
    title,
    text,
    download,
    quit,
    onDownload,
    QGameChannel.SmartExitApp,
  );
}

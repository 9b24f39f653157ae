import { Dialog, stage } from "./engine";
import { GameConfig } from "./GameConfig";
import { Application } from "./game/Application";
import { DeviceInfo } from "./game/DeviceInfo";
import { EChannel, ESound } from "./game/GameEnum";
import { UIClickSound } from "./game/manager/UIManager/UIClickSound";
import { UIManager } from "./game/manager/UIManager/UIManager";
import { EUIScaleType, resetSceneLayout } from "./game/manager/UIManager/UISceneLayout";
import { Splash } from "./game/Splash";
import { QGame } from "./qz/QGame";
import { QGameChannel } from "./qz/QGameChannel";
import { shell } from "./shell";
import { prepareKolpPage, showPageBackground } from "./startup/kolpPage";
import { chooseBasePath, loadAtlasConfig, loadFonts, loadVersionList } from "./startup/resources";

/** Takes the client from a started engine to a running application, once per page. */
export function main(): void {
  const onKolp = QGameChannel.IsKolpWeb();
  if (onKolp) prepareKolpPage();
  stage.scaleMode = GameConfig.scaleMode;
  resetSceneLayout(onKolp ? EUIScaleType.Type1 : EUIScaleType.Type2);
  UIClickSound.SetDefaultClickSound(ESound.BtnNormal);
  Dialog.effectMs = 0;

  DeviceInfo.init(() => loadVersionList(() => loadAtlasConfig(onResourcesListed)));
}

function onResourcesListed(): void {
  chooseBasePath();
  if (QGameChannel.IsKolpWeb()) showPageBackground();
  if (DeviceInfo.instance.KeepTopSpace()) UIManager.SetKeepTopSpace(true);
  forwardShowAndHide();
  shell.weixin?.hideShareMenu?.();
  loadFonts(startGame);
}

/** Mini games and quick games tell of a switch to another app themselves. */
function forwardShowAndHide(): void {
  const runtime = shell.weixin ?? shell.quickGame;
  runtime?.onShow?.(() => {
    stage.emit("focus");
    stage.emit("zvresume");
  });
  runtime?.onHide?.(() => {
    stage.emit("blur");
    stage.emit("zvpause");
  });
}

function startGame(): void {
  const game = new QGame();
  const initialize = () => Application.Initialize(game);
  const showsSplash =
    QGameChannel.GetChannel() === EChannel.HWGame && shell.native?.GetHWOwnedPurchases;
  if (showsSplash) Splash.Start(initialize);
  else initialize();
}

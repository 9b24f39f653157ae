import { Dialog, stage } from "./engine";
import { GameConfig } from "./GameConfig";
import { Application } from "./game/Application";
import { DeviceInfo } from "./game/DeviceInfo";
import { EChannel, ESound } from "./game/GameEnum";
import { CHtml5Plus_Update } from "./game/Html5Plus";
import { EUIScaleType, UIManager, UIScene } from "./game/manager/UIManager";
import { Splash } from "./game/Splash";
import { listenForTransactions } from "./qz/purchase/IapV2Purchase";
import { listenForIosProductInfo } from "./qz/purchase/storePrices";
import { QGame } from "./qz/QGame";
import { QGameChannel } from "./qz/QGameChannel";
import { Taptap_Init } from "./qz/vendors/taptap/Taptap";
import { shell } from "./shell";
import { fetchAhead } from "./startup/fetchAhead";
import { followVersion } from "./startup/followVersion";
import { prepareKolpPage, showPageBackground } from "./startup/kolpPage";
import { chooseBasePath, loadFileConfig, loadFonts, loadVersionList } from "./startup/resources";
import { registerSceneClasses } from "./ui";
import { env } from "./utils/env";

/** Takes the client from a started engine to a running application, once per page. */
export function main(): void {
  const onKolp = QGameChannel.IsKolpWeb();
  if (onKolp) prepareKolpPage();
  stage.scaleMode = GameConfig.scaleMode;
  UIScene.scale_type = onKolp ? EUIScaleType.Type1 : EUIScaleType.Type2;
  UIScene.SetDefaultClickSound(ESound.BtnNormal);
  UIScene.InitKeyPressEvent();
  Dialog.effectMs = 0;
  registerSceneClasses();
  Taptap_Init();
  listenForIosProductInfo();
  listenForTransactions();
  followVersion();

  DeviceInfo.init(() => {
    // The web shell has its bridge only now.
    if (QGameChannel.IsHtml5Plus() && DeviceInfo.instance.IsIOS()) listenForTransactions();
    loadVersionList(() => loadFileConfig(onResourcesListed));
  });
}

function onResourcesListed(): void {
  chooseBasePath();
  if (QGameChannel.IsKolpWeb()) showPageBackground();
  if (DeviceInfo.instance.KeepTopSpace()) UIManager.SetKeepTopSpace(true);
  forwardShowAndHide();
  shell.weixin?.hideShareMenu?.();
  fetchAhead();
  loadFonts(startGame);
}

/** Tells the stage when a mini game or quick game goes to the background or comes back. */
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
  if (QGameChannel.IsHtml5Plus()) {
    const oldStorage = `${new URL(env.resourceHost).hostname}.txt`;
    CHtml5Plus_Update.MigrationStorage(oldStorage, game.storage_proxy, () => runGame(game));
  } else {
    runGame(game);
  }
}

function runGame(game: QGame): void {
  const initialize = () => Application.Initialize(game);
  const showsSplash =
    QGameChannel.GetChannel() === EChannel.HWGame && shell.native?.GetHWOwnedPurchases;
  if (showsSplash) Splash.Start(initialize);
  else initialize();
}

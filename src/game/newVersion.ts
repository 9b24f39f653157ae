import { clock, http, initiative, loader } from "../engine";
import { shell } from "../shell";
import { parseJsonObject } from "../utils/common_func";
import { GameChannel } from "./GameChannel";
import { g_game } from "./globals";

/** The script that begins the game, as the version list knows it where the scripts are served. */
const FIRST_SCRIPT = "assets/index.js";

/** An installed client has its own updater. Any other is what its host had at the latest start. */
function isInstalled(): boolean {
  return (
    shell.native !== undefined ||
    GameChannel.IsHtml5Plus() ||
    GameChannel.IsWeiXinMiniGame() ||
    GameChannel.IsQuickGame()
  );
}

/** An installed client reads the list from its package, where a query would name another file. */
export function versionListPath(): string {
  return isInstalled() ? "version.json" : `version.json?${Math.floor(clock.now())}`;
}

/** Whether the page that was kept somewhere on the way runs the scripts of an earlier version. */
export function isPageOutdated(): boolean {
  const script = loader.versions.get(FIRST_SCRIPT);
  return Boolean(script) && !isInstalled() && !shell.page.script.endsWith(`/${script}`);
}

/** Whether the host has another version than the one that runs. No, if nobody answers. */
export function askForNewVersion(done: (isThere: boolean) => void): void {
  if (isInstalled()) {
    done(false);
    return;
  }
  http.send({ url: versionListPath() }, (result) => {
    const list = Object.entries((result.ok && parseJsonObject(result.text())) || {});
    done(list.some(([path, name]) => loader.versions.get(path) !== name));
  });
}

/** Waits until the host answers, since the browser would put its own error in the game's place. */
export function loadPageAnew(): void {
  initiative.player(() => g_game?.waitting_mask?.OpenMask("loadPageAnew"));
  http.send({ url: versionListPath(), repeatFor: Infinity }, () => shell.page.reload());
}

/** A page whose scripts know another version's files fails in the same way for as long as it stays. */
export function renewPageOr(tryAgain: () => void): void {
  if (isPageOutdated()) loadPageAnew();
  else tryAgain();
}

import { clock, http, loader } from "../engine";
import { shell } from "../shell";
import { parseJsonObject } from "../utils/common_func";
import { GameChannel } from "./GameChannel";
import { g_game } from "./globals";

/** The script that starts the game. Only the version list of `npm run build` contains it. */
const FIRST_SCRIPT = "assets/index.js";

/** Whether the client is installed on the device. Others load the host's version at each start. */
function isInstalled(): boolean {
  return (
    shell.native !== undefined ||
    GameChannel.IsHtml5Plus() ||
    GameChannel.IsWeiXinMiniGame() ||
    GameChannel.IsQuickGame()
  );
}

/**
 * The path of the version list, with a query to get past caches. An installed client reads the list
 * from its package, where the query would be part of the file name.
 */
export function versionListPath(): string {
  return isInstalled() ? "version.json" : `version.json?${Math.floor(clock.now())}`;
}

/** Whether the page runs another script than the version list names, as when it was cached. */
export function isPageOutdated(): boolean {
  const script = loader.versions.get(FIRST_SCRIPT);
  return Boolean(script) && !isInstalled() && !shell.page.script.endsWith(`/${script}`);
}

/** Checks whether the host has another version than the running one. No answer counts as no. */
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

/** Reloads the page once the host answers: offline, the browser would only show an error page. */
export function loadPageAnew(): void {
  g_game?.waitting_mask?.OpenMask("loadPageAnew");
  http.send({ url: versionListPath(), repeatFor: Infinity }, () => shell.page.reload());
}

/** Reloads an outdated page, as trying again would only fail again. Otherwise tries again. */
export function renewPageOr(tryAgain: () => void): void {
  if (isPageOutdated()) loadPageAnew();
  else tryAgain();
}

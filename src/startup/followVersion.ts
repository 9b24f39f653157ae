import { clock, loader } from "../engine";
import { Application } from "../game/Application";
import { g_game } from "../game/globals";
import { askForNewVersion } from "../game/newVersion";
import { EGameState } from "../qz/QGameEnum";
import { shell } from "../shell";

/** A page is not reloaded twice within this time, as its host may still send the old version. */
const LEAST_STAY_MS = 60_000;

/**
 * Reloads the page when a new release has removed files that the start still needs. Once the user
 * is in his club, he decides himself when to reload.
 */
export function followVersion(): void {
  let isAsking = false;
  const isPlaying = () => Application.Game() && g_game.state?.Current()?.id === EGameState.Main;
  loader.on("goneFile", followVersion, () => {
    if (isAsking || isPlaying()) return;
    isAsking = true;
    askForNewVersion((isThere) => {
      isAsking = false;
      const hasJustReloaded = shell.page.isAnew && clock.awake < LEAST_STAY_MS;
      if (isThere && !isPlaying() && !hasJustReloaded) shell.page.reload();
    });
  });
}

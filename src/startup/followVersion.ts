import { clock, loader } from "../engine";
import { Application } from "../game/Application";
import { g_game } from "../game/globals";
import { askForNewVersion } from "../game/newVersion";
import { EGameState } from "../qz/QGameEnum";
import { shell } from "../shell";

/** Keeps the page from going in a circle for as long as the host sends the old one. */
const LEAST_STAY_MS = 60_000;

/**
 * Goes on with the version whose release has taken away what the start still needs. Once the player is
 * in his club it is for him to say when.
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

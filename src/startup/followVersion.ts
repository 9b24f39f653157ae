import { loader } from "../engine";
import { g_game } from "../game/globals";
import { askForNewVersion } from "../game/newVersion";
import { EGameState } from "../qz/QGameEnum";
import { shell } from "../shell";

/**
 * Goes on with the version whose release has taken away what the start still needs. Once the player is
 * in his club it is for him to say when.
 */
export function followVersion(): void {
  let isAsking = false;
  const isPlaying = () => g_game?.state?.Current()?.id === EGameState.Main;
  loader.on("goneFile", followVersion, () => {
    if (isAsking || isPlaying()) return;
    isAsking = true;
    askForNewVersion((isThere) => {
      isAsking = false;
      // More than once would go in a circle, as long as the host sends the old page.
      if (isThere && !isPlaying() && !shell.page.isAnew) shell.page.reload();
    });
  });
}

import { ensureBrowser } from "../../tools/browser";
import { buildClient, bundlePage } from "../../tools/client";
import { buildContent } from "../../tools/content/build";
import { orEnd } from "../globalSetup";

/** The real client with the readers of `game/page.ts`, bundled once for all tests that play it. */
export const GAME_PAGE = ".cache/game-page";

export function setup(): Promise<void> {
  return orEnd(async () => {
    ensureBrowser();
    await buildContent();
    await buildClient();
    await bundlePage("tests/browser/game", GAME_PAGE);
  });
}

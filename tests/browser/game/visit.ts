import type { Browser } from "playwright-core";
import { onTestFinished } from "vitest";
import type { createStandin } from "../../../standin";
import { serve } from "../../../tools/serve";
import { GAME_PAGE } from "../globalSetup";
import { type Setup, tap, watchForErrors } from "../hands";
import type { Client } from "./page";

declare const client: Client;

/** Opens a page for the game, with real input. It closes at the end of the test. */
export async function visitGame(
  browser: Browser,
  setup: Setup,
  standin: ReturnType<typeof createStandin>,
) {
  const server = await serve({ pageFolder: GAME_PAGE, standin });
  const page = await browser.newPage(setup.context);
  // Registered before the input is set up, so a failure there still closes both.
  onTestFinished(async () => void (await Promise.all([page.close(), server.close()])));
  const errors = watchForErrors(page);
  const hand = await setup.hand(page);
  const at = async (path: string) => {
    await page.waitForFunction((it) => client.canTap(it), path);
    return page.evaluate((it) => client.locate(it), path);
  };
  const tapOn = async (path: string) => tap(hand, await at(path));
  const text = (path: string) => page.evaluate((it) => client.text(it), path);
  const signIn = async () => {
    await page.goto(server.url);
    // Until the script has set `client`, asking it whether a control can be tapped would throw and
    // end the wait.
    await page.waitForFunction(() => "client" in window);
    await tapOn("login_zv/btn_ok");
  };
  return { server, page, errors, hand, at, tapOn, text, signIn };
}

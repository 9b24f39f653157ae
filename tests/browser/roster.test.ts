import type { Browser } from "playwright-core";
import { afterAll, beforeAll, expect, it } from "vitest";
import { createStandin } from "../../standin";
import { launchBrowser } from "../../tools/browser";
import type { Client } from "./game/page";
import { visitGame } from "./game/visit";
import { DESKTOP, drag, PHONE } from "./hands";

declare const client: Client;

const LINEUP = "gameteam_tap01";
const RESERVE = `${LINEUP}/lst_other/#0/spt_player`;
const STARTER = `${LINEUP}/spt_start_player2`;
const MINUTES = `${LINEUP}/spt_show2`;

let browser: Browser;

beforeAll(async () => {
  browser = await launchBrowser();
});

afterAll(() => browser?.close());

it.each([DESKTOP, PHONE])(
  "a reserve can be dragged into the starting five, is saved if the page is hidden or left, and starts the next match (by $name)",
  async (setup) => {
    let skippedMs = 0;
    const standin = createStandin({ now: () => Date.now() + skippedMs });
    const { server, page, errors, hand, at, tapOn, text, signIn } = await visitGame(
      browser,
      setup,
      standin,
    );
    const openRoster = async () => {
      await signIn();
      await tapOn("gamescene_main2/btn_roster");
      await at(RESERVE);
    };

    await openRoster();
    const name = await text(`${RESERVE}/lb_name`);
    const lifted = () => page.waitForFunction(() => client.isShown("spt_carried"));
    // A finger must rest until the player is lifted, while the mouse moves off at once.
    await drag(hand, await at(RESERVE), await at(STARTER), setup === PHONE ? lifted : undefined);
    await expect.poll(() => text(`${STARTER}/lb_name`)).toBe(name);
    await page.evaluate(() => {
      // An own property hides the getter that `document` inherits. It must be configurable, or the
      // deletion below would fail and the page would stay hidden.
      Object.defineProperty(document, "hidden", { value: true, configurable: true });
      document.dispatchEvent(new Event("visibilitychange"));
      Reflect.deleteProperty(document, "hidden");
    });
    const { club: saved } = standin.at();
    const savedName = () => saved.players.find(({ id }) => id === saved.starters[2])?.name;
    await expect.poll(savedName).toBe(name);

    await tapOn(MINUTES);
    await drag(
      hand,
      await at(`${LINEUP}/img_change2/slid_change`),
      await at(`${LINEUP}/img_change2/btn_add`),
    );
    await expect.poll(() => text(MINUTES)).toBe("48 0");

    expect(await page.evaluate(() => client.isDrawnEarly)).toBe(false);
    // The browser needs a moment longer if it must connect anew.
    server.closeIdleConnections();
    // No hidden state is faked this time, so the new minutes have to be saved by leaving the page
    // itself.
    await page.goto("about:blank");

    await openRoster();
    expect([await text(`${STARTER}/lb_name`), await text(MINUTES)]).toEqual([name, "48 0"]);
    expect(errors).toEqual([]);
    await page.close();

    const { world, club, now } = standin.at();
    const next = world.matches.find((it) => !it.played && [it.homeId, it.awayId].includes(club.id));
    // Match times are in seconds. With a start at 1000 and now at 400, this skips 601 seconds, one
    // past the start.
    skippedMs = ((next?.start ?? now) - now + 1) * 1000;
    standin.at();
    expect(
      next?.played?.setup.sides.find(({ clubId }) => clubId === club.id)?.players[2].name,
    ).toBe(name);
  },
);

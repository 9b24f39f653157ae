/*
 * Types a club's name the way a phone's keyboard does, through the browser's debugging protocol,
 * and compares the tip on screen with the name that the client holds. The name may change only at
 * the tap on the button.
 */
import { expect, it, onTestFinished } from "vitest";
import { createStandin } from "../../standin";
import { launchBrowser } from "../../tools/browser";
import type { Client } from "./game/page";
import { visitGame } from "./game/visit";
import { PHONE, tap } from "./hands";

declare const client: Client;

const RENAMING = "teamoverview_tap01_rename";

it("a club gets the name that the user sees, and only once he taps the button, however his phone's keyboard types it", async () => {
  const browser = await launchBrowser();
  onTestFinished(() => browser.close());
  const { page, errors, hand, at, tapOn, text, signIn } = await visitGame(
    browser,
    PHONE,
    createStandin(),
  );
  const session = await page.context().newCDPSession(page);
  // Text under composition is provisional: each call replaces the previous word, and `insertText`
  // below commits the final one.
  const compose = (word: string) =>
    session.send("Input.imeSetComposition", {
      text: word,
      selectionStart: word.length,
      selectionEnd: word.length,
    });
  const verdict = () => text(`${RENAMING}/rlb_tip`);
  const clubName = () => page.evaluate(() => client.game().mgr_role_info.roleName);

  await signIn();
  for (const button of ["gamescene_main1/spt_head", "teamoverview_tap01/btn_change_name"])
    await tapOn(button);
  await tapOn(`${RENAMING}/elb_name`);
  const former = await clubName();
  // The tip before any typing, which has to return once a name is acceptable.
  const free = await verdict();
  await compose("GoldenGateGladiators");
  await expect.poll(verdict).toBe("That name is too long.");
  await compose("Comets");
  await expect.poll(verdict).toBe(free);
  // The trailing blank must not reach the club's name, which is expected to be "Comets".
  await session.send("Input.insertText", { text: "Comets " });
  // Leaving the field and pressing Enter must both keep the former name.
  const beside = { x: 5, y: 700 };
  await tap(hand, beside);
  await tapOn(`${RENAMING}/elb_name`);
  await page.keyboard.press("Enter");
  await at(`${RENAMING}/btn_ok`);
  expect([await verdict(), await clubName()]).toEqual([free, former]);
  await tapOn(`${RENAMING}/btn_ok`);
  await expect.poll(clubName).toBe("Comets");
  expect(errors).toEqual([]);
});

import { expect, it, onTestFinished } from "vitest";
import { createStandin } from "../../standin";
import { launchBrowser } from "../../tools/browser";
import { targetFirst } from "../support/draftTargets";
import { DRAFT, DRAFT_TAB, OPEN_MARKET, TARGETS } from "../support/marketWindow";
import type { Client } from "./game/page";
import { visitGame } from "./game/visit";
import { drag, PHONE } from "./hands";

declare const client: Client;

/**
 * Places count from 0, so `row(2)` is the third target.
 */
const row = (place: number) => `${TARGETS}/pan_player/item${place}`;

it("a user can reorder his draft targets by touch, and finds them in that order after signing in again", async () => {
  const browser = await launchBrowser();
  onTestFinished(() => browser.close());
  const standin = createStandin();
  const { page, errors, hand, at, tapOn, text, signIn } = await visitGame(browser, PHONE, standin);
  const openTargets = async () => {
    for (const path of [OPEN_MARKET, DRAFT_TAB]) await tapOn(path);
    await tapOn(`${DRAFT}/btn_select_list`);
    await at(row(2));
  };
  const order = () => Promise.all([0, 1, 2].map((place) => text(`${row(place)}/lb_name`)));

  await signIn();
  await at(OPEN_MARKET);
  targetFirst(standin.at(), 3);
  await openTargets();
  const [first, second, third] = await order();
  const lifted = () => page.waitForFunction((it) => client.isShown(it), `${TARGETS}/spt_arrow`);
  const top = await at(`${row(0)}/btn_player`);
  // The finger rests on the third row until the arrow shows, then drops 15 pixels above the first
  // row's touch point. Rows 1, 2, 3 become 3, 1, 2.
  await drag(hand, await at(`${row(2)}/btn_player`), { ...top, y: top.y - 15 }, lifted);
  await expect.poll(order).toEqual([third, first, second]);

  await signIn();
  await openTargets();
  expect(await order()).toEqual([third, first, second]);
  expect(errors).toEqual([]);
});

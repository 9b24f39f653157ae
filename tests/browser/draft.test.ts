import { expect, it, onTestFinished } from "vitest";
import { createStandin } from "../../standin";
import { launchBrowser } from "../../tools/browser";
import { DRAFT, DRAFT_TAB, OPEN_MARKET, TARGET_NEXT, TARGETS } from "../support/marketWindow";
import type { Client } from "./game/page";
import { visitGame } from "./game/visit";
import { drag, PHONE } from "./hands";

declare const client: Client;

const row = (place: number) => `${TARGETS}/pan_player/item${place}`;

it("lets a finger reorder three draft targets for good", async () => {
  const browser = await launchBrowser();
  onTestFinished(() => browser.close());
  const { page, errors, hand, at, tapOn, text, signIn } = await visitGame(
    browser,
    PHONE,
    createStandin(),
  );
  const openTargets = async (...first: string[]) => {
    await signIn();
    for (const path of [OPEN_MARKET, DRAFT_TAB, ...first]) await tapOn(path);
    await tapOn(`${DRAFT}/btn_select_list`);
    await at(row(2));
  };
  const order = () => Promise.all([0, 1, 2].map((place) => text(`${row(place)}/lb_name`)));

  await openTargets(...TARGET_NEXT, ...TARGET_NEXT, ...TARGET_NEXT);
  const [first, second, third] = await order();
  const lifted = () => page.waitForFunction(() => client.isShown("spt_arrow"));
  const top = await at(`${row(0)}/btn_player`);
  await drag(hand, await at(`${row(2)}/btn_player`), { ...top, y: top.y - 15 }, lifted);
  await expect.poll(order).toEqual([third, first, second]);

  await openTargets();
  expect(await order()).toEqual([third, first, second]);
  expect(errors).toEqual([]);
});

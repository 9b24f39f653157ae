/*
 * Taps two column headings through real click events and compares the sort values sent and the
 * arrows shown. One column starts ascending and the other descending, so both starting orders are
 * covered.
 */
import { expect, it } from "vitest";
import { startUiBench } from "../../../tests/support/uiBench";
import { Label, Sprite } from "../../engine";
import { EGameEvent } from "../QGameEvent";
import { CMarketSortHeadMgr } from "./CMarketSortHead";

/**
 * Each descending value must be its ascending one plus 1, as the headings only add or subtract 1.
 */
const AGE_UP = 1;
const AGE_DOWN = 2;
const PRICE_UP = 7;
const PRICE_DOWN = 8;
const NONE = -1;

it("a column header reverses its sort order when tapped again, keeps it while another column is used, and forgets it on a reset", () => {
  const { game } = startUiBench();
  const [age, price] = [0, 1].map(() =>
    Object.assign(new Sprite(), { img_bg: new Sprite(), img_arrow: new Sprite(), lb: new Label() }),
  );
  // Gives false for a hidden arrow, otherwise its rotation.
  const arrows = () => [age, price].map(({ img_arrow: it }) => it.visible && it.rotation);
  const heads = new CMarketSortHeadMgr(EGameEvent.TeamRosterTacticTip1Resort);
  heads.AddSortHead(age, AGE_UP, "common_player_age");
  heads.AddSortHead(price, PRICE_DOWN, "common_player_salary", true);
  const sorts: number[] = [];
  game.message.On(EGameEvent.TeamRosterTacticTip1Resort, sorts, () =>
    sorts.push(heads.CurrentSort),
  );

  for (const head of [age, age, price, price, age]) head.emit("click");
  expect(sorts).toEqual([AGE_UP, AGE_DOWN, PRICE_DOWN, PRICE_UP, AGE_DOWN]);
  expect(arrows()).toEqual([180, false]);

  heads.Reset(NONE);
  expect(heads.CurrentSort).toBe(NONE);
  expect(arrows()).toEqual([false, false]);
  price.emit("click");
  // The price was last sorted ascending, so this shows that the reset restored its starting order.
  expect(heads.CurrentSort).toBe(PRICE_DOWN);
  expect(arrows()).toEqual([false, 180]);
});

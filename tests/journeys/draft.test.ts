/*
 * Follows the rookie draft from scouting to the signed contract, and then tests the target list's
 * sorting, dragging and scrolling. Taps and drags go through the real windows, while the simulated
 * server's draft data tells what to expect, such as who was picked and in which order. Since that
 * data is live, the tests copy amounts and ids before the steps that change them. Reloads in
 * between prove that the server has kept a change and not just the window.
 */
import { describe, expect, it } from "vitest";
import { DRAFT_DAYS } from "../../content/facts/season";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { ENewsType } from "../../src/qz/QGameEnum";
import { UListPanel } from "../../src/ui_ext/UListPanel";
import { draft } from "../../standin/rookies/draft";
import { startOfDay } from "../../standin/world/state";
import { g_game, hours, seconds, startGame, type TestGame, TR } from "../harness";
import { targetFirst } from "../support/draftTargets";
import mail from "../support/entries/mail";
import { turnTo } from "../support/mailWindow";
import {
  CAMP,
  CAMP_TAB,
  CLOSE_MARKET,
  DRAFT,
  DRAFT_TAB,
  NEW_PLAYER,
  OPEN_MARKET,
  PICKS,
  PROSPECT,
  TARGET_NEXT,
  TARGETS,
} from "../support/marketWindow";
import { CONTRACT, ownPlayer } from "../support/playerWindow";
import { follow } from "../support/screenEntry";

const OPEN_TARGETS = [OPEN_MARKET, DRAFT_TAB, `${DRAFT}/btn_select_list`];
/**
 * A press of this length before the movement picks up the row. Without it, the same movement
 * scrolls the list.
 */
const HELD = { holdMs: 300 };
/**
 * The distance from one row to the next, in which the drags below are measured.
 */
const ROW = 108;

/**
 * Places count from 0 and follow the current order, so the same place can be another player after
 * a drag.
 */
const target = (place: number) => `${TARGETS}/pan_player/item${place}/btn_player`;
/** The numbers in the masked names, from top to bottom. */
const order = (game: TestGame) =>
  game
    .texts(`${TARGETS}/pan_player`)
    .flatMap((text) => text.match(/^PLAYER(\d+)$/)?.[1] ?? [])
    .join(" ");

/** Opens a target list that holds the first prospects of the class. */
async function withTargets(count: number) {
  const game = await startGame();
  // The targets have to be on the server before the window opens and shows them.
  targetFirst(game.standin.at(), count);
  await follow(game, OPEN_TARGETS);
  return game;
}

describe("the draft", () => {
  it("lets a club scout players, gives it the first one on its target list who is still available, and lets it sign him", async () => {
    const game = await startGame();
    const { club, world } = game.standin.at();
    // Copied as plain numbers, because the club object itself changes when the scouting is paid.
    const [gold, diamonds] = [club.gold, club.diamonds];
    await follow(game, [OPEN_MARKET, DRAFT_TAB, ...TARGET_NEXT, ...TARGET_NEXT, ...TARGET_NEXT]);
    expect(gold - club.gold).toBe(30_000);
    expect(diamonds - club.diamonds).toBe(10);
    await game.wait(seconds(2));
    expect(game.text(`${DRAFT}/rlb_time`)).not.toContain(TR("Draft_goldscout_yes"));
    expect(g_game.mgr_market.draft.IsUnlockedDraftInToday()).toBe(true);

    await game.tap(`${DRAFT}/btn_select_list`);
    // Lifts the third row by two rows and 20 more, 236 in all, which takes it above the first: 1 2
    // 3 becomes 3 1 2.
    await game.drag(target(2), { y: -2 * ROW - 20 }, HELD);
    await game.reload();
    await follow(game, OPEN_TARGETS);
    expect(order(game)).toBe("3 1 2");
    // Keeps the ids in the order of the list while it still exists. The check after the draft
    // needs them.
    const wanted = g_game.mgr_market.draft.ListDraftLockedPlayers().map((it) => it.playerId);
    await follow(game, [`${TARGETS}/btn_ok`, CLOSE_MARKET]);

    // Goes to the start of the day after the second draft day, when the picks are made.
    await game.skip(seconds(startOfDay(world, DRAFT_DAYS[1] + 1) - game.standin.at().now));
    await game.reload();
    const { picks } = draft(game.standin.at());
    const place = picks.findIndex(({ clubId }) => clubId === club.id);
    // Players picked before the club's turn are gone. If the list is 3 1 2 and an earlier club
    // took 3, the club must get 1.
    const taken = picks.slice(0, place).map(({ player }) => player.id);
    const pick = picks[place].player;
    expect(pick.id).toBe(wanted.find((id) => !taken.includes(id)));

    await follow(game, mail.UIMailMain.open);
    // The button in this mail leads to the draft tab, and the one in the later mail to the report
    // with the picks.
    await game.tap(`${await turnTo(game, ENewsType.Draft_Begin)}/btn_fun`);
    expect(game.text(`${DRAFT}/lb_end_time`)).toContain(TR("Draft_day"));
    await game.tap(CLOSE_MARKET);
    await game.tap(`${await turnTo(game, ENewsType.Draft_Report_Ready)}/btn_fun`);
    const row = `${PICKS}/plst_player/item${place}`;
    expect(game.texts(row)).toEqual(expect.arrayContaining([pick.name, club.name]));
    await game.tap(row);
    expect(game.text(`${PROSPECT}/lb_name`)).toBe(pick.name);
    // A player who has been picked can't be scouted any more, so his report has no button for it.
    expect(game.isShown(`${PROSPECT}/btn_confirm`)).toBe(false);
    await game.tap(`${PROSPECT}/btn_close`);
    expect(game.control(`${PICKS}/plst_player`, UListPanel).GetItemCount()).toBe(picks.length);

    await follow(game, [`${PICKS}/btn_close`, ...mail.UIMailMain.close, OPEN_MARKET, CAMP_TAB]);
    await follow(game, [
      `${CAMP}/lst_player/#0/btn_player`,
      `${CONTRACT}/lst_operate/#0/btn_operate`,
    ]);
    await game.answer();
    expect(game.texts(NEW_PLAYER).join()).toContain(pick.name);
    await game.reload();
    // Read after a reload, so both the mark of a drafted player and the empty list of rookies come
    // from the server.
    expect(g_game.mgr_roster.FindPlayerData(pick.id)?.isDraft).toBe(1);
    expect(g_game.mgr_roster.GetRookieForSignList()).toEqual([]);
  });

  it("asks again if the price of scouting changes before the user answers", async () => {
    const game = await startGame();
    // Scouts two players and takes just the first step for the third, so the question about its
    // price stays open.
    await follow(game, [OPEN_MARKET, DRAFT_TAB, ...TARGET_NEXT, ...TARGET_NEXT, TARGET_NEXT[0]]);
    const inDiamonds = game.box()?.content;
    // The question is still open when the day changes, and with it the price. The answer below
    // must then bring a new question and send nothing: the count stays at 2 until the second
    // answer.
    await game.skip(hours(24));
    await game.answer();
    expect(game.box()?.content).not.toBe(inDiamonds);
    expect(game.timesSent(Command.ProbeRookie)).toBe(2);
    await game.answer();
    expect(game.timesSent(Command.ProbeRookie)).toBe(3);
  });

  it("closes the tip on a prospect's report when a new player is announced over it", async () => {
    const game = await startGame();
    await follow(game, [OPEN_MARKET, DRAFT_TAB, ...TARGET_NEXT.slice(0, 2)]);
    await game.tap(`${PROSPECT}/box_state`);
    expect(game.isShown(`${PROSPECT}/box_age_tip`)).toBe(true);
    // Announces a player of the club's own, which puts a window over the report while its tip is
    // still open.
    g_game.mgr_player_tip.SendPlayerInfo(ownPlayer(0), true);
    await game.settle();
    await game.tap(`${NEW_PLAYER}/spt_bg`);
    expect(["btn_confirm", "box_age_tip"].map((it) => game.isShown(`${PROSPECT}/${it}`))).toEqual([
      true,
      false,
    ]);
  });

  it("still shows a target as a prospect if his class stays listed after the draft", async () => {
    const game = await withTargets(1);
    const state = draft(game.standin.at());
    // Makes the user's club pick a prospect but leaves him in the class, so he is both picked and
    // listed.
    state.picks = [{ clubId: g_game.mgr_role_info.role_id, player: state.prospects[0] }];
    // Steps can be functions as well as paths. This one asks for the draft report directly.
    await follow(game, [() => g_game.mgr_market.draft.SendSynOpenDraftReport()]);
    await follow(game, [`${PICKS}/btn_close`, target(0)]);
    expect(game.text(`${PROSPECT}/lb_name`)).toBe("PLAYER1");
    expect(game.isShown(`${PROSPECT}/btn_confirm`)).toBe(false);
  });

  it("can be sorted by height before any scouting: the shortest player comes first, and after a second tap the tallest", async () => {
    const game = await startGame();
    const heights = draft(game.standin.at()).prospects.map(({ height }) => height);
    await follow(game, [OPEN_MARKET, DRAFT_TAB]);
    // Taps the given column heads in turn and reads the height in the first row. Without heads it
    // reads the list as it is.
    const firstAfter = async (...heads: string[]) => {
      for (const head of heads) await game.tap(`${DRAFT}/box_title_${head}`);
      return Number(game.text(`${DRAFT}/pan_player/item0/lb_height`));
    };
    expect(await firstAfter()).toBe(heights[0]);
    expect(await firstAfter("height", "height")).toBe(Math.max(...heights));
    // The list was last sorted with the tallest first. Sorting by age in between makes the next
    // tap on height start with the shortest again.
    expect(await firstAfter("age", "height")).toBe(Math.min(...heights));
  });
});

describe("the draft's target list", () => {
  it("moves a dragged row to where it is dropped, but leaves it in place if that is outside the rows", async () => {
    const game = await withTargets(3);
    // Returns the order together with the number of requests sent so far, so a drag that changes
    // nothing must also leave the count alone.
    const dropped = async (place: number, y: number) => {
      await game.drag(target(place), { y }, HELD);
      return [order(game), game.timesSent(Command.LockRookies)];
    };
    expect(await dropped(1, 10)).toEqual(["1 2 3", 0]);
    // Five rows down is below the three rows, so the row goes back to its place. Three rows down,
    // in the next step, still counts as the end of the list.
    expect(await dropped(0, 5 * ROW)).toEqual(["1 2 3", 0]);
    expect(await dropped(0, 3 * ROW)).toEqual(["2 3 1", 1]);
    expect(await dropped(2, -ROW - 20)).toEqual(["2 1 3", 2]);

    game.allowErrors("network error");
    game.standin.faults.add(Command.LockRookies, { code: -1 });
    // The server refuses this move. The request is counted, but the list must return to the order
    // it had before.
    expect(await dropped(0, 3 * ROW)).toEqual(["2 1 3", 3]);
    await game.answer();
    await game.tap(`${TARGETS}/pan_player/item1/btn_select`);
    expect(order(game)).toBe("2 3");
    // A tap without a hold or movement opens the player's report and moves nothing.
    await game.tap(target(0));
    expect(game.text(`${PROSPECT}/lb_name`)).toBe("PLAYER2");
  });

  it("scrolls with a quick drag, and when the user moves a row to the list's edge", async () => {
    const game = await withTargets(12);
    const list = game.control(`${TARGETS}/pan_player`, UListPanel);
    await game.drag(target(4), { y: -60 });
    const scrolled = list.getScrollValue();
    expect(scrolled).toBeGreaterThan(0);
    expect(game.timesSent(Command.LockRookies)).toBe(0);

    await game.drag(target(4), { y: -ROW - 20 }, HELD);
    // Nine characters cover the first five numbers. Player 5 has moved above player 4, and the
    // list has not scrolled during the short move.
    expect([list.getScrollValue(), order(game).slice(0, 9)]).toEqual([scrolled, "1 2 3 5 4"]);

    await game.drag(target(4), `${TARGETS}/btn_ok`, {
      ...HELD,
      // Keeps the row at the edge for two seconds before it is dropped, which gives the list time
      // to scroll by itself.
      during: () => game.wait(seconds(2)),
    });
    expect(list.getScrollValue()).toBeGreaterThan(scrolled + 100);
    // The one request is from the move before. The drop on the button is outside the rows and
    // sends none.
    expect(game.timesSent(Command.LockRookies)).toBe(1);
  });
});

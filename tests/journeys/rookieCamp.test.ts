/*
 * Plays through the market's rookie camp on a simulated server: drawing, signing, releasing,
 * selling, deadlines, the choice of camp and the filter. The tests work through the windows and
 * then compare the camp's list with the club's money and, where it matters, the server's records.
 * Deadlines are shortened in the server's world, after which the client must read the roster
 * again, through a reload, another draw or by marking its data as old. Amounts promised on screen
 * are read before the confirmation, because the dialog is gone afterwards.
 */
import { describe, expect, it } from "vitest";
import { SIGNING_DAYS } from "../../content/facts/season";
import { List } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import type { CMarketPlayerInfo } from "../../src/qz/data/market/CMarketPlayerInfo";
import { BANDS } from "../../src/qz/data/market/potentialBands";
import { EPostion } from "../../src/qz/QGameEnum";
import { putUpForSale } from "../../standin/market/selling";
import { unsigned } from "../../standin/world/rookies";
import { transferLog } from "../../standin/world/transferLog";
import { days, g_game, minutes, seconds, startGame, type TestGame, TR } from "../harness";
import { expectBox } from "../support/expectBox";
import {
  CAMP,
  CAMP_CHOICE,
  CAMP_TAB,
  CLEAR_OUT,
  CLOSE_MARKET,
  DISMISSAL,
  drawRookies,
  NEW_PLAYER,
  OPEN_MARKET,
  PRICE_KEYS,
  RELEASE,
} from "../support/marketWindow";
import { CONTRACT } from "../support/playerWindow";
import { required } from "../support/required";
import { follow } from "../support/screenEntry";

const FIRST_ROOKIE = `${CAMP}/lst_player/#0/btn_player`;
/**
 * The contract window lists its operations in this order: row 0 signs the rookie, row 1 lets him
 * go.
 */
const [SIGN, LET_GO] = [0, 1].map((place) => `${CONTRACT}/lst_operate/#${place}/btn_operate`);
/**
 * One tap for each potential band, so that the clear-out covers every rookie whatever his
 * potential.
 */
const TICK_ALL = BANDS.map((_, band) => `${CLEAR_OUT}/lst_band/#${band}/btn_select`);

/**
 * Reads the list's data and not its visible rows, so rookies scrolled out of view count too, while
 * those hidden by a filter do not.
 */
const listed = (game: TestGame) =>
  game.control(`${CAMP}/lst_player`, List).array as CMarketPlayerInfo[];

/**
 * Leaves the market open on the camp tab with one or ten new rookies, depending on the button.
 */
async function afterDraw(button: "btn_one" | "btn_ten") {
  const game = await startGame();
  await follow(game, [OPEN_MARKET, CAMP_TAB, ...drawRookies(button)]);
  return game;
}

async function typeCode(game: TestGame, dialog: string): Promise<void> {
  // The dialog shows the code in its own text. The word boundaries accept a number of exactly four
  // digits and skip four digits within a longer one.
  const [code] = required(game.text(`${dialog}/rlb_content2`).match(/\b\d{4}\b/));
  await game.type(`${dialog}/textInput_code`, code);
  await game.tap(`${dialog}/btn_confirm`);
}

describe("the rookie camp", () => {
  it("lets the club draw ten rookies, sign the best and release the others for the skill money announced", async () => {
    const game = await afterDraw("btn_ten");
    // Read before anything is released, because the last check compares the new balance with this
    // one plus the promised amount.
    const { skill_money } = g_game.mgr_currency;
    expect(listed(game)).toHaveLength(10);
    // The club starts with 860 diamonds and ten draws cost 180, which leaves 680.
    expect(g_game.mgr_currency.diamond).toBe(860 - 180);
    // Sorts the list by potential, which puts the best rookie in the first row, the one that
    // FIRST_ROOKIE taps.
    await game.tap(`${CAMP}/box_title_star`);
    const [best] = listed(game);
    expect(best.potential).toBe(Math.max(...listed(game).map((it) => it.potential)));
    await follow(game, [FIRST_ROOKIE, SIGN]);
    await game.answer();
    await game.tap(`${NEW_PLAYER}/spt_bg`);
    expect(listed(game)).toHaveLength(9);

    // Despite its name, btn_cancel is the button that releases the ticked rookies; btn_ok sells
    // them. With no band ticked, the game answers with an error text.
    await follow(game, [`${CAMP}/btn_sell_all`, `${CLEAR_OUT}/btn_cancel`]);
    await expectBox(game, TR("error_code_5405"));
    await follow(game, [...TICK_ALL, `${CLEAR_OUT}/btn_cancel`]);
    const promised = Number(game.text(`${DISMISSAL}/rlb_content`).match(/\d+/)?.[0]);
    // Nine rookies are left at no less than 5 each, so at least 45. If the text held no number,
    // promised would be NaN and this check would fail.
    expect(promised).toBeGreaterThanOrEqual(9 * 5);
    await typeCode(game, DISMISSAL);
    await game.answer();
    await game.tap(`${CLEAR_OUT}/btn_close`);
    expect(game.isShown(`${CAMP}/lb_content`)).toBe(true);
    expect(g_game.mgr_currency.skill_money).toBe(skill_money + promised);

    // After the reload the client knows only what the server stored, so this shows that the
    // signing and the releases arrived there.
    await game.reload();
    expect(g_game.mgr_roster.FindPlayerData(best.playerId)).toBeDefined();
    expect(g_game.mgr_roster.GetRookieForSignList()).toEqual([]);
  });

  it("keeps a released rookie out of the squad, even if the squad cannot be reloaded", async () => {
    const game = await afterDraw("btn_one");
    const [{ playerId }] = listed(game);
    const { skill_money } = g_game.mgr_currency;
    // Confirms without typing the code first, which must be refused and leave the dialog open for
    // the real attempt.
    await follow(game, [FIRST_ROOKIE, LET_GO, `${RELEASE}/btn_confirm`]);
    await expectBox(game, TR("Dismiss_wrong_code_tip"));
    const promised = Number(game.text(`${RELEASE}/rlb_num`));
    game.allowErrors("network error");
    // Makes the reading of the squad fail after the release, so the client has to take the rookie
    // out of its own data.
    game.standin.faults.add(Command.GetRoster, { code: -1 });
    await typeCode(game, RELEASE);
    expect(g_game.mgr_roster.FindPlayerData(playerId)).toBeUndefined();
    expect([listed(game), g_game.mgr_currency.skill_money]).toEqual([[], skill_money + promised]);
  });

  it("dismisses a drafted rookie like a player of the squad", async () => {
    const game = await afterDraw("btn_one");
    const [{ player }] = unsigned(game.standin.at());
    // Turns the drawn rookie into a drafted one on the server. For him the same button opens the
    // dismissal dialog instead of the release dialog.
    player.draftPick = 1;
    await game.reload();
    await follow(game, [OPEN_MARKET, CAMP_TAB, FIRST_ROOKIE]);
    expect(game.text(CONTRACT)).toContain(TR("Dismissal_tips_ok_to_dismiss"));
    await game.tap(LET_GO);
    await typeCode(game, DISMISSAL);
    await expectBox(game, TR("Dismissal_confirm_success"));
    expect([game.openScreens(), listed(game)]).toEqual([["UIMarketMain", "UIMain"], []]);
    expect(unsigned(game.standin.at())).toEqual([]);
  });

  it("lets the club sell only the rookies who are old enough, and removes the others when the time to sign them is over", async () => {
    const game = await afterDraw("btn_ten");
    const ids = (tooYoung: boolean) =>
      listed(game).flatMap((it) => (it.untradeable === tooYoung ? it.playerId : []));
    const [young, sold] = [ids(true), ids(false)];
    // Both groups must have someone in them, or the checks on who was sold and who stayed would
    // prove nothing.
    expect(Math.min(young.length, sold.length)).toBeGreaterThan(0);
    await follow(game, [`${CAMP}/btn_sell_all`, ...TICK_ALL, `${CLEAR_OUT}/btn_ok`]);
    await game.answer();
    await game.answer();
    await game.tap(`${CLEAR_OUT}/btn_close`);
    expect([ids(true), ids(false)]).toEqual([young, []]);

    await game.tap(CLOSE_MARKET);
    await game.skip(days(SIGNING_DAYS));
    await game.reload();
    const moved = transferLog(game.standin.at()).map(({ player }) => player.id);
    // The order of the transfers is of no interest, so both lists are sorted. The log holds
    // exactly the rookies sold: the young ones left without a transfer.
    expect(moved.sort()).toEqual(sold.sort());
    expect(g_game.mgr_roster.GetRookieForSignList()).toEqual([]);
  });

  it("no longer offers to sign a rookie once the time for it is over, even if his window is open", async () => {
    const game = await afterDraw("btn_one");
    const at = game.standin.at();
    // Times are in seconds, so the deadline is 5 minutes away, which is just what the skip below
    // covers.
    unsigned(at)[0].until = at.now + 300;
    // The deadline was changed behind the client's back; marking the roster as old makes the
    // client fetch it again.
    g_game.mgr_schedule.moments.MarkOld(g_game.mgr_roster);
    await follow(game, [...drawRookies("btn_one"), FIRST_ROOKIE]);
    const offer = `${CONTRACT}/lst_operate/#0`;
    expect(game.control(offer).gray).toBe(false);
    await game.skip(minutes(5));
    expect(game.text(offer)).toContain(TR("Draft_timeisup"));
  });

  it.each([
    ["before the user selects whom to release", true],
    ["while the user types the confirmation code", false],
  ])("if a rookie's signing deadline passes %s, still releases the others", async (_, isEarly) => {
    const game = await afterDraw("btn_one");
    const at = game.standin.at();
    unsigned(at)[0].until = at.now + 30;
    // The second rookie keeps his normal deadline, so somebody is left to release when the first
    // one's 30 seconds are over.
    await follow(game, drawRookies("btn_one"));
    if (isEarly) await game.skip(minutes(1));
    const { skill_money } = g_game.mgr_currency;
    await follow(game, [`${CAMP}/btn_sell_all`, ...TICK_ALL, `${CLEAR_OUT}/btn_cancel`]);
    if (!isEarly) await game.skip(minutes(1));
    // Read after the deadline in both cases, so the dialog must by then promise exactly what the
    // release of the remaining rookie brings.
    const promised = Number(game.text(`${DISMISSAL}/rlb_content`).match(/\d+/)?.[0]);
    await typeCode(game, DISMISSAL);
    expect(g_game.mgr_currency.skill_money).toBe(skill_money + promised);
  });

  it("withdraws the question whether to release rookies once the last one's deadline has passed", async () => {
    const game = await afterDraw("btn_one");
    const at = game.standin.at();
    // With a single rookie and a deadline in 60 seconds, the skip of two minutes leaves nobody to
    // whom the question could apply.
    unsigned(at)[0].until = at.now + 60;
    g_game.mgr_schedule.moments.MarkOld(g_game.mgr_roster);
    await follow(game, [`${CAMP}/btn_sell_all`, ...TICK_ALL, `${CLEAR_OUT}/btn_cancel`]);
    expect(game.isShown(DISMISSAL)).toBe(true);
    await game.skip(minutes(2));
    expect(game.isShown(DISMISSAL)).toBe(false);
  });

  it("closes the explanation of the odds when the user opens a rookie's window", async () => {
    const game = await afterDraw("btn_one");
    await game.tap(`${CAMP}/btn_info`);
    expect(game.isShown(`${CAMP}/box_info`)).toBe(true);
    await follow(game, [FIRST_ROOKIE, "basketballer_bg/btn_close"]);
    expect(listed(game)).toHaveLength(1);
    expect(game.isShown(`${CAMP}/box_info`)).toBe(false);
  });

  it("gives the elite camp's guaranteed talent within ten draws, and its discount only once", async () => {
    const game = await startGame();
    const shown = (...names: string[]) => names.map((name) => game.isShown(`${CAMP}/${name}`));
    await follow(game, [OPEN_MARKET, CAMP_TAB]);
    expect(shown("box_buy/spt_corner", "box_lucky")).toEqual([true, false]);
    await follow(game, [`${CAMP}/btn_camp`, `${CAMP_CHOICE}/lst_camp/#1/btn_select`]);
    await game.tap(`${CAMP_CHOICE}/btn_ok`);
    expect(shown("box_buy/spt_corner", "box_lucky", "box_potential")).toEqual([false, true, true]);
    expect(game.text(`${CAMP}/lb_discount1`)).toBe("20%");

    // Eleven draws in two requests: the first ten complete the count for the guaranteed talent,
    // and the eleventh begins a new one. Hence the tenth rookie has potential 80 and the counter
    // reads 1/10.
    await follow(game, [...drawRookies("btn_ten"), ...drawRookies("btn_one")]);
    // The new rookie is in view, although the others fill the list.
    expect(game.text(`${CAMP}/lst_player`)).toContain(listed(game)[10].playerName);
    expect(listed(game)[9].potential).toBe(80);
    expect(game.text(`${CAMP}/lb_lucky`)).toBe("1/10");
    expect(shown("box_ten_discount", "box_potential")).toEqual([false, false]);
    // The diamonds no longer suffice for ten more, so the window for lacking resources opens and
    // no third request is sent.
    await follow(game, drawRookies("btn_ten"));
    expect(game.openScreens()).toContain("UILackOfResources");
    expect(game.timesSent(Command.Raffle)).toBe(2);
  });

  it("keeps the user's choice of camp when the market is reloaded", async () => {
    // Pauses the start before the game has loaded, so that the lot is already for sale when the
    // client first reads the market.
    const game = await startGame({ stopAt: "page" });
    const at = game.standin.at();
    const lot = putUpForSale(at, at.club.players[11]);
    // The sale ends after 5 minutes. Skipping 6 passes that moment, at which the client asks for
    // the market again; the growing count of requests confirms it.
    lot.finish = at.now + 300;
    await game.reachState();
    await follow(game, [OPEN_MARKET, CAMP_TAB, `${CAMP}/btn_camp`]);
    await follow(game, [`${CAMP_CHOICE}/lst_camp/#1/btn_select`, `${CAMP_CHOICE}/btn_ok`]);
    const price = game.text(`${CAMP}/lb_one_num`);
    const asked = game.timesSent(Command.OpenMarket);
    await game.skip(minutes(6));
    await game.wait(seconds(2));
    expect(game.timesSent(Command.OpenMarket)).toBeGreaterThan(asked);
    expect(game.text(`${CAMP}/lb_one_num`)).toBe(price);
    const { diamond } = g_game.mgr_currency;
    await follow(game, drawRookies("btn_one"));
    // The price on the label could be right while the draw went to another camp, so the sum
    // actually paid is compared too.
    expect(g_game.mgr_currency.diamond).toBe(diamond - Number(price));
  });

  it("draws from the camp whose turn it is this season if the user chooses the seasonal camp", async () => {
    const game = await startGame();
    const [basic, seasonal] = g_game.zdb.campus.rows;
    // Makes the first row the camp in turn. The order runs from 1 to 6, so a remainder of 0
    // becomes 6: season 13 gives 1 and season 12 gives 6.
    Object.assign(basic, {
      RookieLevel: 101,
      cyclic_order: g_game.mgr_role_info.season_index % 6 || 6,
    });
    await follow(game, [OPEN_MARKET, CAMP_TAB, `${CAMP}/btn_camp`]);
    await follow(game, [`${CAMP_CHOICE}/lst_camp/#1/btn_select`, `${CAMP_CHOICE}/btn_ok`]);
    expect(game.text(`${CAMP}/lb_one_num`)).toBe(String(seasonal.Price_1));
    await follow(game, drawRookies("btn_one"));
    expect(g_game.mgr_currency.diamond).toBe(860 - basic.Price_1);
  });

  it("keeps a filter for position and a typed age until the market is closed", async () => {
    const game = await afterDraw("btn_ten");
    // Worked out from the full list before the filter is set. A rookie counts if either of his
    // positions fits and he is at most 20.
    const wanted = listed(game).filter(
      ({ pos1, pos2, playerAge }) => [pos1, pos2].includes(EPostion.SF) && playerAge <= 20,
    );
    const age = `${CAMP}/lst_filter_attr/#9`;
    await follow(game, [`${CAMP}/btn_filter`, `${CAMP}/lst_filter_pos/#2`, `${age}/box_click`]);
    await game.tap(`${age}/spt_value`);
    // Two deletions clear the value already there, then the keys 2 and 0 enter 20.
    for (const key of ["delete", "delete", 2, 0, "confirm"])
      await game.tap(`${PRICE_KEYS}/btn_${key}`);
    expect(game.text(`${age}/lb`)).toBe("20");
    await game.tap(`${CAMP}/btn_filter_ok`);
    expect(listed(game)).toEqual(wanted);
    await follow(game, [CLOSE_MARKET, OPEN_MARKET, CAMP_TAB]);
    expect(listed(game)).toHaveLength(10);
  });

  it("names the filter as the reason for an empty list, but lists a rookie just drawn until the user opens the filter again", async () => {
    const game = await afterDraw("btn_one");
    const inside = `${CAMP}/lst_filter_attr/#0`;
    await follow(game, [`${CAMP}/btn_filter`, `${inside}/box_click`, `${inside}/spt_value`]);
    // Demands the highest possible value for the first attribute, which the drawn rookie does not
    // reach.
    await follow(game, [`${PRICE_KEYS}/btn_max`, `${PRICE_KEYS}/btn_confirm`]);
    await game.tap(`${CAMP}/btn_filter_ok`);
    expect(game.text(`${CAMP}/lb_content`)).toBe(TR("Draft_no_match_campus"));
    await follow(game, drawRookies("btn_one"));
    // One and not two: the new rookie is shown in spite of the filter, while the first stays
    // hidden. Confirming the filter again hides both.
    expect(listed(game)).toHaveLength(1);
    await follow(game, [`${CAMP}/btn_filter`, `${CAMP}/btn_filter_ok`]);
    expect(listed(game)).toEqual([]);
  });
});

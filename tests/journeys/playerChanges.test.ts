import { describe, expect, it } from "vitest";
import { DAY } from "../../content/facts/season";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { days, g_game, seconds, startGame, type TestGame, TR } from "../harness";
import { expectBox } from "../support/expectBox";
import {
  CONTRACT,
  HEADER,
  INJURED,
  KEYPAD,
  openSquad,
  ownPlayer,
  RECOVERY,
  TIP,
} from "../support/playerWindow";

describe("changing a player's shirt number", () => {
  const shirt = (game: TestGame) => game.text(`${HEADER}/lb_num`);

  // Gives the first two players the fixed numbers 70 and 71, so that tests can type a number known
  // to be the player's own or a team-mate's. The window and its keypad open only after the reload
  // has brought these numbers into the game.
  async function openKeypad({ supporter = true } = {}): Promise<TestGame> {
    const game = await startGame();
    const { club, now } = game.standin.at();
    club.supporterUntil = supporter ? now + DAY : 0;
    club.players[0].number = 70;
    club.players[1].number = 71;
    await game.reload();
    await openSquad(game, 0);
    await game.tap(`${HEADER}/tab_fun/item3`);
    await game.tap(`${HEADER}/spt_uniforms_1`);
    return game;
  }

  async function press(game: TestGame, ...keys: (number | string)[]): Promise<void> {
    for (const key of keys) await game.tap(`${KEYPAD}/btn_${key}`);
  }

  it("accepts 0 to 99, and the first key replaces the old number", async () => {
    const game = await openKeypad();
    const shown = [game.text(`${KEYPAD}/rlb_num`)];
    // After 1 and 2 the key 3 would make 123, which is cut to 99. Deleting gives 9, then 0, and
    // deleting from 0 leaves 0.
    for (const key of [1, 2, 3, "delete", "delete", "delete", "max"]) {
      await press(game, key);
      shown.push(game.text(`${KEYPAD}/rlb_num`));
    }
    expect(shown).toEqual(["70", "1", "12", "99", "9", "0", "0", "99"]);
  });

  it("shows the new number at once and after a new login, and can be undone", async () => {
    const game = await openKeypad();
    await press(game, 8, 8, "ok");
    expect(shirt(game)).toBe("88");
    expect(game.isShown(CONTRACT)).toBe(true);

    await game.tap(`${HEADER}/spt_uniforms_1`);
    expect(game.text(`${KEYPAD}/rlb_num`)).toBe("88");
    await press(game, 7, 0, "ok");
    expect(shirt(game)).toBe("70");
    await game.tap(`${HEADER}/spt_uniforms_1`);
    await press(game, 0, "ok");
    await game.reload();
    await openSquad(game, 0);
    expect(shirt(game)).toBe("0");
  });

  it("changes the number of the player that the user has swiped to, and then shows him again", async () => {
    const game = await openKeypad();
    await press(game, "close");
    // 400 to the left is more than half the screen, which is enough to move on to the next player.
    await game.drag(`${HEADER}/lb_pay`, { x: -400 });
    await game.wait(seconds(1));
    await game.tap(`${HEADER}/spt_uniforms_1`);
    await press(game, 8, 8, "ok");
    expect([shirt(game), ownPlayer(1).playerNumber]).toEqual(["88", 88]);
  });

  it.each([
    ["if the player already has the number", true, [], undefined],
    ["if a team-mate has the number", true, [7, 1], "error_code_9003"],
    ["if the club has no membership", false, [8, 8], "Supporter_not_buy"],
  ])("sends no request %s", async (_case, supporter, keys, message) => {
    // With no keys the keypad still holds the player's own 70, and 7 then 1 makes the team-mate's
    // 71.
    const game = await openKeypad({ supporter });
    await press(game, ...keys, "ok");
    // Without a message the expression is undefined, which matches a missing box. The keypad
    // closes in that case, but stays open after a complaint so that the user can type another
    // number.
    expect(game.box()?.content).toBe(message && TR(message));
    expect(game.isShown(KEYPAD)).toBe(message !== undefined);
    expect(game.standin.commands).not.toContain(Command.SupporterSettings);
  });

  it("changes nothing when the server refuses", async () => {
    const game = await openKeypad();
    game.standin.faults.add(Command.SupporterSettings, { code: 9003 });
    game.allowErrors("Code=9003");
    await press(game, 8, 8, "ok");
    await game.answer("ok");
    // The refusal leaves the keypad open, so it has to be closed before the header is read.
    await press(game, "close");
    expect(shirt(game)).toBe("70");
  });
});

describe("healing an injury", () => {
  /** Opens the treatment dialog, which starts at one day, and adds a day with each tap. */
  async function chooseDays(game: TestGame, taps: number): Promise<void> {
    // The explanation may still be open from an earlier call, and it is the way to the treatment
    // dialog. It is opened only if it isn't there.
    if (!game.isShown(TIP)) await game.tap(`${HEADER}/box_state`);
    await game.tap(`${TIP}/btn_recover`);
    await game.tap(`${RECOVERY}/btn_less`);
    for (let tap = 0; tap < taps; tap++) await game.tap(`${RECOVERY}/btn_add`);
  }

  it("can shorten the injury first and end it later, and the player is still fit after a new login", async () => {
    const game = await startGame();
    const { diamond } = g_game.mgr_currency;
    const name = ownPlayer(INJURED).playerName;
    await openSquad(game, INJURED);
    // The injury lasts four more days.
    await chooseDays(game, 0);
    await game.tap(`${RECOVERY}/btn_ok`);
    await game.answer("ok");
    await expectBox(game, TR("Injury_recover_finish1", name, 3, 4));
    await game.tap(`${HEADER}/box_state`);
    expect(game.text(TIP)).toContain("heals within 3d");

    // Five taps would make six days, but the choice stops at the three that are left, which cost
    // 70.
    await chooseDays(game, 5);
    expect(game.text(`${RECOVERY}/lb_day`)).toBe(TR("common_countdown7", 3));
    expect(game.text(`${RECOVERY}/lb_cost`)).toBe("70");
    await game.tap(`${RECOVERY}/btn_ok`);
    await game.answer("ok");
    await expectBox(game, TR("Injury_recover_finish2", name));

    // The first round looks at the window as it is, the second after a new login, so a cure that
    // only the game knew of would fail there.
    for (const login of [false, true]) {
      if (login) await game.reload().then(() => openSquad(game, INJURED));
      expect(game.images(HEADER)).not.toContain("ui/basic/icon_injury1.png");
      expect(game.isShown(`${TIP}/btn_recover`)).toBe(false);
      expect(g_game.mgr_currency.diamond).toBe(diamond - 30 - 70);
    }
  });

  it("shows an error and sends no request if the club has too few diamonds", async () => {
    const game = await startGame();
    game.standin.at().club.diamonds = 49;
    await game.reload();
    await openSquad(game, INJURED);
    // One tap makes two days, for which 49 diamonds are too few.
    await chooseDays(game, 1);
    await game.tap(`${RECOVERY}/btn_ok`);
    expect(game.box()?.content).toBe(TR("error_code_6602"));
    expect(game.isShown(RECOVERY)).toBe(false);
    expect(game.standin.commands).not.toContain(Command.Recovery);
  });

  it("refuses to sell days of treatment that have passed while the dialog was open", async () => {
    const game = await startGame();
    await openSquad(game, INJURED);
    await chooseDays(game, 3);
    // Four days were chosen, but after a day and a half only two and a half of them are still
    // ahead.
    await game.skip(days(1.5));
    await game.tap(`${RECOVERY}/btn_ok`);
    expect(game.box()?.content).toBe(TR("error_code_6601"));
  });

  it("changes nothing when the user cancels or the server refuses", async () => {
    const game = await startGame();
    const { diamond } = g_game.mgr_currency;
    const { injureTime } = ownPlayer(INJURED);
    game.standin.faults.add(Command.Recovery, { code: 6601 });
    game.allowErrors("Code=6601");
    await openSquad(game, INJURED);
    // Cancelling comes first and sends nothing, so the fault is still waiting when the second
    // round agrees and is refused.
    for (const answer of ["cancel", "ok"] as const) {
      await chooseDays(game, 3);
      await game.tap(`${RECOVERY}/btn_ok`);
      await game.answer(answer);
    }
    expect(game.box()?.content).toContain(TR("error_code_6601"));
    expect(game.images(HEADER)).toContain("ui/basic/icon_injury1.png");
    expect(g_game.mgr_currency.diamond).toBe(diamond);
    expect(ownPlayer(INJURED).injureTime).toBe(injureTime);
  });
});

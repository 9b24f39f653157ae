/*
 * Plays the challenge chapters as a user would and compares the screens with the game's managers
 * and the simulated server. The first group follows a stage from its list through the match to the
 * report, the second spends and buys energy, and the third goes from a lacking material to the
 * stage that awards it. Tests change the server's club directly to decide a match or create a
 * shortage, and they do so before the game reads those values. Screens stay stacked while a match
 * runs, so the order in which windows are closed matters.
 */
import { describe, expect, test } from "vitest";
import { MATERIALS } from "../../content/facts/materials";
import { ProgressBar } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { conditionText } from "../../src/qz/data/chapters/conditionText";
import { EPlayerTab } from "../../src/qz/QGameEnum";
import { energyOf } from "../../standin/world/energy";
import { materials } from "../../standin/world/materials";
import { chapterProgress } from "../../standin/world/stages";
import { days, g_game, seconds, startGame, type TestGame, TR } from "../harness";
import chapters from "../support/entries/chapters";
import { playerWindow } from "../support/entries/players";
import { follow } from "../support/screenEntry";

/**
 * In these paths the first part names the screen, and "#" gives a row counted from zero, so "#3"
 * is the fourth stage.
 */
const STAGES = "challenge_tips/lst_challenge";
const STAGE = "challenge_tips1";
const STARS = "challenge_tips2";
const SHOP = "buygold_tips01";
const ITEM = "medal_tips01";
/** The established club's next stage: the fourth of the third chapter. */
const NEXT = { id: 1016, row: `${STAGES}/#3` };

/** The item that the captain's first attribute needs next. A stage that has one star pays it. */
const LACKING = 5;

/**
 * Counts the images in the part of the screen at the path, and only those with the file name of a
 * lit star.
 */
const litStars = (game: TestGame, path: string) =>
  game.images(path).filter((image) => image.endsWith("/icon_star.png")).length;

/**
 * Decides the match in advance by giving all players of the club very high or very low attributes.
 * That happens on the server's side, before any stage is played. The game is left at the list of
 * stages.
 */
async function startAtStages(outcome: "win" | "loss" = "win"): Promise<TestGame> {
  const game = await startGame();
  for (const player of game.standin.at().club.players) {
    player.attributes.fill(outcome === "win" ? 25_000 : 100);
  }
  await follow(game, chapters.UIChallenge.open);
  return game;
}

/**
 * Waits up to thirty seconds of the match for the report, then lets the screen finish, so that
 * stars and rewards can be read.
 */
async function awaitReport(game: TestGame): Promise<void> {
  await game.until(() => game.openScreens().includes("UIChallengeResult"), seconds(30));
  await game.settle();
}

describe("a challenge stage", () => {
  test("that is won shows its stars and rewards over the match report, and unlocks the next stage", async () => {
    const game = await startAtStages();
    // Taken before the match, so that the difference afterwards is exactly what the stage paid.
    const skillMoney = g_game.mgr_currency.skill_money;
    expect(game.isShown(`${STAGES}/#4/spt_lock`)).toBe(true);
    await game.tap(`${NEXT.row}/btn_view`);
    await game.tap(`${STAGE}/btn_challenge`);
    await game.wait(seconds(3));
    // A tap beside the window must not end the match, and renewing the screens must not set the
    // progress back to the beginning.
    await game.tapOutside();
    g_game.ui_stack.Renew();
    expect(game.control("challenge_tips5/pgb_loading", ProgressBar).value).toBeGreaterThan(0.4);

    await awaitReport(game);
    // The report has to survive being rebuilt as well, with the same stars and rewards.
    g_game.ui_stack.Renew();
    await game.settle();
    const earned = g_game.mgr_chapter.GetChallengeStarNum(NEXT.id);
    expect(game.text(`${STARS}/rlb_title`)).toBe("Stage 4: you beat Steel Works");
    expect(earned).toBeGreaterThan(0);
    expect(litStars(game, STARS)).toBe(earned);
    expect(game.text(`${STARS}/lst_bonus/#0`)).toBe(
      `${g_game.mgr_currency.skill_money - skillMoney}`,
    );
    await game.tap(`${STARS}/btn_ok`);
    await game.tap("challenge_tips_bg/btn_close");
    // The window of the stage was open all along, so it has to pick up the new stars without being
    // opened again.
    expect(litStars(game, `${STAGE}/box_guide`)).toBe(earned);
    await game.tap(`${STAGE}/btn_close`);
    expect(game.isShown(`${STAGES}/#4/btn_view`)).toBe(true);
  });

  test("that is won again without a new star shows only a box with the rewards", async () => {
    const game = await startAtStages();
    await game.tap(`${STAGES}/#2/btn_fast_challenge`);
    // The match has been decided but its report is not open yet, so the result can still be
    // changed. The stars are a set of bits, and 0b001 leaves only the first, which the club has
    // already earned on this stage.
    const battle = chapterProgress(game.standin.at()).battles.at(-1);
    if (battle) battle.stars = 0b001;
    await awaitReport(game);
    expect(game.box()?.title).toBe(TR("common_bonus_get_title"));
    expect(game.openScreens()).not.toContain("UIChallengeResultTip");
  });

  test("that is lost can be played again from the list of stages", async () => {
    const game = await startAtStages("loss");
    await follow(game, [`${NEXT.row}/img_bg`, `${STAGE}/btn_challenge`]);
    await awaitReport(game);
    await game.answer();
    await follow(game, ["challenge_tips_bg/btn_close", `${STAGE}/btn_close`]);
    expect(game.isShown(`${NEXT.row}/btn_view`)).toBe(true);
  });

  test("shows its result and stars even if the page is reloaded during the match", async () => {
    const game = await startAtStages();
    await follow(game, [`${NEXT.row}/btn_view`, `${STAGE}/btn_challenge`]);
    // The reload throws away the running match on the client. The result is on the server, and the
    // game must bring it back after the next start.
    await game.reload();
    await game.answer();
    await awaitReport(game);
    expect(litStars(game, STARS)).toBeGreaterThan(0);
  });

  test("shows the rewards that its goals still offer, and has buttons to the opponent and the lineup", async () => {
    const game = await startGame();
    // The first and third goals of this stage have been met.
    await follow(game, [
      ...chapters.UIChapter.open,
      "challenge/lst_chapter/#1/img_bg",
      `${STAGES}/#4/img_bg`,
    ]);
    // Lists for each of the three goals which of four parts are visible, so that one comparison
    // covers the marks and the rewards together.
    const shown = [0, 1, 2].map((goal) =>
      ["spt_check_icon", "box_complete", "box_1", "box_2"].filter((part) =>
        game.isShown(`${STAGE}/lst_condition/#${goal}/${part}`),
      ),
    );
    // The first goal is met and shows a tick beside the reward it still offers. The second is
    // unmet, and the third is met with nothing left to earn.
    expect(shown).toEqual([
      ["spt_check_icon", "box_2"],
      ["box_1"],
      ["spt_check_icon", "box_complete"],
    ]);
    expect(game.text(`${STAGE}/lst_condition/#2/lb_condition`)).toBe(
      "6 assists from your starting point guard",
    );
    expect(game.isShown(`${STAGE}/btn_challenge5`)).toBe(false);

    await game.tap(`${STAGE}/btn_view_opponent`);
    const positions = [0, 1, 2, 3, 4].map((place) =>
      game.text(`challenge_tips6/lst_val/#${place}/lb_pos`),
    );
    expect(positions).toEqual(["PG", "SG", "SF", "PF", "C"]);
    await follow(game, ["challenge_tips6/btn_close", `${STAGE}/btn_set_roster`]);
    expect(game.text("gameteam_bg")).toMatch(/Naval Academy/i);
  });

  test("has a text without gaps or placeholders for every possible goal", async () => {
    await startGame();
    const texts = g_game.zdb.challenge_require.rows.map(({ Id }) => conditionText(Id));
    // Makes sure that the table was really read, because the next check would also pass with an
    // empty list.
    expect(texts).toContain("100 points as a team");
    // Catches empty texts, opening braces of unfilled placeholders, double spaces and spaces at
    // the end. Comparing the offending texts with an empty list makes a failure show them.
    expect(texts.filter((text) => /^$|\{| {2}| $/.test(text))).toEqual([]);
  });
});

describe("the energy for challenges", () => {
  test("is spent on sweeps (wins without a match), and can be bought for gold once it has run out", async () => {
    const game = await startGame();
    await follow(game, [...chapters.UIChapter.open, "challenge/lst_chapter/#0/img_bg"]);
    await game.tap(`${STAGES}/#0/btn_fast_challenge`);
    await game.answer();
    await game.tap(`${STAGES}/#0/img_bg`);
    await game.tap(`${STAGE}/btn_challenge5`);
    await game.answer();
    await game.wait(seconds(1));
    expect(game.text(`${STAGE}/lb_ap_num`)).toBe("3/30");

    const { gold, diamond } = g_game.mgr_currency;
    // Three points are too few for another sweep. The count stays at the two sweeps already sent,
    // and the game offers the shop instead.
    await game.tap(`${STAGE}/btn_challenge5`);
    expect(game.timesSent(Command.ChapterSweep)).toBe(2);
    await game.tap("nogold_tips/btn_ok");
    expect(game.text(`${SHOP}/spt_off`)).toBe("40% OFF");
    await game.tap(`${SHOP}/btn_ok`);
    await game.answer();
    await game.tap(`${SHOP}/btn_close`);
    // One purchase adds ten points to the three that were left. It is paid for in gold alone.
    expect(game.text(`${STAGE}/lb_ap_num`)).toBe("13/30");
    expect(g_game.mgr_currency).toMatchObject({ gold: gold - 6000, diamond });
  });

  // Without membership the game itself refuses the fifth purchase, so four requests are sent. A
  // member's eighth does reach the server and is refused there, which makes eight requests for
  // seven purchases.
  test.each([
    [false, 4, "Supporter_not_buy", 4],
    [true, 7, "ap_exchange_fail_tip1", 8],
  ])(
    "can be bought only up to a daily limit (club with membership: %s)",
    async (supporter, limit, refusal, requests) => {
      const game = await startGame({ supporter });
      const before = energyOf(game.standin.at()).points;
      await follow(game, chapters.UIPhysicalExchange.open);
      for (let bought = 0; bought < limit; bought++) {
        // The discount applies to the first two purchases and again from the fifth on, which only
        // members reach.
        expect(game.isShown(`${SHOP}/spt_off`)).toBe(bought < 2 || bought >= 4);
        await game.tap(`${SHOP}/btn_ok`);
        await game.answer();
      }
      // The first four purchases add 40 points in both cases. A member's three further ones add
      // another 45, which makes 85.
      expect(g_game.mgr_chapter.GetCurAp()).toBe(before + (supporter ? 85 : 40));
      await game.tap(`${SHOP}/btn_ok`);
      expect(game.box()?.content).toBe(TR(refusal));
      expect(game.timesSent(Command.PhysicalExchange)).toBe(requests);
      await game.answer();
      expect(game.text(`${SHOP}/lb_time_val`)).toContain(`0/${limit}`);

      await game.tap(`${SHOP}/btn_close`);
      // The limit counts per day, so a day later the full number is available again.
      await game.skip(days(1));
      await game.tap("challenge/btn_buy_physical");
      expect(game.text(`${SHOP}/lb_time_val`)).toContain(`${limit}/${limit}`);
    },
  );
});

describe("materials for medals", () => {
  test("a tap on a material that a medal lacks leads to a stage that awards it", async () => {
    const game = await startGame();
    // Leaves out the captain, whose attributes decide which material his medal needs. The other
    // players are strong enough to win the stage without him.
    for (const player of game.standin.at().club.players.slice(1)) player.attributes.fill(25_000);
    materials(game.standin.at())[LACKING] = 0;
    // The game has already loaded the old amounts, and only a new start fetches the changed ones.
    await game.reload();
    await follow(game, playerWindow(0, EPlayerTab.Medals).open);
    await game.tap("basketballer_tap02/list_pow/#0/btn_medal");
    await game.tap("medal_tips02/box_item0");
    expect(game.text(`${ITEM}/lb_item_num`)).toBe("You have 0");

    await game.tap(`${ITEM}/list_get/#0/btn_go`);
    await game.tap(`${STAGE}/btn_challenge`);
    await awaitReport(game);
    // Closing the result and the match leads back to the windows beneath, which must show the new
    // amount without being opened again: 0 before the stage, 2 after it, of the 3 that the medal
    // needs.
    await follow(game, [`${STARS}/btn_ok`, "challenge_tips_bg/btn_close"]);
    await game.tap(`${STAGE}/btn_close`);
    expect(game.text(`${ITEM}/lb_item_num`)).toBe("You have 2");
    await game.tap(`${ITEM}/btn_close`);
    expect(game.text("medal_tips02/box_item0")).toBe("2/3");
  });

  test("a material's window lists only stages that award it, and marks those that are locked", async () => {
    const game = await startGame();
    for (const { id } of MATERIALS) {
      const sources = g_game.mgr_chapter.GetTopThreeIncomeExpMedalChallengeByTid(id);
      // Guards the next check, which an empty list would pass.
      expect(sources.length).toBeGreaterThan(0);
      // Removing duplicates and stages that do not award the material must change nothing, so one
      // comparison proves both that the stages are distinct and that each of them pays.
      expect([...new Set(sources)].filter((stage) => stage.GetAwardTidNumber(id) > 0)).toEqual(
        sources,
      );
    }
    await follow(game, [...chapters.UIChallengeItem.open, "medal_bag/lst_item/#1/box_item4"]);
    expect(game.text(`${ITEM}/lb_item_name`)).toBe(TR("item_name20"));
    expect(game.text(`${ITEM}/list_get`)).toBe("World Stage-Andes United Locked");
  });
});

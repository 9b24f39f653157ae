/*
 * Tests the finance window tab by tab: the ledger, the arena and the business activities. The
 * helpers at the top open a tab, confirm a question and send players to an offer. The tests then
 * compare three views of the same fact: the text on the screen, the data in the game's managers
 * and the state of the simulated server. Where a test changes the server directly, the game learns
 * of it only through a later request, a reload or the passing of time, so the order of those steps
 * matters.
 */
import { describe, expect, it } from "vitest";
import { List } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { openOwnPlayer } from "../../src/qz/common/links";
import { confirmWageCap } from "../../src/qz/data/finance/wageWarning";
import {
  EMatchType,
  EEarningAndExpend as Entry,
  EQuest,
  FinancialTab,
} from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { ConvertUnit } from "../../src/utils/numbers";
import { businessOf } from "../../standin/handlers/business";
import { arenaOf } from "../../standin/world/identity";
import { bookGold } from "../../standin/world/ledger";
import { matchesOf } from "../../standin/world/matches";
import {
  days,
  type GameOptions,
  g_game,
  hours,
  minutes,
  seconds,
  startGame,
  type TestGame,
  TR,
} from "../harness";
import { changeReplies } from "../support/changeReplies";
import { HEADER } from "../support/playerWindow";
import { required } from "../support/required";

const LEDGER = "finances_tap01";
const OFFERS = "finances_tap02";
const ARENA = "finances_tap03";
const PARTY = "finances_tap02_selectplayer";
const STYLE = "finances_tap03_stadiumcustomize";
const RESULT = "playertraining_result";
const RENAME = "teamoverview_tap01_rename";
const REFUSED = "network error";

/**
 * Opens the window from the home screen only if it isn't open yet, so it can also be used to
 * change tabs. The tab's number is also the number of its button.
 */
async function openTab(game: TestGame, tab: FinancialTab): Promise<void> {
  if (!game.isShown("finances/tab_fun")) await game.tap("gamescene_main2/btn_economy");
  await game.tap(`finances/tab_fun/item${tab}`);
}

async function startAt(tab: FinancialTab, options: GameOptions = {}): Promise<TestGame> {
  // English is the default because several checks look for English words, but the given options
  // can replace it.
  const game = await startGame({ language: "EN", ...options });
  await openTab(game, tab);
  return game;
}

/**
 * Taps and then gives the default answer to the question that the tap brings up.
 */
async function confirm(game: TestGame, path: string): Promise<void> {
  await game.tap(path);
  await game.answer();
}

/**
 * Sends the best players to the last offer. Offers under way come first, so the last one is free if
 * any is.
 */
async function dispatch(game: TestGame): Promise<void> {
  await game.tap(`${OFFERS}/list/#3/btn_deal`);
  // The party window comes with players already selected, so it can be confirmed at once. The
  // answers go to the question and to the message after it, and then the training result is
  // closed.
  await confirm(game, `${PARTY}/btn_ok`);
  await game.answer();
  await game.tap(`${RESULT}/btn_ok`);
}

/**
 * These are functions and not constants, so that each call reads the state at that moment, even
 * after a reload.
 */
const business = () => g_game.mgr_finance.business_activity;
const freePlayers = () => business().GetCanBusinessActivityPlayerList().length;
const booked = (type: Entry) => g_game.mgr_finance.GetMoneyNumberByType(type, false);

describe("the ledger", () => {
  it("agrees with the club's gold as the days pass, and is reloaded when the day changes", async () => {
    const game = await startAt(FinancialTab.Overview);
    // The gold that the ledger starts from: the balance without the net income. If a booking were
    // missing or counted twice, this figure would change.
    const opening = () => g_game.mgr_currency.gold - g_game.mgr_finance.GetNetIncome();
    const before = {
      opening: opening(),
      wages: booked(Entry.PlayerSalary),
      tickets: booked(Entry.TicketSell),
    };

    await game.skip(days(5));
    // Wages are booked once a day, so five days must add five times the squad's wages.
    expect(booked(Entry.PlayerSalary)).toBe(before.wages + 5 * g_game.mgr_finance.team_salary);
    expect(booked(Entry.TicketSell)).toBeGreaterThan(before.tickets);
    expect(opening()).toBe(before.opening);
    expect(game.text(`${LEDGER}/number_remaining`)).toBe(ConvertUnit(game.standin.at().club.gold));
    // Compared with the wages of a single day, to prove that the column for today was started
    // afresh and doesn't hold the sum of the five days.
    expect(game.text(`${LEDGER}/expend_box/list_box/#0/today`)).toBe(
      ConvertUnit(g_game.mgr_finance.team_salary),
    );
  });

  it("includes an expense that was booked while another window covered the ledger", async () => {
    const game = await startAt(FinancialTab.Overview);
    const spent = () => game.text(`${LEDGER}/expend_box/number_today`);
    const before = spent();
    // The player's window covers the ledger, so the expense is booked while the ledger is out of
    // sight.
    openOwnPlayer(g_game.mgr_roster.GetAllPlayerList()[0]);
    // Booked on the server alone. The ledger can show it only if it asks for new data after it is
    // uncovered.
    bookGold(game.standin.at(), Entry.TransferExpend, -50_000);
    await game.skip(minutes(2));
    await game.tap(`${HEADER}/btn_close`);
    await game.wait(seconds(2));
    expect(spent()).not.toBe(before);
  });

  it("explains the luxury tax with the amount that the club really pays", async () => {
    const game = await startAt(FinancialTab.Overview, { luxuryTax: true });
    const paidToday = game.text(`${LEDGER}/expend_box/list_box/#4/today`);
    // Without this check, a ledger that showed no tax and a tip that named none would agree as
    // well.
    expect(paidToday).not.toBe("0");
    await game.tap(`${LEDGER}/btn_tax`);
    expect(game.text("challenge_tips4_tips/rlb_text")).toContain(
      `(a minimum applies): ${paidToday}`,
    );
  });

  it("warns a club in the lower leagues before it signs a player whose wage would cost luxury tax", async () => {
    const game = await startGame({ club: "new", noGuides: true });
    // What the wages can still rise by before the tax begins.
    const room = g_game.mgr_finance.GetLuxuryRateStart() - g_game.mgr_finance.team_salary;
    const signed: number[] = [];
    // One wage fills the room exactly and one goes a single unit over. With a limit of 100 and
    // wages of 90, a wage of 10 is signed at once, while 11 brings up the question.
    for (const salary of [room, room + 1]) confirmWageCap("1", salary, () => signed.push(salary));
    await game.settle();
    expect([signed, game.box()?.content]).toEqual([[room], TR("transfer_wage_cap")]);
    // Accepts the question, which signs the second player after all.
    await game.answer();

    // The squad's wages have risen since the ledger was read.
    game.standin.at().club.players[0].salary += room;
    // Only the roster is requested again, not the ledger, so the warning must reckon with the
    // wages of the current squad.
    g_game.mgr_roster.SendSynGetRoster();
    await game.settle();
    // The wages are now exactly at the limit. A wage of 0 passes, and 1 brings up the question,
    // which is cancelled and so signs nobody.
    for (const salary of [0, 1]) confirmWageCap("1", salary, () => signed.push(salary));
    await game.settle();
    await game.answer("cancel");
    g_game.mgr_role_info.leagueLevel = 5;
    // In this league the warning doesn't apply, so the callback runs at once although the wage
    // goes over the limit.
    confirmWageCap("1", 2, () => signed.push(2));
    expect(signed).toEqual([room, room + 1, 0, 2]);
  });

  it("doesn't open for a club that has not unlocked it, nor if the server refuses its data", async () => {
    const novice = await startGame({ club: "new", noGuides: true });
    g_game.message.Send(EGameEvent.TeamFinanceOpen);
    await novice.settle();
    expect(novice.box()).toBeDefined();
    // The refusal has to come before the request, so the server is not asked at all.
    expect(novice.timesSent(Command.GetFinancial)).toBe(0);

    const game = await startGame({ allowErrors: [REFUSED] });
    // Lets one of the window's requests fail. The window must then stay closed instead of opening
    // with part of its data.
    game.standin.faults.add(Command.GetMatchTicketSellInfo, { code: -1 });
    await confirm(game, "gamescene_main2/btn_economy");
    expect(game.openScreens()).not.toContain("UIFinance");
  });
});

describe("the arena", () => {
  it("can be upgraded at the price shown, also faster for diamonds, and then has as many seats as announced", async () => {
    const game = await startAt(FinancialTab.Stadium);
    const { stadium } = g_game.mgr_finance;
    // Copies the values before the upgrade, because the stadium object is updated in place and
    // would show the new ones later.
    const { level, up_level_cost: cost, next_number_of_set: seats, up_level_time: time } = stadium;
    const { gold, diamond } = g_game.mgr_currency;

    await confirm(game, `${ARENA}/btn_up_level`);
    // The upgrade has only begun: the gold is gone and booked, but the level rises at the end.
    expect(stadium.level).toBe(level);
    expect(g_game.mgr_currency.gold).toBe(gold - cost);
    expect(booked(Entry.ArenaBuild)).toBe(cost);
    // Leaves two hours and one minute of the upgrade, for which the button must show a price of 30
    // diamonds.
    await game.skip(seconds(time) - hours(2) - seconds(60));
    expect(game.text(`${ARENA}/up_level_at_once_cost`)).toBe("30");

    await confirm(game, `${ARENA}/btn_up_level_at_once`);
    expect(game.text(`${ARENA}/total_capacity`)).toContain(`${seats} seats`);
    expect(g_game.mgr_team_finance.Stadium.level).toBe(level);
    // Checks the same facts twice, first in the running game and then after a reload, when they
    // come from the server.
    for (const reload of [false, true]) {
      if (reload) await game.reload();
      expect(g_game.mgr_finance.stadium.level).toBe(level + 1);
      expect(g_game.mgr_currency.diamond).toBe(diamond - 30);
      // The diamonds must not appear in the ledger, which counts the gold spent on the arena.
      expect(booked(Entry.ArenaBuild)).toBe(cost);
    }
    await openTab(game, FinancialTab.Stadium);
    // The first match in the ticket list must not be given the new number of seats.
    expect(game.text(`${ARENA}/match_tickets_list/#0/number`)).not.toContain(`/${seats}`);
  });

  it("cannot be upgraded again during an upgrade, even if a mission's guide highlights the button", async () => {
    const game = await startAt(FinancialTab.Stadium);
    await confirm(game, `${ARENA}/btn_up_level`);
    await game.tap("finances/btn_close");
    g_game.message.Send(EGameEvent.GuidTaskStart, EQuest.ArenaUpgrade);
    await game.settle();
    // The guide shows its own lit copies of the three buttons, so the taps go to these and not to
    // the buttons under them.
    for (const lit of ["btn_economy", "item2", "btn_up_level"])
      await game.tap(`guide_eff_ui/${lit}`);
    await game.answer();
    expect(game.box()?.content).toBe(TR("Finances_upgrading"));
    // The one request is from the first upgrade. The second attempt ends in a message.
    expect(game.timesSent(Command.ArenaUpgrade)).toBe(1);
  });

  it("asks again with the new price if an upgrade finishes while the user is asked about the next", async () => {
    const game = await startGame();
    // Enough gold for two upgrades, so that the second isn't refused for lack of money. It is set
    // before the tab loads its data.
    game.standin.at().club.gold = 9e6;
    await openTab(game, FinancialTab.Stadium);
    const { stadium } = g_game.mgr_finance;
    await confirm(game, `${ARENA}/btn_up_level`);
    // Stops ten seconds before the end, asks for the next upgrade and lets a minute pass with the
    // question open.
    await game.skipTo(stadium.upgrade_finish_time - 10);
    await game.tap(`${ARENA}/btn_up_level`);
    await game.skip(minutes(1));
    // This answers a question whose price is out of date. It must not start an upgrade, but bring
    // up a new question with the cost of the level after.
    await game.answer();
    expect(game.timesSent(Command.ArenaUpgrade)).toBe(1);
    expect(game.box()?.content).toContain(g_game.tools.FormatNumber(stadium.up_level_cost));
  });

  // Each case lacks just one thing: the first has no gold, while the second has plenty of gold but
  // needs a higher league for its arena level.
  it.each([
    ["enough gold", { level: 8, gold: 0 }, "nogold_tips"],
    ["a place in a high enough league", { level: 10, gold: 9e6 }, "messagebox_ok"],
  ])("cannot be upgraded without %s", async (_, { level, gold }, refusal) => {
    const game = await startGame();
    arenaOf(game.standin.at()).level = level;
    game.standin.at().club.gold = gold;
    await openTab(game, FinancialTab.Stadium);
    await confirm(game, `${ARENA}/btn_up_level`);
    // The refusal is recognised by the name of the window that appears, looked up in the
    // description of the screen.
    expect(game.describe()).toContain(refusal);
    expect(game.timesSent(Command.ArenaUpgrade)).toBe(0);
  });

  it("shows its new name after a change, also in the club's cached overview", async () => {
    const game = await startAt(FinancialTab.Stadium);
    const { role_id } = g_game.mgr_role_info;
    // Loads the club's overview into the cache under the old name. Without it there would be no
    // cached entry that could stay out of date.
    g_game.mgr_team_info.SendGetTeamInfo([role_id], () => {});
    await game.tap(`${ARENA}/btn_change_stadium_name`);
    await game.type(`${RENAME}/elb_name`, "Falconry");
    await game.tap(`${RENAME}/btn_ok`);
    // Answers whatever questions and messages come up, without relying on their number.
    while (game.box()) await game.answer();
    expect(game.text(`${ARENA}/stadium_name`)).toBe("Falconry");
    expect(g_game.mgr_team_info.GetTeamInfoById(role_id)?.stadium).toBe("Falconry");
  });

  it("can be restyled by a club with membership, and has that style in the next home match", async () => {
    const game = await startAt(FinancialTab.Stadium, { supporter: true });
    await game.tap(`${ARENA}/btn_change_stadium_style`);
    await game.tap(`${STYLE}/pattern_list/#7`);
    await game.tap(`${STYLE}/tab_fun/item1`);
    await game.tap(`${STYLE}/color_list1/#15`);
    await game.tap(`${STYLE}/color_list2/#14`);
    // Describes a court by the picture of its floor and the tints of two areas. The preview and
    // the match name their floor differently, so that name is passed in.
    const look = (box: string, floor: string) => [
      game.control(`${box}/${floor}`).skin,
      ...[11, 21].map((area) => game.control(`${box}/pattern_color${area}`).tint),
    ];
    const preview = look(`${STYLE}/pattern_box`, "pattern");
    await confirm(game, `${STYLE}/btn_ok`);
    // The operator turns the number into a signed one of 32 bits, the form in which the server
    // holds it: 0xfe080001 becomes -33030143.
    expect(game.standin.at().club.court).toBe(0xfe080001 | 0);
    expect(game.isShown(`${ARENA}/btn_up_level`)).toBe(true);

    const { world, club, now } = game.standin.at();
    // Only a home match of the league will do, since the test is about the club's own court. It
    // must also lie ahead, so that it is played after the change.
    const next = required(
      matchesOf(world, club.id).find(
        (it) => it.start > now && it.homeId === club.id && it.type === EMatchType.LEAGUE,
      ),
    );
    // Goes one minute past the start, so that the match is live and can be watched.
    await game.skip(seconds(next.start - now + 60));
    await game.reload();
    await game.tap("gamescene_main1/btn_next_match_live");
    await game.until(() => game.isShown("game_match/box_bg"));
    expect(look("game_match/box_bg", "img_bg")).toEqual(preview);
  });

  it("lets a non-member try a court style, but not keep it", async () => {
    const game = await startAt(FinancialTab.Stadium);
    await game.tap(`${ARENA}/btn_change_stadium_style`);
    await game.tap(`${STYLE}/pattern_list/#0`);
    await game.tap(`${STYLE}/btn_ok`);
    expect(game.box()?.content).toBe(TR("Supporter_not_buy"));
    expect(game.timesSent(Command.SupporterSettings)).toBe(0);
  });
});

describe("business activities", () => {
  it("remove a player from the selection if he is dismissed before they start", async () => {
    const game = await startAt(FinancialTab.BusinessActivity);
    await game.tap(`${OFFERS}/list/#0/btn_deal`);
    const name = game.text(`${PARTY}/lst_player/#0/lb_name`);
    // A tap on the name opens the player's own window, which is closed again further down. He was
    // selected before, as the party window comes with a selection.
    await game.tap(`${PARTY}/lst_player/#0/lb_name`);
    const squad = g_game.mgr_roster.GetAllPlayerList();
    const { playerId } = required(squad.find((it) => it.playerName === name));
    // Dismisses him by a direct request while the party window is open below, so that window has
    // to notice the change by itself.
    g_game.mgr_market.SendDismissalPlayer(playerId, false);
    await game.settle();
    await game.answer();
    await game.tap(`${HEADER}/btn_close`);
    expect(game.texts(`${PARTY}/lst_player`)).not.toContain(name);
    // The selection is now one player short, so the button must be grey.
    expect(game.control(`${PARTY}/btn_ok`).gray).toBe(true);
  });

  it("pay the amount that was shown, train the players who take part, and release them at the end", async () => {
    const game = await startAt(FinancialTab.BusinessActivity);
    const offer = business().GetCurShowBusinessActivityList()[0];
    const squad = freePlayers();
    const { gold } = g_game.mgr_currency;
    // The list is ordered for the attribute that the offer trains, so index 6 is the player in row
    // #6 of the window, who is tapped below.
    const substitute = business().GetCanBusinessActivityPlayerList(offer.key_attibute_id)[6];
    // Looks the player up on each call, so that the value after the activity isn't read from an
    // old object.
    const skill = () =>
      required(g_game.mgr_roster.FindPlayerData(substitute.playerId)).GetSingleAttribute(
        offer.key_attibute_id,
        true,
      );
    const skillBefore = skill();

    await game.tap(`${OFFERS}/list/#0/btn_deal`);
    // Takes the first player out of the selection. With one too few, the next tap on the button
    // must not even ask.
    await game.tap(`${PARTY}/lst_player/#0/lb_gold`);
    await game.tap(`${PARTY}/btn_ok`);
    expect(game.box()).toBeUndefined();
    await game.tap(`${PARTY}/lst_player/#6/lb_gold`);
    // Row #6 has filled the free place, so row #7 must stay unselected.
    await game.tap(`${PARTY}/lst_player/#7/lb_gold`);
    expect(game.isShown(`${PARTY}/lst_player/#7/img_select`)).toBe(false);
    const preview = game.text(`${PARTY}/earn_money`);

    await confirm(game, `${PARTY}/btn_ok`);
    expect(game.box()?.content).toContain(preview);
    // The gold really gained, put in the same short form as the preview, must give the same text.
    expect(ConvertUnit(g_game.mgr_currency.gold - gold)).toBe(preview);
    await game.wait(seconds(2));
    expect(booked(Entry.BusinessActivities)).toBe(g_game.mgr_currency.gold - gold);
    expect(freePlayers()).toBe(squad - offer.need_player_number);
    expect(skill()).toBe(skillBefore + 1);
    await game.answer();
    // Compares only the second word of the name, so the result may shorten the rest.
    expect(game.texts(RESULT).join()).toContain(substitute.playerName.split(" ")[1]);
    await game.tap(`${RESULT}/btn_ok`);

    // By now the activity is over, and all players of the squad must be free again.
    await game.skip(hours(8));
    expect(freePlayers()).toBe(squad);
    expect(business().HasPlayingBusinessActivity()).toBe(false);
  });

  it("that run at the same time each end at their own time, even while the window is closed", async () => {
    const game = await startAt(FinancialTab.BusinessActivity);
    await dispatch(game);
    await dispatch(game);
    await game.tap("finances/btn_close");
    const running = () =>
      business()
        .GetCurShowBusinessActivityList()
        .filter((it) => it.is_playing);
    // The two end times are read once, before the loop, and sorted with the earlier first. The
    // list that the checks read gets shorter as the activities end.
    for (const [index, end] of running()
      .map((it) => it.endTime)
      .sort()
      .entries()) {
      await game.skipTo(end + 15);
      // After the first end one activity is left, after the second none: 1 - 0 and 1 - 1.
      expect(running()).toHaveLength(1 - index);
    }
  });

  it("offer a player again as soon as he is back, even if his activity still goes on", async () => {
    const game = await startAt(FinancialTab.BusinessActivity);
    const players = freePlayers();
    // Changes the server's reply so that the players are back in 120 seconds, while the activity
    // itself keeps its longer time.
    changeReplies(game, Command.DispatchedPlayer, ({ BusinessActivities }) => {
      const back = String(g_game.GetServerTime() + 120);
      for (const away of BusinessActivities.SendPlayerInfoArray) away.EndTime = back;
    });
    await dispatch(game);
    await game.tap(`${OFFERS}/list/#3/btn_deal`);
    const listed = () => game.control(`${PARTY}/lst_player`, List).array.length;
    expect(listed()).toBeLessThan(players);
    await game.wait(minutes(3));
    // Three minutes are past the players' return but not past the activity's end, so the full list
    // and a running activity must go together.
    expect([listed(), business().HasPlayingBusinessActivity()]).toEqual([players, true]);
  });

  it("announce a new business level, except after the first activity of a new club", async () => {
    const game = await startAt(FinancialTab.BusinessActivity);
    // With 99 activities finished, the next one is the hundredth and brings the new level.
    businessOf(game.standin.at()).finished = 99;
    await game.tap(`${OFFERS}/list/#0/btn_deal`);
    await confirm(game, `${PARTY}/btn_ok`);
    // Closes the message about the payment, behind which the one about the level must come.
    await game.answer();
    expect(game.box()?.content).toBe(TR("commercial_upgrade1", 15));

    const novice = await startGame({ club: "new", noGuides: true });
    // A new club has only the guide's offer, so a refresh can't bring another.
    business().SendRefreshBusinessActivityItems();
    await novice.settle();
    expect(business().is_can_novice_guide).toBe(true);
    const [{ activityId }] = business().GetCurShowBusinessActivityList();
    // Sends the player by a direct request, without the window. One player is enough for this
    // offer.
    business().SendDispatchedPlayer(activityId, [novice.standin.at().club.players[0].id]);
    await novice.settle();
    await novice.answer();
    // The level has risen to 2, yet no message is left after the one that was answered.
    expect([novice.box(), business().curLevel]).toEqual([undefined, 2]);
  });

  it("can be replaced by other offers as often as the arena allows, and without a confirmation if the user wishes", async () => {
    const game = await startAt(FinancialTab.BusinessActivity);
    await game.tap(`${OFFERS}/btn_refresh`);
    await game.answer("third");
    expect(game.text(`${OFFERS}/btn_refresh`)).toBe("New offers 2/2");
    // Taps once more than the two refreshes allowed. Two requests are sent in the whole test, and
    // the last tap gets the message instead.
    for (let tap = 0; tap < 3; tap++) await game.tap(`${OFFERS}/btn_refresh`);
    expect(game.timesSent(Command.RefreshBusinessActivitiesInfo)).toBe(2);
    expect(game.box()?.content).toContain("no refreshes left");

    // Copies the list, so that the offers from before a refresh can still be compared if the game
    // changes its list in place.
    const offers = () => [...business().GetCurShowBusinessActivityList()];
    for (let draw = 0; draw < 9; draw++) {
      const before = offers();
      // Sets the used refreshes back on the server, or the limit would stop the draws after the
      // second.
      businessOf(game.standin.at()).refreshes = 0;
      business().SendRefreshBusinessActivityItems();
      await game.settle();
      // Finds the new offers that share the given value with an offer from before: one may have
      // the same name, but none the same id.
      const returned = (key: "activityId" | "activityName") =>
        offers().filter((offer) => before.some((it) => it[key] === offer[key]));
      // There are only three other kinds for four places, so one returns, but at another level.
      expect([returned("activityName").length, returned("activityId")]).toEqual([1, []]);
    }
  });
});

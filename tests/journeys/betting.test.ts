/*
 * Follows bets from the picks to the prizes: a test opens the betting window, picks a side for
 * each match, stakes gold in a second dialog and, after skipping days, collects the winnings from
 * the mail. `start`, `pick`, `stake` and `collect` do these steps and build on each other in that
 * order. What the client holds is read through `data`, and what the server holds through
 * `todaysRound`, whose objects some tests change to bring about a result. The later tests let
 * deadlines, day changes and refused requests fall between the steps.
 */
import { expect, it } from "vitest";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { openOwnPlayer } from "../../src/qz/common/links";
import { EBetDayType, ENewsType, EBetMatchSelectTeam as Pick } from "../../src/qz/QGameEnum";
import { ConvertUnit } from "../../src/utils/numbers";
import { poolOf, rounds } from "../../standin/betting/rounds";
import { knownMatch } from "../../standin/world/lookups";
import { clubOf } from "../../standin/world/state";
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
import entries from "../support/entries/betting";
import mailEntries from "../support/entries/mail";
import { expectBox } from "../support/expectBox";
import { turnTo } from "../support/mailWindow";
import { HEADER } from "../support/playerWindow";
import { recordEvents } from "../support/recordEvents";
import { required } from "../support/required";
import { follow } from "../support/screenEntry";

const BET = "activity_bet";
const STAKE = "activity_bet_chipin";
const RANKS = "activity_betrank";

const data = () => g_game.mgr_activity_bet.bet_data;
/** Closing the betting screen leaves the user in the hub. */
const open = (game: TestGame) =>
  follow(game, entries.UIActivityBet.open.slice(game.isShown("activity") ? 1 : 0));
const shownPicks = () => data().arr_bet_match.map((match) => match.select);
const isDisabled = (game: TestGame, path: string) => game.control(path).disabled;

async function start(options: GameOptions = {}): Promise<TestGame> {
  const game = await startGame({ language: "EN", ...options });
  await open(game);
  return game;
}

function todaysRound(game: TestGame) {
  const at = game.standin.at();
  const round = rounds(at)[rounds(at).length - 1];
  return { at, round, matches: round.matchIds.map((id) => knownMatch(at, id)) };
}

async function pick(game: TestGame, picks: readonly Pick[]): Promise<void> {
  // Sides go to rows in the order shown, and rows beyond the end of the list stay as they are.
  // Anything other than `Home` taps the visitors' side.
  for (const [row, side] of picks.entries()) {
    await game.tap(`${BET}/plst_match/#${row}/box_${side === Pick.Home ? "home" : "away"}_bid`);
  }
}

/**
 * Takes the number of matches from the client's data, so the betting window must have loaded them
 * before.
 */
const allHome = () => shownPicks().map(() => Pick.Home);

/** Stakes the least that the dialog offers, and `more` units on top. */
async function stake(game: TestGame, more: number): Promise<void> {
  await game.tap(`${BET}/btn_bid`);
  for (let unit = 0; unit < more; unit++) await game.tap(`${STAKE}/btn_add`);
  await game.tap(`${STAKE}/btn_ok`);
  // Two boxes come one after the other, the question whether to bet and then the outcome, and both
  // have to be dismissed.
  await game.answer();
  await game.answer();
}

async function collect(game: TestGame, kind: ENewsType, id?: string): Promise<void> {
  await follow(game, mailEntries.UIMailMain.open);
  await game.tap(`${await turnTo(game, kind, id)}/btn_fun`);
  while (game.box()) await game.answer();
  await follow(game, mailEntries.UIMailMain.close);
}

it("a club can compare two teams, bet on a round, collect its winnings and find itself in the betting ranking", async () => {
  // A first run of the same world tells who is going to win.
  const preview = await start();
  const { matches } = todaysRound(preview);
  await preview.tap(`${BET}/btn_close`);
  await preview.skip(days(2));
  preview.standin.at();
  const winners = matches.map(({ played }) =>
    played && played.result[0].score > played.result[1].score ? Pick.Home : Pick.Away,
  );

  const game = await start();
  const { at, round } = todaysRound(game);
  await game.tap(`${BET}/plst_match/#0/lb_home_name`);
  const arenas = [1, 2].map((side) =>
    game.text(`activity_betoverview_tap01/box_player${side}/lb_gymnasium`),
  );
  // The comparison shows the visitors in the first box and the home team in the second, hence the
  // swapped ids.
  expect(arenas).toEqual(
    [matches[0].awayId, matches[0].homeId].map((id) => clubOf(at.world, id).arenaName),
  );
  await game.tap("activity_betoverview/btn_close");

  const { gold } = g_game.mgr_currency;
  const opened = game.timesSent(Command.OpenBet);
  // With the last match left open, the button must stay disabled. Picking the same sides again
  // afterwards keeps them, so the whole list can be tapped once more.
  await pick(game, winners.slice(0, -1));
  expect(isDisabled(game, `${BET}/btn_bid`)).toBe(true);
  await pick(game, winners);
  expect(game.text(`${BET}/btn_bid`)).toBe(TR("gaming_tip6"));
  await stake(game, 2);
  expect(game.text(`${BET}/btn_bid`)).toBe(TR("gaming_tip7"));
  await game.tap(`${BET}/btn_bid`);
  expect(game.text(`${STAKE}/lb_bided_gold`)).toBe("3K");
  expect(isDisabled(game, `${STAKE}/btn_ok`)).toBe(true);
  await game.tap(`${STAKE}/btn_close`);
  // The dialog now begins at the 3K already staked, so two more units make 5K. The club has paid
  // 5000 in all, and not 3000 plus 5000.
  await stake(game, 2);
  expect([game.text(`${BET}/lb_bid_gold`), g_game.mgr_currency.gold]).toEqual(["5K", gold - 5000]);
  expect(game.text(`${BET}/lb_gold`)).toBe(ConvertUnit(poolOf(round)));
  // The count was taken before the picks, so both bets must have updated the window without asking
  // for the matches again.
  expect(game.timesSent(Command.OpenBet)).toBe(opened);
  await game.tap(`${BET}/btn_close`);

  await game.skip(days(2));
  await game.reload();
  const before = g_game.mgr_currency.gold;
  await collect(game, ENewsType.Bet_Reward);
  const winnings = g_game.mgr_currency.gold - before;
  expect(winnings).toBeGreaterThan(5000);

  await open(game);
  await game.tap(`${BET}/btn_bid_rank`);
  await game.tap(`${RANKS}/tab_fun/item1`);
  // All picks came from the preview's results, which is why the rate is 100.0%. The club's own box
  // must repeat its row in the list.
  const row = ["1", at.club.name, ConvertUnit(winnings), "100.0%"];
  expect([game.texts(`${RANKS}/lst_rank/#0`), game.texts(`${RANKS}/box_mine`)]).toEqual([row, row]);
  await game.tap(`${RANKS}/btn_show`);
  expect(game.text("activity_betreward/rlb_no")).toContain("300");
  await game.tap("activity_betreward/btn_close");

  await game.tap(`${RANKS}/tab_fun/item2`);
  expect(game.text(`${RANKS}/box_mine/lb_rate`)).toBe("5");
  await game.tap(`${RANKS}/btn_show`);
  await game.tap(`${RANKS}/lst_old/#0/btn`);
  expect(game.text(`${RANKS}/btn_show`)).toBe("Round 1");
  expect(game.text(`${RANKS}/box_mine/lb_rank`)).toBe("-");
});

it("the betting window counts down to the deadline even while the server takes no bets yet", async () => {
  const game = await startGame();
  changeReplies(game, Command.OpenBet, (reply) => {
    reply.IsBetTime = 0;
  });
  await open(game);
  expect(game.text(`${BET}/lb_next`)).toContain(TR("gaming_tip4"));
  await pick(game, [Pick.Home]);
  expect(shownPicks()).not.toContain(Pick.Home);
});

it("the betting window doesn't say that there is nothing to bet on while the matches are loading", async () => {
  const game = await startGame();
  const [activities, betting] = entries.UIActivityBet.open;
  await follow(game, [activities]);
  game.standin.faults.add(Command.OpenBet, "late");
  // The hub is already open, so only the betting window's request is late. Without `settle: false`
  // the tap could wait until the loading is over, and there would be nothing left to see.
  await game.tap(String(betting), { settle: false });
  await game.until(() => game.isShown(BET));
  expect(game.isShown(`${BET}/lb_bid_end`)).toBe(false);
  await game.until(() => game.isShown(`${BET}/plst_match`));
});

it("betting is closed during a club's first week, and before the season begins", async () => {
  const novice = await start({ club: "new", noGuides: true });
  expect(novice.box()?.content).toBe(TR("activity_gaming_tip1"));
  const game = await startGame();
  // Moves the start of the season a minute ahead in the client alone. The count of 0 below shows
  // that the client turns the user away without asking the server.
  g_game.mgr_role_info.curSessionStartTime = g_game.GetServerTime() + 60;
  await open(game);
  expect(game.box()?.content).toBe(TR("activity_gaming_tip2"));
  expect(game.timesSent(Command.OpenBet)).toBe(0);
});

it("the betting window lists matches by time, but sends the picks in the order that the server expects", async () => {
  const game = await startGame();
  const { round, matches, at } = todaysRound(game);
  // Ten minutes later, the first match moves to the end of the displayed list but keeps its place
  // in the round. With four matches, the user would pick home, home, home, away, and the server
  // must receive away, home, home, home.
  matches[0].start += 600;
  await open(game);
  await pick(game, [...allHome().slice(1), Pick.Away]);
  await stake(game, 0);
  expect(round.bets.find((bet) => bet.clubId === at.club.id)?.picks).toEqual([
    Pick.Away,
    ...allHome().slice(1),
  ]);
});

it("the betting window dims finished matches with a wrong pick, and opens their reports", async () => {
  const game = await start();
  await pick(game, allHome());
  await stake(game, 0);
  await game.tap(`${BET}/btn_close`);
  await game.skip(hours(34));
  const results = todaysRound(game).matches.map(({ played }) => required(played).result);
  // Makes sure of both cases, since all picks are for the home team: without points the home team
  // can't win the first match, and the visitors can't win the second.
  results[0][0].score = 0;
  results[1][1].score = 0;
  await open(game);
  const lost = results.map(([home, away]) => home.score < away.score);
  expect(lost.map((_, row) => game.isShown(`${BET}/plst_match/#${row}/spt_missed`))).toEqual(lost);
  await game.tap(`${BET}/plst_match/#${lost.indexOf(true)}/box_match`);
  expect(game.isShown("challenge_tips4/lb_audience")).toBe(true);
});

it("picks that the user has not bet on are kept when the betting window is reopened, and cleared when the next matches appear", async () => {
  const game = await start({ day: 5 });
  const picks = allHome();
  await pick(game, picks);
  await game.tap(`${BET}/btn_close`);
  await open(game);
  expect(shownPicks()).toEqual(picks);
  await game.tap(`${BET}/btn_close`);
  await game.skip(days(2));
  await open(game);
  expect([data().show_bid_btn, shownPicks()]).toEqual([true, picks.map(() => Pick.NoSelect)]);
  await pick(game, picks);
  expect(isDisabled(game, `${BET}/btn_bid`)).toBe(false);
});

it("after a refusal, the betting window shows neither another day's matches nor a false notice that there are none", async () => {
  const game = await startGame({ day: 5, allowErrors: ["network error"] });
  const shownWhenRefused = async () => {
    game.standin.faults.add(Command.OpenBet, { code: -1 });
    await open(game);
    await game.answer();
    await game.wait(minutes(1.5));
    const shown = ["plst_match", "lb_bid_end"].filter((name) => game.isShown(`${BET}/${name}`));
    await game.tap(`${BET}/btn_close`);
    return shown;
  };
  // The four calls differ in what the client already knows. With nothing loaded it shows neither
  // part; after a good reply it keeps that day's matches; two days later those are outdated and
  // hidden; and after twelve more days it can tell by itself that betting is over.
  expect(await shownWhenRefused()).toEqual([]);
  await open(game);
  await game.tap(`${BET}/btn_close`);
  expect(await shownWhenRefused()).toEqual(["plst_match"]);
  await game.skip(days(2));
  expect(await shownWhenRefused()).toEqual([]);
  await game.skip(days(12));
  expect(await shownWhenRefused()).toEqual(["lb_bid_end"]);
});

it("the stake dialog disables its buttons if the club cannot pay even the lowest stake", async () => {
  const game = await startGame();
  game.standin.at().club.gold = 400;
  await game.reload();
  await follow(game, entries.UIActivityBetChipIn.open);
  const buttons = ["btn_ok", "btn_add", "btn_max", "btn_sub", "btn_min"];
  expect(buttons.filter((name) => !isDisabled(game, `${STAKE}/${name}`))).toEqual([]);
  await game.tap(`${STAKE}/slid_change`);
  expect(game.text(`${STAKE}/lb_bided_gold`)).toBe("1K");
  // The label shows what would be left after the stake: 400 minus the lowest stake of 1000 is
  // -600. The tap on the slider must not change that stake.
  expect(game.text(`${STAKE}/lb_gold`)).toBe("-600");
});

it("the stake dialog keeps the chosen stake after the server has refused the bet", async () => {
  const game = await start({ allowErrors: ["network error"] });
  await pick(game, allHome());
  game.standin.faults.add(Command.Bet, { code: -1 });
  await stake(game, 1);
  // No bet is recorded, yet the dialog still shows 2K, the lowest stake and one unit more, so the
  // user can try again.
  expect([data().my_bet_count, game.text(`${STAKE}/lb_bided_gold`)]).toEqual([0, "2K"]);
});

it("a stake confirmed after the deadline is not sent", async () => {
  const game = await start();
  await pick(game, allHome());
  // Stops three seconds before the deadline, with time enough to open the question. The six
  // seconds of waiting then pass the deadline while it is still unanswered.
  await game.skip(seconds(data().GetShowTextAndRemaining()[1] - 3));
  await follow(game, [`${BET}/btn_bid`, `${STAKE}/btn_ok`]);
  await game.wait(seconds(6));
  await game.answer();
  await expectBox(game, TR("gaming_tip33"));
  expect(game.timesSent(Command.Bet)).toBe(0);
});

it("the open betting window is disabled at the deadline, and closes when the day changes", async () => {
  const game = await start();
  const changes = recordEvents("ActivityBetCrossDay");
  await pick(game, allHome());
  await game.tap(`${BET}/btn_bid`);
  await game.skip(seconds(data().GetShowTextAndRemaining()[1] - 3));
  expect(isDisabled(game, `${BET}/btn_bid`)).toBe(false);
  await game.wait(seconds(6));
  expect(game.openScreens()).not.toContain("UIActivityBetChipIn");
  expect(game.text(`${BET}/lb_next`)).toBe(TR("gaming_tip33"));
  expect(isDisabled(game, `${BET}/btn_bid`)).toBe(true);
  await pick(game, [Pick.Home]);
  // After the deadline, a tap on a side opens the comparison of the teams instead of picking. The
  // earlier picks, never staked, must be gone as well.
  await game.tap("activity_betoverview/btn_close");
  expect(shownPicks()).not.toContain(Pick.Home);

  await game.skip(hours(3));
  expect(data()).toMatchObject({
    today: EBetDayType.Live,
    bet_match_type: EBetDayType.LeagueGuessing,
  });
  expect(game.openScreens()).not.toContain("UIActivityBet");
  await game.answer();
  await game.skip(days(1));
  // One event for each of the two day changes, the second of which comes when the window is
  // already closed.
  expect(changes).toHaveLength(2);
});

it("a stake dialog that another window covers at midnight is closed when that window closes", async () => {
  const game = await start();
  await pick(game, allHome());
  await game.tap(`${BET}/btn_bid`);
  const [{ playerId }] = g_game.mgr_roster.GetAllPlayerList();
  openOwnPlayer({ playerId });
  await game.skip(days(1));
  await game.tap(`${HEADER}/btn_close`);
  expect(game.openScreens()).toEqual(["UIActivityBet", "UIMain"]);
});

it("a stake dialog left open on an earlier day sends no bet, even if today's matches can't be loaded", async () => {
  const game = await start({ day: 5 });
  await pick(game, allHome());
  await game.tap(`${BET}/btn_bid`);
  const [{ playerId }] = g_game.mgr_roster.GetAllPlayerList();
  openOwnPlayer({ playerId });
  await game.skip(days(2));
  // The refusal keeps the client from learning about today's matches, so the dialog stays open
  // under the player's window and its button can still be tapped.
  game.standin.faults.add(Command.OpenBet, { code: -1 });
  await game.tap(`${HEADER}/btn_close`);
  await game.tap(`${STAKE}/btn_ok`);
  await game.answer();
  expect(game.timesSent(Command.Bet)).toBe(0);
});

it("a club can bet on cup matches, and at the end of the season it gets prizes and a share of the gold that nobody won", async () => {
  const game = await start({ day: 15 });
  expect(game.text(`${BET}/lb_head`)).toBe(TR("gaming_tip3"));
  await pick(game, allHome());
  await stake(game, 9);
  await game.tap(`${BET}/btn_close`);
  await game.skip(days(4));
  await game.reload();

  const { mails } = game.standin.at().club;
  const prizes = mails.filter(
    ({ SubType }) =>
      SubType === ENewsType.Bet_Rank_Reward ||
      SubType === ENewsType.Bet_RDistribute_Remaining_Bonus,
  );
  const { gold, diamond } = g_game.mgr_currency;
  // Three mails of only two kinds mean that a kind can occur twice, so the id has to tell them
  // apart. They are collected one by one because each call opens and closes the mail window.
  for (const { SubType = 0, Id } of prizes) await collect(game, SubType, Id);
  expect(prizes).toHaveLength(3);
  expect(g_game.mgr_currency.gold).toBeGreaterThan(gold);
  expect(g_game.mgr_currency.diamond).toBeGreaterThan(diamond);
  await open(game);
  expect(game.isShown(`${BET}/lb_bid_end`)).toBe(true);
  expect(game.isShown(`${BET}/box_bid`)).toBe(false);
});

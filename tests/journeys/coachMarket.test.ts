/*
 * Follows coaches through the transfer market: filtering, bidding, automatic bids, the watch list,
 * the end of an auction and the hiring. The tests act through the windows, take the expected names
 * and order from g_game.mgr_trainer_market, and read or prepare the other side in game.standin.
 * Much depends on time, so they skip to just before or after an auction's end and alter or delay
 * the replies there. A rule that runs through several tests is that a club may pursue only one
 * coach of a kind, and only one better than its own.
 */
import { expect, it } from "vitest";
import { attributeCeiling } from "../../content/facts/season";
import { rowOf } from "../../content/tables/lib/allRows";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { PlayerSellInfo } from "../../src/proto/msgprotoclass_qz";
import { trainerTypeName } from "../../src/qz/data/market/CMarketTrainer";
import { ENewsType, EPlayerTab, ETrainerType } from "../../src/qz/QGameEnum";
import { Refusal } from "../../standin/feature";
import { setStake } from "../../standin/market/auction";
import { setCeiling } from "../../standin/market/bidding";
import { findLot } from "../../standin/market/lots";
import { coachesOf } from "../../standin/training/coaches";
import { mailOf } from "../../standin/world/mail";
import { g_game, minutes, seconds, startGame, TR } from "../harness";
import { changeReplies } from "../support/changeReplies";
import { expectBox } from "../support/expectBox";
import {
  COACH,
  COACH_LIST,
  COACH_TAB,
  COACHES,
  OPEN_MARKET,
  PRICE_KEYS,
  typeNumber,
} from "../support/marketWindow";
import { CONTRACT, HEADER, HISTORY } from "../support/playerWindow";
import { required } from "../support/required";
import { follow } from "../support/screenEntry";

const LIST = `${COACHES}/lst_player`;
const KIND = ETrainerType.InsideScoring;

async function openCoaches(options?: Parameters<typeof startGame>[0]) {
  const game = await startGame(options);
  // Opens the market first and then its tab for coaches; tests that alter the club before sign-in
  // do these steps themselves.
  await follow(game, [OPEN_MARKET, COACH_TAB]);
  return game;
}

it("hiring a coach for a vacant post raises the limit up to which players can train", async () => {
  const game = await openCoaches({ luxuryTax: true });
  // A lower league asks before a signing that would be taxed, but a coach draws no wage.
  g_game.mgr_role_info.leagueLevel = 1;
  const { gold } = g_game.mgr_currency;
  const post = `playertraining_tap04/box_${KIND}`;
  await game.tap(`${COACHES}/btn_my_player`);
  // The limit while the post is still vacant, kept to be compared with the limit after the hiring.
  const cap = Number(game.text(`${post}/lb_old_num`));
  await game.tap(post);
  const kindName = TR("common_ability_overall_Inside_Scoring");
  await follow(game, [`${COACHES}/btn_filter`, `${COACHES}/lst_filter_pos/~${kindName}`]);
  await game.tap(`${COACHES}/btn_filter_ok`);
  // The expected count of 2 further down shows that these two are all the coaches left by the
  // filter, so a bid on one leaves just the other to try.
  const [best, cheaper] = g_game.mgr_trainer_market
    .ListSellPlayers()
    .filter((it) => it.trainer_type === KIND);
  expect(game.text(`${COACHES}/lb_player_count`)).toBe(TR("transfer_player_number", 2));

  // The highest step leaves the rivals no room.
  await follow(game, [`${LIST}/#0`, ...new Array(4).fill(`${COACH}/btn_add`), `${COACH}/btn_bid`]);
  // Read from game.standin after the bid, because this is the sum that the club must pay if nobody
  // goes higher.
  const { price } = required(findLot(game.standin.at(), best.playerId));
  // The club already leads for a coach of this kind, so a bid for the second one is refused with
  // trainer_tip.
  await follow(game, [`${COACH}/btn_close`, `${LIST}/~${cheaper.playerName}`, `${COACH}/btn_bid`]);
  await expectBox(game, TR("trainer_tip"));
  await follow(game, [`${COACH}/btn_close`, `${COACHES}/btn_my_bid`]);
  // The button in the list of bids is disabled while the club itself holds the highest bid.
  expect(game.control(`${COACH_LIST}/lst_player/#0/btn`).disabled).toBe(true);

  // The coach's window is open again when the auction ends, so the checks below also cover its
  // closing by itself and the absence of a stray message over the announcement.
  await game.tap(`${COACH_LIST}/lst_player/#0/lb_name`);
  await game.tap(`${COACH}/btn_report`);
  await game.skip(minutes(10));
  await game.wait(seconds(2));
  expect(game.box()?.content).toContain(best.league_lv_name);
  expect(game.openScreens()).not.toContain("UIMarketTrainerBid");
  expect(game.openScreens()).not.toContain("UICommonTips");
  await game.reload();
  expect(g_game.mgr_trainer.GetTrainerByTypeInSelfTeam(KIND)?.GetTrainerDealPrice()).toBe(price);
  // The gold falls by the price alone, so no luxury tax was added for the coach.
  expect(g_game.mgr_currency.gold).toBe(gold - price);
  await follow(game, [OPEN_MARKET, COACH_TAB, `${COACHES}/btn_my_player`]);
  expect(Number(game.text(`${post}/lb_new_num`))).toBeGreaterThan(cap);
  await game.tap(post);
  // The league level is read again here and not taken as the 1 set above, because the reload has
  // signed the club in anew. The text names the limit that would apply without the coach.
  const withoutHim = attributeCeiling(g_game.mgr_role_info.leagueLevel);
  expect(game.text("playertraining_tap04_trainer/lb_desc")).toContain(String(withoutHim));
});

it("of two coaches won together, the second is presented after the first", async () => {
  const game = await startGame();
  const coaches = coachesOf(game.standin.at()).slice(0, 2);
  // Mails about two coaches whom the club already has stand for two auctions won at the same
  // moment, so no bidding is needed.
  for (const { person } of coaches)
    game.standin.sendMail(
      mailOf(ENewsType.Transfer_GotNewPlayer, { numbers: [900, 1], ids: [person.id] }),
    );
  await game.skip(minutes(1));
  for (const { kind } of coaches) {
    expect(game.box()?.content).toContain(trainerTypeName(kind));
    // Answering the first box has to bring up the second; after the last one nothing may remain.
    await game.answer();
  }
  expect(game.box()).toBeUndefined();
});

it("a list of coaches that the server refuses is requested again with pauses of up to a minute, and not shown as empty meanwhile", async () => {
  const game = await startGame();
  // Infinity keeps the refusal in force for every request until the faults are cleared.
  game.standin.faults.add(Command.OpenTrainerMarket, { code: 1212 }, Infinity);
  await follow(game, [OPEN_MARKET, COACH_TAB]);
  await game.wait(minutes(6));
  expect(game.isShown(`${COACHES}/lb_no_player_tips`)).toBe(false);
  // Within six minutes, a steady retry every ten seconds would send about 36 requests. Fewer than
  // 15 means that the pauses grow.
  expect(game.timesSent(Command.OpenTrainerMarket)).toBeLessThan(15);
  game.standin.faults.clear();
  // The next attempt may be a full minute away when the faults are cleared, so the limit is one
  // second more than that.
  await game.until(() => game.isShown(`${LIST}/item0`), seconds(61));
});

it("a club sees how a coach on sale compares with its own of that kind, cannot bid for a worse one, nor set automatic bids for two of one kind", async () => {
  // Stopping at the page allows the coach's level to be changed before the client signs in and
  // loads it.
  const game = await startGame({ stopAt: "page" });
  const [employed] = coachesOf(game.standin.at());
  // With level 8 the club's own coach is the better one, so both kinds of bid are refused while
  // the window states the limit that he gives.
  employed.level = 8;
  await game.reachState();
  await follow(game, [OPEN_MARKET, COACH_TAB]);
  const lots = g_game.mgr_trainer_market.ListSellPlayers();
  // The position in the manager's list is used as the row number, so both must have the same
  // order.
  const place = lots.findIndex((it) => it.trainer_type === employed.kind);
  await game.tap(`${LIST}/#${place}`);
  const ownLimit = attributeCeiling(rowOf("trainer", employed.level).Leaguelevel);
  expect(game.text(`${COACH}/lb_effect`)).toContain(String(ownLimit));
  for (const button of ["btn_bid", "btn_auto_bid"]) {
    await game.tap(`${COACH}/${button}`);
    await expectBox(game, TR("trainer_tip"));
  }

  // At equal levels the text changes to the one saying that the effect is the same. The lot is now
  // found by name, as its row may differ after the reload.
  employed.level = lots[place].trainer_level;
  await game.reload();
  await follow(game, [OPEN_MARKET, COACH_TAB, `${LIST}/~${lots[place].playerName}`]);
  const kindName = trainerTypeName(employed.kind);
  const limit = attributeCeiling(rowOf("trainer", employed.level).Leaguelevel);
  expect(game.text(`${COACH}/lb_effect`)).toBe(TR("trainer_effect_same", kindName, limit));

  // Level 1 makes a coach on sale an improvement, so what stops the second automatic bid must be
  // the first one for the same kind.
  employed.level = 1;
  await game.reload();
  await follow(game, [OPEN_MARKET, COACH_TAB]);
  const rivals = lots.filter((it) => it.trainer_type === employed.kind).slice(0, 2);
  const ceiling = 650_000;
  // The first round passes the optional question about the long running time, enters the amount
  // and closes the window. The second is expected to meet trainer_tip at once: the break leaves
  // that box open for the check after the loop.
  for (const { playerName } of rivals) {
    await follow(game, [`${LIST}/~${playerName}`, `${COACH}/btn_auto_bid`]);
    if (game.box()?.content === TR("trainer_timetip")) await game.answer();
    if (game.box()) break;
    await typeNumber(game, ceiling);
    await follow(game, [`${PRICE_KEYS}/btn_confirm`, `${COACH}/btn_close`]);
  }
  await expectBox(game, TR("trainer_tip"));
  const at = game.standin.at();
  const other = findLot(at, rivals[1].playerId);
  // The server's side enforces the same rule, so a client that skipped its own check would still
  // be refused.
  expect(() => setCeiling(at, rivals[1].playerId, ceiling)).toThrow(Refusal);

  // As if the club had been outbid for him before.
  if (other) setStake(at, other, 0);
  await follow(game, [`${COACH}/btn_close`, `${COACHES}/btn_my_bid`]);
  // The button in the list of bids is another way to bid for the second coach, and it must apply
  // the same check as the coach's window.
  await game.tap(`${COACH_LIST}/lst_player/~${rivals[1].playerName}/btn`);
  await expectBox(game, TR("trainer_tip"));
  // Just the first automatic bid was sent; every other attempt ended in the client.
  expect(game.timesSent(Command.AutoBidTrainer)).toBe(1);
  expect(game.timesSent(Command.BidTrainer)).toBe(0);
});

it("a famous coach's career can be viewed, and a failed request for a coach doesn't show the previous one", async () => {
  const game = await openCoaches({ allowErrors: ["network error"] });
  await follow(game, [`${LIST}/#0`, `${COACH}/btn_career`]);
  // Shows that row 0 belongs to the first coach in the manager's list, and that the career window
  // opened for him.
  expect(game.text(`${HEADER}/lb_name`)).toBe(
    g_game.mgr_trainer_market.ListSellPlayers()[0].playerName,
  );
  expect(game.isShown(`${HEADER}/btn_age_explain`)).toBe(false);
  await game.tap(`${HEADER}/tab_fun/item${EPlayerTab.History}`);
  expect(game.text(`${HISTORY}/lst_score/#0/lb_0`)).toMatch(/^S\d/);
  await game.tap(`${HEADER}/tab_fun/item${EPlayerTab.Contract}`);
  expect(game.text(CONTRACT)).toMatch(/^Retired: /);
  await follow(game, [
    `${HEADER}/btn_close`,
    `${COACH}/btn_close`,
    `${LIST}/#1`,
    `${COACH}/btn_career`,
  ]);
  // The second coach has no career to show, so the button gives a message instead of a window.
  await expectBox(game, TR("trainer_detail"));
  await game.tap(`${COACH}/btn_close`);

  game.standin.faults.add(Command.GetTrainerDetail, { code: -1 });
  await game.tap(`${LIST}/#2`);
  await game.answer();
  // Had the window opened in spite of the failed request, it could only show details left from the
  // coach viewed before.
  expect(game.isShown(COACH)).toBe(false);
});

it("a coach's auction ends in time, and not before, if the server's replies lack him", async () => {
  const game = await openCoaches();
  // From here on the replies name no coaches at all, so the client must end the auction by the
  // finish time that it already knows.
  changeReplies(game, Command.RefreshMarketTrainerList, (reply) => {
    reply.PlayerSellInfoArray = [];
  });
  await game.tap(`${LIST}/#0`);
  const lots = () => g_game.mgr_trainer_market.ListSellPlayers();
  // The manager's first entry is the coach of row 0, whose window has just been opened.
  const [ending, ...others] = lots();
  await game.skipTo(ending.finishTime - 5);
  expect(game.isShown(COACH)).toBe(true);
  // The wait starts 5 seconds before the end and lasts 8, so the window has to close at most 3
  // seconds late.
  await game.wait(seconds(8));
  expect(game.isShown(COACH)).toBe(false);
  await game.until(() => !lots().includes(ending), minutes(1));
  // The empty replies must not remove coaches who are still on sale. includes compares object
  // identity, so an entry rebuilt as a new object would count as missing too.
  expect(others.filter((it) => !lots().includes(it))).toEqual([]);
});

it("a coach's window shows the last bid until it closes, even if replies are slow", async () => {
  const game = await openCoaches();
  await game.tap(`${LIST}/#0`);
  const [{ finishTime }] = g_game.mgr_trainer_market.ListSellPlayers();
  await game.skipTo(finishTime - 6);
  const price = game.text(`${COACH}/lb_price`);
  // The delay of 6 seconds equals the time left, so a price requested now arrives about when the
  // auction ends.
  game.backend.line = { delayMs: () => seconds(6), passage: () => "passes" };
  // Stops at whichever happens first, a changed price or the closing; the next check accepts only
  // the closing.
  await game.until(() => !game.isShown(COACH) || game.text(`${COACH}/lb_price`) !== price);
  expect(game.isShown(COACH)).toBe(false);
});

it("a coach's window closes if the server ends his auction before its time, but not if it refuses to tell", async () => {
  const game = await openCoaches();
  await game.tap(`${LIST}/#3`);
  // Ten seconds give the window time to ask again and be refused. A refusal says nothing about the
  // auction, so the window has to stay.
  game.standin.faults.add(Command.RefreshMarketTrainerList, { code: -1 });
  await game.wait(seconds(10));
  expect(game.isShown(COACH)).toBe(true);
  // Each coach in the reply gets the id 0 and keeps his own in OriginalId, which the client must
  // take as the end of his auction although the finish time hasn't come.
  changeReplies(game, Command.RefreshMarketTrainerList, (reply) => {
    reply.PlayerSellInfoArray = reply.PlayerSellInfoArray.map(
      ({ PlayerId }) => new PlayerSellInfo({ PlayerId: "0", OriginalId: PlayerId }),
    );
  });
  await game.wait(seconds(10));
  expect(game.isShown(COACH)).toBe(false);
});

it("a first bid for a coach on the watch list must be confirmed if his auction still has long to run", async () => {
  const game = await startGame({ stopAt: "page" });
  // Emptying the array in place removes the club's coaches before sign-in, so no comparison with
  // an own coach can refuse the bid and the question about time is what remains.
  coachesOf(game.standin.at()).length = 0;
  await game.reachState();
  await follow(game, [
    OPEN_MARKET,
    COACH_TAB,
    `${COACHES}/box_title_time`,
    `${LIST}/#0`,
    `${COACH}/btn_sign`,
  ]);
  // Answers the box that follows adding the coach to the watch list, so the next box is certain to
  // come from the bid.
  await game.answer();
  await follow(game, [
    `${COACH}/btn_close`,
    `${COACHES}/btn_my_sign`,
    `${COACH_LIST}/lst_player/#0/btn`,
  ]);
  expect(game.box()?.content).toBe(TR("trainer_timetip"));
  // The bid must wait for the answer: with the question still open, nothing has been sent.
  expect(game.timesSent(Command.BidTrainer)).toBe(0);
  await game.answer();
  expect(g_game.mgr_trainer_market.GetTrainersOnTheHorizon()).toHaveLength(1);
});

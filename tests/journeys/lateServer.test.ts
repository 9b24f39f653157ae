// What the server does by itself shows in an open game, even if the server does it late.

import { expect, test } from "vitest";
import { DAY, DRAFT_DAYS, HOUR } from "../../content/facts/season";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EMatchType, FinancialTab } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { seasonDayStart } from "../../src/qz/tools/season";
import { businessOf } from "../../standin/handlers/business";
import { playerLots } from "../../standin/market/stock";
import { g_game, hours, minutes, seconds, startGame, type TestGame } from "../harness";
import { changeReplies } from "../support/changeReplies";
import {
  CAMP_TAB,
  COACH_TAB,
  COACHES,
  DRAFT,
  DRAFT_TAB,
  drawRookies,
  OPEN_MARKET,
} from "../support/marketWindow";
import { offerToNobody } from "../support/offerToNobody";
import { required } from "../support/required";
import { follow } from "../support/screenEntry";

/**
 * In seconds, as the late option expects; playOn takes milliseconds.
 */
const FIVE_MINUTES = 300;

/** Lets the time pass in short leaps, and confirms whatever the game reports. */
async function playOn(game: TestGame, ms: number): Promise<void> {
  // Short leaps let the game react between them as it would in play. A duration that is no
  // multiple of ten seconds is rounded up, so 125 seconds take 13 leaps. Several messages can be
  // waiting after one leap, hence the inner loop.
  for (let passed = 0; passed < ms; passed += seconds(10)) {
    await game.skip(seconds(10));
    while (game.box()) await game.answer();
  }
}

/**
 * Counts what the game believes, not what the server knows; the tests below depend on that
 * difference.
 */
const playersOnSale = () =>
  g_game.mgr_roster.GetAllPlayerList().filter((player) => player.playerInSell === 1).length;

test.each([
  ["an open game", false],
  ["a game that was started again before the draw", true],
])("playoff games that are drawn late show in %s", async (_, isRestarted) => {
  const game = await startGame({ day: 18, late: FIVE_MINUTES });
  await game.skipTo(required(g_game.mgr_schedule.GetNextMatch()).start_time + 2800);
  while (g_game.mgr_schedule.IsMatchRunning()) await playOn(game, minutes(1));
  // The season's known matches are over and the draw is still five minutes away. This gap is what
  // the test needs, and the restart has to happen within it.
  expect(g_game.mgr_schedule.GetNextMatch()).toBeUndefined();
  if (isRestarted) await game.reload();
  // Twice the server's delay, so the draw has taken place and the game has had time to notice it.
  await playOn(game, minutes(10));
  expect(g_game.mgr_schedule.GetNextMatch()?.type).toBe(EMatchType.PLAY_OFFS);
});

test.each([0, 20, FIVE_MINUTES])(
  "a rookie whom nobody has bought can be signed again, %i seconds after the auction",
  async (late) => {
    const game = await startGame({ late });
    await follow(game, [OPEN_MARKET, CAMP_TAB, ...drawRookies("btn_ten")]);
    // A function, because the list has to be read anew after the auction.
    const onSale = () =>
      g_game.mgr_roster
        .GetRookieForSignList()
        .filter(({ ProtoPlayer }) => ProtoPlayer.IsInSell === 1);
    const rookies = g_game.mgr_roster.GetRookieForSignList();
    const adult = required(rookies.find(({ ProtoPlayer }) => ProtoPlayer.Age > 19));
    await offerToNobody(game, adult.ProtoPlayer.PlayerId, 60);
    expect(onSale()).toHaveLength(1);
    // Covers the auction's 60 seconds and the server's delay, and leaves about a minute for the
    // game to find out.
    await playOn(game, minutes(2) + seconds(late));
    expect(onSale()).toEqual([]);
  },
);

test("the open screen is redrawn after each auction", async () => {
  const game = await startGame();
  const [first, second] = g_game.mgr_roster.GetAllPlayerList();
  await offerToNobody(game, first.playerId, 60);
  // The second auction ends some eight seconds after the first, which leaves room for a redraw
  // between them.
  await offerToNobody(game, second.playerId, 68);
  const drawn: number[] = [];
  // The array collects the counts and also identifies the listener to the message system.
  g_game.message.On(EGameEvent.DataRefreshed, drawn, () => drawn.push(playersOnSale()));
  await game.wait(seconds(80));
  // Repeated counts are dropped. A 1 followed by a 0 means that the screen was redrawn after the
  // first auction and again after the second; a single late redraw would give just 0.
  expect([...new Set(drawn)]).toEqual([1, 0]);
});

test("an unsold player's return shows soon, even if his lot has left the market before", async () => {
  const game = await startGame({ late: 20 });
  changeReplies(game, Command.OpenMarket, (reply) => {
    const { now } = game.standin;
    // Removes finished lots from the reply, so the game cannot learn from its own lot that the
    // auction is over.
    reply.MyMarketListArray = reply.MyMarketListArray.filter((lot) => lot.FinishTime > now);
  });
  await game.skip(hours(1));
  await offerToNobody(game, g_game.mgr_roster.GetAllPlayerList()[0].playerId, 60);
  await game.skip(minutes(1));
  // The auction has ended, but the server returns the player 20 seconds late, so he still counts
  // as on sale. The 30 seconds that follow are enough for his return.
  expect(playersOnSale()).toBe(1);
  await playOn(game, seconds(30));
  expect(playersOnSale()).toBe(0);
});

test("the results of a training that took place while the phone slept show when it wakes up", async () => {
  const game = await startGame({ day: 13 });
  const training = required(g_game.mgr_schedule.GetTrainingTime());
  await game.skipTo(training - 5 * HOUR);
  // One leap of ten hours across the training stands for the sleeping phone: the game gets no
  // chance to act at the moment itself.
  await game.skipTo(training + 5 * HOUR);
  expect(g_game.mgr_training.GetLastCycleTrainTime()).toBe(training);
});

test("an open draft list drops the prospects who have been drafted", async () => {
  const game = await startGame({ day: DRAFT_DAYS[0], late: FIVE_MINUTES });
  await follow(game, [OPEN_MARKET, DRAFT_TAB]);
  const before = game.texts(`${DRAFT}/pan_player`);
  // The draft is held an hour before midnight.
  await game.skipTo(seasonDayStart(DRAFT_DAYS[0]) - HOUR);
  await playOn(game, minutes(11));
  // Satisfied as soon as one of the earlier texts is gone; the list may keep the others.
  expect(game.texts(`${DRAFT}/pan_player`)).not.toEqual(expect.arrayContaining(before));
});

test("a finished business activity makes room for another even if the user signs in when only his players are back", async () => {
  const game = await startGame({ late: FIVE_MINUTES });
  const { business_activity } = g_game.mgr_finance;
  const [{ activityId, need_player_number }] = business_activity.GetCurShowBusinessActivityList();
  // Takes exactly as many players as the activity asks for.
  const party = business_activity.GetCanBusinessActivityPlayerList().slice(0, need_player_number);
  business_activity.SendDispatchedPlayer(
    activityId,
    party.map((it) => it.playerId),
  );
  await game.settle();
  // Read again after the dispatch, because the end is known only once the activity is running.
  const [{ endTime }] = business_activity.GetCurShowBusinessActivityList();
  await game.skipTo(endTime + 10);
  // Sends the players back while the offer itself stays unfinished, the state between the two that
  // the server passes through when it is late.
  for (const offer of businessOf(game.standin.at()).offers) offer.playerIds = [];
  await game.reload();
  // Goes through g_game each time, since the game has been reloaded after business_activity was
  // taken from it.
  const isRunning = () => g_game.mgr_finance.business_activity.HasPlayingBusinessActivity();
  expect(isRunning()).toBe(true);
  await playOn(game, minutes(11));
  expect(isRunning()).toBe(false);
});

test("an arena whose upgrade the server ends late shows its new level at once in the open window", async () => {
  const game = await startGame({ late: 8 });
  // Enough gold for the upgrade, so that the request is not turned down for its price.
  game.standin.at().club.gold = 9e6;
  g_game.message.Send(EGameEvent.TeamFinanceOpen, FinancialTab.Stadium);
  await game.settle();
  const { stadium } = g_game.mgr_finance;
  const { level } = stadium;
  stadium.SendStadiumLevelUp();
  await game.settle();
  await game.skipTo(stadium.upgrade_finish_time);
  // The server is eight seconds late, so three seconds remain for the game to ask and show the
  // level.
  await game.wait(seconds(11));
  expect(stadium.level).toBe(level + 1);
});

test.each<[what: string, command: Command, (game: TestGame) => Promise<void>]>([
  [
    "an auction that isn't settled",
    Command.RefreshMarketPlayerList,
    async (game) => {
      await follow(game, [OPEN_MARKET]);
      const at = game.standin.at();
      const [lot, ...others] = playerLots(at);
      // Moves the other auctions two hours away, so that the requests counted later are due to
      // this one lot. The game then has to fetch the market again to learn the new times.
      for (const other of others) other.finish = at.now + 2 * HOUR;
      lot.finish = at.now + 60;
      g_game.mgr_market.SendSynOpenMarketInfo();
      await game.skip(minutes(1));
    },
  ],
  [
    "the coach in an open window whose auction isn't settled",
    Command.RefreshMarketTrainerList,
    async (game) => {
      await follow(game, [OPEN_MARKET, COACH_TAB]);
      const [{ finishTime }] = g_game.mgr_trainer_market.ListSellPlayers();
      await game.tap(`${COACHES}/lst_player/#0`);
      await game.skipTo(finishTime);
    },
  ],
])("the server is asked about %s ever more rarely", async (_, command, begin) => {
  // Two days late means that the auction stays unsettled for the whole ten minutes.
  const game = await startGame({ late: 2 * DAY });
  await begin(game);
  const before = game.timesSent(command);
  await game.wait(minutes(10));
  const asked = game.timesSent(command) - before;
  // Between 11 and 49 requests in 600 seconds: the game keeps asking, but far less often than the
  // 600 times that one request a second would make.
  expect(asked).toBeGreaterThan(10);
  expect(asked).toBeLessThan(50);
});

import { describe, expect, it, vi } from "vitest";
import { clock, Retrier } from "../../src/engine";
import { Application } from "../../src/game/Application";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { GAME_PATH } from "../../standin";
import { centreState } from "../../standin/services/platformCentre";
import { g_game, minutes, seconds, startGame, type TestGame, TR } from "../harness";
import { loseLine } from "../support/loseLine";
import { AUCTIONS, NEW_PLAYER, OPEN_MARKET } from "../support/marketWindow";
import { ownPlayer } from "../support/playerWindow";
import { CLOSE, HELD, listed, OPEN_ROSTER, starter, WINDOW } from "../support/roster";
import { SCREEN_ENTRIES } from "../support/screenEntries";
import { follow } from "../support/screenEntry";

/** Buys skill money, as a tap does. */
function buy(game: TestGame) {
  const { club } = game.standin.at();
  const before = club.gold;
  const onSuccess = vi.fn();
  g_game.net.SendHttpEx(Command.SkillMoneyExchange, { TeamId: club.id }, onSuccess);
  // Both are functions because the answer comes later: they look at the mock and the balance when
  // called. A purchase carried out twice would show up as 50,000 instead of 25,000.
  return { isAnswered: () => onSuccess.mock.calls.length > 0, spent: () => before - club.gold };
}

const PRICE = 25_000;
/** The established club has not played it yet. */
const NEXT_STAGE = 1016;

it.each([
  ["fails", 5],
  ["hangs", 20],
] as const)(
  "the game goes on by itself after the connection %s for 15 seconds, at most %i seconds later",
  async (passage, delay) => {
    const game = await startGame({ stopAt: "page" });
    // Stopping at the page leaves the start still to come, so the line can be lost anew before
    // each of the three states.
    for (const goal of ["Launch", "Login", "Main"] as const) {
      loseLine(game, seconds(15), passage);
      await game.reachState(goal);
    }
    loseLine(game, seconds(15), passage);
    const { isAnswered, spent } = buy(game);
    // Counted from the request: 15 + 5 = 20 seconds if the connection fails, 15 + 20 = 35 if it
    // hangs.
    await game.until(isAnswered, seconds(15 + delay));
    expect([spent(), game.box(), game.masks()]).toEqual([PRICE, undefined, []]);
  },
);

describe("what the user does just as his connection is lost for ten minutes", () => {
  const club = (game: TestGame) => game.standin.at().club;

  /** Each returns whether the server has carried it out. */
  const DEEDS: Record<string, (game: TestGame) => Promise<() => boolean>> = {
    "saving his lineup": async (game) => {
      await game.tap(OPEN_ROSTER);
      await game.drag(`${listed(0)}/spt_player`, starter(0), HELD);
      const [chosen] = g_game.mgr_roster.GetEditRosterData().arrStartPlayerId;
      // The line goes down after the drag and before the tap on close, so that it is the saving
      // that meets the broken connection.
      loseLine(game, minutes(10));
      await game.tap(CLOSE, { settle: false });
      return () => club(game).starters[0] === chosen;
    },
    "writing to a friend": async (game) => {
      await follow(game, SCREEN_ENTRIES.UIFriendChat.open);
      await game.type("friend_chat/txt_input", "Good luck!");
      loseLine(game, minutes(10));
      await game.tap("friend_chat/btn_send", { settle: false });
      // Exactly one, so a message counted twice would not pass as done.
      return () => game.timesSent(Command.SendMessage) === 1;
    },
    "winning a challenge": async (game) => {
      for (const player of club(game).players) player.attributes.fill(25_000);
      loseLine(game, minutes(10));
      g_game.mgr_chapter.SendStartChapterBattle(NEXT_STAGE);
      return () => g_game.mgr_chapter.GetChallengeStarNum(NEXT_STAGE) > 0;
    },
  };
  // Three deeds with three sleeping times give nine cases. Inside the callback, minutes is a plain
  // number that hides the imported function.
  const CASES = Object.entries(DEEDS).flatMap(([name, begin]) =>
    [0, 6, 20].map((minutes) => [name, minutes, begin] as const),
  );
  // A lineup is still to be saved after two hours, whereas a test further down expects a purchase
  // to be dropped after one.
  CASES.push(["saving his lineup", 120, DEEDS["saving his lineup"]]);

  it.each(CASES)(
    "isn't lost if he presses Reconnect: %s, after %i minutes in his pocket",
    async (_, asleep, begin) => {
      const game = await startGame();
      const isDone = await begin(game);
      await game.until(() => game.box(), seconds(40));
      expect(game.box()).toMatchObject({ system: true, content: TR("Reconnect_tips") });
      await game.skip(minutes(asleep));
      // Eleven minutes from here outlast the ten of the outage even if the phone has not slept at
      // all. The box may come back while the line is down, so it is answered again whenever it
      // shows.
      for (const end = clock.awake + minutes(11); !isDone() && clock.awake < end; ) {
        if (game.box()) await game.answer();
        await game.wait(seconds(1));
      }
      expect([isDone(), game.state]).toEqual([true, "Main"]);
    },
  );
});

it("Reconnect repeats a hanging request at once, and its answer frees the user even if the platform centre hangs", async () => {
  const game = await startGame();
  loseLine(game, seconds(34), "hangs");
  const { isAnswered } = buy(game);
  await game.until(() => game.box(), seconds(40));
  const { server } = game.backend;
  // From here on, requests to the game server go to the earlier handler and others hang. That
  // handler was taken out first, as the new function would otherwise call itself.
  game.backend.server = (sent) => (sent.url === GAME_PATH ? server?.(sent) : "silence");
  await game.answer();
  await game.until(isAnswered, seconds(1));
  expect(game.masks()).toEqual([]);
});

it("a user who only looks at the game for a few seconds at a time is not kept waiting for a lost answer", async () => {
  const game = await startGame();
  loseLine(game, seconds(1), "hangs");
  const { isAnswered } = buy(game);
  for (let look = 0; look < 12; look++) {
    await game.wait(seconds(3));
    // One tick that jumps five seconds, after three seconds of play. Twelve rounds make 96
    // seconds, of which the user sees 36.
    clock.tick(clock.now() + seconds(5));
  }
  expect(isAnswered()).toBe(true);
});

it("Reconnect leads to the game server's new address if the server has moved", async () => {
  const game = await startGame();
  const { server } = game.backend;
  const newAddress = "/moved";
  centreState(game.standin.at()).server.serverip = newAddress;
  game.backend.server = (sent) =>
    sent.url === GAME_PATH
      ? undefined
      : server?.({ ...sent, url: sent.url.replace(newAddress, GAME_PATH) });
  buy(game);
  await game.until(() => game.box(), seconds(40));
  await game.answer();
  // The game has to leave Main first, which shows that Reconnect starts the sign-in over instead
  // of just repeating the purchase.
  await game.until(() => game.state !== "Main", seconds(5));
  await game.reachState();
});

it("what the user asked for an hour ago isn't sent any more, as when he wakes the phone the next morning", async () => {
  const game = await startGame({ allowErrors: ["expired"] });
  loseLine(game, minutes(1));
  const { spent } = buy(game);
  await game.wait(seconds(20));
  // The outage is long over by the end of this, so the age of the purchase, more than 61 minutes,
  // is what must keep it from being sent.
  await game.skip(minutes(61));
  await game.until(() => game.box(), seconds(1));
  await game.answer();
  await game.reachState();
  expect(spent()).toBe(0);
});

it("the window that presents a new player opens once the connection is back, and blocks nothing until then", async () => {
  const game = await startGame();
  const closed = vi.fn();
  await follow(game, [OPEN_ROSTER]);
  loseLine(game, minutes(5));
  for (const place of [1, 2]) g_game.mgr_player_tip.SendPlayerInfo(ownPlayer(place), false, closed);
  for (const pause of [1, 20]) {
    await game.wait(seconds(pause));
    expect(game.isShown(WINDOW)).toBe(true);
  }
  await game.until(() => game.isShown(NEW_PLAYER), minutes(6));
  // One tap for each of the two players. By then the callback has run twice, and the roster window
  // is still open beneath.
  await follow(game, [`${NEW_PLAYER}/spt_bg`, `${NEW_PLAYER}/spt_bg`]);
  expect([closed.mock.calls.length, game.isShown(WINDOW)]).toEqual([2, true]);
});

it("a message box that is already open stays open when the connection returns", async () => {
  const game = await startGame();
  loseLine(game, seconds(30));
  const { isAnswered } = buy(game);
  Application.MessageBoxSystemOk("", "auth_time_warn2");
  await game.until(isAnswered, seconds(45));
  await game.settle();
  expect(game.box()).toMatchObject({ content: "auth_time_warn2" });
});

it("signing in again does not wait for the retry pause of an earlier request", async () => {
  const game = await startGame();
  loseLine(game, minutes(2));
  buy(game);
  await game.wait(minutes(2));
  const entered = vi.fn();
  g_game.net.EnterGame(g_game.net.server_list[0].id, entered);
  // The line is back, but the purchase may still be pausing between two tries. The sign-in gets a
  // single second, so it can't queue behind that pause.
  await game.until(() => entered.mock.calls.length, seconds(1));
});

it("an idle user is not told of a lost connection, and his first tap after its return works at once", async () => {
  const game = await startGame();
  loseLine(game, minutes(15));
  const { length } = game.backend.requests;
  await game.wait(minutes(15));
  expect([game.box(), game.masks()]).toEqual([undefined, []]);
  // Fewer than 120 requests in 900 seconds means less than one every 7.5 seconds on average.
  expect(game.backend.requests.length - length).toBeLessThan(120);
  const { isAnswered } = buy(game);
  await game.until(isAnswered, seconds(1));
});

it("an open auction does not send all its missed requests when the connection returns", async () => {
  const game = await startGame();
  await follow(game, [OPEN_MARKET, `${AUCTIONS}/lst_player/#0/lb_name`]);
  loseLine(game, minutes(20));
  await game.wait(minutes(20));
  const { length } = game.standin.commands;
  await game.wait(minutes(1));
  expect(game.standin.commands.length - length).toBeLessThan(20);
});

it.each(["fails", "hangs"] as const)(
  "a request whose connection %s is sent again at once when the device reports that it is online",
  async (passage) => {
    const game = await startGame();
    loseLine(game, minutes(5), passage);
    const { isAnswered, spent } = buy(game);
    await game.wait(minutes(5));
    Retrier.hurryAll();
    await game.until(isAnswered, seconds(0.2));
    expect(spent()).toBe(PRICE);
  },
);

it("a request whose connection hangs for a while is soon answered even if the user looks at another tab", async () => {
  const game = await startGame();
  loseLine(game, seconds(20), "hangs");
  const { isAnswered } = buy(game);
  // The clock of a hidden page ticks about once a second.
  for (let second = 0; second < 40; second++) clock.tick(clock.now() + 1010);
  // The 40 ticks cover 40.4 seconds, twice the outage. No await separates them from this check, so
  // the answer has to arrive within the ticks themselves.
  expect(isAnswered()).toBe(true);
});

it("requests are retried while the server restarts (503), but not when it fails (500)", async () => {
  const game = await startGame({ allowErrors: ["_OnGameHttpRespWrap"] });
  const server = game.backend.server;
  const answerWith = (status: number) => {
    game.backend.server = () => ({ status, body: "" });
  };
  answerWith(503);
  const { isAnswered, spent } = buy(game);
  await game.wait(seconds(12));
  expect(game.box()).toBeUndefined();
  game.backend.server = server;
  await game.until(isAnswered, seconds(5));
  expect(spent()).toBe(PRICE);

  answerWith(500);
  buy(game);
  await game.until(() => game.box(), seconds(10));
  game.backend.server = server;
  await game.answer();
  await game.reachState();
});

it("a phone that wakes before its connection is back still completes a waiting request, without a message box", async () => {
  const game = await startGame();
  loseLine(game, minutes(50) + seconds(10));
  const { isAnswered } = buy(game);
  await game.wait(seconds(5));
  await game.skip(minutes(50));
  // The phone wakes 50 minutes and 5 seconds after the loss, 5 seconds before the line returns,
  // which leaves up to 10 seconds for the retry.
  await game.until(isAnswered, seconds(15));
  expect([game.box(), game.state]).toEqual([undefined, "Main"]);
});

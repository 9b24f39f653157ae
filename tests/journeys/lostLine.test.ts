import { describe, expect, it, vi } from "vitest";
import { clock, initiative, Retrier } from "../../src/engine";
import { Application } from "../../src/game/Application";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { GAME_PATH } from "../../standin";
import { centreState } from "../../standin/services/platformCentre";
import { g_game, minutes, seconds, startGame, type TestGame, TR } from "../harness";
import { nativeShell } from "../hosts";
import { loseLine } from "../support/loseLine";
import { AUCTIONS, NEW_PLAYER, OPEN_MARKET } from "../support/marketWindow";
import { ownPlayer } from "../support/playerWindow";
import { OPEN_ROSTER, WINDOW } from "../support/roster";
import { follow } from "../support/screenEntry";

/** Buys skill money, as a tap does. */
function buy(game: TestGame) {
  const { club } = game.standin.at();
  const before = club.gold;
  const onSuccess = vi.fn();
  initiative.player(() =>
    g_game.net.SendHttpEx(Command.SkillMoneyExchange, { TeamId: club.id }, onSuccess),
  );
  return { isAnswered: () => onSuccess.mock.calls.length > 0, spent: () => before - club.gold };
}

const PRICE = 25_000;

it.each([
  ["fails", 5],
  ["hangs", 20],
] as const)(
  "the game goes on by itself after the connection %s for 15 seconds, at most %i seconds later",
  async (passage, delay) => {
    const game = await startGame({ stopAt: "page" });
    for (const goal of ["Launch", "Login", "Main"] as const) {
      loseLine(game, seconds(15), passage);
      await game.reachState(goal);
    }
    loseLine(game, seconds(15), passage);
    const { isAnswered, spent } = buy(game);
    await game.until(isAnswered, seconds(15 + delay));
    expect([spent(), game.box(), game.masks()]).toEqual([PRICE, undefined, []]);
  },
);

it.each(["fails", "hangs"] as const)(
  "a player whose connection %s for minutes is told so, and stays on the same screen however often he retries",
  async (passage) => {
    const game = await startGame();
    await game.tap("gamescene_main1/btn_setting");
    loseLine(game, minutes(12), passage);
    const { isAnswered, spent } = buy(game);
    await game.wait(seconds(14));
    expect(game.box()).toBeUndefined();
    for (let press = 0; press < 30; press++) {
      await game.until(() => game.box(), seconds(20));
      expect(game.box()).toMatchObject({ system: true, content: TR("Reconnect_tips") });
      await game.answer();
    }
    // The box also closes by itself when the server answers.
    await game.until(() => game.box());
    await game.until(isAnswered, minutes(3));
    await game.settle();
    expect([spent(), game.box(), game.isShown("gamesetting")]).toEqual([PRICE, undefined, true]);
  },
);

describe("a client that reaches everything but the game server", () => {
  /** Has a gateway report that the game server is down. The other services still answer. */
  function removeServer(game: TestGame): () => void {
    const { server } = game.backend;
    game.backend.server = (request) =>
      request.url.endsWith(GAME_PATH) ? { status: 502, body: "" } : server?.(request);
    return () => Object.assign(game.backend, { server });
  }

  /** Confirms every box for `ms` milliseconds, or until the game restarts. */
  async function press(game: TestGame, ms: number): Promise<void> {
    const end = clock.uptime + ms;
    while (clock.uptime < end && game.state === "Main" && !game.host.page.reloads) {
      if (game.box()) await game.answer();
      await game.wait(seconds(1));
    }
  }

  it("carries on after an outage of three minutes, and restarts the game after a longer one", async () => {
    const game = await startGame();
    const bringBack = removeServer(game);
    const { isAnswered, spent } = buy(game);
    await press(game, minutes(3));
    expect(game.state).toBe("Main");
    bringBack();
    await game.until(isAnswered, seconds(20));
    expect([spent(), game.box()]).toEqual([PRICE, undefined]);

    removeServer(game);
    buy(game);
    await press(game, minutes(4));
    expect(game.state).not.toBe("Main");
  });

  it.each([
    ["says that the server is closed", { is_open: 2, notice: "Back soon" }],
    ["names another game server", { serverip: "/game2" }],
  ])("reloads the page when the platform centre %s", async (_, news) => {
    const game = await startGame({ host: nativeShell({ system: "ios" }) });
    removeServer(game);
    buy(game);
    await press(game, seconds(30));
    expect(game.host.page.reloads).toBe(0);
    const { server } = centreState({ world: game.standin.world, now: game.standin.now });
    Object.assign(server, news);
    await press(game, seconds(20));
    expect(game.host.page.reloads).toBe(1);
    await game.reload("page");
  });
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
  initiative.player(() => g_game.net.EnterGame(g_game.net.server_list[0].id, entered));
  await game.until(() => entered.mock.calls.length, seconds(1));
});

it("an idle player is not told of a lost connection, and his first tap after its return works at once", async () => {
  const game = await startGame();
  loseLine(game, minutes(15));
  const { length } = game.backend.requests;
  await game.wait(minutes(15));
  expect([game.box(), game.masks()]).toEqual([undefined, []]);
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
  loseLine(game, minutes(90) + seconds(10));
  const { isAnswered } = buy(game);
  await game.wait(seconds(5));
  await game.skip(minutes(90));
  await game.until(isAnswered, seconds(15));
  expect([game.box(), game.state]).toEqual([undefined, "Main"]);
});

it("the first tap after the phone wakes is answered soon, even if a reply was lost while it slept", async () => {
  const game = await startGame();
  game.standin.faults.add(Command.HeartJump, "lost");
  g_game.net.ReqHeartJump();
  await game.skip(minutes(10));
  const { isAnswered } = buy(game);
  await game.until(isAnswered, seconds(8));
});

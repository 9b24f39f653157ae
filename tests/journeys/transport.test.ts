/*
 * Checks how the client's queue of requests and its heartbeat cope with a server that refuses,
 * delays, loses, repeats or cuts its answers. Every test gets a fresh game. It sets up its faults
 * or replaces the line first, because they must be in place when the request goes out. Then it
 * sends, lets simulated time pass, and looks at the handlers, the masks, the message boxes and the
 * commands that reached the server.
 */
import { beforeEach, describe, expect, it, vi } from "vitest";
import { clock } from "../../src/engine";
import { Application } from "../../src/game/Application";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EMailType } from "../../src/qz/QGameEnum";
import { g_game, minutes, seconds, startGame, type TestGame, TR } from "../harness";
import { touchPoint } from "../harness/controls";

let game: TestGame;

beforeEach(async () => {
  game = await startGame();
  // Starting a game sends commands of its own. Emptying the record lets the tests count from zero.
  game.standin.commands.length = 0;
});

const heartbeats = () => game.timesSent(Command.HeartJump);

/**
 * Looks up `g_game.net` at each call, so it uses whatever object is there at that moment.
 */
const ask: typeof g_game.net.SendHttpEx = (...args) => g_game.net.SendHttpEx(...args);

describe("requests", () => {
  it("go out one at a time, and one sent by a reply's handler queues behind those already waiting", async () => {
    const order: string[] = [];
    const send = (name: string, then?: () => void) =>
      ask(Command.HeartJump, {}, () => order.push(name), undefined, then);
    const before = game.backend.requests.length;
    // "third" is sent while "first" is being answered, when "second" is already waiting, so it has
    // to come last. Both earlier requests hold a mask from the start, although just one has gone
    // out.
    send("first", () => send("third"));
    send("second");
    expect(game.backend.requests.length - before).toBe(1);
    expect(game.masks()).toEqual(["SendHttp100", "SendHttp100"]);
    await game.settle();
    expect(order).toEqual(["first", "second", "third"]);
  });

  it("are sent again with the same bytes whenever 30 seconds have passed without an answer", async () => {
    // Two attempts get no answer, so the request goes out at 0, 30 and 60 seconds and the third
    // attempt succeeds. After 29 seconds there must still be one.
    game.standin.faults.add(Command.HeartJump, "timeout", 2);
    const onSuccess = vi.fn();
    const { length } = game.backend.requests;
    const sent = () => game.backend.requests.slice(length).map(({ body }) => body);
    ask(Command.HeartJump, {}, onSuccess);
    await game.wait(seconds(29));
    const [first, ...others] = sent();
    expect(others).toEqual([]);
    await game.until(() => onSuccess.mock.calls.length > 0, minutes(1));
    // Limited to the first three, because other requests can follow once this one has been
    // answered.
    expect(sent().slice(0, 3)).toEqual([first, first, first]);
  });

  it("reach the server only once if it takes 29 seconds to answer, and bring up no message box", async () => {
    // A delay of 29 seconds stays just below the 30 after which a request is repeated.
    game.backend.line = { delayMs: () => seconds(29), passage: () => "passes" };
    const onSuccess = vi.fn();
    const noteBox = vi.spyOn(Application, "MessageBoxSystemOk");
    ask(Command.SkillMoneyExchange, { TeamId: game.standin.at().club.id }, onSuccess);
    await game.until(() => onSuccess.mock.calls.length > 0, seconds(30));
    expect([game.timesSent(Command.SkillMoneyExchange), noteBox.mock.calls]).toEqual([1, []]);
  });

  it.each([
    ["the reply is lost", "lost"],
    ["the reply is late", "late"],
    ["the request arrives twice", "doubled"],
  ] as const)("are carried out only once when %s", async (_, fault) => {
    game.standin.faults.add(Command.SkillMoneyExchange, fault);
    const { club } = game.standin.at();
    // `gold` is a copy from before the request, while `club.gold` is read again afterwards.
    // Carrying out the exchange twice would cost 50,000 instead of 25,000.
    const { gold, id: TeamId } = club;
    const onSuccess = vi.fn();
    ask(Command.SkillMoneyExchange, { TeamId }, onSuccess);
    await game.until(() => onSuccess.mock.calls.length > 0);
    expect(gold - club.gold).toBe(25_000);
    expect(onSuccess).toHaveBeenCalledExactlyOnceWith(
      expect.objectContaining({ Money: String(club.gold) }),
    );
    expect(game.masks()).toEqual([]);
  });

  it("get the first answer again on a retry, even if a new request would be refused", async () => {
    game.standin.faults.add(Command.SkillMoneyExchange, "lost");
    // This refusal waits for the next request that the server treats as new. Success therefore
    // shows that the retry got the stored first answer.
    game.standin.faults.add(Command.SkillMoneyExchange, { code: -1 });
    const onSuccess = vi.fn();
    const TeamId = game.standin.at().club.id;
    g_game.net.SendHttpEx(Command.SkillMoneyExchange, { TeamId }, onSuccess);
    await game.until(() => onSuccess.mock.calls.length > 0);
  });

  it("pass a refusal to the sender's failure handler, or show an error if there is none", async () => {
    game.allowErrors("network error Code=");
    game.standin.faults.add(Command.OpenBet, { code: -1 }, 2);
    const [onFailure, never] = [vi.fn(), vi.fn()];
    // `never` stands in for both the success handler and the last callback, so neither may run
    // after a refusal. The failure handler gets the code and a reply with default values.
    ask(Command.OpenBet, { TeamId: "1" }, never, onFailure, never);
    await game.settle();
    expect(onFailure).toHaveBeenCalledWith(-1, expect.objectContaining({ BetCount: 0 }));
    expect(game.log.join()).toContain("OpenBet");
    expect(game.box()).toBeUndefined();

    ask(Command.OpenBet, { TeamId: "1" }, never);
    await game.settle();
    expect(game.box()).toMatchObject({ title: "Oops!", content: TR("Network_disconnected_Tips1") });
    expect(never).not.toHaveBeenCalled();
  });

  it("fail without blocking the queue if their data cannot be encoded", async () => {
    game.allowErrors("was not sent");
    const [onFailure, onNext] = [vi.fn(), vi.fn()];
    // One request fails over an id that isn't a number, the other over its 70,000 characters.
    // Neither may reach the server, and the heartbeat behind them must still go out.
    ask(Command.OpenBet, { TeamId: "junk" }, undefined, onFailure);
    ask(Command.H5SaveString, { Data: "x".repeat(70_000) }, undefined, onFailure);
    ask(Command.HeartJump, {}, onNext);
    await game.settle();
    expect(onFailure).toHaveBeenCalledTimes(2);
    expect(onNext).toHaveBeenCalledTimes(1);
    expect(game.standin.commands).toEqual([Command.HeartJump]);
  });

  it("continue even if the handler of new mail throws an error", async () => {
    g_game.mgr_mail_box.fun_tables.map_new_mail_handler.set(EMailType.Cup, () => {
      throw new Error("A broken reaction");
    });
    game.standin.sendMail({ Type: EMailType.Cup });
    const [onFirst, onNext] = [vi.fn(), vi.fn()];
    ask(Command.HeartJump, {}, onFirst);
    ask(Command.HeartJump, {}, onNext);
    // The error surfaces in the first `settle`. The second one lets the rest of the queue finish.
    await expect(game.settle()).rejects.toThrow("A broken reaction");
    await game.settle();
    expect(onFirst).toHaveBeenCalledTimes(1);
    expect(onNext).toHaveBeenCalledTimes(1);
  });

  // The texts are functions because this table is built before `beforeEach` has started a game.
  it.each([
    ["the session is invalid", { code: 5 }, () => TR("Reconnect_tips")],
    ["the session has ended", { code: 12 }, () => `${TR("Network_disconnected_Tips2")}(12)`],
    ["a reply is truncated", "cut", () => TR("Reconnect_tips")],
  ] as const)("stop when %s, until the user restarts the game", async (_, fault, text) => {
    game.allowErrors("_OnGameHttpRespWrap");
    game.standin.faults.add(Command.HeartJump, fault, 3);
    const never = vi.fn();
    ask(Command.HeartJump, {}, never, never);
    // Waits behind the failing request, and must not go out while the message is open.
    g_game.net.SendHttpExNoMask(Command.OpenBet, { TeamId: "1" }, never, never);
    await game.settle();
    expect(game.box()).toMatchObject({ system: true, content: text() });
    expect(game.standin.commands).not.toContain(Command.OpenBet);
    // Cleared before the answer, which restarts the game, so that the new start doesn't meet the
    // same fault.
    game.standin.faults.clear();
    await game.answer();
    await game.reachState();
    expect(never).not.toHaveBeenCalled();
  });

  it("call no handler after a restart", async () => {
    const never = vi.fn();
    // Taken before the restart, so the second request goes through the old object too.
    const { net } = g_game;
    net.SendHttpEx(Command.HeartJump, {}, never, never);
    Application.Restart();
    net.SendHttpEx(Command.HeartJump, {}, never, never);
    await game.reachState();
    expect(never).not.toHaveBeenCalled();
  });

  it("can download a file, and report why a download failed", async () => {
    const done = vi.fn();
    // Answers with the address minus its first two characters: "/ab" gives "b", which is byte 98,
    // and "/a" gives nothing, which counts as a failure.
    game.backend.server = ({ url }) => ({
      status: url === "/gone" ? 404 : 200,
      body: url.slice(2),
    });
    for (const url of ["/ab", "/a", "/gone"]) g_game.net.SendHttpGetBin(url, done);
    await game.settle();
    expect(done.mock.calls).toEqual([
      [Uint8Array.of(98)],
      [undefined, "no data!!!"],
      [undefined, "HTTP 404"],
    ]);
  });
});

it("requests in the background block nothing, and fail without a message", async () => {
  game.standin.faults.add(Command.OpenTask, { code: 7 });
  g_game.net.SendHttpExNoMask(Command.OpenTask, { TeamId: "1" });
  expect(game.masks()).toEqual([]);
  await game.settle();
  // A count of 1 also shows that the refused request isn't repeated.
  expect([game.timesSent(Command.OpenTask), game.box()]).toEqual([1, undefined]);
});

describe("the heartbeat", () => {
  it("is sent once a minute, or at once on request, and updates the balances", async () => {
    await game.wait(seconds(55));
    expect(heartbeats()).toBe(0);
    await game.wait(seconds(10));
    expect(heartbeats()).toBe(1);

    // Changed on the server alone, so the new balance can reach the client with the heartbeat's
    // answer.
    game.standin.at().club.diamonds = 4321;
    g_game.net.ReqHeartJump();
    await game.settle();
    expect(heartbeats()).toBe(2);
    expect(g_game.mgr_currency.diamond).toBe(4321);
  });

  it("is sent at once when the device's clock has been set back", async () => {
    // With the clock 20 minutes back, waiting for the old due time would silence the heartbeat for
    // that long.
    await game.skip(-minutes(20));
    expect(heartbeats()).toBe(1);
  });

  it("keeps the clock right when the connection drops before its answer comes", async () => {
    const end = clock.now() + minutes(3);
    let passed = 0;
    // The first passage, the heartbeat on its way out, gets through. From the second on, which is
    // its answer, everything fails until three minutes are over.
    game.backend.line = {
      delayMs: () => 0,
      passage: () => (passed++ > 0 && clock.now() < end ? "fails" : "passes"),
    };
    g_game.net.ReqHeartJump();
    await game.wait(minutes(3) + seconds(50));
    expect(heartbeats()).toBe(2);
    // An answer from before the break carries a time that is minutes old. Taking it as current
    // would leave the client's clock behind.
    expect(game.standin.now - g_game.GetServerTime()).toBeLessThan(2);
  });

  it("doesn't block the user while the server is slow to answer", async () => {
    game.standin.faults.add(Command.HeartJump, "timeout");
    g_game.net.ReqHeartJump();
    await game.until(() => heartbeats() === 1);
    // Doesn't settle, so that the tap happens while the heartbeat is still unanswered. The window
    // must open within 2 seconds, long before a retry is due.
    await game.tapAt(touchPoint("gamescene_main1/btn_setting"), { settle: false });
    await game.until(() => game.isShown("gamesetting"), seconds(2));
  });

  it("is sent again one minute after a refusal, not at once", async () => {
    game.standin.faults.add(Command.HeartJump, { code: 7 });
    g_game.net.ReqHeartJump();
    await game.wait(seconds(5));
    expect([heartbeats(), game.masks(), game.box()]).toEqual([1, [], undefined]);
    await game.skip(minutes(1));
    expect(heartbeats()).toBe(2);
  });
});

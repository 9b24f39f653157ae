/*
 * Records the server-time offsets, in seconds from the start of the test, at which scheduled
 * checks or requests run, and compares them with the expected timeline. A game is started anew for
 * each test, so no check is left over from an earlier one.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { g_game, seconds, startGame, type TestGame } from "../../../tests/harness";

describe("scheduled checks", () => {
  let game: TestGame;
  let start: number;
  const elapsed = () => g_game.GetServerTime() - start;

  beforeEach(async () => {
    game = await startGame();
    start = g_game.GetServerTime();
  });

  it("are retried every 5 seconds until they succeed, without making up for tries missed during a long pause", async () => {
    const tried: number[] = [];
    // The interval 0 selects the default of 5, and `push` returns the new length, so the fourth
    // try succeeds. The try due at 12 runs at 19, later than 12 + 5, so the next comes at 19 + 5 =
    // 24.
    g_game.schedule.AddScheduleAtTime(0, start + 2, () => tried.push(elapsed()) === 4);
    await game.until(() => tried.length === 2);
    await game.skip(seconds(12));
    await game.wait(seconds(20));
    expect(tried).toEqual([2, 7, 19, 24]);
  });

  it("continue without delay after the server's time was an hour ahead and has been corrected", async () => {
    const tried: number[] = [];
    g_game.schedule.AddScheduleAtTime(5, start + 2, () => tried.push(elapsed()) === 4);
    g_game.SetServerTime(start + 3600);
    await game.until(() => tried.length === 1);
    // The try at 3600 set the next for 3605. Back at 0, that wait exceeds the interval of 5, so
    // the check runs at once.
    g_game.SetServerTime(start);
    await game.wait(seconds(14));
    expect(tried).toEqual([3600, 0, 5, 10]);
  });

  it.each([
    ["ask the server again only after it has answered", false, [10, 40]],
    ["ask the server only once if they are set to stop after its first answer", true, [10]],
  ])("%s", async (_, stop, expected) => {
    const asked: number[] = [];
    let version = 0;
    const answerLate = (delay: number, completion: () => void) => {
      asked.push(elapsed());
      g_game.timer.Once(seconds(delay), undefined, () => {
        version++;
        completion();
      });
    };
    // The context 17 arrives as `delay`: the request at 10 is answered at 27, the retry at 30 sees
    // the new version, and the next round is due at 40.
    g_game.schedule.ScheduleAtLoopFuncTime(
      5,
      () => g_game.GetServerTime() + 10,
      () => version,
      (snapshot) => version > snapshot,
      answerLate,
      17,
      stop,
    );
    await game.wait(seconds(55));
    expect(asked).toEqual(expected);
  });

  it("run only once per frame, even if they are due again at once", async () => {
    let rounds = 0;
    g_game.schedule.ScheduleAtLoopFuncTime(
      5,
      () => start,
      () => rounds++,
      () => true,
      () => {},
      undefined,
    );
    // The first snapshot is taken while scheduling, so 6 stands for five ticks of one round each.
    await game.wait(100);
    expect(rounds).toBe(6);
  });
});

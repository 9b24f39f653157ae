/*
 * Checks how a red dot reacts to events, timers, a change of control and disposal. A small
 * subclass of `Prompt` counts its checks and daily calls, and is shown while the user has gold.
 * Each test starts a fresh game through `start`, then changes the gold or moves the clock and
 * compares the counters.
 */
import { describe, expect, it } from "vitest";
import { days, g_game, seconds, startGame } from "../../../tests/harness";
import { Sprite } from "../../engine";
import { EGameEvent } from "../QGameEvent";
import { GetPassSecond } from "../tools/season";
import { Prompt } from "./Prompt";
import { PromptGroup } from "./PromptGroup";

/**
 * In seconds, like the intervals that `_SynTimeInternal` takes.
 */
const PERIOD = 300;

class PromptRich extends Prompt {
  checks = 0;
  daysPassed = 0;

  Init(): void {
    this._Reg(EGameEvent.GoldUpdate);
    // This event already has a handler from the line above, so the second one must be ignored. If
    // it replaced or joined the first, a change of gold would raise `daysPassed`.
    this._RegMsg(EGameEvent.GoldUpdate, this._OnDayPass);
    this._SynTimeInternal(this._UpdateVisible, PERIOD);
    this._SynDayPass(this._OnDayPass);
    this._UpdateVisible();
  }

  /** The watch sends news every minute, which would hide the dot's own timer. */
  override FollowNews(): void {}

  protected _CheckVisible(): boolean {
    this.checks++;
    return g_game.mgr_currency.gold > 0;
  }

  private _OnDayPass(): void {
    this.daysPassed++;
  }
}

async function start() {
  const game = await startGame();
  const group = new PromptGroup();
  // Starts hidden, so that a visible dot proves that `Init` has updated it.
  const dot = Object.assign(new Sprite(), { visible: false });
  return { game, group, dot, prompt: group.Add(PromptRich, dot) };
}

describe("a red dot", () => {
  it("shows its state on whichever control it has been given, and keeps only the first handler for each event", async () => {
    const { prompt, dot } = await start();
    expect(dot.visible).toBe(true);
    expect(prompt.checks).toBe(1);
    g_game.mgr_currency.UpdateCurrency(0);
    expect(dot.visible).toBe(false);
    expect(prompt.daysPassed).toBe(0);
    prompt.SetCtrl(undefined);
    g_game.mgr_currency.UpdateCurrency(5);
    // The dot was taken away before the gold changed, so it keeps its old state although the
    // condition now holds.
    expect(dot.visible).toBe(false);
    expect(prompt.CheckVisible()).toBe(true);
    prompt.SetCtrl(dot);
    expect(dot.visible).toBe(true);
  });

  it.each([
    ["doesn't check its state again before its interval is over", [PERIOD - 5], 0],
    ["checks its state again after its interval", [PERIOD + 1], 1],
    [
      "makes up for a pause of several intervals with a single check",
      [PERIOD * 5.5, PERIOD - 10],
      1,
    ],
    [
      "checks its state again a full interval after the end of a long pause",
      [PERIOD * 5.5, PERIOD + 1],
      2,
    ],
  ])("%s", async (_, pauses, runs) => {
    const { game, prompt } = await start();
    for (const pause of pauses) await game.skip(seconds(pause));
    // Subtracts the check made by `Init`. In the third case, 1650 seconds bring one check, and the
    // 290 after it fall short of a new interval of 300.
    expect(prompt.checks - 1).toBe(runs);
  });

  it("still checks its state once per interval after the clock was a day ahead for a moment", async () => {
    const { game, prompt } = await start();
    const now = g_game.GetServerTime();
    // Server time is in seconds, so the day is divided by the length of a second. The clock jumps
    // ahead and then back.
    for (const time of [now + days(1) / seconds(1), now]) {
      g_game.SetServerTime(time);
      await game.wait(seconds(1));
    }
    const before = prompt.checks;
    await game.skip(seconds(PERIOD));
    expect(prompt.checks - before).toBe(1);
  });

  it("runs its daily handler when the next day of the season begins", async () => {
    const { game, prompt } = await start();
    // Stops 10 seconds before the next day of the season. The 12 seconds that follow cross the
    // boundary by 2.
    await game.skip(days(1) - seconds(GetPassSecond() + 10));
    expect(prompt.daysPassed).toBe(0);
    await game.skip(seconds(12));
    expect(prompt.daysPassed).toBe(1);
  });

  it("no longer updates once its owner has disposed of it", async () => {
    const { game, group, prompt, dot } = await start();
    group.Dispose();
    // The emptied group is used again. The new dot has no control, yet its daily handler must run
    // while the old dot's stays silent.
    const successor = group.Add(PromptRich);
    g_game.mgr_currency.UpdateCurrency(0);
    await game.skip(days(1));
    expect(prompt.checks).toBe(1);
    expect(prompt.daysPassed).toBe(0);
    // With no gold left, an update would have hidden the dot.
    expect(dot.visible).toBe(true);
    expect(successor.daysPassed).toBe(1);
  });
});

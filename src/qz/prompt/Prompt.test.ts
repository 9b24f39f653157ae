import { describe, expect, it } from "vitest";
import { days, g_game, seconds, startGame } from "../../../tests/harness";
import { Sprite } from "../../engine";
import { EGameEvent } from "../QGameEvent";
import { GetPassSecond } from "../tools/season";
import { Prompt } from "./Prompt";
import { PromptGroup } from "./PromptGroup";

const PERIOD = 300;

class PromptRich extends Prompt {
  checks = 0;
  daysPassed = 0;

  Init(): void {
    this._Reg(EGameEvent.GoldUpdate);
    this._RegMsg(EGameEvent.GoldUpdate, this._OnDayPass);
    this._SynTimeInternal(this._UpdateVisible, PERIOD);
    this._SynDayPass(this._OnDayPass);
    this._UpdateVisible();
  }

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
  const dot = Object.assign(new Sprite(), { visible: false });
  return { game, group, dot, prompt: group.Add(PromptRich, dot) };
}

describe("a red dot", () => {
  it("runs only its first handler of an event, and shows its state on whichever control it has", async () => {
    const { prompt, dot } = await start();
    expect([dot.visible, prompt.checks]).toEqual([true, 1]);
    g_game.mgr_currency.UpdateCurrency(0);
    expect([dot.visible, prompt.daysPassed]).toEqual([false, 0]);
    prompt.SetCtrl(undefined);
    g_game.mgr_currency.UpdateCurrency(5);
    expect([dot.visible, prompt.CheckVisible()]).toEqual([false, true]);
    prompt.SetCtrl(dot);
    expect(dot.visible).toBe(true);
  });

  it.each([
    [[PERIOD - 5], 0],
    [[PERIOD + 1], 1],
    [[PERIOD * 5.5, PERIOD - 10], 1],
    [[PERIOD * 5.5, PERIOD + 1], 2],
  ])("after pauses of %j seconds has run its timer %d times", async (pauses, runs) => {
    const { game, prompt } = await start();
    for (const pause of pauses) await game.skip(seconds(pause));
    expect(prompt.checks - 1).toBe(runs);
  });

  it("keeps to its timer after the clock was a day ahead", async () => {
    const { game, prompt } = await start();
    const now = g_game.GetServerTime();
    for (const time of [now + days(1) / seconds(1), now]) {
      g_game.SetServerTime(time);
      await game.wait(seconds(1));
    }
    const before = prompt.checks;
    await game.skip(seconds(PERIOD));
    expect(prompt.checks - before).toBe(1);
  });

  it("learns when the next day of the season begins", async () => {
    const { game, prompt } = await start();
    await game.skip(days(1) - seconds(GetPassSecond() + 10));
    expect(prompt.daysPassed).toBe(0);
    await game.skip(seconds(12));
    expect(prompt.daysPassed).toBe(1);
  });

  it("no longer updates once its owner has disposed of it", async () => {
    const { game, group, prompt, dot } = await start();
    group.Dispose();
    const successor = group.Add(PromptRich);
    g_game.mgr_currency.UpdateCurrency(0);
    await game.skip(days(1));
    expect([prompt.checks, prompt.daysPassed, dot.visible]).toEqual([1, 0, true]);
    expect(successor.daysPassed).toBe(1);
  });
});

/*
 * Drives Game frame by frame with small logging managers, then checks its server time against a
 * clock that the test moves by hand.
 */
import { describe, expect, it } from "vitest";
import { clock } from "../engine";
import { Game } from "./Game";
import { GameManager } from "./manager/GameManager";

describe("the game object", () => {
  it("updates its managers only when all of them are ready, and never after it has been destroyed", () => {
    const log: string[] = [];
    const game = new (class extends Game {
      override OnInitializeCompleted(): void {
        log.push(`ready in ${this.frame}`);
      }
    })();
    // Returns a class, not an object, because AddManager constructs the manager itself.
    const manager = (name: string, readyIn: number) =>
      class extends GameManager {
        Initialize = () => log.push(`start ${name}`);
        Destroy = () => log.push(`stop ${name}`);
        Tick = () => log.push(`tick ${name}`);
        IsInitComplete = () => game.frame >= readyIn;
      };
    game.AddManager(manager("a", 2));
    game.AddManager(manager("b", 4));
    game.Initialize();
    for (let frame = 0; frame < 5; frame++) game.Tick();
    game.Destroy();
    game.Tick();
    // Manager b is ready in frame 4, so frames 1 to 3 tick nobody and frames 4 and 5 tick both.
    // Destroy runs in reverse order. The sixth tick finds no managers left to await, so it reports
    // readiness again but ticks none.
    expect(log.join(", ")).toBe(
      "start a, start b, ready in 4, tick a, tick b, tick a, tick b, stop b, stop a, ready in 6",
    );
  });

  it("never gives an earlier server time than the server last sent, even if the device's clock is set back", () => {
    const game = new Game();
    clock.reset(50_500);
    expect(game.GetServerTime()).toBe(50);
    game.SetServerTime(1000);
    clock.tick(53_499);
    // 53,499 - 50,500 = 2,999 ms, which counts as 2 whole seconds.
    expect(game.GetServerTime()).toBe(1002);
    clock.tick(10_000);
    expect(game.GetServerTime()).toBe(1000);
  });
});

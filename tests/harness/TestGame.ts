import { g_game } from "../../src/game/globals";
import type { EnumCommandId } from "../../src/proto/msgCommandId";
import { EGameState } from "../../src/qz/QGameEnum";
import type { Standin } from "../../standin";
import { SIGN_IN_BUTTONS } from "./controls";
import { Player } from "./Player";
import type { Device } from "./RunningClient";

export type StateName = keyof typeof EGameState;

/** The real client, played against the stand-in. */
export class TestGame extends Player {
  constructor(
    readonly standin: Standin,
    device: Device,
    now: number,
  ) {
    super({ ...device, server: (request) => standin.handle(request) }, now);
  }

  /** Undefined until the game has launched. */
  get state(): StateName | undefined {
    const id = this.isRunning ? g_game.state.Current()?.id : undefined;
    return id === undefined ? id : (EGameState[id] as StateName);
  }

  /** How many requests of a command have reached the stand-in. */
  timesSent(command: EnumCommandId): number {
    return this.standin.commands.filter((sent) => sent === command).length;
  }

  /** Leaps to a time of the server's clock, in seconds. */
  skipTo(time: number): Promise<void> {
    return this.skip((time - g_game.GetServerTime()) * 1000);
  }

  /**
   * Plays on until the state is reached, and confirms what the sign-in asks. Fails at a message
   * box, unless `answer` is given to deal with it.
   */
  async reachState(goal: StateName = "Main", answer?: () => Promise<void>): Promise<void> {
    const unanswered = new Set(SIGN_IN_BUTTONS);
    const question = () => [...unanswered].find((path) => this.isShown(path));
    while (this.state !== goal) {
      if (this.box() && !answer)
        throw new Error(`A box bars the way to ${goal}\n${this.describe()}`);
      if (this.box()) await answer?.();
      const path = question();
      if (path && unanswered.delete(path)) await this.tap(path, { settle: false });
      await this.until(() => this.state === goal || this.box() || question());
    }
    if (goal === "Main") await this.settle();
  }

  /** Opens the page again, with the same storage on the device and the same world. */
  async reload(stopAt: StateName | "page" = "Main"): Promise<void> {
    this.reopenPage();
    if (stopAt !== "page") await this.reachState(stopAt);
  }
}

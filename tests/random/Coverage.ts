import { EnumCommandId } from "../../src/proto/msgCommandId";
import { g_game, type TestGame } from "../harness";
import { guideStep } from "./obeyGuide";

/** How far one or more random runs have come. */
export class Coverage {
  steps = 0;
  failedTransfers = 0;
  /** By path. The cells of a list count as one. */
  readonly controls = new Set<string>();
  readonly screens = new Set<string>();
  readonly commands = new Set<number>();
  readonly guideSteps = new Set<string>();
  /**
   * The steps at which the user left a guide's screens, so that the guide waits hidden for his
   * return.
   */
  readonly guideStepsLeft = new Set<string>();
  private readonly registered = new Set<string>();

  get missedScreens(): string[] {
    return [...this.registered].filter((name) => !this.screens.has(name));
  }

  noteScreens(game: TestGame): void {
    for (const name of game.openScreens()) this.screens.add(name);
    const step = guideStep({ game });
    if (step) this.guideSteps.add(step);
    if (game.state === "Main") for (const { name } of g_game.ui.screens) this.registered.add(name);
  }

  toString(): string {
    return [
      `Steps: ${this.steps}`,
      `Requests and downloads made to fail: ${this.failedTransfers}`,
      `Distinct controls used: ${this.controls.size}`,
      `Commands sent (${this.commands.size}): ${[...this.commands]
        .map((it) => EnumCommandId[it])
        .sort()
        .join(", ")}`,
      `Guide steps seen (${this.guideSteps.size}): ${[...this.guideSteps].sort().join(", ")}`,
      `Guide steps left waiting: ${[...this.guideStepsLeft].sort().join(", ") || "none"}`,
      `Screens reached (${this.screens.size}): ${[...this.screens].sort().join(", ")}`,
      `Screens missed: ${this.missedScreens.join(", ") || "none"}`,
    ].join("\n");
  }
}

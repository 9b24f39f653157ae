import { expect, it } from "vitest";
import { EBoxScoreType as Stat } from "../../src/qz/QGameEnum";
import { sampleSetup } from "../../tests/support/sampleRecord";
import { playMatch } from "./playMatch";
import { FRAMES_PER_SECOND } from "./types";

it("gives starters about the minutes that their club has set", () => {
  const setup = sampleSetup(1);
  const minutes = [48, 40, 24];
  setup.sides[0].minutes = minutes;
  const { lines } = playMatch(setup).result[0];
  for (const [place, wanted] of minutes.entries()) {
    const played = lines[place][Stat.FramePlayed] / FRAMES_PER_SECOND / 60;
    expect(Math.abs(played - wanted)).toBeLessThan(3);
  }
});

import { expect, it } from "vitest";
import { ETacticType, EBoxScoreType as Stat } from "../../src/qz/QGameEnum";
import { sampleSetup } from "../../tests/support/sampleRecord";
import { fieldedLineup } from "../world/lineups";
import { playMatch } from "./playMatch";
import { FRAMES_PER_SECOND, PointKind } from "./types";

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

it("lets the tactics of both sides decide where points are scored", () => {
  const { Equilibria, OutsideLines, InsideLine } = ETacticType;
  const seasonOf = (TacOff: number, TacDef: number) => {
    const points = { threes: 0, paint: 0 };
    for (let seed = 1; seed <= 40; seed++) {
      const setup = sampleSetup(seed);
      for (const [side, choice] of [{ TacOff }, { TacDef }].entries()) {
        const lineup = fieldedLineup(setup.sides[side]);
        setup.sides[side].lineup = { ...lineup, tactics: { ...lineup.tactics, ...choice } };
      }
      const { pointsByKind } = playMatch(setup).result[0];
      points.threes += pointsByKind[PointKind.Three];
      points.paint += pointsByKind[PointKind.Paint];
    }
    return points;
  };
  const usual = seasonOf(Equilibria, Equilibria);
  expect(seasonOf(OutsideLines, Equilibria).threes).toBeGreaterThan(usual.threes * 1.25);
  expect(seasonOf(InsideLine, Equilibria).paint).toBeGreaterThan(usual.paint * 1.15);
  expect(seasonOf(Equilibria, OutsideLines).threes).toBeLessThan(usual.threes);
  expect(seasonOf(Equilibria, InsideLine).paint).toBeLessThan(usual.paint);
});

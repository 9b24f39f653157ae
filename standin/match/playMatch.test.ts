/*
 * Plays batches of seeded matches and checks how they turn out as a whole, since a single match
 * proves little about a tendency. Most tests change one setting of a sample setup and read totals
 * from the result or the list of plays. Comparisons use the same seeds on both sides, so the
 * setting is the only thing the test itself varies. Rules that must hold without exception are
 * checked over more seeds, by looking for the worst case or for an empty list of offenders.
 */
import { expect, it } from "vitest";
import { range } from "../../content/tables/lib/tables";
import { EDefensiveInstensity, ETacticType, EBoxScoreType as Stat } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import { required } from "../../tests/support/required";
import { sampleSetup } from "../../tests/support/sampleRecord";
import { fieldedLineup } from "../world/lineups";
import { spendMorale, USUAL_MORALE } from "../world/morale";
import { playMatch } from "./playMatch";
import { Scorekeeper } from "./Scorekeeper";
import { FRAMES_PER_SECOND, otherSide, PointKind, QUARTERS, SHOT_CLOCK } from "./types";

it("starters play about as many minutes of a match as their club has set", () => {
  const minutes = [48, 40, 24];
  const matches = range(1, 40).map((seed) => {
    const setup = sampleSetup(seed);
    setup.sides[0].minutes = minutes;
    return playMatch(setup).result[0].lines;
  });
  for (const [place, wanted] of minutes.entries()) {
    // The average per match in frames, turned into minutes below. A single match may stray further
    // than the one minute allowed.
    const frames = sumOf(matches, (lines) => lines[place][Stat.FramePlayed]) / matches.length;
    const played = frames / FRAMES_PER_SECOND / 60;
    expect(Math.abs(played - wanted)).toBeLessThan(1);
  }
});

it("the first three quarters seldom end with time left after the last play", () => {
  const plays = range(1, 40).flatMap((seed) => playMatch(sampleSetup(seed)).plays);
  // The period is tested first, which keeps `index + 1` inside the list: a match's last play is
  // never in an early quarter.
  const ends = plays.filter(
    ({ period }, index) => period < QUARTERS - 1 && plays[index + 1].kind === "periodEnd",
  );
  // One slow ending in eight is already too many: of 120 quarters, at most 14 may end with more
  // than 2 seconds unused.
  expect(ends.filter(({ clock }) => clock > 2).length).toBeLessThan(ends.length / 8);
});

it("a side that leads in the last seconds of a match holds the ball until the buzzer", () => {
  const interruptions = range(1, 250).flatMap((seed) => {
    const setup = sampleSetup(seed);
    const keeper = new Scorekeeper(setup);
    return playMatch(setup).plays.filter((play) => {
      // Every play has to be noted before any early return, or the score would fall behind. It
      // therefore already includes the play being judged.
      keeper.note(play);
      const { side, period, clock } = play;
      const leads = keeper.result[side].score > keeper.result[otherSide(side)].score;
      if (!leads || period < QUARTERS - 1) return false;
      // Made shots are left out, because such a shot may itself have brought the lead.
      return play.kind === "timeout" ? clock < 24 : play.kind === "shot" && !play.made && clock < 9;
    });
  });
  expect(interruptions).toEqual([]);
});

it("nobody holds the ball for longer than the shot clock at the end of a match", () => {
  // The play before the closing one shows how much time was then run off without another play.
  const held = range(1, 250).map((seed) => playMatch(sampleSetup(seed)).plays.at(-2)?.clock);
  expect(Math.max(...held.map(required))).toBeLessThanOrEqual(SHOT_CLOCK);
});

it("nobody gets a sixth foul, even if the starters play the whole match", () => {
  const fouls = range(1, 100).flatMap((seed) => {
    const setup = sampleSetup(seed);
    for (const side of setup.sides) side.minutes = range(1, 5).map(() => 48);
    return playMatch(setup).result.flatMap(({ lines }) => lines.map((line) => line[Stat.PF]));
  });
  // Exactly 5, not at most 5: somebody must come to the brink, or the test would show nothing
  // about the limit.
  expect(Math.max(...fouls)).toBe(5);
});

it("players who have to play on when they are tired score less", () => {
  // Everyone starts and is set to play 48 minutes in both cases, so only the point at which they
  // tire differs: after 28 minutes or not before the end.
  const points = (freshMinutes: number) =>
    sumOf(range(1, 40), (seed) => {
      const setup = sampleSetup(seed);
      setup.sides[0].minutes = range(1, 5).map(() => 48);
      for (const player of setup.sides[0].players) player.freshMinutes = freshMinutes;
      return playMatch(setup).result[0].score;
    });
  expect(points(28)).toBeLessThan(points(48));
});

it("a club that defends harder in a match concedes fewer points but loses morale", () => {
  const { Clutch, Relaxed } = EDefensiveInstensity;
  // Shared by both calls to `spendMorale`, so their order matters: the first leaves 60 and the
  // second brings it up to 70.
  const club = { morale: USUAL_MORALE };
  const pointsAgainst = (effort: number) => {
    const matches = range(1, 40).map((seed) => {
      const setup = sampleSetup(seed);
      // The effort belongs to side 1, so its effect is read from the score of side 0.
      setup.sides[1].effort = effort;
      return playMatch(setup).result[0].score;
    });
    return sumOf(matches, (score) => score);
  };
  expect(pointsAgainst(spendMorale(club, Clutch))).toBeLessThan(pointsAgainst(0));
  expect(club.morale).toBe(60);
  expect(pointsAgainst(spendMorale(club, Relaxed))).toBeGreaterThan(pointsAgainst(0));
  expect(club.morale).toBe(70);
});

it("the tactics of both clubs affect how many points are scored with three-pointers and how many under the basket", () => {
  const { Equilibria, OutsideLines, InsideLine } = ETacticType;
  const seasonOf = (TacOff: number, TacDef: number) => {
    const points = { threes: 0, paint: 0 };
    for (let seed = 1; seed <= 40; seed++) {
      const setup = sampleSetup(seed);
      // Side 0 gets the attacking choice and side 1 the defending one, and only side 0's points
      // are counted.
      for (const [side, choice] of [{ TacOff }, { TacDef }].entries()) {
        const lineup = fieldedLineup(setup.sides[side]);
        // Copies the lineup and its tactics, so the objects that `fieldedLineup` returned are not
        // altered.
        setup.sides[side].lineup = { ...lineup, tactics: { ...lineup.tactics, ...choice } };
      }
      const { pointsByKind } = playMatch(setup).result[0];
      points.threes += pointsByKind[PointKind.Three];
      points.paint += pointsByKind[PointKind.Paint];
    }
    return points;
  };
  const usual = seasonOf(Equilibria, Equilibria);
  // Attacking choices must have a clear effect: from 1000 usual points, threes must pass 1250. For
  // the defence any drop is enough.
  expect(seasonOf(OutsideLines, Equilibria).threes).toBeGreaterThan(usual.threes * 1.25);
  expect(seasonOf(InsideLine, Equilibria).paint).toBeGreaterThan(usual.paint * 1.15);
  expect(seasonOf(Equilibria, OutsideLines).threes).toBeLessThan(usual.threes);
  expect(seasonOf(Equilibria, InsideLine).paint).toBeLessThan(usual.paint);
});

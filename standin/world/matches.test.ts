/*
 * Checks that the match simulation rewards what it should, by playing the same series with a club
 * in a better and a worse state and comparing totals. The last two tests look at the sample world
 * itself: how its league clubs attack, and which of its played matches carry a home edge. All
 * tests share one seeded world, so the series change only a copy of a club.
 */
import { expect, it } from "vitest";
import { deriveRatings, type Mix, mixEntries, RATING_MIXES } from "../../content/facts/ratings";
import { range } from "../../content/tables/lib/tables";
import { EMatchType, EBoxScoreType as Stat } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import { createStandin } from "..";
import { playMatch } from "../match/playMatch";
import { fieldedLineup } from "./lineups";
import { type PlayedMatch, sideSetup } from "./matches";
import { leagueClubs } from "./state";
import type { Club, Player } from "./types";

const { world } = createStandin({ seed: 1, day: 19 }).at();

/** Ninety matches of a club against its league, after `prepare` has changed it. */
function playLeague(prepare: (club: Club) => void) {
  const [club, ...others] = leagueClubs(world);
  // The world is shared by the tests below, so `prepare` must not touch the original.
  const changed = structuredClone(club);
  prepare(changed);
  const own = sideSetup(changed);
  const rivals = others.map((rival) => sideSetup(rival));
  // Both variants of a club get the same seeds and the same order of rivals, so a difference in
  // the totals comes from `prepare`.
  return range(1, 90).map(
    (seed) => playMatch({ seed, sides: [own, rivals[seed % rivals.length]] }).result,
  );
}

function teach(players: readonly Player[], skills: Mix = {}, points: number): void {
  for (const { attributes } of players) {
    // Attributes are stored in hundredths, so 95 points become 9500. Only the names in the mix
    // count here; its weights are ignored.
    for (const [attribute] of mixEntries(skills)) attributes[attribute] = 100 * points;
    // Ratings that depend on the changed attributes must be derived again, or they would keep
    // their old values.
    deriveRatings(attributes);
  }
}

const { Physical, OffensiveFundamental, Playmaking, Rebounding2 } = RATING_MIXES;
const withAll = (skills: Mix | undefined, points: number) => (club: Club) =>
  teach(club.players, skills, points);
/**
 * `playerSetup` adds the form minus 3 to the ratings, so 5 means 2 points more and 1 means 2
 * points less.
 */
const withForm = (form: number) => (club: Club) => {
  for (const player of club.players) player.form = form;
};

it.each<[string, (club: Club) => void, (club: Club) => void]>([
  ["are fitter", withAll(Physical, 95), withAll(Physical, 25)],
  [
    "understand offense better",
    withAll(OffensiveFundamental, 95),
    withAll(OffensiveFundamental, 25),
  ],
  ["pass better", withAll(Playmaking, 95), withAll(Playmaking, 25)],
  ["rebound better", withAll(Rebounding2, 95), withAll(Rebounding2, 25)],
  ["are in better form", withForm(5), withForm(1)],
  ["play in their own positions", () => {}, ({ starters }) => void starters.reverse()],
])("a club does better if its players %s", (_, improve, worsen) => {
  const margin = (prepare: (club: Club) => void) =>
    sumOf(playLeague(prepare), ([own, rival]) => own.score - rival.score);
  expect(margin(improve)).toBeGreaterThan(margin(worsen));
});

it.each([
  ["steals more balls", "Steal", Stat.STL],
  ["blocks more shots", "Block", Stat.BLK],
] as const)("a player %s if he is better at it", (_, skill, stat) => {
  const count = (points: number) => {
    const matches = playLeague(({ players }) => teach(players.slice(0, 1), { [skill]: 1 }, points));
    return sumOf(matches, ([own]) => own.lines[0][stat]);
  };
  // Asks for a clear gap, not just any: 100 at 45 points call for more than 150 at 95.
  expect(count(95)).toBeGreaterThan(1.5 * count(45));
});

it("league rivals attack in different ways, so no defence is the best against all", () => {
  const sides = leagueClubs(world).map((club) => sideSetup(club));
  const attacks = sides.map((side) => fieldedLineup(side).tactics.TacOff);
  expect(new Set(attacks).size).toBe(3);
});

it("clubs have a home advantage in the league, but not in the cup", () => {
  const advantages = (type: EMatchType) =>
    world.matches
      .filter((match): match is PlayedMatch => match.type === type && match.played !== undefined)
      .map(({ played }) => played.setup.sides[0].homeEdge ?? 0);
  // The smallest edge is above 0, so every league match played so far has one. A missing edge
  // counts as 0.
  expect(Math.min(...advantages(EMatchType.LEAGUE))).toBeGreaterThan(0);
  // Needs at least one played cup match, because the maximum of an empty list is -Infinity.
  expect(Math.max(...advantages(EMatchType.CUP))).toBe(0);
});

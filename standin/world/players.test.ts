/*
 * Checks how a match squad is picked and what a departure does to a club, with a separate world
 * from `createStandin` for each test. The first two tests alter the lineup or the players' fitness
 * before calling `matchSquad`. The others send players through `movePlayer` and look at the club
 * afterwards.
 */
import { expect, it } from "vitest";
import { required } from "../../tests/support/required";
import { createStandin } from "..";
import { lineupOf } from "./lineups";
import { matchSquad } from "./players";
import { movePlayer } from "./transfers";

it("a match squad has the reserves named in the lineup, and one of them replaces a starter who has left the club", () => {
  const { club } = createStandin({ club: "new" }).at();
  const [starter, ...others] = club.starters;
  const placed = [...club.starters, ...club.bench];
  const spare = club.players.map(({ id }) => id).filter((id) => !placed.includes(id));
  const reserves = spare.slice(-2);
  const squad = (starters: string[]) =>
    matchSquad({ ...club, starters, reserves }).map((it) => it.id);

  // The chosen ten come first, so the reserves begin at index 10. They are ordered by rating,
  // hence the sorting on both sides.
  expect(
    squad([starter, ...others])
      .slice(10)
      .sort(),
  ).toEqual([...reserves].sort());
  // No player has the id "gone", so the first place falls to the better reserve.
  expect(reserves).toContain(squad(["gone", ...others])[0]);
});

it("a match squad has at least five players, even if fewer are fit", () => {
  const { club, now } = createStandin({ club: "new" }).at();
  // Only three stay fit, so `matchSquad` has to fall back on the injured.
  for (const player of club.players.slice(3)) player.injury = { id: 1, until: now + 1 };
  expect(matchSquad(club).length).toBeGreaterThanOrEqual(5);
});

it("everybody keeps his place in the lineup when a player who is not in it leaves the club", () => {
  const at = createStandin().at();
  const { starters, bench, reserves } = lineupOf(at);
  expect(reserves.length).toBeGreaterThan(0);
  const placed = [...starters, ...bench, ...reserves];
  const player = required(at.club.players.find(({ id }) => !placed.includes(id)));
  movePlayer(at, { player, from: at.club });
  expect(lineupOf(at)).toMatchObject({ starters, bench, reserves });
});

it.each([1, 2, 3])("a player can leave any club (random seed %i)", (seed) => {
  const at = createStandin({ seed }).at();
  for (const club of at.world.clubs) {
    const [player] = club.players;
    movePlayer(at, { player, from: club });
    // `movePlayer` gives the club a new array, so the list is read again here.
    expect(club.players).not.toContain(player);
  }
});

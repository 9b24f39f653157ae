import { expect, it } from "vitest";
import { createStandin } from "..";
import { matchSquad } from "./players";

it("fields the reserves that the lineup names, also for a starter who has left", () => {
  const { club } = createStandin({ club: "new" }).at();
  const [starter, ...others] = club.starters;
  const placed = [...club.starters, ...club.bench];
  const spare = club.players.map(({ id }) => id).filter((id) => !placed.includes(id));
  const reserves = spare.slice(-2);
  const squad = (starters: string[]) =>
    matchSquad({ ...club, starters, reserves }).map((it) => it.id);

  expect(
    squad([starter, ...others])
      .slice(10)
      .sort(),
  ).toEqual([...reserves].sort());
  expect(reserves).toContain(squad(["gone", ...others])[0]);
});

it("fields five also when fewer are fit", () => {
  const { club, now } = createStandin({ club: "new" }).at();
  for (const player of club.players.slice(3)) player.injury = { id: 1, until: now + 1 };
  expect(matchSquad(club).length).toBeGreaterThanOrEqual(5);
});

/*
 * Checks how the lineups of opposing clubs are fetched, kept fit, edited and stored. fetchLineup
 * requests a club's lineup and returns the object that the manager then holds; tests write into
 * that object and call MaintainData to save it, and savedLineups shows what the device has kept. A
 * reload or a skipped day in between tells what comes from the device and what has to be fetched
 * again.
 */
import { expect, it } from "vitest";
import { DAY } from "../../content/facts/season";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { NO_PLAYER } from "../../src/qz/data/roster/lineup";
import { savedLineups } from "../../src/qz/data/roster/savedLineups";
import { EGameEvent } from "../../src/qz/QGameEvent";
import type { Club } from "../../standin/world/types";
import { days, g_game, seconds, startGame, type TestGame } from "../harness";
import entries from "../support/entries/roster";
import { RIVAL, tab } from "../support/roster";
import { follow } from "../support/screenEntry";

/**
 * Clubs with an injury of their own are left out, so the clubs chosen have only the injuries that
 * a test adds. It has to be called before injure.
 */
function rivals(game: TestGame): Club[] {
  const { world, club } = game.standin.at();
  return world.clubs.filter((it) => it !== club && it.players.every(({ injury }) => !injury));
}

async function fetchLineup(game: TestGame, { id }: Club) {
  g_game.mgr_pvp.SendPVPSimDefence(id);
  await game.settle();
  g_game.message.Send(EGameEvent.RoleRosterMainClose);
  await game.settle();
  return lineupOf(id);
}

function lineupOf(teamId: string) {
  const roster = g_game.mgr_pvp.GetTeamRosterInfo(teamId);
  if (!roster) throw new Error("No lineup is held for the club");
  return roster.team_info;
}

function injure(game: TestGame, players: Club["players"]) {
  for (const player of players) player.injury = { id: 1, until: game.standin.now + 9 * DAY };
}

it("an opponent's lineup with an injured player is replaced by a lineup of fit players", async () => {
  const game = await startGame();
  const [one, other] = rivals(game);
  const [hurt] = one.players;
  // The first club loses one player, the second all but its first three.
  injure(game, [hurt, ...other.players.slice(3)]);

  const lineup = await fetchLineup(game, one);
  expect(lineup.arrAllPlayerId).toHaveLength(9);
  expect(lineup.arrAllPlayerId).not.toContain(hurt.id);
  expect(lineup).toMatchObject({
    arrBenchPlayerId: new Array(5).fill(NO_PLAYER),
    arrStaminaPer: new Array(5).fill(30),
    ...{ tacOff: 1, tacDef: 1, ignoreFoul: 1, ignoreGarbageTime: 1 },
  });

  const { arrStartPlayerId, arrAllPlayerId } = await fetchLineup(game, other);
  // Three fit players fill three places and the other two hold NO_PLAYER, which the list of all
  // players leaves out.
  expect(arrStartPlayerId.map((id) => id === NO_PLAYER)).toEqual([false, false, false, true, true]);
  expect(arrAllPlayerId).toEqual(arrStartPlayerId.slice(0, 3));
});

it("an empty starting place in an opponent's saved lineup survives a reload, but is filled when the lineup is fetched again", async () => {
  const game = await startGame();
  const [rival] = rivals(game);
  const lineup = await fetchLineup(game, rival);
  lineup.arrStartPlayerId[1] = NO_PLAYER;
  g_game.mgr_pvp.MaintainData(rival.id);
  await game.reload();
  // with returns a changed copy, so rival.starters stays as it is for the comparison below.
  expect(lineupOf(rival.id).arrStartPlayerId).toEqual(rival.starters.with(1, NO_PLAYER));
  expect((await fetchLineup(game, rival)).arrStartPlayerId).toEqual(rival.starters);
});

it("when an opponent's lineup is fetched again a day later, the user's changes to it are restored", async () => {
  const game = await startGame();
  const [rival] = rivals(game);
  const lineup = await fetchLineup(game, rival);
  const [{ last_modify_time }] = savedLineups();
  // Five seconds pass so that a new last_modify_time would differ from the one noted above. The
  // check at the end shows that neither the edit nor the second fetch has changed it.
  await game.wait(seconds(5));
  lineup.arrStaminaPer[0] = 41;
  g_game.mgr_pvp.MaintainData(rival.id);

  await game.skip(days(1));
  await game.reload();
  expect(g_game.mgr_pvp.GetTeamRosterInfo(rival.id)).toBeUndefined();
  expect((await fetchLineup(game, rival)).arrStaminaPer[0]).toBe(41);
  expect(savedLineups()).toMatchObject([{ last_modify_time }]);
});

it("the device keeps only the ten opponents' lineups that were fetched last", async () => {
  const game = await startGame();
  // Eleven clubs are one more than the device keeps.
  const clubs = rivals(game).slice(0, 11);
  for (const club of clubs) {
    await fetchLineup(game, club);
    // The pause gives each fetch a time of its own, so that it is clear which is the oldest:
    // clubs[0], the one that slice(1) drops below.
    await game.wait(seconds(1));
  }
  const kept = savedLineups().map(({ team_id }) => team_id);
  expect(kept.sort()).toEqual(
    clubs
      .slice(1)
      .map(({ id }) => id)
      .sort(),
  );
});

it("the season figures of an opponent's players are fetched only when the tactics tab is opened", async () => {
  const game = await startGame();
  const asked = () => game.timesSent(Command.GetTeamSeasonOverview);
  await follow(game, entries.UIRoleRosterMain.open);
  expect(asked()).toBe(0);
  await game.tap(tab(1, RIVAL.window));
  expect(asked()).toBe(1);
});

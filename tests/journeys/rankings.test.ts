import { expect, it } from "vitest";
import { Tab } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { openClub } from "../../src/qz/common/links";
import { EUnionLimitType } from "../../src/qz/QGameEnum";
import { strengthOf } from "../../standin/world/identity";
import { rankedClubs } from "../../standin/world/ranking";
import { isFull, unions } from "../../standin/world/unions";
import { g_game, startGame, type TestGame, TR } from "../harness";
import { changeReplies } from "../support/changeReplies";
import { expectBox } from "../support/expectBox";

const PROFILE = "teamoverview_tap01";
/** Both rankings of clubs have this layout, and a path finds the one that is shown. */
const CLUBS = "rank_tap01";
const UNIONS = "rank_tap03";

/**
 * Goes through the user's own profile, so "nation" means the country of his own club. The game
 * must be on its main screen.
 */
async function openRanking(game: TestGame, scope: "world" | "nation") {
  await game.tap("gamescene_main1/spt_head");
  await game.tap(`${PROFILE}/btn_${scope}_rank`);
}

/**
 * The same two taps switch in either direction, as the first entry of the small list leads to the
 * other order.
 */
async function switchNationalOrder(game: TestGame) {
  await game.tap(`${CLUBS}/btn_switch`);
  await game.tap("rank_tip/lst_tab/#0/btn_tab");
}

/**
 * The names in the first four rows, enough to tell two orders apart.
 */
const leaders = (game: TestGame, scene: string) =>
  [0, 1, 2, 3].map((place) => game.text(`${scene}/lst_rank/#${place}/lb_name`));

it("a ranking keeps its tab and order after a visit to a rival, and each list is fetched only once", async () => {
  const game = await startGame();
  const { world, club } = game.standin.at();
  // Changes the level of one rival so that ranking by level and by strength differ. This must
  // happen before `byRank` is computed and before the game loads the list.
  rankedClubs(world, club.country).filter((it) => it !== club)[1].leagueLevel = 8;
  const byRank = rankedClubs(world, club.country);
  const byStrength = byRank.toSorted((a, b) => strengthOf(b) - strengthOf(a));
  const names = (clubs: typeof byRank) => clubs.slice(0, 4).map(({ name }) => name);
  // If both orders had the same leaders, the checks after a switch would prove nothing.
  expect(names(byStrength)).not.toEqual(names(byRank));

  await openRanking(game, "nation");
  expect(leaders(game, CLUBS)).toEqual(names(byRank));
  // `indexOf` counts from 0, places from 1.
  expect(game.text(`${CLUBS}/box_mine/lb_rank`)).toBe(String(byRank.indexOf(club) + 1));
  await switchNationalOrder(game);
  const rival = byStrength.filter((it) => it !== club)[0];
  await game.tap(`${CLUBS}/lst_rank/~${rival.name}`);
  expect(game.text(`${PROFILE}/rlb_name`)).toBe(rival.name);
  await game.tap("teamoverview/btn_close");

  expect(game.text(`${CLUBS}/btn_switch`)).toBe(TR("TeamOverview_AverageQuality"));
  expect(leaders(game, CLUBS)).toEqual(names(byStrength));
  await switchNationalOrder(game);
  expect(leaders(game, CLUBS)).toEqual(names(byRank));
  // The lists were shown four times: by rank, by strength, by strength again after the visit, and
  // by rank. Two requests mean one for each order.
  expect(game.timesSent(Command.GetTeamRank)).toBe(2);
});

it("tapping a foreign club's national rank opens the ranking of that club's country", async () => {
  const game = await startGame();
  const { world, club } = game.standin.at();
  // The world ranking on the first tab is where a club from another country can be found and
  // tapped.
  const foreigner = rankedClubs(world).filter((it) => it.country !== club.country)[0];
  await openRanking(game, "nation");
  await game.tap("rank/tab_fun/item0");
  await game.tap(`${CLUBS}/lst_rank/~${foreigner.name}`);
  await game.tap(`${PROFILE}/btn_nation_rank`);
  expect(game.texts(`${CLUBS}/lst_rank`)).toContain(foreigner.name);
  // Looks at the whole tab, so the user's club may not appear outside the list either.
  expect(game.texts(CLUBS)).not.toContain(club.name);
  await game.tap("rank/btn_close");
  expect(game.openScreens()).toEqual(["UIMain"]);
});

it("a ranking and its title stay unchanged when the server refuses to switch the order", async () => {
  const game = await startGame();
  await openRanking(game, "nation");
  const before = game.texts(CLUBS);
  game.allowErrors("network error Code=-1");
  // Added only after the ranking has loaded, so that the refusal hits the request for the other
  // order.
  game.standin.faults.add(Command.GetTeamRank, { code: -1 });
  await switchNationalOrder(game);
  await game.answer();
  expect(game.texts(CLUBS)).toEqual(before);
});

it("a ranking that the server refused to send isn't shown as empty, and is requested again when its tab is reopened", async () => {
  const game = await startGame();
  game.allowErrors("network error Code=-1");
  const { faults } = game.standin;
  // The last step relies on these refusals being used up by the first requests.
  for (const command of [Command.GetTeamRank, Command.GetUnionRank])
    faults.add(command, { code: -1 });
  await openRanking(game, "world");
  await game.answer();
  // An empty ranking would show this text, which would be untrue after a refusal.
  expect(game.texts(CLUBS)).not.toContain(TR("rank_tip"));
  await game.tap("rank/tab_fun/item2");
  await game.answer();
  expect(game.texts(UNIONS)).not.toContain(TR("rank_tip"));
  await game.tap("rank/tab_fun/item0");
  expect(leaders(game, CLUBS)[0]).toBe(rankedClubs(game.standin.at().world)[0].name);
});

it("the ranking of unions lets a club apply to a union, or join an open one at once", async () => {
  const game = await startGame();
  const at = game.standin.at();
  // The first union with this rule that has room and whose level the user's club reaches, so that
  // nothing but the rule decides what happens.
  const withRule = (rule: EUnionLimitType) =>
    unions(at).filter(
      (it) => it.rule === rule && !isFull(it) && it.level <= at.club.leagueLevel,
    )[0];
  const details = `${UNIONS}/lst_rank/~${TR("union_list_number")}`;
  // The unions have changed their rules since the ranking was loaded.
  changeReplies(game, Command.GetUnionRank, ({ UnionRankArray }) => {
    // Only the reply is altered, not the server's unions. The client thus sees an open union as
    // restricted and the other way round, and must go by the server's answer when the user taps
    // the button.
    const { None, LeagueLevel } = EUnionLimitType;
    for (const { UnionOverview } of UnionRankArray)
      UnionOverview.LimitType = UnionOverview.LimitType === None ? LeagueLevel : None;
  });
  await openRanking(game, "world");
  await game.tap("rank/tab_fun/item2");

  await game.tap(`${UNIONS}/lst_rank/~${withRule(EUnionLimitType.LeagueLevel).name}`);
  await game.tap(`${details}/btn_join`);
  await expectBox(game, TR("union_list_join_tip"));
  expect(game.text(`${details}/btn_join`)).toBe(TR("union_list_applied"));

  // Chosen by the server's rule, although the list shows it as restricted.
  const open = withRule(EUnionLimitType.None);
  await game.tap(`${UNIONS}/lst_rank/~${open.name}`);
  await game.tap(`${details}/btn_join`);
  expect(game.text(`${UNIONS}/box_mine/lb_name`)).toBe(open.name);
  // Joining at once leaves the button gray and needs no box.
  expect([game.control(`${details}/btn_join`).gray, game.box()]).toEqual([true, undefined]);
});

it("closing one window after another leads back from a foreign country's ranking to the ranking opened first", async () => {
  const game = await startGame();
  const { world, club } = game.standin.at();
  const rival = rankedClubs(world, club.country).find((it) => it !== club && it.inLeague);
  const foreigner = rankedClubs(world).find((it) => it.country !== club.country);
  if (!rival || !foreigner) throw new Error("Nobody to visit");

  await openRanking(game, "nation");
  const home = game.texts(`${CLUBS}/lst_rank`);
  await game.tap(`${CLUBS}/lst_rank/~${rival.name}`);
  // Leaves the first tab, so that it can be seen later whether the profile comes back on the same
  // one.
  await game.tap("teamoverview/tab_fun/item1");
  // The windows now pile up: national ranking, rival's profile, his schedule, the foreigner's
  // profile and the ranking of that country. The ranking and the profile each occur twice with
  // different contents.
  g_game.mgr_schedule.QueryFriendSchedule({ team_id: rival.id, team_name: rival.name });
  await game.settle();
  openClub(foreigner.id);
  await game.settle();
  await game.tap(`${PROFILE}/btn_nation_rank`);
  expect(game.texts(`${CLUBS}/lst_rank`)).toContain(foreigner.name);

  // The next tap is already on the schedule, so the foreigner's profile needs no closing of its
  // own.
  await game.tap("rank/btn_close");
  await game.tap("friendschedules/btn_close");
  expect(game.control("teamoverview/tab_fun", Tab).selectedIndex).toBe(1);
  expect(game.text("teamoverview_tap02/box_player2/lb_name")).toBe(rival.name);
  await game.tap("teamoverview/btn_close");
  expect(game.texts(`${CLUBS}/lst_rank`)).toEqual(home);
  await game.tap("rank/btn_close");
  expect(game.openScreens()).toEqual(["UIMain"]);
});

/*
 * Plays through the cup and the national cup on chosen days of the season: refusal before they
 * begin, the list of rounds, the bracket, the ranking and the help. Most tests open a window by
 * the taps of the shared season entries and read texts, tints and skins from its controls. Some
 * first change the matches on the simulated server, which takes a reload to reach the game, while
 * others change the data that the game has already loaded, which shows when a window is drawn
 * again.
 */
import { expect, it } from "vitest";
import { EMatchType, ENationalCupType } from "../../src/qz/QGameEnum";
import { g_game, startGame, type TestGame, TR } from "../harness";
import entries from "../support/entries/season";
import { expectBox } from "../support/expectBox";
import { follow } from "../support/screenEntry";

const CUP = "gamecenter_cup/pan_match";
const NATIONAL = "gamecenter_nationalcup";
const BRACKET = `${NATIONAL}_tap02`;
const QUARTER = `${BRACKET}_group`;
const RANKING = `${NATIONAL}_tap03`;

/**
 * White leaves a picture's colours as they are, so a control with another tint counts as
 * highlighted.
 */
const isTinted = (game: TestGame, path: string) => game.control(path).tint !== "#FFFFFF";

it("the cup and the national cup cannot be opened before they have begun", async () => {
  const game = await startGame();
  await follow(game, entries.UIMatchEventCenter.open);
  for (const [entry, key] of [
    "Tip_cup_game_not_start",
    "Tip_nation_cup_game_not_start",
  ].entries()) {
    // The keys are numbered from 0 but the events tapped here from 1: the cup is in row #1 and the
    // national cup in row #2.
    await game.tap(`gamecenter/lst_event/#${entry + 1}`);
    await expectBox(game, TR(key));
  }
});

it("the cup window lists the rounds from the quarter-finals on, and opens match reports", async () => {
  const game = await startGame({ day: 15 });
  await follow(game, entries.UIMatchEventCupMain.open);
  // Headings and matches share one list: heading 0 is followed by four quarter-finals in rows 1 to
  // 4, heading 5 by two semi-finals in rows 6 and 7, and heading 8 by the final in row 9.
  const headings = [0, 5, 8].map((row) => game.text(`${CUP}/item${row}`));
  expect(headings).toEqual(["Quarterfinals", "Semifinals Neutral court", "Final Neutral court"]);
  expect(game.isShown(`${CUP}/item9/lb_time`)).toBe(true);
  expect(game.isShown(`${CUP}/item1/img_home`)).toBe(false);
  // Read before the tap, to be looked for in the report that opens.
  const score = game.text(`${CUP}/item1/lb_home_score`);
  await game.tap(`${CUP}/item1/box_match`);
  expect(game.texts("challenge_tips_bg")).toContain(score);
});

it('the national cup\'s bracket shows the clubs of the next matches, and only "VS" where they are not known yet', async () => {
  const game = await startGame({ day: 10, nationalCup: true });
  const { world, club } = game.standin.at();
  // Puts the user's club at home: even then, the next round must not show it as already through.
  for (const tie of world.matches.filter((it) => it.awayId === club.id && !it.played)) {
    // Swaps the two sides in place, so the user's club keeps its opponent and its date.
    [tie.homeId, tie.awayId] = [tie.awayId, tie.homeId];
  }
  // The game loaded the matches when it started, so it has to load them again to see the swap.
  await game.reload();
  await follow(game, [...entries.UIEventNationalCupMain.open, `${NATIONAL}/tab_show/item1`]);
  const own = [1, 2, 3, 4].filter((group) => isTinted(game, `${BRACKET}/box_${group}`));
  expect(own).toHaveLength(1);
  // The list holds one number, as just checked, so it turns into plain text here: [3] gives
  // "box_3".
  await game.tap(`${BRACKET}/box_${own}`);
  const ties = ["box_1", "box_2", "box_qut"].map((tie) => game.text(`${QUARTER}/${tie}`));
  // The first two ties are known and have digits in their text. The third depends on their
  // results, so it has no clubs yet.
  expect(ties).toEqual([expect.stringMatching(/\d/), expect.stringMatching(/\d/), "VS"]);
  await game.tap(`${QUARTER}/btn_close`);
  expect(game.text(`${BRACKET}/box_final`)).toBe("VS");
});

it("the national cup's bracket highlights only the quarter with the user's club, and opens match reports", async () => {
  const game = await startGame({ day: 19, nationalCup: true });
  await follow(game, [...entries.UIEventNationalCupMain.open, `${NATIONAL}/tab_show/item1`]);
  const groups = [1, 2, 3, 4];
  const [own, ...strays] = groups.filter((group) => isTinted(game, `${BRACKET}/box_${group}`));
  // Picks the next quarter and wraps around at the end: 1 gives 2, and 4 gives 1.
  const other = (own % groups.length) + 1;
  const tintedTies = () =>
    ["box_1", "box_2"].filter((tie) => isTinted(game, `${QUARTER}/${tie}/img_bg`));
  expect(strays).toEqual([]);
  await game.tap(`${BRACKET}/box_${own}`);
  // The path is right only if exactly one tie is highlighted. Two would give "box_1,box_2", which
  // names no control, so this line also checks the number.
  expect(game.text(`${QUARTER}/${tintedTies()}`)).toContain(g_game.mgr_role_info.roleName);
  await follow(game, [`${QUARTER}/btn_close`, `${BRACKET}/box_${other}`]);
  expect(tintedTies()).toEqual([]);
  await game.tap(`${QUARTER}/btn_close`);

  const score = game.text(`${BRACKET}/box_final/lb_away_score`);
  const scores = ["away", "home"].map((side) => `${BRACKET}/box_final/lb_${side}_score`);
  // Neither score of the final fades on its dark plate, not even the loser's.
  expect(scores.map((it) => game.control(it).alpha)).toEqual([1, 1]);
  await game.tap(`${BRACKET}/box_final/box_match`);
  expect(game.texts("challenge_tips_bg")).toContain(score);
  // Meanwhile the server has put another club in the place of the user's.
  for (const match of g_game.mgr_schedule.GetMatchListByType(EMatchType.COUNTRY_CUP_KNOCKOUT)) {
    for (const side of [match.home_team, match.away_team]) if (side?.is_self) side.team_id = "7";
  }
  // Closing the report uncovers the bracket, which must follow the changed schedule and not keep
  // the highlight it was drawn with.
  await game.tap("challenge_tips_bg/btn_close");
  expect(isTinted(game, `${BRACKET}/box_${own}`)).toBe(false);
});

it("the national cup's ranking highlights the top sixteen clubs, and its help lists the countries that take part", async () => {
  const game = await startGame({ nationalCup: true });
  await follow(game, [...entries.UIEventNationalCupMain.open, `${NATIONAL}/tab_show/item2`]);
  expect(game.text(`${RANKING}/lst_team/#0/lb_num`)).toBe("1");
  expect(game.text(`${RANKING}/box_mine`)).toContain(g_game.mgr_role_info.roleName);
  // Rows count from 0, so row 15 is the sixteenth club, the last one highlighted, and row 16 is
  // the first below the line.
  const zones = [15, 16].map((row) => game.control(`${RANKING}/lst_team/#${row}/img_bg`).skin);
  expect(zones).toEqual(["ui/basic/bg_title_g.png", "ui/basic/bg_title_b.png"]);

  const cup = g_game.mgr_schedule.NationalCupInfo;
  const europeans = g_game.zdb.country.rows.filter((it) => it.Continent === 2).slice(0, 6);
  // The expected text has nothing for id 9999, so the help must leave out an id without a country
  // and still list the six after it.
  cup.CountryArr = [9999, ...europeans.map((it) => it.Id)];
  await game.tap(`${NATIONAL}/btn_tips`);
  const countries = `${NATIONAL}_tips/plst_nation`;
  const names = europeans.map(({ Id }) => TR(`countryname_${Id}`));
  expect(game.text(countries)).toBe(["Europe", ...names].join(" "));
  // Row 0 is the continent's heading. The six countries follow four to a row, which makes 4 and 2
  // flags.
  expect([1, 2].map((row) => game.images(`${countries}/item${row}`).length)).toEqual([4, 2]);

  cup.Type = ENationalCupType.National;
  // Leaves the window and enters it again, so that it is drawn for the new type.
  await follow(game, [
    `${NATIONAL}_tips/btn_close`,
    `${NATIONAL}/btn_close`,
    "gamecenter/lst_event/#2",
  ]);
  expect(game.text(`${NATIONAL}/rlb_nation`)).toContain(
    TR(`countryname_${g_game.mgr_role_info.country}`),
  );
  expect(game.isShown(`${NATIONAL}/btn_tips`)).toBe(false);
});

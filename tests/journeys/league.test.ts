import { describe, expect, it } from "vitest";
import { List, Panel, pointer } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { SeasonReward } from "../../src/proto/msgprotoclass_qz";
import { CLeagueHistorySessionReward } from "../../src/qz/data/season/CLeagueHistorySessionReward";
import {
  ELeaguePlayerRankType,
  EMatchType,
  EPlayerSummaryDataType,
  EBoxScoreType as Stat,
} from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { UListPanel } from "../../src/ui_ext";
import { sumOf } from "../../src/utils/numbers";
import { SERVER_FAILURE } from "../../standin/feature";
import { alumni } from "../../standin/season/alumni";
import { seasonRecords } from "../../standin/season/archive";
import { finishedMatchesOf, sideOf } from "../../standin/world/matches";
import { findPlayer } from "../../standin/world/players";
import { g_game, hours, seconds, startGame, type TestGame, TR } from "../harness";
import { touchPoint } from "../harness/controls";
import { changeReplies } from "../support/changeReplies";
import entries from "../support/entries/season";
import { expectBox } from "../support/expectBox";
import { recordEvents } from "../support/recordEvents";
import { required } from "../support/required";
import { follow } from "../support/screenEntry";

/**
 * The items under this path are numbered from 0: standings, schedule, leaders and history. The
 * full list and the awards have no item here, as they open from controls inside the leaders and
 * the history.
 */
const TABS = "gamecenter_league/tab_show";
const STANDINGS = "gamecenter_league_tap01";
const SCHEDULE = "gamecenter_league_tap02/plst_main";
const LEADERS = "gamecenter_league_tap03/lst_rank";
const FULL_LIST = "gamecenter_league_tap03_more";
const HISTORY = "gamecenter_league_tap04";
const AWARDS = "gamecenter_league_tap04_awards";

/**
 * The tab is tapped even when it is the first one, so the steps are the same for all four. A tab
 * that refuses to open leaves the window on the one before it.
 */
async function openLeague(game: TestGame, tab = 0): Promise<void> {
  await follow(game, [...entries.UIEventLeagueMain.open, `${TABS}/item${tab}`]);
}

/**
 * The drop's name serves for both the button and the list under it: "project" taps btn_project and
 * then the entry of lst_project that bears the text. The history tab has to be open already.
 */
async function choose(game: TestGame, drop: "league" | "project" | "match", text: string) {
  await follow(game, [`${HISTORY}/btn_${drop}`, `${HISTORY}/lst_${drop}/~${text}`]);
}

/**
 * Reads one label from each of the ten rows, top to bottom. The names and the figures lie in two
 * lists, so the same index in both has to mean the same club.
 */
const column = (game: TestGame, list: string, label: string) =>
  Array.from({ length: 10 }, (_, row) => game.text(`${STANDINGS}/${list}/item${row}/${label}`));

/** The row that a list panel shows at its top. */
function topRow(game: TestGame, path: string): string {
  // Picks the first child whose upper edge isn't above the scroll position. With rows at 200 and
  // 300 and a scroll value of 250, the row at 300 counts as the top one, though part of the row at
  // 200 is still visible.
  const list = game.control(path, UListPanel);
  return game.text(`${path}/${list.children.find(({ y }) => y >= list.getScrollValue())?.name}`);
}

it("after a league round, the standings, the leaders and the schedule agree with the match results", async () => {
  const game = await startGame();
  // The checks below need exactly nine finished league games of the club, and the tenth round as
  // the next one.
  await game.skip(hours(10));
  await openLeague(game);
  const at = game.standin.at();
  const games = finishedMatchesOf(at, at.club.id).filter((it) => it.type === EMatchType.LEAGUE);
  // Results are stored as home and away, so the sign is turned when the club played away. A 98:105
  // gives -7 if the club was at home, and (98 - 105) * -1 = 7 if it was the visitor.
  const margins = games.map((match) => {
    const [home, away] = match.played.result;
    return (home.score - away.score) * (sideOf(match, at.club.id) === 0 ? 1 : -1);
  });
  // Counts the positive margins and leaves the rest of the nine as losses, which holds because no
  // game ends in a draw.
  const wins = margins.filter((margin) => margin > 0).length;
  const place = column(game, "lst_rank", "lb_name").indexOf(at.club.name);
  // The row's first three texts are wins, losses and the sum of the margins. The place comes from
  // the list of names, so this also checks that both lists are in the same order.
  const figures = game.texts(`${STANDINGS}/lst_detail/item${place}`).slice(0, 3).map(Number);
  expect(figures).toEqual([wins, 9 - wins, sumOf(margins)]);
  // A range of zero means that all the rows fit and there is nothing to scroll.
  expect(game.control(`${STANDINGS}/lst_rank`, List).scrollBar.max).toBe(0);

  await game.tap(`${TABS}/item2`);
  const [, name, , average] = game.texts(`${LEADERS}/#1/box_first`);
  // Collects the player's points from the box scores of all the season's league games. A game not
  // yet played adds nothing, and neither does one he wasn't in: findIndex gives -1, and no line
  // exists at that index. A game with 0 points does count, since ?? keeps zeros. So 20, 25 and 24
  // points make 69 / 3, shown as "23.0".
  const points = at.world.matches
    .filter((it) => it.type === EMatchType.LEAGUE && it.seasonId === at.world.season.id)
    .flatMap(
      ({ played }) =>
        played?.setup.sides.flatMap(
          ({ players }, side) =>
            played.result[side].lines[players.findIndex((it) => it.name === name)]?.[Stat.PTS] ??
            [],
        ) ?? [],
    );
  expect(average).toBe((sumOf(points) / points.length).toFixed(1));
  await game.tap(`${LEADERS}/#1/box_rank`);
  expect(game.text(`${FULL_LIST}/plst_name/item0/lb_name`)).toBe(name);
  expect(game.text(`${FULL_LIST}/plst_score/item0/lb_val2`)).toBe(average);
  // Names and scores are two separate panels. Dragging one has to move the other by the same
  // amount, or a score would stand beside the wrong name.
  await game.drag(`${FULL_LIST}/plst_name/item5`, { y: -300 });
  const [names, scores] = ["plst_name", "plst_score"].map((list) =>
    game.control(`${FULL_LIST}/${list}`, UListPanel).getScrollValue(),
  );
  expect(names).toBeGreaterThan(0);
  expect(scores).toBe(names);

  // A tap that stops the names after a fling of the scores opens no player.
  const [score, row] = ["plst_score", "plst_name"].map((list) =>
    touchPoint(`${FULL_LIST}/${list}`),
  );
  // No time passes between the move and the release, so the scores are let go in motion. The tap
  // on the names 200 ms later then meets a moving list, and has to count as a stop instead of a
  // choice. Both points were taken before the fling.
  pointer.down(score);
  await game.wait(200);
  pointer.move({ x: score.x, y: score.y + 100 });
  pointer.up({ x: score.x, y: score.y + 100 });
  await game.wait(200);
  await game.tapAt(row, { isHasty: true });
  expect(game.isShown(`${FULL_LIST}/plst_name`)).toBe(true);

  await follow(game, [`${FULL_LIST}/btn_close`, `${TABS}/item1`]);
  // The schedule opens at the next round to be played, not at the first row.
  expect(topRow(game, SCHEDULE)).toBe("Round 10");
  await game.tap("gamecenter_league_tap02/btn_up");
  const top = topRow(game, SCHEDULE);
  const list = game.control(SCHEDULE, UListPanel);
  // The ninth game is the latest one, which relies on the matches being listed in the order they
  // were played.
  const [home, away] = games[8].played.result;
  // A round takes six rows, a heading and five matches. Round 9 therefore starts at row 8 * 6 =
  // 48, and its matches are rows 49 to 53, one of which is the club's own.
  const own = [49, 50, 51, 52, 53].find((row) =>
    game.text(`${SCHEDULE}/item${row}`).includes(at.club.name),
  );
  // The row puts the visitors' score first, the reverse of the stored order.
  expect(game.text(`${SCHEDULE}/item${own}`)).toContain(`${away.score} - ${home.score}`);
  // Ten clubs meet each other twice, which makes 18 rounds of six rows: 108. The play-offs add
  // their rows later.
  expect(list.GetItemCount()).toBe(108);
  await game.tap(`${SCHEDULE}/item${own}/box_match`);
  expect(game.texts("challenge_tips_bg")).toContain(`${home.score}`);
  await game.tap("challenge_tips_bg/btn_close");
  // Looking at a report and closing it must not move the list from where the user had scrolled it.
  expect(topRow(game, SCHEDULE)).toBe(top);
});

describe("the league standings", () => {
  it("scroll sideways by whole columns with the arrows, without being sorted by the column under an arrow", async () => {
    const game = await startGame();
    await openLeague(game);
    // Kept for the end of the test: the arrows lie over the column heads, so a tap or drag that
    // went through to a head would change this order.
    const order = column(game, "lst_rank", "lb_name");
    const { scrollBar } = game.control(`${STANDINGS}/pl_detail`, Panel);
    const columns = game.control(`${STANDINGS}/box_head`).children.map(({ x }) => x);
    const positions = [0];
    // Goes on until the arrow disappears at the right end. The second of waiting lets the
    // scrolling come to rest, as a value read in between would match no column.
    while (game.isShown(`${STANDINGS}/img_next`)) {
      await game.tap(`${STANDINGS}/img_next`);
      await game.wait(seconds(1));
      positions.push(scrollBar.value);
    }
    // Filtering the columns by the stops gives back the same list only if each stop is exactly the
    // left edge of a column and the stops rise without repeats. With columns at 0, 80 and 160, the
    // stops 0 and 160 pass, while 0 and 150 fail because 150 is dropped.
    expect(positions).toEqual(columns.filter((x) => positions.includes(x)));
    expect(game.isShown(`${STANDINGS}/box_head/box_15`)).toBe(true);
    // The drag starts on the arrow itself, which must not keep the table beneath from being pulled
    // back.
    await game.drag(`${STANDINGS}/img_prev`, { x: 100 });
    expect(scrollBar.value).toBeLessThan(positions.at(-1) ?? 0);
    expect(column(game, "lst_rank", "lb_name")).toEqual(order);
  });

  it("can be sorted by shots attempted, stay sorted under another window, and are sorted by rank when reopened", async () => {
    const game = await startGame();
    await openLeague(game);
    // The cell holds shots made and attempted, as in "38.2/85.1", from which this takes 85.1. It
    // is read anew on each call, so sorting one result in place below leaves the other in the
    // order on the screen.
    const attempts = () => column(game, "lst_detail", "lb_1").map((it) => Number(it.split("/")[1]));
    await game.tap(`${STANDINGS}/box_head/box_1`);
    expect(attempts()).toEqual(attempts().sort((a, b) => b - a));
    // The first tap sorts from high to low, the second turns the order round. The reversed order
    // is the one that has to outlast the visit to the leaders and to a player's window.
    await game.tap(`${STANDINGS}/box_head/box_1`);
    await follow(game, [
      `${TABS}/item2`,
      `${LEADERS}/#0/box_first_click`,
      "basketballer_bg/btn_close",
      `${TABS}/item0`,
    ]);
    expect(attempts()).toEqual(attempts().sort((a, b) => a - b));
    // The tint marks the user's own club. It has to move with the club when sorting puts it in
    // another row, and must not stay on a row that now shows someone else.
    const tinted = column(game, "lst_rank", "lb_name").filter(
      (_, row) => game.control(`${STANDINGS}/lst_rank/item${row}/img_back`).tint !== "#FFFFFF",
    );
    expect(tinted).toEqual([g_game.mgr_role_info.roleName]);

    // Closing the whole window, unlike changing tabs, drops the chosen order. A tap on the title
    // then reverses the ranks, which brings the tenth to the top.
    await follow(game, ["gamecenter_league/btn_close", "gamecenter/lst_event/#0"]);
    expect(column(game, "lst_rank", "lb_num").join()).toBe("1,2,3,4,5,6,7,8,9,10");
    await game.tap(`${STANDINGS}/box_title`);
    expect(column(game, "lst_rank", "lb_num")[0]).toBe("10");
  });

  it("show zeros before the first round, when the leaders' tab can't be opened yet", async () => {
    const game = await startGame({ day: 1 });
    // The tap on the leaders is answered with a box, and the standings stay open behind it, so
    // their zeros can be read without another step.
    await openLeague(game, 2);
    await expectBox(game, TR("player_rank_key_no_data"));
    expect(game.texts(`${STANDINGS}/lst_detail/item0`).slice(0, 5)).toEqual([
      "0",
      "0",
      "0",
      "0.0/0.0",
      "0.0",
    ]);
  });
});

it("the league's leaders tab offers no full ranking of the most valuable players, even after it has been scrolled", async () => {
  const game = await startGame();
  await openLeague(game, 2);
  // The first entry is scrolled away and brought back, so that its controls are checked after the
  // list has moved and not just as first drawn.
  await game.drag(`${LEADERS}/item2`, { y: -700 });
  await game.drag(`${LEADERS}/item1`, { y: 700 });
  expect(game.isShown(`${LEADERS}/#0/box_first/lb_point`)).toBe(false);
  await expect(game.tap(`${LEADERS}/#0/box_rank`)).rejects.toThrow("takes no taps");
});

it("the league's leaders tab finds a player's present club after each of his transfers", async () => {
  const game = await startGame();
  await openLeague(game, 2);
  // Makes the reply for a club hold details of just those players who belong to it at that moment.
  // Asking at a club that the player has left then yields nothing, and the client has to find out
  // where he is now.
  changeReplies(game, Command.GetPlayerDetail, (reply, { TeamId }) => {
    const { players } = game.standin.at(TeamId).club;
    reply.PlayerDetailArray = reply.PlayerDetailArray.filter(({ ProtoPlayer }) =>
      players.some(({ id }) => id === ProtoPlayer.PlayerId),
    );
  });
  const [{ id }] = g_game.mgr_league_rank.GetLeaguePlayerRankDataByType(ELeaguePlayerRankType.MVP);
  const { clubs } = game.standin.world;
  // The two clubs are picked before the first transfer, while the loop looks up the player's club
  // afresh each time. The second move therefore starts from the club that the first one led to.
  for (const next of clubs.filter(({ players }) => players.every((it) => it.id !== id)).slice(-2)) {
    const { club, player } = required(findPlayer(clubs, id));
    // He is taken out of one squad before he joins the next, so that he is in exactly one club
    // whenever the client asks.
    club.players = club.players.filter((it) => it !== player);
    next.players.push(player);
    await game.tap(`${LEADERS}/#0/box_first_click`);
    expect(game.text("basketballer_bg/rlb_team")).toBe(next.name);
    await game.tap("basketballer_bg/btn_close");
  }
});

it("the club's own players open with only their history from the leaders and the awards, and with all tabs from a full ranking", async () => {
  const game = await startGame();
  await openLeague(game, 3);
  const { mgr_league_rank: league, mgr_role_info, mgr_roster, message } = g_game;
  const [season] = league.GetLeaguePlayerHistoryRank().GetSessionRewardData();
  const [leader] = league.GetLeaguePlayerRankDataByType(ELeaguePlayerRankType.PTS);
  const [{ playerId: id }] = mgr_roster.GetAllPlayerList();
  // Turns the leading scorer of the current season and the top scorer of a past one into the
  // user's own player, by overwriting the records that the client holds. The server isn't told, so
  // a new request for the ranking would undo this.
  for (const best of [leader, season.GetPlayerSummeryByType(EPlayerSummaryDataType.TopScorer)])
    Object.assign(required(best), { id, team_id: mgr_role_info.role_id });
  // Follows the path to the player's window, notes whether it has tabs, and closes it so that the
  // next path starts from the screen beneath. The club's name is checked first, to be sure that
  // the player was taken for the user's own.
  const hasTabs = async (...path: string[]) => {
    await follow(game, path);
    expect(game.text("basketballer_bg/rlb_team")).toBe(mgr_role_info.roleName);
    const isShown = game.isShown("basketballer_bg/tab_fun");
    await game.tap("basketballer_bg/btn_close");
    return isShown;
  };
  message.Send(EGameEvent.MatchEventLeagueHistoryRewardOpen, season);
  await game.settle();
  const scorer = `${AWARDS}/plst_match/~${TR("news_league_seasonawards_title6")}`;
  expect(await hasTabs(scorer)).toBe(false);
  await follow(game, [`${AWARDS}/btn_close`, `${TABS}/item2`]);
  expect(await hasTabs(`${LEADERS}/#1/box_first_click`)).toBe(false);
  expect(await hasTabs(`${LEADERS}/#1/box_rank`, `${FULL_LIST}/plst_name/item0`)).toBe(true);
});

it.each([
  ["find his club", Command.GetPlayerTeamId],
  ["load his details", Command.GetPlayerDetail],
])("a league leader isn't called retired if the server fails to %s", async (_, command) => {
  const game = await startGame({ allowErrors: ["Code=-1"] });
  await openLeague(game, 2);
  // Both faults are in place before the tap. In the first case the details and the search for the
  // club fail once each, in the second the details fail twice. The second tap finds no fault left
  // and opens the player.
  game.standin.faults.add(Command.GetPlayerDetail, { code: -1 });
  game.standin.faults.add(command, { code: -1 });
  await game.tap(`${LEADERS}/#0/box_first_click`);
  await expectBox(game, TR("Network_disconnected_Tips1"));
  await game.tap(`${LEADERS}/#0/box_first_click`);
  expect(game.isShown("basketballer_bg")).toBe(true);
});

it("late in the season the league's schedule shows the scores of the play-off series, and opens reports of the final", async () => {
  const game = await startGame({ day: 21 });
  await openLeague(game, 1);
  // Leaves out the 108 rows of the regular season, so an index here is 108 less than the row's
  // number in the list.
  const rows = Array.from({ length: game.control(SCHEDULE, UListPanel).GetItemCount() }, (_, row) =>
    game.text(`${SCHEDULE}/item${row}`),
  ).slice(108);
  const final = rows.indexOf("Finals");
  expect(rows.slice(0, 7).filter((it) => / G\d/.test(it))).toEqual([
    "Semifinal G1",
    "Relegation G1",
    "Semifinal G2",
  ]);
  expect(rows.slice(0, final).filter((it) => it.includes("(2)"))).toHaveLength(4);
  // The heading of the finals is row 108 + final, the row below it shows the games won by each
  // side, and the games themselves begin at 110 + final.
  const wins = ["away", "home"].map((side) =>
    Number(game.text(`${SCHEDULE}/item${109 + final}/lb_${side}_bigscore`)),
  );
  // Two wins decide the final. At 2:1 it takes five rows, heading, score and three games, and 5 -
  // 2 equals the sum of the wins.
  expect(Math.max(...wins)).toBe(2);
  expect(wins[0] + wins[1]).toBe(rows.length - final - 2);
  expect(rows.slice(final).join()).not.toContain("(");

  await game.tap(`${SCHEDULE}/item108/btn_info`);
  expect(game.text("challenge_tips4_tips")).toContain("The top four");
  await game.tapOutside();
  await game.tap(`${SCHEDULE}/item${110 + final}/box_match`);
  expect(game.openScreens()).toContain("UIChallengeResult");
});

describe("the league's history", () => {
  it("opens a season's awards, and from there the match reports of its final", async () => {
    const game = await startGame();
    await follow(game, entries.UIEventLeagueReward.open);
    // The history's first row belongs to the second of these records, and its second row to the
    // season before that.
    const { season, playOffs } = seasonRecords(game.standin.at())[1];
    expect(game.text(`${AWARDS}/rlb_title`)).toContain(`Season ${season.index}`);
    expect(game.text(AWARDS)).not.toContain(TR("common_blank"));
    // Keeps the texts that are nothing but a position. The awards list PF ahead of SF, so the
    // expected order isn't the usual one.
    const positions = game.texts(AWARDS).filter((it) => /^(PG|SG|SF|PF|C)$/.test(it));
    expect(positions).toEqual(["PG", "SG", "PF", "SF", "C"]);

    const [opener] = playOffs.filter((it) => it.round === 2);
    await game.tap(`${AWARDS}/plst_match/item2/box_match`);
    expect(game.texts("challenge_tips_bg")).toContain(`${opener.played.result[0].score}`);
    // The report of a past final offers no way on to the box score, and no request for one may
    // have gone out.
    expect(game.isShown("challenge_tips4/btn_view")).toBe(false);
    expect(game.timesSent(Command.H5GetMatchBoxScore)).toBe(0);
    // The awards carry no ticket report.
    for (const line of ["rlb_arena", "lb_audience", "lb_ticket"])
      expect(game.isShown(`challenge_tips4/${line}`), line).toBe(false);
    await follow(game, [
      "challenge_tips_bg/btn_close",
      `${AWARDS}/btn_close`,
      `${HISTORY}/plst_player/item1/spt_info`,
    ]);
    expect(game.text(`${AWARDS}/rlb_title`)).toContain(`Season ${season.index - 1}`);
  });

  it("opens the details of the user's own club when he taps it among the champions", async () => {
    const game = await startGame();
    const at = game.standin.at();
    // Puts the club in the home side's place in all the games of the final and gives it 200 points
    // in each, so that it becomes the champion. This has to be done before the history is opened,
    // which is when the client gets the records.
    for (const match of seasonRecords(at)[1].playOffs.filter((it) => it.round === 2)) {
      match.homeId = at.club.id;
      match.played.result[0].score = 200;
    }
    const heard = recordEvents("TeamDetailsOpen");
    // Leaves out the entry's last step, which would open the awards, and so stops at the list of
    // champions.
    await follow(game, entries.UIEventLeagueReward.open.slice(0, -1));
    await game.tap(`${HISTORY}/plst_player/item0`);
    expect(heard).toEqual([["TeamDetailsOpen", [at.club.id], true]]);
  });

  it("shows the awards that a mail links to, and dashes in place of missing ones", async () => {
    const game = await startGame();
    const { mgr_league_rank: league, mgr_role_info: own, message } = g_game;
    const named = {
      league_id: own.leagueId,
      season_id: game.standin.world.pastSeason.id,
      league_level: 2,
    };
    // The callback passes the reward on just when the manager has one. Without a reward no window
    // opens, and the check of the title fails.
    league.SendGetSeasonReward(own.role_id, named, () => {
      if (league.season_reward_by_mail)
        message.Send(EGameEvent.MatchEventLeagueHistoryRewardOpen, league.season_reward_by_mail);
    });
    await game.settle();
    expect(game.text(`${AWARDS}/rlb_title`)).toBe("District League · Season 11");

    // A reward with nothing but its season's number stands for a record whose other fields never
    // arrived.
    const bare = new CLeagueHistorySessionReward(new SeasonReward({ SeasonIndex: 3 }));
    message.Send(EGameEvent.MatchEventLeagueHistoryRewardOpen, bare);
    await game.settle();
    expect(game.text(`${AWARDS}/rlb_title`)).toBe("National League · Season 3");
    expect(game.text(`${AWARDS}/plst_match/item1`)).toBe("Finals MVP – PTS – REB – AST");
  });

  it("switches between totals and averages, and fetches each league's records only once", async () => {
    const game = await startGame();
    await openLeague(game, 3);
    const best = () => game.text(`${HISTORY}/plst_player/item0/lb_point`);
    const title = () => game.text(`${HISTORY}/lb_title`);
    const hasCondition = () => game.isShown(`${HISTORY}/lb_condition`);
    // The pattern tells the kinds of value apart: an average has one decimal, as in 27.4, a
    // percentage also a sign, as in 54.3%, and a total is a whole number, as in 612.
    expect(best()).toMatch(/^\d\d\.\d$/);
    expect(game.text(`${HISTORY}/lb_condition`)).toBe("To qualify: at least 10 games played");
    await choose(game, "project", "Field goal");
    expect(best()).toMatch(/^\d\d\.\d%$/);
    await choose(game, "match", "Playoff totals");
    expect(best()).toMatch(/^\d+$/);
    // Field goal percentage has no total, so the choice falls back to points. Blocks exist in both
    // forms and are kept when the user returns to averages.
    expect(title()).toBe("Points");
    expect(hasCondition()).toBe(false);
    await choose(game, "project", "Blocks");
    await choose(game, "match", "League averages");
    expect(title()).toBe("Blocks per game");
    expect(hasCondition()).toBe(true);
    await choose(game, "league", "All leagues");
    // Neither the change of statistic nor the change to all leagues has sent the request again.
    expect(game.timesSent(Command.GetLeaguePlayerHistoryRank)).toBe(1);

    await choose(game, "league", "My league");
    await choose(game, "project", "Season awards");
    expect(game.isShown(`${HISTORY}/btn_match`)).toBe(false);
    // Season awards aren't on offer for this league, so the list goes back to average points, and
    // the condition for qualifying comes back with it.
    await choose(game, "league", "World League");
    expect(title()).toBe("Points per game");
    expect(hasCondition()).toBe(true);
    expect(game.isShown(`${HISTORY}/lb_desc`)).toBe(true);
  });

  it("shows which club a former player has moved to, or says that he has retired", async () => {
    const game = await startGame({ allowErrors: ["Code=2601"] });
    const [retired, moved] = alumni(game.standin.at());
    await openLeague(game, 3);
    // The first tap has to ask the server, the second is answered from what the client remembers.
    // That is why both commands are counted once after two taps.
    for (const _ of ["asked", "remembered"]) {
      await game.tap(`${HISTORY}/plst_player/~${retired.player.name}`);
      await expectBox(game, TR("common_retired"));
    }
    expect(
      [Command.GetPlayerDetail, Command.GetPlayerTeamId].map((it) => game.timesSent(it)),
    ).toEqual([1, 1]);

    const awards = g_game.mgr_league_rank.GetLeaguePlayerHistoryRank().GetSessionRewardData();
    // The player who moved is looked up in the awards of the earliest season. A sorted copy is
    // used so that the manager's own list keeps its order.
    const [oldest] = awards.toSorted((a, b) => a.SessionIndex - b.SessionIndex);
    g_game.message.Send(EGameEvent.MatchEventLeagueHistoryRewardOpen, oldest);
    await game.settle();
    await game.tap(`${AWARDS}/plst_match/~${moved.player.name}`);
    const club = game.standin.world.clubs.find((it) =>
      it.players.some(({ id }) => id === moved.player.id),
    );
    expect(game.text("basketballer_bg/rlb_team")).toBe(club?.name);
  });
});

it.each([
  [
    "league's history",
    {},
    `${TABS}/item`,
    3,
    HISTORY,
    "No records yet",
    Command.GetLeaguePlayerHistoryRank,
  ],
  [
    "national cup's ranking",
    { day: 19, nationalCup: true },
    "gamecenter_nationalcup/tab_show/item",
    2,
    "gamecenter_nationalcup_tap03",
    "Nothing here yet",
    Command.GetNationalCupRank,
  ],
])(
  "the %s is requested only when its tab is opened, and again after a refusal",
  async (...args) => {
    const [, scenario, tabs, tab, page, emptyText, command] = args;
    const game = await startGame({ ...scenario, allowErrors: ["network error"] });
    // The tab's number decides which window is opened: 3 means the league, any other number the
    // national cup. A new row in the table has to fit this.
    const { open } = tab === 3 ? entries.UIEventLeagueMain : entries.UIEventNationalCupMain;
    await follow(game, open);
    expect(game.timesSent(command)).toBe(0);
    game.standin.faults.add(command, { code: SERVER_FAILURE });
    await game.tap(`${tabs}${tab}`);
    await game.answer();
    // After a refusal the page must not claim that there are no records, because the client
    // doesn't know that.
    expect(game.text(page)).not.toContain(emptyText);
    await game.tap(`${tabs}0`);
    await game.tap(`${tabs}${tab}`);
    // Leaving the tab and coming back sends the second request. It succeeds, so no box may be open
    // and the page has to show figures.
    expect([game.timesSent(command), game.box()]).toEqual([2, undefined]);
    expect(game.text(page)).toMatch(/\d/);
  },
);

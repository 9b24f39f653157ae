/*
 * Walks through a club's history: the overview with its transfer log, the records and the hall of
 * fame. Expected values come from the server side in `game.standin` or from the client's own
 * managers, and faults added there make replies fail or come late. Several tests open another
 * club's history over the first and close it again, because the view underneath must keep the data
 * of its own club. The last test skips the screens and feeds messages straight into
 * `mgr_team_history` to check sorting and grouping.
 */
import { describe, expect, it } from "vitest";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { S2CTeamHistoryResp, TransferLog } from "../../src/proto/msgprotoclass_qz";
import {
  EPlayerTab,
  ETransferMarketFilterType as Filter,
  ETeamHistoryCupType as Trophy,
} from "../../src/qz/QGameEnum";
import { isCandidate, legendsOf } from "../../standin/history/legends";
import { findLot } from "../../standin/market/lots";
import { g_game, minutes, seconds, startGame, type TestGame, TR } from "../harness";
import { changeReplies } from "../support/changeReplies";
import { expectBox } from "../support/expectBox";
import {
  AUCTIONS,
  CLOSE_MARKET,
  NEW_PLAYER,
  OPEN_MARKET,
  PRICE_KEYS,
  typeNumber,
} from "../support/marketWindow";
import { CONTRACT, HEADER } from "../support/playerWindow";
import { follow } from "../support/screenEntry";

const HISTORY = "teamoverview_history";
const OVERVIEW = `${HISTORY}_tap01`;
const RECORDS = `${HISTORY}_tap02/listPanel`;
const HALL = `${HISTORY}_tap03`;
const CANDIDATES = `${HALL}_candidate`;
const LOG = `${HISTORY}_transfer/list`;
const CODE = "basketballer_tap04_fire";

/**
 * The values are the positions in `switch_tab`, which `openHistory` builds its path from.
 */
const Tab = { Overview: 0, Records: 1, Hall: 2 };

/**
 * The first club that is neither the user's own nor run by the computer.
 */
const rivalOf = ({ standin }: TestGame) =>
  standin.world.clubs.filter((it) => it !== standin.at().club && !it.isComputerRun)[0];

/**
 * Without a club id it goes through the user's own portrait, so the home screen must be free to
 * tap. With an id it opens that club's details over whatever is shown, which lets the tests stack
 * several histories.
 */
async function openHistory(game: TestGame, tab: number, clubId?: string) {
  if (clubId) g_game.mgr_team_info.OpenTeamDetails(clubId);
  else await game.tap("gamescene_main1/spt_head");
  await game.settle();
  await game.tap("teamoverview_tap01/btn_history");
  await game.tap(`${HISTORY}/switch_tab/item${tab}`);
}

describe("the hall of fame", () => {
  it("lets the user add a candidate, and remove him only by typing the code shown", async () => {
    const game = await startGame();
    const at = game.standin.at();
    // Picked from the server's data by the same test that decides who may be added, so the name is
    // sure to be offered in the list.
    const { name } = legendsOf(at).filter((legend) => isCandidate(at, legend))[0].player;
    await openHistory(game, Tab.Hall);
    expect(game.texts(HALL)).not.toContain(name);

    await game.tap(`${HALL}/btn_candidate`);
    await game.tap(`${CANDIDATES}/list/~${name}/btn_join`);
    // The first answer confirms the choice, the second closes the message that names the new
    // member.
    await game.answer();
    expect(game.box()?.content).toContain(name);
    await game.answer();
    expect(game.texts(CANDIDATES)).not.toContain(name);
    await game.tap(`${CANDIDATES}/btn_ok`);

    await game.tap(`${HALL}/list/~${name}`);
    expect(game.texts("basketballer_bg")).toContain(name);
    await game.tap("basketballer_bg/btn_close");

    await game.tap(`${HALL}/list/~${name}/btn_del`);
    // The code is the last four characters of the text shown.
    const code = game.text(`${CODE}/rlb_content2`).slice(-4);
    // The added space makes five characters, and the dialog must refuse them. An input of 1234
    // followed by a space doesn't count as 1234.
    await game.type(`${CODE}/textInput_code`, `${code} `);
    await game.tap(`${CODE}/btn_confirm`);
    await expectBox(game, TR("Dismiss_wrong_code_tip"));

    await game.type(`${CODE}/textInput_code`, code);
    // The refused request reports this error, which the test expects and therefore has to permit
    // beforehand.
    game.allowErrors("network error Code=-1");
    game.standin.faults.add(Command.LeaveHall, { code: -1 });
    await game.tap(`${CODE}/btn_confirm`);
    await game.answer();
    // The failed attempt must leave the dialog open with the code still typed in, so that pressing
    // the button again is enough.
    await game.tap(`${CODE}/btn_confirm`);
    expect(game.isShown(CODE)).toBe(false);
    expect(game.texts(HALL)).not.toContain(name);
    // The single request comes from opening the member's card earlier; the removal must not ask
    // for the details again.
    expect(game.timesSent(Command.GetFameInfo)).toBe(1);

    // Shows that the member is gone from the server's data and not just from the list on the
    // screen.
    await game.reload();
    await openHistory(game, Tab.Hall);
    expect(game.texts(HALL)).not.toContain(name);
  });

  it("shows no error when a candidate has been added but the lists can't be reloaded", async () => {
    const game = await startGame();
    await openHistory(game, Tab.Hall);
    await game.tap(`${HALL}/btn_candidate`);
    const name = game.text(`${CANDIDATES}/list/#1/lb_name`);
    await game.tap(`${CANDIDATES}/list/#1/btn_join`);
    // Added only after the lists have been loaded, so that it hits just the reloading that follows
    // the new entry. It holds for five requests, which covers repeated attempts.
    game.standin.faults.add(Command.TeamHistory, { code: -1 }, 5);
    await game.answer();
    await game.answer();
    expect(game.box()).toBeUndefined();
    // As no new list arrives, the client has to take the candidate off by itself.
    expect(game.texts(CANDIDATES)).not.toContain(name);
  });

  it("no longer lists a qualified player whom the user has released, even if the server answers late", async () => {
    const game = await startGame();
    await openHistory(game, Tab.Hall);
    await game.tap(`${HALL}/btn_candidate`);
    const [{ playerName }] = g_game.mgr_team_history.hallOfFrame.eligibility_list;
    // Releases the player from his own contract page, reached from the list of candidates, which
    // stays open underneath.
    await follow(game, [
      `${CANDIDATES}/list/~${playerName}/box_player`,
      `${HEADER}/tab_fun/item${EPlayerTab.Contract}`,
      `${CONTRACT}/lst_operate/#1/btn_operate`,
    ]);
    await game.type(`${CODE}/textInput_code`, game.text(`${CODE}/rlb_content2`).slice(-4));
    // Delays the list that is requested after the release. The name has to be gone without waiting
    // for that reply.
    game.standin.faults.add(Command.TeamHistory, "late");
    await game.tap(`${CODE}/btn_confirm`);
    await expectBox(game, TR("Dismissal_confirm_success"));
    expect(game.texts(CANDIDATES)).not.toContain(playerName);
  });

  it("says so if the server no longer knows one of its members", async () => {
    const game = await startGame();
    changeReplies(game, Command.GetFameInfo, (reply) => {
      // The reply still succeeds but contains no player, which must lead to a tip instead of an
      // empty card.
      reply.HallPlayerDetialArray = [];
    });
    await openHistory(game, Tab.Hall);
    await game.tap(`${HALL}/list/#0`);
    expect(game.tips()).toEqual([TR("player_details_missing")]);
  });

  it("counts down the time left to add a candidate, and then no longer offers to add him", async () => {
    const game = await startGame();
    const at = game.standin.at();
    const legend = legendsOf(at).filter((it) => isCandidate(at, it))[0];
    // A retired player can be added for the length of one season. Moving his retirement to 20
    // seconds later than one season ago leaves exactly 20 seconds: with a season of 1000 and a
    // present time of 5000, he retired at 4020 and the offer ends at 5020.
    legend.retiredAt = at.now + 20 - (at.world.season.end - at.world.season.start);
    await openHistory(game, Tab.Hall);
    await game.tap(`${HALL}/btn_candidate`);
    const { name } = legend.player;
    const left = `${CANDIDATES}/list/~${name}/lb_time`;
    const before = game.text(left);
    await game.wait(seconds(5));
    expect(game.text(left)).not.toBe(before);
    const isOffered = () => game.isShown(`${CANDIDATES}/list/~${name}/btn_join`);
    expect(isOffered()).toBe(true);
    // Together with the 5 seconds before, 25 have passed, which is beyond the 20 that were left.
    await game.wait(seconds(20));
    expect(isOffered()).toBe(false);
  });

  it("still offers the user's own candidates after a look at another club's history", async () => {
    const game = await startGame();
    await openHistory(game, Tab.Hall);
    const members = game.texts(`${HALL}/list`);
    await game.tap(`${HALL}/btn_candidate`);
    const candidate = () => game.text(`${CANDIDATES}/list/#1/lb_name`);
    const own = candidate();
    const [{ playerName }] = g_game.mgr_team_history.hallOfFrame.eligibility_list;
    // Opens a player's card over the hall, so that the other club's history comes to lie above
    // both.
    await game.tap(`${CANDIDATES}/list/~${playerName}/box_player`);
    expect(game.texts(HEADER)).toContain(playerName);

    // Opens another club's history, as a tap on the club that bids for him would.
    await openHistory(game, Tab.Hall, rivalOf(game).id);
    // Closes the windows from the top down: the other club's history, its details, then the
    // player's card.
    await follow(game, [`${HISTORY}/btn_close`, "teamoverview/btn_close", `${HEADER}/btn_close`]);
    expect(candidate()).toBe(own);
    await game.tap(`${CANDIDATES}/btn_close`);
    expect(game.texts(`${HALL}/list`)).toEqual(members);
  });

  it("shows the current members after a look at another club's history, even if the server answers late", async () => {
    const game = await startGame();
    const { club } = game.standin.at();
    const rival = rivalOf(game);
    const goBack = () => follow(game, [`${HISTORY}/btn_close`, "teamoverview/btn_close"]);
    const members = () => game.texts(`${HALL}/list`);
    // Builds a pile of histories: the rival's at the bottom, the user's own above it, and later
    // the rival's again on top. Each step back must bring out the right members.
    await openHistory(game, Tab.Hall, rival.id);
    const rivals = members();
    await openHistory(game, Tab.Hall, club.id);
    const removed = game.text(`${HALL}/list/#0/lb_name`);
    await game.tap(`${HALL}/list/#0/btn_del`);
    await game.type(`${CODE}/textInput_code`, game.text(`${CODE}/rlb_content2`).slice(-4));
    await follow(game, [`${CODE}/btn_confirm`, `${HALL}/btn_candidate`]);
    const added = game.text(`${CANDIDATES}/list/#1/lb_name`);
    await game.tap(`${CANDIDATES}/list/#1/btn_join`);
    // Answers as many boxes as appear, since their number doesn't matter here.
    while (game.box()) await game.answer();
    await game.tap(`${CANDIDATES}/btn_close`);

    await openHistory(game, Tab.Hall, rival.id);
    await goBack();
    expect(members()).toContain(added);
    await openHistory(game, Tab.Hall, rival.id);
    // Set just before going back, so the reply for the user's own club is held up. What is shown
    // until then must already lack the removed member.
    game.standin.faults.add(Command.TeamHistory, "late");
    await goBack();
    expect(members()).not.toContain(removed);
    await goBack();
    // Gives the late reply for the user's own club time to arrive while the rival's history is on
    // the screen. It must not replace the rival's members or bring up the button for candidates.
    await game.wait(seconds(30));
    expect([members(), game.isShown(`${HALL}/btn_candidate`)]).toEqual([rivals, false]);
  });

  it("of another club can be visited but not changed", async () => {
    const game = await startGame();
    const rival = rivalOf(game);
    await openHistory(game, Tab.Hall, rival.id);
    expect(game.text(`${HISTORY}/rlb_title`)).toBe(rival.name);
    expect(game.isShown(`${HALL}/btn_candidate`)).toBe(false);
    expect(game.isShown(`${HALL}/list/#0/btn_del`)).toBe(false);
    await game.tap(`${HALL}/list/#0`);
    // The card has to name the rival as the member's club, not the user's own.
    expect(game.texts("basketballer_bg")).toContain(rival.name);
  });
});

it("the transfer log's newest season lists a player who was just bought, with seller and price", async () => {
  const game = await startGame();
  const at = game.standin.at();
  await game.tap(OPEN_MARKET);
  const entry = g_game.mgr_market.ListByFlags(Filter.None).filter((it) => it.playerAge <= 30)[0];
  const lot = findLot(at, entry.playerId);
  // Stops with a clear message if client and server disagree about the lots; it also rules out
  // undefined for the lines below.
  if (!lot) throw new Error("The player is not on sale");
  await game.tap(`${AUCTIONS}/lst_player/~${entry.playerName}`);
  await game.tap(`${CONTRACT}/btn_auto_bid`);
  await typeNumber(game, 900_000);
  await game.tap(`${PRICE_KEYS}/btn_confirm`);
  await follow(game, [`${HEADER}/btn_close`, CLOSE_MARKET]);
  // Goes 10 minutes past the end of the auction, so that the sale is completed and the new player
  // can be announced.
  await game.skip(seconds(lot.finish - game.standin.now) + minutes(10));
  await game.until(() => game.isShown(NEW_PLAYER));
  await game.tapOutside();

  await openHistory(game, Tab.Overview);
  await game.tap(`${OVERVIEW}/btn_transfer`);
  // The seasons are folded at first, and the newest is at the top, so this tap brings out the line
  // that is looked for.
  await game.tap(`${LOG}/#0`);
  const line = `${LOG}/~${entry.playerName}`;
  const seller = game.standin.at(lot.sellerId).club;
  // The first text of the line is left out; the remaining two must be exactly the seller and the
  // price. The price is read after the auction, because the sum typed in is only the limit for
  // automatic bids.
  expect(game.texts(line).slice(1)).toEqual([seller.name, g_game.tools.FormatNumber(lot.price)]);
  await game.tap(`${line}/btn_player`);
  expect(game.texts("basketballer_bg")).toEqual(
    expect.arrayContaining([entry.playerName, at.club.name]),
  );
});

it("a club's transfer log is unchanged after another club's log has been opened over it", async () => {
  const game = await startGame();
  // Unfolds the top season before reading, as the deals are listed only then.
  const readLog = async () => {
    await game.tap(`${LOG}/#0`);
    return game.texts(LOG);
  };
  await openHistory(game, Tab.Overview);
  await game.tap(`${OVERVIEW}/btn_transfer`);
  const own = await readLog();
  await game.tap(`${LOG}/#2/btn_player`);

  // Opens another club's history, as a tap on the club that bids for him would.
  await openHistory(game, Tab.Overview, rivalOf(game).id);
  await game.tap(`${OVERVIEW}/btn_transfer`);
  // If both logs were alike, finding the first one unchanged later would prove nothing.
  expect(await readLog()).not.toEqual(own);
  await follow(game, [
    `${HISTORY}_transfer/btn_close`,
    `${HISTORY}/btn_close`,
    "teamoverview/btn_close",
    `${HEADER}/btn_close`,
  ]);
  expect(await readLog()).toEqual(own);
  // Rebuilds the windows. The texts are read without a tap this time, so the season must still be
  // unfolded afterwards.
  g_game.ui_stack.Renew();
  await game.settle();
  expect(game.texts(LOG)).toEqual(own);
});

it("the records in the club history unfold one ranking at a time, and the rankings below move down", async () => {
  const game = await startGame();
  await openHistory(game, Tab.Records);
  // Each line of a ranking consists of three texts, so dividing by 3 gives the number of lines: 24
  // texts are 8 lines.
  const lines = () => [0, 1].map((group) => game.texts(`${RECORDS}/#${group}/lst_info`).length / 3);
  const secondTop = () => game.control(`${RECORDS}/#1`).y;
  const folded = secondTop();
  await game.tap(`${RECORDS}/#0/btn_details`);
  // An unfolded ranking has 8 lines, a folded one 3.
  expect(lines()).toEqual([8, 3]);
  expect(secondTop()).toBeGreaterThan(folded);
  const card = game.control(`${RECORDS}/#0/img_bg`);
  // The second ranking must begin exactly where the first one's background ends, with neither a
  // gap nor an overlap.
  expect(card.y + card.height).toBe(secondTop());
  await game.tap(`${RECORDS}/#1/btn_details`);
  // Unfolding the second ranking folds the first, which brings the second back to where it
  // started.
  expect([lines(), secondTop()]).toEqual([[3, 8], folded]);
});

it("a new club's history is shown as empty, without data of the club that was viewed before", async () => {
  const game = await startGame({ club: "new", noGuides: true });
  const { world } = game.standin.at();
  // An established club has a past to show, so anything left over from it would be visible in the
  // new club's empty history.
  const [viewed] = world.clubs.filter((it) => it.established && !it.isComputerRun);
  await openHistory(game, Tab.Overview, viewed.id);
  await game.tap(`${HISTORY}/btn_close`);
  await game.tap("teamoverview/btn_close");

  await openHistory(game, Tab.Overview);
  // The notice alone isn't enough: the cups and sprites from the other club must be hidden too,
  // and the averages must be back at zero.
  expect(game.isShown(`${OVERVIEW}/empty_cup_lb`)).toBe(true);
  expect(game.isShown(`${OVERVIEW}/secend_cup`)).toBe(false);
  expect(game.isShown(`${OVERVIEW}/box4_sprite1_1`)).toBe(false);
  expect(game.text(`${OVERVIEW}/box2_lb2_1`)).toContain("0.00");
  await game.tap(`${HISTORY}/switch_tab/item${Tab.Records}`);
  expect(game.texts(`${RECORDS}/#6`)).toContain(TR("Team_history_stats_single_record"));
  await game.tap(`${HISTORY}/switch_tab/item${Tab.Hall}`);
  expect(game.isShown(`${HALL}/lb_empty`)).toBe(true);
});

it("the club history sorts trophies by season and transfers by price, and lists the best single-game records together", async () => {
  await startGame();
  const history = g_game.mgr_team_history;
  const won = [
    [3, Trophy.NationCupRankHistory1],
    [4, Trophy.LeagueRankHistory1],
    [3, Trophy.CupRankHistory2],
    [4, Trophy.PlayoffRankHistory2],
  ];
  // Builds one ranking of the given type with a holder for each record; with no records it is an
  // empty ranking.
  const holders = (Type: number, ...records: number[]) => ({
    Type,
    PlayerHistoryRecordArray: records.map((Record) => ({ Record })),
  });
  history.UpdateFromMessage(
    new S2CTeamHistoryResp({
      HistoryOverview: {
        TeamHistoryArray: won.map(([SeasonIndex, Type]) => ({ SeasonIndex, Type })),
      },
      PlayerHistoryRecordsArray: [holders(1, 9, 8), holders(7, 50, 49), holders(8), holders(9, 20)],
    }),
  );
  // Read as positions in `won`: the playoff of season 4, then the cup and the national cup of
  // season 3. The newer season comes first, and the league result at position 1 is not among the
  // cups.
  expect(history.overview.cups.map((cup) => [cup.seasonIndex, cup.type])).toEqual(
    [3, 2, 0].map((index) => won[index]),
  );
  // Type 1 stays a ranking of its own. Types 7, 8 and 9 are merged into one that takes only the
  // best of each: 50 from the pair 50 and 49, nothing from the empty type 8, and 20 from type 9.
  expect(history.dataRecord.map((it) => it.recordPlayers.map(({ record }) => record))).toEqual([
    [9, 8],
    [50, 20],
  ]);

  history.UpdateTransferinfo([
    new TransferLog({ Season: 10, Type: 2, Money: "5" }),
    new TransferLog({ Season: 10, Type: 1, Money: "900" }),
    new TransferLog({ Season: 10, Type: 1, Money: "10000" }),
    new TransferLog({ Season: 9, Type: 2, Money: "7" }),
  ]);
  // The result is a map of seasons, each of which maps a type to its deals. Spreading both levels
  // keeps their order, so the comparison covers that as well.
  const amounts = [...history.GetTransferInfo().values()].map((season) =>
    [...season.values()].map((deals) => deals.map(({ money }) => money)),
  );
  // Season 9 comes before 10, and type 1 before type 2, although the message began with type 2.
  // The money is text but must be sorted as a number: 10000 comes before 900, which a comparison
  // of strings would reverse.
  expect(amounts).toEqual([[["7"]], [["10000", "900"], ["5"]]]);
});
